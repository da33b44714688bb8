import { permit } from '../frame/permissions.ts'
import { collection, seed } from '../runtime/store.ts'
import { byName, type Person } from './people.ts'

/** Who of the support staff may use what: each screen has a list of its own, unless it shares another's. */
const staff = collection<{ cpf: string }>('equipe de suporte')
export const isStaff = (list: string, { cpf }: Person) => staff.of(list).some(member => member.cpf === cpf)

/** Screens for the support staff on this list alone; `supportOnly` sends others home. */
export const forSupport = (list: string, ...sharing: string[]) =>
  permit(
    [list, ...sharing],
    ({ person }) => isStaff(list, person),
    'Esta tela é só para a equipe de suporte.',
  )

const lists = {
  Paulo: [
    'VrdaLogPessoa',
    'ListaDispositivosTEMP',
    'UsuariosTermoUso',
    'GerenciarDispositivo',
    'ValidacaoCadTeste',
  ],
  Cecília: ['UsuariosTermoUso'],
}
seed('equipe de suporte', () => {
  for (const [name, own] of Object.entries(lists))
    for (const list of own) staff.add(list, { cpf: byName(name)!.cpf })
})
