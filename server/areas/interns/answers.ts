import * as contract from '../../../src/areas/interns/contract.ts'
import { GetEstagiarioResponseRec } from '../../../src/areas/interns/records.ts'
import { nameOf } from '../../people/cadastro.ts'
import { colleagues } from '../../people/colleagues.ts'
import { lastDayOf } from '../../people/last-day.ts'
import { type Link, type Person, people } from '../../people/people.ts'
import { answer } from '../../runtime/answer.ts'
import { changeRecess, nextRecess, periodsOf, totalsOf } from './recess.ts'
import { linkOf } from './who.ts'

/** Who heads the nearest unit above the intern. */
function supervisorOf({ agency, unit }: Link) {
  const heads = [...people, ...colleagues].flatMap(person =>
    person.links
      .filter(link => link.agency === agency)
      .flatMap(({ heads }) => heads.map(({ code }) => ({ code, name: nameOf(person) }))),
  )
  return (
    (heads.find(({ code }) => code === unit.code) ?? heads.find(({ code }) => code === unit.parent))?.name ??
    ''
  )
}

const internOf = (person: Person, link: Link) =>
  GetEstagiarioResponseRec({
    Nome: nameOf(person),
    Matricula: link.registration.slice(5),
    Orgao: link.agency.name,
    Unidade: link.unit.name,
    Supervisor: supervisorOf(link),
    InstituicaoEnsino: 'Universidade Federal do Planalto',
    Curso: 'Gestão Pública',
    DataInicio: link.since,
    DataDesligamento: lastDayOf(link),
  })

answer(contract.CarregarEstagio, (_, caller) => ({
  ResponseEstagiario: internOf(caller.person, linkOf(caller)),
  ResponseEstatisticas: totalsOf(linkOf(caller)),
  ProximoRecesso: nextRecess(linkOf(caller)),
}))
answer(contract.CarregarRecessos, (_, caller) => ({
  ResponseEstagiario: internOf(caller.person, linkOf(caller)),
  ResponseEstatisticas: totalsOf(linkOf(caller)),
  ResponsePeriodosAquisitivos: periodsOf(linkOf(caller)),
}))
answer(contract.PostEstagiarioSolicitacaoRecesso, ({ Request }, caller) => ({
  Response: { Mensagem: changeRecess(linkOf(caller), Request) },
}))
