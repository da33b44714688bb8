import { computed, reactive, ref, toRefs } from 'vue'
import { SetFocus } from '../../../app/page/accessibility.ts'
import type { Operation, Screen } from '../../../runtime/contract.ts'
import { updateAddress, useInputs } from '../../../runtime/navigation.ts'
import type { LongInteger, Value } from '../../../runtime/record.ts'
import { useDataAction } from '../../../runtime/server.ts'

interface Yearly {
  Ano: typeof LongInteger
}

/** What a screen shows of one year, and the way to another. What came for one year never stands under the name of another. */
export function useYear<O extends Operation<Yearly, Yearly>>(screen: Screen<Yearly>, operation: O) {
  const ano = ref<Value<typeof LongInteger>>(useInputs(screen).Ano)
  const load = useDataAction(operation, {
    inputs: () => ({ Ano: ano.value }) as never,
    after: outputs => {
      ano.value = (outputs as { Ano: number }).Ano
    },
  })
  async function DropdownAnoOnChange(year: number) {
    ano.value = year
    updateAddress(screen, { Ano: year })
    await load.refresh()
    SetFocus('focoInicialAcessibilidade')
  }
  return {
    carregar: load,
    ano,
    DropdownAnoOnChange,
    load: reactive({
      ...toRefs(load),
      fetched: computed(() => load.fetched && (load.outputs as { Ano: number }).Ano === ano.value),
    }),
  }
}
