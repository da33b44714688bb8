import { reply, screen } from '../../../runtime/contract.ts'
import {
  DravonLegisConversationsinternetRequestRec,
  DravonLegisConversationsinternetResponseRec,
} from './records.ts'

export const Assistente = screen('Nomira.Assistente', {})
export const EnviarPergunta = Assistente.serverAction(
  'EnviarPergunta',
  { Request: DravonLegisConversationsinternetRequestRec },
  { ...reply, Response: DravonLegisConversationsinternetResponseRec },
)
