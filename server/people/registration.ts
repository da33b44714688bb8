import { daysAfter } from '../../src/app/text/days.ts'
import { formatDate } from '../../src/app/text/formats.ts'
import { DadosBasicoPensionistaRec, DadosBasicoServidorRec } from '../../src/records/people/basics.ts'
import { ServidorContatoRec } from '../../src/records/people/contact.ts'
import { DocumentacaoPensionistaRec, DocumentacaoServidorRec } from '../../src/records/people/papers.ts'
import { GetPensionistaRestResponseRec } from '../../src/records/people/pensioner.ts'
import { GetServidorRestResponseRec } from '../../src/records/people/servant.ts'
import { refuse } from '../runtime/answer.ts'
import { inDays } from '../runtime/clock.ts'
import { type Cadastro, cadastroOf, state } from './cadastro.ts'
import { agencies, type Link, type Person } from './people.ts'

/** After a change of their e-mail, pensioners keep the new one for some days: whoever took over an account gains little. */
const DAYS_BETWEEN_EMAILS = 7
export function emailControl({ EmailTrocadoEm }: Cadastro) {
  const blocked = EmailTrocadoEm > inDays(-DAYS_BETWEEN_EMAILS)
  return {
    AlteracaoEmailBloqueada: blocked,
    MsgBloqueioAlteracao: blocked
      ? `Seu e-mail mudou em ${formatDate(EmailTrocadoEm)}. Por segurança, você pode trocar de novo em ${formatDate(daysAfter(EmailTrocadoEm, DAYS_BETWEEN_EMAILS))}.`
      : '',
    MsgAlteracaoEmail: 'Para trocar, confirmamos que é você com uma foto do rosto.',
    MsgSemEmail: 'Você ainda não tem um e-mail.',
  }
}

/**
 * A person's facts as the app's loads carry them: as a servant's registration, or as a pensioner's. Whoever has no link has
 * neither.
 */
export function registrationOf(person: Person, link: Link | undefined) {
  if (!link) return refuse('Este serviço é para quem tem vínculo com o serviço público.')
  const facts = cadastroOf(person)
  const { Sigla, Nome } = state(facts.Naturalidade.Estado)
  const both = {
    Endereco: facts.Endereco,
    Email: {
      Pessoal: facts.EmailPessoal,
      Institucional: facts.EmailInstitucional,
      InstitucionalOpcional: facts.InstitucionalOpcional,
    },
    DadosContato: ServidorContatoRec(facts),
  }
  return link.status === 'Pensionista'
    ? {
        PensionistaFetch: GetPensionistaRestResponseRec({
          ...both,
          DadosBasicos: DadosBasicoPensionistaRec({ ...facts, ufNascimento: { sigla: Sigla, nome: Nome } }),
          Documentacao: DocumentacaoPensionistaRec(facts),
          DadosControle: emailControl(facts),
        }),
      }
    : {
        ServidorFetch: GetServidorRestResponseRec({
          ...both,
          DadosBasicos: DadosBasicoServidorRec({ ...facts, UfNascimento: { Sigla, Nome } }),
          Documentacao: DocumentacaoServidorRec(facts),
          DadosControle: { vinculadoBelmarcad: link.agency === agencies.map },
        }),
      }
}
