import {
  BeneficioDependenteItemRec,
  CondicaoDependenteItemRec,
} from '../../../src/records/people/dependants.ts'
import { benefits } from '../../people/family.ts'

const condition = (CodigoCondicaoDependente: string, DescCondicaoDependente: string) =>
  CondicaoDependenteItemRec({ CodigoCondicaoDependente, DescCondicaoDependente })
const DISABLED = condition('1', 'Pessoa com deficiência')
const STUDENT = condition('2', 'Estudante de até 24 anos')
const SUPPORTED = condition('3', 'Vive às suas custas')

const kinship = (Codigo: string, Descricao: string, ...Condicoes: CondicaoDependenteItemRec[]) => ({
  Codigo,
  Descricao,
  Condicoes,
})
export const kinships = [
  kinship('1', 'Filho(a)', STUDENT, DISABLED),
  kinship('2', 'Enteado(a)', STUDENT, DISABLED, SUPPORTED),
  kinship('3', 'Cônjuge'),
  kinship('4', 'Companheiro(a)'),
  kinship('5', 'Menor sob guarda ou tutela', SUPPORTED),
  kinship('6', 'Mãe ou pai', SUPPORTED),
  kinship('7', 'Irmão ou irmã', STUDENT, DISABLED, SUPPORTED),
]
/** Who can be a student whose enrolment counts. */
export const mayStudy = (name: string) => !/^(Cônjuge|Companheir|Mãe|Pai)/.test(name)

export const nationalities = ['Brasileira', 'Naturalizada', 'Estrangeira'].map((Descricao, at) => ({
  Codigo: String(at + 1),
  Descricao,
}))

const about: Record<keyof typeof benefits, string> = {
  '1': 'A pessoa conta como dependente no cálculo do imposto de renda descontado do seu pagamento.',
  '2': 'Um valor por mês para quem tem renda baixa e filhos de até 14 anos, ou com deficiência.',
  '3': 'A pessoa pode entrar no seu plano de saúde e ter parte da mensalidade paga.',
  '4': 'Um valor por mês para ajudar com creche ou pré-escola, até a criança fazer 6 anos.',
  '5': 'A pessoa pode receber a sua pensão.',
}
export const possibleBenefits = Object.entries(benefits).map(([code, name]) =>
  BeneficioDependenteItemRec({
    CodigoBeneficioDependente: code,
    DescBeneficioDependente: name,
    Informacao: about[code as keyof typeof benefits],
  }),
)
