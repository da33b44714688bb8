import { expect, test } from 'vitest'
import { CORRECAO } from '../../src/app/people/other-data/fields.ts'
import { setValorItem } from '../../src/records/requests/metadata.ts'
import { PostGravaRequerimentoRequestRec } from '../../src/records/requests/request.ts'
import { addDocument } from '../filing/documents.ts'
import { fileRequest, requestsOf, saveRequest, updateRequest } from '../filing/store.ts'
import { inDays, setToday } from '../runtime/clock.ts'
import { cadastroOf } from './cadastro.ts'
import './corrections.ts'
import { linkFactsOf } from './link-facts.ts'
import { byName, type Link, type Person } from './people.ts'

const paulo = byName('Paulo')!
const [link] = paulo.links
const file = (values: Record<string, string>, ...documents: string[]) =>
  fileFor(paulo, link!, values, ...documents)
function fileFor(person: Person, link: Link, values: Record<string, string>, ...documents: string[]) {
  const metadata = Object.entries(values).reduce(
    (all, [code, value]) => setValorItem(all, code, value),
    [] as ReturnType<typeof setValorItem>,
  )
  const draft = saveRequest(
    person,
    link,
    PostGravaRequerimentoRequestRec({
      requerimentoGravarRestDTO: {
        CodigoRequerimento: 0,
        CodigoTemplateGed: CORRECAO,
        CodigoContexto: 'REQ',
        MetadadoRestDTO: metadata,
      },
    }),
  )
  const attachments = documents.map(type => ({
    type,
    document: addDocument(person.cpf, type, 'prova.pdf').id,
  }))
  return fileRequest(person, updateRequest(draft, { attachments }))
}
const decide = () => {
  setToday(inDays(1))
  return requestsOf(paulo)[0]!.state
}
const unit = { QXCCUNI: '000120', QXCCUNIN: 'Coordenação-Geral de Gestão de Pessoas' }

test('a correction needs its proof, and no second one is taken while it is under analysis', () => {
  expect(() => file({})).toThrow('Escolha ao menos um dado')
  expect(() => file({ QXCCESC: '06', QXCCESCN: 'Ensino médio completo' })).toThrow('Anexe o documento')
  file({ ...unit, QXCCDTING: '01/03/2010' }, 'QXDOCDTING')
  expect(() => file({ QXCCNOMSOC: 'Paula' })).toThrow('em análise')
})

test('nobody asks for another manager who has retired', () => {
  const antonio = byName('Antônio')!
  const manager = { QXCCCHE: link!.registration, QXCCCHEN: 'Paulo' }
  expect(() => fileFor(antonio, antonio.links[0]!, manager)).toThrow('em atividade')
})

test('granted, a value stands in the record or with the link; refused, nothing changes', () => {
  expect(linkFactsOf(link!).since).toBe('2010-07-19')
  expect(decide()).toBe('DEFERIDO')
  expect(linkFactsOf(link!)).toMatchObject({ since: '2010-03-01', unit: '000120' })
  expect([link!.since, link!.unit.acronym]).toEqual(['2010-03-01', 'CGGP'])

  const names = ['Ana', 'Bia', 'Eva'].map(name => {
    file({ QXCCNOMSOC: name })
    return [decide(), cadastroOf(paulo).NomeSocial]
  })
  expect(names).toEqual([
    ['DEVOLVIDO', ''],
    ['DEFERIDO', 'Bia'],
    ['INDEFERIDO', 'Bia'],
  ])
})

test('what is a person’s waits under one link only, what is a link’s under each', () => {
  const marina = byName('Marina')!
  const [first, second] = marina.links
  const named = (name: string) => ({ QXCCNOMSOC: name, ...unit })
  fileFor(marina, first!, named('Mari'))
  expect(() => fileFor(marina, second!, named('Nina'))).toThrow('Nome social: já está em análise')
  expect(fileFor(marina, second!, unit).state).toBe('EM_ANALISE')
})
