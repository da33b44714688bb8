import { issue } from '../../papers/issued.ts'
import { alimonies } from '../../people/alimony.ts'
import { agencies, byName } from '../../people/people.ts'
import { today } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'

// Nothing in the app issues these, and people hold them all the same.
seed('comprovantes', () => {
  const year = String(Number(today().slice(0, 4)) - 1)
  const marina = byName('Marina')!
  issue(
    'diarias',
    { cpf: marina.cpf, year },
    {
      Nome: marina.name,
      Documento: `Comprovante de diárias e ajudas de custo de ${year}`,
      Orgao: agencies.map.name,
      Valores: [
        { Nome: 'Diárias', Valor: 2148.6 },
        { Nome: 'Ajuda de custo', Valor: 1630.4 },
      ],
    },
  )
  for (const { payer, link, to, amount } of alimonies)
    issue(
      'pensao',
      { cpf: to.cpf, payer: payer.cpf, year },
      {
        Nome: to.name,
        Documento: `Comprovante de pensão alimentícia de ${year}, paga por ${payer.name}`,
        Orgao: link.agency.name,
        Valores: [{ Nome: 'Total pago no ano', Valor: 12 * amount }],
      },
    )
})
