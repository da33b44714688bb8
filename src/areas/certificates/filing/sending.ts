import { leaveFor } from '../../../app/filing/steps.ts'
import { DeleteCacheAtestado } from '../../../app/offline/caches.ts'
import { LocalAtestado } from '../../../records/local/certificates.ts'
import { REFUSED } from '../../../runtime/contract.ts'
import { Fault } from '../../../runtime/faults.ts'
import { showMessage } from '../../../runtime/feedback.ts'
import { ask, call, refusal } from '../../../runtime/server.ts'
import { AtestadoDetalhe, AtestadosMenu, CarregarDetalhe } from '../following/contract.ts'
import { AlterarAtestado, EnviarAtestado, GetAtestadoDoRascunho, steps } from './contract.ts'
import type { Own, useCertificateFile } from './file.ts'
import type { useKeptCertificate } from './kept.ts'
import { linhaDe, pedidoDe, provaDe } from './local.ts'
import { type Andamento, emAndamento, encerrarAndamento, isOpen } from './run.ts'

let aCaminho: Promise<unknown> | undefined
/** What comes of a new one that is being sent decides whether there is a draft to go on with. */
export const sendingIsOver = async () => void (await aCaminho?.catch(() => {}))

/** What was sent last of a certificate, by its id: the answer may have got lost, and more been typed since. */
const enviados = new Map<number, string>()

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
  async function sair(IdAtestadoIncluido: string) {
    if (!isOpen()) return false
    await encerrarAndamento()
    await leaveFor(steps, AtestadosMenu, { IdAtestadoIncluido })
    return true
  }

  /** Whether a correction was sent from elsewhere after this one had begun: it would be undone unseen. */
  async function foiCorrigido(pedido: string) {
    if (!run.Id) return false
    const { Atestado } = await call(CarregarDetalhe, { IdAtestado: run.IdAtestado })
    const atual = JSON.stringify(pedidoDe(LocalAtestado.Rec(linhaDe(Atestado)), arquivo))
    return (
      Atestado.DataModificacao !== atestado.DataModificacao && ![pedido, enviados.get(run.Id)].includes(atual)
    )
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
    return run.Id
      ? ask(AlterarAtestado, { Id: run.Id, ...inputs })
      : ask(EnviarAtestado, { ...inputs, Rascunho: run.Rascunho })
  }
  async function enviarUmaVez() {
    const pedido = JSON.stringify(pedidoDe(atestado, arquivo))
    if (await foiCorrigido(pedido)) return mostrarCorrigido()
    enviados.set(run.Id, pedido)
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
    const now = await emAndamento()
    const isSame = now.IdAtestado === run.IdAtestado && now.Rascunho === run.Rascunho
    if (!isSame || !(await sair(resposta.IdAtestadoCriptografado)))
      showMessage('Atestado enviado.', 'Success')
  }

  return {
    esquecer,
    send() {
      aCaminho = enviarUmaVez()
      return aCaminho
    },
    /** What went on its way before the page did is not offered again. Without an answer it can still be sent: it counts once. */
    async jaRecebido() {
      const unknown = { IdAtestadoCriptografado: '' }
      const { Rascunho } = run
      const { IdAtestadoCriptografado } = await call(GetAtestadoDoRascunho, { Rascunho }).catch(() => unknown)
      if (!IdAtestadoCriptografado) return false
      await esquecer()
      await sair(IdAtestadoCriptografado)
      return true
    },
  }
}
