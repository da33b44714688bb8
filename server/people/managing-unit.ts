import { GetUnidadeGestoraResponseRec } from '../../src/records/people/units.ts'
import { phone } from './cadastro.ts'
import { type Link, unit } from './people.ts'

/** Every agency has one of its own, under the same name. */
const managing = unit('CGGP')

/** The unit that looks after the people of a link, with its phone and e-mail. */
export const managingUnitOf = ({ agency }: Link) =>
  GetUnidadeGestoraResponseRec({
    Codigo: managing.code,
    Sigla: managing.acronym,
    Nome: managing.name,
    Orgao: agency.name,
    Telefone: phone('61', `3${agency.code}00`).Formatado,
    Email: `gestaodepessoas.${agency.acronym.toLowerCase()}@exemplo.gov.br`,
  })
