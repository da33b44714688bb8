import { computed, shallowRef } from 'vue'
import { currentLink } from '../../app/links/links.ts'
import { CacheContracheque, CacheReferencias } from '../../app/offline/caches.ts'
import { noteRenewed } from '../../app/offline/renewed.ts'
import { useStored } from '../../app/offline/stored.ts'
import { guardarVariavel, lerVariavel } from '../../records/local/app.ts'
import { getContracheques, getLocalReferenciasByGrMatricula } from '../../records/local/payslips.ts'
import type { ContrachequeResponseRec, ReferenciaResponseRec } from '../../records/people/payslip.ts'
import type { ScreenInputs } from '../../runtime/contract.ts'
import { updateAddress } from '../../runtime/navigation.ts'
import { fromJson, list, toJson } from '../../runtime/record.ts'
import { CarregarDetalhe, ContrachequeDetalhe } from './contract.ts'
import { latest, monthOf, named, type Reference, sameMonth } from './payslip.ts'
import { ContrachequeItemRec } from './records.ts'

/** What the device has of a registration, all at once: each way to the database takes a slow phone its time. */
export async function readPayslips(GrMatricula: string) {
  const [Referencias, payslips] = await Promise.all([
    getLocalReferenciasByGrMatricula(GrMatricula),
    getContracheques(GrMatricula),
  ])
  const payslipOf = (month: Reference) =>
    payslips.find(payslip => sameMonth(payslip, month) && payslip.Previa === month.Previa)
  return { Referencias, payslipOf }
}

/** What a month paid out is unknown while the device has neither a reply nor that payslip. */
export type Item = ReferenciaResponseRec & { Liquido?: number }

const Items = list(ContrachequeItemRec)
const listOf = (GrMatricula: string) => `Contracheques ${GrMatricula}`
/** The list with what each month paid out: most of its payslips have never been opened. */
export async function keepList(items: Item[], GrMatricula: string) {
  await CacheReferencias(items, GrMatricula)
  const kept = items.map(item => ContrachequeItemRec(item))
  await guardarVariavel(listOf(GrMatricula), toJson(Items, kept))
}
export const readList = async (GrMatricula: string) => fromJson(Items, await lerVariavel(listOf(GrMatricula)))

/** As many months as the device keeps, so that a month has the same place with and without a network. */
export const MOST = 240

interface Months {
  Referencias: ReferenciaResponseRec[]
  /** Missing while the device has none for the month that shows. */
  Contracheque?: ContrachequeResponseRec
}

/** Keeps what the server sent: the months, and the payslip that came with them. */
export async function keepPayslips({ Referencias, Contracheque }: Months, GrMatricula: string) {
  await CacheReferencias(Referencias, GrMatricula)
  if (Referencias.length) await CacheContracheque(Contracheque!, GrMatricula)
}

let handed: { months: Months; GrMatricula: string } | undefined
/** The next payslip to open shows with what the screen before it has read: the way to the database takes too long. */
export const handOver = (months: Months) => {
  handed = { months, GrMatricula: currentLink.value }
}
function takeOver() {
  const taken = handed
  handed = undefined
  return taken?.GrMatricula === currentLink.value ? taken.months : undefined
}

/**
 * The payslips of the link in use, one month at a time, first as the device has them. After a change of link the month
 * stays, where the new link has it.
 */
export function useStoredPayslips(asked: ScreenInputs<typeof ContrachequeDetalhe>) {
  const chosen = shallowRef(monthOf(asked))
  const monthIn = (references: ReferenciaResponseRec[]) =>
    (chosen.value
      ? references.find(reference => sameMonth(reference, chosen.value!))
      : references[references.length - 1 - asked.IndexTab]) ?? latest(references)

  const load = useStored(CarregarDetalhe, {
    renew: true,
    first: takeOver(),
    key: () => chosen.value,
    inputs: () => (chosen.value ? named(chosen.value) : {}),
    value: ({ Referencias, Contracheque }): Months => ({
      Referencias: Referencias.slice(0, MOST),
      Contracheque,
    }),
    async read(GrMatricula) {
      const { Referencias, payslipOf } = await readPayslips(GrMatricula)
      const month = monthIn(Referencias)
      return month && { Referencias, Contracheque: payslipOf(month) }
    },
    write(months, GrMatricula) {
      noteRenewed('Contracheques', GrMatricula)
      return keepPayslips(months, GrMatricula)
    },
  })

  /** The oldest first, as the month bar shows them. */
  const meses = computed(() => [...(load.value?.Referencias ?? [])].reverse())
  const mes = computed(() => monthIn(load.value?.Referencias ?? []))
  const IndexTab = computed({
    get: () => (mes.value ? meses.value.indexOf(mes.value) : -1),
    set: index => {
      const month = meses.value[index]!
      chosen.value = month
      updateAddress(ContrachequeDetalhe, named(month))
    },
  })
  const contracheque = computed(() => {
    const payslip = load.value?.Contracheque
    return payslip && mes.value && sameMonth(payslip, mes.value) ? payslip : undefined
  })

  return { meses, mes, IndexTab, contracheque, load }
}
