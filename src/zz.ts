import { VinculoRec } from './records/people/links.ts'
import { MesAnoRec } from './records/requests/lookups.ts'

console.log(VinculoRec, MesAnoRec)
