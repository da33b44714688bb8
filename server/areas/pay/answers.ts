import { shortName } from '../../../src/app/text/payslips.ts'
import {
  CarregarDetalhe,
  CarregarDetalheV2,
  CarregarEvolucaoFinanceira,
  CarregarEvolucaoRemuneratoria,
  CarregarLista,
  GetContrachequePDF,
} from '../../../src/areas/pay/contract.ts'
import { FOLHA_MENSAL, latest, totals } from '../../../src/areas/pay/payslip.ts'
import {
  type ContrachequeParametersRec,
  PosicionamentoRemuneratorioRec,
} from '../../../src/areas/pay/records.ts'
import { ownerOf } from '../../people/colleagues.ts'
import { answer, app, type Caller, refuse } from '../../runtime/answer.ts'
import { type Payslip, reissue } from './closed.ts'
import { payslipsOf } from './payroll.ts'
import { payslipPdf } from './pdf.ts'

/** Only the caller's own registrations are answered for, whatever the app names. */
function ownLink({ cpf, grMatricula }: ContrachequeParametersRec, { person }: Caller) {
  const link = person.links.find(link => link.registration === grMatricula)
  return link && cpf === person.cpf ? link : refuse('Este contracheque não pertence aos seus vínculos.')
}

type Month = Pick<ContrachequeParametersRec, 'ano' | 'mes' | 'idTipoFolha'>
function find(payslips: Payslip[], { ano, mes, idTipoFolha }: Month) {
  const ofMonth = payslips.filter(({ Ano, Mes }) => Ano === ano && Mes === mes)
  return ofMonth.find(payslip => payslip.IdTipoFolha === idTipoFolha) ?? ofMonth.at(-1)
}
/** The payslip that a screen asks for: by its month, else by its place in the month bar, else the latest. */
const chosen = (payslips: Payslip[], month: Month, IndexTab = -1) =>
  find(payslips, month) ?? payslips[payslips.length - 1 - IndexTab] ?? latest(payslips)

answer(CarregarLista, (_, { link }) => {
  if (!link) return {}
  const payslips = payslipsOf(link)
  return { Contracheques: payslips.map(payslip => ({ ...payslip, Liquido: totals(payslip).liquido })) }
})

answer(CarregarDetalhe, ({ IndexTab, ...month }, { link }) => {
  if (!link) return {}
  const payslips = payslipsOf(link)
  return { Referencias: payslips, Contracheque: chosen(payslips, month, IndexTab) }
})

answer(CarregarDetalheV2, ({ IndexTab, ...month }, { link }) => {
  if (!link) return {}
  const payslips = payslipsOf(link)
  return {
    anoStrLista: payslips
      .map(payslip => ({
        Value: `${payslip.Mes}/${payslip.Ano}`,
        Text: shortName(payslip),
        idTipoFolha: payslip.IdTipoFolha,
        Previa: payslip.Previa,
      }))
      .reverse(),
    Contracheque: chosen(payslips, month, IndexTab),
  }
})

/** A year of monthly payslips up to the one asked for, the oldest first. */
function year(payslips: Payslip[], last: Payslip) {
  const monthly = payslips.filter(({ IdTipoFolha }) => IdTipoFolha === FOLHA_MENSAL)
  const start = monthly.findIndex(({ Ano, Mes }) => Ano === last.Ano && Mes === last.Mes)
  return monthly.slice(start, start + 12).reverse()
}

answer(CarregarEvolucaoFinanceira, ({ Parameters }, caller) => {
  const payslips = payslipsOf(ownLink(Parameters, caller))
  const last = chosen(payslips, Parameters)
  return last && { Contracheque2: last, ListaContraChequesGrafico: year(payslips, last) }
})

answer(CarregarEvolucaoRemuneratoria, ({ Parameters }, caller) => {
  const link = ownLink(Parameters, caller)
  const payslips = payslipsOf(link)
  const last = chosen(payslips, Parameters)
  return (
    last && {
      ListaContraChequesGrafico: year(payslips, last),
      Posicionamento: PosicionamentoRemuneratorioRec(last),
    }
  )
})

answer(GetContrachequePDF, async ({ Parameters }, caller) => {
  const link = ownLink(Parameters, caller)
  const payslip = find(payslipsOf(link), Parameters) ?? refuse('Não há contracheque deste mês.')
  return { pdf: await payslipPdf(payslip, caller.person, link) }
})

/** `{ registration, Ano, Mes, IdTipoFolha, without: ["Plano de saúde"] }` issues a payslip again without some lines. */
app.post('/local/payslip', async context => {
  const { registration, IdTipoFolha = FOLHA_MENSAL, ...change } = await context.req.json()
  if (!ownerOf(registration)) return context.json({}, 404)
  reissue(registration, { IdTipoFolha, ...change })
  return context.json({})
})
