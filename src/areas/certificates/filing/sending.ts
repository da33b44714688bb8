import { leaveFor } from '../../../app/filing/steps.ts'
import { DeleteCacheAtestado } from '../../../app/offline/caches.ts'
import { LocalAtestado } from '../../../records/local/certificates.ts'
import { REFUSED } from '../../../runtime/contract.ts'
import { Fault } from '../../../runtime/faults.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { ask, callServer, refusal } from '../../../runtime/server.ts'
import {
  AtestadoDetalhe,
  AtestadosMenu,
  CarregarDetalhe,
  Criptografar,
  GetAtestadosFiltroFetch,
} from '../following/contract.ts'
import { AlterarAtestado, EnviarAtestado, steps } from './contract.ts'
import type { Own, useCertificateFile } from './file.ts'
import type { useKeptCertificate } from './kept.ts'
import { linhaDe, pedidoDe, provaDe } from './local.ts'
import { type Andamento, emAndamento, encerrarAndamento, isOpen } from './run.ts'

let aCaminho: Promise<unknown> | undefined
/** What comes of a new one that is being sent decides whether there is a draft to go on with. */
export const sendingIsOver = async () => void (await aCaminho?.catch(() => {}))

const diasDe = ({ DataAtestado, DiasAfastamento }: { DataAtestado: string; DiasAfastamento: number }) =>
  `${DataAtestado} ${DiasAfastamento}`

/** Sends the certificate in hand, once, and forgets it as soon as the server has it. */
export function useSending(
  run: Andamento,
  own: Own,
  kept: ReturnType<typeof useKeptCertificate>,
  file: ReturnType<typeof useCertificateFile>,
) {
  const { atestado, comprovante } = kept
  const { arquivo, falta } = file

  function esquecer() {
    const { AtestadoId, GrMatricula, Rascunho } = own()
    return DeleteCacheAtestado(AtestadoId, GrMatricula, Rascunho)
  }
  async function sair(Id: number) {
    if (!isOpen()) return false
    await encerrarAndamento()
    // The menu asks about it where it can.
    const cifrado = Id
      ? await callServer(Criptografar, { Dado: String(Id) }).catch(() => undefined)
      : undefined
    await leaveFor(steps, AtestadosMenu, { IdAtestadoIncluido: cifrado?.DadoCriptografado ?? '' })
    return true
  }

  const pedidoAtual = () => JSON.stringify(pedidoDe(atestado, arquivo))
  /** What went on its way so far: an answer may have got lost, and more been typed since. */
  const enviados = (): string[] => JSON.parse(atestado.Enviados || '[]')
  /** The new certificate that has come of it: one for the same days that the server didn't have before. */
  async function recebido() {
    const { AtestadosFetch } = await callServer(GetAtestadosFiltroFetch)
    const dias = enviados().map(pedido => diasDe(JSON.parse(pedido)))
    const chegou = AtestadosFetch.find(
      each => each.Id > atestado.EnviadoDepoisDe && dias.includes(diasDe(each)),
    )
    if (!chegou)
      Object.assign(atestado, {
        Enviados: '',
        EnviadoDepoisDe: Math.max(0, ...AtestadosFetch.map(({ Id }) => Id)),
      })
    return chegou?.Id ?? 0
  }
  /** Nothing was typed since it went on its way. */
  const isIgual = () => enviados().every(pedido => pedido === pedidoAtual())

  /** Whether a correction was sent from elsewhere after this one had begun: it would be undone unseen. */
  async function foiCorrigido(pedido: string) {
    if (!run.Id) return false
    const { Atestado } = await callServer(CarregarDetalhe, { IdAtestado: run.IdAtestado })
    const atual = JSON.stringify(pedidoDe(LocalAtestado.Rec(linhaDe(Atestado)), arquivo))
    return Atestado.DataModificacao !== atestado.DataModificacao && ![pedido, ...enviados()].includes(atual)
  }
  async function mostrarCorrigido() {
    const { IdAtestado } = run
    kept.largar()
    await kept.gravado()
    await esquecer()
    await encerrarAndamento()
    if (isOpen()) await leaveFor(steps, AtestadoDetalhe, { IdAtestado })
    showMessage(
      'Este atestado já foi corrigido em outra tela ou dispositivo. Veja como está agora.',
      'Warning',
    )
  }

  async function enviar(Id: number) {
    const inputs = {
      // Another link may have come into use while the photo was on its way.
      GrMatricula: own().GrMatricula,
      Request: pedidoDe(atestado, arquivo),
      ComprovanteIncapacidadeLocomocao: provaDe(atestado, comprovante),
    }
    atestado.Enviados = JSON.stringify([...enviados(), pedidoAtual()])
    await kept.gravado()
    // Whoever goes back meanwhile has sent it all the same.
    return Id ? ask(AlterarAtestado, { Id, ...inputs }) : ask(EnviarAtestado, inputs)
  }
  /** Gives the certificate's id. */
  async function entregar(Id: number) {
    let resposta = await enviar(Id)
    // No server keeps for ever a file that came without its certificate.
    if (refusal(resposta) && file.isAntigo()) {
      await file.enviarDeNovo()
      if (falta.value) throw new Fault(file.envio.erro)
      resposta = await enviar(Id)
    }
    const recusa = refusal(resposta)
    if (recusa) throw new Fault(recusa, REFUSED)
    return Id || resposta.response.Id
  }
  async function enviarUmaVez() {
    if (falta.value) await file.enviarArquivo()
    if (falta.value) throw new Fault(file.envio.erro)
    if (await foiCorrigido(pedidoAtual())) return mostrarCorrigido()
    const chegou = run.Id ? 0 : await recebido()
    const Id = chegou && isIgual() ? chegou : await entregar(run.Id || chegou)
    kept.largar()
    await kept.gravado()
    await esquecer()
    // By now the wizard may be at another one.
    const now = await emAndamento()
    const isSame = now.IdAtestado === run.IdAtestado && now.Rascunho === run.Rascunho
    if (!isSame || !(await sair(Id))) showMessage('Atestado enviado.', 'Success')
  }

  return {
    esquecer,
    send() {
      aCaminho = enviarUmaVez()
      return aCaminho
    },
    /** What went on its way before the page did is not offered again. Where nobody knows, it can still be sent: it counts once. */
    async jaRecebido() {
      const Id = await recebido().catch(() => 0)
      if (!Id || !isIgual()) return false
      kept.largar()
      await esquecer()
      await sair(Id)
      return true
    },
  }
}
