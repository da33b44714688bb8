import {
  BuscarListas,
  BuscarTipoAcidente,
  GravarFormularioAnamnese,
  ObterDadosServidor,
  ObterFormularioAnamnese,
} from '../../../src/areas/occupational/questionnaire/contract.ts'
import {
  FormularioAnamnesePostRec,
  FormularioAnamneseRec,
} from '../../../src/areas/occupational/questionnaire/records.ts'
import { diseases } from '../../people/diseases.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { collection } from '../../runtime/store.ts'
import { changeExam, examOf } from './exams.ts'
import { difficulties } from './functioning.ts'

/** Under the number of its exam, by registration. */
const forms = collection<FormularioAnamnesePostRec>('anamnese')

const ACCIDENTS = [
  'Queda',
  'Corte ou perfuração',
  'Choque elétrico',
  'Queimadura',
  'Esforço excessivo',
  'Acidente de trânsito a trabalho',
  'Acidente no caminho do trabalho',
  'Outro',
].map((descricao, at) => ({ codigo: at + 1, descricao }))
const CidLista = diseases.map(({ code, name }) => ({ Codigo: code, Descricao: name }))

answer(BuscarTipoAcidente, () => ({ listaTipoAcidenteOutPut: ACCIDENTS }))
answer(BuscarListas, () => ({ ListaOutput: { CidLista, CifLista: difficulties } }))
answer(ObterDadosServidor, (_, { person, link }) => ({
  DadosServidor: registrationOf(person, link).ServidorFetch,
}))

/** What was posted has codes alone: read, each has its name. */
function asRead({
  id: _,
  HistoricoOcupacional: history,
  ...sections
}: FormularioAnamnesePostRec & { id: number }) {
  return FormularioAnamneseRec({
    ...sections,
    HistoricoOcupacional: {
      ...history,
      ListaDoencaTrabalho: history.ListaDoencaTrabalho.map(({ CodigoCid, CodigoCif }) => ({
        Cid: CidLista.find(({ Codigo }) => Codigo === CodigoCid)!,
        Cif: difficulties.find(({ codigoCif }) => codigoCif === CodigoCif) ?? {
          codigoCif: '',
          descricaoCif: '',
        },
      })),
      ListaAcidenteTrabalho: history.ListaAcidenteTrabalho.map(({ CodigoTipo, ...accident }) => ({
        ...accident,
        Tipo: ACCIDENTS.find(({ codigo }) => codigo === CodigoTipo)!,
      })),
    },
  })
}

answer(ObterFormularioAnamnese, ({ codFormulario }, { link }) => {
  const { id } = examOf(link, codFormulario)
  const form = forms.get(link!.registration, id)
  return { formularioAnamnese: form && asRead(form) }
})

const SHORT = 100
const LONG = 600
answer(GravarFormularioAnamnese, ({ CodFormulario, Formulario, Secoes, Concluido }, { link }) => {
  const exam = examOf(link, CodFormulario)
  if (exam.state !== 'CONFIRMADO') refuse('O questionário deste exame já não pode mudar.')
  const { HistoricoOcupacional: history, ...sections } = Formulario
  const remarks = [history.Observacoes, ...Object.values(sections).map(({ Observacao }) => Observacao)]
  if (history.DescricaoEquipamentoProtecao.length > SHORT || remarks.some(({ length }) => length > LONG))
    refuse('Uma das respostas é longa demais.')
  const isKnown =
    history.ListaDoencaTrabalho.every(({ CodigoCid }) =>
      CidLista.some(({ Codigo }) => Codigo === CodigoCid),
    ) &&
    history.ListaAcidenteTrabalho.every(({ CodigoTipo }) =>
      ACCIDENTS.some(({ codigo }) => codigo === CodigoTipo),
    )
  if (!isKnown) refuse('Escolha na lista a doença e o tipo de acidente.')
  const before = forms.get(link!.registration, exam.id) ?? FormularioAnamnesePostRec()
  const changed = Object.entries(Formulario).filter(([section]) => Secoes.includes(section))
  forms.put(link!.registration, { ...before, ...Object.fromEntries(changed), id: exam.id })
  if (Concluido) changeExam(link, { ...exam, told: true })
  return {}
})
