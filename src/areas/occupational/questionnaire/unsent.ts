import { typedText } from '../../../app/page/typed.ts'

/** What was answered and not saved: it is sent as soon as it can be, and goes with an exam that takes none any more. */
export async function resolverRespostas(codFormulario: number, podeResponder: boolean) {
  const kept = typedText(`anamnese.${codFormulario}`)
  if (!kept.read()) return
  if (podeResponder) (await import('./form.ts')).enviarPendentes(codFormulario)
  else kept.drop()
}
