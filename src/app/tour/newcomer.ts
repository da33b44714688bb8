import { LocalTutorialHome } from '../../records/local/seen.ts'
import { unkept } from '../../runtime/database.ts'
import { client } from '../client.ts'

/** Whoever agrees to the terms for the first time is offered the tour of their home, until they have seen or skipped it. */
async function set(ExibirTutorial: boolean) {
  const where = { CPF: client.UserCPF }
  await LocalTutorialHome.deleteWhere({ where })
  await LocalTutorialHome.insert({ ...where, ExibirTutorial })
}
export const welcome = () => set(true).catch(unkept)
export const GravarExibiuTutorialHome = () => set(false).catch(unkept)

export const isNewcomer = async () =>
  Boolean(
    (await LocalTutorialHome.query({ where: { CPF: client.UserCPF } }).catch(unkept))?.some(
      ({ ExibirTutorial }) => ExibirTutorial,
    ),
  )
