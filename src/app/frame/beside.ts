import { type InjectionKey, inject, provide, type Ref, ref } from 'vue'

const key: InjectionKey<Readonly<Ref<HTMLElement | null>>> = Symbol('beside')

/** At a desk there is room beside the trail for what tells and changes whose data the screen shows. */
export const provideBeside = (place: Readonly<Ref<HTMLElement | null>>) => provide(key, place)
export const useBeside = () => inject(key, () => ref(null), true)
