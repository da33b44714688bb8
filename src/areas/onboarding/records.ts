import { type Row, rows } from '../../app/filing/rows.ts'
import { record, Text, type Value } from '../../runtime/record.ts'

export const GrupoSanguineoRec = record({ Codigo: Text, Descricao: Text })

/** What a man who was born here proves his military service with. */
export const ComprovanteMilitarRec = record({ Numero: Text, Serie: Text, Orgao: Text })

// Of these a candidate may have several, each with its values under codes of their own.

export const formacoes = rows('Formação', {
  Titulacao: ['QXFORMTIT', 'Titulação'],
  DescricaoFormacao: ['QXFORMNOME', 'Curso'],
  IsInformarFormacaoManualmente: ['QXFORMMANUAL'],
  Pais: ['QXFORMPAIS', 'País'],
  Uf: ['QXFORMUF', 'Estado'],
  Municipio: ['QXFORMMUN', 'Cidade'],
  CodigoAnexo: ['QXFORMANEXO', 'Comprovante de formação', 'document'],
})

export type FormacaoEdicao = Row<keyof typeof formacoes.columns>

/** Other posts, jobs or functions in the public service. */
export const AcumuloCargoVrda = rows('Outro cargo', {
  Cargo: ['QXACUCARGO', 'Cargo, emprego ou função'],
  Orgao: ['QXACUORGAO', 'Órgão'],
  Esfera: ['QXACUESFERA', 'Esfera'],
  HorasSemanais: ['QXACUHORAS', 'Horas por semana'],
})

/** Where pay shall be credited. */
export const conta = rows('Conta', {
  Banco: ['QXBANCO'],
  Cnpj: ['QXBANCOCNPJ'],
  Nome: ['QXBANCONOME', 'Banco'],
  Agencia: ['QXAGENCIA', 'Agência'],
  Conta: ['QXCONTA', 'Conta'],
})

/** One change of an onboarding request, for the support staff. */
export const LogPessoaStructureRec = record({
  Id: Text,
  Cpf: Text,
  Nome: Text,
  /** "2027-01-04T10:32:05" */
  DataHora: Text,
  CodigoRequerimento: Text,
  /** "Dados", "Documentos", "Situação" or "Assinatura". */
  Tipo: Text,
  Descricao: Text,
  Responsavel: Text,
})
export type LogPessoaStructureRec = Value<typeof LogPessoaStructureRec>
