import { computed } from 'vue'
import { client } from '../../../app/client.ts'
import { useDataAction } from '../../../runtime/server.ts'
import { CarregarBeneficios } from '../../dependants/registration/contract.ts'
import { aceitaDependente, GetDados } from '../../health-plan/contract.ts'
import { PLANO_DE_SAUDE } from './rules.ts'

/** A pension is nothing to ask for here. */
const PENSAO = '5'

/** What can be asked for a child. Whoever is known to have no health plan, or to be leaving it, has no place in one to give. */
export function useBeneficios() {
  const carregar = useDataAction(CarregarBeneficios)
  const plano = useDataAction(GetDados)
  const beneficios = computed(() => {
    const semPlano =
      plano.refused || (plano.fetched && !aceitaDependente(plano.outputs, client.UserGrMatricula))
    const fora = semPlano ? [PENSAO, PLANO_DE_SAUDE] : [PENSAO]
    return carregar.outputs.BeneficiosPossiveis.Beneficio.filter(
      ({ CodigoBeneficioDependente }) => !fora.includes(CodigoBeneficioDependente),
    )
  })
  return { carregar, beneficios }
}
