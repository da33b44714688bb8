import { shallowRef } from 'vue'
import { AtualizaLocalHomeInfo, LocalHomeInfo as Table } from '../../records/local/home.ts'

/** What this device keeps of the home. */
export function useHomeInfo() {
  const LocalHomeInfo = shallowRef(Table.Rec())
  return {
    LocalHomeInfo,
    /** Until the person chooses on this device, it follows their last choice elsewhere. */
    async GetLocalHomeInfo(chosen?: { ExibeContracheque: boolean }) {
      LocalHomeInfo.value = await AtualizaLocalHomeInfo(stored => (stored?.IsEscolhido ? {} : { ...chosen }))
    },
    /** Shows once the device has it, and without a working database all the same. */
    async AtualizaExibeContracheque() {
      const chosen = { ExibeContracheque: !LocalHomeInfo.value.ExibeContracheque, IsEscolhido: true }
      try {
        LocalHomeInfo.value = await AtualizaLocalHomeInfo(chosen)
      } catch (fault) {
        LocalHomeInfo.value = { ...LocalHomeInfo.value, ...chosen }
        throw fault
      }
    },
  }
}
