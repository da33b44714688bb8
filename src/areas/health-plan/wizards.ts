import type { RequestKinds } from '../../app/filing/kinds.ts'
import type { Screen } from '../../runtime/contract.ts'
import * as telas from './contract.ts'
import { CONVENIO, PARTICULAR } from './month.ts'
import kinds from './request-kinds.ts'
import { type Saude, saude } from './wizard.ts'

const names = ['Seu plano', 'Dependentes', 'Mensalidades', 'Documentos', 'Conferir e enviar']
const adesao = (kinds: RequestKinds, ...screens: Screen[]): Saude => ({
  ...saude,
  start: telas.SaudeSuplementar2,
  title: 'Plano de saúde',
  purpose: 'QXTPALTPLASAU',
  kinds,
  steps: [telas.SaudeSuplementarPasso1, ...screens].map((screen, at) => [screen, names[at]!]),
})

export const particular = adesao(
  { [PARTICULAR]: kinds[PARTICULAR] },
  telas.SaudeSuplementarPasso2,
  telas.SaudeSuplementarPasso3,
  telas.SaudeSuplementarPasso4,
  telas.SaudeSuplementarPasso5,
)
export const convenio = adesao(
  { [CONVENIO]: kinds[CONVENIO] },
  telas.SaudeSuplementarConvenioPasso2,
  telas.SaudeSuplementarConvenioPasso3,
  telas.SaudeSuplementarConvenioPasso4,
  telas.SaudeSuplementarConvenioPasso5,
)
/** The first step belongs to both: the modality chosen there tells which of them goes on. */
export const escolha: Saude = { ...particular, kinds: { ...particular.kinds, ...convenio.kinds } }
/** Where all of them begin. */
export const todos = { ...escolha, kinds }

const curto = (kind: keyof typeof kinds, title: string, first: string, ...screens: Screen[]): Saude => ({
  ...saude,
  start: telas.SaudeSuplementar2,
  title,
  kinds: { [kind]: kinds[kind] },
  steps: screens.map((screen, at) => [screen, [first, 'Documentos', 'Conferir e enviar'][at]!]),
})
export const encerrar = curto(
  'QXENCPLSAURES',
  'Sair do plano',
  'Seu plano',
  telas.SaudeSuplementarEncerrarPasso1,
  telas.SaudeSuplementarEncerrarPasso2,
  telas.SaudeSuplementarEncerrarPasso3,
)
export const encerrarConvenio = curto(
  'QXENCPLSAUCNV',
  'Sair do plano',
  'Seu plano',
  telas.SaudeSuplementarEncerrarConvenioPasso1,
  telas.SaudeSuplementarEncerrarConvenioPasso2,
  telas.SaudeSuplementarEncerrarConvenioPasso3,
)
export const encerrarQuitacao = curto(
  'QXENCPLSAUQUI',
  'Sair do plano',
  'Seu plano',
  telas.SaudeSuplementarEncerrarQuitacaoPasso1,
  telas.SaudeSuplementarEncerrarQuitacaoPasso2,
  telas.SaudeSuplementarEncerrarQuitacaoPasso3,
)
export const quitacaoCnpj = curto(
  'QXQUIPLSAUCNPJ',
  'Comprovar pagamento',
  'O que você pagou',
  telas.SaudeSuplementarQuitacaoCnpjPasso1,
  telas.SaudeSuplementarQuitacaoCnpjPasso2,
  telas.SaudeSuplementarQuitacaoCnpjPasso3,
)
export const quitacao = curto(
  'QXQUIPLSAU',
  'Comprovar pagamento',
  'O que você pagou',
  telas.SaudeSuplementarQuitacaoPasso1,
  telas.SaudeSuplementarQuitacaoPasso2,
  telas.SaudeSuplementarQuitacaoPasso3,
)
export const regularizacao = curto(
  'QXREGPLSAU',
  'Regularizar o plano',
  'O que você pagou',
  telas.SaudeSuplementarQuitacaoRegularizacaoPasso1,
  telas.SaudeSuplementarQuitacaoRegularizacaoPasso2,
  telas.SaudeSuplementarQuitacaoRegularizacaoPasso3,
)
