import { type Transaction, table, transaction } from '../../runtime/database.ts'
import { Bool, DateTime, LongInteger, now, Reference, Text } from '../../runtime/record.ts'
import { type FeriasItemRec, GetFeriasRestResponseRec } from '../people/vacation.ts'

/** A registration's vacation; its years and messages refer to it, and the instalments to their year. */
export const LocalFerias = table('LocalFerias', {
  Id: LongInteger,
  GrMatricula: Text,
  HabilitadoFeriasWeb: Bool,
  LastSync: DateTime,
})
export const LocalHistoricoFerias = table('LocalHistoricoFerias', {
  Id: LongInteger,
  LocalFeriasId: Reference,
  CodigoSituacaoFerias: Text,
  DescricaoSituacaoFerias: Text,
  AbonoSelecionado: Bool,
  Ano: LongInteger,
  Adiantamento13Permitido: Bool,
  AbonoPermitido: Bool,
  FluxoFerias: Text,
  ReprogramacaoRecusada: Bool,
  IsAntiga: Bool,
  IsAtual: Bool,
})
export const LocalParcelaFerias = table('LocalParcelaFerias', {
  Id: LongInteger,
  LocalHistoricoFeriasId: Reference,
  DataInicio: Text,
  DataFim: Text,
  NumeroDias: LongInteger,
  AdiantamentoSalarial: Bool,
  Adiantamento13: Bool,
  AbonoPecuniario: Bool,
  NumeroParcela: Text,
  CodigoSituacaoParcela: Text,
  DescricaoSituacaoParcela: Text,
})
export const LocalMensagemFerias = table('LocalMensagemFerias', {
  Id: LongInteger,
  LocalFeriasId: Reference,
  Mensagem: Text,
})
/** Stores the vacation of a registration in the place of the earlier copy. */
export const alterarFerias = (ferias: GetFeriasRestResponseRec) =>
  transaction(async within => {
    await excluirFerias(ferias.GrMatricula, within)
    const LocalFeriasId = await LocalFerias.insert({ ...ferias, LastSync: now() }, within)
    const years = [
      ...ferias.Atuais.map(year => ({ ...year, IsAtual: true })),
      ...ferias.Antigas.map(year => ({ ...year, IsAntiga: true })),
    ]
    for (const year of years) {
      const LocalHistoricoFeriasId = await LocalHistoricoFerias.insert({ ...year, LocalFeriasId }, within)
      const parcelas = year.Parcelas.map(({ SituacaoParcela: { Codigo, Descricao }, ...parcela }) => ({
        ...parcela,
        LocalHistoricoFeriasId,
        CodigoSituacaoParcela: Codigo,
        DescricaoSituacaoParcela: Descricao,
      }))
      await LocalParcelaFerias.insertAll(parcelas, within)
    }
    const mensagens = ferias.Mensagens.map(Mensagem => ({ LocalFeriasId, Mensagem }))
    await LocalMensagemFerias.insertAll(mensagens, within)
  })

/** The stored vacation of a registration, or nothing. */
export const getFerias = (GrMatricula: string) =>
  transaction(async within => {
    const [stored] = await LocalFerias.query({ where: { GrMatricula } }, within)
    if (!stored) return
    const own = { where: { LocalFeriasId: stored.Id } }
    const ferias = GetFeriasRestResponseRec(stored)
    for (const year of await LocalHistoricoFerias.query(own, within)) {
      const rows = await LocalParcelaFerias.query({ where: { LocalHistoricoFeriasId: year.Id } }, within)
      const Parcelas = rows.map(
        ({ CodigoSituacaoParcela: Codigo, DescricaoSituacaoParcela: Descricao, ...row }) => ({
          ...row,
          SituacaoParcela: { Codigo, Descricao },
        }),
      )
      const years: FeriasItemRec[] = year.IsAtual ? ferias.Atuais : ferias.Antigas
      years.push({ ...year, Parcelas })
    }
    ferias.Mensagens = (await LocalMensagemFerias.query(own, within)).map(({ Mensagem }) => Mensagem)
    return ferias
  }, 'readonly')

export async function excluirFerias(GrMatricula: string, within?: Transaction): Promise<void> {
  if (!within) return transaction(own => excluirFerias(GrMatricula, own))
  for (const { Id } of await LocalFerias.deleteWhere({ where: { GrMatricula } }, within)) {
    const own = { where: { LocalFeriasId: Id } }
    await LocalMensagemFerias.deleteWhere(own, within)
    for (const year of await LocalHistoricoFerias.deleteWhere(own, within))
      await LocalParcelaFerias.deleteWhere({ where: { LocalHistoricoFeriasId: year.Id } }, within)
  }
}
