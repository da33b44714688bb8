/** Places of the sample data: all states with their best-known municipalities, and postal codes. */
interface City {
  /** The national statistics institute's code. */
  code: string
  name: string
}
interface State {
  acronym: string
  name: string
  code: number
  capital: City
  /** By name. */
  cities: City[]
}

/** Acronym, name and code; then the municipalities, the capital first, each with its code within the state. */
const STATES = `
AC|Acre|12|00401 Rio Branco, 00104 Brasileia, 00203 Cruzeiro do Sul, 00302 Feijó, 00500 Sena Madureira, 00609 Tarauacá, 00708 Xapuri
AL|Alagoas|27|04302 Maceió, 00300 Arapiraca, 02405 Delmiro Gouveia, 04708 Marechal Deodoro, 06307 Palmeira dos Índios, 06703 Penedo, 07701 Rio Largo, 09301 União dos Palmares
AM|Amazonas|13|02603 Manaus, 01209 Coari, 01902 Itacoatiara, 02504 Manacapuru, 02900 Maués, 03403 Parintins, 03809 São Gabriel da Cachoeira, 04062 Tabatinga, 04203 Tefé
AP|Amapá|16|00303 Macapá, 00279 Laranjal do Jari, 00402 Mazagão, 00501 Oiapoque, 00535 Porto Grande, 00600 Santana
BA|Bahia|29|27408 Salvador, 00702 Alagoinhas, 03201 Barreiras, 05701 Camaçari, 10800 Feira de Santana, 13606 Ilhéus, 14802 Itabuna, 18001 Jequié, 18407 Juazeiro, 19207 Lauro de Freitas, 24009 Paulo Afonso, 25303 Porto Seguro, 31350 Teixeira de Freitas, 33307 Vitória da Conquista
CE|Ceará|23|04400 Fortaleza, 03709 Caucaia, 04202 Crato, 05506 Iguatu, 06405 Itapipoca, 07304 Juazeiro do Norte, 07650 Maracanaú, 11306 Quixadá, 12908 Sobral
DF|Distrito Federal|53|00108 Brasília
ES|Espírito Santo|32|05309 Vitória, 00607 Aracruz, 01209 Cachoeiro de Itapemirim, 01308 Cariacica, 01506 Colatina, 02405 Guarapari, 03205 Linhares, 04906 São Mateus, 05002 Serra, 05200 Vila Velha
GO|Goiás|52|08707 Goiânia, 00258 Águas Lindas de Goiás, 01108 Anápolis, 01405 Aparecida de Goiânia, 04508 Caldas Novas, 05109 Catalão, 08004 Formosa, 08905 Goiás, 11503 Itumbiara, 11909 Jataí, 12501 Luziânia, 18805 Rio Verde, 21858 Valparaíso de Goiás
MA|Maranhão|21|11300 São Luís, 00055 Açailândia, 01202 Bacabal, 01400 Balsas, 03000 Caxias, 03307 Codó, 05302 Imperatriz, 07506 Paço do Lumiar, 11201 São José de Ribamar, 12209 Timon
MG|Minas Gerais|31|06200 Belo Horizonte, 06705 Betim, 18601 Contagem, 21605 Diamantina, 22306 Divinópolis, 27701 Governador Valadares, 31307 Ipatinga, 36702 Juiz de Fora, 43302 Montes Claros, 46107 Ouro Preto, 51800 Poços de Caldas, 54606 Ribeirão das Neves, 67202 Sete Lagoas, 68606 Teófilo Otoni, 70107 Uberaba, 70206 Uberlândia, 70701 Varginha
MS|Mato Grosso do Sul|50|02704 Campo Grande, 03207 Corumbá, 03702 Dourados, 05707 Naviraí, 06200 Nova Andradina, 06606 Ponta Porã, 08305 Três Lagoas
MT|Mato Grosso|51|03403 Cuiabá, 01803 Barra do Garças, 02504 Cáceres, 07040 Primavera do Leste, 07602 Rondonópolis, 07909 Sinop, 07925 Sorriso, 07958 Tangará da Serra, 08402 Várzea Grande
PA|Pará|15|01402 Belém, 00602 Altamira, 00800 Ananindeua, 01709 Bragança, 02103 Cametá, 02400 Castanhal, 03606 Itaituba, 04208 Marabá, 04422 Marituba, 05502 Paragominas, 06807 Santarém, 08100 Tucuruí
PB|Paraíba|25|07507 João Pessoa, 01807 Bayeux, 03209 Cabedelo, 03704 Cajazeiras, 04009 Campina Grande, 06301 Guarabira, 10808 Patos, 13703 Santa Rita, 16201 Sousa
PE|Pernambuco|26|11606 Recife, 02902 Cabo de Santo Agostinho, 04106 Caruaru, 06002 Garanhuns, 07901 Jaboatão dos Guararapes, 09600 Olinda, 10707 Paulista, 11101 Petrolina, 13909 Serra Talhada, 16407 Vitória de Santo Antão
PI|Piauí|22|11001 Teresina, 01200 Barras, 03909 Floriano, 07702 Parnaíba, 08007 Picos, 08403 Piripiri, 10607 São Raimundo Nonato
PR|Paraná|41|06902 Curitiba, 04808 Cascavel, 05805 Colombo, 08304 Foz do Iguaçu, 09401 Guarapuava, 13700 Londrina, 15200 Maringá, 18204 Paranaguá, 19905 Ponta Grossa, 25506 São José dos Pinhais, 27700 Toledo, 28104 Umuarama
RJ|Rio de Janeiro|33|04557 Rio de Janeiro, 00100 Angra dos Reis, 00456 Belford Roxo, 00704 Cabo Frio, 01009 Campos dos Goytacazes, 01702 Duque de Caxias, 01900 Itaboraí, 02403 Macaé, 03302 Niterói, 03401 Nova Friburgo, 03500 Nova Iguaçu, 03906 Petrópolis, 04904 São Gonçalo, 05802 Teresópolis, 06305 Volta Redonda
RN|Rio Grande do Norte|24|08102 Natal, 00208 Açu, 02006 Caicó, 02600 Ceará-Mirim, 03103 Currais Novos, 07104 Macaíba, 08003 Mossoró, 03251 Parnamirim
RO|Rondônia|11|00205 Porto Velho, 00023 Ariquemes, 00049 Cacoal, 00106 Guajará-Mirim, 00122 Ji-Paraná, 00288 Rolim de Moura, 00304 Vilhena
RR|Roraima|14|00100 Boa Vista, 00050 Alto Alegre, 00159 Bonfim, 00209 Caracaraí, 00308 Mucajaí, 00456 Pacaraima, 00472 Rorainópolis
RS|Rio Grande do Sul|43|14902 Porto Alegre, 01602 Bagé, 02105 Bento Gonçalves, 04606 Canoas, 05108 Caxias do Sul, 09209 Gravataí, 13409 Novo Hamburgo, 14100 Passo Fundo, 14407 Pelotas, 15602 Rio Grande, 16907 Santa Maria, 17103 Sant'Ana do Livramento, 18705 São Leopoldo, 22400 Uruguaiana, 23002 Viamão
SC|Santa Catarina|42|05407 Florianópolis, 02008 Balneário Camboriú, 02404 Blumenau, 04202 Chapecó, 04608 Criciúma, 08203 Itajaí, 08906 Jaraguá do Sul, 09102 Joinville, 09300 Lages, 11900 Palhoça, 16602 São José, 18707 Tubarão
SE|Sergipe|28|00308 Aracaju, 02106 Estância, 02908 Itabaiana, 03500 Lagarto, 04805 Nossa Senhora do Socorro, 06701 São Cristóvão, 07402 Tobias Barreto
SP|São Paulo|35|50308 São Paulo, 03208 Araraquara, 05708 Barueri, 06003 Bauru, 09502 Campinas, 16200 Franca, 18800 Guarulhos, 25904 Jundiaí, 30607 Mogi das Cruzes, 34401 Osasco, 38709 Piracicaba, 41406 Presidente Prudente, 43402 Ribeirão Preto, 47809 Santo André, 48500 Santos, 48708 São Bernardo do Campo, 49805 São José do Rio Preto, 49904 São José dos Campos, 52205 Sorocaba, 54102 Taubaté
TO|Tocantins|17|21000 Palmas, 02109 Araguaína, 05508 Colinas do Tocantins, 09500 Gurupi, 16109 Paraíso do Tocantins, 18204 Porto Nacional`

const byName = (a: { name: string }, b: { name: string }) => a.name.localeCompare(b.name, 'pt-BR')

export const states: State[] = STATES.trim()
  .split('\n')
  .map(line => {
    const [acronym, name, code, municipalities] = line.split('|') as [string, string, string, string]
    const cities = municipalities
      .split(', ')
      .map(city => ({ code: code + city.slice(0, 5), name: city.slice(6) }))
    return { acronym, name, code: Number(code), capital: cities[0]!, cities: cities.toSorted(byName) }
  })
  .sort(byName)

export const stateOf = (acronym: string) => states.find(state => state.acronym === acronym)

/** Code and name. */
type Entry = [string, string]
export const streetTypes: Entry[] = [
  ['008', 'Avenida'],
  ['011', 'Área'],
  ['017', 'Condomínio'],
  ['020', 'Conjunto'],
  ['031', 'Estrada'],
  ['045', 'Largo'],
  ['060', 'Parque'],
  ['065', 'Praça'],
  ['070', 'Quadra'],
  ['077', 'Rodovia'],
  ['081', 'Rua'],
  ['089', 'Setor'],
  ['094', 'Travessa'],
  ['100', 'Via'],
  ['104', 'Vila'],
]
export const countries: Entry[] = [
  ['105', 'Brasil'],
  ['023', 'Alemanha'],
  ['040', 'Angola'],
  ['063', 'Argentina'],
  ['069', 'Austrália'],
  ['097', 'Bolívia'],
  ['127', 'Cabo Verde'],
  ['149', 'Canadá'],
  ['158', 'Chile'],
  ['160', 'China'],
  ['169', 'Colômbia'],
  ['245', 'Espanha'],
  ['249', 'Estados Unidos'],
  ['275', 'França'],
  ['386', 'Itália'],
  ['399', 'Japão'],
  ['493', 'México'],
  ['505', 'Moçambique'],
  ['586', 'Paraguai'],
  ['589', 'Peru'],
  ['607', 'Portugal'],
  ['628', 'Reino Unido'],
  ['767', 'Suíça'],
  ['845', 'Uruguai'],
  ['850', 'Venezuela'],
]

/** Postal code, street type, street, district, municipality, state. */
const STREETS = `
70040906|Setor|de Autarquias Sul Quadra 1|Asa Sul|Brasília|DF
70046900|Via|Esplanada dos Ministérios|Zona Cívico-Administrativa|Brasília|DF
70297400|Quadra|SQS 114|Asa Sul|Brasília|DF
70763000|Quadra|SQN 307|Asa Norte|Brasília|DF
71900100|Avenida|das Araucárias|Águas Claras|Brasília|DF
01001000|Praça|da Sé|Sé|São Paulo|SP
01310100|Avenida|Paulista|Bela Vista|São Paulo|SP
04538132|Avenida|Brigadeiro Faria Lima|Itaim Bibi|São Paulo|SP
13012100|Avenida|Francisco Glicério|Centro|Campinas|SP
13083970|Rua|Sérgio Buarque de Holanda|Cidade Universitária|Campinas|SP
20040002|Avenida|Rio Branco|Centro|Rio de Janeiro|RJ
20550013|Rua|São Francisco Xavier|Maracanã|Rio de Janeiro|RJ
22070011|Avenida|Nossa Senhora de Copacabana|Copacabana|Rio de Janeiro|RJ
24020072|Avenida|Ernani do Amaral Peixoto|Centro|Niterói|RJ
24210240|Rua|Passo da Pátria|São Domingos|Niterói|RJ
30130010|Avenida|Afonso Pena|Centro|Belo Horizonte|MG
30160011|Rua|da Bahia|Lourdes|Belo Horizonte|MG
31270010|Avenida|Presidente Antônio Carlos|Pampulha|Belo Horizonte|MG
38400100|Avenida|Floriano Peixoto|Centro|Uberlândia|MG
38408100|Avenida|João Naves de Ávila|Santa Mônica|Uberlândia|MG
40020000|Praça|da Sé|Centro Histórico|Salvador|BA
40140130|Avenida|Oceânica|Barra|Salvador|BA
41820020|Avenida|Tancredo Neves|Caminho das Árvores|Salvador|BA
50030230|Avenida|Rio Branco|Recife|Recife|PE
50670420|Avenida|Professor Moraes Rego|Cidade Universitária|Recife|PE
51011000|Avenida|Boa Viagem|Boa Viagem|Recife|PE
60025061|Rua|Barão do Rio Branco|Centro|Fortaleza|CE
60165121|Avenida|Beira Mar|Meireles|Fortaleza|CE
66017000|Avenida|Presidente Vargas|Campina|Belém|PA
66075110|Rua|Augusto Corrêa|Guamá|Belém|PA
69010001|Avenida|Eduardo Ribeiro|Centro|Manaus|AM
69077000|Avenida|General Rodrigo Octávio|Coroado|Manaus|AM
74003010|Avenida|Goiás|Setor Central|Goiânia|GO
74605010|Praça|Universitária|Setor Leste Universitário|Goiânia|GO
80020310|Rua|XV de Novembro|Centro|Curitiba|PR
80530000|Avenida|Cândido de Abreu|Centro Cívico|Curitiba|PR
88010400|Rua|Felipe Schmidt|Centro|Florianópolis|SC
88040900|Rua|Delfino Conti|Trindade|Florianópolis|SC
90010150|Rua|dos Andradas|Centro Histórico|Porto Alegre|RS
90035190|Avenida|Osvaldo Aranha|Bom Fim|Porto Alegre|RS
90040060|Avenida|Paulo Gama|Farroupilha|Porto Alegre|RS`

/** The first five digits from which and to which a capital's postal codes run. */
const CAPITALS: [number, number, string][] = [
  [1000, 5999, 'SP'],
  [20000, 23799, 'RJ'],
  [29000, 29099, 'ES'],
  [30000, 31999, 'MG'],
  [40000, 42599, 'BA'],
  [49000, 49099, 'SE'],
  [50000, 52999, 'PE'],
  [57000, 57099, 'AL'],
  [58000, 58099, 'PB'],
  [59000, 59139, 'RN'],
  [60000, 61599, 'CE'],
  [64000, 64099, 'PI'],
  [65000, 65109, 'MA'],
  [66000, 66999, 'PA'],
  [68900, 68911, 'AP'],
  [69000, 69099, 'AM'],
  [69300, 69339, 'RR'],
  [69900, 69924, 'AC'],
  [70000, 72799, 'DF'],
  [74000, 74899, 'GO'],
  [76800, 76834, 'RO'],
  [77000, 77249, 'TO'],
  [78000, 78109, 'MT'],
  [79000, 79129, 'MS'],
  [80000, 82999, 'PR'],
  [88000, 88099, 'SC'],
  [90000, 91999, 'RS'],
]

const streets = new Map(
  STREETS.trim()
    .split('\n')
    .map(line => {
      const [code, streetType, street, district, name, acronym] = line.split('|') as [
        string,
        string,
        string,
        string,
        string,
        string,
      ]
      const state = stateOf(acronym)!
      const city = state.cities.find(city => city.name === name)!
      return [code, { streetType, street, district, city, state }] as const
    }),
)

/** The address that a postal code stands for; outside the known streets that is the capital as a whole. */
export function addressOf(postalCode: string) {
  const known = streets.get(postalCode)
  if (known || !/^\d{8}$/.test(postalCode)) return known
  const prefix = Number(postalCode.slice(0, 5))
  const state = stateOf(CAPITALS.find(([from, to]) => prefix >= from && prefix <= to)?.[2] ?? '')
  return state && { streetType: '', street: '', district: '', city: state.capital, state }
}
