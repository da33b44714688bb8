import { ref } from 'vue'
import { focusFirstError } from '../../../app/page/accessibility.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import type { Pendencia } from './rules.ts'

/** What a step lacks shows at its fields once the person has pressed Next, which leads to the first of them. */
export function useMissing(faltas: () => Pick<Pendencia, 'campo' | 'texto'>[]) {
  const tentou = ref(false)
  return {
    tentou,
    erro: (campo: string) =>
      tentou.value ? faltas().find(falta => falta.campo === campo)?.texto : undefined,
    async mostrarFaltas() {
      tentou.value = true
      if (!(await focusFirstError())) showMessage(faltas()[0]!.texto, 'Warning')
    },
  }
}
