import { exact, Text } from '../../runtime/record.ts'

// Compounds of texts. Their names only tell them apart: two with the same fields in another case are two types.

// Codes with descriptions or values.
export const TextTextRecord = exact({ codigo: Text, descricao: Text })
export const TextText3Record = exact({ Codigo: Text, Descricao: Text })
export const TextTextText1Record = exact({ Codigo: Text, Descricao: Text, Titulo: Text })
export const TextTextText3Record = exact({ Codigo: Text, CodigoNome: Text, CodigoNomeInteiro: Text })
export const TextText2Record = exact({ Codigo: Text, Valor: Text })
export const Text2Record = exact({ Descricao: Text })

// Options of a choice: a label and its value.
export const TextText11Record = exact({ Text: Text, Value: Text })
export const TextText10Record = exact({ Option: Text, Text: Text })
export const TextText4Record = exact({ OpcaoTexto: Text, OpcaoValor: Text })
export const TextText1Record = exact({ Nome: Text, Valor: Text })

// Person data.
export const Text1Record = exact({ cpf: Text })
export const Text3Record = exact({ Nome: Text })
export const TextText7Record = exact({ Email: Text, Telefone: Text })
export const TextTextTextText2Record = exact({ DataNascimento: Text, Nome: Text, NomeMae: Text, Sexo: Text })
export const TextText12Record = exact({ CPF: Text, ValorMensalidade: Text })

// Requests, attachments and legal items.
export const TextTextTextRecord = exact({ DescricaoAnexo: Text, MnemonicoAnexo: Text, NomeVinculo: Text })
export const TextTextText2Record = exact({ CodigoAnexo: Text, Data: Text, Tipo: Text })
export const TextTextText5Record = exact({ CodigoRequerimento: Text, DataRascunho: Text, TipoLicenca: Text })
export const TextTextTextTextRecord = exact({
  IncisoI: Text,
  IncisoII: Text,
  IncisoIVA: Text,
  IncisoIVB: Text,
})

// Periods, amounts, accounts, places and courses.
export const TextText14Record = exact({ Anos: Text, Meses: Text })
export const TextTextTextText1Record = exact({ anoref: Text, codigo: Text, mesanoref: Text, mesref: Text })
export const TextText13Record = exact({ ContaSalario: Text, OutrasContas: Text })
export const TextText8Record = exact({ ValorOriginal: Text, ValorTratado: Text })
export const TextTextText4Record = exact({ CidadaEstrangeira: Text, ValorDiaria: Text, ValorInscricao: Text })
export const TextText9Record = exact({ NomeMunicipio: Text, NomeMunicipioOrigem: Text })
export const TextText5Record = exact({ Carga_horaria: Text, Curso: Text })
export const TextText6Record = exact({ Carga_horaria: Text, Descricao: Text })
