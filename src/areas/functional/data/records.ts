import {
  AdicionalTempoServicoRec,
  GetFuncionalLicencaIncentivadaRestResponseRec,
  GetFuncionalLicencaPremioRestResponseRec,
  GetFuncionalReducaoJornadaRestResponseRec,
  GetFuncionalTempoServicoRestResponseRec,
} from '../../../records/people/career.ts'
import { SuspensaoPagamentoRec } from '../../../records/people/functional-pay.ts'
import {
  GetOriginariasResponseRec,
  ModificacaoFuncionalRec,
  RedistribuicaoReformaRec,
  RegimesJuridicosSituacaoItemRec,
} from '../../../records/people/posts.ts'
import { list, record, type Value } from '../../../runtime/record.ts'

/** The history of a link beyond its appointments. */
export const DossieConsolidadoRec = record({
  TempoServico: GetFuncionalTempoServicoRestResponseRec,
  AdicionalTempoServico: AdicionalTempoServicoRec,
  LicencaPremio: GetFuncionalLicencaPremioRestResponseRec,
  LicencasIncentivadas: list(GetFuncionalLicencaIncentivadaRestResponseRec),
  ReducoesJornada: list(GetFuncionalReducaoJornadaRestResponseRec),
  ModificacoesFuncionais: list(ModificacaoFuncionalRec),
  RegimesJuridicos: list(RegimesJuridicosSituacaoItemRec),
  CargosOriginarios: list(GetOriginariasResponseRec),
  RedistribuicaoReforma: RedistribuicaoReformaRec,
  SuspensoesPagamento: list(SuspensaoPagamentoRec),
})
export type DossieConsolidadoRec = Value<typeof DossieConsolidadoRec>
