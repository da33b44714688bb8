import { wizardDe } from '../reimbursement/wizard.ts'
import * as contract from './contract.ts'

export const ressarcimento = wizardDe(contract.ressarcimento, 'RCMEX', contract.MoradiaHomeExServidor)
