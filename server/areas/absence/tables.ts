import kinds from '../../../src/areas/absence/request-kinds.ts'

type Mnemonico = keyof typeof kinds
const dias: Record<Mnemonico, number> = {
  LICAS: 8,
  LIFAL: 8,
  QXLIJURIEOUT: 0,
  QXLIDOASAN: 1,
  QXLIALIRECELE: 2,
}
/** The absences that can be reported, and the days that each gives; 0 where they are what they are. */
export const tiposDeAfastamento = Object.entries(dias).map(([Mnemonico, DiasAfastamento], at) => ({
  Id: at + 1,
  Nome: kinds[Mnemonico as Mnemonico].name,
  DiasAfastamento,
  Mnemonico,
}))

const nascimento = { MnemonicoAnexo: 'CENAS', DescricaoAnexo: 'Certidão de nascimento' }
const casamento = { MnemonicoAnexo: 'CECAS', DescricaoAnexo: 'Certidão de casamento ou união estável' }
const guarda = { MnemonicoAnexo: 'QXTERGUA', DescricaoAnexo: 'Termo de guarda ou tutela' }
/** Whose death gives leave, and the document that proves the kinship. */
export const vinculosFamiliares = [
  { NomeDoVinculo: 'Cônjuge ou companheiro(a)', ...casamento },
  { NomeDoVinculo: 'Mãe ou pai', ...nascimento },
  { NomeDoVinculo: 'Madrasta ou padrasto', ...casamento },
  { NomeDoVinculo: 'Filho(a) ou enteado(a)', ...nascimento },
  { NomeDoVinculo: 'Menor sob guarda ou tutela', ...guarda },
  { NomeDoVinculo: 'Irmão ou irmã', ...nascimento },
].map((vinculo, at) => ({ Id: at + 1, ...vinculo }))
