export interface Pergunta {
  pergunta: string
  resposta: string
  /** The screens that do it, of which each kind of user has another. */
  telas: string[]
}

/** What people ask most, in their words. */
export const assuntos: { nome: string; perguntas: Pergunta[] }[] = [
  {
    nome: 'Entrar e segurança',
    perguntas: [
      {
        pergunta: 'Não consigo entrar. O que eu faço?',
        resposta:
          'Confira primeiro a senha da sua conta do governo: é lá que você cria uma nova. Se não resolver, conte para nós o que acontece.',
        telas: ['LoginRNF'],
      },
      {
        pergunta: 'Perdi o celular. Como protejo a minha conta?',
        resposta:
          'Entre por outro dispositivo. Em Segurança, abra Dispositivos e sessões. Encerre a sessão do celular perdido e retire a autorização dele.',
        telas: ['Seguranca'],
      },
    ],
  },
  {
    nome: 'Pagamento',
    perguntas: [
      {
        pergunta: 'Onde vejo o meu contracheque?',
        resposta: 'Escolha o mês na lista. De lá você também baixa o contracheque em PDF.',
        telas: ['ContrachequeLista'],
      },
      {
        pergunta: 'Onde está o informe para o imposto de renda?',
        resposta:
          'No Informe de rendimentos, um para cada ano. Se você teve mais de um vínculo, todos vêm no mesmo arquivo.',
        telas: ['ComprovanteRendimentoConsulta'],
      },
      {
        pergunta: 'Como troco a conta em que recebo?',
        resposta: 'Peça a troca em Dados bancários. Até a decisão, você recebe na conta atual.',
        telas: ['DadosBancariosCheckRascunho'],
      },
      {
        pergunta: 'Como sei se um documento é verdadeiro?',
        resposta:
          'Digite o número de autenticação que está impresso nele. Funciona para qualquer pessoa, sem entrar no Mirtal.',
        telas: ['AutenticacaoDocumentos'],
      },
    ],
  },
  {
    nome: 'Férias e afastamentos',
    perguntas: [
      {
        pergunta: 'Como marco ou mudo as minhas férias?',
        resposta: 'Em Férias, escolha o ano e os dias de cada parcela. As datas valem depois de aprovadas.',
        telas: ['FeriasServidor'],
      },
      {
        pergunta: 'Como marco o recesso do meu estágio?',
        resposta: 'Em Recesso, escolha o primeiro dia e quantos dias.',
        telas: ['ConsultarRecesso'],
      },
      {
        pergunta: 'Fiquei doente. Como envio o atestado?',
        resposta:
          'Fotografe o atestado inteiro, com luz, e envie. Você acompanha ali mesmo se ele foi aceito.',
        telas: ['AtestadosMenu'],
      },
      {
        pergunta: 'Meu filho nasceu. Que licença eu peço?',
        resposta:
          'Em Licença por filho você encontra as licenças para mãe, pai e quem adota, e os documentos de cada uma.',
        telas: ['LicencaGestanteAdotantePaternidade'],
      },
    ],
  },
  {
    nome: 'Cadastro e benefícios',
    perguntas: [
      {
        pergunta: 'Como corrijo os meus dados?',
        resposta:
          'Abra os seus dados e toque no que está errado. Algumas mudanças valem na hora, outras são analisadas.',
        telas: ['MeusDadosPessoais', 'MeusDadosPessoaisExServidor'],
      },
      {
        pergunta: 'Como incluo um dependente?',
        resposta: 'Tenha em mãos o CPF e a certidão. Você escolhe para quais benefícios a pessoa conta.',
        telas: ['CadastroDependenteInicio'],
      },
      {
        pergunta: 'Como faço a prova de vida?',
        resposta: 'Pelo celular, com uma foto do rosto. A tela mostra até quando ela precisa ser feita.',
        telas: ['ProvaVidaConsulta'],
      },
      {
        pergunta: 'Por que preciso validar o meu cadastro?',
        resposta:
          'Todo ano, cada pessoa confirma os seus dados. São poucas etapas, e dá para parar e continuar depois.',
        telas: ['ValidacaoCadastral'],
      },
    ],
  },
  {
    nome: 'Minha equipe',
    perguntas: [
      {
        pergunta: 'Como aprovo as férias da minha equipe?',
        resposta:
          'Em Gestão da equipe, cada pedido mostra os seus dias. Homologue, ou recuse e diga por quê: a pessoa recebe a resposta por mensagem.',
        telas: ['GerenciamentoEquipe'],
      },
      {
        pergunta: 'Como homologo a frequência do mês?',
        resposta:
          'Em Fichas da equipe, abra cada ficha do mês que terminou, confira os dias com pendência e homologue. A lista diz até quando.',
        telas: ['FichaFrequenciaLider'],
      },
    ],
  },
  {
    nome: 'Ingresso e oportunidades',
    perguntas: [
      {
        pergunta: 'Passei em um concurso. Como tomo posse?',
        resposta:
          'Envie os seus dados e documentos, acompanhe a análise e assine o termo de posse, tudo no mesmo lugar.',
        telas: ['IngressoServidor'],
      },
      {
        pergunta: 'Como me candidato a uma vaga?',
        resposta: 'Complete o seu currículo, escolha a oportunidade e toque em Quero me candidatar.',
        telas: ['Oportunidades'],
      },
    ],
  },
  {
    nome: 'Solicitações',
    perguntas: [
      {
        pergunta: 'Como acompanho o que eu pedi?',
        resposta:
          'Todas as suas solicitações estão em um só lugar, com a situação e cada resposta que você recebeu.',
        telas: ['SolicitacoesConsulta'],
      },
      {
        pergunta: 'Minha solicitação voltou para correção. E agora?',
        resposta:
          'Abra a solicitação e leia o que faltou. Corrija e envie de novo: o que você já preencheu continua lá.',
        telas: ['SolicitacoesConsulta'],
      },
    ],
  },
]
