import { VerificaDispositivoAutorizadoWeb } from '../../../app/devices/contract.ts'
import {
  ExibirBannerPesquisaVozesRec,
  GetEnqueteCadastroServidorRec,
  PutEnqueteCadastroServidorRec,
} from '../../../records/people/first-steps.ts'
import { added, moduleAction, reply } from '../../../runtime/contract.ts'
import { Bool, Integer, LongInteger, Text } from '../../../runtime/record.ts'
import { Home } from '../contract.ts'

/** Whether a message has to be read before the person goes on, and which. */
export const VerificaBloqueioMensagem = Home.serverAction(
  'VerificaBloqueioMensagem',
  { CPF: Text, TokenJwt: Text },
  { EfetuarBloqueio: Bool, IdMensagem: LongInteger },
)
export const VerificarNaHome = Home.uses(VerificaDispositivoAutorizadoWeb)

const display = { Cpf: Text, DataAniversario: Text }
export const GravarUltimaExibicaoAniversarioUsuario = Home.serverAction(
  'GravarUltimaExibicaoAniversarioUsuario',
  display,
  reply,
)
export const GravarUltimaExibicaoAniversarioServicoPublico = Home.serverAction(
  'GravarUltimaExibicaoAniversarioServicoPublico',
  display,
  reply,
)
/** Whether the congratulation of a year is still to come, for whoever didn't open the app on the day. */
export const ExibirBanner = Home.serverAction(
  'ExibirBanner',
  { CpfUsuario: Text, AnoAniversario: Integer },
  { Exibir: Bool },
)

export const RecuperaSitePropertiesPopupAssedioDiscriminacao = Home.serverAction(
  'RecuperaSitePropertiesPopupAssedioDiscriminacao',
  {},
  { ExternalURL: Text },
)
export const AtualizarPesquisaVozes = Home.serverAction(
  'AtualizarPesquisaVozes',
  { ExibirBannerPesquisaVozes: ExibirBannerPesquisaVozesRec },
  {},
)

export const GetEnquete = added(
  Home.dataAction('GetEnquete', { ...reply, Enquete: GetEnqueteCadastroServidorRec }),
)
export const PutEnquete = moduleAction('ResponderEnquete', { Enquete: PutEnqueteCadastroServidorRec }, reply)
