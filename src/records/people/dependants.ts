import { LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** What a dependant can be registered for. */
export const BeneficioDependenteItemRec = record({
  CodigoBeneficioDependente: Text,
  DescBeneficioDependente: Text,
  /** What it brings, in a few sentences. */
  Informacao: Text,
})
export type BeneficioDependenteItemRec = Value<typeof BeneficioDependenteItemRec>

/** A benefit that a dependant has. Its dates are ISO text; without an end it goes on. */
export const BeneficioItemDependenteRec = record({
  Descricao: Text,
  DataCadastro: Text,
  DataInicio: Text,
  DataTerminio: Text,
})
export type BeneficioItemDependenteRec = Value<typeof BeneficioItemDependenteRec>

/** What a benefit is, and to which group it belongs. */
export const DadosBeneficioItemRec = record({ NomeObjeto: Text, NomeGrupo: Text, Carater: Text })

/** One of a servant's dependants, with the benefits under the link in use. */
export const DependenteItemRec = record({
  Cpf: Text,
  Nome: Text,
  DataNascimento: Text,
  Parentesco: Text,
  Beneficios: list(BeneficioItemDependenteRec),
})
export type DependenteItemRec = Value<typeof DependenteItemRec>

export const GetFuncionalDependenteRestResponseRec = record({
  /** What to know before one registers another. */
  MsgInformativoInclusao: Text,
  Dependentes: list(DependenteItemRec),
})

/** How many count for each of these, in the server's words. */
export const TotalDependenteRec = record({ QuantidadeImpostoRenda: Text, QuantidadeSalarioFamilia: Text })

/** A condition under which somebody counts as a dependant. */
export const CondicaoDependenteItemRec = record({
  CodigoCondicaoDependente: Text,
  DescCondicaoDependente: Text,
})
export type CondicaoDependenteItemRec = Value<typeof CondicaoDependenteItemRec>

/** Somebody of a person's family. */
export const FamiliarRec = record({ Codigo: LongInteger, Familiar: Text, NomeParentesco: Text })
export const GetDependentesRESTResponseRec = record({ Dependentes: list(FamiliarRec) })
