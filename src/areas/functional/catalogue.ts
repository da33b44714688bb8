import { BadgeCheck, Briefcase, FilePlus, FileStack, IdCard, Scale } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const dadosFuncionais = {
  label: 'Dados funcionais',
  group: 'Carreira',
  icon: Briefcase,
  words: 'matrícula cargo emprego função unidade provimento dossiê tempo de serviço licença-prêmio fgts',
} as const

export default [
  {
    screen: 'CarteiraFuncional',
    label: 'Carteira funcional',
    group: 'Dados e documentos',
    icon: IdCard,
    kinds: ['servidor', 'aposentado', 'estagiario'],
    words: 'carteirinha crachá identidade identificação digital qr code foto',
    home: 3,
  },
  {
    screen: 'CarteiraFuncionalEspecial',
    label: 'Carteira especial',
    group: 'Dados e documentos',
    icon: BadgeCheck,
    kinds: ['servidor'],
    restricted: true,
    words: 'carteira funcional identidade prerrogativas porte de arma',
  },
  { ...dadosFuncionais, screen: 'MeusDadosFuncionais', kinds: ['servidor', 'aposentado', 'estagiario'] },
  { ...dadosFuncionais, screen: 'MeusDadosFuncionaisExServidor', kinds: ['exServidor'] },
  {
    screen: 'AssentamentoFuncional',
    label: 'Assentamento funcional',
    group: 'Carreira',
    icon: FileStack,
    kinds: ['servidor', 'aposentado'],
    words: 'pasta funcional portarias documentos publicados',
  },
  {
    screen: 'CadastroFuncaoPasso1',
    label: 'Cadastrar função',
    group: 'Carreira',
    icon: FilePlus,
    kinds: ['servidor'],
    words: 'fct das nomeação cargo comissionado',
  },
  {
    screen: 'AutorizacaoIRPF',
    label: 'Acesso ao imposto de renda',
    group: 'Dados e documentos',
    icon: Scale,
    kinds: ['servidor'],
    words: 'irpf declaração de bens autorização receita',
  },
] satisfies Entry[]
