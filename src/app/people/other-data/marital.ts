const [SOLTEIRO, CASADO] = ['1', '2']

/** What follows for the stable union from a chosen marital status: the married have none, all others say it anew. */
export const uniaoAoEscolher = (estadoCivil: string) => (estadoCivil === CASADO ? 'Não' : '')
export const podeTerUniao = (estadoCivil: string) => Boolean(estadoCivil) && estadoCivil !== CASADO

/** Whether a document must prove the change. Each is a status' code and the answer on the stable union. */
export function exigeProva([codigo, uniao]: [string, string], [codigoAtual, uniaoAtual]: [string, string]) {
  if (codigo === SOLTEIRO && uniao === 'Não') return false
  return codigo !== codigoAtual || (uniao === 'Sim' && uniaoAtual !== 'Sim')
}
