import { earliestOf } from '../../../src/app/text/days.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import { ObitoRec } from '../../../src/areas/allowances/death/records.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../src/records/requests/request.ts'
import { requestsOf } from '../../filing/store.ts'
import { everybody, ownerOf } from '../../people/colleagues.ts'
import { dependants } from '../../people/family.ts'
import { agencies, byName, cpf, type Link, type Person, people, unit } from '../../people/people.ts'
import { seed } from '../../runtime/store.ts'

/** The kind of request by which people tell of a death. */
export const DEATH = 'QXCOMFAL'

const link = (
  agency: Link['agency'],
  number: string,
  acronym: string,
  post: string,
  since: string,
): Link => ({
  registration: agency.code + number,
  agency,
  unit: unit(acronym),
  post,
  role: '',
  status: 'Aposentado',
  active: false,
  since,
  heads: [],
})
/** Servants who have died before the story begins; nobody signs in as one of them. */
export const deceased = [
  {
    cpf: cpf('520194837'),
    name: 'Ricardo Gonçalves Prado',
    died: '2026-12-11',
    links: [
      link(agencies.ina, '0934410', 'SUREG-DF', 'Especialista em Recursos Hídricos', '1984-06-01'),
      link(agencies.ufp, '1120087', 'DEST', 'Professor do Magistério Superior', '1991-03-01'),
    ],
  },
  {
    cpf: cpf('531840276'),
    name: 'Iracema Nunes Barreto',
    died: '2026-05-30',
    funeralPaid: true,
    links: [link(agencies.map, '0311906', 'COCAD', 'Agente Administrativo', '1979-09-10')],
  },
  {
    // Helena's husband, from whom her pension comes.
    cpf: cpf('173205081'),
    name: 'Osvaldo Menezes Rocha',
    died: '2019-06-01',
    funeralPaid: true,
    links: [link(agencies.ina, '0417733', 'SUREG-DF', 'Agente Administrativo', '1981-04-01')],
  },
]
seed('falecidos', () => {
  const { cpf: own, name, birth } = byName('Letícia')!
  dependants.add(deceased[0]!.cpf, { cpf: own, name, birth, kinship: 'Filho(a)', benefits: [] })
})

export const servantOf = (cpf: string) => {
  const found = deceased.find(each => each.cpf === cpf) ?? everybody.find(each => each.cpf === cpf)
  return found?.links.length ? found : undefined
}
/** When a servant began, under the first of their links. */
export const entryOf = ({ links }: Pick<Person, 'links'>) => earliestOf(...links.map(({ since }) => since))
export const servantWith = (registration: string) =>
  deceased.find(({ links }) => links.some(each => each.registration === registration)) ??
  ownerOf(registration)

/** Whether a request is about this servant. */
export const tells = (metadata: ListaMetadadoRestDTOItemRec[], cpf: string) =>
  getValorItem(metadata, 'QXCPFFAL').replace(/\D/g, '') === cpf

/** A servant's death, as the administration knows it or somebody has told; a given request doesn't count. */
export function deathOf(cpf: string, except = 0) {
  const known = deceased.find(each => each.cpf === cpf)
  if (known) return ObitoRec({ Data: formatDate(known.died) })
  const told = people
    .flatMap(requestsOf)
    .find(
      ({ id, kind, state, metadata }) =>
        id !== except &&
        kind === DEATH &&
        !['RASCUNHO', 'CANCELADO', 'INDEFERIDO'].includes(state) &&
        tells(metadata, cpf),
    )
  if (!told) return
  const value = (code: string) => getValorItem(told.metadata, code)
  return ObitoRec({
    Data: value('DTOBITO'),
    Cartorio: value('QXCARTOBI'),
    Numero: value('QXNUMOBI'),
    NumeroLivro: value('QXLIVOBI'),
    NumeroFolha: value('QXFOLOBI'),
  })
}
