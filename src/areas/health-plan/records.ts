import { AnexoItemRec } from '../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import { Bool, Decimal, exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** One of an operator's plans. */
export const PlanosSaudeRec = record({ Numero: Text, Nome: Text })
export type PlanosSaudeRec = Value<typeof PlanosSaudeRec>

/** Who runs a plan. An institution that isn't registered with the regulator has neither number nor plans. */
export const GetOperadoraANSResponseRec = record({
  NumeroANS: Text,
  Cnpj: Text,
  Nome: Text,
  Planos: list(PlanosSaudeRec),
})
export type GetOperadoraANSResponseRec = Value<typeof GetOperadoraANSResponseRec>

/** Who runs a plan, in a list of those that are registered. */
export const ListaRegistroOperadoraItemRec = record({ CoOperadoraSaude: Text, NoOperadoraSaude: Text })
/** A company as its registry knows it. */
export const GetConsultaCnpjVantorResponseRec = record({
  cnpj: Text,
  nome_fantasia: Text,
  razao_social: Text,
  situacao_cadastral: Text,
})

/** A registered dependant; the birth date has eight digits, the year first. */
export const ListaRegistroDependenteItemRec = record({
  DaNasc: Text,
  Nome: Text,
  NuCPF: Text,
  Parentesco: Text,
})
export type ListaRegistroDependenteItemRec = Value<typeof ListaRegistroDependenteItemRec>

/** Whether a modality is open to the person, and what it brings. */
export const ResponseHabilitadoRessarcimentoPlanoRec = exact({
  codigo: Text,
  mensagem: Text,
  textoApto: Text,
})

/** The plan that the person holds. */
export const PlanoAtualRec = record({
  /** A modality's code. */
  Modalidade: Text,
  /** "S" is a suspended plan. */
  Situacao: Text,
  NumeroANS: Text,
  Cnpj: Text,
  NomeInstituicaoRessarc: Text,
  NaoIntegradaANS: Bool,
  PlanoNumeroANS: Text,
  PlanoNome: Text,
})
export type PlanoAtualRec = Value<typeof PlanoAtualRec>

const PessoaNoPlanoRec = record({
  Cpf: Text,
  Nome: Text,
  Parentesco: Text,
  DataNascimento: Text,
  Mensalidade: Decimal,
})

/** What the health benefit is to a person; without a plan there is no situation. */
export const GetBeneficioSaudeSuplementarResponseRec = record({
  SituacaoPlano: Text,
  DadosPlanoAtual: PlanoAtualRec,
  MensalidadeTitular: Decimal,
  Dependentes: list(PessoaNoPlanoRec),
  Mensalidade: Decimal,
  Ressarcimento: Decimal,
  Custo: Decimal,
  /** The first month in which it counts for the pay. */
  Inicio: Text,
  /** Whether that month's payroll is still to come. */
  IsFuturo: Bool,
  /** The last month of a plan that is about to end. */
  Fim: Text,
  MotivoSuspensao: Text,
  AnosComprovados: list(Text),
  /** The years that were paid and wait for a proof, the likeliest first. */
  AnosAComprovar: list(Text),
  /** The plans that were paid in those years: the last one of each, and whom else the person had paid before it. */
  PlanosAComprovar: list(record({ Ano: Text, Plano: PlanoAtualRec, OutrasOperadoras: list(Text) })),
})
export type GetBeneficioSaudeSuplementarResponseRec = Value<typeof GetBeneficioSaudeSuplementarResponseRec>

/** The request that is being filled in, with what was chosen where it began. */
export const RequerimentoSaudeRec = exact(
  {
    CodigoRequerimento: LongInteger,
    /** "Adesão" or "Alteração". */
    TipoSolicitacao: Text,
    /** What shall change. */
    TipoRequerimento: Text,
    /** As it is before. */
    DadosPlanoAtual: PlanoAtualRec,
    RequerimentoSaude: PostGravaRequerimentoRequestRec,
    Anexos: list(AnexoItemRec),
  },
  { TipoSolicitacao: 'tipoSolicitacao', RequerimentoSaude: 'requerimentoSaude' },
)
export type RequerimentoSaudeRec = Value<typeof RequerimentoSaudeRec>

export const TipoDocumentoSaudeSuplementarRec = exact({ Codigo: Text, Descricao: Text })
