import { expect, test } from 'vitest'
import { GravarRequerimento } from '../../src/app/filing/contract.ts'
import { CarregarSolicitacoes, CarregarTiposAnexosP1 } from '../../src/areas/absence/contract.ts'
import { CarregarAdiantamento } from '../../src/areas/home/advance-contract.ts'
import { CarregarFerias } from '../../src/areas/vacation/contract.ts'
import { type Operation, screen } from '../../src/runtime/contract.ts'
import { byName } from '../people/people.ts'
import { app } from '../runtime/answer.ts'
import { startSession } from '../runtime/sessions.ts'
import { plantSeeds } from '../runtime/store.ts'
import '../areas/absence/answers.ts'
import '../areas/dependants/enrolment.ts'
import '../areas/home/answers.ts'
import '../areas/pay-requests/substitution.ts'
import '../areas/vacation/answers.ts'
import '../filing/answers.ts'
import { isPermitted, permit } from './permissions.ts'

async function post(name: string, { address }: Operation, inputs = {}) {
  const headers = { authorization: `Bearer ${startSession(byName(name)!).token}` }
  const body = JSON.stringify({ inputs })
  const { outputs, message } = await (
    await app.request(`/${address}`, { method: 'POST', headers, body })
  ).json()
  // Without a flag of success, an operation refuses by failing.
  return message ?? (outputs.Sucesso === false ? outputs.MensagemErro : true)
}
const elsewhere = screen('Solicitacoes.SolicitacaoDetalhe', {}).uses(GravarRequerimento)
const draft = { Request: { requerimentoGravarRestDTO: { codigoTemplateGed: 'LICAS' } } }
const ofOthers = 'Este serviço não está disponível para o seu vínculo.'

test.each<[string, string, Operation, object, string | true]>([
  ['a service', 'Helena', CarregarFerias, {}, ofOthers],
  ['a service', 'Paulo', CarregarFerias, {}, true],
  ['a step of a wizard', 'Helena', CarregarTiposAnexosP1, {}, ofOthers],
  ['a step of a wizard', 'Letícia', CarregarTiposAnexosP1, {}, expect.stringContaining('quem tem vínculo')],
  ['a request, sent from elsewhere,', 'Helena', elsewhere, draft, ofOthers],
  ['a request, sent from elsewhere,', 'Paulo', elsewhere, draft, true],
  ['what is only not offered', 'Marina', CarregarAdiantamento, {}, true],
])('%s is answered to %s as the menu says', async (_, name, operation, inputs, answer) => {
  expect(await post(name, operation, inputs)).toEqual(answer)
})

test.each([
  ['Antônio', 'PagamentoSubstituicao', false],
  ['João', 'PagamentoSubstituicao', true],
  ['Antônio', 'ComprovacaoDeMatriculaP1', false],
  ['Marina', 'ComprovacaoDeMatriculaP1', true],
])('whether the menu offers %s what would only refuse them: %s', (name, screen, offered) => {
  plantSeeds()
  const person = byName(name)!
  expect(isPermitted(screen, { person, link: person.links[0] })).toBe(offered)
})

test('a rule closes a screen with its own text, and what lies behind it', async () => {
  permit(
    ['InformarAfastamento', 'ConsultaAfastamentos'],
    ({ link }) => !!link?.heads.length,
    'Só para chefias.',
  )
  for (const operation of [CarregarSolicitacoes, CarregarTiposAnexosP1])
    expect([await post('Paulo', operation), await post('Marina', operation)]).toEqual([
      'Só para chefias.',
      true,
    ])
})
