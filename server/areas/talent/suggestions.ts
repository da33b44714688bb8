import type { Context } from 'hono'
import { app } from '../../runtime/answer.ts'
import { personOf, sessionOf } from '../../runtime/sessions.ts'
import { areas, coursesOf, search } from './domains.ts'

/** So many suggestions fit under a field. */
const MOST = 8

/** Lists that fields ask for while people type, with the session's token as it is. */
function suggest(name: string, find: (asked: (name: string) => string) => { Id: number; Nome: string }[]) {
  app.get(`/mirtal/rest/local/${name}`, (context: Context) => {
    const session = sessionOf(context.req.header('authorization') ?? '')
    if (!session || !personOf(session)) return context.json([], 401)
    const found = find(key => context.req.query(key) ?? '')
    return context.json(found.slice(0, MOST).map(({ Id, Nome }) => ({ id: Id, nome: Nome })))
  })
}
suggest('GetAreaAtuacao', asked => search(areas, asked('texto')))
suggest('GetDominioCursos', asked => search(coursesOf(Number(asked('id'))), asked('texto')))
