import { isTelefone, telefoneDe } from '../../../app/people/phone.ts'
import { problemasDoEndereco } from '../../../app/places/address.ts'
import type { LocalAtestadoOCRRec, LocalAtestadoRec } from '../../../records/local/certificates.ts'
import { primeiraData } from '../days.ts'
import type { PostAtestadosRestRequestRec } from '../records.ts'

/** What can be read from a certificate's file, under the names that both tables have for it. */
const LIDOS = [
  'Cid',
  'DataAtestado',
  'DiasAfastamento',
  'Especie',
  'Conselho',
  'Profissional',
  'RegistroConselho',
  'SiglaUFConselho',
] as const
type Lido = (typeof LIDOS)[number]
type ComLidos = Pick<LocalAtestadoRec & LocalAtestadoOCRRec, Lido>

/** What was read fills the fields that nobody has filled in yet. */
export function preencher(atestado: ComLidos, lido: ComLidos) {
  for (const campo of LIDOS) if (!atestado[campo]) Object.assign(atestado, { [campo]: lido[campo] })
}
/** Whether a field still says what was read. */
export const foiLido = (campo: Lido, atestado: ComLidos, lido: ComLidos) =>
  Boolean(lido[campo]) && atestado[campo] === lido[campo]

/** Another file takes back what the last one filled in, but nothing that the person wrote. */
export function esvaziarLidos(atestado: ComLidos, lido: ComLidos) {
  for (const campo of LIDOS)
    if (foiLido(campo, atestado, lido))
      Object.assign(atestado, { [campo]: typeof atestado[campo] === 'number' ? 0 : '' })
}

export interface Pendencia {
  /** The step whose matter it is, and its field there. */
  etapa: 2 | 3
  campo: string
  texto: string
}
/** What a certificate still lacks, or says wrongly, by the server's today and the day on which it was first sent. */
export function pendencias(
  { Especie, DataAtestado, DiasAfastamento, Cid, ProfissionalSaude, ...request }: PostAtestadosRestRequestRec,
  hoje: string,
  envio = hoje,
) {
  const { Conselho, Nome, RegistroConselho, SiglaUFConselho } = ProfissionalSaude
  const { Endereco, Contato, AceitaPericiaPorTelesaude } = request
  const endereco = Object.values(problemasDoEndereco(Endereco)).find(Boolean)
  const telefone = telefoneDe(`${Contato.Ddd}${Contato.Telefone}`)
  const registro = { Conselho, SiglaUFConselho, RegistroConselho: RegistroConselho.trim() }
  const [semRegistro = ''] = Object.entries(registro).find(([, valor]) => !valor) ?? []
  const faltas: [boolean, Pendencia['etapa'], campo: string, texto: string][] = [
    [!Especie, 2, 'Especie', 'Informe o motivo do afastamento.'],
    [!DataAtestado, 2, 'DataAtestado', 'Informe a data do atestado.'],
    [DataAtestado > hoje, 2, 'DataAtestado', 'A data do atestado não pode ser futura.'],
    [
      Boolean(DataAtestado) && DataAtestado < primeiraData(envio),
      2,
      'DataAtestado',
      'A data do atestado não pode ter mais de um ano.',
    ],
    [!DiasAfastamento, 2, 'DiasAfastamento', 'Informe quantos dias de afastamento.'],
    [DiasAfastamento > 730, 2, 'DiasAfastamento', 'O afastamento pode ter até 730 dias.'],
    [Cid.trim().length < 3, 2, 'Cid', 'Informe o código da doença (CID).'],
    [Boolean(semRegistro), 2, semRegistro, 'Informe o registro do profissional.'],
    [!Nome.trim(), 2, 'Profissional', 'Informe o nome do profissional.'],
    [Boolean(endereco), 3, 'Endereco', endereco ?? ''],
    [!isTelefone(telefone), 3, 'Telefone', 'Informe um telefone com DDD.'],
    [
      AceitaPericiaPorTelesaude !== 1 && AceitaPericiaPorTelesaude !== 2,
      3,
      'AceitaPericiaPorTelesaude',
      'Responda se aceita uma perícia por vídeo.',
    ],
  ]
  return faltas
    .filter(([falta]) => falta)
    .map(([, etapa, campo, texto]): Pendencia => ({ etapa, campo, texto }))
}
