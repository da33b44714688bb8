import { promiseTimeout, useEventListener } from '@vueuse/core'
import { onScopeDispose, watch } from 'vue'
import { REFUSED } from '../../../runtime/contract.ts'
import { Fault, GONE } from '../../../runtime/faults.ts'
import { router, setSubject } from '../../../runtime/navigation.ts'
import { client } from '../../client.ts'
import type { Look } from './before-sending.ts'
import {
  codeOf,
  dropUnsaved,
  findUnsaved,
  hasBeenSent,
  isOnItsWay,
  keepUnsaved,
  renumber,
  saveDrafts,
  savedElsewhere,
  type Unsaved,
} from './unsaved.ts'

interface Typed {
  /** What was typed before the page loaded again, and has become the request in hand. */
  waiting: Unsaved | undefined
  /** A new request has a number of its own, until the server gives it a code. */
  own: number
  code(): number
  take(code: number): void
  /** All that the person can change. */
  said(): string
  /** A new request that says nothing isn't worth keeping. */
  isEmpty?(): boolean
  isSent(): boolean
  /** It is on its way to whoever decides on it. */
  isSending(): boolean
  /** Whether the person has changed a list: others may have added to it since it was read. */
  isListChanged(): boolean
  look(): Omit<Look, 'code'>
  texts(): Pick<Unsaved, 'kind' | 'record' | 'request' | 'says' | 'mantidos' | 'action'>
}

function noneIfRefused(fault: Error) {
  if (fault.name !== REFUSED) throw fault
  return 0
}

/** What a person types into a request: it waits on this device until the server has it, and is saved when they leave. */
export function useTypedRequest({
  waiting,
  own,
  code,
  take,
  said,
  isEmpty = () => false,
  isSent,
  isSending,
  isListChanged,
  look,
  texts,
}: Typed) {
  /** What it said before the person did anything here: what differs from it was typed, and the server lacks it. */
  let known: string | undefined
  useEventListener(
    document,
    ['pointerdown', 'keydown', 'input'],
    () => {
      known ??= said()
    },
    { capture: true },
  )
  const isUnsaved = () =>
    !isSent() && known !== undefined && known !== said() && Boolean(code() || !isEmpty())
  const key = () => code() || own
  const now = () => ({ ...look(), code: code() })
  const renew = async () => (await import('./before-sending.ts')).renew(now())

  /** Read now: who goes back has another address before this step hears of it. */
  const here = () => location.pathname + location.search
  let address = here()
  let kept: number | undefined
  /** How a new request was given to the server, as long as no answer has come. */
  let given = waiting?.given
  /** The next screen is on its way: what is typed until then is left, too. */
  let isGoing = false
  // Every change is kept at once: phones end the app behind their camera, and people reload.
  function keep(left = isGoing) {
    if (isSent() || !client.UserCPF) return
    const waits = texts()
    if (!isUnsaved()) return key() === kept && dropUnsaved(kept)
    if (!key()) {
      own = -Date.now()
      setSubject(own)
      address = here()
    }
    kept = key()
    keepUnsaved({
      ...waits,
      // What saves it on the way out has noted there that it is on its way.
      given: given ?? findUnsaved(key())?.given,
      key: key(),
      cpf: client.UserCPF,
      link: client.UserGrMatricula,
      address,
      isDraft: typed.isDraft,
      left,
    })
  }
  // A closed app leaves it to whichever page opens next; a page that loads again takes it back.
  useEventListener('pagehide', () => isUnsaved() && keep(true))
  /** What it said when it was taken up: another tab may still show the same, and save it. */
  let takenUp = ''
  function takeUp(item: Unsaved) {
    known = ''
    takenUp = said()
    kept = item.key
    if (item.left) keepUnsaved({ ...item, left: false })
  }
  if (waiting) takeUp(waiting)
  /** The server has had this text from elsewhere: kept under its former number, it would become a second draft. */
  function isSaved(text: string, left = false) {
    const its = codeOf(own)
    if (!code() && its) {
      take(its)
      setSubject(its)
      dropUnsaved(own)
      own = 0
      given = undefined
    }
    known = text
    keep(left)
  }
  watch(savedElsewhere, () => !isGoing && !code() && codeOf(own) && isSaved(takenUp))
  /** What it said when the person was about to send it. */
  let looked = ''
  /** What it said when it was last sent: the answer may have got lost. */
  let tried = ''
  /** It may have arrived all the same: what was changed since goes into the same one, not into another. */
  async function findLost() {
    if (code() || !given) return
    const { findArrived } = await import('./before-sending.ts')
    const found = await findArrived(given)
    given = undefined
    if (!found) return
    dropUnsaved(own)
    renumber(own || found, found)
    take(found)
  }

  /** What Next has given to the server and has no answer to yet. */
  let handing: Promise<unknown> | undefined
  let leaves = false
  let gone = false
  /** Nobody who leaves waits long for it. */
  const shortly = (what: unknown) => Promise.race([what, promiseTimeout(3000)]).catch(() => {})
  // Who goes back instead of on finds what they typed as a draft, or where it can't be saved, on this device.
  const forget = router.beforeEach(async () => {
    // The step before would let them change what is being sent.
    if (isSending()) return false
    leaves = true
    await shortly(handing)
    leaves = false
    if (!isUnsaved()) return
    if (!handing && code() && isListChanged()) await shortly(renew())
    isGoing = true
    keep()
    const leaving = said()
    // The next screen may take long to come, and the page may close before.
    const saved = saveDrafts(item => item.key === key()).then(isThere => {
      // An earlier text may have arrived, and this one not.
      if (isThere && !gone && !findUnsaved(key())) isSaved(leaving, true)
      isGoing = false
    })
    // A new draft is to stand in the list that opens next.
    if (!code() && !handing) await shortly(saved)
  })
  onScopeDispose(() => {
    gone = true
    forget()
  })

  const typed = {
    /** What came back or was prepared changes only when the person goes on. */
    isDraft: waiting?.isDraft ?? true,
    isUnsaved,
    keep,
    /** What was typed before has become the request in hand. */
    takeUp,
    /** The server has all that stands here. */
    isKnown() {
      known = undefined
    },
    /** Before it is sent: others may have changed it since this step read it. Gives whether it has arrived as it stands here. */
    async lookAgain() {
      const isThere = await (await import('./before-sending.ts')).mustBeRead(now())
      looked = said()
      const isOwn = tried === looked
      tried = looked
      return isThere && isOwn
    },
    /**
     * The server has said no: what was tried has not arrived, whatever stands there. Another device may have sent it since this
     * step read it, or a call whose answer got lost: `show` leads to it.
     */
    async afterRefusal(show: (code: number) => unknown) {
      tried = ''
      const its = code()
      if (await hasBeenSent(its)) await show(its)
    },
    /**
     * Gives the request to the server. `prepare` gives what sends it as it stands then, and tells the code as soon as the
     * server has it, also when the step has gone.
     */
    async hand(prepare: () => (arrived: (code: number) => void) => Promise<unknown>) {
      if (code() && isListChanged() && looked !== said())
        // A draft that was deleted elsewhere begins anew.
        await renew().catch(noneIfRefused)
      // It may have become a draft while it was open.
      if (!code()) take(codeOf(own))
      const isNew = !code()
      await findLost()
      const handed = said()
      if (isSending()) tried = handed
      const give = prepare()
      if (!code()) {
        const { kind, says } = texts()
        given = { kind, link: client.UserGrMatricula, says, at: Date.now() }
        keep()
      }
      const before = isNew ? own : key()
      let isLeft = false
      const arrived = (its: number) => {
        isLeft = leaves
        given = undefined
        dropUnsaved(before)
        dropUnsaved(own)
        take(its)
        renumber(before || its, its)
        // A draft that was deleted elsewhere has begun anew, too.
        if (before && before !== its && !gone) setSubject(its)
        own = 0
        // Who goes on typing while it is under way has typed something new.
        known = handed
        if ((gone || isGoing) && isUnsaved()) keep(true)
      }
      handing = isOnItsWay(before, give(arrived))
      await handing
        .catch(fault => {
          // The way out saves it once more, or tells that it is on this device alone.
          throw leaves ? new Fault('', GONE) : fault
        })
        .finally(() => {
          handing = undefined
        })
      // Who has pressed something else meanwhile is led there.
      if (isLeft) throw new Fault('', GONE)
    },
  }
  return typed
}
