import { CarregarLugares, GetMunicipio, getCep } from '../../src/app/places/contract.ts'
import { answer, answerAction, refuse } from '../runtime/answer.ts'
import { addressOf, countries, states, streetTypes } from './data.ts'

const entry = ([Codigo, Descricao]: [string, string]) => ({ Codigo, Descricao })
answer(CarregarLugares, () => ({
  EstadoList: states.map(({ acronym, name, code }) => ({
    Sigla: acronym,
    Nome: name,
    Codigo: String(code),
  })),
  PaisList: countries.map(entry),
  TipoLogradouroList: streetTypes.map(entry),
}))

answerAction(GetMunicipio, ({ SiglaUF }) => ({
  Response: (states.find(state => state.acronym === SiglaUF)?.cities ?? []).map(({ code, name }) => ({
    Codigo: code,
    Descricao: name,
  })),
}))

answerAction(getCep, ({ cep }) => {
  const digits = cep.replace(/\D/g, '')
  if (digits.length !== 8) refuse('Informe os 8 números do CEP.')
  const found = addressOf(digits)
  const source = found && {
    cep: digits,
    tipoLogradouro: found.streetType,
    logradouro: found.street,
    bairro: found.district,
    codigoMunicipio: found.city.code,
    municipio: found.city.name,
    uf: found.state.acronym,
  }
  return { Response: { Hits: { Hits: source ? [{ id: digits, source }] : [] } } }
})
