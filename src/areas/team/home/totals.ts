import { client } from '../../../app/client.ts'
import { useStored } from '../../../app/offline/stored.ts'
import { today } from '../../../app/text/formats.ts'
import { LocalGestorTotalizadores } from '../../../records/local/leader.ts'
import { transaction } from '../../../runtime/database.ts'
import { now } from '../../../runtime/record.ts'
import { TotalizadoresRestRec } from '../records.ts'
import { GetDadosEquipe } from './contract.ts'

type Chave = { CodUorg: string; OcultarUorgsFilhas: boolean }

/** Where the team in view is today. The device keeps it for that unit alone, and shows it at once and without a network. */
export const useTotais = () =>
  useStored(GetDadosEquipe, {
    key: (): Chave => ({ CodUorg: client.CodUorgLider, OcultarUorgsFilhas: client.OcultarUorgsFilhas }),
    // Where nothing says on which day the people were counted, they were so as the totals came.
    value: ({ Totalizadores, DataCarga }) => ({ Totalizadores, DataCarga: DataCarga || today() }),
    // Who is where changes every day.
    renew: true,
    async read(GrMatricula, chave) {
      const [linha] = await LocalGestorTotalizadores.query({ where: { GrMatricula, ...chave }, limit: 50 })
      return linha && { Totalizadores: TotalizadoresRestRec(linha), DataCarga: linha.DataCarga }
    },
    write: ({ Totalizadores, DataCarga }, GrMatricula, chave) =>
      transaction(async within => {
        const propria = { GrMatricula, ...chave }
        await LocalGestorTotalizadores.deleteWhere({ where: propria }, within)
        await LocalGestorTotalizadores.insert(
          { ...Totalizadores, ...propria, DataCarga, LastSync: now() },
          within,
        )
      }),
  })
