import { storedDocumentsAt } from '../../../app/filing/contract.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'

export const CadastroFuncaoPasso1 = screen('CadastroFuncao.CadastroFuncaoPasso1', {})
export const GetDadosPasso1 = CadastroFuncaoPasso1.dataAction('GetDados', {
  ...reply,
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})

/** The place for the act of appointment. */
export const BuscaDocumentosGed = storedDocumentsAt(screen('CadastroFuncao.AnexoRequerimentoFCT', {}))

const form = (name: string) => {
  const tela = screen(name, {})
  const outputs = {
    ...reply,
    Funcoes: list(Text),
    Unidades: list(Text),
    OpcoesRemuneracao: list(Text),
    /** Of the link: no function of it began before. */
    DataIngresso: Text,
  }
  return [tela, tela.dataAction('GetDados', outputs)] as const
}
export type GetDadosFuncao = ReturnType<typeof form>[1]
export const [CadastroFuncaoFCT, GetDadosFCT] = form('CadastroFuncao.CadastroFuncaoFCT')
export const [CadastroFuncaoDAS, GetDadosDAS] = form('CadastroFuncao.CadastroFuncaoDAS')
