import type { Wizard } from '../../../app/filing/wizard.ts'
import {
  ComunicacaoFalecimento,
  ComunicacaoFalecimentoPasso1,
  ComunicacaoFalecimentoPasso2,
  ComunicacaoFalecimentoPasso3,
  ComunicacaoFalecimentoPasso4,
} from './contract.ts'
import kinds from './request-kinds.ts'

export const wizard: Wizard = {
  title: 'Comunicar falecimento',
  kinds,
  start: ComunicacaoFalecimento,
  steps: [
    [ComunicacaoFalecimentoPasso1, 'Quem faleceu'],
    [ComunicacaoFalecimentoPasso2, 'Dados do falecimento'],
    [ComunicacaoFalecimentoPasso3, 'Certidão'],
    [ComunicacaoFalecimentoPasso4, 'Conferir e enviar'],
  ],
}
