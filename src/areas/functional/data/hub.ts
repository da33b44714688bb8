import { BadgeCheck, FilePlus, FileStack, FolderOpen, IdCard, ListTree, Scale } from '@lucide/vue'
import type { FunctionalComponent } from 'vue'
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

const daConsulta = (nome: keyof typeof vistas, tela: string = nome): Cartao => ({ tela, ...vistas[nome] })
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
    titulo: 'Imposto de renda',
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
