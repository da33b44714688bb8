import { expect, test } from 'vitest'
import {
  CarregarListaExames,
  GetASO,
  GravarConfirmacao,
  GravarTermo,
} from '../../../src/areas/occupational/exam/contract.ts'
import {
  CancelarInscricao,
  GetListaInscricoes,
  InscricaoDetalhada,
  PostPromocaoSaudeInscricoes,
} from '../../../src/areas/occupational/programmes/contract.ts'
import {
  GravarFormularioAnamnese,
  ObterFormularioAnamnese,
} from '../../../src/areas/occupational/questionnaire/contract.ts'
import { ConverterListaGetToPost } from '../../../src/areas/occupational/questionnaire/convert.ts'
import { FormularioAnamneseRec } from '../../../src/areas/occupational/questionnaire/records.ts'
import { toJson } from '../../../src/runtime/record.ts'
import { post, signIn } from '../../calls.ts'
import { plantSeeds } from '../../runtime/store.ts'
import './exam-answers.ts'
import './programme-answers.ts'
import './questionnaire.ts'

plantSeeds()
const [marina, paulo] = [await signIn('Marina'), await signIn('Paulo')]
const { Exames } = (await post(CarregarListaExames, {}, marina)).outputs
const [current, last] = Exames.map(({ CodigoOferta }) => CodigoOferta) as [number, number]

const form = FormularioAnamneseRec()
Object.assign(form.HistoricoOcupacional, {
  PossuiDoencaTrabalho: 'S',
  PossuiOutroEmprego: 'N',
  ListaDoencaTrabalho: [
    { Cid: { Codigo: 'J45', Descricao: 'Asma' }, Cif: { codigoCif: 'b440', descricaoCif: 'Respiração' } },
    { Cid: { Codigo: 'M54.5', Descricao: 'Dor lombar baixa' }, Cif: { codigoCif: '', descricaoCif: '' } },
  ],
  ListaAcidenteTrabalho: [
    {
      Tipo: { codigo: 1, descricao: 'Queda' },
      Ano: 2019,
      Descricao: '',
      PossuiSequela: 'S',
      descricaoSequela: 'Dor no joelho',
    },
  ],
})
form.AntecedentesFamiliares.Diabetes = 'N'
const Formulario = ConverterListaGetToPost(toJson(FormularioAnamneseRec, form))
const Secoes = Object.keys(Formulario)

test('what is posted as codes reads back whole, with "no" apart from "not answered"', async () => {
  await post(GravarFormularioAnamnese, { CodFormulario: current, Formulario, Secoes }, marina)
  const { outputs } = await post(ObterFormularioAnamnese, { codFormulario: current }, marina)
  expect(outputs.formularioAnamnese).toEqual(form)
})

test('a section that somebody saves leaves what was answered elsewhere meanwhile', async () => {
  const stale = ConverterListaGetToPost(toJson(FormularioAnamneseRec, FormularioAnamneseRec()))
  stale.HabitosPessoais.PossuiHobby = 'S'
  const inputs = { CodFormulario: current, Formulario: stale, Secoes: ['HabitosPessoais'] }
  await post(GravarFormularioAnamnese, inputs, marina)
  const { outputs } = await post(ObterFormularioAnamnese, { codFormulario: current }, marina)
  const { HabitosPessoais, ...others } = outputs.formularioAnamnese
  expect(HabitosPessoais.PossuiHobby).toBe('S')
  expect({ ...others, HabitosPessoais: form.HabitosPessoais }).toEqual(form)
})

test('the same once more, after a lost reply, does what was asked and no more', async () => {
  const exam = (await post(CarregarListaExames, {}, paulo)).outputs.Exames[0]!.CodigoOferta
  const place = { Estado: 53, Municipio: 5300108 }
  const Request = {
    CodigoGrupoAtividade: 302,
    CodigoMotivoParticipacao: 1,
    Contato: { Ddd: 61, Telefone: 33334444 },
  }
  const twice = async <O extends Parameters<typeof post>[0]>(
    operation: O,
    inputs: Parameters<typeof post<O>>[1],
  ) => {
    await post(operation, inputs, paulo)
    return (await post(operation, inputs, paulo)).outputs
  }
  const said = [
    await twice(GravarConfirmacao, { IdExame: exam, Resposta: 'S' }),
    await twice(GravarTermo, { CodigoOferta: exam, Resposta: 'S', Local: place }),
    await twice(PostPromocaoSaudeInscricoes, { Request }),
  ]
  expect(said).toMatchObject([{ Sucesso: true }, { Sucesso: true }, { Sucesso: true }])
  expect((await post(GetListaInscricoes, {}, paulo)).outputs.Inscricoes).toHaveLength(1)
  // What can't be taken back still can't.
  const other = [
    await post(GravarConfirmacao, { IdExame: exam, Resposta: 'N' }, paulo),
    await post(GravarTermo, { CodigoOferta: exam, Resposta: 'N' }, paulo),
  ]
  expect(other.map(({ outputs }) => outputs.Sucesso)).toEqual([false, false])
})

test('exam, questionnaire and enrolment are their owner’s alone', async () => {
  const [enrolment] = (await post(GetListaInscricoes, {}, marina)).outputs.Inscricoes
  const id = enrolment!.Codigo
  const tried = [
    await post(ObterFormularioAnamnese, { codFormulario: current }, paulo),
    await post(GravarFormularioAnamnese, { CodFormulario: current, Formulario, Secoes }, paulo),
    await post(GravarConfirmacao, { IdExame: current, Resposta: 'N' }, paulo),
    await post(GetASO, { id: last }, paulo),
    await post(CancelarInscricao, { Codigo: id }, paulo),
    await post(InscricaoDetalhada, { id, TelaOrigemChamada: 'PromocaoSaudeT1' }, paulo),
    // Over and done with, it doesn't change any more.
    await post(GravarFormularioAnamnese, { CodFormulario: last, Formulario, Secoes }, marina),
  ]
  expect(tried.filter(({ outputs }) => !outputs.MensagemErro)).toEqual([])
  expect((await post(GetListaInscricoes, {}, marina)).outputs.Inscricoes[0]).toEqual(enrolment)
})
