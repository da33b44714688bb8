import { onMounted, ref, watch } from 'vue'
import { client } from '../../../app/client.ts'
import { readyToSend } from '../../../app/documents/chosen.ts'
import { unkept } from '../../../app/offline/stored.ts'
import { settings } from '../../../app/settings.ts'
import { table } from '../../../runtime/database.ts'
import { Fault } from '../../../runtime/faults.ts'
import { list, record, Text } from '../../../runtime/record.ts'
import type { ConsignacaoRedigirTermoAnexoRec } from './records.ts'

/** A file of a term; without a content it was removed. */
export interface Anexo {
  File: string
  FileName: string
}

/** By registration and form: what is attached to a text that hasn't been sent. */
const LocalAnexosTermo = table(
  'LocalAnexosTermo',
  { Formulario: Text, Anexos: list(record({ File: Text, FileName: Text })) },
  { key: 'given' },
)

/** The files of a form, which outlast a reload until `sent` says that the server has them. */
export function useAnexos(form: string) {
  const Formulario = `${client.UserGrMatricula}.${form}`
  const anexos = ref<Anexo[]>([])
  const stop = watch(
    anexos,
    async Anexos => {
      await (Anexos.length
        ? LocalAnexosTermo.update({ Formulario, Anexos })
        : LocalAnexosTermo.delete(Formulario)
      ).catch(unkept)
    },
    { deep: true },
  )
  onMounted(async () => {
    const kept = await LocalAnexosTermo.get(Formulario).catch(unkept)
    // One that was added meanwhile stays.
    if (kept) anexos.value = [...kept.Anexos, ...anexos.value]
  })
  return {
    anexos,
    async sent() {
      stop()
      await LocalAnexosTermo.delete(Formulario).catch(unkept)
    },
  }
}

/** Reads a file on the device and adds it, as long as all of them can travel together. */
export async function anexar(anexos: Anexo[], arquivo: File): Promise<Anexo[]> {
  const { filename, Arquivo } = await readyToSend(arquivo)
  const novos = [...anexos, { File: Arquivo, FileName: filename }]
  const bytes = novos.reduce((sum, { File }) => sum + File.length * 0.75, 0)
  if (bytes > settings.attachmentMegabytes * 1024 * 1024)
    throw new Fault(`Os anexos devem somar até ${settings.attachmentMegabytes} MB.`)
  return novos
}

export const aEnviar = (anexos: Anexo[]): ConsignacaoRedigirTermoAnexoRec[] =>
  anexos.filter(({ File }) => File).map(({ File, FileName }) => ({ NomeArquivo: FileName, BinaryData: File }))
