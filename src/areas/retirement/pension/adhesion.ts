import { reactive, watch } from 'vue'
import { client } from '../../../app/client.ts'
import { fixLink } from '../../../app/links/links.ts'
import { conflictCheck } from '../../../app/page/conflict-check.ts'
import { keep } from '../../../device/storage.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { fromJson, toJson } from '../../../runtime/record.ts'
import { callServer } from '../../../runtime/server.ts'
import {
  GetDados,
  Previdencia,
  type Varelo1Inicio,
  type Varelo2Dados,
  type Varelo3Confirmar,
} from './contract.ts'
import { GetPrevidenciaServidorRestResponseRec, PrevidenciaComplementarSolicitacaoRec } from './records.ts'

export const etapas = ['Seus dados', 'Contribuição', 'Conferir e confirmar']

type Passo = typeof Varelo1Inicio | typeof Varelo2Dados | typeof Varelo3Confirmar
/**
 * One step of joining the plan or changing the contribution. What is filled in goes from step to step, and waits in this tab
 * until it has been sent: whichever way one goes back, it stands there again.
 */
export function usePasso(tela: Passo) {
  const { jsonDadosServidor, jsonDadosSolicitacao, formAction } = useInputs(tela)
  const isAlteracao = formAction === 'ALTERAR'
  const chave = `mirtal.digitado.previdencia.${client.UserGrMatricula}.${formAction}`
  if (!jsonDadosServidor) void open(Previdencia, {}, { replace: true })
  fixLink()

  const [digitada = jsonDadosSolicitacao, lida = jsonDadosSolicitacao] = JSON.parse(
    sessionStorage.getItem(chave) || '[]',
  ) as string[]
  const solicitacao = reactive(fromJson(PrevidenciaComplementarSolicitacaoRec, digitada))
  /** What else a request says nobody chooses. */
  const escolhida = ({
    SalarioParticipacao,
    PercentualContribuicao,
    RegimeTributacao,
  }: typeof solicitacao) => ({
    ...solicitacao,
    SalarioParticipacao,
    PercentualContribuicao,
    RegimeTributacao,
  })
  const isEscolhida = (outra: typeof solicitacao) =>
    JSON.stringify(escolhida(outra)) === JSON.stringify(solicitacao)
  const { read, isStillSo } = conflictCheck(
    solicitacao,
    async () => escolhida((await callServer(GetDados)).Adesao),
    escolhida(fromJson(PrevidenciaComplementarSolicitacaoRec, lida)),
  )
  watch(solicitacao, () => {
    const textos = [solicitacao, read.value].map(cada => toJson(PrevidenciaComplementarSolicitacaoRec, cada))
    keep(chave, JSON.stringify(textos), sessionStorage)
  })

  return {
    isAlteracao,
    titulo: isAlteracao ? 'Mudar a contribuição' : 'Aderir ao plano',
    servidor: fromJson(GetPrevidenciaServidorRestResponseRec, jsonDadosServidor),
    solicitacao,
    /** Whether the contribution is still the one that the person wants to change. */
    isStillSo,
    /** Whether the person has changed nothing of it. */
    isIgual: () => isEscolhida(read.value),
    /** What the server has, where that is what the person has chosen. */
    async registrada() {
      const { Adesao } = await callServer(GetDados)
      return isEscolhida(Adesao) && { Solicitacao: Adesao }
    },
    /** What the next step gets. */
    adiante: () => ({
      jsonDadosServidor,
      jsonDadosSolicitacao: toJson(PrevidenciaComplementarSolicitacaoRec, solicitacao),
      formAction,
    }),
    esquecer: () => keep(chave, '', sessionStorage),
  }
}
