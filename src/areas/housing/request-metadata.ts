import { rows, writeRows } from '../../app/filing/rows.ts'
import { formatDate, formatMoney, formatPeriod } from '../../app/text/formats.ts'
import { FormatarCEP } from '../../app/text/masks.ts'
import { setValorItem } from '../../records/requests/metadata.ts'
import type { EnderecoRec } from '../../records/requests/places.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import type {
  GetMoradiaImovelResponseRec,
  MoradiaDeclaracoesRec,
  MoradiaRessarcimentoSolicitarRascunhoRestRec,
  PostMoradiaBeneficioRequestRec,
  PostMoradiaMudancaRequestRec,
  ResidentesMoradiaRec,
} from './records.ts'

// What the housing requests say, in words and under the codes by which every list, summary and detail reads them.

export const moradores = rows('Morador', {
  Nome: ['MORNOME', 'Nome'],
  Parentesco: ['MORPARENT', 'Parentesco'],
  DataNascimento: ['MORNASC', 'Nascimento', 'date'],
})
/** What tells several requests apart; it is shown in lists only. */
export const SOBRE = 'MORSOBRE'

const dados = (valores: Record<string, string>) =>
  Object.entries(valores).reduce<ListaMetadadoRestDTOItemRec[]>(
    (metadados, [codigo, valor]) => (valor ? setValorItem(metadados, codigo, valor) : metadados),
    [],
  )
const juntos = (partes: string[], sinal = ', ') => partes.filter(Boolean).join(sinal)
const dinheiro = (valor: number) => (valor ? formatMoney(valor) : '')
const confirmadas = (declaracoes: MoradiaDeclaracoesRec[]) => {
  const { length } = declaracoes.filter(({ Verificada }) => Verificada)
  return length ? `${length} de ${declaracoes.length} confirmadas` : ''
}
const comMoradores = (metadados: ListaMetadadoRestDTOItemRec[], residentes: ResidentesMoradiaRec[]) =>
  writeRows(
    metadados,
    moradores,
    residentes.map(({ Nome, Parentesco, DataNascimento }) => ({
      Nome,
      Parentesco,
      DataNascimento: formatDate(DataNascimento),
    })),
  )

const ruaDe = ({ TipoLogradouro, Logradouro, Numero }: EnderecoRec) =>
  juntos([juntos([TipoLogradouro.Descricao, Logradouro], ' '), Numero])
const enderecoDe = (endereco: EnderecoRec) =>
  juntos([
    ruaDe(endereco),
    endereco.Complemento,
    endereco.Bairro,
    juntos([endereco.Municipio.Descricao, endereco.Estado.Sigla], '/'),
    endereco.Cep && `CEP ${FormatarCEP(endereco.Cep)}`,
  ])

export const beneficioEmMetadados = (pedido: PostMoradiaBeneficioRequestRec) =>
  comMoradores(
    dados({
      [SOBRE]: ruaDe(pedido.Endereco),
      MORVALOR: dinheiro(pedido.ValorMensalPrevisto),
      MORENDER: enderecoDe(pedido.Endereco),
      MORDECLA: confirmadas(pedido.Declaracoes),
    }),
    pedido.Residentes,
  )

export const imovelEmMetadados = (pedido: GetMoradiaImovelResponseRec) =>
  comMoradores(
    dados({
      [SOBRE]: ruaDe(pedido.Endereco),
      MORFUNC: pedido.FuncaoOuCargo,
      MORTIPO: pedido.TipoImovel,
      MORVALOR: dinheiro(pedido.ValorMensalPrevisto),
      MORENDER: enderecoDe(pedido.Endereco),
      MORDECLA: confirmadas(pedido.Declaracoes),
    }),
    pedido.Residentes,
  )

export const mudancaEmMetadados = (pedido: PostMoradiaMudancaRequestRec) =>
  comMoradores(
    dados({
      [SOBRE]: ruaDe(pedido.Endereco),
      MORDATA: formatDate(pedido.DataMudanca),
      MORVALOR: dinheiro(pedido.ValorMensalPrevisto),
      MORENDER: enderecoDe(pedido.Endereco),
    }),
    pedido.Residentes,
  )

export function ressarcimentoEmMetadados(pedido: MoradiaRessarcimentoSolicitarRascunhoRestRec) {
  const periodo = formatPeriod(pedido.DataInicio, pedido.DataTermino)
  return dados({
    [SOBRE]: juntos([dinheiro(pedido.Valor), periodo], ' · '),
    MORPERIODO: periodo,
    MORVALOR: dinheiro(pedido.Valor),
  })
}
