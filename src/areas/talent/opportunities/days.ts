/** How long one can still apply, and how urgent that is. */
export function prazo(DiaAteEncerramento: string) {
  if (!DiaAteEncerramento) return { texto: 'Encerrado', tom: 'bad' }
  const dias = Number(DiaAteEncerramento)
  if (!dias) return { texto: 'Termina hoje', tom: 'warn' }
  return { texto: dias === 1 ? 'Falta 1 dia' : `Faltam ${dias} dias`, tom: dias <= 3 ? 'warn' : 'good' }
}
