import { readRows } from '../../../src/app/filing/rows.ts'
import { digitsOf } from '../../../src/app/text/text.ts'
import * as contract from '../../../src/areas/team/validation/contract.ts'
import kinds, {
  alteracoes,
  exclusoes,
  inclusoes,
  UNIDADE,
} from '../../../src/areas/team/validation/request-kinds.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { ListaMetadadoRestDTOItemRec } from '../../../src/records/requests/request.ts'
import { type Request, rulesFor, startOf } from '../../filing/store.ts'
import { nameOf } from '../../people/cadastro.ts'
import { everybody, holderOf } from '../../people/colleagues.ts'
import { moveTo } from '../../people/moving.ts'
import { type Link, type Person, unit, units } from '../../people/people.ts'
import { participate } from '../../people/programme.ts'
import { inView, teamOf, unitIn, unitsLedBy, withThoseBelow } from '../../people/team.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { inGroups, type Member } from './members.ts'
import { modalityOf } from './programme.ts'
import { headedInView } from './validation.ts'

const KIND = Object.keys(kinds)

answer(contract.GetEquipe, ({ IsValidacao }, caller) => {
  // What a leader confirms is the whole of a unit that they head.
  const headed = IsValidacao ? headedInView(caller) : undefined
  const { unit, team } = inView(headed ? { ...caller, variables: { CodUorgLider: headed.code } } : caller)
  return {
    ...inGroups(team),
    CodigoUorg: unit?.code,
    SiglaUorg: unit?.acronym,
    Solicitacoes: startOf(caller, KIND),
  }
})

const METADATA = [exclusoes, inclusoes, alteracoes].flatMap(({ columns }) =>
  Object.values(columns).map(([Codigo]) => ListaMetadadoRestDTOItemRec({ Codigo })),
)
answer(contract.GetDadosExcluir, (_, caller) => {
  const { unit, team } = inView(caller)
  return {
    ...inGroups(team),
    CodigoUorg: unit?.code,
    SiglaUorg: unit?.acronym,
    ResponseMetadados: {
      ServicoConsultaMetadadosPorTipoDocumentoDTO: {
        DocumentoMetaDadoRestDTO: { ListaMetadadoRestDTO: METADATA },
      },
    },
  }
})

answer(contract.CarregaDadosIncluir, (_, caller) => {
  const { unit } = inView(caller)
  return { CodigoUorg: unit?.code, SiglaUorg: unit?.acronym }
})
/** A unit is one agency's, and so are those who work in it. */
const mayCome = ({ link }: Member, leader: Link | undefined) =>
  link.status === 'Ativo' && link.agency === leader?.agency && unitIn(link) !== undefined
/** Nobody is found by half a number. */
answer(contract.BuscarServidor, ({ Cpf, Matricula, CodigoUorg }, caller) => {
  const [cpf, number] = [digitsOf(Cpf), digitsOf(Matricula)]
  const found = everybody
    .flatMap(person => person.links.map(link => ({ person, link })))
    .filter(member => mayCome(member, caller.link))
    .filter(({ person, link }) =>
      cpf ? person.cpf === cpf : number.length >= 7 && link.registration.endsWith(number),
    )
  if (!found.length) refuse('Não encontramos nenhum servidor ativo do seu órgão com este número. Confira-o.')
  const missing = found.filter(
    ({ person, link }) => person !== caller.person && link.unit.code !== CodigoUorg,
  )
  if (!missing.length) refuse(`${nameOf(found[0]!.person)} já faz parte desta equipe.`)
  return {
    Servidores: missing.map(({ person, link }) => ({
      Nome: nameOf(person),
      Matricula: link.registration,
      SiglaUorg: link.unit.acronym,
      Cargo: link.post,
    })),
  }
})

const linkWith = (registration: string) => holderOf(registration)?.link
/** Whoever belongs to no unit any more waits there for another one. */
const unplaced = () => unit('SE').code

rulesFor(KIND, {
  filed({ metadata, link: registration }: Request, person: Person) {
    const link = person.links.find(link => link.registration === registration)
    const corrected = getValorItem(metadata, UNIDADE)
    if (!unitsLedBy(link).some(({ code }) => code === corrected)) refuse('Você não chefia esta unidade.')
    const team = teamOf({ person, link })
    const isMember = ({ Matricula }: { Matricula: string }) =>
      team.some(({ link }) => link.registration === Matricula)
    const leaving = readRows(metadata, exclusoes)
    const coming = readRows(metadata, inclusoes)
    const changed = readRows(metadata, alteracoes)
    if (!leaving.length && !coming.length && !changed.length) refuse('Escolha ao menos uma pessoa.')
    const stranger = [...leaving, ...changed].find(row => !isMember(row))
    if (stranger) refuse(`${stranger.Nome} não faz parte da sua equipe.`)
    // They may come from another unit of the same leader.
    const present = coming.find(({ Matricula }) => linkWith(Matricula)?.unit.code === corrected)
    if (present) refuse(`${present.Nome} já faz parte desta equipe.`)
    const foreign = coming.find(({ Matricula }) => {
      const holder = holderOf(Matricula)
      return !holder || holder.person === person || !mayCome(holder, link)
    })
    if (foreign) refuse(`${foreign.Nome} não é servidor ativo do seu órgão.`)
    const untold = [...leaving, ...coming].find(({ Justificativa }) => !Justificativa.trim())
    if (untold) refuse(`Escreva a justificativa para ${untold.Nome}.`)
    for (const { Nome, Indicador, Modalidade } of changed) modalityOf(Nome, Indicador, Number(Modalidade))
  },
  granted({ metadata, cpf }) {
    const corrected = getValorItem(metadata, UNIDADE)
    const left = units.filter(({ code }) => code === corrected).flatMap(withThoseBelow)
    for (const { Matricula } of readRows(metadata, exclusoes)) {
      const member = holderOf(Matricula)!
      // Whoever has come to another unit meanwhile stays there.
      if (left.includes(member.link.unit)) moveTo(unplaced(), member, cpf)
    }
    for (const { Matricula } of readRows(metadata, inclusoes)) moveTo(corrected, holderOf(Matricula)!, cpf)
    for (const { Matricula, Indicador, Modalidade } of readRows(metadata, alteracoes))
      participate(linkWith(Matricula)!, Indicador === 'S' ? Number(Modalidade) : 0)
  },
})
