import { computed, ref } from 'vue'
import { FormatarCNPJ } from '../../../app/text/masks.ts'
import { digitsOf } from '../../../app/text/text.ts'
import { useDataAction } from '../../../runtime/server.ts'
import { BuscaOperadora } from '../contract.ts'
import type { Passo } from '../passo.ts'
import { planoPorExtenso } from '../rules.ts'

/** Five digits, a hyphen, and whatever follows. */
export const FormatarNumeroANS = (texto: string) => digitsOf(texto).replace(/^(\d{5})(?=\d)/, '$1-')
const isNumeroANS = (texto: string) => digitsOf(texto).length === 6
const isCnpj = (texto: string) => digitsOf(texto).length === 14

/** Finds who runs a plan by either of its numbers. Whatever belonged to another operator goes with it. */
export function useOperadora(passo: Passo) {
  const procurado = ref({ NumeroANS: '', Cnpj: '' })
  const busca = useDataAction(BuscaOperadora, {
    start: false,
    inputs: () => ({ ...procurado.value, NaoIntegradaANS: fora.value }),
    after({ Operadora: { NumeroANS, Cnpj, Nome } }) {
      // Who has gone on typing looks for another one.
      if (!procurado.value.NumeroANS && !procurado.value.Cnpj) return
      passo.set('OPEPLASAU', Nome)
      passo.set('QXNUMANSOPE', NumeroANS)
      passo.set('QXCNPJOPE', FormatarCNPJ(Cnpj))
    },
  })
  const procurar = (NumeroANS: string, Cnpj: string) => {
    procurado.value = { NumeroANS, Cnpj }
    return busca.refresh().catch(() => {})
  }
  const esquecer = () => passo.clear('OPEPLASAU', 'QXNUMANSOPE', 'QXCNPJOPE', 'QXNUMPLASAU', 'PLASACONT')

  const campo = (
    codigo: string,
    isInteiro: (texto: string) => boolean,
    procura: (texto: string) => unknown,
  ) =>
    computed({
      get: () => passo.get(codigo),
      set(texto) {
        if (texto === passo.get(codigo)) return
        esquecer()
        passo.set(codigo, texto)
        procurado.value = { NumeroANS: '', Cnpj: '' }
        if (isInteiro(texto)) procura(texto)
      },
    })
  const numeroANS = campo('QXNUMANSOPE', isNumeroANS, texto => procurar(texto, ''))
  const cnpj = campo('QXCNPJOPE', isCnpj, texto => procurar('', texto))
  const fora = computed({
    get: () => passo.get('QXINDINSTNAOANS') === 'SIM',
    set(isFora) {
      esquecer()
      procurado.value = { NumeroANS: '', Cnpj: '' }
      passo.set('QXINDINSTNAOANS', isFora ? 'SIM' : 'NÃO')
    },
  })

  const isProcurada = computed(() => Boolean(passo.get('OPEPLASAU')) && busca.fetched)
  const planos = computed(() => (isProcurada.value ? busca.outputs.Operadora.Planos : []))
  const plano = computed({
    get: () => passo.get('QXNUMPLASAU'),
    set(numero) {
      const escolhido = planos.value.find(({ Numero }) => Numero === numero)
      passo.set('QXNUMPLASAU', numero)
      passo.set('PLASACONT', escolhido ? planoPorExtenso(numero, escolhido.Nome) : '')
    },
  })
  const erroDe = (qual: 'NumeroANS' | 'Cnpj') => computed(() => (procurado.value[qual] ? busca.error : ''))

  return {
    numeroANS,
    cnpj,
    fora,
    plano,
    planos,
    nome: passo.text('OPEPLASAU'),
    erroANS: erroDe('NumeroANS'),
    erroCnpj: erroDe('Cnpj'),
    buscando: computed(() => busca.status === 'loading' && !passo.get('OPEPLASAU')),
    /** Where the search came to nothing, which says nothing of the number. */
    deNovo: computed(() =>
      busca.status === 'failed' && !busca.refused ? () => busca.refresh().catch(() => {}) : undefined,
    ),
    /** A request that goes on brings the operator, and not yet its plans. */
    retomar() {
      const [numero, cnpj] = [passo.get('QXNUMANSOPE'), passo.get('QXCNPJOPE')]
      if (isNumeroANS(numero)) return procurar(numero, '')
      if (isCnpj(cnpj)) return procurar('', cnpj)
    },
  }
}
