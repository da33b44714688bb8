import { list, record, Text, type Value } from '../../runtime/record.ts'
import { CodigoNomeRec } from '../requests/lookups.ts'
import { ContaPagamentoRec } from './bank.ts'
import { ProvimentosCargoItemRec, ProvimentosFuncaoItemRec } from './career.ts'
import { CarteiraTrabalhoRec, ValeAlimentacaoRefeicaoRec } from './functional-pay.ts'
import {
  CargoEmpregoRec,
  DadosEntradaRec,
  DadosVacanciaRec,
  FormaEntradaRec,
  RegimeJuridicoCargoRec,
  RegimeJuridicoRec,
  situacaoFuncionalRec,
} from './posts.ts'

/** A unit as functional data name it. */
export const UnidadeFuncionalRec = record({ Codigo: Text, Sigla: Text, Nome: Text, Orgao: Text })

/** The agency to which a servant on loan belongs, and the one that they work for. */
export const OrgaoRequisitanteRec = record({ CodigoOrgaoOrigem: Text, CodigoOrgaoRequisitante: Text })
export type OrgaoRequisitanteRec = Value<typeof OrgaoRequisitanteRec>

/** The functional data of one employment link. Parts that a link lacks are empty. */
export const GetFuncionalRestResponseRec = record({
  DadosBasicos: record({
    Nome: Text,
    Matricula: Text,
    Orgao: CodigoNomeRec,
    Unidade: UnidadeFuncionalRec,
    DataIngressoOrgao: Text,
    DataIngressoServicoPublico: Text,
  }),
  situacaoFuncional: situacaoFuncionalRec,
  RegimeJuridico: RegimeJuridicoRec,

  CargoEmprego: CargoEmpregoRec,
  RegimeJuridicoCargo: RegimeJuridicoCargoRec,
  DadosEntrada: DadosEntradaRec,
  FormaEntrada: FormaEntradaRec,
  DadosVacancia: DadosVacanciaRec,
  /** The newest first. */
  ProvimentosCargo: list(ProvimentosCargoItemRec),
  ProvimentosFuncao: list(ProvimentosFuncaoItemRec),

  UnidadeGestaoPessoas: UnidadeFuncionalRec,
  UnidadePagadora: UnidadeFuncionalRec,
  OrgaoRequisitante: OrgaoRequisitanteRec,
  ContaPagamento: ContaPagamentoRec,
  /** The account that takes its place on a day to come. */
  ProximaContaPagamento: ContaPagamentoRec,
  CarteiraTrabalho: CarteiraTrabalhoRec,
  Fgts: record({ DataOpcao: Text, Banco: Text, Conta: Text }),
  Formacao: record({ Escolaridade: Text, Titulacao: Text }),
  ValesAlimentacaoRefeicao: list(ValeAlimentacaoRefeicaoRec),
  ProgramaGestao: record({ Situacao: Text, Modalidade: Text, DataInicio: Text }),
})
export type GetFuncionalRestResponseRec = Value<typeof GetFuncionalRestResponseRec>
