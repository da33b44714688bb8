import { lookUp } from '../../app/text/situation.ts'
import { plain } from '../../kit/search.ts'
import type { AnexoItemRec } from '../../records/requests/files.ts'
import type { Screen } from '../../runtime/contract.ts'
import {
  telasDosPassos,
  VrdaAssinarTermo,
  VrdaEnvioDadosBancarios,
  VrdaEnvioDocumentacaoPendente,
  VrdaInicio,
} from './contract.ts'
import { AnexoQXDECABECTA, AnexoTEPOS, isTermoAssinado } from './papers.ts'
import { contaEm, type Preenchido, pendencias } from './progress.ts'

interface Proximo {
  titulo: string
  texto: string
  botao?: string
  /** Where its button leads. */
  tela?: (passo: number, temDeclaracaoDeConta: boolean) => Screen
}
const passo = (numero: number) => telasDosPassos[numero - 1]!
/** Whoever has a paper to open an account with sends the account first: that screen leads on to the term. */
const AssinarTermo = (_passo: number, temDeclaracaoDeConta: boolean) =>
  temDeclaracaoDeConta ? VrdaEnvioDadosBancarios : VrdaAssinarTermo

/** What a request can wait for. */
export const proximos: Record<string, Proximo> = {
  comecar: {
    titulo: 'Preencha seus dados',
    texto: 'São seis etapas curtas. Você pode parar quando quiser e continuar depois.',
    botao: 'Começar',
    tela: () => VrdaInicio,
  },
  preencher: {
    titulo: 'Preencha seus dados',
    texto: 'O que você já preencheu está guardado.',
    botao: 'Continuar',
    tela: passo,
  },
  corrigir: {
    titulo: 'Corrija o que apontamos',
    texto: 'O resto está como você enviou.',
    botao: 'Corrigir',
    tela: passo,
  },
  enviar: {
    titulo: 'Confira e envie',
    texto: 'Está tudo preenchido. Confira e envie para análise.',
    botao: 'Conferir',
    tela: passo,
  },
  aguardar: {
    titulo: 'Estamos analisando',
    texto: 'Avisaremos quando a análise terminar.',
  },
  conta: {
    titulo: 'Informe sua conta',
    texto:
      'O órgão enviou uma declaração para você abrir a conta em que vai receber. Depois vem o termo de posse.',
    botao: 'Informar a conta',
    tela: AssinarTermo,
  },
  termo: {
    titulo: 'Assine o termo de posse',
    texto: 'Seus dados foram aprovados. Leia o termo e assine pelo aplicativo.',
    botao: 'Assinar o termo',
    tela: AssinarTermo,
  },
  outroTermo: {
    titulo: 'O termo ainda vem',
    texto: 'Avisaremos quando o órgão enviar o termo de posse.',
  },
  documentos: {
    titulo: 'Envie o que falta',
    texto: 'Parte dos seus dados foi aprovada. Falta o termo de posse assinado.',
    botao: 'Enviar documentos',
    tela: () => VrdaEnvioDocumentacaoPendente,
  },
  pronto: {
    titulo: 'Você tomou posse',
    texto: 'O termo está assinado. O órgão vai falar com você sobre o seu primeiro dia.',
    botao: 'Ver o termo',
    tela: () => VrdaAssinarTermo,
  },
  indeferido: {
    titulo: 'Seu ingresso não foi aprovado',
    texto: 'Veja o motivo no andamento.',
  },
  desistiu: {
    titulo: 'Você desistiu da vaga',
    texto: 'Esta solicitação está encerrada.',
  },
  encerrado: {
    titulo: 'Esta solicitação está encerrada',
    texto: 'Veja no andamento o que aconteceu.',
  },
  acompanhar: {
    titulo: 'Acompanhe a solicitação',
    texto: 'Veja no andamento o que aconteceu.',
  },
}

/** By their situation; `plain` makes the words the same wherever they come from. */
const porSituacao = lookUp<string>(
  {
    'aguardando preenchimento': 'comecar',
    'em analise': 'aguardar',
    'devolvido para correcao': 'corrigir',
    'deferido parcialmente': 'documentos',
    indeferido: 'indeferido',
    cancelado: 'desistiu',
    encerrado: 'encerrado',
  },
  'acompanhar',
)
/** The one thing that a request waits for, by its name above. */
export function proximoDe(situacao: string, pedido: Preenchido & { anexos: AnexoItemRec[] }) {
  const { anexos } = pedido
  switch (plain(situacao)) {
    case 'em rascunho':
      return pendencias(pedido).length ? 'preencher' : 'enviar'
    case 'deferido':
      if (AnexoQXDECABECTA(anexos) && !contaEm(pedido)) return 'conta'
      if (isTermoAssinado(anexos)) return 'pronto'
      return AnexoTEPOS(anexos) ? 'termo' : 'outroTermo'
    default:
      return porSituacao(plain(situacao))
  }
}
