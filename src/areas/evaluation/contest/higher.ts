/** Nobody asks for a lower note but by a slip, and what is granted stays. */
export const NAO_MAIOR = 'Proponha uma nota maior que a atual.'

/** Whether a proposed note is no higher than the present one, which comes as people read it: "85,75", "4 - Acima do esperado". */
export const naoMaior = (proposta: number, atual: string) =>
  proposta <= Number.parseFloat(atual.replace(',', '.'))
