import { globSync } from 'node:fs'
import type { Entry, Kind } from '../src/app/catalogue/catalogue.ts'
import { expect, test } from './app.ts'

const files = globSync('src/areas/**/catalogue.ts').sort()
const catalogues = await Promise.all(files.map(file => import(`../${file}`)))
const entries: Entry[] = catalogues.flatMap(({ default: own }) => own)

/** Who opens what is not for everybody; each screen is opened once. */
const people: Partial<Record<Kind, string>> = {
  servidor: 'Marina',
  exServidor: 'João',
  pensionista: 'Helena',
  aposentado: 'Antônio',
  externo: 'Letícia',
}
const kindOf = ({ kinds }: Entry) => Object.keys(people).find(kind => !kinds || kinds.includes(kind as Kind))

/**
 * Runs in the page: texts that run off or are cut, words that break though they are no longer than this, and titles smaller
 * than their text. What ends in dots leads to the whole text.
 */
function faults(longest: number) {
  const found = new Set<string>()
  /** No part of an address, which has to break somewhere. */
  const WORD = /(?<![^\s(])\p{L}{2,}(?![^\s.,:;!?)-])/gu
  const range = document.createRange()
  const texts = document.createTreeWalker(document.querySelector('.screen')!, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    const around = text.parentElement!
    if (!text.data.trim() || around.closest('.unseen, option') || !around.checkVisibility()) continue
    let box: HTMLElement | null = around
    while (box && getComputedStyle(box).overflowX === 'visible') box = box.parentElement
    const { overflowX, textOverflow } = getComputedStyle(box ?? document.body)
    range.selectNodeContents(text)
    const { left, right } = range.getBoundingClientRect()
    const edges = (box ?? document.body).getBoundingClientRect()
    const isShort = ['auto', 'scroll'].includes(overflowX) || textOverflow === 'ellipsis'
    if (!isShort && (left < edges.left - 1 || right > edges.right + 1)) found.add(`runs off: ${text.data}`)
    for (const { 0: word, index } of text.data.matchAll(WORD)) {
      range.setStart(text, index)
      range.setEnd(text, index + word.length)
      const lines = new Set([...range.getClientRects()].map(({ top }) => Math.round(top)))
      if (lines.size > 1 && word.length <= longest) found.add(`breaks: ${word}`)
    }
  }
  const sizeOf = (part: Element) => Number.parseFloat(getComputedStyle(part).fontSize)
  for (const title of document.querySelectorAll('main .card h2'))
    for (const text of title.closest('.card')!.querySelectorAll('p:not(.figure), small, dd, label'))
      if (text.checkVisibility() && sizeOf(text) > sizeOf(title) + 0.5)
        found.add(`smaller than its text: ${title.textContent}`)
  return [...found]
}

for (const [size, width, fontSize, longest] of [
  ['a very small phone', 320, '100%', Infinity],
  ['a phone with text twice as large', 390, '200%', Infinity],
  ['a very small phone with text twice as large', 320, '200%', 13],
  ['a small desk with text twice as large', 1030, '200%', Infinity],
] as const)
  test(`every screen of the menu shows whole on ${size}`, async ({ page, signIn }) => {
    test.slow()
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await page.setViewportSize({ width, height: 700 })
    await page.addInitScript(size => {
      addEventListener('DOMContentLoaded', () => {
        document.documentElement.style.fontSize = size
      })
    }, fontSize)
    const found: string[] = []
    for (const [kind, name] of Object.entries(people)) {
      await signIn(name)
      await expect(page.locator('h1')).toBeVisible()
      for (const { screen } of entries.filter(entry => kindOf(entry) === kind)) {
        // As the app itself goes from screen to screen, without loading the page anew.
        await page.evaluate(path => {
          history.pushState({}, '', path)
          dispatchEvent(new PopStateEvent('popstate', { state: {} }))
        }, `/mirtal/${screen}`)
        // Some parts load only once they are opened or scrolled to: nothing waits for them for long.
        await expect(page.locator('.coming, main .skeleton'))
          .toHaveCount(0, { timeout: 3000 })
          .catch(() => {})
        found.push(...(await page.evaluate(faults, longest)).map(fault => `${screen} ${fault}`))
      }
    }
    expect(found).toEqual([])
  })
