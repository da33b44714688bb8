import { expect, test } from 'vitest'
import { LocalAtestado, LocalAtestadoOCR } from '../../records/local/certificates.ts'
import { diaEHora, periodo, ultimoDia } from './days.ts'
import { pedidoDe } from './filing/local.ts'
import { esvaziarLidos, foiLido, pendencias, preencher } from './filing/rules.ts'

test('a leave counts its first day, and a time reads as people say it', () => {
  expect(ultimoDia('2027-02-27', 3)).toBe('2027-03-01')
  expect(ultimoDia('2027-02-27', 0)).toBe('')
  expect(periodo({ DataAtestado: '2027-02-27', DataFim: '2027-02-27' })).toBe('27/02/2027')
  expect([80_000, 93_000, 100_000, 143_000, 235_900].map(hora => diaEHora('2027-03-15', hora))).toEqual([
    '15/03/2027 às 08:00',
    '15/03/2027 às 09:30',
    '15/03/2027 às 10:00',
    '15/03/2027 às 14:30',
    '15/03/2027 às 23:59',
  ])
})

test('what was read fills only what nobody has typed, and is marked until it is changed', () => {
  const atestado = LocalAtestado.Rec({ DiasAfastamento: 5 })
  const lido = LocalAtestadoOCR.Rec({ DiasAfastamento: 3, Conselho: 'CRM' })
  preencher(atestado, lido)
  expect(atestado).toMatchObject({ DiasAfastamento: 5, Conselho: 'CRM', Cid: '' })
  expect(foiLido('Conselho', atestado, lido)).toBe(true)
  expect(foiLido('DiasAfastamento', atestado, lido)).toBe(false)
  expect(foiLido('Cid', atestado, lido)).toBe(false)
  // Another photo begins anew, and leaves what was typed.
  esvaziarLidos(atestado, lido)
  expect(atestado).toMatchObject({ DiasAfastamento: 5, Conselho: '' })
})

test('a certificate tells what it lacks, each at its own step', () => {
  const whole = {
    Especie: 1,
    DataAtestado: '2027-03-01',
    DiasAfastamento: 2,
    Cid: 'J11',
    Conselho: 'CRM',
    Profissional: 'Ana Reis',
    RegistroConselho: '123',
    SiglaUFConselho: 'DF',
    CEP: '70040010',
    Logradouro: 'Eixo Monumental',
    Bairro: 'Asa Norte',
    CodigoCidadeBELMAR: '5300108',
    DescricaoCidade: 'Brasília',
    SiglaUF: 'DF',
    Telefone: '61987654321',
    AceitaPericiaPorTelesaude: 2,
  }
  const missing = (changes: object, hoje = '2027-03-01') =>
    pendencias(pedidoDe(LocalAtestado.Rec({ ...whole, ...changes }), LocalAtestadoOCR.Rec()), hoje).map(
      ({ etapa, texto }) => `${etapa}: ${texto}`,
    )
  expect(missing({})).toEqual([])
  expect(missing({}, '2027-02-28')).toEqual(['2: A data do atestado não pode ser futura.'])
  expect(missing({}, '2028-03-01')).toEqual([])
  expect(missing({}, '2028-03-02')).toEqual(['2: A data do atestado não pode ter mais de um ano.'])
  expect(missing({ Cid: ' J1 ' })).toEqual(['2: Informe o código da doença (CID).'])
  expect(missing({ AceitaPericiaPorTelesaude: 0, Telefone: '' })).toEqual([
    '3: Informe um telefone com DDD.',
    '3: Responda se aceita uma perícia por vídeo.',
  ])
  expect(missing({ CEP: '7004', Telefone: '6198' })).toEqual([
    '3: Informe os 8 números do CEP.',
    '3: Informe um telefone com DDD.',
  ])
})
