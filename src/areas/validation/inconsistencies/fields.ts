import { type Origem, problemasDaOrigem, problemasDosDocumentos } from '../../../app/people/checks.ts'
import { problemasDoEndereco } from '../../../app/places/address.ts'
import { today } from '../../../app/text/formats.ts'
import type { DocumentacaoServidorRec } from '../../../records/people/papers.ts'
import type { EnderecoRec } from '../../../records/requests/places.ts'

export type Correcao = Origem & DocumentacaoServidorRec & { Endereco: EnderecoRec }
type Problemas = Partial<Record<string, string>>

/** What must be there for the inconsistency to go, and else may be left out. */
const falta = (valor: string, problema: string) => (valor ? '' : problema)

/** What is wrong in the form, by the field that the registry finds fault with. */
const partes: Record<string, (draft: Correcao, nascimento: string, now: string) => Problemas> = {
  naturalidade: problemasDaOrigem,
  tituloEleitor(draft, nascimento, now) {
    const { Numero, DataEmissao } = problemasDosDocumentos(draft, nascimento, now)
    return {
      Numero: Numero || falta(draft.TituloEleitor.Numero, 'Informe o número do título.'),
      DataEmissao: DataEmissao || falta(draft.TituloEleitor.DataEmissao, 'Informe a data de emissão.'),
    }
  },
  documentoIdentificacao(draft, nascimento, now) {
    const { numero, dataExpedicao } = problemasDosDocumentos(draft, nascimento, now)
    const { documentoIdentificacao } = draft
    return {
      numero,
      dataExpedicao:
        dataExpedicao || falta(documentoIdentificacao.dataExpedicao, 'Informe a data de emissão.'),
    }
  },
  pisPasep(draft, nascimento, now) {
    const { PisPasep } = problemasDosDocumentos(draft, nascimento, now)
    return { PisPasep: PisPasep || falta(draft.PisPasep, 'Informe o número do PIS/PASEP.') }
  },
  cep: ({ Endereco }) => problemasDoEndereco(Endereco),
}

/** Whether the form itself corrects a field; the others have an editor of their own. */
export const corrigeAqui = (campo: string) => campo in partes

export const problemasDaCorrecao = (
  campos: string[],
  draft: Correcao,
  nascimento: string,
  now = today(),
): Problemas => Object.assign({}, ...campos.map(campo => partes[campo]?.(draft, nascimento, now)))
