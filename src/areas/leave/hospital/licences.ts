import { ref } from 'vue'
import { begunOf } from '../../../app/filing/begun-from-search.ts'
import { CarregarSolicitacao } from '../../../app/filing/requests.ts'
import { inYears } from '../../../app/text/days.ts'
import { formatDate, today } from '../../../app/text/formats.ts'
import { typedDate } from '../../../app/text/validation.ts'
import { getValorItem } from '../../../records/requests/metadata.ts'
import type { Operation } from '../../../runtime/contract.ts'
import { callServer, useDataAction } from '../../../runtime/server.ts'
import { CarregarAfastamentos } from '../../absence/contract.ts'
import { daysFrom } from '../days.ts'
import type { LicencaRec } from '../records.ts'

const mudancas: Record<string, string> = { QXENCLICGES: 'O encerramento', QXPROLICGES: 'A prorrogação' }
const emAberto: Record<string, string> = {
  EM_ANALISE: 'está em análise',
  DEVOLVIDO: 'espera pela sua correção',
}
const isConcedida = ({ Estado }: { Estado: string }) => Estado.startsWith('DEFERIDO')

/** A request, with what was filled in. */
async function detalhada(item: Awaited<ReturnType<typeof begunOf>>['Solicitacoes'][number]) {
  const { RequerimentoDetalheFetch } = await callServer(CarregarSolicitacao, {
    NumeroRequerimento: String(item.CodigoRequerimento),
  })
  const { MetadadoRestDTO } =
    RequerimentoDetalheFetch.ServicoDetalharRequerimentoDTO.RequerimentoDetalheRestDTO
  return { ...item, valor: (codigo: string) => getValorItem(MetadadoRestDTO, codigo) }
}

/**
 * The maternity leaves that were granted under the link in use, that nobody has closed, and that didn't end long ago: the
 * requests for them and about them tell it, and the absences until when they last.
 */
export async function licencasQueMudam(): Promise<LicencaRec[]> {
  const [{ Solicitacoes }, { Response }] = await Promise.all([
    begunOf(['QXLICGES', ...Object.keys(mudancas)]),
    callServer(CarregarAfastamentos),
  ])
  const contam = Solicitacoes.filter(
    item => isConcedida(item) || (item.CodigoTemplateGed in mudancas && item.Estado in emAberto),
  )
  if (!contam.some(({ CodigoTemplateGed }) => CodigoTemplateGed === 'QXLICGES')) return []
  const todas = await Promise.all(contam.map(detalhada))
  const ausencias = Response.Grupos.flatMap(({ Ocorrencias }) => Ocorrencias)
  return todas
    .filter(({ CodigoTemplateGed }) => CodigoTemplateGed === 'QXLICGES')
    .flatMap(({ CodigoRequerimento, valor }) => {
      const codigo = String(CodigoRequerimento)
      const sobre = todas.filter(each => each.valor('QXCODREQLIC') === codigo)
      const concedidas = sobre.filter(isConcedida)
      const aberta = sobre.find(({ Estado }) => Estado in emAberto)
      const nascimento = typedDate(valor('DTPARAD'))
      const ausencia = ausencias.find(({ DataInicio }) => formatDate(DataInicio) === valor('DTPARAD'))
      const fim = ausencia?.DataFim ?? ''
      // The leave itself may have told of the stay.
      const internados = valor('QXHOUINT') ? daysFrom(nascimento, typedDate(valor('QXDTFININT'))) : 0
      const isEncerrada = concedidas.some(({ CodigoTemplateGed }) => CodigoTemplateGed === 'QXENCLICGES')
      const licenca = {
        CodigoRequerimento: codigo,
        DataNascimento: nascimento,
        DataFim: typedDate(fim) || fim,
        DiasProrrogados: Math.max(internados, ...concedidas.map(each => Number(each.valor('QXQTDIAINTPAR')))),
        EmAndamento: aberta
          ? `${mudancas[aberta.CodigoTemplateGed]} desta licença ${emAberto[aberta.Estado]}: solicitação nº ${aberta.CodigoRequerimento}.`
          : '',
        CodigoEmAndamento: String(aberta?.CodigoRequerimento ?? ''),
      }
      const isAntiga = (licenca.DataFim || nascimento) < inYears(today(), -1)
      return isEncerrada || isAntiga ? [] : [licenca]
    })
}

/** A screen's own load, with the leaves that can change. */
export function useLicencas<O extends Operation>(tela: O, after?: (licencas: LicencaRec[]) => void) {
  const licencas = ref<LicencaRec[]>([])
  const carregar = useDataAction(tela, {
    async check() {
      licencas.value = await licencasQueMudam()
    },
    after: () => after?.(licencas.value),
  })
  return { carregar, licencas }
}
