import { LEADING, type startPaper } from './paper.ts'

/** Where a page ends, and how much room a heading needs above that, so that it never stands alone. */
const BOTTOM = 60
const UNDER_HEADING = 40

/** Writes a text as long as it takes on a paper, over as many pages as it needs. */
export function flowOn(paper: Awaited<ReturnType<typeof startPaper>>) {
  let y = paper.top
  const width = paper.right - paper.left
  function write(text: string, { size = 10, bold = false } = {}) {
    for (const line of text.split('\n').flatMap(part => paper.lines(part, width, { size, bold }))) {
      if (y < BOTTOM) y = paper.turn()
      paper.text(line, paper.left, y, { size, bold, width: width + 1 })
      y -= size * LEADING
    }
  }
  const gap = (height: number) => {
    y -= height
  }
  return {
    write,
    gap,
    heading(text: string) {
      y = y < BOTTOM + UNDER_HEADING ? paper.turn() : y - 14
      write(text, { size: 13, bold: true })
    },
  }
}
