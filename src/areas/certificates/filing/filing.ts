import { ref } from 'vue'
import { client } from '../../../app/client.ts'
import { DownloadArquivo } from '../../../app/documents/files.ts'
import { DeleteCacheAtestado } from '../../../app/offline/caches.ts'
import { online } from '../../../device/network.ts'
import { LocalAtestado } from '../../../records/local/certificates.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { Fault } from '../../../runtime/faults.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { ask, call as post, REFUSED, refusal, useServer } from '../../../runtime/server.ts'
import { extensaoDe } from '../files.ts'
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
  GetAtestadoDoRascunho,
  steps,
  VerArquivo,
} from './contract.ts'
import { novoRascunho, tomarRascunho } from './drafts.ts'
import { useCertificateFile } from './file.ts'
import { useKeptCertificate } from './kept.ts'
import { linhaDe, pedidoDe, provaDe } from './local.ts'
import { esvaziarLidos } from './rules.ts'
import { type Andamento, emAndamento, encerrarAndamento, guardarAndamento } from './run.ts'

const NOVO = '0'

/** A new one that is being sent. What comes of it decides whether there is a draft to go on with. */
let aCaminho: Promise<unknown> | undefined

/**
 * The certificate that the wizard works on, as the device keeps it under its link. Each step finds it by the id that the
 * wizard has stored; the first one is told which certificate is meant.
 */
export function useFiling(screen: Screen) {
  const at = steps.findIndex(([each]) => each === screen)
  const call = useServer()
  const GrMatricula = client.UserGrMatricula
  const id = ref(0)
  let IdAtestado = ''
  let Rascunho = ''
  const own = () => ({ AtestadoId: id.value, GrMatricula, Rascunho })
  const kept = useKeptCertificate()
  const file = useCertificateFile(own)
  const { atestado, comprovante } = kept
  const { arquivo, falta } = file

  /** A new certificate was left half-way, and the person hasn't said yet whether to go on with it. */
  const continuarRascunho = ref(false)
  /** The server's copy of a certificate that is being changed, at the first steps. */
  const atual = ref(GetAtestadoV4RestResponseRec())

  /** What was changed here counts only for the copy that it was made from. */
  async function linhaAlterada(linha?: Partial<typeof atestado>) {
    if (linha && !online.value) return linha
    atual.value = (await call(CarregarAtestadoAlterar, { IdAtestado })).responseAtestado
    if (linha?.DataModificacao === atual.value.DataModificacao) return linha
    await esquecer()
    const nova = { ...linhaDe(atual.value), GrMatricula }
    return { ...nova, Id: await LocalAtestado.insert(nova) }
  }
  async function decifrado(stored: Andamento) {
    if (!online.value && stored.Id && stored.IdAtestado === IdAtestado) return stored.Id
    return (await call(CarregarIdAtestadoDecrypt[at]!, { IdAtestado })).Id
  }
  async function abrir() {
    const stored = await emAndamento()
    const passed = at ? '' : useInputs(AtestadoIncluirPasso1).idAtestado
    IdAtestado = passed || stored.IdAtestado || (at ? '' : NOVO)
    if (!IdAtestado) return open(AtestadoIncluirPasso1, {}, { replace: true })
    const isNew = IdAtestado === NOVO
    if (isNew && !stored.Rascunho) await aCaminho?.catch(() => {})
    const rascunho = isNew ? await tomarRascunho(GrMatricula, stored.Rascunho) : undefined
    Rascunho = rascunho?.Rascunho ?? ''
    id.value = isNew ? 0 : await decifrado(stored)

    const [linha] = await LocalAtestado.query({ where: own() })
    if (rascunho?.retomado && linha?.Enviado && (await jaRecebido())) return
    await kept.assumir((isNew || at > 1 ? linha : await linhaAlterada(linha)) ?? own())
    if (!isNew) await guardarAndamento({ IdAtestado, Id: id.value, Rascunho })
    await file.lerArquivo()
    if (at && !atestado.Id && !arquivo.Id) return open(AtestadoIncluirPasso1, {}, { replace: true })
    if (at > 1) await buscarComprovante()
    continuarRascunho.value = isNew && !at && !stored.IdAtestado && Boolean(arquivo.Arquivo)
  }
  /** What went on its way before the page did is not offered again. Without an answer it can still be sent: it counts once. */
  async function jaRecebido() {
    const unknown = { IdAtestadoCriptografado: '' }
    const { IdAtestadoCriptografado } = await post(GetAtestadoDoRascunho, { Rascunho }).catch(() => unknown)
    if (!IdAtestadoCriptografado) return false
    await esquecer()
    await sair(IdAtestadoCriptografado)
    return true
  }
  /** The server has the proof of a certificate that is being changed. */
  async function buscarComprovante() {
    const isThere = comprovante.Id || !atestado.IncapacidLocomocaoNomeArq
    if (!id.value || !atestado.IncapacidadeLocomocao || isThere) return
    const proof = await call(CarregarComprovante, { IdAtestado })
    if (proof.IncapacidLocomocaoArquivoOut)
      await kept.guardarComprovante(proof.IncapacidLocomocaoArquivoOut, proof.IncapacidLocomocaoExtensaoOut)
  }

  async function escolherArquivo(chosen: File) {
    const before = { ...arquivo }
    await file.trocarArquivo(chosen)
    esvaziarLidos(atestado, before)
    await continuar()
  }
  async function continuar() {
    await guardarAndamento({ IdAtestado, Id: id.value, Rascunho })
    continuarRascunho.value = false
  }
  async function recomecar() {
    kept.largar()
    await esquecer()
    Rascunho = await novoRascunho()
    await kept.assumir(own())
    await file.lerArquivo()
    continuarRascunho.value = false
  }

  /** Opens the file that will count: the one on the device, else the one that the server has. */
  async function verArquivo() {
    const Arquivo = arquivo.Arquivo || (await call(VerArquivo, { Id: id.value })).Response
    await DownloadArquivo(Arquivo, `atestado.${extensaoDe(Arquivo)}`)
  }

  async function enviar() {
    if (falta.value) await file.enviarArquivo()
    if (falta.value) throw new Fault(file.envio.erro)
    const inputs = {
      Request: pedidoDe(atestado, arquivo),
      ComprovanteIncapacidadeLocomocao: provaDe(atestado, comprovante),
    }
    atestado.Enviado = true
    await kept.gravado()
    // Whoever goes back meanwhile has sent it all the same.
    return id.value
      ? ask(AlterarAtestado, { Id: id.value, ...inputs })
      : ask(EnviarAtestado, { ...inputs, Rascunho })
  }
  async function send() {
    let resposta = await enviar()
    // No server keeps for ever a file that came without its certificate.
    if (resposta.ArquivoPerdido) {
      await file.enviarDeNovo()
      resposta = await enviar()
    }
    const recusa = refusal(resposta)
    if (recusa) throw new Fault(recusa, REFUSED)
    kept.largar()
    await kept.gravado()
    await esquecer()
    // By now the wizard may be at another one.
    const open = await emAndamento()
    const isOpen = open.IdAtestado === IdAtestado && open.Rascunho === Rascunho
    if (!isOpen || !(await sair(resposta.IdAtestadoCriptografado)))
      showMessage('Atestado enviado.', 'Success')
  }
  const esquecer = () => DeleteCacheAtestado(id.value, GrMatricula, Rascunho)
  async function sair(IdAtestadoIncluido: string) {
    if (!steps.some(([{ path }]) => path === location.pathname)) return false
    await encerrarAndamento()
    await leaveFor(steps, AtestadosMenu, { IdAtestadoIncluido })
    return true
  }

  const passo = stepOf('Atestado médico', steps, screen, {
    start: AtestadosMenu,
    kept: 'device',
    load: useOpening(abrir),
    async save() {
      await guardarAndamento({ IdAtestado, Id: id.value, Rascunho })
      await kept.gravado()
    },
    send() {
      aCaminho = send()
      return aCaminho
    },
  })
  const actions = { escolherArquivo, continuar, recomecar, verArquivo }
  return { passo, id, atual, continuarRascunho, ...actions, ...kept, ...file }
}
export type Filing = ReturnType<typeof useFiling>
