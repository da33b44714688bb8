import {
  BadgeCheck,
  Briefcase,
  Building,
  FilePen,
  FilePlus,
  FileStack,
  FolderOpen,
  GraduationCap,
  IdCard,
  Landmark,
  Laptop,
  ListTree,
  PiggyBank,
  Replace,
  Scale,
  UserStar,
  Utensils,
  Wallet,
} from '@lucide/vue'
import type { FunctionalComponent } from 'vue'
import type { Kind } from '../../../app/catalogue/catalogue.ts'
import { vistas } from './views.ts'

/** A way from the hub; its screen may be for some only. */
export interface Cartao {
  tela: string
  icon: FunctionalComponent
  titulo: string
  text: string
  /** Shows only to those whom the catalogue offers the screen. */
  restrito?: boolean
}
export const isOpenTo = ({ tela, restrito }: Cartao, open: string[]) => !restrito || open.includes(tela)

const emAtividade: Kind[] = ['servidor']
const deCarreira: Kind[] = ['servidor', 'aposentado']
/** Who can have anything there, where others would only read that there is nothing. */
const para: Record<string, Kind[]> = {
  FuncaoConsulta: deCarreira,
  DossieConsolidado: deCarreira,
  FgtsConsulta: deCarreira,
  ValeAlimentacaoRefeicaoConsulta: emAtividade,
  SituacaoProgramaGestao: emAtividade,
  OrgaoOrigemRequisitante: emAtividade,
  OutrosDadosCadastoFuncionais: ['servidor', 'estagiario'],
}
export const temAlgoPara = (kind: Kind, { tela }: Cartao) => para[tela]?.includes(kind) ?? true

/** How the ways to the consultations look; the consultations themselves don't need it. */
const rostos = {
  CargoEmpregoConsulta: [Briefcase, 'O seu cargo, e desde quando'],
  FuncaoConsulta: [UserStar, 'Funções que você exerce ou exerceu'],
  InformacoesBasicasConsulta: [IdCard, 'Matrícula, órgão, unidade e ingresso'],
  UnidadeGestaoPessoasConsulta: [Building, 'A unidade que cuida do seu cadastro'],
  UnidadePagadoraConsulta: [Wallet, 'Quem paga você'],
  OrgaoOrigemRequisitante: [Replace, 'Para quem trabalha cedido a outro órgão'],
  ContaPagamentoConsulta: [Landmark, 'Onde o seu pagamento é creditado'],
  CarteiraTrabalhoConsulta: [IdCard, 'Número, série e estado'],
  FgtsConsulta: [PiggyBank, 'Fundo de garantia do tempo de serviço'],
  FormacaoTitulacaoConsulta: [GraduationCap, 'Escolaridade e títulos no seu cadastro'],
  ValeAlimentacaoRefeicaoConsulta: [Utensils, 'O que você recebe, e desde quando'],
  SituacaoProgramaGestao: [Laptop, 'Se você participa, e em que modalidade'],
} satisfies Record<keyof typeof vistas, [FunctionalComponent, string]>
const daConsulta = (nome: keyof typeof vistas, tela: string = nome): Cartao => {
  const [icon, text] = rostos[nome]
  return { tela, icon, text, titulo: vistas[nome].titulo }
}
const dossie = {
  icon: FolderOpen,
  titulo: 'Dossiê consolidado',
  text: 'Tempo de serviço, licenças e mudanças',
}
const cadastro = {
  icon: ListTree,
  titulo: 'Outras consultas',
  text: 'Unidades, conta, formação e mais',
}

export const doServidor: Cartao[] = [
  {
    tela: 'CarteiraFuncional',
    icon: IdCard,
    titulo: 'Carteira funcional',
    text: 'A sua identificação, com QR code',
    restrito: true,
  },
  {
    tela: 'CarteiraFuncionalEspecial',
    icon: BadgeCheck,
    titulo: 'Carteira especial',
    text: 'Com as prerrogativas do cargo, também sem internet',
    restrito: true,
  },
  daConsulta('CargoEmpregoConsulta'),
  daConsulta('FuncaoConsulta'),
  { ...dossie, tela: 'DossieConsolidado' },
  {
    tela: 'AssentamentoFuncional',
    icon: FileStack,
    titulo: 'Assentamento funcional',
    text: 'Os documentos publicados na sua pasta',
    restrito: true,
  },
  { ...cadastro, tela: 'CadastroFuncional' },
  {
    tela: 'CadastroFuncaoPasso1',
    icon: FilePlus,
    titulo: 'Cadastrar função',
    text: 'Registre uma função que você exerce',
    restrito: true,
  },
  {
    tela: 'AutorizacaoIRPF',
    icon: Scale,
    titulo: 'Acesso ao imposto de renda',
    text: 'Autorize ou não o acesso à sua declaração',
    restrito: true,
  },
]
export const doExServidor: Cartao[] = [
  daConsulta('CargoEmpregoConsulta', 'CargoEmpregoConsultaExServidor'),
  daConsulta('FuncaoConsulta', 'FuncaoConsultaExServidor'),
  { ...dossie, tela: 'DossieConsolidadoExServidor' },
  { ...cadastro, text: 'Informações básicas e unidade', tela: 'CadastroFuncionalExServidor' },
]

/** What the hub has no room for. */
export const outrasDoServidor = [
  daConsulta('InformacoesBasicasConsulta'),
  {
    tela: 'OutrosDadosCadastoFuncionais',
    icon: FilePen,
    titulo: 'Ingresso, chefia e unidade',
    text: 'Confira, e peça a correção do que estiver errado',
  },
  daConsulta('UnidadeGestaoPessoasConsulta'),
  daConsulta('UnidadePagadoraConsulta'),
  daConsulta('ContaPagamentoConsulta'),
  daConsulta('FormacaoTitulacaoConsulta'),
  daConsulta('ValeAlimentacaoRefeicaoConsulta'),
  daConsulta('SituacaoProgramaGestao'),
  daConsulta('OrgaoOrigemRequisitante'),
  daConsulta('CarteiraTrabalhoConsulta'),
  daConsulta('FgtsConsulta'),
]
export const outrasDoExServidor = [
  daConsulta('InformacoesBasicasConsulta', 'InformacoesBasicasConsultaExServidor'),
  daConsulta('UnidadeGestaoPessoasConsulta', 'UnidadeGestaoPessoasConsultaExServidor'),
]
