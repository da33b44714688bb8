import { daysAfter } from '../../../../src/app/text/days.ts'
import { formatDate } from '../../../../src/app/text/formats.ts'
import { minutosDe, timePadding } from '../../../../src/areas/attendance/hours.ts'
import * as contract from '../../../../src/areas/attendance/leader/team/contract.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { writeTo } from '../../../people/inbox.ts'
import type { Link } from '../../../people/people.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { today } from '../../../runtime/clock.ts'
import { together } from '../../../runtime/store.ts'
import { minutesPerDay, postWeekOf, type Schedule, scheduleOf, schedules } from '../schedules.ts'
import { headerOf } from '../who.ts'
import { memberOf, teamBy } from './who.ts'

answer(contract.CarregarEquipe, (filter, caller) => ({
  Servidores: teamBy(caller, filter).map(servant => headerOf(servant)),
}))

/** Why a journey may be special, and its hours of a week where the reason sets them. */
const reasons: Record<string, { text: string; week?: string }> = {
  OA3: { text: 'Atendimento ao público em turnos', week: '30:00' },
  O32: { text: 'Redução da jornada a pedido', week: '30:00' },
  OA1: { text: 'Pessoa com deficiência na família' },
  OA2: { text: 'Servidor estudante' },
}

const timesOf = ({ entry, exit, breakStart, breakEnd }: Schedule) => ({
  entrada: entry,
  saida: exit,
  saidaIntervalo: breakStart,
  entradaIntervalo: breakEnd,
})
const current = (link: Link) => scheduleOf(link)(today())

answer(contract.CarregarDetalhe, ({ Matricula }, caller) => {
  const { person, link } = memberOf(caller, Matricula)
  const schedule = current(link)
  const own = schedules.of(link.registration)
  return {
    Response: contract.FrequenciaDetalheServidorRec({
      Nome: nameOf(person),
      Cpf: person.cpf,
      Matricula: link.registration,
      Orgao: link.agency.name,
      Uorg: link.unit.name,
      Cargo: link.post,
      Funcao: link.role,
      Situacao: link.status,
      DataIngresso: link.since,
      Regime: schedule.special
        ? 'Jornada especial'
        : link.status === 'Estagiário'
          ? 'Estágio'
          : 'Jornada integral',
      JornadaAtual: schedule.special?.week ?? postWeekOf(link),
      Horario: timesOf(schedule),
      HorariosEspeciais: own
        .flatMap(({ special, start }, at) =>
          special
            ? {
                DataInicio: formatDate(start),
                DataEncerramento: own[at + 1] ? formatDate(daysAfter(own[at + 1]!.start, -1)) : '',
                Jornada: special.week,
                Motivo: reasons[special.reason]?.text ?? '',
                Processo: '',
              }
            : [],
        )
        .reverse(),
    }),
  }
})

answer(contract.CarregarHorarios, ({ Matricula }, caller) => {
  const { link } = memberOf(caller, Matricula)
  const schedule = current(link)
  return {
    Response: {
      Horario: timesOf(schedule),
      JornadaEspecialCodigoMotivo: schedule.special?.reason ?? '',
      JornadaEspecialQuantidadeHoras: schedule.special?.week ?? '',
      JornadaDoCargo: postWeekOf(link),
      Motivos: Object.entries(reasons).map(([Codigo, { text }]) => ({ Codigo, Descricao: text })),
    },
  }
})

/** The minutes of a time of day ("08:00"). */
function timeOf(text: string) {
  const minutes = minutosDe(text) ?? -1
  return minutes >= 0 && minutes < 24 * 60 ? minutes : refuse('Informe os horários, como em 08:00.')
}
answer(contract.PostFrequenciaHorariosServidor, ({ Matricula, Request }, caller) => {
  const { person, link } = memberOf(caller, Matricula)
  const { Horario, JornadaEspecialCodigoMotivo: reason, JornadaEspecialQuantidadeHoras: hours } = Request
  const { entrada, saida, saidaIntervalo, entradaIntervalo } = Horario
  const [start, end, from, to] = [entrada, saida, saidaIntervalo, entradaIntervalo].map(timeOf) as [
    number,
    number,
    number,
    number,
  ]
  if (end <= start) refuse('A saída deve ser depois da entrada.')
  const hasBreak = from !== to
  if (hasBreak && (from < start || to < from || end < to))
    refuse('O intervalo deve ficar entre a entrada e a saída.')

  const postWeek = minutosDe(postWeekOf(link))!
  if (reason && !Object.hasOwn(reasons, reason)) refuse('Escolha o motivo da jornada especial.')
  const week = reason ? (reasons[reason]!.week ?? hours) : postWeekOf(link)
  const minutes = minutosDe(week) ?? 0
  if (minutes <= 0 || minutes > postWeek)
    refuse(`Informe as horas por semana da jornada especial, até ${postWeekOf(link)}.`)
  const perDay = minutesPerDay(week)
  const planned = end - start - (to - from)
  if (planned !== perDay)
    refuse(
      `Estes horários somam ${timePadding(planned)} por dia. A jornada de ${week} por semana pede ${timePadding(perDay)}.`,
    )
  const schedule: Schedule = {
    start: today(),
    entry: entrada,
    exit: saida,
    breakStart: saidaIntervalo,
    breakEnd: entradaIntervalo,
    ...(reason && { special: { reason, week } }),
  }
  const last = schedules.of(link.registration).at(-1)
  together(() => {
    // What was set earlier today has never held by itself.
    if (last?.start === today()) schedules.change(link.registration, { ...schedule, id: last.id })
    else schedules.add(link.registration, schedule)
    writeTo(person, {
      from: 'Frequência',
      subject: `Seu horário de trabalho mudou em ${formatDate(today())}`,
      text: [
        `Entrada às ${entrada} e saída às ${saida}${hasBreak ? `, com intervalo das ${saidaIntervalo} às ${entradaIntervalo}` : ''}.`,
        reason
          ? `Jornada especial de ${week} por semana: ${reasons[reason]!.text}.`
          : `Jornada de ${week} por semana.`,
      ].join('\n\n'),
      leadsTo: ['FichaFrequencia', 'Ver a ficha de frequência'],
      link,
    })
  })
  return {}
})
