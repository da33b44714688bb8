import { computed, type Ref, ref, watch } from 'vue'
import { telefoneDe } from '../../app/people/phone.ts'
import type { TelefoneRec } from '../../records/people/contact.ts'
import { EnderecoRec, EstadoRec, MunicipioRec } from '../../records/requests/places.ts'
import type { Pedido } from './step.ts'

// Fields that work with records, where the request holds plain texts.

export const estadoEm = (passo: Pedido, codigo: string): Ref<EstadoRec> =>
  computed({
    get: () => EstadoRec({ Sigla: passo.get(codigo) }),
    set: ({ Sigla }) => passo.set(codigo, Sigla),
  })
export const municipioEm = (passo: Pedido, codigo: string) =>
  computed({
    get: () => MunicipioRec({ Descricao: passo.get(codigo) }),
    set: ({ Descricao }) => passo.set(codigo, Descricao),
  })
export const telefoneEm = (passo: Pedido, codigo: string): Ref<TelefoneRec> =>
  computed({
    get: () => telefoneDe(passo.get(codigo)),
    set: ({ Formatado }) => passo.set(codigo, Formatado),
  })

/** The address, which its form changes in place. */
export function enderecoEm(passo: Pedido) {
  const ler = () =>
    EnderecoRec({
      Cep: passo.get('QXCEP'),
      TipoLogradouro: { Codigo: passo.get('QXTIPOLOGCOD'), Descricao: passo.get('QXTIPOLOG') },
      Logradouro: passo.get('QXLOGRADOURO'),
      Numero: passo.get('QXNUMERO'),
      Complemento: passo.get('QXCOMPLEMENTO'),
      Bairro: passo.get('QXBAIRRO'),
      Estado: EstadoRec({ Sigla: passo.get('QXUF') }),
      Municipio: MunicipioRec({ Descricao: passo.get('QXMUNICIPIO') }),
    })
  const textos = (endereco: EnderecoRec) => ({
    QXCEP: endereco.Cep,
    QXTIPOLOGCOD: endereco.TipoLogradouro.Codigo,
    QXTIPOLOG: endereco.TipoLogradouro.Descricao,
    QXLOGRADOURO: endereco.Logradouro,
    QXNUMERO: endereco.Numero,
    QXCOMPLEMENTO: endereco.Complemento,
    QXBAIRRO: endereco.Bairro,
    QXUF: endereco.Estado.Sigla,
    QXMUNICIPIO: endereco.Municipio.Descricao,
  })
  const endereco = ref(ler())
  /** One change may stand under several codes, and in between the request says neither. */
  let escrevendo = false
  watch(
    endereco,
    typed => {
      escrevendo = true
      for (const [codigo, texto] of Object.entries(textos(typed)))
        if (passo.get(codigo) !== texto) passo.set(codigo, texto)
      escrevendo = false
    },
    { deep: true, flush: 'sync' },
  )
  // A load brings another one, and so does giving up what was typed.
  watch(
    () => JSON.stringify(textos(ler())),
    said => {
      if (!escrevendo && said !== JSON.stringify(textos(endereco.value))) endereco.value = ler()
    },
    { flush: 'sync' },
  )
  return endereco
}
