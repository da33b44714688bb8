import { changeCadastro } from '../../people/cadastro.ts'
import { byName } from '../../people/people.ts'
import { seed } from '../../runtime/store.ts'

// Somebody once misspelt these names; the tax authority has them right.
seed('dados diferentes dos da Receita', () => {
  changeCadastro(byName('Paulo')!, { NomeMae: 'Tereza de Lima' })
  changeCadastro(byName('Helena')!, { NomeMae: 'Tereza Rocha' })
})
