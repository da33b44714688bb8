import { escreverAviso } from '../../../src/areas/absence/notice.ts'
import { seedRequests } from '../../filing/samples.ts'
import { inDays } from '../../runtime/clock.ts'

const aviso = (kind: string, ago: number, days = 1) => ({
  kind,
  metadata: escreverAviso(kind, {
    DataInicio: inDays(-ago - days),
    DataFim: inDays(-ago - 1),
    VinculoFamiliar: 'Mãe ou pai',
  }),
})
const doacao: [string, string] = ['QXCOMDOA', 'Comprovante de doação.pdf']

/** Dispatches are written by many hands and programs: what they hold must do no harm. */
const ANY_TEXT = `<p>O comprovante está sem assinatura. Use o <a href="https://exemplo.gov.br/modelo-comprovante">modelo do
  comprovante</a> e anexe uma nova cópia.</p><script>document.title = 'invadido'</script>
  <img src="x" onerror="document.title = 'invadido'">`

seedRequests('Marina', () => [
  { ...aviso('QXLIDOASAN', 330), state: 'CANCELADO', ago: 329 },
  {
    ...aviso('QXLIDOASAN', 130),
    state: 'DEFERIDO',
    ago: 120,
    text: '<p>Ausência abonada no dia informado.</p>',
    document: doacao,
  },
  {
    ...aviso('QXLIDOASAN', 15),
    state: 'DEVOLVIDO',
    ago: 8,
    note: 'Falta a assinatura no comprovante.',
    text: ANY_TEXT,
    document: doacao,
  },
  {
    ...aviso('LICAS', 12),
    state: 'EM_ANALISE',
    ago: 6,
    text: 'Solicitação recebida.',
    document: ['CECAS', 'Certidão de casamento.pdf'],
  },
  {
    ...aviso('QXLIJURIEOUT', 4, 3),
    state: 'EM_PREPARACAO',
    ago: 3,
    note: 'O tribunal informou sua convocação.',
  },
  { ...aviso('QXLIALIRECELE', 2), state: 'RASCUNHO', ago: 1 },
])
