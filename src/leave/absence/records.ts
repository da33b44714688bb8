import { RequerimentoEmPreenchimentoRec } from '../../app/requests/step.ts'
