import { shallowRef } from 'vue'
import { AtualizaLocalHomeInfo, LocalHomeInfo as Table } from '../../records/local/home.ts'

/** What this device keeps of the home. */
export function useHomeInfo() {
  const LocalHomeInfo = shallowRef(Table.Rec())
  return {
    LocalHomeInfo,
    /** Until the person chooses on this device, it follows their last choice elsewhere. */
    async GetLocalHomeInfo(chosen?: { ExibeContracheque: boolean }) {
      const { IsEscolhido } = await AtualizaLocalHomeInfo()
      LocalHomeInfo.value = await AtualizaLocalHomeInfo(IsEscolhido ? {} : chosen)
    },
    async AtualizaExibeContracheque() {
      const ExibeContracheque = !LocalHomeInfo.value.ExibeContracheque
      LocalHomeInfo.value = { ...LocalHomeInfo.value, ExibeContracheque }
      await AtualizaLocalHomeInfo({ ExibeContracheque, IsEscolhido: true })
    },
  }
}
