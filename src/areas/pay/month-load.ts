import { computed, reactive, toRefs } from 'vue'
import type { DataAction } from '../../runtime/server.ts'

/**
 * How a load stands for whoever looks at one of several months: nothing is missing while its payslip shows, and what
 * came for another month does not count.
 */
export const useMonthLoad = (
  load: Pick<DataAction<never>, 'status' | 'fetched' | 'error' | 'refused' | 'closed'>,
  refresh: () => Promise<void>,
) =>
  reactive({
    ...toRefs(load),
    fetched: computed(() => load.fetched && load.status !== 'loading'),
    refresh,
  })
