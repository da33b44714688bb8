import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text, Yes } from '../../../runtime/record.ts'

const inputs = { CodigoRequerimentoInput: Text, Preparacao: Bool }

// Two forms of one request: the payroll of some agencies takes a single file.
export const RendaExtraBelmar = screen('RendaExtraBelmar.RendaExtraBelmar', inputs)
export const RendaExtraBelmar1Anexo = screen('RendaExtraBelmar.RendaExtraBelmar1Anexo', inputs)
/** Which form the payroll takes. Without a word each of them stands. */
const outputs = { ...reply, IsAnexoUnico: Bool }
export const GetDados = RendaExtraBelmar.dataAction('GetDados', outputs)
export const GetDados1Anexo = RendaExtraBelmar1Anexo.dataAction('GetDados', { ...outputs, IsAnexoUnico: Yes })
