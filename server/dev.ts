import { spawn } from 'node:child_process'

/** The server restarts and the page reloads as files change. */
const run = (command: string, ...args: string[]) => spawn(command, args, { stdio: 'inherit' })
const children = [run('node', '--watch-path=server', '--watch-path=src', 'server/main.ts'), run('vite')]
for (const child of children) child.on('exit', () => children.forEach(other => void other.kill()))
