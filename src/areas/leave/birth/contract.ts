import { BeneficioDependenteItemRec } from '../../../records/people/dependants.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'
import { LicencaPedidaRec, LicencaRec } from '../records.ts'

export const LicencaGestanteAdotantePaternidade = screen('Licenca.LicencaGestanteAdotantePaternidade', {})
export const GetDadosInicio = LicencaGestanteAdotantePaternidade.dataAction('GetDados', {
  ...reply,
  /** "Feminino" or "Masculino". */
  SexoServidor: Text,
  /** Those that can be closed or last longer. */
  Licencas: own(list(LicencaRec)),
  Solicitacoes: own(list(ListaRequerimentoRestDTOItemRec)),
})

export const LicencaGestanteAdotantePaternidadePasso1 = screen(
  'Licenca.LicencaGestanteAdotantePaternidadePasso1',
  {
    IsCorrecao: Bool,
    CodigoRequerimentoInput: Text,
    IsSolicitacaoProrrogacao: Bool,
    /** The kind of a new request. */
    TipoLicenca: Text,
  },
)
export const GetDadosPasso1 = LicencaGestanteAdotantePaternidadePasso1.dataAction('GetDados', {
  ...reply,
  /** The kind for whoever comes without one. */
  TipoLicenca: own(Text),
  Telefone: own(Text),
  Beneficios: own(list(BeneficioDependenteItemRec)),
  /** Each stands under the day of its birth or adoption. */
  Pedidas: own(list(LicencaPedidaRec)),
  /** Who can't be registered once more. */
  CpfsDependentes: own(Text),
})

/** Whether mother or baby stayed in hospital. */
const internacao = { IsInternacao: Bool }
export const LicencaGestanteAdotantePaternidadePasso2 = screen(
  'Licenca.LicencaGestanteAdotantePaternidadePasso2',
  internacao,
)
export const LicencaGestanteAdotantePaternidadePasso3 = screen(
  'Licenca.LicencaGestanteAdotantePaternidadePasso3',
  internacao,
)
