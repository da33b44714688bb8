import { withLoad } from '../../../app/filing/contract.ts'
import { AnexoItemRec } from '../../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { list, Text } from '../../../runtime/record.ts'

// A dependant's registration that the administration has sent back.

const rascunho = {
  RequerimentoRascunhoCDEPE: PostGravaRequerimentoRequestRec,
  AnexosRascunho: list(AnexoItemRec),
}

export const CorrecaoCDEPEpasso1 = screen('Licenca.CorrecaoCDEPEpasso1', { CodigoRequerimentoInput: Text })
export const GetDados = CorrecaoCDEPEpasso1.dataAction('GetDados', {
  ...reply,
  ...rascunho,
})

export const CorrecaoCDEPEpasso2 = withLoad(screen('Licenca.CorrecaoCDEPEpasso2', {}), 'GetDados', {
  ...rascunho,
  RequerimentoRascunhoCDEPE: own(PostGravaRequerimentoRequestRec),
})
export const CorrecaoCEDEPEpasso3 = withLoad(screen('Licenca.CorrecaoCEDEPEpasso3', {}), 'GetDados', rascunho)
