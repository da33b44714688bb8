import { type Conta, isWholeAccount } from '../../../src/app/bank/account.ts'
import { readRows } from '../../../src/app/filing/rows.ts'
import { isTelefone, telefoneDe } from '../../../src/app/people/phone.ts'
import { typedDate } from '../../../src/app/text/validation.ts'
import { ObitoRec } from '../../../src/areas/allowances/death/records.ts'
import * as contract from '../../../src/areas/allowances/funeral/contract.ts'
import { contaDoPagamento } from '../../../src/areas/allowances/funeral/request-account.ts'
import {
  COMPANHEIRO,
  ESCOLHIDO,
  escolhaDe,
  MINIMO,
  rolDeDocumentos,
} from '../../../src/areas/allowances/funeral/request-union.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import type { Outputs } from '../../../src/runtime/contract.ts'
import { claimsOf, requestsOf, rulesFor, situations, startOf } from '../../filing/store.ts'
import { bankOf } from '../../people/banks.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import type { Person } from '../../people/people.ts'
import { whoIs } from '../../people/taxpayers.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { DEATH, deathOf, deceased, entryOf, servantOf, tells } from './deaths.ts'

const KIND = 'QXAUXFUN'
const kinships = [
  'Cônjuge',
  COMPANHEIRO,
  'Filho(a)',
  'Pai ou mãe',
  'Irmão ou irmã',
  'Outra pessoa que pagou o funeral',
]

answer(contract.CarregarSolicitacoes, (_, session) => ({ Solicitacoes: startOf(session, [KIND]) }))

/** Whether somebody may claim the allowance for this servant, and what the request needs to know of them. */
function lookUp(typed: string, person: Person): Partial<Outputs<typeof contract.VerificarServidor>> {
  const cpf = typed.replace(/\D/g, '')
  const servant = servantOf(cpf)
  const death = deathOf(cpf)
  const known = {
    Nome: servant?.name ?? '',
    Ingresso: servant ? entryOf(servant) : '',
    Obito: death ?? ObitoRec(),
    Vinculos:
      servant?.links.map(({ registration, agency, post }) => ({
        Codigo: registration,
        Descricao: `${agency.acronym} · ${post}`,
      })) ?? [],
  }
  const claim = claimsOf(KIND).find(({ metadata }) => tells(metadata, cpf))
  const waits = claim?.state === 'EM_ANALISE' ? claim : undefined
  const isPaid = deceased.some(each => each.cpf === cpf && each.funeralPaid) || (claim && !waits)
  const Auxilio = {
    SituacaoRequerimento: waits ? situations[waits.state] : '',
    PossuiAuxilioAndamento: Boolean(waits),
  }
  const no = (Motivo: string, more = {}) => ({ Motivo, Auxilio, ...more })
  if (!servant) return no('Não há servidor com este CPF. Confira o número.')
  if (!death)
    return no('Ninguém comunicou este falecimento ainda. Comunique primeiro, com a certidão de óbito.', {
      FaltaComunicar: true,
    })
  if (isPaid) return no('O auxílio-funeral deste servidor já foi pago.', { AuxilioJaConcedido: true })
  if (waits)
    return no(
      waits.cpf === person.cpf
        ? `Você já pediu este auxílio. A solicitação nº ${waits.id} está em análise.`
        : 'Outra pessoa já pediu este auxílio, e a solicitação dela está em análise.',
    )
  return { ...known, Auxilio, PodeSolicitar: true }
}
for (const operation of [contract.VerificarServidor, contract.CarregarServidor])
  answer(operation, ({ Cpf }, { person }) => lookUp(Cpf, person))

answer(contract.CarregarComunicacao, (_, { person }) => {
  const told = requestsOf(person)
    .filter(({ kind, state }) => kind === DEATH && !['RASCUNHO', 'CANCELADO', 'INDEFERIDO'].includes(state))
    .map(({ metadata }) => getValorItem(metadata, 'QXCPFFAL').replace(/\D/g, ''))
  return { Cpf: told.find(cpf => lookUp(cpf, person).PodeSolicitar) ?? '' }
})
answer(contract.Carregar, (_, { person }) => {
  const { EmailPessoal, TelefoneCelular } = cadastroOf(person)
  return {
    Relacionamentos: kinships,
    Requerente: {
      Cpf: person.cpf,
      Nome: person.name,
      Email: EmailPessoal,
      Telefone: TelefoneCelular.Formatado,
    },
  }
})

rulesFor([KIND], {
  filed({ metadata }, person) {
    const value = (code: string) => getValorItem(metadata, code)
    const { Motivo = '', Ingresso = '' } = lookUp(value('QXCPFFAL'), person)
    if (Motivo) refuse(Motivo)
    const date = typedDate(value('DTOBITO'))
    if (!date || date > today() || date < Ingresso) refuse('Confira a data do falecimento.')
    if (!kinships.includes(value('FUNRELA'))) refuse('Informe a relação com o servidor.')
    if (!whoIs(value('FUNCPFREQ'))) refuse('Confira o CPF de quem pede.')
    const [phone, other] = ['FUNTEL1', 'FUNTEL2'].map(code => telefoneDe(value(code)))
    if (!isTelefone(phone!) || (other!.Ddd && !isTelefone(other!)))
      refuse('Informe o DDD e o número completo do telefone.')
    const account = readRows(metadata, contaDoPagamento)[0] as Conta | undefined
    if (!account || !bankOf(account.Banco) || !isWholeAccount(account)) refuse('Confira os dados da conta.')
    const proofs = rolDeDocumentos.filter(
      ({ TipoDocumento }) => value(escolhaDe(TipoDocumento)) === ESCOLHIDO,
    )
    if (value('FUNRELA') === COMPANHEIRO && proofs.length < MINIMO)
      refuse(`Escolha ${MINIMO} ou mais provas da união estável.`)
  },
})
