import { constants, inflateSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { FOLHA_MENSAL } from '../../../src/areas/pay/payslip.ts'
import { byName } from '../../people/people.ts'
import { payslipsOf } from './payroll.ts'
import { payslipPdf } from './pdf.ts'

/** A stream's last byte may be a line's end itself, and is lost with it. */
const inflated = (stream: string) =>
  inflateSync(Buffer.from(stream, 'latin1'), { finishFlush: constants.Z_SYNC_FLUSH }).toString('latin1')
/** How high each text of a paper stands. */
function heightsOf(pdf: string) {
  const streams = Buffer.from(pdf, 'base64')
    .toString('latin1')
    .matchAll(/stream\r?\n([\s\S]*?)\r?\nendstream/g)
  return [...streams]
    .map(([, stream]) => inflated(stream!))
    .flatMap(page => [...page.matchAll(/([\d.]+) Tm/g)])
    .map(([, height]) => Number(height))
}

test('however much a month brings, its lines and sums stay above what proves the paper', async () => {
  const marina = byName('Marina')!
  const link = marina.links[0]!
  const payslip = payslipsOf(link).find(({ IdTipoFolha }) => IdTipoFolha === FOLHA_MENSAL)!
  const atFoot = async (times: number) => {
    const Rendimentos = Array.from({ length: times }, () => payslip.Rendimentos).flat()
    const heights = heightsOf(await payslipPdf({ ...payslip, Rendimentos }, marina, link))
    expect(heights.length).toBeGreaterThan(10 * times)
    return heights.filter(height => height < 100).length
  }
  expect(await atFoot(6)).toBe(await atFoot(1))
})
