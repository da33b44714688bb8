import type { RequestKind } from '../../app/filing/kinds.ts'
import type { Rows } from '../../app/filing/rows.ts'
import { problemaDoEmail } from '../../app/people/email.ts'
import { problemasDosTelefones, telefoneDe } from '../../app/people/phone.ts'
import { digitsOf } from '../../app/text/text.ts'
import {
  CASADO,
  ExigirComprovanteMilitar,
  ExigirTituloEleitor,
  erroDaIdentificacao,
  erroDoAnoDeChegada,
  erroDoCep,
  errosDaConta,
  exigido,
  exigidos,
  isContaDepois,
  isRegistroDeEstrangeiro,
  type Linhas,
  tiposIdentificacao,
  type Valor,
} from './fields.ts'
import { AcumuloCargoVrda, conta, formacoes } from './records.ts'

// What an onboarding request asks for, step by step. The screens, the review and the server read it here.

export interface Secao {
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

export const codigosDasColunas = ({ columns }: Rows) => Object.values(columns).map(([codigo]) => codigo)
/** The codes of all that a section asks for. Its values belong together: half an account is none. */
export const codigosDe = ({ dados }: Secao) =>
  Object.entries(dados).flatMap(([codigo, dito]) =>
    typeof dito === 'string' ? codigo : codigosDasColunas(dito),
  )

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
        dados: { QXFILIACAO2: 'Nome', QXSEMFILIACAO2: 'Meu registro não tem este nome' },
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
          QXMUNNASC: 'Cidade de nascimento',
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
          QXTIPOLOG: 'Tipo de rua',
          QXLOGRADOURO: 'Rua',
          QXNUMERO: 'Número',
          QXCOMPLEMENTO: 'Complemento',
          QXBAIRRO: 'Bairro',
          QXMUNICIPIO: 'Cidade',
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
        titulo: 'Raça ou cor',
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
