import { ref } from 'vue'
import { announce } from '../../../app/page/accessibility.ts'
import type { LocalAtestadoRec } from '../../../records/local/certificates.ts'
import { useDataAction } from '../../../runtime/server.ts'
import { CarregarCID } from './contract.ts'

/** Looks the disease code of a certificate up as it is typed: it may ask for more, such as the hospital. */
export function useDoenca(atestado: LocalAtestadoRec) {
  /** The code whose description was last asked for. */
  let procurada = ''
  const cid = useDataAction(CarregarCID, { start: false, inputs: () => ({ Cid: atestado.Cid }) })
  const desconhecida = ref(false)
  let busca: Promise<unknown> | undefined

  async function buscar() {
    const Cid = atestado.Cid
    procurada = Cid
    // Without an answer the code can still be right: the server looks at it again.
    await cid.refresh().catch(() => {})
    if (atestado.Cid !== Cid || cid.error) return
    const { Codigo, Descricao, CamposHospitalares } = cid.outputs.CID
    desconhecida.value = !Codigo
    Object.assign(atestado, { DescricaoCid: Descricao, CamposHospitalares })
    if (Codigo) announce('Código encontrado')
  }
  return {
    desconhecida,
    digitar(digitado: string) {
      atestado.Cid = digitado.trim()
      const isCodigo = atestado.Cid.length > 2
      if (isCodigo && atestado.Cid === procurada && atestado.DescricaoCid) return
      Object.assign(atestado, { DescricaoCid: '', CamposHospitalares: false })
      desconhecida.value = false
      if (isCodigo) busca = buscar()
    },
    /** For a code that came without its description. */
    completar() {
      if (atestado.Cid && !atestado.DescricaoCid) busca = buscar()
    },
    /** Ends once the last search has. */
    buscada: () => busca,
  }
}
