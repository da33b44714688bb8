import { writeRows } from '../../../app/filing/rows.ts'
import { enderecoEm } from '../../../app/places/address.ts'
import { formatAmount, formatMoney } from '../../../app/text/formats.ts'
import { setValorItem } from '../../../records/requests/metadata.ts'
import type { EnderecoRec } from '../../../records/requests/places.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../records/requests/request.ts'
import { CalculaDescontoContracheque, SomaValores } from './fares.ts'
import type { AuxilioTransporteRec, PercursoRec } from './records.ts'
import { ida, volta } from './request-legs.ts'

const emUmaLinha = (endereco: EnderecoRec) => Object.values(enderecoEm(endereco)).filter(Boolean).join(', ')
const comoLinhas = (percursos: PercursoRec[]) =>
  percursos.map(percurso => ({ ...percurso, Tarifa: `R$ ${formatAmount(percurso.Tarifa)}` }))

/** What the request says, for summary, list and detail. */
export function transporteEmMetadados(pedido: AuxilioTransporteRec) {
  const { TotalDia, TotalMes } = SomaValores(pedido)
  const { QuantidadeDiasSelecionado: dias } = pedido
  const dados = {
    QXVALMES: TotalMes && formatMoney(TotalMes),
    QXVALDIA: TotalDia && formatMoney(TotalDia),
    QXDIASTRA: dias,
    QXDESTRA: dias && formatMoney(CalculaDescontoContracheque(pedido.DescontoContrachequePadrao, dias)),
    QXENDRES: emUmaLinha(pedido.EnderecoResidencial),
    QXENDTRA: emUmaLinha(pedido.EnderecoLotacaoNovo) || pedido.Lotacao,
  }
  const metadados = Object.entries(dados).reduce<ListaMetadadoRestDTOItemRec[]>(
    (todos, [codigo, valor]) => (valor ? setValorItem(todos, codigo, String(valor)) : todos),
    [],
  )
  return writeRows(
    writeRows(metadados, ida, comoLinhas(pedido.ListaPercursosIdaRest)),
    volta,
    comoLinhas(pedido.ListaPercursosVoltaRest),
  )
}
