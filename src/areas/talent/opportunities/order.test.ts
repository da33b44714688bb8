import { expect, test } from 'vitest'
import { OrdenarLista } from './order.ts'
import { dadosOportunidadeEditalRec, OportunidadesPesquisarEditaisRec } from './records.ts'

const edital = (Id: string, DiaAteEncerramento: string, DataAtualizacao: string) =>
  dadosOportunidadeEditalRec({
    DiaAteEncerramento,
    oportunidadeEditais: OportunidadesPesquisarEditaisRec({ Id, DataAtualizacao }),
  })
const editais = [
  edital('dez', '10', '2027-01-04'),
  edital('encerrado', '', '2026-11-02'),
  edital('hoje', '0', '2026-12-01'),
  edital('nove, mais novo', '9', '2027-01-05'),
  edital('nove', '9', '2027-01-02'),
]

test.each([
  ['', ['hoje', 'nove', 'nove, mais novo', 'dez', 'encerrado']],
  ['1', ['nove, mais novo', 'dez', 'nove', 'hoje', 'encerrado']],
  ['2', ['encerrado', 'hoje', 'nove', 'dez', 'nove, mais novo']],
])('notices in the order "%s"', (ordem, ids) => {
  expect(OrdenarLista(editais, ordem).map(({ oportunidadeEditais }) => oportunidadeEditais.Id)).toEqual(ids)
})
