import { Baby, School, UserRoundPlus, UsersRound } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'MeusDependentesConsulta',
    label: 'Meus dependentes',
    group: 'Dependentes',
    icon: UsersRound,
    kinds: ['servidor', 'aposentado'],
    words: 'divórcio divorciei separei separação excluir família filhos cônjuge benefícios imposto de renda',
  },
  {
    screen: 'CadastroDependenteInicio',
    label: 'Cadastrar dependente',
    group: 'Dependentes',
    icon: UserRoundPlus,
    kinds: ['servidor', 'aposentado'],
    words:
      'nasceu adotei casei casamento filho filha enteado cônjuge esposa marido companheiro guarda incluir família creche pré-escolar',
  },
  {
    screen: 'ComprovacaoDeMatriculaP1',
    label: 'Comprovar matrícula escolar',
    group: 'Dependentes',
    icon: School,
    kinds: ['servidor', 'aposentado'],
    words: 'dependente filho filha escola faculdade universidade estudante declaração ano letivo',
  },
  {
    screen: 'AuxilioNatalidadePaiP0',
    label: 'Auxílio-natalidade para o pai',
    group: 'Auxílios e benefícios',
    icon: Baby,
    kinds: ['servidor'],
    words: 'nasceu filho filha nascimento bebê parto criança natimorto',
  },
] satisfies Entry[]
