import { UsersRound } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { rows } from '../../../app/filing/rows.ts'

/** Who is to leave the team, each with a document of their own. */
export const exclusoes = rows(
  'Sai da equipe',
  {
    Nome: ['QXCENOM', 'Nome'],
    Matricula: ['QXCEMAT', 'Matrícula', 'registration'],
    Justificativa: ['QXCEJUS', 'Justificativa'],
    Documento: ['QXCEDOC', 'Documento', 'document'],
  },
  { key: ['Matricula'] },
)
/** Who is missing in it. */
export const inclusoes = rows(
  'Entra na equipe',
  {
    Nome: ['QXCINOM', 'Nome'],
    Matricula: ['QXCIMAT', 'Matrícula', 'registration'],
    SiglaUorg: ['QXCIUOR', 'Unidade atual'],
    Justificativa: ['QXCIJUS', 'Justificativa'],
    Documento: ['QXCIDOC', 'Documento', 'document'],
  },
  { key: ['Matricula'] },
)
/** Who takes part in the management programme in another way. */
export const alteracoes = rows(
  'Programa de gestão',
  {
    Nome: ['QXCPNOM', 'Nome'],
    Matricula: ['QXCPMAT', 'Matrícula', 'registration'],
    Indicador: ['QXCPIND'],
    Modalidade: ['QXCPMOD'],
    Texto: ['QXCPTXT', 'Passa a ser'],
  },
  { key: ['Matricula'] },
)
/** The code and the acronym of the unit that is corrected, and what is. */
export const UNIDADE = 'QXCUORG'
export const SIGLA = 'QXCSIGLA'
export const ASSUNTO = 'QXCASSUN'

const comprovante = { lugar: 'Documento', opcional: true, ate: 100 }

export default {
  QXCOREQU: {
    name: 'Correção da equipe',
    icon: UsersRound,
    text: 'Quem entra, quem sai, e quem participa do programa de gestão',
    start: 'ValidacaoEquipe',
    resume: 'ValidacaoEquipeExcluir?CodigoRequerimento=',
    documents: [
      { ...comprovante, TipoDocumento: 'QXPORTEQU', NomeDocumento: 'Portaria' },
      { ...comprovante, TipoDocumento: 'QXOFICEQU', NomeDocumento: 'Ofício ou despacho' },
    ],
    about: [ASSUNTO, SIGLA],
    data: { [ASSUNTO]: 'Correção', [SIGLA]: 'Equipe', exclusoes, inclusoes, alteracoes },
  },
} satisfies RequestKinds
