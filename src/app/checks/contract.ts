import { CodigoDescricaoSimplesRec } from '../../records/requests/lookups.ts'
import { EstadoRec, PaisRec } from '../../records/requests/places.ts'
import { moduleAction } from '../../runtime/contract.ts'
import { Bool, exact, list, Text, type Value } from '../../runtime/record.ts'

/** A kind of inconsistency that a person's registration may have. */
export const strInconsistenciasUniversoRec = exact({ campo: Text, descricao: Text, grupo: Text })
export type strInconsistenciasUniversoRec = Value<typeof strInconsistenciasUniversoRec>

export const GetInconsistenciasUniverso = moduleAction(
  'GetInconsistenciasUniverso',
  {},
  { InconsistenciasUniverso: list(strInconsistenciasUniversoRec) },
)
/** The lists of the form in which people tell what they have studied. */
export const GetDadosEdicaoFormacao = moduleAction(
  'GetDadosEdicaoFormacao',
  {},
  {
    PaisList: list(PaisRec),
    EstadoList: list(EstadoRec),
    DominioEscolaridade: list(CodigoDescricaoSimplesRec),
    FormacaoComplementar: list(CodigoDescricaoSimplesRec),
    IsSucesso: Bool,
    MensagemErro: Text,
  },
)
