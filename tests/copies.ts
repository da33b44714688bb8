/*
 * Builds a larger app out of the present one, to be compared with it or measured. The sources go
 * to a temporary folder, one area is multiplied there under changed names, and Vite builds the
 * result. The working tree is only read. The list of icons is shared by all copies and shrinks
 * with each one taken.
 */
import { spawnSync } from 'node:child_process'
import {
  cpSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join, resolve } from 'node:path'
import * as lucide from '@lucide/vue'

/** Each area brings icons that no other has. */
const icons = Object.keys(lucide).filter(name => /^(?!Lucide|create)[A-Z]\w+(?<!Icon)$/.test(name))
/**
 * Only the imported icon changes, while the local name stays, so the rest of the file needs no
 * edit: `{ X }` becomes `{ Other as X }`. Taking from the end of the list keeps two imports from
 * getting the same icon.
 */
const withOwnIcons = (text: string) =>
  text.replace(/import \{ (.+) \} from '@lucide\/vue'/, (line, names: string) =>
    line.replace(
      names,
      names.replace(/\w+/g, name => `${icons.pop()} as ${name}`),
    ),
  )

/** Builds the app as it would be with further areas: copies of one, under names of their own. Gives the folder of the tree. */
export function buildWithCopies(area: string, copies: number) {
  const tree = mkdtempSync(join(tmpdir(), 'copies-'))
  for (const part of [
    'build',
    'src',
    'public',
    'index.html',
    'package.json',
    'tsconfig.json',
    'vite.config.ts',
  ])
    cpSync(part, join(tree, part), { recursive: true })
  // The link lies in another folder, so its target has to be absolute.
  symlinkSync(resolve('node_modules'), join(tree, 'node_modules'))

  // The middle part of a file name counts as the screen's name: `Common.Chat.vue` gives `Chat`.
  const screens = readdirSync(`src/areas/${area}`, { recursive: true, encoding: 'utf8' })
    .filter(file => /\w+\.\w+\.vue$/.test(file) && !file.includes('blocks'))
    .map(file => basename(file, '.vue').split('.')[1])
  // Whole words only: in copy 2 `Chat` becomes `Chat2`, but `Chats` stays.
  const names = new RegExp(`\\b(${screens.join('|')})\\b`, 'g')
  for (let copy = 1; copy <= copies; copy++) {
    const folder = join(tree, 'src/areas', `${area}${copy}`)
    cpSync(`src/areas/${area}`, folder, { recursive: true, filter: file => !file.endsWith('.test.ts') })
    for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
      if (!entry.isFile()) continue
      const file = join(entry.parentPath, entry.name)
      const text = withOwnIcons(readFileSync(file, 'utf8'))
        .replace(names, `$1${copy}`)
        // The codes of its kinds of request.
        .replace(/^( {2}[A-Z\d]{5,}): /gm, `$1${copy}: `)
      writeFileSync(file, text)
      // The listing was complete before the loop began and folders keep their names, so renaming
      // files here leaves the remaining paths valid.
      renameSync(file, join(entry.parentPath, entry.name.replace(names, `$1${copy}`)))
    }
  }
  const build = spawnSync('node', ['node_modules/vite/bin/vite.js', 'build'], { cwd: tree, encoding: 'utf8' })
  if (build.status) throw new Error(build.stderr)
  // The caller has to call `remove` once it is done with `dist`, which lies inside the tree.
  return { dist: join(tree, 'dist'), remove: () => rmSync(tree, { recursive: true }) }
}
