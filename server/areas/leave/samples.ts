import { formatDate } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { filledIn, plant, seedRequests } from '../../filing/samples.ts'
import { byName } from '../../people/people.ts'
import { taxpayerNamed } from '../../people/taxpayers.ts'
import { seed } from '../../runtime/store.ts'
import { grant, MATERNITY } from './leaves.ts'

/** The university has granted the leave for her youngest child; the other agency hasn't been asked yet. */
seed('licenças', () => {
  const marina = byName('Marina')!
  const alice = taxpayerNamed('Alice')
  const leave = plant(marina, {
    kind: MATERNITY,
    state: 'DEFERIDO',
    ago: 3,
    known: true,
    link: marina.links[1]!.registration,
    text: '<p>Licença concedida por 120 dias.</p>',
    document: ['QXAVINAS', 'Aviso de nascimento.pdf'],
    metadata: filledIn({ DTPARAD: formatDate(alice.birth) }),
  })
  grant(leave)
})

/** The registration of her stepson came back. */
seedRequests('Marina', () => {
  const { cpf, name, birth, mother, sex } = taxpayerNamed('Bento')
  return [
    {
      kind: 'CDEPE',
      state: 'DEVOLVIDO',
      ago: 5,
      note: 'A certidão está cortada. Anexe uma nova cópia.',
      text: '<p>A certidão está cortada. Anexe uma nova cópia e envie outra vez.</p>',
      document: ['CENAS', 'Certidão de nascimento.pdf'],
      metadata: filledIn({
        QXCPFDEP: FormatarCPF(cpf),
        QXNOMDEP: name,
        QXDTNASDEP: formatDate(birth),
        QXSEXDEP: sex,
        QXCODSEXDEP: sex.charAt(0),
        QXNOMMAEDEP: mother,
        QXSITDEP: 'Regular',
        QXNACDEP: 'Brasileira',
        QXCODNACDEP: '1',
        QXPARDEP: 'Enteado(a)',
        QXCODPARDEP: '2',
        QXCODCONDEP: '0',
      }),
    },
  ]
})
