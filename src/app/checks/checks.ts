import { online } from '../../device/network.ts'
import { LocalPilotoFrequencia } from '../../records/local/app.ts'
import { LocalChefe } from '../../records/local/leader.ts'
import { transaction } from '../../runtime/database.ts'
import { now } from '../../runtime/record.ts'
import { call } from '../../runtime/server.ts'
import { permissions } from '../catalogue/permissions.ts'
import { client } from '../client.ts'
import { AlterarVinculoAtual } from '../links/links.ts'
import { settings } from '../settings.ts'
import { GetDadosEdicaoFormacao, GetInconsistenciasUniverso } from './contract.ts'
import { siteProperties } from './site.ts'

export { IsPilotoSimuladorAposentadoria } from '../text/codes.ts'
/** Questions that a screen asks before it shows an entry, a card or a popup. */
export { GetTextoCardVRDA } from '../text/onboarding.ts'
export { SetSolicitacaoBadgeVRDACSS } from '../text/situation.ts'

/** Whether the person may use a self-service, named by its screen. */
export async function VerificaPermissoesAutoatendimentos(TelaAutoatendimento: string) {
  const { entries } = await import('../catalogue/entries.ts')
  const entry = entries.find(({ screen }) => screen === TelaAutoatendimento)
  return (await permissions()).isPermitted(TelaAutoatendimento, Boolean(entry && !entry.restricted))
}

/** Whether they may also file its requests; the server may close these alone. */
export async function VerificaPermissoesSolicitacoes(TelaAutoatendimento: string) {
  const open = await VerificaPermissoesAutoatendimentos(TelaAutoatendimento)
  return open && (await permissions()).isPermitted(`${TelaAutoatendimento}.Solicitar`, true)
}

/** Whether the link in use takes part in the attendance pilot; without a network, as last known. */
export async function VerificaPilotoFrequencia() {
  const own = { GrMatricula: client.UserGrMatricula }
  if (!online.value) return (await LocalPilotoFrequencia.query({ where: own }))[0]?.Permissao ?? false
  const Permissao = (await permissions()).isPermitted('PilotoFrequencia')
  await transaction(async within => {
    await LocalPilotoFrequencia.deleteWhere({ where: own }, within)
    await LocalPilotoFrequencia.insert({ ...own, Permissao, Data: now() }, within)
  })
  return Permissao
}

/** Whether a leader still has to confirm the registration data of their team. */
export async function VerificaValidacaoCadastralLider() {
  const [unit] = await LocalChefe.query({ where: { GrMatricula: client.UserGrMatricula }, limit: 1 })
  return Boolean(unit) && (await permissions()).isPermitted('ValidacaoEquipeAlerta')
}

/** What makes the validation of registration data compulsory. */
export const GetTextoPortaria = () => settings.validationOrdinance

/** Renews the units that the person heads. A sign-in at the identity platform has just done so. */
export async function VerificaMudancaVinculoChefia(IsLoginBiometria: boolean) {
  if (IsLoginBiometria) await AlterarVinculoAtual()
}

export const CarregaUniversoInconsistencias = async () =>
  (await call(GetInconsistenciasUniverso)).InconsistenciasUniverso

export const ExibirPopupAssedioDiscriminacao = async () =>
  (await siteProperties()).ExibirPopupAssedioDiscriminacao

export const CarregaDadosEdicaoFormacao = () => call(GetDadosEdicaoFormacao)
