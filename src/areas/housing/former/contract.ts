import { screen } from '../../../runtime/contract.ts'
import { inicioDe, ressarcimentoDe } from '../flow.ts'

// The housing allowance of former servants: what they are still owed.

export const MoradiaHomeExServidor = screen('AuxilioMoradiaExServidor.MoradiaHomeExServidor', {})
export const inicio = inicioDe(MoradiaHomeExServidor)

export const ressarcimento = ressarcimentoDe('AuxilioMoradiaExServidor', 'ExServidor')
export const {
  P1: SolicitarRessarcimentoExServidorP1,
  P2: SolicitarRessarcimentoExServidorP2,
  P3: SolicitarRessarcimentoExServidorP3,
  Detalhe: MoradiaRessarcimentoDetalheExServidor,
  Historico: MoradiaRessarcimentoHistoricoExServidor,
} = ressarcimento
