/** The kinships that the housing allowance knows. */
export const GetParentescoMoradia = () => ({
  Parentescos: [
    'Cônjuge',
    'Companheiro(a)',
    'Filho(a)',
    'Enteado(a)',
    'Pai ou mãe',
    'Irmão ou irmã',
    'Outro parente',
    'Sem parentesco',
  ],
})

export const sexos = [
  { Value: 'MASCULINO', Text: 'Masculino' },
  { Value: 'FEMININO', Text: 'Feminino' },
]
