import { formatDate } from '../../../../src/app/text/formats.ts'
import * as contract from '../../../../src/areas/attendance/leader/settings/contract.ts'
import { holidaysOf } from '../../../people/holidays.ts'
import { inView, unitsLedBy } from '../../../people/team.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { isoDateTime, now, today } from '../../../runtime/clock.ts'
import { type OccurrenceKind, occurrenceKinds } from '../occurrence-kinds.ts'
import { askForTime, deadlineOf, extensionsOf, MOST_DAYS } from './deadline.ts'
import './who.ts'

answer(contract.CarregarFeriados, () => ({
  Response: holidaysOf(now().getFullYear()).map(({ date, name }) => ({ Data: date, Descricao: name })),
}))

const withEffect = (effect: OccurrenceKind['effect']) =>
  occurrenceKinds.filter(kind => kind.effect === effect).map(({ Id, Codigo, Nome }) => ({ Id, Codigo, Nome }))
answer(contract.CarregarConfiguracaoGeral, (_, caller) => ({
  Response: {
    HorarioOrgao: { Entrada: '07:00', Saida: '20:00' },
    PrazoHomologacao: deadlineOf(caller.link!, inView(caller).unit),
    OcorrenciasCredito: withEffect('save'),
    OcorrenciasDebito: withEffect('use'),
  },
}))

answer(contract.CarregarDilacoes, (_, { link }) => ({
  Response: extensionsOf(link!)
    .map(({ id, date, reason, unit, granted }) => ({
      Id: id,
      Data: date,
      Justificativa: reason,
      Uorg: unitsLedBy(link).find(({ code }) => code === unit)?.acronym ?? '',
      Situacao:
        granted === undefined
          ? { Id: 'EM_ANALISE', Descricao: 'Em Análise' }
          : granted
            ? { Id: 'DEFERIDO', Descricao: 'Deferido' }
            : { Id: 'INDEFERIDO', Descricao: 'Indeferido' },
      Motivo: granted === false ? `O prazo pode ser prorrogado por até ${MOST_DAYS} dias.` : '',
    }))
    .reverse(),
}))
answer(contract.CarregarUnidades, (_, { link }) => ({
  IdOrgao: Number(link!.agency.code),
  Uorgs: unitsLedBy(link).map(unit => ({
    Id: Number(unit.code),
    Nome: `${unit.acronym}, ${unit.name}`,
    Prazo: deadlineOf(link!, unit),
  })),
}))
answer(contract.PutFrequenciaDilacaoPrazoSolicitacao, ({ Request }, { link }) => {
  const { Data, Justificativa, IdUorg } = Request
  // A unit's code has lost its first zeros by now.
  const unit =
    unitsLedBy(link).find(({ code }) => Number(code) === IdUorg) ?? refuse('Escolha uma das suas unidades.')
  const deadline = deadlineOf(link!, unit)
  if (!/^\d{4}-\d\d-\d\d$/.test(Data) || Data <= deadline)
    refuse(`Informe um dia depois de ${formatDate(deadline)}, que é o prazo atual.`)
  if (Data < today()) refuse('Este dia já passou.')
  const reason = Justificativa.trim() || refuse('Escreva a justificativa.')
  const waits = extensionsOf(link!).some(
    asked => asked.granted === undefined && asked.date === Data && asked.unit === unit.code,
  )
  if (waits) refuse('Você já pediu este prazo para a unidade, e o pedido está em análise.')
  askForTime(link!, { date: Data, reason, unit: unit.code, asked: isoDateTime(now()) })
  return {}
})
