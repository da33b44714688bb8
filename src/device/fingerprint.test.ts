import { expect, test } from 'vitest'
import { browserOf } from './fingerprint.ts'

test.each([
  [
    'Mozilla/5.0 (Linux; Android 13; SM-A135M) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Mobile Safari/537.36',
    ['Chrome', '120.0.0.0', 'Android', '13'],
  ],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_2 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.2 Mobile/15E148 Safari/604.1',
    ['Safari', '17.2', 'iOS', '17.2'],
  ],
  [
    'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Safari/537.36 Edg/120.0.2210.91',
    ['Edge', '120.0.2210.91', 'Windows', '10.0'],
  ],
  [
    'Mozilla/5.0 (X11; Linux x86_64; rv:121.0) Gecko/20100101 Firefox/121.0',
    ['Firefox', '121.0', 'Linux', ''],
  ],
  ['something new', ['', '', '', '']],
])('%s', (agent, expected) => {
  expect(Object.values(browserOf(agent))).toEqual(expected)
})
