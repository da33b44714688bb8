/** What is bound to an account, in the words with which `BoundDevices` revokes it, for oneself or for a team. */
export const sessoes = {
  since: 'Entrada em',
  button: 'Encerrar sessões',
  question: 'Encerrar as sessões escolhidas?',
  consequence: 'Quem estiver usando esses dispositivos terá de entrar de novo.',
}
export const biometrias = {
  since: 'Ativada em',
  button: 'Desativar biometria',
  question: 'Desativar nos celulares escolhidos?',
  consequence: 'Neles, a próxima entrada será com a conta pravex.',
}
export const autorizacoes = {
  since: 'Autorizado em',
  button: 'Retirar autorização',
  question: 'Retirar a autorização dos dispositivos escolhidos?',
}
