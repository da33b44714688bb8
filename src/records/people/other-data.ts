import { Bool, exact, Integer, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoNomeRec } from '../requests/lookups.ts'

// Registration data that change by a request: their fields, what can be chosen for them, and what was proposed.

/** `Id` is also the place of the field's control in a list of controls. */
export const CampoOutroDadoServidorRec = exact({ Id: Integer, Nome: Text, SufixoEvento: Text })
export type CampoOutroDadoServidorRec = Value<typeof CampoOutroDadoServidorRec>

export const CampoOutroDadoServidor = {
  nomeSocial: { Id: 0, Nome: 'Nome social', SufixoEvento: 'nome_social' },
  nomePai: { Id: 1, Nome: 'Nome do pai', SufixoEvento: 'nome_pai' },
  estadoCivil: { Id: 2, Nome: 'Estado civil', SufixoEvento: 'estado_civil' },
  deficiencia: { Id: 3, Nome: 'Deficiência', SufixoEvento: 'deficiencia' },
  escolaridade: { Id: 4, Nome: 'Escolaridade', SufixoEvento: 'escolaridade' },
  titulacao: { Id: 5, Nome: 'Titulação', SufixoEvento: 'titulacao' },
  dataIngresso: { Id: 6, Nome: 'Data de ingresso', SufixoEvento: 'data_ingresso' },
  chefia: { Id: 7, Nome: 'Chefia', SufixoEvento: 'chefia' },
  unidadeAtuacao: { Id: 8, Nome: 'Unidade de atuação', SufixoEvento: 'unidade_atuacao' },
  solicitacaoExtra: { Id: 9, Nome: 'Outra correção', SufixoEvento: 'solicitacao_extra' },
} satisfies Record<string, CampoOutroDadoServidorRec>

export const ControleCampoOutrosDadosRec = exact({ ShowForm: Bool })
export type ControleCampoOutrosDadosRec = Value<typeof ControleCampoOutrosDadosRec>

/** Where one's own data differ from the tax authority's. */
export const ControleDivergenciaRec = exact({ Nome: Bool, NomeMae: Bool, DataNascimento: Bool, Sexo: Bool })
export type ControleDivergenciaRec = Value<typeof ControleDivergenciaRec>

/** Marital statuses, and levels of schooling too. */
export const EstadoCiviltemRec = record({ Id: Text, Nome: Text })
export type EstadoCiviltemRec = Value<typeof EstadoCiviltemRec>
export { CodigoNomeRec as NivelEscolaridadeItemRec }

export const TitulacaoItemRec = record({ Nome: Text, CodigoBelmar: Text })
export type TitulacaoItemRec = Value<typeof TitulacaoItemRec>

export const TipoDeficienciaItemRec = record({ ChaveBelmar: Text, Nome: Text })
export type TipoDeficienciaItemRec = Value<typeof TipoDeficienciaItemRec>

/** A social name, and the legal act that it rests on. */
export const dadosNomeSocialRec = record({ dataDiplomaLegal: Text, diplomaLegal: Text, nome: Text })
export type dadosNomeSocialRec = Value<typeof dadosNomeSocialRec>

export const DadoFormacaoRec = exact({ NomeAtual: Text, NomeNovo: Text })
export type DadoFormacaoRec = Value<typeof DadoFormacaoRec>

/** What the field for a formation's name is doing. */
export const TextBooleanBooleanIntegerIntegerDadoFormacaoRecord = exact({
  nome: Text,
  editando: Bool,
  exibirCampo: Bool,
  correcoesRestantes: Integer,
  /** Which correction of the list is being edited. */
  indice: Integer,
  DadoFormacao: DadoFormacaoRec,
})

/** `CodigoDocumento` is empty while no document is attached. */
export const DadoSolicitacaoExtraRec = exact({ CodigoDocumento: Text, Texto: Text, IndexDocumento: Integer })
export type DadoSolicitacaoExtraRec = Value<typeof DadoSolicitacaoExtraRec>

/** Each field's value as people read it. */
export const OutrosDadosServidorResumoRec = exact({
  NomeSocial: Text,
  NomePai: Text,
  EstadoCivil: Text,
  UniaoEstavel: Text,
  Deficiencia: Text,
  Escolaridade: Text,
  Titulacao: Text,
  DataIngresso: Text,
  Chefia: Text,
  UnidadeAtuacao: Text,
})
export type OutrosDadosServidorResumoRec = Value<typeof OutrosDadosServidorResumoRec>
