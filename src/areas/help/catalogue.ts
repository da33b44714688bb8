import { Building2, Info, Scale } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'Assistente',
    label: 'Assistente de legislação',
    group: 'Solicitações e mensagens',
    icon: Scale,
    words: 'nomira lei direito dúvida pergunta regra norma artigo inteligência artificial ia',
  },
  {
    screen: 'VinculosUnidadeGestoraConsulta',
    label: 'Unidade de gestão de pessoas',
    group: 'Dados e documentos',
    icon: Building2,
    kinds: ['servidor', 'aposentado', 'pensionista', 'estagiario', 'exServidor'],
    words: 'rh gestora recursos humanos setor pessoal telefone e-mail contato cpf upag',
  },
  {
    screen: 'SobreOAplicativo',
    label: 'Sobre o aplicativo',
    group: 'Aplicativo',
    icon: Info,
    words: 'versão atualizar dispositivo aparelho celular sistema',
  },
] satisfies Entry[]
