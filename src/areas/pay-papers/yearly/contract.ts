import { ContrachequeResponseRec } from '../../../records/people/payslip.ts'
import { TextBinaryData1Record } from '../../../records/requests/files.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Binary, Bool, LongInteger, list, Text } from '../../../runtime/record.ts'
import {
  ComprovanteRendimentoRec,
  GetRendimentoAnoResponseRec,
  strFichaFinanceiraAnualRec,
} from './records.ts'

/** The year to show; without one the server chooses. */
const year = { Ano: LongInteger }
/** Whether it is wanted on paper, which is issued then. */
const paper = { ComPDF: Bool }

export const FichaFinanceiraAnualConsulta = screen('Financeiro.FichaFinanceiraAnualConsulta', year)
export const CarregarFicha = FichaFinanceiraAnualConsulta.dataAction(
  'CarregarDados',
  {
    ...reply,
    ...year,
    Anos: list(LongInteger),
    Contracheques: list(ContrachequeResponseRec),
    Ficha: strFichaFinanceiraAnualRec,
  },
  { values: paper },
)

export const ComprovanteRendimentoConsulta = screen('Financeiro.ComprovanteRendimentoConsulta', year)
export const CarregarComprovantes = ComprovanteRendimentoConsulta.dataAction(
  'CarregarDados',
  {
    ...reply,
    ...year,
    Anos: list(GetRendimentoAnoResponseRec),
    Comprovantes: list(ComprovanteRendimentoRec),
  },
  { values: paper },
)
export const JoinPDF = ComprovanteRendimentoConsulta.serverAction(
  'JoinPDF',
  { PDFFileList: list(TextBinaryData1Record), TemporaryFilePath: Text },
  { JoinedFile: Binary, ErrorMessage: Text },
)
