import { reply, type Screen, screen } from '../../../runtime/contract.ts'
import { type Fields, list, Text } from '../../../runtime/record.ts'
import {
  GetAutenticacaoComprovanteDACRestResponseRec,
  GetAutenticacaoComprovantePagamentoPARestResponseRec,
  GetAutenticacaoComprovanteRendimentosRestResponseRec,
  GetAutenticacaoContraChequeRestResponseRec,
  PostValidarDocumentoDravonRestResponseRec,
} from './records.ts'

export const AutenticacaoDocumentos = screen('AutenticacaoDocumentos.AutenticacaoDocumentos', {})

/** What all checks read when they open: the key with which the captcha is drawn. */
const getData = <In extends Fields>(check: Screen<In>) =>
  check.dataAction('GetData', { SiteKey: Text }, { version: 'Qm7vX2cRk0eJtYw5LzHdNA' })

const captcha = { gCaptchaResponse: Text }
/** What is printed on papers that say whom a year's payments went to. */
const ofYear = { CPF: Text, Ano: Text, NumeroAutenticacao: Text }

export const AutenticaContracheque = screen('AutenticacaoDocumentos.AutenticaContracheque', {})
export const GetDataContracheque = getData(AutenticaContracheque)
export const GetAutenticacaoContraCheque = AutenticaContracheque.serverAction(
  'GetAutenticacaoContraCheque',
  { ...ofYear, Mes: Text, Hora: Text, ...captcha },
  { ...reply, Response: list(GetAutenticacaoContraChequeRestResponseRec) },
)

export const AutenticaDiariasAjudasCusto = screen('AutenticacaoDocumentos.AutenticaDiariasAjudasCusto', {})
export const GetDataDiarias = getData(AutenticaDiariasAjudasCusto)
export const GetAutenticacaoComprovanteDAC = AutenticaDiariasAjudasCusto.serverAction(
  'GetAutenticacaoComprovanteDAC',
  { ...ofYear, ...captcha },
  { ...reply, Response: list(GetAutenticacaoComprovanteDACRestResponseRec) },
)

/** A document of the personnel system prints a link that opens its check with the moment of its issue. */
export const AutenticaDocumentoDravon = screen('AutenticacaoDocumentos.AutenticaDocumentoDravon', {
  DataVersao: Text,
  HoraVersao: Text,
})
export const GetDataDravon = getData(AutenticaDocumentoDravon)
export const PostValidarDocumentoDravon = AutenticaDocumentoDravon.serverAction(
  'PostValidarDocumentoDravon',
  { CodigoDocumento: Text, DataVersao: Text, HoraVersao: Text, ...captcha },
  { ...reply, Response: list(PostValidarDocumentoDravonRestResponseRec) },
)

export const AutenticaRendimentoPensaoAlimenticia = screen(
  'AutenticacaoDocumentos.AutenticaRendimentoPensaoAlimenticia',
  {},
)
export const GetDataPensao = getData(AutenticaRendimentoPensaoAlimenticia)
export const GetAutenticacaoComprovantePagamentoPA = AutenticaRendimentoPensaoAlimenticia.serverAction(
  'GetAutenticacaoComprovantePagamentoPA',
  { CPFBeneficiario: Text, CPFInstituidor: Text, Ano: Text, NumeroAutenticacao: Text, ...captcha },
  { ...reply, Response: list(GetAutenticacaoComprovantePagamentoPARestResponseRec) },
)

export const AutenticarDeclaracoesRendimentosServidor = screen(
  'AutenticacaoDocumentos.AutenticarDeclaracoesRendimentosServidor',
  {},
)
export const GetDataRendimentos = getData(AutenticarDeclaracoesRendimentosServidor)
export const GetAutenticacaoComprovanteRendimentos = AutenticarDeclaracoesRendimentosServidor.serverAction(
  'GetAutenticacaoComprovanteRendimentos',
  { ...ofYear, ...captcha },
  { ...reply, Response: list(GetAutenticacaoComprovanteRendimentosRestResponseRec) },
)
