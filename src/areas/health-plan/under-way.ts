import type { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'

const grupos = {
  mudanca: ['QXADEPLSAURES', 'QXPLSAUCNVCTROP', 'QXADEPLSAU', 'QXALTPLSAU'],
  comprovacao: ['QXQUIPLSAUCNPJ', 'QXQUIPLSAU', 'QXREGPLSAU'],
  saida: ['QXENCPLSAURES', 'QXENCPLSAUCNV', 'QXENCPLSAUQUI', 'QXENCPLSAU'],
}
/** What is being decided for this link: it isn't asked for twice. */
export function emAnalise(solicitacoes: ListaRequerimentoRestDTOItemRec[], vinculo: string) {
  const tipos = solicitacoes
    .filter(({ Estado, VinculoServidor }) => Estado === 'EM_ANALISE' && VinculoServidor === vinculo)
    .map(({ CodigoTemplateGed }) => CodigoTemplateGed)
  const tem = (grupo: keyof typeof grupos) => grupos[grupo].some(tipo => tipos.includes(tipo))
  return { mudanca: tem('mudanca'), comprovacao: tem('comprovacao'), saida: tem('saida') }
}
