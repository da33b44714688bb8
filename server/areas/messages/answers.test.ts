import { expect, test } from 'vitest'
import { AtualizaListaPaginacao, CarregarMensagens } from '../../../src/areas/messages/contract.ts'
import { person, post, signIn } from '../../calls.ts'
import { put } from '../../people/inbox.ts'
import './answers.ts'

test('messages stand in the order in which they were sent, on whichever page', async () => {
  const { cpf } = person('Paulo')
  // What was decided on the 8th is told once Paulo comes, after what others wrote meanwhile.
  const days = [...Array.from({ length: 24 }, (_, at) => at + 1), 8]
  for (const day of days)
    put(cpf, { subject: `${day}`, html: '', sent: `2027-03-${String(day).padStart(2, '0')}T10:00:00` })
  const paulo = await signIn('Paulo')
  const first = (await post(CarregarMensagens, {}, paulo)).outputs.mensagemResponse
  const AposMensagem = first.Itens.at(-1)!.Id
  const rest = (await post(AtualizaListaPaginacao, { AposMensagem }, paulo)).outputs.response
  const subjects = [...first.Itens, ...rest.Itens].map(({ Assunto }) => Number(Assunto))
  expect(subjects).toEqual(days.sort((one, other) => other - one))
  // The list is as long again, whichever message ends it.
  for (const { Id } of rest.Itens) {
    const again = (await post(CarregarMensagens, { AteMensagem: Id }, paulo)).outputs.mensagemResponse
    expect(again.Itens.at(-1)!.Id).toBe(Id)
  }
})
