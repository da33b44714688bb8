import { DadosAlteracaoEmailItemRec, DadosAlteracaoEmailRec } from '../../src/records/people/contact.ts'
import { refuse } from '../runtime/answer.ts'
import { today } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import { cadastroOf, changeCadastro } from './cadastro.ts'
import type { Person } from './people.ts'

/** New addresses that wait for a face, by CPF. */
const changes = collection<DadosAlteracaoEmailRec>('alteracao-email')
const forget = ({ cpf }: Person) => changes.of(cpf).forEach(({ id }) => void changes.delete(id))

/** What a person has asked for and not confirmed yet. */
export const emailChangeOf = ({ cpf }: Person) => DadosAlteracaoEmailRec(changes.of(cpf)[0])

/** Asks for one new address. The other one, and another change that waits, stay as they are. */
export function askForEmail(person: Person, which: 'Pessoal' | 'Institucional', Novo: string) {
  const Anterior = cadastroOf(person)[`Email${which}`]
  const change = { ...emailChangeOf(person), [which]: DadosAlteracaoEmailItemRec({ Anterior, Novo }) }
  forget(person)
  changes.add(person.cpf, change)
  return change
}

/** The person's face has been recognised: what waited holds from now on. */
export function confirmEmails(person: Person) {
  const { Pessoal, Institucional } = emailChangeOf(person)
  if (!Pessoal.Novo && !Institucional.Novo) {
    // Whoever didn't hear of it shows their face once more, in another photo.
    if (cadastroOf(person).EmailTrocadoEm === today()) return
    refuse('Não há uma troca de e-mail a confirmar.')
  }
  changeCadastro(person, {
    ...(Pessoal.Novo && { EmailPessoal: Pessoal.Novo }),
    ...(Institucional.Novo && { EmailInstitucional: Institucional.Novo }),
    EmailTrocadoEm: today(),
  })
  forget(person)
}
