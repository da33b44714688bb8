import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto'
import * as actions from '../../src/app/module.ts'
import { whoIs } from '../people/taxpayers.ts'
import { answer, answerAction, answerActionForAnyone, ServerFault } from '../runtime/answer.ts'
import { isoDateTime, now, today } from '../runtime/clock.ts'
import { setting } from '../runtime/store.ts'
import { entries, kindOf } from './permissions.ts'

answerAction(actions.DateTimeNow, () => ({ CurrentDateTime: isoDateTime(now()) }))
answerAction(actions.BinaryDataSize, ({ BinaryData }) => ({ Size: Buffer.from(BinaryData, 'base64').length }))
answerAction(actions.BinaryToBase64, ({ Binary }) => ({ Base64: Binary }))

// The key is made when the data file is, and a text opens only for the person it was closed for.
const stored = setting('key', '')
function key() {
  if (!stored.get()) stored.set(randomBytes(32).toString('base64'))
  return Buffer.from(stored.get(), 'base64')
}
/** Closes a text so that only this person can have it opened. */
export function encrypt(text: string, cpf: string) {
  const start = randomBytes(12)
  const cipher = createCipheriv('aes-256-gcm', key(), start).setAAD(Buffer.from(cpf))
  const closed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()])
  return Buffer.concat([start, cipher.getAuthTag(), closed]).toString('base64url')
}
answerAction(actions.Encrypt, ({ Dado }, { person }) => ({ DadoCriptografado: encrypt(Dado, person.cpf) }))
answerAction(actions.Decrypt, ({ DadosCriptografado }, { person }) => ({
  Dado: decrypt(DadosCriptografado, person.cpf),
}))

/** Opens what was closed for this person. */
export function decrypt(text: string, cpf: string) {
  const bytes = Buffer.from(text, 'base64url')
  try {
    const cipher = createDecipheriv('aes-256-gcm', key(), bytes.subarray(0, 12)).setAAD(Buffer.from(cpf))
    return (
      cipher.setAuthTag(bytes.subarray(12, 28)).update(bytes.subarray(28), undefined, 'utf8') +
      cipher.final('utf8')
    )
  } catch {
    throw new ServerFault('Não encontramos esta página. Abra-a de novo pelo menu.')
  }
}

answerActionForAnyone(actions.GetMnemonicoChat, () => ({
  mnemonicologado: 'servidor',
  mnemonicodeslogado: 'visitante',
}))

const ENTITIES = new Map(Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' }))
answerAction(actions.HtmlToText, ({ Html, CollapseWhitespace }) => {
  const text = Html.replace(/<(script|style)[\s\S]*?(<\/\1>|$)/gi, '')
    .replace(/<(br|\/p|\/div|\/li|\/tr)[^<>]*>/gi, '\n')
    .replace(/<[^<>]*>/g, '')
    .replace(/&(\w+);/g, (whole, name) => ENTITIES.get(name) ?? whole)
  return { Text: CollapseWhitespace ? text.replace(/\s+/g, ' ').trim() : text }
})

answerAction(actions.ExibirBannerAniversarioMirtal, () => ({ IsExibir: today().endsWith('-05-10') }))
answerAction(actions.ExibirBannerDiaDaMulher, (_, { person }) => ({
  IsExibir: today().endsWith('-03-08') && whoIs(person.cpf)?.sex === 'Feminino',
}))
answerAction(actions.VerificaHabilitaLinkSaudeSuplementar, (_, caller) => ({
  Habilita: Boolean(
    entries.find(({ screen }) => screen === 'SaudeSuplementar2')?.kinds?.includes(kindOf(caller)),
  ),
}))
answer(actions.ConsultarCpf, (_, { person }) => ({ CPF: person.cpf }))
answer(actions.GetReferrerURL, (_, { referrer }) => ({ ReferrerURL: referrer }))
