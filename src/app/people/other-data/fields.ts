import { CampoOutroDadoServidor } from '../../../records/people/other-data.ts'
import type { DocumentType } from '../../filing/kinds.ts'
import { type Rows, rows } from '../../filing/rows.ts'
import { today } from '../../text/formats.ts'
import { typedDate } from '../../text/validation.ts'
import { exigeProva, podeTerUniao } from './marital.ts'

/** The one kind of request for whatever people can't change themselves. */
export const CORRECAO = 'QXCORCAD'

export type NomeDoCampo = keyof typeof CampoOutroDadoServidor
/** Reads what stands under a metadata code: in the correction, or in the record. */
export type Valor = (codigo: string) => string

/** The fields that a servant has: nobody leads whoever has retired, and they work nowhere. */
export const camposDoServidor = (aposentado: boolean) =>
  (Object.keys(CampoOutroDadoServidor) as NomeDoCampo[]).filter(
    nome => !aposentado || (nome !== 'chefia' && nome !== 'unidadeAtuacao'),
  )

interface Campo {
  /** Its metadata codes, and what people call each; a code without a name goes along unseen. */
  dados: Record<string, string>
  /** Further things, of which there may be several. */
  lista?: Rows
  documento: DocumentType
  /** Whether the document must prove the correction. */
  exige?: (proposto: Valor, atual: Valor) => boolean
  /** What is wrong with a correction, by code. */
  problemas?: (proposto: Valor, atual: Valor) => Record<string, string>
  /** A value in people's words, where the named data alone don't say it. */
  texto?: (valor: Valor) => string
  /** Why the form stays open: a document without a correction would be forgotten there. */
  recusa?: string
}

const sempre = () => true
const preciso = (codigo: string, problema: string) => (valor: Valor) => ({
  [codigo]: valor(codigo).trim() ? '' : problema,
})
/** What the record holds beside the fields: nobody began to work before. */
export const NASCIMENTO = 'QXCCNASC'
function problemaDoIngresso(data: string, nascimento: string) {
  if (!data) return 'Informe a data de ingresso.'
  if (data <= nascimento) return 'A data é anterior ao seu nascimento.'
  return data > today() ? 'A data não pode ser futura.' : ''
}
const SEM_ALTERACAO = 'Para fechar sem pedir a correção, exclua o documento.'

export const formacoes = rows('Nome de formação', {
  NomeAtual: ['QXCCFORATU', 'Nome no cadastro'],
  NomeNovo: ['QXCCFORNOV', 'Nome correto'],
})
/** No request takes more. */
export const MAIS_FORMACOES = 5
export const extras = rows('Outra correção', {
  Texto: ['QXCCEXTRA', 'O que corrigir'],
  CodigoDocumento: ['QXCCEXTDOC'],
})

export const campos: Record<NomeDoCampo, Campo> = {
  nomeSocial: {
    dados: { QXCCNOMSOC: 'Nome social', QXCCNOMSOCEX: 'Retirar o nome social' },
    documento: { TipoDocumento: 'QXDOCNOMSOC', NomeDocumento: 'Documento com o nome social' },
    problemas: valor => ({
      QXCCNOMSOC: valor('QXCCNOMSOC').trim() || valor('QXCCNOMSOCEX') ? '' : 'Informe o nome social.',
    }),
    texto: valor => (valor('QXCCNOMSOCEX') ? 'Retirar o nome social' : valor('QXCCNOMSOC')),
  },
  nomePai: {
    dados: { QXCCNOMPAI: 'Nome do pai' },
    documento: { TipoDocumento: 'QXDOCNOMPAI', NomeDocumento: 'Certidão de nascimento ou identidade' },
    exige: sempre,
    problemas: preciso('QXCCNOMPAI', 'Informe o nome do pai.'),
  },
  estadoCivil: {
    dados: { QXCCESTCIV: '', QXCCESTCIVN: 'Estado civil', QXCCUNIEST: 'União estável' },
    documento: { TipoDocumento: 'QXDOCESTCIV', NomeDocumento: 'Certidão de estado civil ou união estável' },
    exige: (proposto, atual) =>
      Boolean(proposto('QXCCESTCIV')) &&
      exigeProva(
        [proposto('QXCCESTCIV'), proposto('QXCCUNIEST')],
        [atual('QXCCESTCIV'), atual('QXCCUNIEST')],
      ),
    problemas: valor => ({
      QXCCESTCIV: valor('QXCCESTCIV') ? '' : 'Escolha o estado civil.',
      QXCCUNIEST:
        podeTerUniao(valor('QXCCESTCIV')) && !valor('QXCCUNIEST')
          ? 'Responda se você vive em união estável.'
          : '',
    }),
    texto: valor =>
      valor('QXCCESTCIVN') +
      { Sim: ', em união estável', Não: ', sem união estável', '': '' }[valor('QXCCUNIEST')],
  },
  deficiencia: {
    dados: {
      QXCCDEF: 'Pessoa com deficiência',
      QXCCDEFTIP: '',
      QXCCDEFTIPN: 'Tipo de deficiência',
      QXCCDEFOBS: 'Observação sobre a deficiência',
    },
    documento: { TipoDocumento: 'QXDOCDEF', NomeDocumento: 'Laudo médico' },
    exige: valor => valor('QXCCDEF') === 'Sim',
    problemas: valor => ({
      QXCCDEFTIP: valor('QXCCDEF') === 'Sim' && !valor('QXCCDEFTIP') ? 'Escolha o tipo de deficiência.' : '',
    }),
    texto: valor => valor('QXCCDEFTIPN') || (valor('QXCCDEF') === 'Sim' ? 'Sim' : 'Nenhuma'),
  },
  escolaridade: {
    dados: { QXCCESC: '', QXCCESCN: 'Escolaridade' },
    documento: { TipoDocumento: 'QXDOCESC', NomeDocumento: 'Diploma ou histórico escolar' },
    exige: sempre,
    problemas: preciso('QXCCESC', 'Escolha a escolaridade.'),
  },
  titulacao: {
    dados: { QXCCTIT: '', QXCCTITN: 'Titulação' },
    lista: formacoes,
    documento: { TipoDocumento: 'QXDOCTIT', NomeDocumento: 'Diploma ou certificado' },
    exige: sempre,
  },
  dataIngresso: {
    dados: { QXCCDTING: 'Data de ingresso' },
    documento: { TipoDocumento: 'QXDOCDTING', NomeDocumento: 'Termo de posse ou contrato' },
    exige: sempre,
    problemas: (proposto, atual) => ({
      QXCCDTING: problemaDoIngresso(typedDate(proposto('QXCCDTING')), typedDate(atual(NASCIMENTO))),
    }),
  },
  chefia: {
    dados: { QXCCCHE: '', QXCCCHEN: 'Chefia', QXCCCHEOBS: 'Observação sobre a chefia' },
    documento: { TipoDocumento: 'QXDOCCHE', NomeDocumento: 'Portaria da chefia' },
    problemas: preciso('QXCCCHE', 'Escolha quem é a sua chefia.'),
    texto: valor => valor('QXCCCHEN'),
    recusa: SEM_ALTERACAO,
  },
  unidadeAtuacao: {
    dados: { QXCCUNI: '', QXCCUNIN: 'Unidade de atuação', QXCCUNIOBS: 'Observação sobre a unidade' },
    documento: { TipoDocumento: 'QXDOCUNI', NomeDocumento: 'Portaria de lotação' },
    problemas: preciso('QXCCUNI', 'Escolha a unidade em que você trabalha.'),
    texto: valor => valor('QXCCUNIN'),
    recusa: SEM_ALTERACAO,
  },
  solicitacaoExtra: {
    dados: {},
    lista: extras,
    documento: { TipoDocumento: 'QXDOCEXT', NomeDocumento: 'Documento da correção' },
    recusa: 'Exclua o documento caso deseje cancelar sem solicitar uma correção.',
  },
}

/** All codes of a field, in their order. */
export const codigosDe = (nome: NomeDoCampo) => {
  const { dados, lista } = campos[nome]
  return [...Object.keys(dados), ...Object.values(lista?.columns ?? {}).map(([codigo]) => codigo)]
}
/** Whether a correction says anything on a field. */
export const proposto = (nome: NomeDoCampo, valor: Valor) => codigosDe(nome).some(valor)

export function textoDe(nome: NomeDoCampo, valor: Valor) {
  const { dados, texto } = campos[nome]
  if (texto) return texto(valor)
  return Object.entries(dados)
    .filter(([, rotulo]) => rotulo)
    .map(([codigo]) => valor(codigo))
    .filter(Boolean)
    .join(', ')
}
export const tituloDe = (nome: NomeDoCampo) => CampoOutroDadoServidor[nome].Nome
