import { computed, reactive, ref } from 'vue'
import { LogEventoAnalytics } from '../../../app/analytics.ts'
import { client } from '../../../app/client.ts'
import { keepTyped } from '../../../app/page/typed-here.ts'
import { refused, useDataAction } from '../../../runtime/server.ts'
import { GetDadosFuncionaisFetch, GetPessoaFetch } from './contract.ts'
import { ParticipanteRec } from './records.ts'

/**
 * Whoever checks in at an event: what the administration knows of them, and what they type where it knows nothing. The
 * latter is there again after a refusal.
 */
export function useParticipante() {
  const typed = reactive(ParticipanteRec())
  const { drop: sent } = keepTyped(typed)
  const IsPreparandoTela = ref(true)
  const pessoa = useDataAction(GetPessoaFetch, { start: false })
  const funcionais = useDataAction(GetDadosFuncionaisFetch, { start: false })

  const doCadastro = computed(() => ({
    NomeParticipante: client.IsServidor ? client.UserNomeCompleto : '',
    Email: client.IsServidor ? pessoa.outputs.DadosServidorFetch.Email.Institucional : '',
    EmpresaOrgao: funcionais.outputs.DadosFuncionaisFetch.DadosBasicos.Orgao.Nome,
  }))

  /** Somebody in a queue gets the form in any case: what didn't come, they type. */
  async function preparar() {
    try {
      await pessoa.refresh().catch(refused(() => {}))
      LogEventoAnalytics('consultar_contatos_checkin')
      await funcionais.refresh().catch(refused(() => {}))
      LogEventoAnalytics('consultar_dados_funcionais_checkin')
    } finally {
      IsPreparandoTela.value = false
    }
  }
  const participante = () => {
    const known = Object.entries(doCadastro.value).filter(([, value]) => value)
    return { ...typed, ...Object.fromEntries(known) }
  }
  return { typed, doCadastro, participante, sent, preparar, IsPreparandoTela }
}
