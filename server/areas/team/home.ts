import { GetListarUorgs } from '../../../src/app/team/contract.ts'
import { GetGraficos } from '../../../src/areas/team/charts/contract.ts'
import * as home from '../../../src/areas/team/home/contract.ts'
import * as validation from '../../../src/areas/team/validation/contract.ts'
import { GetListarUorgsRestResponseRec, ListaUorgItemRec } from '../../../src/records/people/units.ts'
import { everybody } from '../../people/colleagues.ts'
import { inView, unitsBelow, unitsLedBy } from '../../people/team.ts'
import { cyclesOf, openCycle } from '../../people/validation.ts'
import { answer, answerAction, type Caller, refuse, turnAway } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { isEvaluated, leadsCeded } from '../evaluation/leader/team.ts'
import { comingMonths, daysOfMonth, periodOf, totalsOf, withAbsences } from './presence.ts'
import { waitingIn } from './vacation.ts'
import { confirmTeam, headedInView, teamSituationOf, unconfirmed } from './validation.ts'

answerAction(GetListarUorgs, ({ CodigoOrgao, CodUorgLider }, { person, link: own }) => {
  // The agency tells the link where nothing else does.
  const link = [own, ...person.links].find(link => link?.agency.code === CodigoOrgao) ?? own
  if (!link?.heads.length) turnAway('Este serviço é para quem chefia uma equipe.')
  const led = unitsLedBy(link).filter(({ code }) => code === CodUorgLider)
  return {
    Response: GetListarUorgsRestResponseRec({
      ListaUorgs: led.flatMap(unitsBelow).map(unit =>
        ListaUorgItemRec({
          CodigoUorg: unit.code,
          SiglaUorg: unit.acronym,
          NomeUorg: unit.name,
          PossuiFilhas: unitsBelow(unit).length > 0,
        }),
      ),
    }),
  }
})

answer(home.GetDadosEquipe, (_, caller) => {
  const { team } = inView(caller)
  return {
    Totalizadores: {
      ...totalsOf(withAbsences(team), [today()], today().slice(8)),
      QtdComFeriasAHomologar: waitingIn(team).length,
    },
    DataCarga: today(),
  }
})

answer(home.GetQuorvel, (_, caller) => ({
  SucessoExibeQuorvel: true,
  ExibeQuorvel: isEvaluated(caller),
  SucessoPossuiAvaliacaoCedido: true,
  PossuiAvaliacaoCedido: leadsCeded(caller),
}))

answer(GetGraficos, (_, caller) => {
  const known = new Map()
  const totalsIn = (period: ReturnType<typeof periodOf>, Dia?: string) =>
    totalsOf(withAbsences(inView(caller, ...period).team, known), period, Dia)
  const DataCarga = today()
  const [Ano = '', Mes = ''] = DataCarga.split('-')
  return {
    TotalizadoresDia: {
      DataCarga,
      TotaisDiarios: daysOfMonth().map(Dia => totalsIn(periodOf({ Dia, Mes, Ano }), Dia)),
    },
    TotalizadoresMes: { DataCarga, TotaisMensais: comingMonths().map(month => totalsIn(month)) },
  }
})

const headOf = (code: string | undefined) =>
  everybody.flatMap(({ links }) => links).find(({ heads }) => heads.some(unit => unit.code === code))
function situation(caller: Caller, cycle = cyclesOf(caller.link!)[0]) {
  const unit = headedInView(caller)
  return {
    ResponseSituacaoLider: unit ? [teamSituationOf(caller.link!, unit, cycle)] : [],
    IsCicloAberto: Boolean(cycle && cycle.id === openCycle()?.id),
    ChefeTitularGrMatricula: headOf(inView(caller).unit?.code)?.registration ?? '',
  }
}
answer(home.GetStatusValidacaoEquipe, (_, caller) => situation(caller))
/** After the unit in view, those that still wait while the cycle lasts. */
answer(validation.GetStatusDoCiclo, ({ IdCiclo }, caller) => {
  const own = situation(
    caller,
    cyclesOf(caller.link!).find(({ id }) => id === IdCiclo),
  )
  const others = own.IsCicloAberto ? unconfirmed(caller.link) : []
  const isShown = ({ CodigoUorg }: (typeof others)[0]) =>
    own.ResponseSituacaoLider.some(shown => shown.CodigoUorg === CodigoUorg)
  return {
    ...own,
    ResponseSituacaoLider: [...own.ResponseSituacaoLider, ...others.filter(unit => !isShown(unit))],
  }
})
/** The alert names all units that wait. */
answer(validation.GetStatusAlerta, (_, caller) => ({
  ...situation(caller),
  ResponseSituacaoLider: unconfirmed(caller.link),
}))
answer(validation.CarregarCiclos, (_, { link }) => ({
  ResponseCiclos: cyclesOf(link!).map(({ id, name, start, end }) => ({
    Id: id,
    Nome: name,
    DataInicio: start,
    DataFim: end,
  })),
}))

answer(validation.ValidarCadastro, ({ Request: { CodigoUorg } }, { link }) => {
  const unit = link?.heads.find(({ code }) => code === CodigoUorg)
  if (!unit) return refuse('Você não chefia esta unidade.')
  if (!openCycle()) return refuse('O prazo desta validação terminou. A próxima inclui a sua equipe.')
  confirmTeam(link!, unit)
  return {}
})
