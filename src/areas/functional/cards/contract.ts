import {
  CarteiraFuncionalRestRec,
  GetCarteiraEspecialRestResponseRec,
  PostFotoCarteiraFuncionalRequestRec,
} from '../../../records/people/id-cards.ts'
import { QrCodeRec } from '../../../records/requests/files.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Binary, Bool, Text } from '../../../runtime/record.ts'

const gate = { DeviceAutorizado: Bool }

export const CarteiraFuncional = screen('MeusDadosFuncionais.CarteiraFuncional', {})
export const CarregarAutorizacao = CarteiraFuncional.dataAction('CarregarAutorizacao', gate)
export const GetDadosCarteira = CarteiraFuncional.dataAction('GetDadosCarteiraFuncionalFetch', {
  ...reply,
  CarteiraFuncionalFetch: CarteiraFuncionalRestRec,
})
export const GetFotoCarteira = CarteiraFuncional.dataAction('GetFotoCarteiraFuncionalFetch', {
  ...reply,
  FotoCarteiraFuncionalFetch: Binary,
})
/** A code holds for a few minutes only. */
export const GerarQrCode = CarteiraFuncional.serverAction(
  'GerarQrCode',
  { TokenJWT: Text },
  { ...reply, QrCode: QrCodeRec },
)

const special = { Sucesso: Bool, MensagemErro2: Text }
export const CarteiraFuncionalEspecial = screen('MeusDadosFuncionais.CarteiraFuncionalEspecial', {})
export const CarregarAutorizacaoEspecial = CarteiraFuncionalEspecial.dataAction('CarregarAutorizacao', gate, {
  version: 'f4_dKgc36uRh9BCvhe_vJA',
})
/** Without the right, the text says why. */
export const GetPermissaoEspecial = CarteiraFuncionalEspecial.dataAction(
  'GetPermissaoCarteiraEspecialFetch',
  { ...special, PermissaoFetch: Bool },
)
export const GetCarteiraEspecial = CarteiraFuncionalEspecial.dataAction('GetCarteiraEspecial', {
  ...special,
  CarteiraEspecialFetch: GetCarteiraEspecialRestResponseRec,
})
export const GetFotoEspecial = CarteiraFuncionalEspecial.dataAction('GetFotoCarteiraFuncionalFetch', {
  ...special,
  FotoCarteiraFuncionalFetch: Binary,
})
export const GetIconeCargo = CarteiraFuncionalEspecial.dataAction('GetCarteiraEspecialIconeCargo', {
  ...special,
  CarteiraEspecialIconeCargoFetch: Binary,
})

export const CarteiraFuncionalFoto = screen('MeusDadosFuncionais.CarteiraFuncionalFoto', {})
export const CarregarFotoCarteira = CarteiraFuncionalFoto.dataAction('DataAction', {
  FotoCarteiraFuncional: Binary,
})
export const EnviarFotoCarteira = CarteiraFuncionalFoto.serverAction(
  'EnviarFotoCarteira',
  { TokenJWT: Text, Request: PostFotoCarteiraFuncionalRequestRec },
  reply,
)
