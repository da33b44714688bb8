import { VinculoEmUsoRec } from '../../src/app/links/link-facts.ts'
import { LocalChefe } from '../../src/records/local/leader.ts'
import { VinculoItemRec } from '../../src/records/people/links.ts'
import { nameOf } from '../people/cadastro.ts'
import { type Link, type Person, unit } from '../people/people.ts'

type Source = (person: Person, link?: Link) => Partial<VinculoEmUsoRec>
const ofLink: Source = (_, link) =>
  link
    ? {
        UserGrMatricula: link.registration,
        IsServidor: link.status !== 'Pensionista',
        IsPensionista: link.status === 'Pensionista',
        IsServidorAposentado: link.status === 'Aposentado',
        IsEstagiario: link.status === 'Estagiário',
        IsVinculoAtivo: link.active,
        CodigoOrgao: link.agency.code,
        nomeOrgao: link.agency.name,
        codUorgExercicio: link.unit.code,
        siglaUorgExercicio: link.unit.acronym,
      }
    : {}

const sources: Source[] = [person => ({ UserNomeCompleto: nameOf(person) }), ofLink]
/** An area tells what it knows of a person under a link, such as consents, inconsistencies or exams. */
export const facts = (source: Source) => sources.push(source)

export const variaveis = (person: Person, link?: Link) =>
  VinculoEmUsoRec(Object.assign({}, ...sources.map(source => source(person, link))))

export const vinculos = (person: Person) =>
  person.links.map(({ registration, agency, unit, post, role, status, active }) =>
    VinculoItemRec({
      Matricula: Number(registration.slice(5)),
      Orgao: Number(agency.code),
      SiglaOrgao: agency.acronym,
      NomeOrgao: agency.name,
      Cargo: post,
      Funcao: role,
      CodigoUorg: unit.code,
      SiglaUorg: unit.acronym,
      Situacao: status,
      Ativo: active,
    }),
  )

/** The unit that pays everybody. */
const paying = unit('COPAG')
export const chefias = (person: Person) =>
  person.links.flatMap(({ registration, agency, heads }) =>
    heads.map(({ code, acronym, name }) =>
      LocalChefe.Rec({
        GrMatricula: registration,
        CodigoOrgao: agency.code,
        CodigoUorg: code,
        SiglaUorg: acronym,
        NomeUorg: name,
        Chefe: true,
        CodigoUpag: paying.code,
        SiglaUpag: paying.acronym,
        NomeUpag: paying.name,
      }),
    ),
  )
