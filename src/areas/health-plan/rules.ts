import { CONVENIO } from './month.ts'
import type { GetBeneficioSaudeSuplementarResponseRec, PlanoAtualRec } from './records.ts'

export const SUSPENSO = 'S'

/** Whether there is a plan: not every one has a situation. */
export const existe = ({ Situacao, NomeInstituicaoRessarc, PlanoNumeroANS, PlanoNome }: PlanoAtualRec) =>
  Boolean(Situacao || NomeInstituicaoRessarc || PlanoNumeroANS || PlanoNome)
export const temPlano = ({ SituacaoPlano, DadosPlanoAtual }: GetBeneficioSaudeSuplementarResponseRec) =>
  Boolean(SituacaoPlano) || existe(DadosPlanoAtual)
/** Whether somebody has a plan that goes on. One that is about to end takes nobody in, and nothing about it changes. */
export const continua = (beneficio: GetBeneficioSaudeSuplementarResponseRec) =>
  temPlano(beneficio) && !beneficio.Fim

/** The ways to prove what was paid: a plan has one of them. An agreement has none, since the pay settles it. */
export function comprovacaoDe(plano: PlanoAtualRec) {
  const { Modalidade, NaoIntegradaANS, Situacao } = plano
  if (!existe(plano) || Modalidade === CONVENIO) return
  if (Situacao === SUSPENSO) return 'QXREGPLSAU'
  return NaoIntegradaANS ? 'QXQUIPLSAUCNPJ' : 'QXQUIPLSAU'
}
/** The plan that somebody paid in a year, which may be another than today's. */
export const planoDoAno = (
  { PlanosAComprovar, DadosPlanoAtual }: GetBeneficioSaudeSuplementarResponseRec,
  ano: string | undefined,
) => PlanosAComprovar.find(({ Ano }) => Ano === ano)?.Plano ?? DadosPlanoAtual

/** The way out of a plan. */
export const saidaDe = ({ Modalidade, Situacao }: PlanoAtualRec) =>
  Modalidade === CONVENIO ? 'QXENCPLSAUCNV' : Situacao === SUSPENSO ? 'QXENCPLSAUQUI' : 'QXENCPLSAURES'

/** How people tell a plan from the others: by its number, if it has one, and its name. */
export const planoPorExtenso = (numero: string, nome: string) => [numero, nome].filter(Boolean).join(' - ')

/** What all requests about a plan say of it. */
export const emMetadados = ({ NomeInstituicaoRessarc, PlanoNumeroANS, PlanoNome }: PlanoAtualRec) => ({
  OPEPLASAU: NomeInstituicaoRessarc,
  PLASACONT: planoPorExtenso(PlanoNumeroANS, PlanoNome),
})

/** What a change may be about. */
export const mudancas = {
  Plano: { titulo: 'Mudar de plano', texto: 'Outro plano, outra operadora ou convênio' },
  Dependentes: { titulo: 'Mudar os dependentes', texto: 'Incluir ou remover alguém' },
  Mensalidade: { titulo: 'Mudar a mensalidade', texto: 'Depois de um reajuste' },
}
