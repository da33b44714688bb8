/** Places of the sample data: all states, their best-known municipalities, and the postal codes of the capitals. */

interface City {
  code: string
  name: string
}
export interface State {
  acronym: string
  name: string
  code: number
  capital: string
  cities: City[]
}

/** Acronym, name, code, then the municipalities, the capital first. */
const STATES = `
AC|Acre|12|Rio Branco, Brasileia, Cruzeiro do Sul, Feijó, Sena Madureira, Tarauacá, Xapuri
AL|Alagoas|27|Maceió, Arapiraca, Delmiro Gouveia, Marechal Deodoro, Palmeira dos Índios, Penedo, Rio Largo, União dos Palmares
AM|Amazonas|13|Manaus, Coari, Itacoatiara, Manacapuru, Maués, Parintins, São Gabriel da Cachoeira, Tabatinga, Tefé
AP|Amapá|16|Macapá, Laranjal do Jari, Mazagão, Oiapoque, Porto Grande, Santana
BA|Bahia|29|Salvador, Alagoinhas, Barreiras, Camaçari, Feira de Santana, Ilhéus, Itabuna, Jequié, Juazeiro, Lauro de Freitas, Paulo Afonso, Porto Seguro, Teixeira de Freitas, Vitória da Conquista
CE|Ceará|23|Fortaleza, Caucaia, Crato, Iguatu, Itapipoca, Juazeiro do Norte, Maracanaú, Quixadá, Sobral
DF|Distrito Federal|53|Brasília
ES|Espírito Santo|32|Vitória, Aracruz, Cachoeiro de Itapemirim, Cariacica, Colatina, Guarapari, Linhares, São Mateus, Serra, Vila Velha
GO|Goiás|52|Goiânia, Águas Lindas de Goiás, Anápolis, Aparecida de Goiânia, Caldas Novas, Catalão, Formosa, Goiás, Itumbiara, Jataí, Luziânia, Rio Verde, Valparaíso de Goiás
MA|Maranhão|21|São Luís, Açailândia, Bacabal, Balsas, Caxias, Codó, Imperatriz, Paço do Lumiar, São José de Ribamar, Timon
MG|Minas Gerais|31|Belo Horizonte, Betim, Contagem, Diamantina, Divinópolis, Governador Valadares, Ipatinga, Juiz de Fora, Montes Claros, Ouro Preto, Poços de Caldas, Ribeirão das Neves, Sete Lagoas, Teófilo Otoni, Uberaba, Uberlândia, Varginha
MS|Mato Grosso do Sul|50|Campo Grande, Corumbá, Dourados, Naviraí, Nova Andradina, Ponta Porã, Três Lagoas
MT|Mato Grosso|51|Cuiabá, Barra do Garças, Cáceres, Primavera do Leste, Rondonópolis, Sinop, Sorriso, Tangará da Serra, Várzea Grande
PA|Pará|15|Belém, Altamira, Ananindeua, Bragança, Cametá, Castanhal, Itaituba, Marabá, Marituba, Paragominas, Santarém, Tucuruí
PB|Paraíba|25|João Pessoa, Bayeux, Cabedelo, Cajazeiras, Campina Grande, Guarabira, Patos, Santa Rita, Sousa
PE|Pernambuco|26|Recife, Cabo de Santo Agostinho, Caruaru, Garanhuns, Jaboatão dos Guararapes, Olinda, Paulista, Petrolina, Serra Talhada, Vitória de Santo Antão
PI|Piauí|22|Teresina, Barras, Floriano, Parnaíba, Picos, Piripiri, São Raimundo Nonato
PR|Paraná|41|Curitiba, Cascavel, Colombo, Foz do Iguaçu, Guarapuava, Londrina, Maringá, Paranaguá, Ponta Grossa, São José dos Pinhais, Toledo, Umuarama
RJ|Rio de Janeiro|33|Rio de Janeiro, Angra dos Reis, Belford Roxo, Cabo Frio, Campos dos Goytacazes, Duque de Caxias, Itaboraí, Macaé, Niterói, Nova Friburgo, Nova Iguaçu, Petrópolis, São Gonçalo, Teresópolis, Volta Redonda
RN|Rio Grande do Norte|24|Natal, Açu, Caicó, Ceará-Mirim, Currais Novos, Macaíba, Mossoró, Parnamirim
RO|Rondônia|11|Porto Velho, Ariquemes, Cacoal, Guajará-Mirim, Ji-Paraná, Rolim de Moura, Vilhena
RR|Roraima|14|Boa Vista, Alto Alegre, Bonfim, Caracaraí, Mucajaí, Pacaraima, Rorainópolis
RS|Rio Grande do Sul|43|Porto Alegre, Bagé, Bento Gonçalves, Canoas, Caxias do Sul, Gravataí, Novo Hamburgo, Passo Fundo, Pelotas, Rio Grande, Santa Maria, Santana do Livramento, São Leopoldo, Uruguaiana, Viamão
SC|Santa Catarina|42|Florianópolis, Balneário Camboriú, Blumenau, Chapecó, Criciúma, Itajaí, Jaraguá do Sul, Joinville, Lages, Palhoça, São José, Tubarão
SE|Sergipe|28|Aracaju, Estância, Itabaiana, Lagarto, Nossa Senhora do Socorro, São Cristóvão, Tobias Barreto
SP|São Paulo|35|São Paulo, Araraquara, Barueri, Bauru, Campinas, Franca, Guarulhos, Jundiaí, Mogi das Cruzes, Osasco, Piracicaba, Presidente Prudente, Ribeirão Preto, Santo André, Santos, São Bernardo do Campo, São José do Rio Preto, São José dos Campos, Sorocaba, Taubaté
TO|Tocantins|17|Palmas, Araguaína, Colinas do Tocantins, Gurupi, Paraíso do Tocantins, Porto Nacional`

export const states: State[] = STATES.trim()
  .split('\n')
  .map(line => {
    const [acronym, name, code, names] = line.split('|') as [string, string, string, string]
    const cities = names
      .split(', ')
      .map((name, at) => ({ code: `${code}${String((at + 1) * 10).padStart(5, '0')}`, name }))
    const capital = cities[0]!.name
    return { acronym, name, code: Number(code), capital, cities: cities.sort(byName) }
  })
  .sort(byName)

function byName(a: { name: string }, b: { name: string }) {
  return a.name.localeCompare(b.name, 'pt-BR')
}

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

/** Streets that the sample people live and work in: postal code, street type, street, district, state. */
const STREETS = `
70040906|Setor|de Autarquias Sul Quadra 1|Asa Sul|DF
70046900|Via|Esplanada dos Ministérios Bloco K|Zona Cívico-Administrativa|DF
70297400|Quadra|SQS 114|Asa Sul|DF
70763000|Quadra|SQN 307|Asa Norte|DF
71900100|Avenida|das Araucárias|Águas Claras|DF
01310100|Avenida|Paulista|Bela Vista|SP
20040002|Avenida|Rio Branco|Centro|RJ
30130010|Avenida|Afonso Pena|Centro|MG
40020000|Praça|da Sé|Centro|BA
50030230|Avenida|Rio Branco|Recife|PE
80020310|Rua|XV de Novembro|Centro|PR
90010150|Rua|dos Andradas|Centro Histórico|RS`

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

/** The address that a postal code stands for; outside the known streets that is the capital as a whole. */
export function addressOf(postalCode: string) {
  const line = STREETS.split('\n').find(line => line.startsWith(`${postalCode}|`))
  const [, streetType = '', street = '', district = '', acronym] = line?.split('|') ?? []
  const prefix = Number(postalCode.slice(0, 5))
  const uf = acronym ?? CAPITALS.find(([from, to]) => prefix >= from && prefix <= to)?.[2]
  const state = states.find(state => state.acronym === uf)
  if (!state || !/^\d{8}$/.test(postalCode)) return
  const city = state.cities.find(city => city.name === state.capital)!
  return { streetType, street, district, state, city }
}
