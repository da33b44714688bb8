import { savingOf, sendingOf } from '../../app/filing/server-draft.ts'
import { reply, screen } from '../../runtime/contract.ts'
import { list, Text } from '../../runtime/record.ts'
import { carregarDetalhe, carregarPasso, inicioDe, ressarcimentoDe, telaComId } from './flow.ts'
import {
  GetMoradiaImovelResponseRec,
  GetMoradiaOpcaoDescontoPrePreenchidaResponseRec,
  HistoricoItemMoradiaOpcaoDescontoRec,
  MoradiaOpcaoCobrancaAltearRec,
  PostMoradiaBeneficioRequestRec,
  PostMoradiaMudancaRequestRec,
} from './records.ts'

// The housing allowance of servants.

const tela = (nome: string) => telaComId(`AuxilioMoradia.${nome}`)

export const MoradiaHome = screen('AuxilioMoradia.MoradiaHome', {
  /** The kind that shows: "AUX" (benefit), "IMV" (property), "MIA" (change of property) or "RCM" (reimbursement). */
  TipoConsulta: Text,
})
export const inicio = inicioDe(MoradiaHome)

// The benefit.

export const MoradiaBeneficioP1 = tela('MoradiaBeneficioP1')
export const MoradiaBeneficioP2 = tela('MoradiaBeneficioP2')
export const MoradiaBeneficioP3 = tela('MoradiaBeneficioP3')
export const MoradiaBeneficioP4 = tela('MoradiaBeneficioP4')
export const MoradiaBeneficioP5 = tela('MoradiaBeneficioP5')
export const GetBeneficioP1 = carregarPasso(MoradiaBeneficioP1, PostMoradiaBeneficioRequestRec)
export const GetBeneficioP2 = carregarPasso(MoradiaBeneficioP2, PostMoradiaBeneficioRequestRec)
export const GetBeneficioP3 = carregarPasso(MoradiaBeneficioP3, PostMoradiaBeneficioRequestRec)
export const GetBeneficioP4 = carregarPasso(MoradiaBeneficioP4, PostMoradiaBeneficioRequestRec)
export const GetBeneficioP5 = carregarPasso(MoradiaBeneficioP5, PostMoradiaBeneficioRequestRec)
export const GravarBeneficio = savingOf('GravarBeneficioMoradia', PostMoradiaBeneficioRequestRec)
export const SolicitarBeneficio = sendingOf(MoradiaBeneficioP5, 'SolicitarBeneficioMoradia')

export const MoradiaBeneficioDetalhe = tela('MoradiaBeneficioDetalhe')
export const GetBeneficioDetalhe = carregarDetalhe(MoradiaBeneficioDetalhe, 'RequestRest')
export const MoradiaBeneficioHistorico = screen('AuxilioMoradia.MoradiaBeneficioHistorico', {})

export const MoradiaDesconto = screen('AuxilioMoradia.MoradiaDesconto', {})
export const GetDesconto = MoradiaDesconto.dataAction('GetDados', {
  ...reply,
  Request: GetMoradiaOpcaoDescontoPrePreenchidaResponseRec,
})
export const AlterarOpcaoCobranca = MoradiaDesconto.serverAction(
  'AlterarOpcaoCobranca',
  { TokenJWT: Text, Request: MoradiaOpcaoCobrancaAltearRec },
  reply,
)
export const MoradiaDescontoHistorico = screen('AuxilioMoradia.MoradiaDescontoHistorico', {})
export const GetDescontoHistorico = MoradiaDescontoHistorico.dataAction('GetDados', {
  ...reply,
  Historico: list(HistoricoItemMoradiaOpcaoDescontoRec),
})

// The property.

export const SolicitarImovelP1 = tela('SolicitarImovelP1')
export const SolicitarImovelP2 = tela('SolicitarImovelP2')
export const SolicitarImovelP3 = tela('SolicitarImovelP3')
export const SolicitarImovelP4 = tela('SolicitarImovelP4')
export const SolicitarImovelP5 = tela('SolicitarImovelP5')
const imovel = { nome: 'MoradiaImovelRest' } as const
export const GetImovelP1 = carregarPasso(SolicitarImovelP1, GetMoradiaImovelResponseRec, {}, imovel)
export const GetImovelP2 = carregarPasso(SolicitarImovelP2, GetMoradiaImovelResponseRec)
export const GetImovelP3 = carregarPasso(SolicitarImovelP3, GetMoradiaImovelResponseRec, {}, imovel)
export const GetImovelP4 = carregarPasso(
  SolicitarImovelP4,
  GetMoradiaImovelResponseRec,
  {},
  { operacao: 'GetDadosImovel' },
)
export const GetImovelP5 = carregarPasso(SolicitarImovelP5, GetMoradiaImovelResponseRec, {}, imovel)
export const GravarImovel = savingOf('GravarImovelMoradia', GetMoradiaImovelResponseRec)
export const SolicitarImovel = sendingOf(SolicitarImovelP5, 'SolicitarImovelMoradia')

export const MoradiaImovelDetalhe = tela('MoradiaImovelDetalhe')
export const GetImovelDetalhe = carregarDetalhe(MoradiaImovelDetalhe, 'MoradiaImovelRest')
export const MoradiaImovelHistorico = screen('AuxilioMoradia.MoradiaImovelHistorico', {})

// The change of property.

export const SolicitarMudancaImovelP1 = tela('SolicitarMudancaImovelP1')
export const SolicitarMudancaImovelP2 = tela('SolicitarMudancaImovelP2')
export const SolicitarMudancaImovelP3 = tela('SolicitarMudancaImovelP3')
export const SolicitarMudancaImovelP4 = tela('SolicitarMudancaImovelP4')
export const GetMudancaP1 = carregarPasso(SolicitarMudancaImovelP1, PostMoradiaMudancaRequestRec)
export const GetMudancaP2 = carregarPasso(SolicitarMudancaImovelP2, PostMoradiaMudancaRequestRec)
export const GetMudancaP3 = carregarPasso(SolicitarMudancaImovelP3, PostMoradiaMudancaRequestRec)
export const GetMudancaP4 = carregarPasso(SolicitarMudancaImovelP4, PostMoradiaMudancaRequestRec)
export const GravarMudanca = savingOf('GravarMudancaMoradia', PostMoradiaMudancaRequestRec)
export const SolicitarMudanca = sendingOf(SolicitarMudancaImovelP4, 'SolicitarMudancaMoradia')

export const MoradiaMudancaImovelDetalhe = tela('MoradiaMudancaImovelDetalhe')
export const GetMudancaDetalhe = carregarDetalhe(MoradiaMudancaImovelDetalhe, 'MoradiaMudancaFetch')
export const MoradiaMudancaImovelHistorico = screen('AuxilioMoradia.MoradiaMudancaImovelHistorico', {})

// The reimbursement.

export const ressarcimento = ressarcimentoDe('AuxilioMoradia')
export const {
  P1: SolicitarRessarcimentoP1,
  P2: SolicitarRessarcimentoP2,
  P3: SolicitarRessarcimentoP3,
  Detalhe: MoradiaRessarcimentoDetalhe,
  Historico: MoradiaRessarcimentoHistorico,
} = ressarcimento
