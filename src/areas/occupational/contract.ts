import { added, moduleAction, reply, screen } from '../../runtime/contract.ts'
import { Bool, Text } from '../../runtime/record.ts'
import { ExameRec } from './exam/records.ts'

export const MinhaSaude = screen('MinhaSaude.MinhaSaude', {})
/** What comes next in this year's exam. */
export const CarregarProximoPasso = added(
  MinhaSaude.dataAction('CarregarProximoPasso', {
    ...reply,
    Exame: ExameRec,
    /** "RESPONDER", "TERMO", "QUESTIONARIO" or "GUIAS", or "EXAME" for any of the last three; empty when nothing waits. */
    Passo: Text,
  }),
  async () => (await import('./exam/from-list.ts')).doUltimoExame(),
)

/** Whether the person has these services. */
export const ExibirAtestado = moduleAction('ExibirAtestado', {}, { IsExibir: Bool })
export const ExibirLinkExamePeriodico = moduleAction('ExibirLinkExamePeriodico', {}, { IsExibir: Bool })
