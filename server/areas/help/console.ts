import * as contract from '../../../src/areas/help/console/contract.ts'
import { ownerOf } from '../../people/colleagues.ts'
import { authorisedDevices, everyAuthorisedDevice, revokeDevices, sessionRows } from '../../people/devices.ts'
import { hasLeft } from '../../people/last-day.ts'
import { byCpf, byName, type Person, people } from '../../people/people.ts'
import { forSupport } from '../../people/support.ts'
import { taxpayerNamed, taxpayers } from '../../people/taxpayers.ts'
import { answeredBy, answersOf, answerTerms } from '../../people/terms.ts'
import { openCycle, validations } from '../../people/validation.ts'
import { answer, page, refuse } from '../../runtime/answer.ts'
import { inDays } from '../../runtime/clock.ts'
import { lastArrivalOf, sessionsOf } from '../../runtime/sessions.ts'
import { seed } from '../../runtime/store.ts'

forSupport('UsuariosTermoUso', 'UsuariosTermoUsoV2', 'ConsultaAcessos')
forSupport('GerenciarDispositivo')
forSupport('ValidacaoCadTeste')

/** A CPF as the staff typed it. */
const digitsOf = (cpf: string) => cpf.replace(/\D/g, '')

const kinds = { AceiteMobile: 'phone', AceiteSomenteWeb: 'browser', RecusaMobile: 'refused' } as const
for (const name of Object.keys(kinds) as (keyof typeof kinds)[]) {
  const { Total, CPFs } = contract.totais[name]
  answer(Total, () => ({ Total: answeredBy(taxpayers, kinds[name]).length }))
  answer(CPFs, () => ({ CPFLista: answeredBy(taxpayers, kinds[name]).map(({ cpf }) => ({ cpf })) }))
}
answer(contract.TextToBinaryData, ({ Text, Encoding }) => {
  if (!/^utf-?8$/i.test(Encoding)) refuse('Esta codificação não está disponível.')
  return { BinaryData: Buffer.from(Text).toString('base64') }
})

/** Whoever has left has the account of a servant and one of an outsider. */
function accountsOf(person: Person) {
  const answers = answersOf(person)
  const own = {
    Id: people.indexOf(person) + 1,
    Name: person.name,
    Username: person.cpf,
    Creation: answers[0]?.at ?? lastArrivalOf(person),
    LastLogin: lastArrivalOf(person) || (answers.at(-1)?.at ?? ''),
  }
  const former = { ...own, Id: own.Id + 1000, Username: `servidor.${person.cpf}`, LastLogin: '' }
  return person.formerServant ? [own, former] : [own]
}
answer(contract.GetUserByCPF, ({ cpf }) => {
  const person = byCpf(digitsOf(cpf))
  return { Users: person ? accountsOf(person) : [] }
})
answer(contract.GetUsers, inputs => page(people.flatMap(accountsOf), inputs))

answer(contract.GetSessaoAtivaDispositivoByCPF, ({ CPF }) => {
  const person = byCpf(digitsOf(CPF)) ?? refuse('Ninguém com este CPF usa o aplicativo.')
  return { SessaAtivaLista: [...sessionRows(person, true), ...sessionRows(person, false)] }
})
answer(contract.GetAcessos, inputs =>
  page(
    people
      .flatMap(person => sessionsOf(person).map(session => ({ person, session })))
      .sort((one, other) => other.session.start.localeCompare(one.session.start))
      .map(({ person, session: { registration, start, device } }) => ({
        Nome: person.name,
        CPF: person.cpf,
        GrMatricula: registration,
        Inicio: start,
        Canal: device.isApp ? 'Aplicativo' : 'Navegador',
        Dispositivo: device.model || device.browser,
        Sistema: device.system,
      })),
    inputs,
  ),
)

answer(contract.ListaDispositivosAutorizadosPorCpf, ({ Cpf }) => {
  const person = byCpf(digitsOf(Cpf))
  return { listaAutorizacaoDispositivoStr: person ? authorisedDevices(person) : [] }
})
answer(contract.DesautorizarDispositivo, ({ idDispositivo }) => {
  const found = everyAuthorisedDevice(people).find(({ device }) => device.Id === idDispositivo)
  // One that the person has removed meanwhile is as gone as was asked for.
  if (found) revokeDevices(found.person, [found.device])
  return {}
})

/** What the open validation keeps of registrations. Those of former ones tell who was late, and are nobody's to delete. */
const controls = () =>
  validations
    .owned()
    .filter(([, { cycle }]) => cycle === openCycle()?.id)
    .map(([registration, { id, step, later }]) => ({
      Id: id,
      CPF: ownerOf(registration)?.cpf ?? '',
      GrMatricula: registration,
      PassoAtual: step,
      DataUltimoContinuarDepois: later,
    }))
type Control = ReturnType<typeof controls>[number]
const asRow = (control: Control) => ({ ControleValidacaoCadastral: control })
/** Nobody validates a link that has ended, or that there never was. */
function isInvalid({ GrMatricula }: Control) {
  const link = ownerOf(GrMatricula)?.links.find(({ registration }) => registration === GrMatricula)
  return !link || hasLeft(link)
}

for (const query of [
  contract.GetControleValidacaoCadastralsByCPF,
  contract.GetControleValidacaoCadastralsByCPFGeral,
])
  answer(query, ({ cpf, ...rows }) => {
    const digits = digitsOf(cpf)
    return page(
      controls()
        .filter(({ CPF }) => digits && CPF === digits)
        .map(asRow),
      rows,
    )
  })
answer(contract.GetControleValidacaoCadastralsInvalido, inputs =>
  page(controls().filter(isInvalid).map(asRow), inputs),
)
answer(contract.DeleteControleValidacaoCadastralLoop, ({ ControleValidacaoCadastral }) => {
  const present = controls()
  for (const { Id, GrMatricula } of ControleValidacaoCadastral)
    if (present.some(control => control.Id === Id && control.GrMatricula === GrMatricula))
      validations.delete(Id)
  return {}
})

seed('console de suporte', () => {
  const cycle = openCycle()!.id
  const later = `${inDays(-9)}T16:42:00`
  for (const registration of [byName('João')!.links[0]!.registration, '170000990017'])
    validations.add(registration, { cycle, step: 2, later, concluded: '' })
  // Somebody who was offered the terms on a phone, and never came back.
  answerTerms(taxpayerNamed('Eduardo'), { agreed: false, web: false, at: `${inDays(-40)}T20:11:05` })
})
