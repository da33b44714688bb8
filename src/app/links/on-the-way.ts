import { Fault, GONE } from '../../runtime/faults.ts'
import { comes, router } from '../../runtime/navigation.ts'
import { choosesLink } from '../../runtime/variables.ts'
import { client } from '../client.ts'
import { announce } from '../page/accessibility.ts'
import { knownLinks, loadLinks } from './links.ts'
import { switchLink } from './use.ts'

/**
 * Has one of the person's links come into use for the screen that opens next. Whoever has gone elsewhere by then is not led
 * away from there, and keeps their link.
 */
export async function useLinkAhead(GrMatricula: string) {
  if (GrMatricula === client.UserGrMatricula) return
  const { currentRoute } = router
  const before = currentRoute.value
  const isHere = () => currentRoute.value === before
  comes(true)
  try {
    await loadLinks()
    const link = knownLinks.value.find(({ VinculoLocal }) => VinculoLocal.GrMatricula === GrMatricula)
    if (link && isHere()) {
      const choice = switchLink(GrMatricula, isHere)
      choosesLink(choice)
      await choice
    }
    if (!isHere()) throw new Fault('', GONE)
    if (link) announce(`Vínculo em uso: ${link.OrgaoMatricula}`)
  } finally {
    if (isHere()) comes(false)
  }
}
