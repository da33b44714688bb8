import { latestOf } from '../../../src/app/text/days.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import { EhParcelaDeContinuacao } from '../../../src/app/text/validation.ts'
import {
  CarregarFerias,
  CarregarProgramacaoFerias,
  ProgramarFerias,
} from '../../../src/areas/vacation/contract.ts'
import { mesmaParcela, problemasDaProgramacao } from '../../../src/areas/vacation/plan.ts'
import {
  FeriasProgramarRestRec,
  ParcelaDeGravacaoAuxRec,
  type ParcelaFeriasGravarProgramacaoRec,
} from '../../../src/areas/vacation/records.ts'
import { dataFim, periodo, podeAlterar } from '../../../src/areas/vacation/vacation.ts'
import { FeriasItemRec, GetFeriasRestResponseRec } from '../../../src/records/people/vacation.ts'
import './samples.ts'
import { refuseTaken, VACATION } from '../../people/absences.ts'
import type { Link } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { inDays, isoDateTime, now } from '../../runtime/clock.ts'
import { isSoldPaid } from '../pay/vacation-pay.ts'
import {
  allowanceOf,
  daysOf,
  INSTALMENTS,
  inForce,
  refusedMessage,
  scheduledOnline,
  situation,
  storeYear,
} from './year.ts'
import { messagesOf, yearsOf } from './years.ts'

answer(CarregarFerias, (_inputs, { link }) => {
  if (!link) return refuse('Você não tem um vínculo com férias.')
  const years = yearsOf(link).map(year => ({
    current: year.current,
    item: FeriasItemRec({
      ...year,
      AbonoSelecionado: year.Parcelas.some(parcela => parcela.AbonoPecuniario),
      Adiantamento13Permitido: true,
      AbonoPermitido: allowanceOf(link) > 0,
      FluxoFerias: !year.current ? 'ENCERRADO' : scheduledOnline(link) ? 'SERVIDOR' : 'UPAG',
      ReprogramacaoRecusada: year.refused,
    }),
  }))
  const items = (current: boolean) => years.filter(year => year.current === current).map(year => year.item)
  return {
    Response: GetFeriasRestResponseRec({
      GrMatricula: link.registration,
      HabilitadoFeriasWeb: scheduledOnline(link),
      Atuais: items(true),
      Antigas: items(false),
      Mensagens: messagesOf(link),
    }),
  }
})

/** A year as it is stored, with its plan; refuses where there is nothing to schedule. */
function planOf(link: Link | undefined, Ano: number) {
  const year = link && yearsOf(link).find(year => year.Ano === Ano)
  if (!link || !year) return refuse(`Este vínculo não tem férias de ${Ano}.`)
  if (!scheduledOnline(link))
    return refuse('Neste vínculo, quem programa as férias é a unidade de gestão de pessoas.')
  const PrimeiroDia = latestOf(inDays(1), `${Ano}-01-01`)
  if (PrimeiroDia > year.until)
    return refuse(`O prazo das férias de ${Ano} terminou em ${formatDate(year.until)}.`)
  if (year.CodigoSituacaoFerias !== 'N' && !year.Parcelas.some(podeAlterar))
    return refuse(`Suas férias de ${Ano} já estão decididas. Para mudar algo, procure a gestão de pessoas.`)
  const plan = FeriasProgramarRestRec({
    GrMatricula: link.registration,
    Ano,
    Mensagem: year.refused ? refusedMessage(year) : '',
    Parcelas: year.Parcelas,
    NumeroDias: daysOf(link),
    NumeroDiasAbono: allowanceOf(link),
    Adiantamento13Permitido: true,
    MaximoParcelas: INSTALMENTS,
    MaximoParcelasDesconto: 2,
    PrimeiroDia,
    UltimoDia: year.until,
  })
  return { year, plan }
}

answer(CarregarProgramacaoFerias, ({ Ano }, { link }) => ({ Response: planOf(link, Ano).plan }))

type Asked = ParcelaFeriasGravarProgramacaoRec
answer(ProgramarFerias, ({ Request }, { person }) => {
  // The plan names its link: another one may be in use by now.
  const link = person.links.find(link => link.registration === Request.GrMatricula)
  const { year, plan } = planOf(link, Request.Ano)
  const open = plan.Parcelas.filter(podeAlterar)
  const fixed = plan.Parcelas.filter(parcela => !podeAlterar(parcela))

  // Only what is there may keep its number: a continuation can't be asked for.
  const numbers = new Set(open.map(parcela => parcela.NumeroParcela))
  const asked = Request.Parcelas.map(parcela =>
    numbers.delete(parcela.NumeroParcela) ? parcela : { ...parcela, NumeroParcela: '' },
  )
  const [problem] = problemasDaProgramacao(asked, plan)
  if (problem) return refuse(problem.texto)
  if (isSoldPaid(link!, year.Ano) && ![...asked, ...fixed].some(({ AbonoPecuniario }) => AbonoPecuniario))
    refuse(`O abono pecuniário de ${year.Ano} já foi pago. Deixe-o marcado em uma das parcelas.`)
  refuseClash(asked, link!, year.Ano)
  for (const { inicio: start, fim: end } of asked.map(parcela => periodo(parcela)!))
    refuseTaken(link!, { start, end }, ({ reason }) => reason !== VACATION)

  const before = inForce(year)
  const same = (parcela: Asked) => before.some(old => podeAlterar(old) && mesmaParcela(old, parcela))
  let number = fixed.filter(parcela => !EhParcelaDeContinuacao(parcela.NumeroParcela)).length
  const planned = asked
    .toSorted((a, b) => (periodo(a)!.inicio < periodo(b)!.inicio ? -1 : 1))
    .map(parcela =>
      ParcelaDeGravacaoAuxRec({
        ...parcela,
        NumeroParcela: EhParcelaDeContinuacao(parcela.NumeroParcela)
          ? parcela.NumeroParcela
          : String(++number),
        DataFim: dataFim(parcela),
        SituacaoParcela: situation(same(parcela) ? 'H' : 'S'),
      }),
    )
  const { id, Ano, until } = year
  const Parcelas = [...fixed, ...planned]
  const isAsked = planned.some(parcela => parcela.SituacaoParcela.Codigo === 'S')
  storeYear(link!, {
    id,
    Ano,
    until,
    Parcelas,
    ...(isAsked && { asked: { at: isoDateTime(now()), before } }),
  })
  return {
    Mensagem: !isAsked
      ? `Suas férias de ${Ano} continuam como estavam.`
      : `Sua programação de férias de ${Ano} foi enviada e aguarda a homologação da sua chefia.`,
  }
})

function refuseClash(asked: Asked[], link: Link, Ano: number) {
  // What holds until a change is decided may hold on.
  for (const other of yearsOf(link).filter(year => year.Ano !== Ano))
    for (const taken of [...other.Parcelas, ...inForce(other)])
      for (const parcela of asked) {
        const [mine, its] = [periodo(parcela)!, periodo(taken)!]
        if (mine.inicio <= its.fim && its.inicio <= mine.fim)
          refuse(
            `De ${taken.DataInicio} a ${taken.DataFim} você já tem férias de ${other.Ano}. Escolha outros dias.`,
          )
      }
}
