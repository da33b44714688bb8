import { onMounted } from 'vue'
import { client } from '../../app/client.ts'
import { requireConsent } from '../../app/consent/consent.ts'
import type { Screen } from '../../runtime/contract.ts'
import { open } from '../../runtime/navigation.ts'

let wanted = ''
/** The way from a menu to a form that takes the person's consent. The terms lead back to the menu, which then goes on. */
export function useAuthorising(form: Screen) {
  async function authorise() {
    wanted = form.name
    if (!requireConsent('consignacoes')) return
    wanted = ''
    await open(form)
  }
  onMounted(() => {
    const comesBack = wanted === form.name
    wanted = ''
    if (comesBack && client.IsAceitouConsignacoes) return authorise()
  })
  return authorise
}
