import { readRows } from '../../app/filing/rows.ts'
import { formatMoney } from '../../app/text/formats.ts'
import { amountOf, UnMaskCPF } from '../../app/text/masks.ts'
import { getValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import type { GetBeneficioSaudeSuplementarResponseRec } from './records.ts'
import { dependentes } from './request-rows.ts'
import { continua, emMetadados } from './rules.ts'

/**
 * What a request changes of the plan that somebody has by now; nothing where they have none. Since it was begun, another
 * request may have been granted: it would be undone without a word.
 */
export function mudancasNoPlano(
  beneficio: GetBeneficioSaudeSuplementarResponseRec,
  metadados: ListaMetadadoRestDTOItemRec[],
) {
  if (!continua(beneficio)) return
  const valor = (codigo: string) => getValorItem(metadados, codigo)
  const de = (antes: string, depois: string) => (antes === depois ? '' : `De ${antes} para ${depois}`)
  const { OPEPLASAU, PLASACONT } = emMetadados(beneficio.DadosPlanoAtual)
  const pedidos = readRows(metadados, dependentes)
  const hoje = new Map(beneficio.Dependentes.map(each => [UnMaskCPF(each.Cpf), each]))
  const ficam = pedidos.map(({ Cpf }) => UnMaskCPF(Cpf))
  return [
    { o: 'Operadora', como: de(OPEPLASAU, valor('OPEPLASAU')) },
    { o: 'Plano', como: de(PLASACONT, valor('PLASACONT')) },
    {
      o: 'Sua mensalidade',
      como: de(formatMoney(beneficio.MensalidadeTitular), formatMoney(amountOf(valor('QXVLMENTIT')))),
    },
    ...pedidos.map(({ Nome, Cpf, Mensalidade }) => {
      const antes = hoje.get(UnMaskCPF(Cpf))
      const depois = formatMoney(amountOf(Mensalidade))
      return {
        o: Nome,
        como: antes ? de(formatMoney(antes.Mensalidade), depois) : `Entra no plano, por ${depois}`,
      }
    }),
    ...beneficio.Dependentes.filter(({ Cpf }) => !ficam.includes(UnMaskCPF(Cpf))).map(({ Nome }) => ({
      o: Nome,
      como: 'Sai do plano',
    })),
  ].filter(({ como }) => como)
}
