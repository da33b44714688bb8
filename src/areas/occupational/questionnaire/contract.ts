import { GetServidorRestResponseRec } from '../../../records/people/servant.ts'
import { hidden, moduleAction, reply, type Screen, screen } from '../../../runtime/contract.ts'
import { Bool, Integer, list, Text } from '../../../runtime/record.ts'
import {
  CidDifTipoAcidenteResponseRec,
  FormularioAnamnesePostRec,
  FormularioAnamneseRec,
  TipoAcidenteResponseRec,
} from './records.ts'

const form = { codFormulario: Integer, podeEditarAnamnese: Bool }
export const Anamnese1HistoricoOcupacional = screen('MinhaSaude.Anamnese1HistoricoOcupacional', form)
export const ObterFormularioAnamnese = Anamnese1HistoricoOcupacional.dataAction('obterFormularioAnamnese', {
  ...reply,
  formularioAnamnese: FormularioAnamneseRec,
})

/** What the part before has just left; whoever comes back or loads the page again asks the server. */
const further = { ...form, anamneseSerializada: hidden(Text) }
export const Anamnese2AntecedentesPessoais = screen('MinhaSaude.Anamnese2AntecedentesPessoais', further)
export const ObterDadosServidor = Anamnese2AntecedentesPessoais.dataAction('ObterDadosServidor', {
  DadosServidor: GetServidorRestResponseRec,
})
export const Anamnese3AntecedentesFamiliares = screen('MinhaSaude.Anamnese3AntecedentesFamiliares', further)
export const Anamnese4HabitosPessoais = screen('MinhaSaude.Anamnese4HabitosPessoais', further)
export const Anamnese5CondicoesAtuaisTrabalho = screen('MinhaSaude.Anamnese5CondicoesAtuaisTrabalho', further)
export const parts = [
  [Anamnese1HistoricoOcupacional, 'Seu trabalho até hoje'],
  [Anamnese2AntecedentesPessoais, 'Sua saúde'],
  [Anamnese3AntecedentesFamiliares, 'Saúde da família'],
  [Anamnese4HabitosPessoais, 'Seus hábitos'],
  [Anamnese5CondicoesAtuaisTrabalho, 'Seu trabalho hoje'],
] as const satisfies (readonly [Screen, string])[]

/** Every part saves the sections of the form that it names; the last one also says that the form is complete. */
export const GravarFormularioAnamnese = moduleAction(
  'GravarFormularioAnamnese',
  { CodFormulario: Integer, Formulario: FormularioAnamnesePostRec, Secoes: list(Text), Concluido: Bool },
  reply,
)

export const Anamnese1HistoricoOcupacionalAdicionar = screen(
  'MinhaSaude.Anamnese1HistoricoOcupacionalAdicionar',
  {
    anamneseGetJson: hidden(Text),
    isInsert: Bool,
    codFormulario: Integer,
    /** The list, and where in it the entry stands. */
    lista: Text,
    posicao: Integer,
  },
)
export const BuscarTipoAcidente = Anamnese1HistoricoOcupacionalAdicionar.dataAction('BuscarTipoAcidente', {
  listaTipoAcidenteOutPut: list(TipoAcidenteResponseRec),
})
export const BuscarListas = screen('MinhaSaude.BuscarCodigos', {}).dataAction('BuscarListas', {
  ListaOutput: CidDifTipoAcidenteResponseRec,
})
