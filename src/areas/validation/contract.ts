import type { Kind } from '../../app/catalogue/catalogue.ts'
import { DadosAlteracaoEmailRec } from '../../records/people/contact.ts'
import { ControleDivergenciaRec } from '../../records/people/other-data.ts'
import { ConsultaCpfVantorRec } from '../../records/people/taxpayer.ts'
import { GetUnidadeGestoraResponseRec } from '../../records/people/units.ts'
import { CodigoDescricaoSimplesRec } from '../../records/requests/lookups.ts'
import { SituacaoValidacao } from '../../records/words.ts'
import { action, own, reply, screen } from '../../runtime/contract.ts'
import { Bool, Decimal, exact, Integer, list, Text } from '../../runtime/record.ts'
import { registration } from '../personal/contract.ts'
import {
  CicloValidacaoRec,
  ManterAcumuloBeneficioResponseRec,
  VinculoValidacaoCadastralRec,
} from './records.ts'

/**
 * Moves the person's validation on, from the screen at whose address it is called: a step is done with, the whole is
 * concluded, or it waits for another day. Whose validation it is the server knows from the session.
 */
const AtualizarControleValidacaoServidor = action(
  'AtualizarControleValidacaoServidor',
  { CPF: Text, GrMatricula: Text, IsConcluir: Bool, IsContinuarDepois: Bool, TokenJWT: Text },
  {
    ...reply,
    /** What else waits, once this one is concluded. */
    ValidacaoEquipePendente: Bool,
    VinculoOutraValidacao: VinculoValidacaoCadastralRec,
  },
)

export const ValidacaoCadastral = screen('ValidacaoCadastral.ValidacaoCadastral', {})
export const CarregarValidacao = ValidacaoCadastral.dataAction('Carregar', {
  ...reply,
  Ciclo: own(CicloValidacaoRec),
})
export const DeixarParaDepois = ValidacaoCadastral.uses(AtualizarControleValidacaoServidor)

/** All that the steps show; each takes its part. */
const cadastro = {
  ...registration,
  CorRaca: CodigoDescricaoSimplesRec,
  DadosAlteracaoEmail: DadosAlteracaoEmailRec,
  /** One's own data, as the administration holds them and as the tax authority does. */
  Cadastro: ConsultaCpfVantorRec,
  Receita: ConsultaCpfVantorRec,
  ControleDivergencia: ControleDivergenciaRec,
  Vinculo: exact({ Orgao: Text, Unidade: Text, Cargo: Text, DataInicio: Text, Chefia: Text }),
  UnidadeGestora: GetUnidadeGestoraResponseRec,

  // For the last step.
  /** The link from which the person is on loan. */
  GrMatriculaOrigem: Text,
  IsServidorCedido: Bool,
  /** A correction of other data is under analysis: no other can be sent. */
  RequerimentoEmAnalise: Bool,
  /** A month; 0 where there is none. */
  AuxilioTransporte: Decimal,
  /** "Sim" or "Não", once the retired person has declared it. */
  AcumulaBeneficio: Text,
}

/** A kind of user's wizard: its block, which knows where the person stands, and its steps. */
function wizard(flow: string, steps: number) {
  const acoes = screen(`${flow}.Acoes${flow}`, {})
  const CarregarAcoes = acoes.dataAction('CarregarAcoes', { ...reply, PassoAtual: Integer })
  const passos = Array.from({ length: steps }, (_, at) => {
    const tela = screen(`${flow}.${flow}Passo${at + 1}`, {})
    return {
      tela,
      Carregar: tela.dataAction('Carregar', cadastro),
      Atualizar: tela.uses(AtualizarControleValidacaoServidor),
    }
  })
  return { acoes, CarregarAcoes, passos }
}
export const wizards = {
  servidor: wizard('ValidacaoCadastral', 5),
  aposentado: wizard('ValidacaoCadastralAposentado', 4),
  estagiario: wizard('ValidacaoCadastralEstagiario', 4),
  pensionista: wizard('ValidacaoCadastralPensionista', 5),
} satisfies Partial<Record<Kind, unknown>>
export type Tipo = keyof typeof wizards

export const ValidacaoCadastralAutodeclaracaoServidor = screen(
  'ValidacaoCadastral.ValidacaoCadastralAutodeclaracaoServidor',
  {},
)
export const CarregarAutodeclaracaoServidor = ValidacaoCadastralAutodeclaracaoServidor.dataAction(
  'Carregar',
  { ...reply, ServidorFetch: registration.ServidorFetch },
)
export const ValidacaoCadastralAutodeclaracaoPensionista = screen(
  'ValidacaoCadastralPensionista.ValidacaoCadastralAutodeclaracaoPensionista',
  {},
)
export const CarregarAutodeclaracaoPensionista = ValidacaoCadastralAutodeclaracaoPensionista.dataAction(
  'Carregar',
  { ...reply, PensionistaFetch: registration.PensionistaFetch },
)

export const ValidacaoCadastralAcumuloBeneficioAposentado = screen(
  'ValidacaoCadastralAposentado.ValidacaoCadastralAcumuloBeneficioAposentado',
  {},
)
export const CarregarAcumuloBeneficio = ValidacaoCadastralAcumuloBeneficioAposentado.dataAction('Carregar', {
  ...reply,
  AcumulaBeneficio: Text,
})
export const ManterAcumuloBeneficio = ValidacaoCadastralAcumuloBeneficioAposentado.serverAction(
  'ManterAcumuloBeneficio',
  { TokenJWT: Text, AcumulaBeneficio: Text },
  { ...reply, Response: ManterAcumuloBeneficioResponseRec },
)

export const ValidacaoCadastralSituacao = screen('ValidacaoCadastral.ValidacaoCadastralSituacao', {})
export const CarregarCiclos = ValidacaoCadastralSituacao.dataAction('CarregarCiclos', {
  ...reply,
  ResponseCiclos: list(CicloValidacaoRec),
})
export const CarregarSituacao = ValidacaoCadastralSituacao.dataAction(
  'CarregarSituacao',
  {
    ...reply,
    Situacao: SituacaoValidacao,
    DataConclusao: Text,
    PassoAtual: Integer,
  },
  { values: { CicloSelecionado: CicloValidacaoRec } },
)
