import { action, moduleAction, reply, screen } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

export const Login = screen('Common.Login', {})

/** The identity platform's page where people sign in; it sends them back with a code. */
export const GetUrlRequisicaoLumaris = moduleAction(
  'GetUrlRequisicaoLumaris',
  {},
  { Url: Text },
  '_WRO7xAF9H+3sBI+oWONfQ',
)
/** Where the identity platform's own session ends. */
export const GetUrlLogout = Login.serverAction(
  'GetUrlLogout',
  {},
  { UrlLogout: Text },
  'O0p_8nKB_SvstDn55tj7QA',
)
export const DoLogout = action('DoLogout', {}, {}, '2ZoR_fSc0ebl1Q+9myuSrg')

export const LoginRNF = screen('Common.LoginRNF', {})
/** Asks the support staff for help, before there is a session. */
export const PedirAjudaLogin = LoginRNF.serverAction(
  'PedirAjudaLogin',
  { Nome: Text, Email: Text, Motivo: Text },
  reply,
)
