import type { MoradiaAnexoRec } from '../../records/requests/housing.ts'

/** The documents that prove what a dwelling costs. */
const names: Record<string, string> = {
  BOBAN: 'Boleto de Cobrança Bancária',
  COPBA: 'Comprovante de Pagamento Bancário',
  COTRA: 'Comprovante de Transferência Eletrônica Bancária',
  NTFIS: 'Nota fiscal',
  RECAL: 'Recibo de Pagamento de Aluguel',
}

const read = (Anexos: string): MoradiaAnexoRec[] => JSON.parse(Anexos)

/** An empty place for a document of this type, with the type's name to show. */
export const GetTipoDocumentoMoradia = (Mnemonico: string) =>
  JSON.stringify({
    MnemonicoTipoDocumento: Mnemonico,
    NomeDocumento: Object.hasOwn(names, Mnemonico) ? names[Mnemonico] : '',
    CodigoDocumento: '',
  })

/** The places for documents of one type, in their order. */
export const MoradiaGetAnexos = (Anexos: string, Mnemonico: string) =>
  JSON.stringify(read(Anexos).filter(anexo => anexo.MnemonicoTipoDocumento === Mnemonico))

export const MoradiaTemAnexoVazio = (Anexos: string) =>
  read(Anexos).some(anexo => anexo.CodigoDocumento === '')
