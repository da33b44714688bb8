/** Disease codes and what they stand for; "+" marks those with which people usually lie in hospital. */
const CODES = `
A09 Diarreia e gastroenterite de origem infecciosa presumível
A41+ Outras septicemias
A90 Dengue
A92.0 Febre de Chikungunya
B01 Varicela
B02 Herpes zoster
B34.9 Infecção viral não especificada
C50+ Neoplasia maligna da mama
C61+ Neoplasia maligna da próstata
C73 Neoplasia maligna da glândula tireoide
D25 Leiomioma do útero
D50 Anemia por deficiência de ferro
E03 Outros hipotireoidismos
E10 Diabetes mellitus insulino-dependente
E11 Diabetes mellitus não insulino-dependente
E66 Obesidade
F10 Transtornos mentais e comportamentais devidos ao uso de álcool
F31 Transtorno afetivo bipolar
F32 Episódios depressivos
F33 Transtorno depressivo recorrente
F40 Transtornos fóbico-ansiosos
F41 Outros transtornos ansiosos
F41.0 Transtorno de pânico
F41.1 Ansiedade generalizada
F43 Reações ao estresse grave e transtornos de adaptação
F43.0 Reação aguda ao estresse
G40 Epilepsia
G43 Enxaqueca
G44.2 Cefaleia tensional
G47.3 Apneia do sono
G51.0 Paralisia de Bell
G56.0 Síndrome do túnel do carpo
H10 Conjuntivite
H25 Catarata senil
H33 Descolamentos e defeitos da retina
H66 Otite média supurativa e a não especificada
H81 Transtornos da função vestibular
I10 Hipertensão essencial
I20 Angina pectoris
I21+ Infarto agudo do miocárdio
I48 Flutter e fibrilação atrial
I50+ Insuficiência cardíaca
I63+ Infarto cerebral
I80 Flebite e tromboflebite
I83 Varizes dos membros inferiores
J00 Nasofaringite aguda
J01 Sinusite aguda
J02 Faringite aguda
J03 Amigdalite aguda
J06.9 Infecção aguda das vias aéreas superiores não especificada
J11 Influenza devida a vírus não identificado
J15+ Pneumonia bacteriana não classificada em outra parte
J18 Pneumonia por microrganismo não especificado
J20 Bronquite aguda
J30 Rinite alérgica e vasomotora
J35 Doenças crônicas das amígdalas e das adenoides
J45 Asma
K01.1 Dentes impactados
K02 Cárie dentária
K04 Doenças da polpa e dos tecidos periapicais
K08.1 Perda de dentes devida a acidente, extração ou doença periodontal localizada
K21 Doença de refluxo gastroesofágico
K29 Gastrite e duodenite
K35+ Apendicite aguda
K40 Hérnia inguinal
K42 Hérnia umbilical
K52.9 Gastroenterite e colite não infecciosas, não especificadas
K57 Doença diverticular do intestino
K80+ Colelitíase
L03 Celulite
L20 Dermatite atópica
L40 Psoríase
M17 Gonartrose
M23 Transtornos internos dos joelhos
M25.5 Dor articular
M51 Outros transtornos de discos intervertebrais
M54.2 Cervicalgia
M54.4 Lumbago com ciática
M54.5 Dor lombar baixa
M65 Sinovite e tenossinovite
M75.1 Síndrome do manguito rotador
M77.1 Epicondilite lateral
M79.7 Fibromialgia
N20 Calculose do rim e do ureter
N30 Cistite
N39.0 Infecção do trato urinário de localização não especificada
N80 Endometriose
O20 Hemorragia do início da gravidez
O21 Vômitos excessivos na gravidez
O80+ Parto único espontâneo
O82+ Parto único por cesariana
R05 Tosse
R10 Dor abdominal e pélvica
R42 Tontura e instabilidade
R50 Febre de origem desconhecida
R51 Cefaleia
S42 Fratura do ombro e do braço
S52 Fratura do antebraço
S62 Fratura ao nível do punho e da mão
S72+ Fratura do fêmur
S82 Fratura da perna, incluindo tornozelo
S83 Luxação, entorse e distensão das articulações e dos ligamentos do joelho
S93 Luxação, entorse e distensão das articulações do tornozelo e do pé
T14 Traumatismo de região não especificada do corpo
U07.1 Infecção por coronavírus, vírus identificado
Z54.0 Convalescença após cirurgia`

export const diseases = CODES.trim()
  .split('\n')
  .map(line => {
    const [, code = '', hospital, name = ''] = /^(\S+?)(\+?) (.*)$/.exec(line)!
    return { code, name, hospital: hospital === '+' }
  })

const plain = (code: string) => code.replace(/[^a-z0-9]/gi, '').toUpperCase()

/** The disease of a code as people write it: "j11", "M545". A finer code than is known here is named after its group. */
export function diseaseOf(typed: string) {
  const code = plain(typed)
  if (!/^[A-Z]\d\d\d?$/.test(code)) return
  const known = (sought: string) => diseases.find(disease => plain(disease.code) === sought)
  const disease = known(code) ?? known(code.slice(0, 3))
  return disease && { ...disease, code: code.replace(/^(.{3})(?=.)/, '$1.') }
}
