import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text, Yes } from '../../../runtime/record.ts'

const inputs = { CodigoRequerimentoInput: Text, Preparacao: Bool }

// Two forms of one request: the payroll of some agencies takes a single file.
export const RendaExtraBelmar = screen('RendaExtraBelmar.RendaExtraBelmar', inputs)
export const RendaExtraBelmar1Anexo = screen('RendaExtraBelmar.RendaExtraBelmar1Anexo', inputs)
/** Which form the payroll takes. Without a word each of them stands. */
export const GetDados = RendaExtraBelmar.dataAction('GetDados', { ...reply, IsAnexoUnico: own(Bool) })
export const GetDados1Anexo = RendaExtraBelmar1Anexo.dataAction('GetDados', {
  ...reply,
  IsAnexoUnico: own(Yes),
})
