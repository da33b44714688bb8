import type { Component, InjectionKey } from 'vue'

/** What a frame adds to each question that is asked in it, such as for whom the answer counts. */
export const NOTE: InjectionKey<Component | undefined> = Symbol()
