import { type Transaction, table, transaction } from '../../runtime/database.ts'
import { exact, LongInteger, Text, type Value } from '../../runtime/record.ts'
import { toGrMatricula } from '../people/identity.ts'
import { type PessoaRestRec, VinculoItemRec } from '../people/links.ts'

/** The links of whoever is signed in. */
export const VinculoLocal = table('VinculoLocal', {
  Id: LongInteger,
  GrMatricula: Text,
  ...VinculoItemRec.fields,
})
export type VinculoLocalRec = Value<typeof VinculoLocal.Rec>

export const TextVinculoLocalRecord = exact({ OrgaoMatricula: Text, VinculoLocal: VinculoLocal.Rec })
export type TextVinculoLocalRecord = Value<typeof TextVinculoLocalRecord>

export type Links = Pick<PessoaRestRec, 'Vinculos'>
const rowsOf = ({ Vinculos }: Links) =>
  Vinculos.map(vinculo => VinculoLocal.Rec({ ...vinculo, GrMatricula: toGrMatricula(vinculo) }))

export async function guardarVinculos(person: Links, within: Transaction) {
  await VinculoLocal.deleteAll(within)
  await VinculoLocal.insertAll(rowsOf(person), within)
}
export const carregarVinculosLocal = (person: Links) => transaction(within => guardarVinculos(person, within))

const asChoices = (rows: VinculoLocalRec[]): TextVinculoLocalRecord[] =>
  rows.map(vinculo => ({
    OrgaoMatricula: `${vinculo.SiglaOrgao} ${vinculo.GrMatricula.slice(5)}`,
    VinculoLocal: vinculo,
  }))
/** The links to choose from, each with its agency and registration as people read them. */
export const choicesOf = (person: Links) => asChoices(rowsOf(person))
/** The links to choose from, as this device keeps them. */
export const getVinculos = async () => asChoices(await VinculoLocal.query({ limit: 50 }))
