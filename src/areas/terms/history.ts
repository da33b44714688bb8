import type { Value } from '../../runtime/record.ts'
import type { TermoDeUsoHistoricoRec } from './records.ts'

export const respostasDe = (historico: Value<typeof TermoDeUsoHistoricoRec>[]) =>
  historico.map(({ Versao, TermoDeUso }) => ({
    Versao,
    respostas: TermoDeUso.map(({ Data, IsAceitouTermo }) => ({ quando: Data, aceitou: IsAceitouTermo })),
  }))
