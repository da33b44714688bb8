import { ContaBancariaRec } from '../../../records/people/bank.ts'
import { ServidorContatoRec } from '../../../records/people/contact.ts'
import { DependenteItemRec } from '../../../records/people/dependants.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { CodigoNomeRec, EstadoCivilRec } from '../../../records/requests/lookups.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, record, Text } from '../../../runtime/record.ts'

/** What the first step offers. */
export const FormAjudaCustoRec = record({
  OpcoesRemuneracao: list(CodigoNomeRec),
  OpcoesRecebimento: list(CodigoNomeRec),
  ContaSalario: ContaBancariaRec,
  /** A change of that account waits for its decision. */
  IsContaEmAnalise: Bool,
})

export const AjudaCusto = screen('AjudaCusto.AjudaCusto', {})
export const CarregarSolicitacoes = AjudaCusto.dataAction('CarregarSolicitacoes', {
  ...reply,
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})

export const AjudaCustoPasso1 = screen('AjudaCusto.AjudaCustoPasso1', {
  CodigoRequerimentoInput: Text,
  /** The administration has prepared the request. */
  IsPreparacao: Bool,
})
export const CarregarPasso1 = AjudaCustoPasso1.dataAction('Carregar', {
  ...reply,
  Formulario: FormAjudaCustoRec,
})

export const AjudaCustoPasso1Endereco = screen('AjudaCusto.AjudaCustoPasso1Endereco', {})
export const CarregarEndereco = AjudaCustoPasso1Endereco.dataAction('Carregar', {
  ...reply,
  MunicipiosExteriorList: list(EstadoCivilRec),
  DadosContato: ServidorContatoRec,
})

export const AjudaCustoPasso2 = screen('AjudaCusto.AjudaCustoPasso2', {})
export const CarregarDependentes = AjudaCustoPasso2.dataAction('Carregar', {
  ...reply,
  Dependentes: list(DependenteItemRec),
})

export const AjudaCustoPasso3 = screen('AjudaCusto.AjudaCustoPasso3', {})
export const AjudaCustoPasso4 = screen('AjudaCusto.AjudaCustoPasso4', {})
