/*
 * Answers what a person does about one opportunity: open it, see the contacts that go along,
 * apply, withdraw, and add or remove documents. Opportunity and notice are found together through
 * find, and the reply is built by asOpportunity. The application in the store, kept by cpf, is
 * what the later steps share: applying creates it, the documents are listed in it, and withdrawing
 * deletes it.
 */
import * as contract from '../../../../src/areas/talent/opportunities/contract.ts'
import { documentName, storeFile } from '../../../filing/documents.ts'
import { cadastroOf, nameOf } from '../../../people/cadastro.ts'
import { curriculumFilled, curriculumOf } from '../../../people/curricula.ts'
import type { Person } from '../../../people/people.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { today } from '../../../runtime/clock.ts'
import { applicationOf, applications } from './notices.ts'
import { asOpportunity, find, isOpen } from './opportunity-replies.ts'

// One opportunity, and what one does about it.

/** The same file in two applications is two documents: one can go without the other. */
const documentOf = (application: number, type: number) => `CANDIDATURA.${application}.${type}`
/**
 * Types are numbered from 1 in this order, and that number is kept with each document and also
 * goes into its name in documentOf.
 */
const documentTypes = ['Diploma', 'Certificado', 'Carta de apresentação', 'Declaração do órgão', 'Outro']
answer(contract.CarregarOportunidade, ({ IdEditalInput, IdOportunidadeInput }, { person }) => {
  const { notice, opportunity } = find(IdEditalInput, IdOportunidadeInput)
  const application = applicationOf(person, notice.id, opportunity.id)
  return {
    Oportunidade: asOpportunity(person, notice, opportunity),
    EditalFetch: { Titulo: notice.title, ExigenciaLegal: notice.legal },
    listaAnexosDocumentos: (application?.documents ?? []).map(({ document, type, description, sent }) => ({
      AnexoDocumento: {
        IdDocumento: document,
        ExtensaoArquivo: documentName(person.cpf, document).split('.').at(-1)!,
        NomeTipoDocumento: documentTypes[type - 1]!,
        DescricaoDocumento: description,
        DataEnvio: sent,
      },
    })),
  }
})
answer(contract.GetPessoaFetch, (_, { person }) => {
  const { EmailPessoal, TelefoneCelular, Endereco } = cadastroOf(person)
  const curriculum = curriculumOf(person)
  // A curriculum without a phone, say, still yields one, because each contact falls back to the
  // cadastro by itself. No curriculum at all gives Id 0.
  return {
    Pessoa: {
      Nome: nameOf(person),
      Email: curriculum?.contact.Email || EmailPessoal,
      Telefone: curriculum?.contact.Telefone || TelefoneCelular.Formatado,
      Cidade: curriculum?.contact.Cidade || `${Endereco.Municipio.Descricao}/${Endereco.Estado.Sigla}`,
    },
    IdCurriculo: curriculum?.id ?? 0,
    SituacaoCurriculo: curriculumFilled(person),
  }
})
answer(contract.PostOportunidadesInscricao, ({ request }, { person }) => {
  const { notice, opportunity } = find(request.IdEdital, request.IdOportunidade)
  if (!isOpen(notice)) refuse('As inscrições deste edital já terminaram.')
  if (!request.AceitouTermos) refuse('Aceite os termos para se candidatar.')
  if (!curriculumOf(person)) refuse('Para se candidatar, crie antes o seu currículo.')
  // Must come before the add, or a second request would leave two applications to one opportunity.
  if (applicationOf(person, notice.id, opportunity.id)) refuse('Você já se candidatou a esta oportunidade.')
  applications.add(person.cpf, { notice: notice.id, opportunity: opportunity.id, documents: [] })
  return {}
})
answer(contract.DeleteOportunidadesInscricao, ({ id }, { person }) => {
  // The delete knows no owner, so ownership is settled by finding the application under this cpf.
  if (applications.get(person.cpf, id)) applications.delete(id)
  return {}
})

const ownApplication = ({ cpf }: Person, id: number) =>
  applications.get(cpf, id) ?? refuse('Você não está mais entre os candidatos desta oportunidade.')
answer(contract.GetDadosAnexo, ({ IdCandidato }, { person }) => {
  ownApplication(person, IdCandidato)
  return {
    TiposDocumento: documentTypes.map((NomeTipoDocumento, at) => ({
      Ativo: true,
      IdTipoDocumento: at + 1,
      NomeTipoDocumento,
    })),
  }
})
answer(contract.PostOportunidadeDocumento, async ({ request }, { person }) => {
  const { IdCandidato, IdTipoDocumento, DescricaoDocumento, NomeArquivo, Arquivo } = request
  ownApplication(person, IdCandidato)
  if (!documentTypes[IdTipoDocumento - 1]) refuse('Escolha o tipo do documento.')
  // For application 12 and type 2 the name is 'CANDIDATURA.12.2'. Both numbers have been checked
  // by now, so no file is stored under an application that isn't the person's.
  const { id } = await storeFile(person, documentOf(IdCandidato, IdTipoDocumento), NomeArquivo, Arquivo)
  // While a picture became a PDF, another document may have come.
  const application = ownApplication(person, IdCandidato)
  // An id already listed is taken out first, so it appears once, with the newest description and
  // day.
  const others = application.documents.filter(({ document }) => document !== id)
  // Trimmed before the cut, so blanks in front don't use up the 200 characters.
  const sent = {
    document: id,
    type: IdTipoDocumento,
    description: DescricaoDocumento.trim().slice(0, 200),
    sent: today(),
  }
  applications.change(person.cpf, { ...application, documents: [...others, sent] })
  return {}
})
answer(contract.DeleteOportunidadeAnexoDocumentos, ({ IdDocumento }, { person }) => {
  // Going through the person's own applications alone keeps other people's lists out of reach.
  // Those without the document are written back with the same list.
  for (const application of applications.of(person.cpf))
    applications.change(person.cpf, {
      ...application,
      documents: application.documents.filter(({ document }) => document !== IdDocumento),
    })
  return {}
})
