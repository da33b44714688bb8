import { screen } from '../../runtime/contract.ts'
import { Bool, DateOnly, list, Text } from '../../runtime/record.ts'
import { LogPessoaStructureRec } from './records.ts'

// For the support staff, who are the only ones to read what has changed in people's requests.

export const VrdaLogPessoa = screen('VRDA.VrdaLogPessoa', {})
export const GetData = VrdaLogPessoa.dataAction('GetData', { IsAcessoPemitido: Bool })
export const BuscarLog = VrdaLogPessoa.dataAction(
  'BuscarLog',
  { Response: list(LogPessoaStructureRec) },
  { values: { CpfFiltro: Text, DataInicioFiltro: DateOnly, DataFimFiltro: DateOnly } },
)
