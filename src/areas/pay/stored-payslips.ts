import { computed } from 'vue'
import { vinculoEmUso } from '../../app/links/links.ts'
import { CacheContracheque, CacheReferencias } from '../../app/offline/caches.ts'
import { useStored } from '../../app/offline/stored.ts'
import { useKept } from '../../app/page/kept.ts'
import { getContracheques, getLocalReferenciasByGrMatricula } from '../../records/local/payslips.ts'
import type { ContrachequeResponseRec, ReferenciaResponseRec } from '../../records/people/payslip.ts'
import { updateAddress } from '../../runtime/navigation.ts'
import { CarregarDetalhe, ContrachequeDetalhe } from './contract.ts'
import { parametersOf } from './parameters.ts'
import { latest, type Reference, sameMonth } from './payslip.ts'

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
  handed = { months, GrMatricula: vinculoEmUso.value }
}
function takeOver() {
  const taken = handed
  handed = undefined
  return taken?.GrMatricula === vinculoEmUso.value ? taken.months : undefined
}

/**
 * The payslips of the link in use, one month at a time, first as the device has them. After a change of link the month
 * stays, where the new link has it.
 */
export function useStoredPayslips(first: number) {
  const kept = useKept<{ month?: Reference }>({})
  const chosen = computed({
    get: () => kept.month,
    set: month => {
      kept.month = month
    },
  })
  const monthIn = (references: ReferenciaResponseRec[]) =>
    (chosen.value
      ? references.find(reference => sameMonth(reference, chosen.value!))
      : references[references.length - 1 - first]) ?? latest(references)

  const load = useStored(CarregarDetalhe, {
    renew: true,
    first: takeOver(),
    key: () => chosen.value,
    inputs: () => ({ Parameters: parametersOf(chosen.value), IndexTab: first }),
    value: ({ Referencias, Contracheque }): Months => ({
      Referencias: Referencias.slice(0, MOST),
      Contracheque,
    }),
    async read(GrMatricula) {
      const { Referencias, payslipOf } = await readPayslips(GrMatricula)
      const month = monthIn(Referencias)
      return month && { Referencias, Contracheque: payslipOf(month) }
    },
    write: keepPayslips,
  })

  /** The oldest first, as the month bar shows them. */
  const meses = computed(() => [...(load.value?.Referencias ?? [])].reverse())
  const mes = computed(() => monthIn(load.value?.Referencias ?? []))
  const IndexTab = computed({
    get: () => (mes.value ? meses.value.indexOf(mes.value) : -1),
    set: index => {
      chosen.value = meses.value[index]
      updateAddress(ContrachequeDetalhe, { IndexTab: index })
    },
  })
  const contracheque = computed(() => {
    const payslip = load.value?.Contracheque
    return payslip && mes.value && sameMonth(payslip, mes.value) ? payslip : undefined
  })

  return { meses, mes, IndexTab, contracheque, load }
}
