/** What stands over the terms: the agreement is saved, it may be taken back, or there is none. */
export type Popup = '' | 'concordou' | 'retirar' | 'naoAceito'

export const GRAVADOS = 'Dados gravados com sucesso!'
