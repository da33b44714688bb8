import { DadosBasicoPensionistaRec, DadosBasicoServidorRec } from '../../src/records/people/basics.ts'
import { ServidorContatoRec } from '../../src/records/people/contact.ts'
import { DocumentacaoPensionistaRec, DocumentacaoServidorRec } from '../../src/records/people/papers.ts'
import { GetPensionistaRestResponseRec } from '../../src/records/people/pensioner.ts'
import { GetServidorRestResponseRec } from '../../src/records/people/servant.ts'
import { cadastroOf, state } from './cadastro.ts'
import { agencies, type Link, type Person } from './people.ts'

/** A person's facts as the app's loads carry them: as a servant's registration, or as a pensioner's. */
export function registrationOf(person: Person, link: Link | undefined) {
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
  return link?.status === 'Pensionista'
    ? {
        PensionistaFetch: GetPensionistaRestResponseRec({
          ...both,
          DadosBasicos: DadosBasicoPensionistaRec({ ...facts, ufNascimento: { sigla: Sigla, nome: Nome } }),
          Documentacao: DocumentacaoPensionistaRec(facts),
        }),
      }
    : {
        ServidorFetch: GetServidorRestResponseRec({
          ...both,
          DadosBasicos: DadosBasicoServidorRec({ ...facts, UfNascimento: { Sigla, Nome } }),
          Documentacao: DocumentacaoServidorRec(facts),
          DadosControle: { vinculadoBelmarcad: link?.agency === agencies.map },
        }),
      }
}
