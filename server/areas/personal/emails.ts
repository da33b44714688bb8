import { problemaDoEmail } from '../../../src/app/people/email.ts'
import {
  CarregarAlteracaoEmail,
  CarregarEmails,
  GravarEmail,
} from '../../../src/areas/personal/email/contract.ts'
import { permit } from '../../frame/permissions.ts'
import { cadastroOf, changeCadastro } from '../../people/cadastro.ts'
import { askForEmail, confirmEmails, emailChangeOf } from '../../people/emails.ts'
import { onceRecognised } from '../../people/face.ts'
import { emailControl, registrationOf } from '../../people/registration.ts'
import { answer, refuse } from '../../runtime/answer.ts'

permit(
  ['EmailsCadastro', 'EmailsConfirmacaoCadastro'],
  ({ link }) => Boolean(link),
  'Este serviço é para quem tem vínculo com o serviço público.',
)

answer(CarregarEmails, (_, { person, link }) => registrationOf(person, link))
answer(CarregarAlteracaoEmail, (_, { person }) => ({
  ServidorEmail: { DadosAlteracaoEmail: emailChangeOf(person) },
}))

answer(GravarEmail, ({ IsInstitucional, InstitucionalOpcional, ...typed }, { person, link }) => {
  const isPension = link!.status === 'Pensionista'
  const facts = cadastroOf(person)
  const which = IsInstitucional && !isPension ? 'Institucional' : 'Pessoal'
  if (which === 'Institucional' && InstitucionalOpcional && !facts.EmailInstitucional) {
    changeCadastro(person, { InstitucionalOpcional: true })
    return {}
  }
  const { AlteracaoEmailBloqueada, MsgBloqueioAlteracao } = emailControl(facts)
  if (isPension && AlteracaoEmailBloqueada) refuse(MsgBloqueioAlteracao)
  const email = typed.Email.trim()
  const problem = email === facts[`Email${which}`] ? 'Este já é o seu e-mail.' : problemaDoEmail(email)
  if (problem) refuse(problem)
  return { ServidorEmail: { DadosAlteracaoEmail: askForEmail(person, which, email) } }
})

onceRecognised('ALTERACAO_EMAIL', ({ person }) => confirmEmails(person))
