import { Award, Cake, Flower2, HeartHandshake, PartyPopper, TrendingUp } from '@lucide/vue'

/** What the home says on special days, by the names of its openings. */
export const greetings = {
  aniversario: {
    icon: Cake,
    title: 'Feliz aniversário!',
    text: 'Que o novo ano de vida traga saúde, alegria e bons motivos para comemorar.',
    salute: 'Feliz aniversário',
  },
  'anos-de-servico': {
    icon: Award,
    title: 'Mais um ano de serviço público',
    text: 'Hoje faz aniversário o dia em que você começou. Obrigado por cuidar do que é de todos.',
    salute: 'Parabéns',
  },
  'aniversario-mirtal': {
    icon: PartyPopper,
    title: 'O Mirtal faz aniversário',
    text: 'Obrigado por usar o aplicativo. Ele melhora a cada ano com o que você nos conta.',
  },
  'reajuste-salarial': {
    icon: TrendingUp,
    title: 'Reajuste salarial',
    text: 'O reajuste deste ano já está no seu contracheque. Abra “Ver meu contracheque” para ver os novos valores.',
  },
  'dia-da-mulher': {
    icon: Flower2,
    title: 'Dia Internacional da Mulher',
    text: 'Hoje celebramos as mulheres que constroem o serviço público todos os dias. Obrigado por ser uma delas.',
  },
  'dia-do-servidor': {
    icon: HeartHandshake,
    title: 'Dia do Servidor Público',
    text: 'Hoje o país agradece a quem trabalha por ele. Feliz dia, e obrigado pelo seu trabalho.',
  },
}
