import { expect, test } from 'vitest'
import { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { readRows, rows, writeRows } from './rows.ts'
import { summaryOf } from './summary.ts'

/** `A=1,2 B=` has two values under A and none under B. */
const parse = (text: string) =>
  text.split(' ').map(item => {
    const [Codigo, values] = item.split('=') as [string, string]
    const MetadadoValorRestDTO = values ? values.split(',').map(valor => ({ valor })) : []
    return ListaMetadadoRestDTOItemRec.read({ codigo: Codigo, metadadoValorRestDTO: MetadadoValorRestDTO })
  })
const show = (metadados: ReturnType<typeof parse>) =>
  metadados
    .map(item => `${item.Codigo}=${item.MetadadoValorRestDTO.map(({ Valor }) => Valor).join()}`)
    .join(' ')

const columns = { Nome: ['NOM', 'Nome'], Taxa: ['TAX', 'Taxa'], Anexo: ['DOC'] } as const
test.each([
  ['side by side', undefined, 'NOM=Ana,Rui,Eva TAX=1,,3 DOC=7,8,9 X=0', 'NOM=Rui,Eva TAX=,3 DOC=8,9 X=0'],
  [
    'numbered from 1',
    'from 1',
    'NOM1=Ana TAX1=1 DOC1=7 NOM2=Rui DOC2=8 NOM3=Eva TAX3=3 DOC3=9 NOMEPAI=0',
    'NOM1=Rui TAX1= DOC1=8 NOM2=Eva DOC2=9 NOM3= TAX3= DOC3= NOMEPAI=0 TAX2=3',
  ],
  [
    'numbered from 2',
    'from 2',
    'NOM=Ana TAX=1 DOC=7 NOM2=Rui DOC2=8 NOM3=Eva TAX3=3 DOC3=9',
    'NOM=Rui TAX= DOC=8 NOM2=Eva DOC2=9 NOM3= TAX3= DOC3= TAX2=3',
  ],
] as const)(
  'of three things %s, the two after the first keep what is theirs',
  (_, numbered, before, after) => {
    const things = rows('Curso', columns, { numbered })
    const [ana, ...others] = readRows(parse(before), things)
    expect(ana).toEqual({ Nome: 'Ana', Taxa: '1', Anexo: '7' })
    const changed = writeRows(parse(before), things, others)
    expect(show(changed)).toBe(after)
    expect(readRows(changed, things)).toEqual(others)
    expect(summaryOf({ curso: things, X: 'Outro' }, changed).slice(0, 2)).toEqual([
      { titulo: 'Curso 1', dados: [{ nome: 'Nome', valor: 'Rui' }] },
      {
        titulo: 'Curso 2',
        dados: [
          { nome: 'Nome', valor: 'Eva' },
          { nome: 'Taxa', valor: '3' },
        ],
      },
    ])
  },
)
