import { Banknote, Bus, CircleDollarSign } from '@lucide/vue'
import { userKind } from '../../app/catalogue/home.ts'

const requests = [
  { NomeTela: 'SolicitarAuxilio', Nome: 'Auxílio-transporte', icon: Bus, forActive: true },
  { NomeTela: 'DadosBancariosCheckRascunho', Nome: 'Dados bancários', icon: Banknote },
  { NomeTela: 'MoradiaHome', Nome: 'Auxílio-moradia', icon: CircleDollarSign, forActive: true },
]
/** What always stands on a servant's home, however they arrange it; some of it only while they are in office. */
export const fixedRequests = () => requests.filter(({ forActive }) => !forActive || userKind() === 'servidor')
