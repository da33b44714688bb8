import { formatDateTime } from '../../../app/text/formats.ts'
import { FormatarCPF } from '../../../app/text/masks.ts'
import type { Value } from '../../../runtime/record.ts'
import type { AcessoRec, ControleValidacaoCadastralRecord, UserRec } from './records.ts'

const moment = (at: string) => (at ? formatDateTime(at) : '')

// The columns of the console's tables.
type User = Value<typeof UserRec>
export const usuarios = {
  Name: ({ Name }: User) => Name,
  Username: ({ Username }: User) => Username,
  Creation: ({ Creation }: User) => moment(Creation),
  LastLogin: ({ LastLogin }: User) => moment(LastLogin),
}
type Acesso = Value<typeof AcessoRec>
export const acessos = {
  Nome: ({ Nome }: Acesso) => Nome,
  CPF: ({ CPF }: Acesso) => FormatarCPF(CPF),
  Matrícula: ({ GrMatricula }: Acesso) => GrMatricula,
  Início: ({ Inicio }: Acesso) => moment(Inicio),
  Canal: ({ Canal }: Acesso) => Canal,
  Dispositivo: ({ Dispositivo }: Acesso) => Dispositivo,
  Sistema: ({ Sistema }: Acesso) => Sistema,
}
type Registro = Value<typeof ControleValidacaoCadastralRecord>
export const validacoes = {
  CPF: ({ ControleValidacaoCadastral: { CPF } }: Registro) => FormatarCPF(CPF),
  'Gr Matricula': ({ ControleValidacaoCadastral }: Registro) => ControleValidacaoCadastral.GrMatricula,
  'Passo Atual': ({ ControleValidacaoCadastral }: Registro) => ControleValidacaoCadastral.PassoAtual,
  'Data Ultimo Continuar Depois': ({ ControleValidacaoCadastral }: Registro) =>
    moment(ControleValidacaoCadastral.DataUltimoContinuarDepois),
}
export const direita = ['Passo Atual', 'Data Ultimo Continuar Depois']
