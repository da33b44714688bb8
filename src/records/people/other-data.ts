import { Bool, exact, Integer, record, Text, type Value } from '../../runtime/record.ts'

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

/** Where one's own data differ from the tax authority's. */
export const ControleDivergenciaRec = exact({ Nome: Bool, NomeMae: Bool, DataNascimento: Bool, Sexo: Bool })
export type ControleDivergenciaRec = Value<typeof ControleDivergenciaRec>

/** Marital statuses, and levels of schooling too. */
export const EstadoCiviltemRec = record({ Id: Text, Nome: Text })
export type EstadoCiviltemRec = Value<typeof EstadoCiviltemRec>
export const TitulacaoItemRec = record({ Nome: Text, CodigoBelmar: Text })
export type TitulacaoItemRec = Value<typeof TitulacaoItemRec>

export const TipoDeficienciaItemRec = record({ ChaveBelmar: Text, Nome: Text })
export type TipoDeficienciaItemRec = Value<typeof TipoDeficienciaItemRec>

/** A social name, and the legal act on which it rests. */
export const dadosNomeSocialRec = record({ dataDiplomaLegal: Text, diplomaLegal: Text, nome: Text })
/** How a formation is called in the record, and how it should be. */
export const DadoFormacaoRec = exact({ NomeAtual: Text, NomeNovo: Text })
/** Whatever else is to be corrected, with the document that proves it. */
export const DadoSolicitacaoExtraRec = exact({ CodigoDocumento: Text, Texto: Text, IndexDocumento: Integer })
/** Whether a field's form is open. */
export const ControleCampoOutrosDadosRec = exact({ ShowForm: Bool })
