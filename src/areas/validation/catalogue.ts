import { CalendarSearch, ClipboardPen, UserRoundCheck } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const comCadastro: Entry['kinds'] = ['servidor', 'aposentado', 'pensionista', 'estagiario']

export default [
  {
    screen: 'ValidacaoCadastral',
    label: 'Validação cadastral',
    group: 'Dados e documentos',
    icon: UserRoundCheck,
    kinds: comCadastro,
    restricted: true,
    words: 'recadastramento conferir confirmar dados cadastro raça cor',
  },
  {
    screen: 'ValidacaoCadastralSituacao',
    label: 'Situação da validação',
    group: 'Dados e documentos',
    icon: CalendarSearch,
    kinds: comCadastro,
    words: 'validação cadastral ciclo regular pendente atraso recadastramento',
  },
  {
    screen: 'InconsistenciasCadastrais',
    label: 'Pendências do cadastro',
    group: 'Dados e documentos',
    icon: ClipboardPen,
    kinds: comCadastro,
    restricted: true,
    words: 'inconsistências erro corrigir dados tarvek pis escolaridade',
  },
] satisfies Entry[]
