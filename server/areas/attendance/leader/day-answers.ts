import { GetDescricaoTipoEvento } from '../../../../src/app/text/codes.ts'
import { eventosQueFaltam, minutosDe } from '../../../../src/areas/attendance/hours.ts'
import * as contract from '../../../../src/areas/attendance/leader/day/contract.ts'
import { semExpediente } from '../../../../src/areas/attendance/non-working-days.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { isoDateTime, now, today } from '../../../runtime/clock.ts'
import { changeDay, findDay, mustBeOpen, type Reckoned } from '../days.ts'
import { monthOf, situationOf } from '../months.ts'
import { kindOf } from '../occurrence-kinds.ts'
import { asRecord } from '../replies.ts'
import { headerOf } from '../who.ts'
import { memberOf, teamBy } from './who.ts'

/** How somebody stands on a day, in words, and whether the leader is to look after it. */
function standing({ date, events, flags, occurrences, expected, lacks }: Reckoned): [string, boolean] {
  if (lacks) return [lacks, true]
  const last = events.at(-1)?.type
  if (last === 'SAI') return ['Encerrou o dia', false]
  if (last && date === today()) return [last === 'SIN' ? 'No intervalo' : 'Trabalhando', false]
  if (flags[0]) return [flags[0].Hint, false]
  if (occurrences[0]) return [kindOf(occurrences[0].kind)!.Nome, false]
  return [date === today() && expected ? 'Ainda sem registro' : 'Sem registros', expected > 0]
}

answer(contract.CarregarDia, ({ Data: asked }, caller) => {
  const Data = asked && asked <= today() ? asked : today()
  const team = teamBy(caller, { Nome: '', Cpf: '', Matricula: '' }, Data).map(servant => {
    const day = findDay(servant.link, Data)
    const [Situacao, Pendente] = standing(day)
    const timeOf = (type: string) => day.events.find(event => event.type === type)?.time.slice(0, 5) ?? ''
    return {
      Servidor: headerOf(servant, Data),
      Situacao,
      Pendente,
      Horarios: {
        Hora_ENT: timeOf('ENT'),
        Hora_SIN: timeOf('SIN'),
        Hora_EIN: timeOf('EIN'),
        Hora_SAI: timeOf('SAI'),
      },
    }
  })
  const rank = ({ Pendente, Horarios }: (typeof team)[number]) =>
    Pendente ? (Horarios.Hora_ENT ? 1 : 0) : Horarios.Hora_ENT ? 2 : 3
  const count = (...ranks: number[]) => team.filter(member => ranks.includes(rank(member))).length
  return {
    Response: {
      Data,
      UltimoDia: today(),
      Pendentes: count(0, 1),
      ComRegistro: count(2),
      Ausentes: count(3),
      Servidores: team.sort((one, other) => rank(one) - rank(other)),
    },
  }
})

answer(contract.caregarDadosEventoDia, ({ Matricula, Data }, caller) => {
  if (!Data || Data > today()) refuse('Este dia ainda não chegou.')
  const servant = memberOf(caller, Matricula, Data)
  return {
    registroEventosDia: asRecord(findDay(servant.link, Data)),
    SituacaoFicha: situationOf(servant.link, monthOf(Data)),
  }
})

const TYPES = ['ENT', 'SIN', 'EIN', 'SAI']
answer(contract.buscarTiposEventos, () => ({
  listaTiposEventos: TYPES.map(Id => ({
    Id,
    Descricao: GetDescricaoTipoEvento(Id),
    Entrada: Id === 'ENT' || Id === 'EIN',
    Intervalo: Id === 'SIN' || Id === 'EIN',
  })),
}))

answer(contract.RegistrarEventoDoDia, ({ Matricula, Data, TipoEvento, Hora }, caller) => {
  const { link } = memberOf(caller, Matricula, Data)
  mustBeOpen(link, Data)
  if (!TYPES.includes(TipoEvento)) refuse('Escolha o registro.')
  const minutes = minutosDe(Hora) ?? -1
  if (minutes < 0 || minutes >= 24 * 60) refuse('Informe a hora, como em 17:05.')
  if (`${Data}T${Hora}` > isoDateTime(now())) refuse('Esta hora ainda não chegou.')
  const day = findDay(link, Data)
  const { Eventos, ...record } = asRecord(day)
  if (semExpediente(record))
    refuse(`${day.flags[0]!.Hint}. Sem autorização, não se registram horas neste dia.`)
  const others = day.events.filter(({ type }) => type !== TipoEvento)
  if (others.length === day.events.length && !eventosQueFaltam(Eventos).includes(TipoEvento))
    refuse('Este registro não cabe neste dia.')
  const changed = [...others, { type: TipoEvento, time: `${Hora}:00`, by: 'CHF' }].sort(
    (one, other) => TYPES.indexOf(one.type) - TYPES.indexOf(other.type),
  )
  const wrong = changed.findIndex(({ time }, at) => at > 0 && time < changed[at - 1]!.time)
  if (wrong > 0) {
    const [before, after] = [changed[wrong - 1]!, changed[wrong]!]
    refuse(
      `${GetDescricaoTipoEvento(after.type)} (${after.time.slice(0, 5)}) não pode ser antes de ${GetDescricaoTipoEvento(before.type)} (${before.time.slice(0, 5)}).`,
    )
  }
  changeDay(link, Data, () => ({ events: changed }))
  return { Registro: asRecord(findDay(link, Data)) }
})
