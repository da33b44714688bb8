import { reply, screen } from '../../runtime/contract.ts'
import { DateOnly, exact, list, Text, type Value } from '../../runtime/record.ts'

const VinculoDadosFuncionais = screen('Common.VinculoDadosFuncionais', {})

/** A kind of management programme, and whether the servant takes part in it. */
const TipoProgramaGestaoRec = exact({
  Situacao: Text,
  CodigoTipoModalidadePgd: Text,
  NomeTipoModalidadePgd: Text,
})
const SituacaoProgramaGestaoRec = exact({ Situacao: Text, CodigoTipoModalidadePgd: Text })

export const DadosVinculoRec = exact({
  Situacao: Text,
  DataIngresso: DateOnly,
  Orgao: Text,
  Unidade: Text,
  TiposProgramasGestao: list(TipoProgramaGestaoRec),
  SituacaoProgramaGestao: SituacaoProgramaGestaoRec,
})
export type DadosVinculoRec = Value<typeof DadosVinculoRec>

export const CarregarVinculo = VinculoDadosFuncionais.dataAction(
  'Carregar',
  { Response: DadosVinculoRec, ...reply },
  { version: 'WK4_rW1pbZwoHMGSAyiVhQ' },
)
/** Names the modality of the management programme in which the servant works; empty for none. */
export const SetTipoPGDServidor = VinculoDadosFuncionais.serverAction(
  'SetTipoPGDServidor',
  {
    TiposProgramasGestao: list(TipoProgramaGestaoRec),
    SituacaoProgramaGestao: SituacaoProgramaGestaoRec,
  },
  { NomeTipoModalidadeProgramaGestao: Text },
  '2YxO1OoeAyh2q65_Jo72_A',
)
