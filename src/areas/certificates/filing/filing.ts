import { computed, nextTick, reactive, ref, watch } from 'vue'
import { client } from '../../../app/client.ts'
import { readyToSend } from '../../../app/documents/chosen.ts'
import { DeleteCacheAtestado } from '../../../app/offline/caches.ts'
import { online } from '../../../device/network.ts'
import {
  LocalAtestado,
  LocalAtestadoDeclaracaoMedica,
  LocalAtestadoKeyValue,
  LocalAtestadoOCR,
} from '../../../records/local/certificates.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { Fault } from '../../../runtime/faults.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { useServer } from '../../../runtime/server.ts'
import { isPdf } from '../files.ts'
import { AtestadosMenu } from '../following/contract.ts'
import { GetAtestadoV4RestResponseRec } from '../records.ts'
import { leaveFor, stepOf, useOpening } from '../steps.ts'
import {
  AlterarAtestado,
  AtestadoIncluirPasso1,
  CarregarAtestadoAlterar,
  CarregarComprovante,
  CarregarIdAtestadoDecrypt,
  EnviarAtestado,
  steps,
} from './contract.ts'
import { linhaDe, pedidoDe } from './local.ts'
import { esvaziarLidos } from './rules.ts'
import { EnviarArquivo } from './upload.ts'

const NOVO = '0'
const CHAVE = 'IdAtestado'
const guardarId = (Value: string) => LocalAtestadoKeyValue.update({ Key: CHAVE, Value })

/**
 * The certificate that the wizard works on, as the device keeps it: every change is stored at once, under its link. Each
 * step finds it by the id that the wizard has stored; the first one is told which certificate is meant.
 */
export function useFiling(screen: Screen) {
  const at = steps.findIndex(([each]) => each === screen)
  const call = useServer()
  const GrMatricula = client.UserGrMatricula
  const id = ref(0)
  const idTexto = ref('')
  /** A new certificate was left half-way, and the person hasn't said yet whether to go on with it. */
  const continuarRascunho = ref(false)
  const atestado = reactive(LocalAtestado.Rec())
  const arquivo = reactive(LocalAtestadoOCR.Rec())
  /** The proof of an incapacity to move about. */
  const comprovante = reactive(LocalAtestadoDeclaracaoMedica.Rec())
  /** The server's copy of a certificate that is being changed, at the first steps. */
  const atual = ref(GetAtestadoV4RestResponseRec())

  const own = () => ({ AtestadoId: id.value, GrMatricula })
  async function abrir() {
    const guardado = (await LocalAtestadoKeyValue.query())[0]?.Value ?? ''
    const passado = at ? '' : useInputs(AtestadoIncluirPasso1).idAtestado
    idTexto.value = passado || guardado || (at ? '' : NOVO)
    if (!idTexto.value) return open(AtestadoIncluirPasso1, {}, { replace: true })
    const isNew = idTexto.value === NOVO
    id.value = isNew ? 0 : (await call(CarregarIdAtestadoDecrypt[at]!, { IdAtestado: idTexto.value })).Id

    let [linha] = await LocalAtestado.query({ where: own() })
    if (!isNew && at < 2) {
      const { responseAtestado } = await call(CarregarAtestadoAlterar, { IdAtestado: idTexto.value })
      atual.value = responseAtestado
      // What was changed here counts only for the copy that it was made from.
      if (linha?.DataModificacao !== responseAtestado.DataModificacao) {
        await DeleteCacheAtestado(id.value)
        linha = LocalAtestado.Rec({ ...linhaDe(responseAtestado), GrMatricula })
        linha.Id = await LocalAtestado.insert(linha)
      }
      await guardarId(idTexto.value)
    }
    const [foto] = await LocalAtestadoOCR.query({ where: own() })
    if (at && !linha && !foto) return open(AtestadoIncluirPasso1, {}, { replace: true })
    Object.assign(atestado, linha ?? own())
    Object.assign(arquivo, foto)
    await lerComprovante()
    continuarRascunho.value = isNew && !at && !guardado && Boolean(arquivo.Arquivo)
    await nextTick()
    guardar()
    if (falta.value && online.value) void enviarArquivo()
  }

  async function lerComprovante() {
    if (!atestado.Id || !atestado.IncapacidadeLocomocao) return
    const [guardada] = await LocalAtestadoDeclaracaoMedica.query({ where: { LocalAtestadoId: atestado.Id } })
    if (guardada) Object.assign(comprovante, guardada)
    else if (id.value && atestado.IncapacidLocomocaoNomeArq && at >= 2) {
      const { IncapacidLocomocaoArquivoOut, IncapacidLocomocaoExtensaoOut } = await call(
        CarregarComprovante,
        {
          IdAtestado: idTexto.value,
        },
      )
      if (IncapacidLocomocaoArquivoOut)
        await guardarComprovante(IncapacidLocomocaoArquivoOut, IncapacidLocomocaoExtensaoOut)
    }
  }

  // One write after the other: the first gives the row its key.
  let guardando: Promise<unknown> = Promise.resolve()
  let parar = () => {}
  const gravar = () => {
    guardando = guardando.then(async () => {
      if (atestado.Id) await LocalAtestado.update({ ...atestado })
      else atestado.Id = await LocalAtestado.insert({ ...atestado })
    })
    return guardando
  }
  const guardar = () => {
    parar()
    parar = watch(() => {
      const { Id, ...said } = atestado
      return said
    }, gravar)
  }

  async function guardarComprovante(base64: string, extensao: string) {
    if (!atestado.Id) await gravar()
    await LocalAtestadoDeclaracaoMedica.deleteWhere({ where: { LocalAtestadoId: atestado.Id } })
    const row = { LocalAtestadoId: atestado.Id, IncapacidLocomocaoArquivo: base64 }
    Object.assign(comprovante, row, { Id: await LocalAtestadoDeclaracaoMedica.insert(row) })
    atestado.IncapacidLocomocaoNomeArq = `arquivo_declaracao_temp.${extensao}`
  }

  const envio = reactive({ busy: false, erro: '' })
  /** The file is on this device alone. */
  const falta = computed(() => Boolean(arquivo.Arquivo && !arquivo.URLArquivo))
  async function enviarArquivo() {
    const { Id, Arquivo, NomeArquivo } = arquivo
    Object.assign(envio, { busy: true, erro: '' })
    const type = isPdf(Arquivo) ? 'application/pdf' : 'image/jpeg'
    const { sucesso, MensagemErro } = await EnviarArquivo({ ...arquivo }, NomeArquivo, type, id.value)
    if (arquivo.Arquivo !== Arquivo) return
    if (sucesso) Object.assign(arquivo, await LocalAtestadoOCR.get(Id))
    Object.assign(envio, { busy: false, erro: MensagemErro })
  }
  watch(online, now => now && falta.value && !envio.busy && enviarArquivo())

  async function escolherArquivo(file: File) {
    const { Arquivo, filename } = await readyToSend(file)
    await LocalAtestadoOCR.deleteWhere({ where: own() })
    const row = LocalAtestadoOCR.Rec({ ...own(), Arquivo, NomeArquivo: filename })
    row.Id = await LocalAtestadoOCR.insert(row)
    await guardarId(idTexto.value)
    esvaziarLidos(atestado, arquivo)
    Object.assign(arquivo, row)
    continuarRascunho.value = false
    void enviarArquivo()
  }

  async function recomecar() {
    parar()
    await DeleteCacheAtestado(id.value)
    Object.assign(atestado, LocalAtestado.Rec(own()))
    Object.assign(arquivo, LocalAtestadoOCR.Rec())
    continuarRascunho.value = false
    guardar()
  }
  async function continuar() {
    await guardarId(NOVO)
    continuarRascunho.value = false
  }

  async function send() {
    if (falta.value) await enviarArquivo()
    if (falta.value) throw new Fault(envio.erro)
    const inputs = {
      Request: pedidoDe(atestado, arquivo),
      ComprovanteIncapacidadeLocomocao: atestado.IncapacidadeLocomocao
        ? {
            NomeArquivo: atestado.IncapacidLocomocaoNomeArq,
            ArquivoBase64: comprovante.IncapacidLocomocaoArquivo,
          }
        : { NomeArquivo: '', ArquivoBase64: '' },
    }
    const { IdAtestadoCriptografado } = id.value
      ? await call(AlterarAtestado, { Id: id.value, ...inputs })
      : await call(EnviarAtestado, inputs)
    parar()
    await guardando
    await DeleteCacheAtestado(id.value)
    await LocalAtestadoKeyValue.deleteAll()
    await leaveFor(steps, AtestadosMenu, { IdAtestadoIncluido: IdAtestadoCriptografado })
  }

  const load = useOpening(abrir)
  const passo = stepOf('Atestado médico', steps, screen, {
    start: AtestadosMenu,
    load,
    async save() {
      await guardarId(idTexto.value)
      await nextTick()
      await guardando
    },
    send,
  })
  return {
    passo,
    id,
    atestado,
    arquivo,
    comprovante,
    atual,
    envio,
    falta,
    continuarRascunho,
    escolherArquivo,
    enviarArquivo,
    guardarComprovante,
    recomecar,
    continuar,
  }
}
export type Filing = ReturnType<typeof useFiling>
