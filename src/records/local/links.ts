import { table, transaction } from '../../runtime/database.ts'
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

/** The link that each person chose last. It stays when they sign out, so that they find it again. */
export const UltimoVinculoSelecionado = table(
  'UltimoVinculoSelecionado',
  { Id: LongInteger, Cpf: Text, GrMatricula: Text },
  { keep: true },
)
export type UltimoVinculoSelecionadoRec = Value<typeof UltimoVinculoSelecionado.Rec>

export const TextVinculoLocalRecord = exact({ OrgaoMatricula: Text, VinculoLocal: VinculoLocal.Rec })
export type TextVinculoLocalRecord = Value<typeof TextVinculoLocalRecord>

export const carregarVinculosLocal = ({ Vinculos }: Pick<PessoaRestRec, 'Vinculos'>) =>
  transaction(async within => {
    await VinculoLocal.deleteAll(within)
    const rows = Vinculos.map(vinculo => ({ ...vinculo, GrMatricula: toGrMatricula(vinculo) }))
    await VinculoLocal.insertAll(rows, within)
  })

/** The links to choose from, each with its agency and registration as people read them. */
export const getVinculos = async (): Promise<TextVinculoLocalRecord[]> =>
  (await VinculoLocal.query({ limit: 50 })).map(vinculo => ({
    OrgaoMatricula: `${vinculo.SiglaOrgao} ${vinculo.GrMatricula.slice(5)}`,
    VinculoLocal: vinculo,
  }))
