/** The minutes of a journey such as "40:00" or "8:30". */
export function minutosDaJornada(JornadaAtual: string) {
  const colon = JornadaAtual.indexOf(':')
  const [horas, minutos] = [JornadaAtual.slice(0, colon), JornadaAtual.slice(colon + 1, colon + 3)]
  return (Number.parseInt(horas, 10) || 0) * 60 + (Number.parseInt(minutos, 10) || 0)
}

/** For these reasons the law itself sets the hours. */
export const horasDoMotivo = (codigo: string) => (['OA3', 'O32'].includes(codigo) ? '30:00' : '')
