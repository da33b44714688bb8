import type { RegistroFrequenciaRec, SinalizacoItemRec } from './records.ts'

// The flags of a day: "FDS" weekend, "FRD" holiday, "FER" vacation, "AFA" absence; and what became of a request to work on
// it all the same: "SOL" asked, "AUT" granted, "IND" refused.

const has = (sinalizacoes: SinalizacoItemRec[], ...tipos: string[]) =>
  sinalizacoes.some(({ Tipo }) => tipos.includes(Tipo))

/** Whether the servant may work on this non-working day. */
export const GetExisteAutorizacaoDNU = (sinalizacoes: SinalizacoItemRec[]) => has(sinalizacoes, 'AUT')

/** Whether nobody may register hours on a day. */
export const semExpediente = ({
  confirmarDiaNaoUtil,
  sinalizacoes,
}: Pick<RegistroFrequenciaRec, 'confirmarDiaNaoUtil' | 'sinalizacoes'>) =>
  confirmarDiaNaoUtil && !GetExisteAutorizacaoDNU(sinalizacoes)

/** Whether they may ask for it: not on vacation or leave, nor twice. */
export const podePedirAutorizacao = (sinalizacoes: SinalizacoItemRec[]) =>
  has(sinalizacoes, 'FDS', 'FRD') && !has(sinalizacoes, 'AUT', 'SOL')
