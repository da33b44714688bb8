import { type Saude, saude } from '../wizard.ts'
import * as telas from './contract.ts'
import kinds from './request-kinds.ts'

export const adesao: Saude = {
  ...saude,
  title: 'Entrar no plano',
  kinds: { QXADEPLSAU: kinds.QXADEPLSAU },
  start: telas.SaudeSuplementarAdesaoCheckRascunho,
  steps: [
    [telas.SaudeSuplementarAdesaoPasso1, 'Plano e dependentes'],
    [telas.SaudeSuplementarAdesaoPasso2, 'Mensalidades'],
    [telas.SaudeSuplementarAdesaoPasso3, 'Documentos'],
    [telas.SaudeSuplementarAdesaoPasso4, 'Conferir e enviar'],
  ],
}
export const alteracao: Saude = {
  ...saude,
  title: 'Mudar o plano',
  kinds: { QXALTPLSAU: kinds.QXALTPLSAU },
  start: telas.SaudeSuplementarAlteracaoCheckRascunho,
  steps: [
    [telas.SaudeSuplementarAlteracaoPasso1, 'Plano e dependentes'],
    [telas.SaudeSuplementarAlteracaoPasso2, 'Termo de migração'],
    [telas.SaudeSuplementarAlteracaoPasso3, 'Mensalidades e comprovante'],
    [telas.SaudeSuplementarAlteracaoPasso4, 'Conferir e enviar'],
  ],
}
export const encerramento: Saude = {
  ...saude,
  title: 'Sair do plano',
  kinds: { QXENCPLSAU: kinds.QXENCPLSAU },
  start: telas.SaudeSuplementar,
  steps: [[telas.SaudeSuplementarEncerrar, 'Conferir e enviar']],
}
