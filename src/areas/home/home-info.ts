import { shallowRef } from 'vue'
import { AtualizaLocalHomeInfo, LocalHomeInfo as Table } from '../../records/local/home.ts'

/** What this device keeps of the home. */
export function useHomeInfo() {
  const LocalHomeInfo = shallowRef(Table.Rec())
  return {
    LocalHomeInfo,
    async GetLocalHomeInfo() {
      LocalHomeInfo.value = await AtualizaLocalHomeInfo()
    },
    async AtualizaExibeContracheque() {
      const ExibeContracheque = !LocalHomeInfo.value.ExibeContracheque
      LocalHomeInfo.value = await AtualizaLocalHomeInfo({ ExibeContracheque, IsEscolhido: true })
    },
  }
}
