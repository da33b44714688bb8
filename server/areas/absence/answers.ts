import { documentsOf } from '../../../src/app/documents/slots.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/absence/contract.ts'
import { codigosDe, erroDasDatas, lerAviso, primeiroDia } from '../../../src/areas/absence/notice.ts'
import { conceder, diasDe, gruposDe } from './absences.ts'
import './notices.ts'
import { kinds } from '../../filing/kinds.ts'
import {
  asDetail,
  asListItem,
  findOpen,
  findRequest,
  isOpen,
  linkIn,
  type Request,
  refuseSecond,
  requestsOf,
  rulesFor,
  startOf,
} from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { asksForAbsence, countAsAbsences, toldTaken, VACATION } from '../../people/absences.ts'
import { hasLeft, lastDayOf } from '../../people/last-day.ts'
import { answer, page, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { tiposDeAfastamento, vinculosFamiliares } from './tables.ts'

const avisos = Object.keys(codigosDe)

answer(contract.CarregarSolicitacoes, (_, session) => ({ Solicitacoes: startOf(session, avisos) }))

// Whoever has left may still tell of the days until then, and finds the way under "Afastamentos".
offer('InformarAfastamento', ({ link }) => !link || !hasLeft(link))

const tipos = tiposDeAfastamento.map(TipoAfastamento => ({ TipoAfastamento, Nome2: TipoAfastamento.Nome }))
answer(contract.GetTipoAfastamentoById, asked => page(tipos, asked))
answer(contract.GetVinculoFamiliars, asked => page(vinculosFamiliares, asked))
answer(contract.FiltrarAfastamento, ({ Id }) => {
  const tipo = tiposDeAfastamento.find(tipo => tipo.Id === Id)
  return {
    Response: {
      Mnemonico: tipo?.Mnemonico ?? '',
      NomeRequerimento: tipo?.Nome ?? '',
      DiasAfastamento: tipo?.DiasAfastamento ?? 0,
    },
  }
})
answer(contract.FiltrarVinculo, ({ Id }) => {
  const vinculo = vinculosFamiliares.find(vinculo => vinculo.Id === Id)
  const { NomeDoVinculo = '', MnemonicoAnexo = '', DescricaoAnexo = '' } = vinculo ?? {}
  return { Response: { NomeVinculo: NomeDoVinculo, MnemonicoAnexo, DescricaoAnexo } }
})

answer(contract.RecuperarRascunho, ({ NumeroRequerimento, MnemonicoRascunho }, { person, link }) => {
  const sameType = () =>
    requestsOf(person).find(
      request =>
        request.kind === MnemonicoRascunho &&
        request.link === (link?.registration ?? '') &&
        (isOpen(request) || request.state === 'EM_ANALISE'),
    )
  const request = NumeroRequerimento ? findOpen(person, NumeroRequerimento) : sameType()
  return { requerimentoRascunho: asDetail(request) }
})

const documentosDe = (tipo: string, metadados: Request['metadata'] = []) =>
  documentsOf(kinds[tipo], metadados).map(({ TipoDocumento, NomeDocumento }) => ({
    Mnemonico: TipoDocumento,
    Descricao: NomeDocumento,
  }))
answer(contract.CarregarTiposAnexosP1, ({ MnemonicoRascunho }) => ({
  Response: documentosDe(MnemonicoRascunho),
}))
answer(contract.CarregarTiposAnexosP2, ({ NumeroRequerimento }, { person }) => {
  const request = findRequest(person, NumeroRequerimento)
  return { Response: documentosDe(request.kind, request.metadata) }
})

answer(contract.CarregarAfastamentos, (_, { person, link }) => {
  const Grupos = gruposDe(link?.registration ?? '')
  const total = Grupos.reduce((sum, { Ocorrencias }) => sum + Ocorrencias.length, 0)
  return {
    Response: {
      Grupos,
      MsgTotalRegistros: total ? `${total} ${total === 1 ? 'registro' : 'registros'} neste vínculo.` : '',
    },
    EmAndamento: requestsOf(person)
      .filter(
        request =>
          asksForAbsence(request) && request.link === link?.registration && request.state === 'EM_ANALISE',
      )
      .map(asListItem),
  }
})

countAsAbsences(...avisos)
/** Nobody chooses the day of what they tell here: it may lie in a vacation. */
const ocupados = (notice: Request) =>
  toldTaken(linkIn(notice)!, diasDe(notice), ({ reason }) => reason !== VACATION)
rulesFor(avisos, {
  filed(notice, person) {
    const { kind, metadata } = notice
    const { DataInicio, DataFim, VinculoFamiliar } = lerAviso(kind, metadata)
    const { fim, vinculo } = codigosDe[kind]!
    if (!DataInicio || (fim && !DataFim) || (vinculo && !VinculoFamiliar))
      refuse('Informe todos os dados do afastamento.')
    const { min, max } = primeiroDia(today())
    if (DataInicio < min || DataInicio > max) refuse('Confira o primeiro dia do afastamento.')
    const erro = fim && erroDasDatas(DataInicio, DataFim, today())
    if (erro) refuse(erro)
    const dias = diasDe(notice)
    const last = lastDayOf(linkIn(notice)!)
    if (last && dias.start > last)
      refuse(`O seu último dia neste vínculo é ${formatDate(last)}. Confira as datas.`)
    refuseSecond(notice, person, other => diasDe(other).start <= dias.end && dias.start <= diasDe(other).end)
    const taken = ocupados(notice)
    if (taken) refuse(taken)
  },
  prevented: ocupados,
  granted: conceder,
})
