import { expect, test } from 'vitest'
import { getQueryStringParameters } from './query.ts'

test.each([
  ['', ''],
  ['?a=1&b=2', 'a=1&b=2&'],
  ['?a=1&a=2', 'a=1&a=2&'],
  ['?nome=Ana%20Lima', 'nome=Ana Lima&'],
  ['?e=a%26b%23c%2Bd%3D100%25&f%3D=', 'e=a%26b%23c%2Bd=100%25&f%3D=&'],
])('%s reads as %s', (query, text) => {
  expect(getQueryStringParameters(query)).toBe(text)
  expect([...new URLSearchParams(text)]).toEqual([...new URLSearchParams(query)])
})
