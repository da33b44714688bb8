import { Origem } from '../../../app/people/checks.ts'
import { DocumentacaoServidorRec } from '../../../records/people/papers.ts'
import { GetUnidadeGestoraResponseRec } from '../../../records/people/units.ts'
import { EnderecoRec } from '../../../records/requests/places.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, Integer, list, Text } from '../../../runtime/record.ts'
import { registration } from '../../personal/contract.ts'
import { GetInconsistenciaTarvekRestResponseRec, InconsistenciaRec } from './records.ts'

/** The way to all that is to correct, wherever it was found. */
export const InconsistenciasCadastrais = screen('Inconsistencias.InconsistenciasCadastrais', {})
export const CarregarPendencias = InconsistenciasCadastrais.dataAction('Carregar', {
  ...reply,
  /** How many the registry has, and how many the reporting system. */
  Cadastro: Integer,
  Tarvek: Integer,
  EscolaridadePendente: Bool,
  PisPendente: Bool,
})
export const EscolaridadePendente = screen('Inconsistencias.EscolaridadePendente', {})
export const PisPendente = screen('Inconsistencias.PisPendente', {})

const found = { ...reply, Inconsistencias: list(InconsistenciaRec) }
export const InconsistenciasCadastraisConsulta = screen(
  'Inconsistencias.InconsistenciasCadastraisConsulta',
  {},
)
export const CarregaInconsistencias = InconsistenciasCadastraisConsulta.dataAction(
  'CarregaInconsistencias',
  found,
)
export const GetUnidadeGestoraFetch = InconsistenciasCadastraisConsulta.dataAction('GetUnidadeGestoraFetch', {
  UnidadeGestoraFetch: GetUnidadeGestoraResponseRec,
  ...reply,
})

export const InconsistenciasCadastraisCadastro = screen(
  'Inconsistencias.InconsistenciasCadastraisCadastro',
  {},
)
export const CarregaInconsistenciasCadastro = InconsistenciasCadastraisCadastro.dataAction(
  'CarregaInconsistencias',
  found,
)
export const GetDadosPessoaisFetch = InconsistenciasCadastraisCadastro.dataAction(
  'GetDadosPessoaisFetch',
  registration,
)
/** Saves the fields that are named, and no other. */
export const CorrigirInconsistencias = InconsistenciasCadastraisCadastro.serverAction(
  'CorrigirInconsistencias',
  {
    TokenJWT: Text,
    Campos: list(Text),
    ...Origem.fields,
    ...DocumentacaoServidorRec.fields,
    Endereco: EnderecoRec,
  },
  reply,
)

export const InconsistenciasTarvekConsulta = screen('Inconsistencias.InconsistenciasTarvekConsulta', {})
export const CarregaInconsistenciasTarvek = InconsistenciasTarvekConsulta.dataAction(
  'CarregaInconsistencias',
  { ...reply, Inconsistencias: GetInconsistenciaTarvekRestResponseRec },
)
