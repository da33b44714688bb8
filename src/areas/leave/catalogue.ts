import { Baby, GraduationCap } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'LicencaGestanteAdotantePaternidade',
    label: 'Licença por filho',
    group: 'Férias e afastamentos',
    icon: Baby,
    kinds: ['servidor'],
    words:
      'nasceu adotei grávida gravidez filho filha maternidade paternidade gestante adoção adotante nascimento bebê parto internação prorrogar encerrar',
  },
  {
    screen: 'LicencaCapacitacaoInicio',
    label: 'Licença para capacitação',
    group: 'Férias e afastamentos',
    icon: GraduationCap,
    kinds: ['servidor'],
    words: 'curso estudo estudar treinamento voluntariado mestrado doutorado idioma',
  },
] satisfies Entry[]
