import { GraduationCap } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { rows } from '../../../app/filing/rows.ts'

export const cursos = rows(
  'Curso',
  {
    Curso: ['QXNOMCUR', 'Nome do curso'],
    Modalidade_Curso: ['QXMODCUR', 'Modalidade'],
    IsEstrangeiro: ['QXEXTCUR', 'No exterior'],
    Natureza_Institucao: ['QXNATCUR', 'Natureza da instituição'],
    CNPJ_Instituicao: ['QXCNPJCUR', 'CNPJ'],
    Nome_Instituicao: ['QXINSCUR', 'Instituição'],
    UF: ['QXUFCUR', 'Estado'],
    SiglaUF: ['QXSIGCUR'],
    Municipio: ['QXMUNCUR', 'Cidade'],
    Pais: ['QXPAICUR', 'País'],
    Cidade_Estrangeira: ['QXCIDCUR', 'Cidade'],
    Data_Inicio: ['QXDTINICUR', 'Primeiro dia', 'date'],
    Data_Fim: ['QXDTFIMCUR', 'Último dia', 'date'],
    Hora_Inicio: ['QXHRINICUR', 'Começa às'],
    Hora_Fim: ['QXHRFIMCUR', 'Termina às'],
    Carga_Horaria: ['QXCHCUR', 'Carga horária, em horas'],
    Jornada_Semanal: ['QXJSCUR', 'Horas por semana'],
    IsCompatibilidadeJornada: ['QXCOMJORCUR', 'Horário compatível com o trabalho'],
    Mensalidade: ['VLIN', 'Mensalidade (R$)'],
    Diarias_Passagens: ['VLDI', 'Diárias e passagens (R$)'],
  },
  { numbered: 'from 2' },
)

export const atividades = rows(
  'Atividade voluntária',
  {
    Desc_Atividade_Voluntaria: ['QXDSATI', 'Atividade'],
    Obj_Atividade_Voluntaria: ['QXOBJATI', 'Objetivo'],
    Trabalho_Atividade_Voluntaria: ['QXTRAATI', 'O que você fará'],
    Resultado_Apresentado: ['QXRESATI', 'Resultado a apresentar'],
    Nome_Instituicao: ['QXINSATI', 'Instituição'],
    UF: ['QXUFATI', 'Estado'],
    SiglaUF: ['QXSIGATI'],
    Municipio: ['QXMUNATI', 'Cidade'],
    Data_Inicio: ['QXDTINIATI', 'Primeiro dia', 'date'],
    Data_Fim: ['QXDTFIMATI', 'Último dia', 'date'],
    Hora_Inicio: ['QXHRINIATI', 'Começa às'],
    Hora_Fim: ['QXHRFIMATI', 'Termina às'],
    Carga_Horaria: ['QXCHATI', 'Carga horária, em horas'],
  },
  { numbered: 'from 1' },
)

const temCurso = (valor: (codigo: string) => string) => valor('QXNOMCUR') !== ''

export default {
  QXLICCAP: {
    name: 'Licença para capacitação',
    icon: GraduationCap,
    text: 'Cursos e atividades voluntárias, por até 90 dias',
    start: 'LicencaCapacitacaoInicio',
    resume: 'LicencaCapacitacaoPasso1?Id=',
    documents: [
      { TipoDocumento: 'QXPROCUR', NomeDocumento: 'Programa dos cursos', se: temCurso },
      { TipoDocumento: 'QXCOMINS', NomeDocumento: 'Comprovante de inscrição', se: temCurso },
      {
        TipoDocumento: 'QXTERVOL',
        NomeDocumento: 'Termo de adesão ao voluntariado',
        se: valor => valor('QXDSATI1') !== '',
      },
    ],
    data: {
      QXDTINICAP: 'Primeiro dia da licença',
      QXDTFIMCAP: 'Último dia da licença',
      QXJUSCAP: 'Como ajuda no trabalho',
      cursos,
      atividades,
    },
  },
} satisfies RequestKinds
