import { CorRacaRec } from '../../records/people/first-steps.ts'
import { ConsultaCpfVantorRec } from '../../records/people/taxpayer.ts'
import { action, own, reply, screen } from '../../runtime/contract.ts'
import { list, Text } from '../../runtime/record.ts'

/** Who somebody is, by CPF. */
export const ConsultaCPFVantor = action(
  'ConsultaCPFVantor',
  { CPF: Text, TokenJWT: Text },
  { ...reply, Response: ConsultaCpfVantorRec },
)

const AtualizarRacaCor = screen('MainFlow.AtualizarRacaCor', {})
export const GetDadosRacaCor = AtualizarRacaCor.dataAction('getDados', {
  CorRacaList: list(CorRacaRec),
  /** What the person has declared so far. */
  CorRaca: own(CorRacaRec),
})
export const GravarRacaCor = AtualizarRacaCor.serverAction('GravarRacaCor', { CorRaca: CorRacaRec }, reply)
