import { TipoProgramaGestaoItemRec } from '../../records/people/programme.ts'
import { reply, screen } from '../../runtime/contract.ts'
import { DateOnly, exact, LongInteger, list, Text, type Value } from '../../runtime/record.ts'

const VinculoDadosFuncionais = screen('Common.VinculoDadosFuncionais', {})

/** Which kind of management programme the servant takes part in; 0 for none. */
const SituacaoProgramaGestaoRec = exact({ Situacao: Text, CodigoTipoModalidadePgd: LongInteger })

export const DadosVinculoRec = exact({
  Situacao: Text,
  DataIngresso: DateOnly,
  Orgao: Text,
  Unidade: Text,
  TiposProgramasGestao: list(TipoProgramaGestaoItemRec),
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
    TiposProgramasGestao: list(TipoProgramaGestaoItemRec),
    SituacaoProgramaGestao: SituacaoProgramaGestaoRec,
  },
  { NomeTipoModalidadeProgramaGestao: Text },
  '2YxO1OoeAyh2q65_Jo72_A',
)
