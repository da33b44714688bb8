import { homePath } from '../../app/catalogue/home.ts'
import { EVERY_HOME, type Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { hasAgreed } from './agreed.ts'

const screens: Record<string, string> = {
  '/mirtal/HomeExServidor': 'TermoDeUsoExServidor',
  '/mirtal/HomeUsuarioExterno': 'TermoDeUsoUsuarioExterno',
}

export default [
  {
    name: 'termos',
    rank: 10,
    as: 'must',
    homes: EVERY_HOME,
    isDue: async () => !(await hasAgreed()),
    open: () => openNamed(screens[homePath()] ?? 'TermoDeUso', { replace: true }),
  },
] satisfies Opening[]
