import { withDocuments } from '../../../app/filing/contract.ts'
import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { DateOnly, Text } from '../../../runtime/record.ts'

// What a stay in hospital changes about a maternity leave: it is closed, or it lasts longer.

/** The leave that it is about, and the days in hospital that were told already; the address names the request in hand. */
const inputs = {
  CodigoRequerimentoInput: hidden(Text),
  DataInicioInternacao: hidden(DateOnly),
  DataFimInternacao: hidden(DateOnly),
}

export const LicencaGestanteEncerramentoPasso1 = screen('Licenca.LicencaGestanteEncerramentoPasso1', inputs)
export const GetDadosEncerramento = LicencaGestanteEncerramentoPasso1.dataAction('GetDados', reply)
export const LicencaGestanteEncerramentoPasso2 = withDocuments(
  screen('Licenca.LicencaGestanteEncerramentoPasso2', {}),
)
export const LicencaGestanteEncerramentoPasso3 = screen('Licenca.LicencaGestanteEncerramentoPasso3', {})

export const LicencaGestanteProrrogacaoPasso1 = screen('Licenca.LicencaGestanteProrrogacaoPasso1', inputs)
export const GetDadosProrrogacao = LicencaGestanteProrrogacaoPasso1.dataAction('GetDados', reply)
export const LicencaGestanteProrrogacaoPasso2 = withDocuments(
  screen('Licenca.LicencaGestanteProrrogacaoPasso2', {}),
)
export const LicencaGestanteProrrogacaoPasso3 = screen('Licenca.LicencaGestanteProrrogacaoPasso3', {})
