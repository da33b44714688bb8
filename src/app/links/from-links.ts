import { plain } from '../../kit/search.ts'
import { lerVariavel } from '../../records/local/app.ts'
import { getVinculos, type TextVinculoLocalRecord, type VinculoLocalRec } from '../../records/local/links.ts'
import { fromJson, list } from '../../runtime/record.ts'
import { client } from '../client.ts'
import { LINKS } from './first.ts'
import { STORED, VinculoEmUsoRec } from './link-facts.ts'
import { knownLinks } from './links.ts'

/** What hangs on a link, as the link itself tells it. */
const factsOf = ({ GrMatricula, Situacao, ...vinculo }: VinculoLocalRec) => ({
  UserGrMatricula: GrMatricula,
  IsServidor: plain(Situacao) !== 'pensionista',
  IsPensionista: plain(Situacao) === 'pensionista',
  IsServidorAposentado: plain(Situacao) === 'aposentado',
  IsEstagiario: plain(Situacao) === 'estagiario',
  IsVinculoAtivo: vinculo.Ativo,
  CodigoOrgao: String(vinculo.Orgao).padStart(5, '0'),
  nomeOrgao: vinculo.NomeOrgao,
  codUorgExercicio: vinculo.CodigoUorg,
  siglaUorgExercicio: vinculo.SiglaUorg,
})

/**
 * The same as `UsarVinculo` tells, from the links that came with the sign-in. All else that the app knows of the person holds
 * under any of them, and whether there is something to validate tells the validation itself.
 */
export async function fromKnownLinks() {
  const atSignIn = (): TextVinculoLocalRecord[] => JSON.parse(localStorage.getItem(LINKS) ?? '[]')
  const known = [knownLinks.value, await getVinculos().catch(() => []), atSignIn()].find(
    ({ length }) => length,
  )
  const Vinculos = (known ?? []).map(({ VinculoLocal }) => VinculoLocal)
  const others = Vinculos.filter(({ GrMatricula }) => GrMatricula !== client.UserGrMatricula)
  const ValidCadastralServidorHabilitado = Boolean(client.UserGrMatricula)
  // Whether a link has been validated is known where it was in use.
  const before = fromJson(list(VinculoEmUsoRec), await lerVariavel(STORED))
  const isRegular = ({ GrMatricula }: VinculoLocalRec) =>
    before.some(link => link.UserGrMatricula === GrMatricula && link.ValidCadastralServidorRegular)
  const Variaveis = [
    {},
    ...others.map(link => ({ ...factsOf(link), ValidCadastralServidorRegular: isRegular(link) })),
  ].map(own => VinculoEmUsoRec({ ...client, ValidCadastralServidorHabilitado, ...own }))
  return { Variaveis, Vinculos }
}
