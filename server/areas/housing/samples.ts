import { endOfMonth, monthsAfter } from '../../../src/app/text/days.ts'
import { PostMoradiaMudancaRequestRec } from '../../../src/areas/housing/records.ts'
import { mudancaEmMetadados } from '../../../src/areas/housing/request-metadata.ts'
import { plant } from '../../filing/samples.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { byName } from '../../people/people.ts'
import { at, inDays, today } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'
import { benefit, change, formerReimbursement, payRent, property, reimbursement } from './drafts.ts'

/** The whole month so many months ago. */
function month(ago: number) {
  const month = monthsAfter(today(), -ago)
  return { DataInicio: `${month}-01`, DataTermino: endOfMonth(month) }
}
const receipt: [string, string] = ['RECAL', 'Recibo do aluguel.pdf']
const granted = { state: 'DEFERIDO', known: true, text: '<p>Os documentos foram conferidos.</p>' } as const

seed('moradia', () => {
  const paulo = byName('Paulo')!
  const { Endereco } = cadastroOf(paulo)
  const before = { ...Endereco, Numero: '45', Complemento: '' }
  const confirmed = (count: number) =>
    Array.from({ length: count }, (_, at) => ({ Id: at + 1, Descricao: '', Verificada: true }))
  benefit.plant(
    paulo,
    { ...granted, ago: 200, document: receipt },
    { Endereco: before, ValorMensalPrevisto: 1800, Declaracoes: confirmed(3) },
  )
  property.plant(
    paulo,
    { ...granted, ago: 195, text: '<p>Imóvel cadastrado.</p>' },
    {
      Endereco: before,
      ValorMensalPrevisto: 1800,
      TipoImovel: 'Apartamento',
      FuncaoOuCargo: paulo.links[0]!.post,
      Declaracoes: confirmed(3),
    },
  )
  change.plant(
    paulo,
    { ...granted, ago: 90, text: '<p>Mudança registrada.</p>' },
    { Endereco, ValorMensalPrevisto: 1950, DataMudanca: inDays(-85) },
  )
  for (const months of [3, 2]) {
    const ago = 30 * months - 25
    reimbursement.plant(paulo, { ...granted, ago, document: receipt }, { ...month(months), Valor: 1950 })
    at(`${inDays(-ago)}T12:00`, () => payRent(paulo.links[0]!.registration, 1950))
  }

  const joao = byName('João')!
  formerReimbursement.plant(joao, { ...granted, ago: 60, document: receipt }, { ...month(14), Valor: 1400 })
  at(`${inDays(-60)}T12:00`, () => payRent(joao.links[0]!.registration, 1400))
  formerReimbursement.plant(
    joao,
    {
      state: 'DEVOLVIDO',
      ago: 5,
      document: receipt,
      note: 'O valor pedido é maior que o do recibo.',
      text: '<p>O recibo é de R$ 1.400,00. Corrija o valor e envie outra vez.</p>',
    },
    { ...month(13), Valor: 1500 },
  )
  plant(joao, {
    ...granted,
    kind: 'MIAEX',
    ago: 500,
    metadata: mudancaEmMetadados(
      PostMoradiaMudancaRequestRec({
        Endereco: cadastroOf(joao).Endereco,
        ValorMensalPrevisto: 1400,
        DataMudanca: inDays(-495),
      }),
    ),
  })
})
