import { GetPensionistaRestResponseRec } from '../../records/people/pensioner.ts'
import { GetServidorRestResponseRec } from '../../records/people/servant.ts'
import { BancoTalentosInfoProfissionalRestRec } from '../../records/people/talent.ts'
import { hidden, reply, screen } from '../../runtime/contract.ts'
import { Text } from '../../runtime/record.ts'

/** The registration data of whoever asks; the one of the two that doesn't fit them stays empty. */
const registration = {
  ...reply,
  ServidorFetch: GetServidorRestResponseRec,
  PensionistaFetch: GetPensionistaRestResponseRec,
}

export const DocumentacaoConsulta = screen('MeusDadosPessoais.DocumentacaoConsulta', {})
export const CarregarDocumentacao = DocumentacaoConsulta.dataAction('Carregar', registration)

export const EnderecoResidencialConsulta = screen('MeusDadosPessoais.EnderecoResidencialConsulta', {})
export const CarregarEndereco = EnderecoResidencialConsulta.dataAction('Carregar', registration)

export const OutrosDadosPessoaisConsulta = screen('MeusDadosPessoais.OutrosDadosPessoaisConsulta', {})
export const CarregarOutrosDados = OutrosDadosPessoaisConsulta.dataAction('Carregar', {
  ...registration,
  InfoProfissional: BancoTalentosInfoProfissionalRestRec,
})

export const InformacaoProfissional = screen('MeusDadosPessoais.InformacaoProfissional', {
  pBlogPessoal: hidden(Text),
  pLinkedin: hidden(Text),
  pTituloProfissional: hidden(Text),
})
