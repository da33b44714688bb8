import { isNative } from '../../device/native.ts'
import {
  LocalAtestado,
  LocalAtestadoDeclaracaoMedica,
  LocalAtestadoInterrompido,
  LocalAtestadoKeyValue,
  LocalAtestadoOCR,
} from '../../records/local/certificates.ts'
import { transaction } from '../../runtime/database.ts'
import { now } from '../../runtime/record.ts'
import { LONGEST } from './tabs.ts'

// The device forgets a person's data when their session ends. Where it ends by itself, the medical certificate that they had
// photographed and filled in must not go with it.

const tables = [
  LocalAtestado,
  LocalAtestadoOCR,
  LocalAtestadoDeclaracaoMedica,
  LocalAtestadoKeyValue,
] as const

export async function keepCertificates(Cpf: string) {
  const rows = await Promise.all(tables.map(table => table.query()))
  if (!rows.flat().length) return
  await LocalAtestadoInterrompido.update({ Cpf, Linhas: JSON.stringify(rows), Desde: now() })
  await forgetCertificates()
}
/** A phone is its owner's alone. In a browser, where others may look, they wait no longer than all else. */
export async function forgetCertificates() {
  const [left] = isNative ? [] : await LocalAtestadoInterrompido.query()
  if (!left) return
  const rest = Date.parse(left.Desde) + LONGEST - Date.parse(now())
  if (rest > 0) setTimeout(forgetCertificates, rest)
  else await LocalAtestadoInterrompido.deleteAll()
}
/** Whoever else signs in removes them. */
export async function returnCertificates(cpf: string) {
  const [left] = await LocalAtestadoInterrompido.query()
  if (!left) return
  await transaction(async within => {
    await LocalAtestadoInterrompido.deleteAll(within)
    if (left.Cpf !== cpf) return
    const rows = JSON.parse(left.Linhas)
    for (const [at, table] of tables.entries()) await table.insertAll(rows[at], within)
  })
}
