import { withDocuments, withLoad } from '../../../app/filing/contract.ts'
import { DateTimeNow } from '../../../app/module.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'

export const AuxilioNatalidadePaiP0 = screen('AuxilioNatalidadePai.AuxilioNatalidadePaiP0', {})
export const CarregarSolicitacoes = AuxilioNatalidadePaiP0.dataAction('CarregarSolicitacoes', {
  ...reply,
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})
export const AuxilioNatalidadePaiP1 = withLoad(
  screen('AuxilioNatalidadePai.AuxilioNatalidadePaiP1', { CodigoRequerimentoInput: Text }),
  'GetDados',
)
export const AuxilioNatalidadePaiP2 = withDocuments(
  screen('AuxilioNatalidadePai.AuxilioNatalidadePaiP2', {
    /** A request in preparation and a new one open alike: the address names it. */
    IsPreparacao: Bool,
  }),
)
export const Agora = AuxilioNatalidadePaiP2.uses(DateTimeNow)
export const AuxilioNatalidadePaiP3 = screen('AuxilioNatalidadePai.AuxilioNatalidadePaiP3', {})
