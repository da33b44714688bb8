import { Binary, Bool, DateOnly, exact, Integer, LongInteger, Text } from '../../runtime/record.ts'

// Replies of server actions.
export const TextTextIntegerRecord = exact({
  Mnemonico: Text,
  NomeRequerimento: Text,
  DiasAfastamento: Integer,
})
export const TextBoolean1Record = exact({ grauDependencia: Text, isDependente: Bool })
export const TextBooleanRecord = exact({ Mensagem: Text, Sucesso: Bool })

// Screen-state flags.
export const Boolean4Record = exact({ IsMarcarTodos: Bool })
export const BooleanRecord = exact({ IsCancelar: Bool })
export const Boolean1Record = exact({ IsProcessando: Bool })
export const Boolean5Record = exact({ isProcessando: Bool })
export const Boolean2Record = exact({ isLoading: Bool })
export const Boolean3Record = exact({ carregou: Bool })
export const BooleanBooleanRecord = exact({
  HabilitarHoraInicioIntervalo: Bool,
  HabilitarHoraTerminiontervalo: Bool,
})
export const BooleanBooleanBooleanRecord = exact({
  isCondicaoEnabled: Bool,
  isCpfEnabled: Bool,
  isExibeCondicao: Bool,
})
export const BooleanBooleanBoolean1Record = exact({
  IsLoadingAnexo: Bool,
  IsLoadingDesistir: Bool,
  IsLoadingDocumento: Bool,
})
export const BooleanBooleanBoolean2Record = exact({ EmAtraso: Bool, Pendente: Bool, Regular: Bool })

// Flags beside a text or an identifier.
export const TextBoolean2Record = exact({ Beneficio: Text, IsPopoup: Bool })
export const TextBoolean3Record = exact({ TipoCapacitacao: Text, IsProcessando: Bool })
export const TextTextBooleanRecord = exact({ Info: Text, TipoFuncao: Text, IsExecuting: Bool })
export const TextLongIntegerBooleanRecord = exact({
  Justificativa: Text,
  IdMetaIndividual: LongInteger,
  ExibePopup: Bool,
})
export const TextBooleanBooleanRecord = exact({
  mensagemValidacao: Text,
  consultaCpf: Bool,
  isSearching: Bool,
})
export const TextBooleanBoolean1Record = exact({
  mensagemValidacao: Text,
  consultaCodigo: Bool,
  isSearching: Bool,
})

// Values with numbers.
export const TextLongIntegerRecord = exact({ Text: Text, Value: LongInteger })
export const TextLongInteger1Record = exact({ Nome: Text, Valor: LongInteger })
export const TextLongInteger2Record = exact({ Descricao: Text, Pagina: LongInteger })
export const TextLongInteger3Record = exact({ Descricao: Text, Id: LongInteger })
export const TextIntegerRecord = exact({ Descricao: Text, Total: Integer })
export const IntegerIntegerRecord = exact({ Estado: Integer, Municipio: Integer })
export const TextTextLongInteger1Record = exact({ ano: Text, mes: Text, id: LongInteger })
export const TextTextLongIntegerRecord = exact({
  Cpf: Text,
  IndicadorProgramaGestao: Text,
  CodigoTipoProgramaGestao: LongInteger,
})

// Files and periods.
export const TextBinaryData1Record = exact({ FileName: Text, FileContent: Binary })
export const TextBinaryDataRecord = exact({ matricula: Text, ArrayBinary: Binary })
export const DateDateRecord = exact({ PeriodoFim: DateOnly, PeriodoInicio: DateOnly })
