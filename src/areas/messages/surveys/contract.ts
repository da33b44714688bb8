import {
  GetPesquisaQuantidadePendentesRec,
  GetPesquisaResponseRec,
  ResponderPesquisaRec,
} from '../../../records/surveys.ts'
import { hidden, reply, screen } from '../../../runtime/contract.ts'
import { Bool, LongInteger, list, Text } from '../../../runtime/record.ts'

export const ResponderPesquisa = screen('Pesquisa.ResponderPesquisa', { Hash: Text })
export const CarregarPesquisa = ResponderPesquisa.dataAction('Carregar', {
  ...reply,
  Response: GetPesquisaResponseRec,
})
/** Sends all answers at once. What was sent already counts once. */
export const EnviarRespostas = ResponderPesquisa.serverAction(
  'EnviarRespostas',
  { Hash: Text, Respostas: list(ResponderPesquisaRec) },
  { ...reply, Pendentes: GetPesquisaQuantidadePendentesRec },
)

/** `Pendentes` is how many other surveys wait. */
export const ResultadoPesquisa = screen('Pesquisa.ResultadoPesquisa', {
  Pendentes: LongInteger,
  /** The app has just sent answers: nobody else is thanked for any. */
  Enviada: hidden(Bool),
})
