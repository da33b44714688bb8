import { reply, screen } from '../../../runtime/contract.ts'
import { DateTime, exact, list, Text } from '../../../runtime/record.ts'

/** All devices that anybody has authorised, for the support staff. */
export const ListaDispositivosTEMP = screen('AutorizacaoDispositivo.ListaDispositivosTEMP', {})
export const DispositivosAutorizadosFetch = ListaDispositivosTEMP.dataAction(
  'DispositivosAutorizadosFetch',
  {
    ...reply,
    Dispositivos: list(
      exact({ CPF: Text, Nome: Text, DispositivoUUID: Text, Dispositivo: Text, Data: DateTime }),
    ),
  },
  { version: 'ZakTMJoVP8uyort3QE_NlQ' },
)
export const ExcluirDispositivo = ListaDispositivosTEMP.serverAction(
  'ExcluirDispositivo',
  { CPF: Text, DispositivoUUID: Text },
  reply,
  'JS3iHB30GXe9RAM7rmBSwg',
)
export const LimparTabelaAutorizacaoDispositoTEMP = ListaDispositivosTEMP.serverAction(
  'LimparTabelaAutorizacaoDispositoTEMP',
  {},
  {},
  'DzsHzPLB9Ck83ncprphYOQ',
)
