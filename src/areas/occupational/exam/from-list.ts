import { today } from '../../../app/text/formats.ts'
import { callServer } from '../../../runtime/server.ts'
import { CarregarListaExames } from './contract.ts'
import { ExameRec } from './records.ts'
import { isConfirmado, isConvocado, terminou } from './rules.ts'

/** What comes next as far as the list of exams tells: how far somebody has got with one, its steps know. */
export async function doUltimoExame() {
  const { Exames } = await callServer(CarregarListaExames)
  const Exame = Exames[0] ?? ExameRec()
  if (terminou(Exame, today())) return { Exame }
  return { Exame, Passo: isConvocado(Exame) ? 'RESPONDER' : isConfirmado(Exame) ? 'EXAME' : '' }
}
