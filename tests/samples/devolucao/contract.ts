import { screen } from '../../../src/runtime/contract.ts'
import { Text } from '../../../src/runtime/record.ts'

export const DevolucaoDiarias = screen('Exemplo.DevolucaoDiarias', { CodigoRequerimentoInput: Text })
