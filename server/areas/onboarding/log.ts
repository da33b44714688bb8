import * as contract from '../../../src/areas/onboarding/log-contract.ts'
import { LogPessoaStructureRec } from '../../../src/areas/onboarding/records.ts'
import { passos, type Secao, secaoReceita } from '../../../src/areas/onboarding/sections.ts'
import { getValores } from '../../../src/records/requests/metadata.ts'
import { kinds } from '../../filing/kinds.ts'
import { INGRESSO, type Request, situations } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { byCpf } from '../../people/people.ts'
import { isStaff } from '../../people/support.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { collection } from '../../runtime/store.ts'

interface Entry {
  /** The candidate's. */
  cpf: string
  request: number
  at: string
  type: 'Dados' | 'Documentos' | 'Situação' | 'Assinatura'
  text: string
  by: string
}
const log = collection<Entry>('ingresso.log')

const CANDIDATE = 'Candidato'
const UNIT = 'Gestão de pessoas'
/** The moment is that of the change, also where nobody has asked since. */
export const note = (request: Request, type: Entry['type'], text: string, by = CANDIDATE) =>
  log.add(request.cpf, { cpf: request.cpf, request: request.id, at: request.modified, type, text, by })

/** The sections whose data differ, by their titles; what they say stays in the request. */
function changedSections(before: Request, after: Request) {
  const said = ({ metadata }: Request, code: string) => getValores(metadata, code).join('\n').trim()
  const codesOf = ({ dados }: Secao) =>
    Object.entries(dados).flatMap(([code, data]) =>
      typeof data === 'string' ? code : Object.values(data.columns).map(([code]) => code),
    )
  return passos
    .flatMap(({ secoes }) => secoes)
    .filter(secao => secao !== secaoReceita)
    .filter(secao => codesOf(secao).some(code => said(before, code) !== said(after, code)))
    .map(({ titulo }) => titulo)
}

const nameOf = (type: string) =>
  kinds[INGRESSO]?.documents?.find(({ TipoDocumento }) => TipoDocumento === type)?.NomeDocumento ?? type

/** Notes what one change of a request has brought. */
export function noteChange(before: Request, after: Request) {
  const data = changedSections(before, after)
  if (data.length) note(after, 'Dados', `Alterou: ${data.join(', ')}`)
  const missingIn = (one: Request, other: Request) =>
    one.attachments.filter(({ document }) => !other.attachments.some(each => each.document === document))
  for (const { type, by } of missingIn(after, before))
    note(after, 'Documentos', `Anexou: ${nameOf(type)}`, by ? UNIT : CANDIDATE)
  for (const { type, by } of missingIn(before, after))
    note(after, 'Documentos', `Retirou: ${nameOf(type)}`, by ? UNIT : CANDIDATE)
  if (before.state === after.state) return
  const isDecision = before.state === 'EM_ANALISE' && after.state !== 'CANCELADO'
  note(
    after,
    'Situação',
    `De “${situations[before.state]}” para “${situations[after.state]}”`,
    isDecision ? UNIT : CANDIDATE,
  )
}

offer('VrdaLogPessoa', ({ person }) => isStaff('VrdaLogPessoa', person))
answer(contract.GetData, (_, { person }) => ({ IsAcessoPemitido: isStaff('VrdaLogPessoa', person) }))

answer(contract.BuscarLog, ({ CpfFiltro, DataInicioFiltro, DataFimFiltro }, { person }) => {
  if (!isStaff('VrdaLogPessoa', person)) refuse('Esta tela é só para a equipe de suporte.')
  const cpf = CpfFiltro.replace(/\D/g, '')
  // Each day counts whole.
  const isWithin = ({ at }: Entry) =>
    (!DataInicioFiltro || at.slice(0, 10) >= DataInicioFiltro) &&
    (!DataFimFiltro || at.slice(0, 10) <= DataFimFiltro)
  return {
    Response: log
      .all()
      .filter(entry => entry.cpf.includes(cpf) && isWithin(entry))
      .reverse()
      .map(({ id, cpf, request, at, type, text, by }) =>
        LogPessoaStructureRec({
          Id: String(id),
          Cpf: cpf,
          Nome: byCpf(cpf)?.name ?? '',
          DataHora: at,
          CodigoRequerimento: String(request),
          Tipo: type,
          Descricao: text,
          Responsavel: by,
        }),
      ),
  }
})
