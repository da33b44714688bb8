/** What is fixed for the app as a whole. */
export const application = {
  name: 'Mirtal',
  defaultTransition: 'SlideFromRight',
  errorPageConfig: {
    messages: {
      defaultMessage: 'Ocorreu um erro ao processar sua requisição',
      screenNotFound: 'Tela não encontrada.',
      noDefaultScreen: 'Não foi encontrada a tela inicial da aplicação.',
      appOffline: 'A aplicação está offline.',
      incompatibleProducer: 'Incompatibilidade entre módulos.',
    },
    extraMessage: 'Se o erro persistir, tente limpar o cache.',
    reloadLabel: 'Tentar novamente',
  },
} as const
export type ErrorKind = keyof typeof application.errorPageConfig.messages
