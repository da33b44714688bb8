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
    async AtualizaExibeContracheque() {
      const ExibeContracheque = !LocalHomeInfo.value.ExibeContracheque
      LocalHomeInfo.value = await AtualizaLocalHomeInfo({ ExibeContracheque, IsEscolhido: true })
    },
  }
}
