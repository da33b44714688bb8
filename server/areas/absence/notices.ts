import { escreverAviso } from '../../../src/areas/absence/notice.ts'
import { seedRequests } from '../../filing/samples.ts'
import { dayOfStory, type Period, when } from '../../people/calendar.ts'

const aviso = (kind: string, { start: DataInicio, end: DataFim }: Period) => ({
  kind,
  metadata: escreverAviso(kind, { DataInicio, DataFim, VinculoFamiliar: '' }),
})
const doacao: [string, string] = ['QXCOMDOA', 'Comprovante de doação.pdf']

/** Dispatches are written by many hands and programs: what they hold must do no harm. */
const ANY_TEXT = `<p>O comprovante está sem assinatura. Use o <a href="https://exemplo.gov.br/modelo-comprovante">modelo do
  comprovante</a> e anexe uma nova cópia.</p><script>document.title = 'invadido'</script>
  <img src="x" onerror="document.title = 'invadido'">`

seedRequests('Marina', () => [
  {
    ...aviso('QXLIDOASAN', { start: dayOfStory(-331), end: dayOfStory(-331) }),
    state: 'CANCELADO',
    ago: 329,
  },
  {
    ...aviso('QXLIDOASAN', when('Marina', 'earlierDonation')),
    state: 'DEFERIDO',
    ago: 470,
    text: '<p>Ausência abonada no dia informado.</p>',
    document: doacao,
  },
  {
    ...aviso('QXLIDOASAN', when('Marina', 'bloodDonation')),
    state: 'DEVOLVIDO',
    ago: 8,
    note: 'Falta a assinatura no comprovante.',
    text: ANY_TEXT,
    document: doacao,
  },
  {
    ...aviso('LICAS', when('Marina', 'wedding')),
    state: 'EM_ANALISE',
    ago: 6,
    text: 'Solicitação recebida.',
    document: ['CECAS', 'Certidão de casamento.pdf'],
  },
  {
    ...aviso('QXLIJURIEOUT', when('Marina', 'jury')),
    state: 'EM_PREPARACAO',
    ago: 3,
    note: 'O tribunal informou sua convocação.',
  },
  { ...aviso('QXLIALIRECELE', when('Marina', 'voterRegistration')), state: 'RASCUNHO', ago: 1 },
])
