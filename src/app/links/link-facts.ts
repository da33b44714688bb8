import { ClientFields } from '../../records/client.ts'
import { LocalChefe } from '../../records/local/leader.ts'
import { toGrMatricula } from '../../records/people/identity.ts'
import { VinculoItemRec } from '../../records/people/links.ts'
import { added, moduleAction, type Outputs } from '../../runtime/contract.ts'
import { exact, type FieldsValue, list, Text, type Value } from '../../runtime/record.ts'
import type { LoginMirtalV2 } from '../session/contract.ts'
import { FACTS } from './facts.ts'

const pick = <F extends object, K extends keyof F>(fields: F, names: readonly K[]) =>
  Object.fromEntries(names.map(name => [name, fields[name]])) as Pick<F, K>

/** What the app knows of the employment link in use, each in the client variable of its name. */
export const VinculoEmUsoRec = exact(pick(ClientFields, FACTS))
export type VinculoEmUsoRec = Value<typeof VinculoEmUsoRec>

/** In a message's way to a screen, the registration that comes into use with it. */
export const VINCULO = 'vinculo'

/** Under this name the device keeps what it knows of each link. */
export const STORED = 'Vinculos'

/**
 * Makes a registration the one in use for this session, and tells all that depends on links: what the client variables
 * hold under each of them, the links themselves, and the units that the person heads.
 */
export const UsarVinculo = added(
  moduleAction(
    'UsarVinculo',
    { GrMatricula: Text },
    { Variaveis: list(VinculoEmUsoRec), Vinculos: list(VinculoItemRec), Chefias: list(LocalChefe.Rec) },
  ),
  async () => (await import('./from-links.ts')).fromKnownLinks(),
)

/** The client variables that a sign-in fills. */
export function variablesOf({
  Retorno: { TokenJWT, Vinculos, UrlConfiabilidade, ...own },
  UsuarioExterno,
  ExServidor,
}: Outputs<typeof LoginMirtalV2>): Partial<FieldsValue<typeof ClientFields>> {
  const link = Vinculos.find(vinculo => toGrMatricula(vinculo) === own.UserGrMatricula)
  return {
    // First of all: without a session nothing is kept.
    TokenJWT,
    ...own,
    UsuarioExterno,
    IsExServidor: ExServidor,
    // Retired people and interns have a servant's data; only a pension has none.
    IsServidor: Boolean(link) && !own.IsPensionista,
    IsVinculoAtivo: link?.Ativo ?? false,
  }
}
