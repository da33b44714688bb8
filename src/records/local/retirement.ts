import { table, transaction } from '../../runtime/database.ts'
import { Bool, Integer, LongInteger, Text, type Value } from '../../runtime/record.ts'

export const LocalSimuladorAposentadoria = table(
  'LocalSimuladorAposentadoria',
  {
    Id: Text,
    coFundamentoLegal: LongInteger,
    inUtilizaLpaApos: Bool,
    qtDiasLpaEnt: Integer,
    inDesconsiderarPSS: Bool,
    listLpa: Text,
    listContribuicoesPSS: Text,
    passoSimulacaoAnterior: Integer,
  },
  { key: 'given' },
)
export type LocalSimuladorAposentadoriaRec = Value<typeof LocalSimuladorAposentadoria.Rec>

/** Keeps the simulation under way, and only that: its later steps take the table's first row. */
export const guardarSimulacao = (simulacao: LocalSimuladorAposentadoriaRec) =>
  transaction(async within => {
    await LocalSimuladorAposentadoria.deleteAll(within)
    await LocalSimuladorAposentadoria.insert(simulacao, within)
  })
