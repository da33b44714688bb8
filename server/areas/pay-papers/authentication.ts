import { digitsOf } from '../../../src/app/text/text.ts'
import { typedDate } from '../../../src/app/text/validation.ts'
import {
  GetAutenticacaoComprovanteDAC,
  GetAutenticacaoComprovantePagamentoPA,
  GetAutenticacaoComprovanteRendimentos,
  GetAutenticacaoContraCheque,
  GetDataContracheque,
  GetDataDiarias,
  GetDataDravon,
  GetDataPensao,
  GetDataRendimentos,
  PostValidarDocumentoDravon,
} from '../../../src/areas/pay-papers/authentication/contract.ts'
import { findPaper, type PaperKind } from '../../papers/issued.ts'
import { answerAnyone, refuse } from '../../runtime/answer.ts'
import { CAPTCHA_SITE_KEY, checkCaptcha } from '../../session/captcha.ts'

// Whoever checks a paper has no account.
for (const getData of [GetDataContracheque, GetDataDiarias, GetDataDravon, GetDataPensao, GetDataRendimentos])
  answerAnyone(getData, () => ({ SiteKey: CAPTCHA_SITE_KEY }))

/** Tells what was issued, to whoever knows everything that is printed on it. */
function check(captcha: string, kind: PaperKind, printed: Parameters<typeof findPaper>[1]) {
  checkCaptcha(captcha)
  if (Object.values(printed).some(value => !value)) refuse('Preencha todos os dados do documento.')
  const paper = findPaper(kind, printed)
  return { Response: paper ? [{ Texto: '', Valores: [], ...paper.told, DataEmissao: paper.issued }] : [] }
}
const whole = (time: string) =>
  /^\d\d:\d\d:\d\d$/.test(time) ? time : refuse('Informe a hora com os segundos.')

answerAnyone(GetAutenticacaoContraCheque, ({ CPF, Ano, Mes, Hora, NumeroAutenticacao, gCaptchaResponse }) =>
  check(gCaptchaResponse, 'contracheque', {
    number: NumeroAutenticacao,
    issued: whole(Hora),
    cpf: digitsOf(CPF),
    year: Ano,
    month: String(Number(Mes)),
  }),
)
answerAnyone(PostValidarDocumentoDravon, ({ CodigoDocumento, DataVersao, HoraVersao, gCaptchaResponse }) =>
  check(gCaptchaResponse, 'pessoal', {
    number: CodigoDocumento,
    issued: `${typedDate(DataVersao) || refuse('Informe a data da emissão.')}T${whole(HoraVersao)}`,
  }),
)
answerAnyone(
  GetAutenticacaoComprovantePagamentoPA,
  ({ CPFBeneficiario, CPFInstituidor, Ano, NumeroAutenticacao, gCaptchaResponse }) =>
    check(gCaptchaResponse, 'pensao', {
      number: NumeroAutenticacao,
      cpf: digitsOf(CPFBeneficiario),
      payer: digitsOf(CPFInstituidor),
      year: Ano,
    }),
)
const ofYear = [
  [GetAutenticacaoComprovanteDAC, 'diarias'],
  [GetAutenticacaoComprovanteRendimentos, 'rendimentos'],
] as const
for (const [operation, kind] of ofYear)
  answerAnyone(operation, ({ CPF, Ano, NumeroAutenticacao, gCaptchaResponse }) =>
    check(gCaptchaResponse, kind, { number: NumeroAutenticacao, cpf: digitsOf(CPF), year: Ano }),
  )
