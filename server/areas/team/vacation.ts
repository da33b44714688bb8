import { earliestOf } from '../../../src/app/text/days.ts'
import { formatPeriod } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/team/vacation/contract.ts'
import { periodo } from '../../../src/areas/vacation/vacation.ts'
import { matches } from '../../../src/kit/search.ts'
import { takenIn, VACATION } from '../../people/absences.ts'
import { nameOf } from '../../people/cadastro.ts'
import { inView, teamOf } from '../../people/team.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { inForce, type Year } from '../vacation/year.ts'
import { tellDecision, yearsOf } from '../vacation/years.ts'
import type { Member } from './members.ts'
import { comingMonths, ON_VACATION, presenceIn, withAbsences } from './presence.ts'

const isAsked = ({ SituacaoParcela }: Year['Parcelas'][number]) => SituacaoParcela.Codigo === 'S'
/** The years that wait for their leader, the next vacation first. */
export const waitingIn = (team: Member[]) =>
  team
    .flatMap(member => yearsOf(member.link).map(year => ({ member, year })))
    .filter(({ year: { current, Parcelas } }) => current && Parcelas.some(isAsked))
    .sort((one, other) => startOf(one.year).localeCompare(startOf(other.year)))
const startOf = ({ Parcelas }: Year) =>
  earliestOf(...Parcelas.filter(isAsked).map(parcela => periodo(parcela)!.inicio))

const asParcela = ({ DataInicio, DataFim, NumeroDias, SituacaoParcela }: Year['Parcelas'][number]) => ({
  DataInicio,
  DataFim,
  QuantidadeDias: NumeroDias,
  Situacao: SituacaoParcela.Codigo,
})

const PAGE = 5
answer(contract.GetFeriasAHomologar, ({ PaginaAtual, FiltroNome }, caller) => {
  const found = waitingIn(inView(caller).team).filter(({ member }) =>
    matches(nameOf(member.person), FiltroNome),
  )
  const start = Math.max(0, PaginaAtual - 1) * PAGE
  return {
    Response: {
      DataCarga: today(),
      TotalPaginas: Math.ceil(found.length / PAGE),
      Ferias: found.slice(start, start + PAGE).map(({ member: { person, link }, year }) =>
        contract.FeriaItemRec({
          Servidor: { Nome: nameOf(person), Matricula: link.registration, SiglaUorg: link.unit.acronym },
          Ano: year.Ano,
          DataSolicitacao: year.asked?.at,
          Parcelas: year.Parcelas.map(asParcela),
          ParcelasAnteriores: year.asked ? inForce(year).map(asParcela) : [],
        }),
      ),
    },
  }
})

function decideFor(isGranted: boolean) {
  return (
    { Request }: { Request: ReturnType<typeof contract.HomologarSolicitacaoRestRec> },
    caller: Caller,
  ) => {
    const { Matricula, Ano, DataSolicitacao } = Request
    const reason = Request.Motivo.trim()
    const member =
      teamOf(caller).find(({ link }) => link.registration === Matricula) ??
      refuse('Esta pessoa não faz parte da sua equipe.')
    const year = yearsOf(member.link).find(year => year.Ano === Ano)
    if (!year?.Parcelas.some(isAsked)) return refuse('Este pedido já foi decidido.')
    if ((year.asked?.at ?? '') !== DataSolicitacao)
      return refuse(`${nameOf(member.person)} mudou o pedido. Confira os novos dias antes de decidir.`)
    if (!isGranted && !reason) return refuse('Escreva o motivo da recusa.')
    // Since they asked, a leave may have been granted for the same days.
    const taken = year.Parcelas.filter(isAsked)
      .map(parcela => periodo(parcela)!)
      .map(({ inicio: start, fim: end }) =>
        takenIn(member.link, { start, end }, away => away.reason !== VACATION),
      )
      .find(away => away)
    if (isGranted && taken)
      return refuse(
        `${nameOf(member.person)} já tem “${taken.reason}” de ${formatPeriod(taken.start, taken.end)}. Recuse o pedido, para que escolha outros dias.`,
      )
    tellDecision(member.link, year, isGranted, reason)
    return {}
  }
}
answer(contract.HomologarSolicitacaoFerias, decideFor(true))
answer(contract.RecusarSolicitacaoFerias, decideFor(false))

answer(contract.GetFeriasHomologadasPorMes, (_, caller) => {
  const known = new Map()
  const ListaTotais = comingMonths().map(([first, last]) => ({
    MesAno: first.slice(0, 7).replace('-', ''),
    Quantidade: withAbsences(inView(caller, first, last).team, known).filter(
      ({ away }) => presenceIn(away, first, last) === ON_VACATION,
    ).length,
  }))
  return { Response: { DataCarga: today(), ListaTotais } }
})
