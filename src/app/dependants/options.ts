import { CondicaoDependenteItemRec } from '../../records/people/dependants.ts'
import { CodigoDescricaoSimplesRec, NacionalidadeRec } from '../../records/requests/lookups.ts'
import { list, record, Text } from '../../runtime/record.ts'

const ParentescoRec = record({
  ...CodigoDescricaoSimplesRec.fields,
  /** Some relatives depend on the servant only under one of these. */
  Condicoes: list(CondicaoDependenteItemRec),
})

/** What the server tells to whoever registers a dependant. */
export const opcoesDeCadastro = {
  Nacionalidades: list(NacionalidadeRec),
  Parentescos: list(ParentescoRec),
  /** Who can't be registered by this request: dependants, and those whose registration is under way. */
  CpfsDependentes: Text,
}
