import { GetDadosRacaCor, GravarRacaCor } from '../../src/app/people/contract.ts'
import { CorRacaRec } from '../../src/records/people/first-steps.ts'
import { answer, refuse } from '../runtime/answer.ts'
import { cadastroOf, changeCadastro } from './cadastro.ts'

const races = ['Branca', 'Preta', 'Amarela', 'Parda', 'Indígena', 'Prefiro não declarar'].map(
  (Descricao, at) => ({ Codigo: String(at + 1).padStart(2, '0'), Descricao, Portabilidade: true }),
)
answer(GetDadosRacaCor, (_, { person }) => ({
  CorRacaList: races,
  CorRaca: races.find(({ Codigo }) => Codigo === cadastroOf(person).CorRaca.Codigo) ?? CorRacaRec(),
}))
answer(GravarRacaCor, ({ CorRaca }, { person }) => {
  const chosen =
    races.find(({ Codigo }) => Codigo === CorRaca.Codigo) ?? refuse('Escolha uma opção da lista.')
  changeCadastro(person, { CorRaca: { Codigo: chosen.Codigo, Descricao: chosen.Descricao } })
  return {}
})
