/** A private plan, paid by the person, of which a part comes back with the pay. */
export const PARTICULAR = 'QXADEPLSAURES'
/** A plan under an agreement or contract, which the pay settles. */
export const CONVENIO = 'QXPLSAUCNVCTROP'
export const modalidades = {
  [PARTICULAR]: 'Plano Particular (Ressarcimento)',
  [CONVENIO]: 'Convênio ou Contrato',
}
export type Modalidade = keyof typeof modalidades

/** The share of a private plan that comes back. */
const PARTE = 0.42
const cents = (amount: number) => Math.round(amount * 100) / 100

/** What a plan means for a month's pay: what it costs all who are in it, what comes back, and what remains. */
export function mesDoPlano(modalidade: string, mensalidades: number[]) {
  const Mensalidade = cents(mensalidades.reduce((sum, fee) => sum + fee, 0))
  const Ressarcimento = modalidade === PARTICULAR ? cents(Mensalidade * PARTE) : 0
  return { Mensalidade, Ressarcimento, Custo: cents(Mensalidade - Ressarcimento) }
}
