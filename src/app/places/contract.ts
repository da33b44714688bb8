import { EstadoRec, MunicipioRec, PaisRec, TipoLogradouroRec } from '../../records/requests/places.ts'
import { GetCepResponseRec } from '../../records/requests/postal-code.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { Bool, list, Text } from '../../runtime/record.ts'

/** The municipalities of one state. */
export const GetMunicipio = action(
  'GetMunicipio',
  { SiglaUF: Text, TokenJWT: Text },
  { Response: list(MunicipioRec), MensagemErro: Text },
  '+b2E3kqDoIdew4W+NZWMPA',
)

/** The address that a postal code stands for. */
export const getCep = action(
  'getCep',
  { cep: Text },
  { Response: GetCepResponseRec, IsSucesso: Bool, MensagemErro: Text },
)

const AddressForm = screen('Common.AddressForm', {})
export const CarregarLugares = AddressForm.dataAction('Carregar', {
  EstadoList: list(EstadoRec),
  TipoLogradouroList: list(TipoLogradouroRec),
  PaisList: list(PaisRec),
  ...reply,
})
