import { erroDaAgencia, erroDaConta } from '../../app/bank/account.ts'
import { documentsOf } from '../../app/documents/slots.ts'
import type { RequestKind } from '../../app/filing/kinds.ts'
import { type Row, type Rows, readRows } from '../../app/filing/rows.ts'
import { problemaDoEmail } from '../../app/people/email.ts'
import { problemasDosTelefones, telefoneDe } from '../../app/people/phone.ts'
import { today } from '../../app/text/formats.ts'
import { digitsOf } from '../../app/text/text.ts'
import { ValidarAno } from '../../app/text/validation.ts'
import { getValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { AcumuloCargoVrda, conta, formacoes } from './records.ts'

// What an onboarding request asks for, step by step. The screens, the review and the server read it here.

type Valor = (codigo: string) => string
type Linhas = <K extends string>(coisas: Rows<K>) => Row<K>[]
interface Secao {
  /** By this name a step opens it. */
  chave: string
  titulo: string
  dados: NonNullable<RequestKind['data']>
  documentos?: NonNullable<RequestKind['documents']>
  /** What is wrong with its fields, or lacks, by their codes. */
  erros?: (valor: Valor, linhas: Linhas) => Record<string, string>
  /** Whom it concerns; everybody when left out. */
  se?: (valor: Valor) => boolean
  /** It is never open: its documents are attached where it stands. */
  semEdicao?: boolean
}

export type { Secao }

export const OBRIGATORIO = 'Campo obrigatório'
const exigido = (texto: string) => (texto.trim() ? '' : OBRIGATORIO)
const exigidos = (valor: Valor, ...codigos: string[]) =>
  Object.fromEntries(codigos.map(codigo => [codigo, exigido(valor(codigo))]))

/** The nationality of foreigners, of whom neither the voter title nor the military proof is asked. */
const ESTRANGEIRO = 'ESTRANGEIRO'
export const nacionalidades = ['Brasileiro', 'Brasileiro naturalizado', 'Estrangeiro']
const isEstrangeiro = (valor: Valor) => valor('QXINDNAC').toUpperCase() === ESTRANGEIRO
export const ExigirTituloEleitor = (valor: Valor) => !isEstrangeiro(valor)
export const ExigirComprovanteMilitar = (valor: Valor) =>
  valor('QXSEXO').toUpperCase() === 'MASCULINO' && !isEstrangeiro(valor)

export const tiposIdentificacao = {
  RG: 'RG (registro geral)',
  CIN: 'CIN (carteira de identidade nacional)',
  RNM: 'RNM (registro nacional migratório)',
  RNE: 'RNE (registro nacional de estrangeiros)',
}
/** Only with these goes a passport. */
export const isRegistroDeEstrangeiro = (tipo: string) => ['RNM', 'RNE'].includes(tipo)

export const erroDoCep = (cep: string) =>
  !cep ? OBRIGATORIO : cep.replace(/[.-]/g, '').length === 8 ? '' : 'CEP com formato inválido'

export const CASADO = 'Casado(a)'
export const POSITIVA = 'DECLARAÇÃO POSITIVA'
/** Of the two answers, each stands under a code of its own. */
export const declaracoes = [
  `${POSITIVA}: declaro que ocupo outro cargo, emprego ou função pública.`,
  'DECLARAÇÃO NEGATIVA: declaro que não ocupo outro cargo, emprego ou função pública.',
]

/** The year of arrival lies between the birth and today. */
function erroDoAnoDeChegada(valor: Valor) {
  const ano = valor('QXANOCHEG')
  const [nascimento, atual] = [valor('DTNASCI').slice(-4), today().slice(0, 4)]
  if (/^\d{4}$/.test(ano) && (ano < nascimento || ano > atual))
    return `Informe um ano entre ${nascimento} e ${atual}.`
  return ValidarAno(ano, true)
}

/** Until its type is chosen, nothing else is asked of a document. */
const erroDaIdentificacao = (valor: Valor) => ({
  ...exigidos(valor, 'QXTPDOCID'),
  ...(valor('QXTPDOCID') && exigidos(valor, 'QXDOCNUM', 'QXDOCORGAO', 'QXDOCUF', 'QXDOCDATA')),
  ...(isRegistroDeEstrangeiro(valor('QXTPDOCID')) && exigidos(valor, 'QXPASSAPORTE')),
})
/** The agency asks for the account later, where it gives people a paper with which to open one. */
const isContaDepois = (valor: Valor) => valor('QXCONTADEPOIS') === 'Sim'
export const errosDaConta = (linhas: Linhas) => {
  const [dada] = linhas(conta)
  return {
    QXBANCO: dada?.Banco ? '' : 'Escolha o banco.',
    QXAGENCIA: erroDaAgencia(dada?.Agencia ?? ''),
    QXCONTA: erroDaConta(dada?.Conta ?? ''),
  }
}
export const COMPROVANTE_CONTA = { TipoDocumento: 'QXCOMPCONTA', NomeDocumento: 'Comprovante da conta' }
export const COMPROVANTE_FORMACAO = { TipoDocumento: 'QXCOMPFORM', NomeDocumento: 'Comprovante de formação' }

/** Asked for in the request itself, or once the candidate can open it. */
export const secaoConta: Secao = {
  chave: 'dadosBancarios',
  titulo: 'Conta bancária',
  dados: { conta },
  documentos: [COMPROVANTE_CONTA],
  erros: (_, linhas) => errosDaConta(linhas),
}

/** What answers the term of the agency. */
export const secaoTermo = {
  chave: 'termo',
  titulo: 'Termo de posse',
  dados: {},
  documentos: [
    { TipoDocumento: 'QXTEPOSASS', NomeDocumento: 'Termo de posse assinado' },
    { TipoDocumento: 'QXERROTERMO', NomeDocumento: 'O que mostra o erro no termo' },
  ],
} satisfies Secao

/** What the taxpayers' registry says; candidates can't change it here. */
export const secaoReceita: Secao = {
  chave: 'receita',
  titulo: 'Dados do CPF',
  dados: {
    CSERV: 'CPF',
    NOMECIVIL: 'Nome civil',
    NOMEMAE: 'Nome da mãe',
    DTNASCI: 'Data de nascimento',
    QXSEXO: 'Sexo',
  },
  semEdicao: true,
}

export const passos: { titulo: string; secoes: Secao[] }[] = [
  {
    titulo: 'Dados pessoais',
    secoes: [
      secaoReceita,
      {
        chave: 'filiacao2',
        titulo: 'Segunda filiação',
        dados: { QXFILIACAO2: 'Nome', QXSEMFILIACAO2: 'Não possuo segunda filiação' },
        erros: valor => ({ QXFILIACAO2: valor('QXSEMFILIACAO2') ? '' : exigido(valor('QXFILIACAO2')) }),
      },
      {
        chave: 'grupoSanguineo',
        titulo: 'Grupo sanguíneo',
        dados: { QXGRUPOSANG: 'Grupo sanguíneo' },
        erros: valor => exigidos(valor, 'QXGRUPOSANG'),
      },
      {
        chave: 'nacionalidade',
        titulo: 'Nacionalidade e naturalidade',
        dados: {
          QXINDNAC: 'Nacionalidade',
          QXNASCEXT: 'Nasceu no exterior',
          QXPAISORIG: 'País de origem',
          QXANOCHEG: 'Ano de chegada ao Brasil',
          QXUFNASC: 'Estado de nascimento',
          QXMUNNASC: 'Município de nascimento',
        },
        erros: valor => ({
          ...exigidos(valor, 'QXINDNAC'),
          ...(valor('QXNASCEXT') === 'Sim'
            ? { ...exigidos(valor, 'QXPAISORIG'), QXANOCHEG: erroDoAnoDeChegada(valor) }
            : exigidos(valor, 'QXUFNASC', 'QXMUNNASC')),
        }),
      },
    ],
  },
  {
    titulo: 'Contatos e endereço',
    secoes: [
      {
        chave: 'telefone',
        titulo: 'Telefones',
        dados: { QXCELULAR: 'Celular', QXFIXO: 'Telefone fixo' },
        erros(valor) {
          const { TelefoneCelular, TelefoneFixo } = problemasDosTelefones({
            TelefoneCelular: telefoneDe(valor('QXCELULAR')),
            TelefoneFixo: telefoneDe(valor('QXFIXO')),
          })
          return { QXCELULAR: TelefoneCelular, QXFIXO: TelefoneFixo }
        },
      },
      {
        chave: 'email',
        titulo: 'E-mail',
        dados: { QXEMAIL: 'E-mail pessoal' },
        erros: valor => ({ QXEMAIL: problemaDoEmail(valor('QXEMAIL')) }),
      },
      {
        chave: 'endereco',
        titulo: 'Endereço',
        dados: {
          QXCEP: 'CEP',
          QXTIPOLOG: 'Tipo de logradouro',
          QXLOGRADOURO: 'Logradouro',
          QXNUMERO: 'Número',
          QXCOMPLEMENTO: 'Complemento',
          QXBAIRRO: 'Bairro',
          QXMUNICIPIO: 'Município',
          QXUF: 'Estado',
        },
        erros: valor => ({
          QXCEP: erroDoCep(valor('QXCEP')),
          ...exigidos(valor, 'QXLOGRADOURO', 'QXBAIRRO', 'QXUF', 'QXMUNICIPIO'),
        }),
      },
    ],
  },
  {
    titulo: 'Documentos',
    secoes: [
      {
        chave: 'documentoIdentificacao',
        titulo: 'Documento de identificação',
        dados: {
          QXTPDOCID: 'Documento',
          QXDOCNUM: 'Número',
          QXDOCORGAO: 'Órgão emissor',
          QXDOCUF: 'Estado de emissão',
          QXDOCDATA: 'Data de emissão',
          QXPASSAPORTE: 'Passaporte',
        },
        documentos: [
          ...Object.keys(tiposIdentificacao).map(tipo => ({
            TipoDocumento: `QX${tipo}`,
            NomeDocumento: tipo,
            se: (valor: Valor) => valor('QXTPDOCID') === tipo,
          })),
          {
            TipoDocumento: 'QXCOPPASS',
            NomeDocumento: 'Passaporte',
            se: valor => isRegistroDeEstrangeiro(valor('QXTPDOCID')),
          },
          {
            TipoDocumento: 'QXVISTO',
            NomeDocumento: 'Comprovante de visto',
            opcional: true,
            se: valor => isRegistroDeEstrangeiro(valor('QXTPDOCID')),
          },
        ],
        erros: erroDaIdentificacao,
      },
      {
        chave: 'pisPasep',
        titulo: 'PIS/PASEP',
        dados: { QXPISPASEP: 'Número', QXSEMPISPASEP: 'Não possuo PIS/PASEP' },
        documentos: [
          {
            TipoDocumento: 'QXCOMPPIS',
            NomeDocumento: 'Comprovante do PIS/PASEP',
            opcional: true,
            se: valor => !valor('QXSEMPISPASEP'),
          },
        ],
        erros: valor => ({
          QXPISPASEP:
            valor('QXSEMPISPASEP') || digitsOf(valor('QXPISPASEP')).length === 11
              ? ''
              : 'Informe os 11 números.',
        }),
      },
      {
        chave: 'tituloEleitor',
        titulo: 'Título de eleitor',
        dados: { QXTITNUM: 'Número', QXTITZONA: 'Zona', QXTITSECAO: 'Seção', QXTITUF: 'Estado' },
        se: ExigirTituloEleitor,
        erros: valor => ({
          QXTITNUM: digitsOf(valor('QXTITNUM')).length === 12 ? '' : 'Informe os 12 números do título.',
          ...exigidos(valor, 'QXTITZONA', 'QXTITSECAO', 'QXTITUF'),
        }),
      },
      {
        chave: 'comprovanteMilitar',
        titulo: 'Comprovante militar',
        dados: { QXMILNUM: 'Número', QXMILSERIE: 'Série', QXMILORGAO: 'Órgão emissor' },
        documentos: [
          {
            TipoDocumento: 'QXCOMPMIL',
            NomeDocumento: 'Comprovante militar',
            se: ExigirComprovanteMilitar,
          },
        ],
        se: ExigirComprovanteMilitar,
        erros: valor => exigidos(valor, 'QXMILNUM', 'QXMILORGAO'),
      },
    ],
  },
  {
    titulo: 'Estado civil, formação e conta',
    secoes: [
      { chave: 'nomeSocial', titulo: 'Nome social', dados: { QXNOMESOCIAL: 'Nome social' } },
      {
        chave: 'estadoCivil',
        titulo: 'Estado civil',
        dados: { QXESTCIVIL: 'Estado civil', QXUNIAO: 'União estável' },
        documentos: [
          {
            TipoDocumento: 'QXCERTCAS',
            NomeDocumento: 'Certidão de casamento',
            se: valor => valor('QXESTCIVIL') === CASADO,
          },
          {
            TipoDocumento: 'QXDECUNIAO',
            NomeDocumento: 'Declaração de união estável',
            se: valor => valor('QXUNIAO') === 'Sim',
          },
        ],
        erros: valor => ({
          ...exigidos(valor, 'QXESTCIVIL'),
          QXUNIAO: ['', CASADO].includes(valor('QXESTCIVIL')) ? '' : exigido(valor('QXUNIAO')),
        }),
      },
      {
        chave: 'formacao',
        titulo: 'Escolaridade e formação',
        dados: { QXESCOLARIDADE: 'Escolaridade', formacoes },
        documentos: [{ ...COMPROVANTE_FORMACAO, opcional: true }],
        erros: (valor, linhas) => ({
          ...exigidos(valor, 'QXESCOLARIDADE'),
          QXFORMANEXO: linhas(formacoes).every(({ CodigoAnexo }) => CodigoAnexo)
            ? ''
            : 'Obrigatório anexar comprovante de formação.',
        }),
      },
      {
        chave: 'documentos',
        titulo: 'Certidões e declarações',
        dados: {},
        semEdicao: true,
        documentos: [
          { TipoDocumento: 'QXANTCRIM', NomeDocumento: 'Certidão de antecedentes criminais' },
          { TipoDocumento: 'QXNIVMEDIO', NomeDocumento: 'Comprovante do ensino médio' },
          { TipoDocumento: 'QXAPTIDAO', NomeDocumento: 'Atestado de aptidão física' },
          { TipoDocumento: 'QXIRPF', NomeDocumento: 'Declaração de imposto de renda' },
          {
            TipoDocumento: 'QXVACANCIA',
            NomeDocumento: 'Vacância ou desligamento do cargo anterior',
            opcional: true,
          },
          { TipoDocumento: 'QXCONSELHO', NomeDocumento: 'Registro no conselho de classe', opcional: true },
        ],
      },
      {
        ...secaoConta,
        documentos: [{ ...COMPROVANTE_CONTA, se: valor => !isContaDepois(valor) }],
        se: valor => !isContaDepois(valor),
      },
    ],
  },
  {
    titulo: 'Raça, cor e outros cargos',
    secoes: [
      {
        chave: 'racaCor',
        titulo: 'Raça e cor',
        dados: { QXRACACOR: 'Raça ou cor' },
        erros: valor => exigidos(valor, 'QXRACACOR'),
      },
      {
        chave: 'acumulo',
        titulo: 'Outros cargos públicos',
        dados: { QXDECPOSVINC: 'Declaração', QXDECNEGVINC: 'Declaração', AcumuloCargoVrda },
        erros: (valor, linhas) => ({
          QXDECPOSVINC: valor('QXDECPOSVINC') || valor('QXDECNEGVINC') ? '' : 'Escolha uma das declarações.',
          QXACUCARGO:
            valor('QXDECPOSVINC') && !linhas(AcumuloCargoVrda).length
              ? 'Informe os cargos que você ocupa.'
              : '',
        }),
      },
    ],
  },
]

/** What was filled in and attached so far. */
export interface Preenchido {
  metadados: ListaMetadadoRestDTOItemRec[]
  anexos: readonly { CodigoTemplateGed: string; CodigoDocumentoAnexo: string }[]
}
const leitor = ({ metadados }: Preenchido): [Valor, Linhas] => [
  codigo => getValorItem(metadados, codigo),
  coisas => readRows(metadados, coisas),
]

/** The sections that concern the candidate, in the order of their step; the first step is 1. */
export const secoesDe = (passo: number, pedido: Preenchido) =>
  passos[passo - 1]!.secoes.filter(({ se }) => !se || se(leitor(pedido)[0]))

/** All that the agency has received; some of it came after the request itself. */
export function secoesEnviadas(pedido: Preenchido) {
  const [valor] = leitor(pedido)
  return [
    ...passos.flatMap((_, at) => secoesDe(at + 1, pedido)),
    ...(isContaDepois(valor) && valor('QXCONTAENV') ? [secaoConta] : []),
    ...(documentosQueFaltam(secaoTermo, pedido).length < secaoTermo.documentos.length ? [secaoTermo] : []),
  ]
}

/** What is wrong with a section's fields, by their codes. */
export const errosDe = ({ erros }: Secao, pedido: Preenchido) =>
  Object.fromEntries(Object.entries(erros?.(...leitor(pedido)) ?? {}).filter(([, erro]) => erro))

/** The documents that it still waits for, by their names. */
export const documentosQueFaltam = ({ documentos = [] }: Secao, { metadados, anexos }: Preenchido) =>
  documentsOf({ documents: documentos }, metadados)
    .filter(
      ({ opcional, TipoDocumento }) =>
        !opcional &&
        !anexos.some(anexo => anexo.CodigoDocumentoAnexo && anexo.CodigoTemplateGed === TipoDocumento),
    )
    .map(({ NomeDocumento }) => NomeDocumento)

export const isCompleta = (secao: Secao, pedido: Preenchido) =>
  !Object.keys(errosDe(secao, pedido)).length && !documentosQueFaltam(secao, pedido).length

/** All that lacks, with its step: the review names it, and the server refuses to take a request without it. */
export const pendencias = (pedido: Preenchido) =>
  passos.flatMap((_, at) =>
    secoesDe(at + 1, pedido)
      .filter(secao => !isCompleta(secao, pedido))
      .map(secao => ({ passo: at + 1, secao })),
  )
