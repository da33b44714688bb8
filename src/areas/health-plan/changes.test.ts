import { expect, test } from 'vitest'
import { writeRows } from '../../app/filing/rows.ts'
import { setValorItem } from '../../records/requests/metadata.ts'
import { mudancasNoPlano } from './changes.ts'
import { GetBeneficioSaudeSuplementarResponseRec, PlanoAtualRec } from './records.ts'
import { dependentes } from './request-rows.ts'

const pessoa = (Nome: string, Cpf: string, Mensalidade: number) => ({
  Nome,
  Cpf,
  Parentesco: 'Filha',
  DataNascimento: '2019-05-04',
  Mensalidade,
})
const hoje = GetBeneficioSaudeSuplementarResponseRec({
  SituacaoPlano: 'A',
  DadosPlanoAtual: PlanoAtualRec({
    NomeInstituicaoRessarc: 'Vida',
    PlanoNumeroANS: '7',
    PlanoNome: 'Essencial',
  }),
  MensalidadeTitular: 250,
  Dependentes: [pessoa('Clara', '12345678909', 118.45), pessoa('Davi', '98765432100', 96.35)],
})
const pedido = (mensalidade: string, ...pessoas: [nome: string, cpf: string, mensalidade: string][]) =>
  writeRows(
    Object.entries({ OPEPLASAU: 'Vida', PLASACONT: '7 - Essencial', QXVLMENTIT: mensalidade }).reduce(
      (all, [codigo, valor]) => setValorItem(all, codigo, valor),
      [] as ReturnType<typeof setValorItem>,
    ),
    dependentes,
    pessoas.map(([Nome, Cpf, Mensalidade]) => ({ Nome, Cpf, Mensalidade, Parentesco: '', Nascimento: '' })),
  )
const lidas = (metadados: ReturnType<typeof pedido>, beneficio = hoje) =>
  mudancasNoPlano(beneficio, metadados)?.map(({ o, como }) => `${o}: ${como}`.replaceAll('\u00a0', ' '))

test('a request begun before the fee was changed says that it brings the old one back', () => {
  const clara = ['Clara', '123.456.789-09', '118,45'] as const
  expect(lidas(pedido('198,10', [...clara], ['Alice', '111.444.777-35', '90,00']))).toEqual([
    'Sua mensalidade: De R$ 250,00 para R$ 198,10',
    'Alice: Entra no plano, por R$ 90,00',
    'Davi: Sai do plano',
  ])
  expect(lidas(pedido('250,00', [...clara], ['Davi', '987.654.321-00', '96,35']))).toEqual([])
})

test('whoever has no plan, or is leaving it, changes none', () => {
  expect(lidas(pedido('250,00'), GetBeneficioSaudeSuplementarResponseRec())).toBeUndefined()
  expect(lidas(pedido('250,00'), { ...hoje, Fim: '2027-03' })).toBeUndefined()
})
