import type { Mask } from '../../kit/mask.ts'
import { type DadosBasicoRec, DadosBasicoServidorRec } from '../../records/people/basics.ts'
import type { DocumentacaoPensionistaRec, DocumentacaoServidorRec } from '../../records/people/papers.ts'
import { EstadoRec, MunicipioRec } from '../../records/requests/places.ts'
import { exact, type Value } from '../../runtime/record.ts'
import { today } from '../text/formats.ts'
import { FormatarData } from '../text/masks.ts'
import { digitsOf } from '../text/text.ts'
import { needed, typedDate, ValidarAno } from '../text/validation.ts'

// What is wrong with an editor's fields: the app says it at the field, and the server refuses the same.

/** Some phones leave this text in a field for numbers. */
const unlessNaN =
  (filter: Mask): Mask =>
  text =>
    text === 'NaN' ? '' : filter(text)
export const letrasENumeros = unlessNaN(text => text.replace(/[^A-Za-z0-9]/g, ''))
export const ate14Numeros = unlessNaN(text => digitsOf(text).slice(0, 14))
export const ate11Numeros = unlessNaN(text => digitsOf(text).slice(0, 11))

/** Papers and other systems take no other signs in a name. */
export const problemaDoNomeSocial = (nome: string) =>
  /[^\p{L}\p{M}\s.'’-]/u.test(nome) ? 'Use só letras, espaço, hífen e apóstrofo.' : ''

/** A date as it is typed; none is fine. */
function problemaDaData(data: string, nascimento: string, latest: string) {
  if (!data) return ''
  const date = typedDate(data)
  if (!date) return 'Esta data não existe. Confira dia, mês e ano.'
  if (date < nascimento) return 'A data é anterior ao seu nascimento.'
  return date > latest ? 'A data não pode ser futura.' : ''
}

/** As an editor begins with them: dates are typed like any text. */
export const documentosDe = <D extends DocumentacaoPensionistaRec>(documentos: D): D => {
  const { documentoIdentificacao, TituloEleitor } = documentos
  const dataExpedicao = FormatarData(documentoIdentificacao.dataExpedicao)
  return {
    ...documentos,
    documentoIdentificacao: { ...documentoIdentificacao, dataExpedicao },
    TituloEleitor: { ...TituloEleitor, DataEmissao: FormatarData(TituloEleitor.DataEmissao) },
  }
}
export const problemasDosDocumentos = (
  { documentoIdentificacao, TituloEleitor, PisPasep }: DocumentacaoServidorRec,
  nascimento: string,
  now = today(),
) => ({
  numero: needed(documentoIdentificacao.numero, 'Informe o número do documento.'),
  dataExpedicao: problemaDaData(documentoIdentificacao.dataExpedicao, nascimento, now),
  Numero: [0, 12].includes(TituloEleitor.Numero.length) ? '' : 'O título de eleitor tem 12 números.',
  DataEmissao: problemaDaData(TituloEleitor.DataEmissao, nascimento, now),
  PisPasep: [0, 11].includes(PisPasep.length) ? '' : 'O PIS/PASEP tem 11 números.',
})

const { Nacionalidade, nascidoExterior, PaisOrigem, AnoChegadaBrasil } = DadosBasicoServidorRec.fields
/** Nationality and place of birth, as people tell them. */
export const Origem = exact({
  Nacionalidade,
  nascidoExterior,
  PaisOrigem,
  AnoChegadaBrasil,
  EstadoNaturalidade: EstadoRec,
  MunicipioNaturalidade: MunicipioRec,
})
export type Origem = Value<typeof Origem>
export const origemDe = ({ Naturalidade, ...dados }: DadosBasicoRec): Origem =>
  Origem({
    ...dados,
    EstadoNaturalidade: EstadoRec({ Sigla: Naturalidade.Estado }),
    MunicipioNaturalidade: MunicipioRec({ Descricao: Naturalidade.Municipio }),
  })
const BRASILEIRA = '1'
export const nacionalidades = {
  [BRASILEIRA]: 'Brasileira',
  '2': 'Brasileira por naturalização',
  '3': 'Estrangeira',
}
/** No country to come from, nor to be born in abroad. */
export const BRASIL = '105'
/** Whoever wasn't born in the country tells from where they came, and a foreigner when. */
export const nasceuFora = ({ Nacionalidade, nascidoExterior }: Origem) =>
  nascidoExterior || Nacionalidade.Codigo !== BRASILEIRA
export const veioDeFora = ({ Nacionalidade }: Origem) => Nacionalidade.Codigo !== BRASILEIRA

export function problemasDaOrigem(origem: Origem, nascimento: string, now = today()) {
  const { Nacionalidade, PaisOrigem, AnoChegadaBrasil, EstadoNaturalidade, MunicipioNaturalidade } = origem
  if (!Nacionalidade.Codigo) return { Nacionalidade: 'Escolha a nacionalidade.' }
  if (!nasceuFora(origem))
    return {
      EstadoNaturalidade: needed(EstadoNaturalidade.Sigla, 'Escolha o estado em que você nasceu.'),
      MunicipioNaturalidade: needed(MunicipioNaturalidade.Descricao, 'Escolha a cidade em que você nasceu.'),
    }
  return {
    PaisOrigem: needed(PaisOrigem.Codigo === BRASIL ? '' : PaisOrigem.Codigo, 'Escolha o país.'),
    AnoChegadaBrasil: veioDeFora(origem) ? problemaDoAno(AnoChegadaBrasil, nascimento, now) : '',
  }
}
function problemaDoAno(ano: string, nascimento: string, now: string) {
  const problem = ValidarAno(ano, true)
  if (problem) return problem
  if (ano < nascimento.slice(0, 4)) return 'O ano é anterior ao seu nascimento.'
  return ano > now.slice(0, 4) ? 'O ano não pode ser futuro.' : ''
}
