import { GetData, GetVersao } from '../../../src/areas/help/centre/contract.ts'
import { newestVersion } from '../../frame/version.ts'
import { everybody } from '../../people/colleagues.ts'
import { managingUnitOf } from '../../people/managing-unit.ts'
import { answerAnyone, refuse } from '../../runtime/answer.ts'
import { CAPTCHA_SITE_KEY, checkCaptcha } from '../../session/captcha.ts'

answerAnyone(GetVersao, newestVersion)

/** Anybody may ask about anybody: the answer names agencies and units, and nobody. */
answerAnyone(GetData, ({ CPF, gCaptchaResponse }) => {
  if (!CPF) return { SiteKey: CAPTCHA_SITE_KEY }
  checkCaptcha(gCaptchaResponse)
  const cpf = CPF.replace(/\D/g, '')
  if (cpf.length !== 11) refuse('Digite os 11 números do CPF.')
  const links = everybody.find(person => person.cpf === cpf)?.links ?? []
  const byAgency = new Map(links.map(link => [link.agency.code, managingUnitOf(link)]))
  return { SiteKey: CAPTCHA_SITE_KEY, Unidades: [...byAgency.values()] }
})
