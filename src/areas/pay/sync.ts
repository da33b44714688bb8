import { renewCopy } from '../../app/offline/renew.ts'
import type { SyncUnits } from '../../app/offline/synchronisation.ts'
import { CarregarDetalhe } from './contract.ts'
import { keepPayslips, readPayslips } from './stored-payslips.ts'

/** The months, and the newest payslip with them: the home shows it at once. */
export default {
  Contracheques: renewCopy(CarregarDetalhe, {
    value: outputs => outputs,
    read: async GrMatricula => {
      const { Referencias } = await readPayslips(GrMatricula)
      return GrMatricula ? CarregarDetalhe.outputs({ Referencias }) : undefined
    },
    write: keepPayslips,
  }),
} satisfies SyncUnits
