import { expect, test } from 'vitest'
import {
  CarregarListaExames,
  GetASO,
  GravarConfirmacao,
} from '../../../src/areas/occupational/exam/contract.ts'
import {
  CancelarInscricao,
  GetListaInscricoes,
  InscricaoDetalhada,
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

test('what is posted as codes reads back whole, with "no" apart from "not answered"', async () => {
  await post(GravarFormularioAnamnese, { CodFormulario: current, Formulario }, marina)
  const { outputs } = await post(ObterFormularioAnamnese, { codFormulario: current }, marina)
  expect(outputs.formularioAnamnese).toEqual(form)
})

test('exam, questionnaire and enrolment are their owner’s alone', async () => {
  const [enrolment] = (await post(GetListaInscricoes, {}, marina)).outputs.Inscricoes
  const id = enrolment!.Codigo
  const tried = [
    await post(ObterFormularioAnamnese, { codFormulario: current }, paulo),
    await post(GravarFormularioAnamnese, { CodFormulario: current, Formulario }, paulo),
    await post(GravarConfirmacao, { IdExame: current, Resposta: 'N' }, paulo),
    await post(GetASO, { id: last }, paulo),
    await post(CancelarInscricao, { Codigo: id }, paulo),
    await post(InscricaoDetalhada, { id, TelaOrigemChamada: 'PromocaoSaudeT1' }, paulo),
    // Over and done with, it doesn't change any more.
    await post(GravarFormularioAnamnese, { CodFormulario: last, Formulario }, marina),
  ]
  expect(tried.map(({ outputs }) => outputs.Sucesso)).toEqual(tried.map(() => false))
  expect((await post(GetListaInscricoes, {}, marina)).outputs.Inscricoes[0]).toEqual(enrolment)
})
