import { table, transaction } from '../../runtime/database.ts'
import { Bool, Integer, LongInteger, Text, type Value } from '../../runtime/record.ts'

/** The simulation that somebody has under way, by the registration for which it is made. */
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

/** Keeps what is given of a simulation; the rest of it stays as it is. */
export const guardarSimulacao = (
  simulacao: Pick<LocalSimuladorAposentadoriaRec, 'Id'> & Partial<LocalSimuladorAposentadoriaRec>,
) =>
  transaction(async within => {
    const before = await LocalSimuladorAposentadoria.get(simulacao.Id, within)
    await LocalSimuladorAposentadoria.update(
      LocalSimuladorAposentadoria.Rec({ ...before, ...simulacao }),
      within,
    )
  })
