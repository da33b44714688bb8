import { Encrypt } from '../../../app/module.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, Integer, LongInteger, list, Text } from '../../../runtime/record.ts'
import {
  DeleteArquivoZANDOR,
  GetArquivo,
  GetArquivoZANDOR,
  GetPDF,
  GetProtocoloV4,
  PostAtestadoRegistrarFimAnexos,
} from '../actions.ts'
import {
  AnexoAtestadoItemRec,
  EspecieAtestadoRec,
  GetAtestadosContadoresV4RestResponseRec,
  GetAtestadosResponseRec,
  GetAtestadosV4ResponseRec,
  GetAtestadoV4RestResponseRec,
  SituacaoAtestadoRec,
} from '../records.ts'

export const AtestadosMenu = screen('Atestados.AtestadosMenu', { IdAtestadoIncluido: Text })
export const CarregarMenu = AtestadosMenu.dataAction('Carregar', {
  ...reply,
  AtestadosContadoresFetchV4: GetAtestadosContadoresV4RestResponseRec,
  PodeAnexarDocumentos: Bool,
  /** Why the servant may not send a certificate here. */
  MotivoNaoPodeEnviar: own(Text),
})
export const FimDosAnexos = AtestadosMenu.uses(PostAtestadoRegistrarFimAnexos)

const lists = { SituacaoPorTipo: Text, Exclusao: Bool, Alteracao: Bool }
export const AtestadosConsulta = screen('Atestados.AtestadosConsulta', {
  ...lists,
  AnosAtestado: Integer,
  AtestadoParaEspecie: Text,
})
export const CarregarConsulta = AtestadosConsulta.dataAction('Carregar', {
  ...reply,
  Anos: list(Integer),
  Especies: list(EspecieAtestadoRec),
  Situacoes: list(SituacaoAtestadoRec),
})
export const GetAtestadosFiltroFetch = AtestadosConsulta.dataAction(
  'GetAtestadosFiltroFetch',
  { MensagemErro: Text, AtestadosFetch: list(GetAtestadosResponseRec) },
  { values: { SituacaoAtestado: Text } },
)

export const AtestadosConsultaSituacaoPorTipo = screen('Atestados.AtestadosConsultaSituacaoPorTipo', lists)
export const CarregarPorTipo = AtestadosConsultaSituacaoPorTipo.dataAction('Carregar', {
  ...reply,
  Response: list(GetAtestadosV4ResponseRec),
  /** As the title names it; without it, the certificates say it themselves. */
  Situacao: own(Text),
})

export const AtestadoDetalhe = screen('Atestados.AtestadoDetalhe', { IdAtestado: Text, Exclusao: Bool })
export const CarregarDetalhe = AtestadoDetalhe.dataAction('Carregar', {
  ...reply,
  Atestado: GetAtestadoV4RestResponseRec,
})
export const DeleteAtestado = AtestadoDetalhe.serverAction(
  'DeleteAtestado',
  { Id: LongInteger, TokenJWT: Text },
  reply,
)
export const BaixarArquivo = AtestadoDetalhe.uses(GetArquivo)
export const BaixarPDF = AtestadoDetalhe.uses(GetPDF)
export const BaixarProtocolo = AtestadoDetalhe.uses(GetProtocoloV4)

export const SituacaoDetalhe = screen('Atestados.SituacaoDetalhe', { IdAtestado: Text })
export const CarregarSituacao = SituacaoDetalhe.dataAction('Carregar', {
  ...reply,
  Atestado: GetAtestadoV4RestResponseRec,
})

const DocumentacaoComplementarAtestado = screen('Atestados.DocumentacaoComplementarAtestado', {
  AtestadoInput: GetAtestadoV4RestResponseRec,
})
export const CarregarDocumentacao = DocumentacaoComplementarAtestado.dataAction('Carregar', {
  ...reply,
  AtestadoFetch: GetAtestadoV4RestResponseRec,
})
export const IncluirDocumento = DocumentacaoComplementarAtestado.serverAction(
  'PostArquivoZANDOR',
  { IdAtestado: LongInteger, Nome: Text, Arquivo: Text, TokenJWT: Text },
  { ...reply, Anexo: AnexoAtestadoItemRec },
)
export const BaixarDocumento = DocumentacaoComplementarAtestado.uses(GetArquivoZANDOR)
export const ExcluirDocumento = DocumentacaoComplementarAtestado.uses(DeleteArquivoZANDOR)
export const ConcluirDocumentos = DocumentacaoComplementarAtestado.uses(PostAtestadoRegistrarFimAnexos)

export const Criptografar = AtestadosConsulta.uses(Encrypt)
