import type { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'

const encerram = ['QXENCPLSAURES', 'QXENCPLSAUCNV', 'QXENCPLSAUQUI', 'QXENCPLSAU']
/** Whatever changes a plan or ends it: of two that were granted, the second would undo the first. */
export const mudamOPlano = ['QXADEPLSAURES', 'QXPLSAUCNVCTROP', 'QXADEPLSAU', 'QXALTPLSAU', ...encerram]
const comprovam = ['QXQUIPLSAUCNPJ', 'QXQUIPLSAU', 'QXREGPLSAU']
export const sobreOPlano = [...mudamOPlano, ...comprovam]

/** What is being decided for this link: nothing else is asked for meanwhile. */
export function emAnalise(solicitacoes: ListaRequerimentoRestDTOItemRec[], vinculo: string) {
  const tipos = solicitacoes
    .filter(({ Estado, VinculoServidor }) => Estado === 'EM_ANALISE' && VinculoServidor === vinculo)
    .map(({ CodigoTemplateGed }) => CodigoTemplateGed)
  const tem = (grupo: string[]) => grupo.some(tipo => tipos.includes(tipo))
  return { mudanca: tem(mudamOPlano), saida: tem(encerram), comprovacao: tem(comprovam) }
}
