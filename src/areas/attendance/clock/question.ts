import { minutosDe, minutosTrabalhados, proximosEventos, timePadding } from '../hours.ts'
import type { RegistroFrequenciaRec } from '../records.ts'

/** Shorter than this, in minutes, no break was meant to be over. */
const CURTO = 5

/** What is asked before an event that can't be taken back and may not have been meant, at this time of its day. */
export function perguntaAntesDe(
  Tipo: string,
  { Eventos, HorasPrevistas }: Pick<RegistroFrequenciaRec, 'Eventos' | 'HorasPrevistas'>,
  Hora: string,
) {
  // One press too many on the button that began the break would leave the day without one.
  if (Tipo === 'EIN') {
    const inicio = Eventos.at(-1)?.Hora ?? Hora
    const minutos = minutosTrabalhados([
      { Tipo: 'ENT', Hora: inicio },
      { Tipo: 'SAI', Hora },
    ])
    if (minutos < CURTO)
      return {
        title: 'Terminar o intervalo agora?',
        text: `Ele começou às ${inicio.slice(0, 5)}, e só dá para registrar um intervalo por dia.`,
      }
  }
  // Whoever still owes hours may have meant the break.
  if (Tipo === 'SAI') {
    const minutos = minutosTrabalhados([...Eventos, { Tipo, Hora }])
    const voltar = 'Se você volta ainda hoje, cancele e escolha Começo de Intervalo.'
    if (minutos < (minutosDe(HorasPrevistas) ?? 0))
      return {
        title: 'Encerrar o dia agora?',
        text: [
          `Você trabalhou ${timePadding(minutos)} das ${HorasPrevistas} previstas.`,
          'Depois da saída, não dá para registrar mais nada hoje.',
          ...(proximosEventos(Eventos).includes('SIN') ? [voltar] : []),
        ].join(' '),
      }
  }
}
