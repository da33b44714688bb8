import { escreverAviso } from '../../src/leave/absence/notice.ts'
import { people } from '../people.ts'
import { inDays } from '../runtime/clock.ts'
import { seed } from '../runtime/store.ts'
import { addDocument } from './documents.ts'
import { addRequest, dispatch, type State, type StoredRequest } from './store.ts'

interface Sample extends Partial<StoredRequest> {
  kind: string
  state: State
  /** How many days ago it last moved. */
  ago: number
  /** What the administration wrote last. */
  text?: string
}
const aviso = (kind: string, ago: number, days = 1) => ({
  kind,
  metadata: escreverAviso(kind, {
    DataInicio: inDays(-ago - days),
    DataFim: inDays(-ago - 1),
    VinculoFamiliar: 'Mãe ou pai',
  }),
})

const ANY_TEXT = `<p>O comprovante está sem assinatura. Use o <a href="https://exemplo.gov.br/modelo-comprovante">modelo do
  comprovante</a> e anexe uma nova cópia.</p><script>document.title = 'invadido'</script>
  <img src="x" onerror="document.title = 'invadido'">`

/** Every situation once, and other people with what is usual for them. */
const samples: Record<string, Sample[]> = {
  Marina: [
    { ...aviso('QXLIALIRECELE', 2), state: 'RASCUNHO', ago: 1 },
    {
      ...aviso('QXLIJURIEOUT', 4, 3),
      state: 'EM_PREPARACAO',
      ago: 3,
      note: 'O tribunal informou sua convocação.',
    },
    { ...aviso('LICAS', 12), state: 'EM_ANALISE', ago: 6, text: 'Solicitação recebida.' },
    {
      ...aviso('QXLIDOASAN', 15),
      state: 'DEVOLVIDO',
      ago: 8,
      note: 'Falta a assinatura no comprovante.',
      text: ANY_TEXT,
    },
    {
      ...aviso('QXLIDOASAN', 130),
      state: 'DEFERIDO',
      ago: 120,
      text: '<p>Ausência abonada no dia informado.</p>',
    },
    {
      kind: 'AJUCUS',
      name: 'Ajuda de custo',
      state: 'DEFERIDO_PARCIALMENTE',
      ago: 210,
      text: '<p>Concedida para a mudança; o transporte do veículo não tem amparo.</p>',
    },
    {
      kind: 'QXTPSOLADICOCUP',
      name: 'Adicional ocupacional',
      state: 'INDEFERIDO',
      ago: 300,
      known: true,
      text: '<p>O laudo do local de trabalho não aponta exposição.</p>',
    },
    { ...aviso('QXLIDOASAN', 330), state: 'CANCELADO', ago: 329 },
  ],
  João: [
    {
      kind: 'QXDECVIN',
      name: 'Declaração de vínculo',
      state: 'DEFERIDO',
      ago: 40,
      text: 'Declaração emitida.',
    },
    {
      kind: 'QXPRIOPAGEXANT',
      name: 'Prioridade de pagamento',
      state: 'EM_ANALISE',
      ago: 9,
      text: 'Solicitação recebida.',
    },
  ],
  Antônio: [{ kind: 'ADSA2', name: 'Alteração de dados bancários', state: 'DEFERIDO', ago: 75, known: true }],
  Helena: [{ kind: 'ADSA2', name: 'Alteração de dados bancários', state: 'EM_ANALISE', ago: 2 }],
  Rafael: [
    {
      kind: 'QXDECVIN',
      name: 'Declaração de estágio',
      state: 'DEFERIDO',
      ago: 20,
      text: 'Declaração emitida.',
    },
  ],
  Camila: [{ kind: 'QXINGRESSO', name: 'Ingresso no serviço público', state: 'EM_PREPARACAO', ago: 4 }],
}

const PROOFS: Record<string, [string, string]> = {
  LICAS: ['CECAS', 'Certidão de casamento.pdf'],
  QXLIDOASAN: ['QXCOMDOA', 'Comprovante de doação.pdf'],
}

seed(() => {
  for (const [name, list] of Object.entries(samples)) {
    const person = people.find(person => person.name.startsWith(name))!
    for (const { ago, text, ...values } of [...list].sort((one, other) => other.ago - one.ago)) {
      const modified = `${inDays(-ago)}T14:20:00`
      const proof = PROOFS[values.kind]
      addRequest(person, {
        ...values,
        created: `${inDays(-ago - 1)}T09:05:00`,
        modified,
        attachments: proof
          ? [{ type: proof[0], document: addDocument(person.cpf, ...proof, inDays(-ago - 1)).id }]
          : [],
        dispatches: text
          ? [dispatch(text, values.state === 'EM_ANALISE' ? 'Recebimento' : 'Análise', modified)]
          : [],
      })
    }
  }
})
