import { showMessage } from '../../runtime/feedback.ts'
import { client } from '../client.ts'
import { knownLinks, loadLinks } from '../links/links.ts'
import { switchLink } from '../links/use.ts'

/** What a load brings must show before the step fills in what else is known: only another link may be waited for. */
export const isOther = (link: string) => link !== '' && link !== client.UserGrMatricula

/** Nobody goes on with a request under the name of another link: its own comes into use first, and the step begins anew. */
export async function beginsAnew(link: string, load: { status: string; fetched: boolean }) {
  if (!isOther(link)) return false
  Object.assign(load, { status: 'loading', fetched: false })
  await loadLinks()
  const own = knownLinks.value.find(({ VinculoLocal }) => VinculoLocal.GrMatricula === link)
  if (own) {
    await switchLink(link)
    showMessage(`Esta solicitação é do vínculo ${own.OrgaoMatricula}, que agora está em uso.`, 'Info')
  } else Object.assign(load, { status: 'done', fetched: true })
  return Boolean(own)
}
