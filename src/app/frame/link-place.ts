import { type InjectionKey, inject, provide, type Ref, ref } from 'vue'

const key: InjectionKey<Readonly<Ref<HTMLElement | null>>> = Symbol('beside')

/** Where the frame has room for what tells and changes whose data the screen shows: under its title or, at a desk, beside its trail. */
export const provideLinkPlace = (place: Readonly<Ref<HTMLElement | null>>) => provide(key, place)
export const useLinkPlace = () => inject(key, () => ref(null), true)
