import { reactive, ref } from 'vue'
import { permissions } from '../../../app/catalogue/permissions.ts'
import { client } from '../../../app/client.ts'
import { DownloadArquivo } from '../../../app/documents/files.ts'
import { stepOf, useOpening } from '../../../app/filing/steps.ts'
import { online } from '../../../device/network.ts'
import { LocalAtestado } from '../../../records/local/certificates.ts'
import type { Screen } from '../../../runtime/contract.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { useServer } from '../../../runtime/server.ts'
import { extensaoDe } from '../files.ts'
import { AtestadosMenu } from '../following/contract.ts'
import { GetAtestadoV4RestResponseRec } from '../records.ts'
import {
  AtestadoIncluirPasso1,
  CarregarAtestadoAlterar,
  CarregarComprovante,
  CarregarIdAtestadoDecrypt,
  CarregarIdNoPasso1,
  steps,
  VerArquivo,
} from './contract.ts'
import { novoRascunho, tomarRascunho } from './drafts.ts'
import { useCertificateFile } from './file.ts'
import { useKeptCertificate } from './kept.ts'
import { linhaDe } from './local.ts'
import { useOneTab } from './one-tab.ts'
import { esvaziarLidos } from './rules.ts'
import { emAndamento, guardarAndamento, isOpen, NENHUM } from './run.ts'
import { sendingIsOver, useSending } from './sending.ts'

const NOVO = '0'

/**
 * The certificate that the wizard works on, as the device keeps it under its link. Each step finds it by the id that the
 * wizard has stored; the first one is told which certificate is meant.
 */
export function useFiling(screen: Screen) {
  const at = steps.findIndex(([each]) => each === screen)
  const call = useServer()
  const GrMatricula = client.UserGrMatricula
  const run = reactive({ ...NENHUM })
  const own = () => ({ AtestadoId: run.Id, GrMatricula, Rascunho: run.Rascunho })
  const kept = useKeptCertificate()
  const file = useCertificateFile(own)
  const { atestado, comprovante } = kept
  const { arquivo } = file
  const { send, esquecer, jaRecebido } = useSending(run, own, kept, file)

  /** A new certificate was left half-way, and the person hasn't said yet whether to go on with it. */
  const continuarRascunho = ref(false)
  /** The server's copy of a certificate that is being changed, at the first steps. */
  const atual = ref(GetAtestadoV4RestResponseRec())

  /** What was changed here counts only for the copy that it was made from. */
  async function linhaAlterada(linha?: Partial<typeof atestado>) {
    if (linha && !online.value) return linha
    atual.value = (await call(CarregarAtestadoAlterar, { IdAtestado: run.IdAtestado })).responseAtestado
    if (linha?.DataModificacao === atual.value.DataModificacao) return linha
    await esquecer()
    const nova = { ...linhaDe(atual.value), GrMatricula }
    return { ...nova, Id: await LocalAtestado.insert(nova) }
  }
  async function decifrado(stored: typeof run) {
    const { IdAtestado } = run
    if (!online.value && stored.Id && stored.IdAtestado === IdAtestado) return stored.Id
    const { Id } = await (at
      ? call(CarregarIdAtestadoDecrypt[at - 1]!, { IdAtestado })
      : call(CarregarIdNoPasso1, { idAtestado: IdAtestado }))
    return Id
  }
  /** The photo waits for no answer. Where this person can't send one, the menu says why. */
  async function conferirPermissao() {
    const { isPermitted } = await permissions()
    if (!isPermitted('AtestadoIncluirPasso1', true) && isOpen())
      await open(AtestadosMenu, {}, { replace: true })
  }
  async function abrir() {
    const stored = await emAndamento()
    const passed = at ? '' : useInputs(AtestadoIncluirPasso1).idAtestado
    run.IdAtestado = passed || stored.IdAtestado || (at ? '' : NOVO)
    if (!run.IdAtestado) return open(AtestadoIncluirPasso1, {}, { replace: true })
    const isNew = run.IdAtestado === NOVO
    if (isNew && !at) void conferirPermissao()
    if (isNew && !stored.Rascunho) await sendingIsOver()
    const rascunho = isNew ? await tomarRascunho(GrMatricula, stored.Rascunho) : undefined
    run.Rascunho = rascunho?.Rascunho ?? ''
    run.Id = isNew ? 0 : await decifrado(stored)
    if (!isNew) opened()

    const [linha] = await LocalAtestado.query({ where: own() })
    await kept.assumir((isNew || at > 1 ? linha : await linhaAlterada(linha)) ?? own())
    if (!isNew) await guardarAndamento({ ...run })
    await file.lerArquivo()
    if (rascunho?.retomado && atestado.Enviados && (await jaRecebido())) return
    if (at && !atestado.Id && !arquivo.Id) return open(AtestadoIncluirPasso1, {}, { replace: true })
    if (at > 1) await buscarComprovante()
    continuarRascunho.value = isNew && !at && !stored.IdAtestado && Boolean(arquivo.Arquivo)
  }
  /** The server has the proof of a certificate that is being changed. */
  async function buscarComprovante() {
    const isThere = comprovante.Id || !atestado.IncapacidLocomocaoNomeArq
    if (!run.Id || !atestado.IncapacidadeLocomocao || isThere) return
    const proof = await call(CarregarComprovante, { IdAtestado: run.IdAtestado })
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
    await guardarAndamento({ ...run })
    continuarRascunho.value = false
  }
  async function recomecar() {
    kept.largar()
    await esquecer()
    run.Rascunho = await novoRascunho()
    await kept.assumir(own())
    await file.lerArquivo()
    continuarRascunho.value = false
  }

  /** Opens the file that will count: the one on the device, else the one that the server has. */
  async function verArquivo() {
    const Arquivo = arquivo.Arquivo || (await call(VerArquivo, { Id: run.Id })).Response
    await DownloadArquivo(Arquivo, `atestado.${extensaoDe(Arquivo)}`)
  }

  const opened = useOneTab(own, () => {
    kept.largar()
    passo.quit()
  })
  const passo = stepOf('Atestado médico', steps, screen, {
    start: AtestadosMenu,
    kept: 'device',
    load: useOpening(abrir),
    async save() {
      await guardarAndamento({ ...run })
      await kept.gravado()
    },
    send,
  })
  const actions = { escolherArquivo, continuar, recomecar, verArquivo }
  return { passo, run, atual, continuarRascunho, ...actions, ...kept, ...file }
}
export type Filing = ReturnType<typeof useFiling>
