import {
  CancelarInscricao,
  GetListaGrupos,
  GetListaInscricoes,
  GetListaOrgao,
  GetListaUF2,
  GetTemasInteresse,
  GetUnidadeGestoraFetch,
  InfosUsuario,
  InscricaoDetalhada,
  ListarAreasSaude,
  ListarMotivosInscricao2,
  PostPromocaoSaudeInscricoes,
  ReativarInscricao,
} from '../../../src/areas/occupational/programmes/contract.ts'
import { GetPromocaoSaudeInscricaoDetalheResponseRec } from '../../../src/areas/occupational/programmes/records.ts'
import { AgenciaRec } from '../../../src/records/people/bank.ts'
import type { ContatoRec } from '../../../src/records/requests/lookups.ts'
import { managingUnitOf } from '../../people/managing-unit.ts'
import { agencies, byName, type Link } from '../../people/people.ts'
import { registrationOf } from '../../people/registration.ts'
import { states } from '../../places/data.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection, type Kept, seed } from '../../runtime/store.ts'
import { areas, groupsNow, reasons, themes } from './programmes.ts'

interface Enrolment {
  group: number
  reason: number
  contact: ContatoRec
  cancelled?: boolean
}
/** By registration. */
const enrolments = collection<Enrolment>('inscricao-saude', 8400)
seed('inscricoes-saude', () => {
  enrolments.add(byName('Marina')!.links[0]!.registration, {
    group: groupsNow()[0]!.Grupo.Codigo,
    reason: 1,
    contact: { Ddd: 61, Telefone: 987654321 },
  })
})

const groupOf = (code: number) =>
  groupsNow().find(({ Grupo }) => Grupo.Codigo === code) ?? refuse('Este grupo não existe mais.')
const isOpen = (group: ReturnType<typeof groupOf>) => group.Grupo.DataFinalInscricao >= today()
const enrolmentOf = (link: Link | undefined, code: number) =>
  enrolments.get(link!.registration, code) ?? refuse('Esta inscrição não está entre as suas.')

const yes = (may: boolean) => (may ? 'S' : 'N')
const rightsOf = ({ cancelled, group }: Enrolment) => ({
  PodeCancelar: yes(!cancelled),
  PodeReativar: yes(Boolean(cancelled) && isOpen(groupOf(group))),
})
const stateOf = ({ cancelled }: Enrolment) =>
  cancelled ? { Codigo: 'CANCELADA', Descricao: 'Cancelada' } : { Codigo: 'ATIVA', Descricao: 'Confirmada' }

answer(GetListaInscricoes, (_, { link }) => ({
  Inscricoes: enrolments
    .of(link!.registration)
    .reverse()
    .map(enrolment => {
      const { Programa, Grupo } = groupOf(enrolment.group)
      return { Codigo: enrolment.id, Programa, Grupo, Situacao: stateOf(enrolment), ...rightsOf(enrolment) }
    }),
}))
function change(link: Link | undefined, enrolment: Kept<Enrolment>, cancelled: boolean) {
  enrolments.change(link!.registration, { ...enrolment, cancelled })
  return {}
}
answer(CancelarInscricao, ({ Codigo }, { link }) => change(link, enrolmentOf(link, Codigo), true))
answer(ReativarInscricao, ({ Codigo }, { link }) => {
  const enrolment = enrolmentOf(link, Codigo)
  if (!isOpen(groupOf(enrolment.group))) refuse('As inscrições deste grupo terminaram.')
  return change(link, enrolment, false)
})

const asList = (names: string[]) => names.map((Nome, at) => AgenciaRec({ Codigo: String(at + 1), Nome }))
answer(GetListaOrgao, () => ({
  ListaOrgaos: [
    { Codigo: '', Nome: 'Todos os órgãos' },
    ...Object.values(agencies).map(({ code, name }) => ({ Codigo: code, Nome: name })),
  ],
}))
answer(GetTemasInteresse, () => ({ ListaDeTemas: asList(themes) }))
answer(ListarAreasSaude, () => ({ ListaDeAreas: asList(areas) }))
answer(ListarMotivosInscricao2, () => ({ Response: asList(reasons) }))
answer(GetListaUF2, () => ({
  ListaUF: states.map(({ acronym, name, code }) => ({ Sigla: acronym, Nome: name, CodigoIBGE: code })),
}))
answer(GetUnidadeGestoraFetch, (_, { link }) => ({ UnidadeGestoraFetch: managingUnitOf(link!) }))

answer(GetListaGrupos, ({ Filtro: { Orgao, Uf, Tema, Area, UnidadeGestora } }, { link }) => ({
  ListaGrupos: groupsNow()
    .filter(
      ({ agency, state, theme, area, own }) =>
        (!Orgao || Orgao === agency.code) &&
        (!Uf || Uf === state) &&
        (!Tema || Tema === String(theme + 1)) &&
        (!Area || Area === String(area + 1)) &&
        (UnidadeGestora !== 'S' || (own && agency.code === link?.agency.code)),
    )
    .map(({ Grupo, Programa }) => ({ ...Grupo, Programa })),
}))

answer(InscricaoDetalhada, ({ id, TelaOrigemChamada }, { link }) => {
  const all = enrolments.of(link!.registration)
  const enrolment =
    TelaOrigemChamada === 'PromocaoSaudeT1' ? enrolmentOf(link, id) : all.find(({ group }) => group === id)
  const { Programa, Grupo } = groupOf(enrolment?.group ?? id)
  const FatorRH = enrolment && {
    Codigo: String(enrolment.id),
    Descricao: stateOf(enrolment).Descricao,
    ...rightsOf(enrolment),
  }
  const Contato = enrolment?.contact
  return { Response: GetPromocaoSaudeInscricaoDetalheResponseRec({ Programa, Grupo, FatorRH, Contato }) }
})
answer(InfosUsuario, (_, { person, link }) => ({ Response: registrationOf(person, link).ServidorFetch }))
answer(PostPromocaoSaudeInscricoes, ({ Request }, { link }) => {
  const { CodigoGrupoAtividade: group, CodigoMotivoParticipacao: reason, Contato: contact } = Request
  if (!isOpen(groupOf(group))) refuse('As inscrições deste grupo terminaram.')
  if (!reasons[reason - 1]) refuse('Escolha por que você quer participar.')
  if (!contact.Telefone) refuse('Informe um telefone para contato.')
  const known = enrolments.of(link!.registration).find(other => other.group === group)
  if (known?.cancelled) refuse('Você cancelou a inscrição neste grupo. Reative em “Minhas inscrições”.')
  // Whom the first reply never reached is enrolled all the same, and once.
  if (known) enrolments.change(link!.registration, { ...known, reason, contact })
  else enrolments.add(link!.registration, { group, reason, contact })
  return {}
})
