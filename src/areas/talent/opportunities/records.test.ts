import { expect, test } from 'vitest'
import { CandidatoItemRec, candidaturaDe, OportunidadeCompletaRec } from './records.ts'

const oportunidade = OportunidadeCompletaRec({
  Candidatos: [
    CandidatoItemRec({ Id: 7, CpfCandidato: '11122233396' }),
    CandidatoItemRec({ Id: 8, CpfCandidato: '52998224725' }),
  ],
})

test.each([
  ['52998224725', 8],
  ['11122233396', 7],
  ['39053344705', undefined],
  ['', undefined],
])('of all who have applied, "%s" has the application %s', (cpf, id) => {
  expect(candidaturaDe(oportunidade, cpf)?.Id).toBe(id)
})
