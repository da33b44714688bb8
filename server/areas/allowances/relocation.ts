import { readRows } from '../../../src/app/filing/rows.ts'
import { problemasDoEndereco } from '../../../src/app/places/address.ts'
import { emEndereco } from '../../../src/areas/allowances/relocation/address.ts'
import * as contract from '../../../src/areas/allowances/relocation/contract.ts'
import { dependentes, novoEndereco } from '../../../src/areas/allowances/relocation/request-rows.ts'
import { ServidorContatoRec } from '../../../src/records/people/contact.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { seedRequests } from '../../filing/samples.ts'
import { isClaim, type Request, requestsOf, rulesFor, startOf } from '../../filing/store.ts'
import { payOnce, withNextPay } from '../../people/allowances.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { asDependenteItem, dependants } from '../../people/family.ts'
import { answer, refuse } from '../../runtime/answer.ts'

const KIND = 'AJUCUS'
const asOptions = (names: string[]) => names.map((Nome, at) => ({ Codigo: String(at + 1), Nome }))
const pay = ['Remuneração do cargo efetivo', 'Remuneração da função ou do cargo em comissão']
const when = ['Antes da mudança', 'Depois da mudança, com os comprovantes']
const abroad = {
  '101': 'Lisboa, Portugal',
  '102': 'Buenos Aires, Argentina',
  '103': 'Genebra, Suíça',
  '104': 'Pretória, África do Sul',
}

answer(contract.CarregarSolicitacoes, (_, session) => ({ Solicitacoes: startOf(session, [KIND]) }))
answer(contract.CarregarPasso1, (_, { person }) => ({
  Formulario: {
    OpcoesRemuneracao: asOptions(pay),
    OpcoesRecebimento: asOptions(when),
    ContaSalario: cadastroOf(person).ContaSalario,
    IsContaEmAnalise: requestsOf(person).some(
      ({ kind, state }) => kind === 'ADSA2' && state === 'EM_ANALISE',
    ),
  },
}))
answer(contract.CarregarEndereco, (_, { person }) => ({
  MunicipiosExteriorList: Object.entries(abroad).map(([Codigo, Descricao]) => ({ Codigo, Descricao })),
  DadosContato: ServidorContatoRec(cadastroOf(person)),
}))
answer(contract.CarregarDependentes, (_, { person, link }) => ({
  Dependentes: dependants.of(person.cpf).map(each => asDependenteItem(each, link?.registration ?? '')),
}))

/** Where a request says that somebody moves to: the place abroad, or the municipality here. */
function destinationOf({ metadata }: Request) {
  const { Municipio = '', Estado = '' } = readRows(metadata, novoEndereco)[0] ?? {}
  return getValorItem(metadata, 'AJCODEXT') || `${Municipio}/${Estado}`
}

rulesFor([KIND], {
  filed(request, person) {
    const { metadata } = request
    const value = (code: string) => getValorItem(metadata, code)
    if (!pay.includes(value('OPREMAJUCUS')) || !when.includes(value('OPRECAJ')))
      refuse('Escolha como você quer receber a ajuda de custo.')
    const problem = Object.values(problemasDoEndereco(emEndereco(readRows(metadata, novoEndereco)[0]))).find(
      Boolean,
    )
    if (!Object.hasOwn(abroad, value('AJCODEXT')) && problem) refuse(problem)
    const family = dependants.of(person.cpf).map(({ name }) => name)
    const stranger = readRows(metadata, dependentes).find(({ Nome }) => !family.includes(Nome))
    if (stranger) refuse(`${stranger.Nome} não está entre os seus dependentes.`)
    // Whoever has moved elsewhere since may move back.
    const last = requestsOf(person).find(other => other.kind === KIND && isClaim(other))
    if (last && destinationOf(last) === destinationOf(request))
      refuse(`Você já pediu a ajuda de custo por esta mudança: solicitação nº ${last.id}.`)
  },
  // One month's pay, with the next payslip.
  next: withNextPay,
  granted: ({ link }) => payOnce(link, 'Ajuda de custo', { share: 1 }),
})

seedRequests('Lúcia', () => [
  {
    kind: KIND,
    state: 'EM_PREPARACAO',
    ago: 1,
    text: '<p>Preparado com a portaria de remoção. Complete os seus dados.</p>',
  },
])
