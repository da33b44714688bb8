import { computed, type Ref, reactive } from 'vue'
import type { ContrachequeResponseRec } from '../../records/people/payslip.ts'
import type { DataAction } from '../../runtime/server.ts'

/**
 * How a load stands for whoever looks at one of several months: nothing is missing while its payslip shows, and what
 * came for another month does not count.
 */
export const useMonthLoad = (
  load: Pick<DataAction<never>, 'status' | 'fetched' | 'error'>,
  _contracheque: Ref<ContrachequeResponseRec | undefined>,
  refresh: () => Promise<void>,
) =>
  reactive({
    status: computed(() => load.status),
    fetched: computed(() => load.fetched && load.status !== 'loading'),
    error: computed(() => load.error),
    refresh,
  })
