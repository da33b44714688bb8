import { expect, test } from 'vitest'
import { guidanceFor } from './guidance.ts'

const face = (x: number, y: number, width: number) => ({ x, y, width, height: width })
test.each([
  ['a face in the oval', face(0.25, 0.27, 0.5), 120, 'PARADO'],
  ['nobody', undefined, 120, 'SEM_ROSTO'],
  ['a finger on the camera', undefined, 10, 'ESCURO'],
  ['far away', face(0.4, 0.4, 0.2), 120, 'APROXIMAR'],
  ['too near', face(0.05, 0.05, 0.9), 120, 'AFASTAR'],
  ['at the edge', face(0, 0.3, 0.5), 120, 'CENTRALIZAR'],
  ['too high', face(0.25, 0, 0.5), 120, 'CENTRALIZAR'],
])('%s', (_, where, light, guidance) => {
  expect(guidanceFor(where, light)).toBe(guidance)
})
