import { CircleDollarSign, CircleUserRound } from '@lucide/vue'

/** What always stands on a former servant's home. */
export const formerServices = [{ NomeTela: 'MeuPerfilExServidor', Nome: 'Meu perfil', icon: CircleUserRound }]
export const formerRequests = [
  { NomeTela: 'MoradiaHomeExServidor', Nome: 'Auxílio-moradia', icon: CircleDollarSign },
]
