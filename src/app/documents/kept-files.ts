import { onMounted, ref, watch } from 'vue'
import { TextBinaryData1Record } from '../../records/requests/files.ts'
import { table, unkept } from '../../runtime/database.ts'
import { Fault } from '../../runtime/faults.ts'
import { list, Text, type Value } from '../../runtime/record.ts'
import { client } from '../client.ts'
import { settings } from '../settings.ts'
import { readyToSend } from './chosen.ts'

/** A file that travels with a form. A form may let one stay in its list without a content: it was removed. */
export type Anexo = Value<typeof TextBinaryData1Record>

/** By registration and form: what is attached to something that hasn't been sent. */
const ArquivosEscolhidos = table(
  'ArquivosEscolhidos',
  { Formulario: Text, Anexos: list(TextBinaryData1Record) },
  { key: 'given' },
)

/** The files of a form that is no request, which outlast a reload until `sent` says that the server has them. */
export function useStoredFiles(form: string) {
  const Formulario = `${client.UserGrMatricula}.${form}`
  const anexos = ref<Anexo[]>([])
  const stop = watch(
    anexos,
    async Anexos => {
      await (Anexos.length
        ? ArquivosEscolhidos.update({ Formulario, Anexos })
        : ArquivosEscolhidos.delete(Formulario)
      ).catch(unkept)
    },
    { deep: true },
  )
  onMounted(async () => {
    const kept = await ArquivosEscolhidos.get(Formulario).catch(unkept)
    // One that was added meanwhile stays.
    if (kept) anexos.value = [...kept.Anexos, ...anexos.value]
  })
  return {
    anexos,
    async sent() {
      stop()
      await ArquivosEscolhidos.delete(Formulario).catch(unkept)
    },
  }
}

/** Reads a file on the device and adds it, as long as all of them can travel together. */
export async function anexar(anexos: Anexo[], arquivo: File): Promise<Anexo[]> {
  const { filename: FileName, Arquivo: FileContent } = await readyToSend(arquivo)
  const novos = [...anexos, { FileName, FileContent }]
  const bytes = novos.reduce((sum, { FileContent }) => sum + FileContent.length * 0.75, 0)
  if (bytes > settings.attachmentMegabytes * 1024 * 1024)
    throw new Fault(`Os anexos devem somar até ${settings.attachmentMegabytes} MB.`)
  return novos
}
