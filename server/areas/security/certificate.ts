/*
 * Supports the request for a digital certificate: it tells whether the face has been approved,
 * suggests the person's superior, checks the form when it is filed, and keeps log entries sent by
 * the app. The face approval is tied to one purpose, read in GetDados and spent at filing.
 */
import { isEmail } from '../../../src/app/text/validation.ts'
import * as certificate from '../../../src/areas/security/certificate/contract.ts'
import { getValorItem } from '../../../src/records/requests/metadata.ts'
import { rulesFor } from '../../filing/store.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { everybody } from '../../people/colleagues.ts'
import { isFaceApproved, isFaceBlocked, spendFace } from '../../people/face.ts'
import { type Link, type Person, type Unit, units } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

const KIND = 'CDIGT'
const PURPOSE = certificate.face.purpose

answer(certificate.GetDados, (_, { person }) => ({
  IsBiometriaBloqueada: isFaceBlocked(person),
  IsBiometriaAprovada: isFaceApproved(person, PURPOSE),
}))

/** Whoever heads the person's unit or, where that is the person or nobody, the next one above. */
function headOver(person: Person, unit: Unit | undefined): Person | undefined {
  // Ends the climb: above the topmost unit no parent is found, and the result is undefined.
  if (!unit) return
  const heads = ({ heads }: Link) => heads.some(({ code }) => code === unit.code)
  // The person is skipped even when heading the unit, so the search goes on with the parent unit.
  return (
    everybody.find(other => other !== person && other.links.some(heads)) ??
    headOver(
      person,
      units.find(({ code }) => code === unit.parent),
    )
  )
}
// Where nobody is found the fields are empty texts.
answer(certificate.GetDadosChefia, (_, { person, link }) => {
  const head = headOver(person, link?.unit)
  return {
    Chefia: {
      Nome: head?.name ?? '',
      Email: head ? cadastroOf(head).EmailInstitucional : '',
      Unidade: link?.unit.acronym ?? '',
    },
  }
})

rulesFor([KIND], {
  filed({ metadata }, person) {
    const value = (code: string) => getValorItem(metadata, code)
    if (!certificate.tiposDeCertificado.includes(value('TIPOCERTDIG')))
      refuse('Escolha o tipo de certificado.')
    if (!value('NOMECHEFIA').trim() || !isEmail(value('EMAILCHEFIA'))) refuse('Informe a sua chefia.')
    // Comes last so that a form refused for its type or superior does not use up the approval.
    spendFace(person, PURPOSE)
  },
})

/**
 * Entries are filed under the person's CPF, with an empty link for whoever has none in use.
 */
const log = collection<{ message: string; module: string; action: string; link: string; at: string }>('log')
answer(certificate.LogWithToken, ({ Message, ModuleName, ActionName }, { person, link }) => {
  const entry = { message: Message, module: ModuleName, action: ActionName }
  log.add(person.cpf, { ...entry, link: link?.registration ?? '', at: isoDateTime(now()) })
  return {}
})
