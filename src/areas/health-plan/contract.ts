import { withDocuments } from '../../app/filing/contract.ts'
import { begun, withBegun } from '../../app/filing/starts.ts'
import { type Outputs, own, reply, screen } from '../../runtime/contract.ts'
import { Bool, Text } from '../../runtime/record.ts'
import {
  GetBeneficioSaudeSuplementarResponseRec,
  GetOperadoraANSResponseRec,
  ResponseHabilitadoRessarcimentoPlanoRec,
} from './records.ts'
import { continua } from './rules.ts'
import { emAnalise, sobreOPlano } from './under-way.ts'

const flow = (name: string) => screen(`SaudeSuplementar.SaudeSuplementar${name}`, {})
/** A step that goes on with a request by its code. */
const first = (name: string) =>
  screen(`SaudeSuplementar.SaudeSuplementar${name}`, { CodigoRequerimentoInput: Text })
/** A step for documents. */
const documents = (name: string) => withDocuments(flow(name))

export const SaudeSuplementar2 = flow('2')
/** It alone tells of the plan: every other screen asks here, too. Its own load says whether it is for this plan. */
export const GetDados = withBegun(
  SaudeSuplementar2.dataAction('GetDados', {
    ...reply,
    BeneficioSaude: GetBeneficioSaudeSuplementarResponseRec,
    Solicitacoes: begun,
  }),
  sobreOPlano,
)
/** Whether the plan takes in a dependant: it goes on, and nobody has asked to leave it. */
export const aceitaDependente = (
  { BeneficioSaude, Solicitacoes = [] }: Outputs<typeof GetDados>,
  vinculo: string,
) => continua(BeneficioSaude) && !emAnalise(Solicitacoes, vinculo).saida

// Joining and changing. Both modalities begin with the same step.

export const SaudeSuplementarPasso1 = first('Passo1')
export const GetDadosPasso1 = SaudeSuplementarPasso1.dataAction(
  'GetDados',
  { ...reply, Habilitacao: own(ResponseHabilitadoRessarcimentoPlanoRec) },
  { values: { TipoDocumento: Text } },
)
/** By the number that it has with the regulator or, without one, by its CNPJ. */
export const BuscaOperadora = SaudeSuplementarPasso1.dataAction(
  'BuscaOperadora',
  { ...reply, Operadora: GetOperadoraANSResponseRec },
  { values: { NumeroANS: Text, Cnpj: Text, NaoIntegradaANS: Bool } },
)
export const SaudeSuplementarPasso2 = flow('Passo2')
export const GetDadosPasso2 = SaudeSuplementarPasso2.dataAction('GetDados', reply)
export const SaudeSuplementarPasso3 = flow('Passo3')
export const SaudeSuplementarPasso4 = documents('Passo4')
export const SaudeSuplementarPasso5 = flow('Passo5')

export const SaudeSuplementarConvenioPasso2 = flow('ConvenioPasso2')
export const GetDadosConvenioPasso2 = SaudeSuplementarConvenioPasso2.dataAction('GetDados', reply)
export const SaudeSuplementarConvenioPasso3 = flow('ConvenioPasso3')
export const SaudeSuplementarConvenioPasso4 = documents('ConvenioPasso4')
export const SaudeSuplementarConvenioPasso5 = flow('ConvenioPasso5')

// Closing.

export const SaudeSuplementarEncerrarPasso1 = first('EncerrarPasso1')
export const GetDadosEncerrar = SaudeSuplementarEncerrarPasso1.dataAction('GetDados', reply)
export const SaudeSuplementarEncerrarPasso2 = documents('EncerrarPasso2')
export const SaudeSuplementarEncerrarPasso3 = flow('EncerrarPasso3')

export const SaudeSuplementarEncerrarConvenioPasso1 = first('EncerrarConvenioPasso1')
export const GetDadosEncerrarConvenio = SaudeSuplementarEncerrarConvenioPasso1.dataAction('GetDados', reply)
export const SaudeSuplementarEncerrarConvenioPasso2 = documents('EncerrarConvenioPasso2')
export const SaudeSuplementarEncerrarConvenioPasso3 = flow('EncerrarConvenioPasso3')

export const SaudeSuplementarEncerrarQuitacaoPasso1 = first('EncerrarQuitacaoPasso1')
export const GetDadosEncerrarQuitacao = SaudeSuplementarEncerrarQuitacaoPasso1.dataAction('GetDados', reply)
export const SaudeSuplementarEncerrarQuitacaoPasso2 = documents('EncerrarQuitacaoPasso2')
export const SaudeSuplementarEncerrarQuitacaoPasso3 = flow('EncerrarQuitacaoPasso3')

// Proving what was paid.

export const SaudeSuplementarQuitacaoRessarcimento = flow('QuitacaoRessarcimento')
export const GetDadosQuitacaoRessarcimento = SaudeSuplementarQuitacaoRessarcimento.dataAction(
  'GetDados',
  reply,
)

export const SaudeSuplementarQuitacaoCnpjPasso1 = first('QuitacaoCnpjPasso1')
export const GetDadosQuitacaoCnpj = SaudeSuplementarQuitacaoCnpjPasso1.dataAction('GetDados', reply)
export const SaudeSuplementarQuitacaoCnpjPasso2 = documents('QuitacaoCnpjPasso2')
export const SaudeSuplementarQuitacaoCnpjPasso3 = flow('QuitacaoCnpjPasso3')

export const SaudeSuplementarQuitacaoPasso1 = first('QuitacaoPasso1')
export const GetDadosQuitacao = SaudeSuplementarQuitacaoPasso1.dataAction('GetDados', reply)
export const SaudeSuplementarQuitacaoPasso2 = documents('QuitacaoPasso2')
export const SaudeSuplementarQuitacaoPasso3 = flow('QuitacaoPasso3')

export const SaudeSuplementarQuitacaoRegularizacaoPasso1 = first('QuitacaoRegularizacaoPasso1')
export const GetDadosQuitacaoRegularizacao = SaudeSuplementarQuitacaoRegularizacaoPasso1.dataAction(
  'GetDados',
  reply,
)
export const SaudeSuplementarQuitacaoRegularizacaoPasso2 = documents('QuitacaoRegularizacaoPasso2')
export const SaudeSuplementarQuitacaoRegularizacaoPasso3 = flow('QuitacaoRegularizacaoPasso3')
