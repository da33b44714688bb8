import { monthsAfter } from '../../../src/app/text/days.ts'
import { AdiantamentoRec } from '../../../src/areas/home/advance-contract.ts'
import { agencies, type Link } from '../../people/people.ts'
import { today } from '../../runtime/clock.ts'

/** The sample's emergency: a flood around the university. */
const affected = [agencies.ufp.code]
const VALUE = 3000
const INSTALMENTS = 12

export const isAffected = (link?: Link) => Boolean(link?.active && affected.includes(link.agency.code))

/** The salary from which the first instalment comes off is paid on the second working day, three months from now. */
const firstInstalment = () => `${monthsAfter(today(), 3)}-02`

export const advanceFor = (link?: Link) =>
  AdiantamentoRec({
    Titulo: 'Ajuda em caso de calamidade pública',
    Explicacao:
      'Quem trabalha em uma cidade em estado de calamidade pública pode receber uma parte do salário antes da hora, sem juros. O valor volta em parcelas, descontadas do contracheque.',
    ...(isAffected(link)
      ? {
          TemDireito: true,
          Motivo: `A cidade onde fica o seu local de trabalho (${link!.agency.acronym}) está em estado de calamidade.`,
          Valor: VALUE,
          QuantidadeParcelas: INSTALMENTS,
          ValorParcela: VALUE / INSTALMENTS,
          PrimeiroDesconto: firstInstalment(),
        }
      : { Motivo: 'O seu local de trabalho não fica em uma cidade em estado de calamidade.' }),
  })
