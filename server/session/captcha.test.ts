import { expect, test } from 'vitest'
import { app } from '../runtime/answer.ts'
import { CAPTCHA_SITE_KEY, checkCaptcha } from './captcha.ts'

test('an answer of the captcha counts once', async () => {
  const solve = async (sitekey: string): Promise<string> => {
    const reply = await app.request('/local/captcha', { method: 'POST', body: JSON.stringify({ sitekey }) })
    return (await reply.json()).response
  }
  const response = await solve(CAPTCHA_SITE_KEY)
  expect(() => checkCaptcha(response)).not.toThrow()
  expect(() => checkCaptcha(response)).toThrow('robô')
  expect(() => checkCaptcha('')).toThrow('robô')
  expect(await solve('outra')).toBe('')
})
