import type { Wizard } from '../../../app/filing/wizard.ts'
import { AnexoItemRec } from '../../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { exact, list } from '../../../runtime/record.ts'
import {
  CertificadoDigital,
  CertificadoDigitalPasso1,
  CertificadoDigitalPasso2,
  CertificadoDigitalPasso3,
} from './contract.ts'
import kinds from './request-kinds.ts'

const RequerimentoCDIGTRec = exact(
  { RequerimentoCDIGT: PostGravaRequerimentoRequestRec, Anexos: list(AnexoItemRec) },
  { RequerimentoCDIGT: 'requerimentoCDIGT' },
)

export const wizard: Wizard<typeof RequerimentoCDIGTRec.fields> = {
  title: 'Certificado digital',
  kinds,
  record: RequerimentoCDIGTRec,
  request: draft => draft.RequerimentoCDIGT,
  start: CertificadoDigital,
  steps: [
    [CertificadoDigitalPasso1, 'Sua chefia'],
    [CertificadoDigitalPasso2, 'Tipo de certificado'],
    [CertificadoDigitalPasso3, 'Conferir e enviar'],
  ],
}
