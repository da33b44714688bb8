import { watch } from 'vue'
import { client } from '../../../app/client.ts'
import { useWizardStep, type Wizard } from '../../../app/filing/wizard.ts'
import { useSoChefias } from '../../../app/team/leaders-only.ts'
import { olharUnidade } from '../../../app/team/unit.ts'
import '../../../app/team/leader.css'
import type { Screen } from '../../../runtime/contract.ts'
import { open } from '../../../runtime/navigation.ts'
import {
  ValidacaoEquipe,
  ValidacaoEquipeAlterarPGestao,
  ValidacaoEquipeExcluir,
  ValidacaoEquipeIncluir,
} from './contract.ts'
import kinds, { ASSUNTO, SIGLA, UNIDADE } from './request-kinds.ts'

const telas: Record<string, Screen> = {
  'Pessoas que saem': ValidacaoEquipeExcluir,
  'Pessoas que entram': ValidacaoEquipeIncluir,
  'Programa de gestão': ValidacaoEquipeAlterarPGestao,
}

/** As the rows are called that lead there. */
const titulos: Record<string, string> = {
  'Pessoas que saem': 'Excluir pessoas',
  'Pessoas que entram': 'Incluir pessoas',
}

/** Each correction is a request by itself, which one of three screens fills in. */
const wizard: Wizard = {
  title: 'Corrigir a equipe',
  kinds,
  start: ValidacaoEquipe,
  steps: [[Object.values(telas), 'Correção']],
}

/** The correction that a screen works on. One that belongs to another of the three opens there. */
export function useCorrecao(tela: Screen) {
  void useSoChefias()
  const [assunto = ''] = Object.entries(telas).find(([, outra]) => outra === tela)!
  const passo = useWizardStep({ ...wizard, title: titulos[assunto] ?? assunto }, tela)
  watch(
    () => passo.get(ASSUNTO),
    dito => {
      if (dito && dito !== assunto) void open(telas[dito]!, {}, { subject: passo.code, replace: true })
    },
    { immediate: true },
  )
  // Nobody corrects one team over the names of another: the draft's own comes into view, and the step begins anew.
  watch(
    () => passo.get(UNIDADE),
    unidade => {
      if (unidade && unidade !== client.CodUorgLider) olharUnidade(unidade, passo.get(SIGLA), false)
    },
    { immediate: true },
  )
  return {
    passo,
    /** Notes which team is corrected: the one that was in view when the correction began. */
    sobre({ CodigoUorg, SiglaUorg }: { CodigoUorg: string; SiglaUorg: string }) {
      passo.set(ASSUNTO, assunto)
      if (passo.get(UNIDADE)) return
      // Where a load doesn't name the team, it is the one that was asked for.
      passo.set(UNIDADE, CodigoUorg || client.CodUorgLider)
      passo.set(SIGLA, SiglaUorg || client.SiglaUorgLider)
    },
  }
}
export const termo = {
  text: 'Você declara que as informações são verdadeiras. A gestão de pessoas analisa a solicitação e responde por mensagem.',
  confirm: 'Confirmar e enviar',
}
