import {
  AutorizacaoDispositivoStrRec,
  BiometriaItemRec,
  SessaoAtivaItemRec,
} from '../../../records/people/devices.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'

const biometrias = { BiometriaList: list(BiometriaItemRec) }
const sessoes = { SessaAtivaLista: list(SessaoAtivaItemRec) }
const autorizados = { listaAutorizacaoDispositivoStr: list(AutorizacaoDispositivoStrRec) }

/** What is bound to the accounts of a leader's team. */
export const SegurancaEquipe = screen('GerenciamentoEquipe.SegurancaEquipe', {})
export const CarregaDados = SegurancaEquipe.dataAction('CarregaDados', {
  ...biometrias,
  ...sessoes,
  ...autorizados,
  IsSucesso: reply.Sucesso,
  mensagemerro: Text,
})
const feito = { IsSucesso: reply.Sucesso, MensagemErro: Text }
export const DesabilitarBiometriasDaEquipe = SegurancaEquipe.serverAction(
  'DesabilitarBiometrias',
  biometrias,
  feito,
)
export const DeslogarDispositivosDaEquipe = SegurancaEquipe.serverAction(
  'DeslogarDispositivos',
  sessoes,
  feito,
)
export const DesautorizarDispositivosDaEquipe = SegurancaEquipe.serverAction(
  'DesautorizarDispositivos',
  autorizados,
  { IsSucesso: reply.Sucesso },
)
