import { nextTick, type Ref } from 'vue'

/** A tick or switch shows what holds, also when the screen has refused the change. */
export const following = (model: Ref<boolean>) => async (event: Event) => {
  const input = event.target as HTMLInputElement
  model.value = input.checked
  await nextTick()
  input.checked = model.value
}
