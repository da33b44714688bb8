/** What one can ask for. */
export const tiposSolicitacao = ['Concessão', 'Alteração', 'Manutenção - Lactante', 'Encerramento']

/** The additionals, each with its name on the payslip. */
export const adicionais: Record<string, string> = {
  Insalubridade: 'Adicional de insalubridade',
  Periculosidade: 'Adicional de periculosidade',
  'Irradiação ionizante': 'Adicional de irradiação ionizante',
  'Trabalho com raios X': 'Gratificação por trabalhos com raios X',
}
