/*
 * Runs the talent area's requests against the sample data, signed in as different people.
 * Importing the answer modules registers their operations and samples, and the seeds are planted
 * once for the whole run. The tests therefore share one store, and their order counts: Letícia's
 * languages are tested before her curriculum is deleted, and Marina's experiences build on an
 * untouched start.
 */
import { expect, test } from 'vitest'
import * as curriculum from '../../../src/areas/talent/curriculum/contract.ts'
import * as opportunities from '../../../src/areas/talent/opportunities/contract.ts'
import {
  BancoTalentosIdiomaRec,
  ExperienciaProfissionaiItemRec,
} from '../../../src/records/people/curriculum.ts'
import { post, signIn } from '../../calls.ts'
import { people } from '../../people/people.ts'
import { app } from '../../runtime/answer.ts'
import { plantSeeds } from '../../runtime/store.ts'
import './opportunities/application-answers.ts'
import './curriculum/experiences.ts'
import './curriculum/lists.ts'
import './curriculum/samples.ts'
import './curriculum/answers.ts'
import './opportunities/notice-answers.ts'
import './opportunities/notice-samples.ts'
import './opportunities/opportunities.ts'
import './suggestions.ts'

// Has to come after the imports, since each sample module hands over its seed when it is loaded.
plantSeeds()

test('no reply names another candidate', async () => {
  const marina = await signIn('Marina')
  // The CPF and the name of everybody but Marina. Her own may appear, because replies show a
  // person their own application.
  const others = people
    .filter(({ name }) => !name.startsWith('Marina'))
    .flatMap(({ cpf, name }) => [cpf, name])
  // In the samples, opportunity 1 of this notice has applications from several other people, so a
  // leak would show here.
  const IdEditalInput = '101'
  for (const [operation, inputs] of [
    [opportunities.CarregarOportunidades, {}],
    [opportunities.CarregarEditais, {}],
    [opportunities.CarregarBusca, {}],
    [opportunities.CarregarEdital, { IdEditalInput }],
    [opportunities.CarregarOportunidade, { IdEditalInput, IdOportunidadeInput: '1' }],
  ] as const) {
    const { status, outputs } = await post(operation, inputs, marina)
    expect(status).toBe(200)
    const text = JSON.stringify(outputs)
    // Comparing the filtered list with an empty one, rather than asking for a boolean, makes a
    // failure print which names or numbers got through.
    expect(others.filter(other => text.includes(other))).toEqual([])
  }
})

test('what is changed stays the same entry', async () => {
  const leticia = await signIn('Letícia')
  const languages = async () => (await post(curriculum.CarregarIdioma, {}, leticia)).outputs.response
  const request = BancoTalentosIdiomaRec({ IdIdioma: 2, Nome: 'Espanhol', Leitura: 'INT' })
  expect((await post(curriculum.Idioma.Post, { request }, leticia)).outputs.Sucesso).toBe(true)
  // Two entries: the one from the samples and the Spanish just added. The count also guards
  // against a Post that replaces instead of adding.
  expect(await languages()).toHaveLength(2)
  // Read back from the server because the id of the entry is given there; Put needs it to find
  // what to change.
  const entry = (await languages()).find(({ Nome }) => Nome === 'Espanhol')!
  await post(curriculum.Idioma.Put, { request: { ...entry, Leitura: 'NEN' } }, leticia)
  expect(await languages()).toContainEqual({ ...entry, Leitura: 'NEN' })
  // Nobody changes what is another person's.
  const { outputs } = await post(
    curriculum.Idioma.Put,
    { request: { ...entry, IdIdioma: 3 } },
    await signIn('Marina'),
  )
  // The id belongs to Letícia's entry but the session is Marina's, so the change must be refused
  // as if the entry were gone.
  expect(outputs).toMatchObject({ Sucesso: false, MensagemErro: expect.stringContaining('não está mais') })
})

test('a current job has no end, and what was imported isn’t offered again', async () => {
  const marina = await signIn('Marina')
  // Says that the job is current and yet gives an end, May 2021. The server has to put the flag
  // first and keep zeros for the end.
  const job = ExperienciaProfissionaiItemRec({
    NomeInstituicao: 'Casa Aberta',
    NomeFuncao: 'Voluntária',
    MesInicio: 3,
    AnoInicio: 2020,
    MesFim: 5,
    AnoFim: 2021,
    TrabalhoAtual: true,
  })
  await post(curriculum.ExperienciaProfissional.Post, { request: job }, marina)
  const { outputs } = await post(curriculum.CarregarExperiencias, {}, marina)
  // An array passed to toMatchObject must also match in length, so this proves that Marina has
  // this one experience and no other.
  expect(outputs.Experiencias).toMatchObject([{ NomeFuncao: 'Voluntária', MesFim: 0, AnoFim: 0 }])
  const history = async () => (await post(curriculum.GetHistoricoFuncional, {}, marina)).outputs.Historico
  const [first, ...rest] = await history()
  // The same key twice must import a single job, hence the count of 1. Afterwards the history
  // offers exactly the remaining ones, in the same order.
  const imported = { request: [first!.Chave, first!.Chave] }
  expect((await post(curriculum.PostHistoricoFuncional, imported, marina)).outputs.Importadas).toBe(1)
  expect(await history()).toEqual(rest)
})

test('nobody stands in a selection without a curriculum', async () => {
  const leticia = await signIn('Letícia')
  const request = { IdEdital: '101', IdOportunidade: '1', AceitouTermos: true }
  await post(opportunities.PostOportunidadesInscricao, { request }, leticia)
  const remove = async () => (await post(curriculum.DeleteCurriculo, {}, leticia)).outputs.sucesso
  // The application made just before holds the curriculum in place; once it is withdrawn below,
  // the same call succeeds.
  expect(await remove()).toBe(false)
  const { outputs } = await post(
    opportunities.CarregarOportunidade,
    { IdEditalInput: '101', IdOportunidadeInput: '1' },
    leticia,
  )
  // Candidates hold only the person's own application, so the first is Letícia's. The default of 0
  // keeps the destructuring from throwing if the list is empty.
  const [{ Id: id } = { Id: 0 }] = outputs.Oportunidade.Candidatos
  await post(opportunities.DeleteOportunidadesInscricao, { id }, leticia)
  expect(await remove()).toBe(true)
})

test('a file that stands in two applications goes from one alone, and a deleted curriculum stays so', async () => {
  const marina = await signIn('Marina')
  const Arquivo = Buffer.from('%PDF-1.7').toString('base64')
  const documentsOf = async (IdOportunidadeInput: string) =>
    (await post(opportunities.CarregarOportunidade, { IdEditalInput: '101', IdOportunidadeInput }, marina))
      .outputs
  // Applies to both opportunities and attaches a file with the same name and content to each, so
  // that deleting from one could wrongly reach the other.
  for (const IdOportunidade of ['1', '2']) {
    const request = { IdEdital: '101', IdOportunidade, AceitouTermos: true }
    await post(opportunities.PostOportunidadesInscricao, { request }, marina)
    const [candidate] = (await documentsOf(IdOportunidade)).Oportunidade.Candidatos
    const document = {
      IdTipoDocumento: 1,
      DescricaoDocumento: '',
      NomeArquivo: 'diploma.pdf',
      ExtensaoArquivo: 'pdf',
    }
    await post(
      opportunities.PostOportunidadeDocumento,
      { request: { IdCandidato: candidate!.Id, ...document, Arquivo } },
      marina,
    )
  }
  // Only the attachment of the first application is deleted, by its document id. The first list
  // must end up empty while the second keeps its one file.
  const [attached] = (await documentsOf('1')).listaAnexosDocumentos
  const { IdDocumento } = attached!.AnexoDocumento
  await post(opportunities.DeleteOportunidadeAnexoDocumentos, { IdDocumento }, marina)
  expect((await documentsOf('1')).listaAnexosDocumentos).toHaveLength(0)
  expect((await documentsOf('2')).listaAnexosDocumentos).toHaveLength(1)

  const rafael = await signIn('Rafael')
  // Rafael has no curriculum. Loading parts of it must fail rather than start a new one, which the
  // id of 0 afterwards confirms.
  for (const load of [curriculum.CarregarSobre, curriculum.CarregarExperiencias])
    expect((await post(load, {}, rafael)).outputs.Sucesso).toBe(false)
  expect((await post(opportunities.GetCurriculo, {}, rafael)).outputs.response.IdCurriculo).toBe(0)
})

test('suggestions ask for the session', async () => {
  const ask = (authorization: string) =>
    app.request('/mirtal/rest/local/GetAreaAtuacao?texto=dados', { headers: { authorization } })
  expect((await ask('')).status).toBe(401)
  const { authorization } = await signIn('Marina')
  // Suggestions expect the bare token in the header, whereas signIn returns it with the Bearer
  // prefix, so the prefix is cut off first.
  const reply = await ask(authorization.replace('Bearer ', ''))
  expect(await reply.json()).toEqual([{ id: expect.any(Number), nome: 'Análise de dados' }])
})
