import { AutorizacaoDispositivoStrRec, SessaoAtivaItemRec } from '../../../records/people/devices.ts'
import { screen } from '../../../runtime/contract.ts'
import { Binary, exact, Integer, LongInteger, list, Text } from '../../../runtime/record.ts'
import {
  AcessoRec,
  ControleValidacaoCadastralRec,
  ControleValidacaoCadastralRecord,
  UserRec,
} from './records.ts'

// Nothing leads to these screens: the support staff open them by their addresses.

export const UsuariosTermoUso = screen('Gerencial.UsuariosTermoUso', {})
const total = (name: string) => UsuariosTermoUso.dataAction(`GetTotal${name}Data`, { Total: Integer })
const cpfs = (name: string) =>
  UsuariosTermoUso.dataAction(`GetCPFs${name}Data`, { CPFLista: list(exact({ cpf: Text })) })
/** How many people have answered the terms of use how, and who. */
export const totais = {
  AceiteMobile: { Total: total('AceiteTermoMobile'), CPFs: cpfs('AceiteTermoMobile') },
  AceiteSomenteWeb: { Total: total('AceiteTermoSomenteWeb'), CPFs: cpfs('AceiteSomenteWeb') },
  RecusaMobile: { Total: total('RecusaTermoMobile'), CPFs: cpfs('RecusaTermoMobile') },
}
export const TextToBinaryData = UsuariosTermoUso.serverAction(
  'TextToBinaryData',
  { Text, Encoding: Text },
  { BinaryData: Binary },
)
export const GetUserByCPF = UsuariosTermoUso.serverAction(
  'GetUserByCPF',
  { cpf: Text },
  { Users: list(UserRec) },
)
export const GetSessaoAtivaDispositivoByCPF = UsuariosTermoUso.serverAction(
  'GetSessaoAtivaDispositivoByCPF',
  { CPF: Text },
  { SessaAtivaLista: list(SessaoAtivaItemRec) },
)

export const UsuariosTermoUsoV2 = screen('Gerencial.UsuariosTermoUsoV2', {})
export const GetUsers = UsuariosTermoUsoV2.dataSet('GetUsers', UserRec)

export const ConsultaAcessos = screen('Gerencial.ConsultaAcessos', {})
export const GetAcessos = ConsultaAcessos.dataSet('GetAcessos', AcessoRec)

export const GerenciarDispositivo = screen('Gerencial.GerenciarDispositivo', {})
export const ListaDispositivosAutorizadosPorCpf = GerenciarDispositivo.serverAction(
  'ListaDispositivosAutorizadosPorCpf',
  { Cpf: Text },
  { listaAutorizacaoDispositivoStr: list(AutorizacaoDispositivoStrRec) },
)
export const DesautorizarDispositivo = GerenciarDispositivo.serverAction(
  'DesautorizarDispositivo',
  { idDispositivo: LongInteger },
  {},
)

export const ValidacaoCadTeste = screen('Gerencial.ValidacaoCadTeste', {})
const byCpf = (tela: typeof UsuariosTermoUso) =>
  tela.dataSet('GetControleValidacaoCadastralsByCPF', ControleValidacaoCadastralRecord, {
    values: { cpf: Text },
  })
export const GetControleValidacaoCadastralsByCPF = byCpf(ValidacaoCadTeste)
export const GetControleValidacaoCadastralsByCPFGeral = byCpf(UsuariosTermoUso)
export const GetControleValidacaoCadastralsInvalido = ValidacaoCadTeste.dataSet(
  'GetControleValidacaoCadastralsInvalido',
  ControleValidacaoCadastralRecord,
)
export const DeleteControleValidacaoCadastralLoop = ValidacaoCadTeste.serverAction(
  'DeleteControleValidacaoCadastralLoop',
  { ControleValidacaoCadastral: list(ControleValidacaoCadastralRec) },
  {},
)
