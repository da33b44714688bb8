import type { AvaliacaoDesempenhoCiclosServidorRec } from '../records/cycles.ts'

type Ciclo = Pick<AvaliacaoDesempenhoCiclosServidorRec, 'Id' | 'IdCustomizacaoProcessoAvaliativo'>

/** By what the screens of a cycle know it. */
export const cicloEm = ({ Id, IdCustomizacaoProcessoAvaliativo }: Ciclo) => ({
  IdCiclo: Id,
  IdCustomizacaoProcessoAvaliativo,
})
/** Both ways into the rating bring the servant's own evaluation: by it and the session the server finds the peers. */
export const avaliacaoEm = (
  ciclo: AvaliacaoDesempenhoCiclosServidorRec,
  qualExpandir: 'autoavaliacao' | 'pares',
) => ({
  qualExpandir,
  IdAvaliacao: String(ciclo.IdAvaliacaoServidorAuto),
  ...cicloEm(ciclo),
})
