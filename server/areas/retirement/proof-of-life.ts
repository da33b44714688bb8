/*
 * Shows the state of the yearly proof of life with a receipt, and records a new proof once the
 * face has been recognised. The label that asProvaVida gives steers it all: it decides whether a
 * proof is taken, and whether the service carries a badge and counts as waiting.
 */
import { formatDate } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { GetProvaVidaHetch } from '../../../src/areas/retirement/proof-of-life/contract.ts'
import { sheet } from '../../filing/pdf.ts'
import { waits } from '../../frame/waiting.ts'
import { onceRecognised } from '../../people/face.ts'
import { asProvaVida, needsProof, prove } from '../../people/proof-of-life.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { mark } from '../home/services.ts'

/**
 * Expects a caller with a link, since the registration and the agency are printed from it.
 */
const receipt = async ({ person, link }: Caller, day: string) =>
  Buffer.from(
    await sheet('Comprovante de prova de vida', [
      `Nome: ${person.name}`,
      `CPF: ${FormatarCPF(person.cpf)}`,
      `Matrícula: ${link!.registration.slice(5)}`,
      `Órgão: ${link!.agency.name}`,
      '',
      `Prova de vida feita em ${formatDate(day)}, por reconhecimento facial.`,
    ]),
  ).toString('base64')

answer(GetProvaVidaHetch, async (_, caller) => {
  const ProvaVidaFetch = asProvaVida(caller)
  const { DataUltima } = ProvaVidaFetch
  // Without a date of a last proof there is nothing to certify, so no sheet is made.
  return { ProvaVidaFetch, PDF: DataUltima && (await receipt(caller, DataUltima)) }
})

onceRecognised('PROVA_DE_VIDA', caller => {
  if (!needsProof(caller.link)) refuse('A prova de vida é para aposentados e pensionistas.')
  const { EtiquetaDireita, DataInicio } = asProvaVida(caller)
  if (EtiquetaDireita === 'Aguarde Início') refuse(`A sua prova de vida começa em ${formatDate(DataInicio)}.`)
  // One proof a year is enough.
  if (EtiquetaDireita) prove(caller.person)
})

const isDue = (caller: Caller) => asProvaVida(caller).EtiquetaDireita === 'Pendente'
mark('ProvaVidaConsulta', caller => (isDue(caller) ? 'badge-prova-vida-pendente' : ''))
waits('ProvaVidaConsulta', caller => (isDue(caller) ? 1 : 0))
