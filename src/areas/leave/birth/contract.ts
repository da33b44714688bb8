import { begun, withBegun } from '../../../app/filing/starts.ts'
import { Sexo } from '../../../records/words.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, Text } from '../../../runtime/record.ts'
import { LicencaPedidaRec } from '../records.ts'

export const LicencaGestanteAdotantePaternidade = screen('Licenca.LicencaGestanteAdotantePaternidade', {})
export const GetDadosInicio = withBegun(
  LicencaGestanteAdotantePaternidade.dataAction('GetDados', {
    ...reply,
    SexoServidor: Sexo,
    Solicitacoes: begun,
  }),
  ['QXLICGES', 'QXLICPAT', 'QXLICADO', 'QXENCLICGES', 'QXPROLICGES', 'QXCADCON'],
)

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
  Telefone: own(Text),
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
