import { screen } from '../../../src/runtime/contract.ts'
import { Text } from '../../../src/runtime/record.ts'

export const Viagens = screen('Exemplo.Viagens', { CodigoRequerimentoInput: Text })
export const ViagensDocumentos = screen('Exemplo.ViagensDocumentos', {})
export const ViagensEnvio = screen('Exemplo.ViagensEnvio', {})
/** Stands aside: no step, but a place to fill in more. */
export const ViagensContato = screen('Exemplo.ViagensContato', {})
