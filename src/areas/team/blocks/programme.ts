import type { Row } from '../../../app/filing/rows.ts'
import type { TipoProgramaGestaoItemRec } from '../../../records/people/programme.ts'
import type { ServidorValidacaoRec } from '../records.ts'
import type { alteracoes } from '../validation/request-kinds.ts'

/** How somebody is to take part in the management programme from now on. */
export type Mudanca = Row<keyof typeof alteracoes.columns>

export const participacoes = [
  { Nome: 'Não participa', Valor: 'N' },
  { Nome: 'Participa', Valor: 'S' },
]

/** Nobody has told yet whether they take part. */
export const naoInformado = ({ IndicadorProgramaGestao }: ServidorValidacaoRec) => !IndicadorProgramaGestao

export const textoDoPrograma = (tipos: TipoProgramaGestaoItemRec[], indicador: string, tipo: number) =>
  indicador === 'S'
    ? (tipos.find(({ CodigoTipoModalidadePgd }) => CodigoTipoModalidadePgd === tipo)?.NomeTipoModalidadePgd ??
      'Participa')
    : indicador === 'N'
      ? 'Não participa'
      : 'Falta informar'

/** Whoever takes part does so in some way. */
export const falta = ({ Indicador, Modalidade }: Pick<Mudanca, 'Indicador' | 'Modalidade'>) =>
  !Indicador || (Indicador === 'S' && !Modalidade)

/** Whether anybody is to take part otherwise than they do. */
export const mudaAlgo = (mudancas: Mudanca[], equipe: ServidorValidacaoRec[]) =>
  mudancas.some(({ Matricula, Indicador, Modalidade }) => {
    const atual = equipe.find(pessoa => pessoa.Matricula === Matricula)
    return (
      atual?.IndicadorProgramaGestao !== Indicador || atual.CodigoTipoProgramaGestao !== Number(Modalidade)
    )
  })
