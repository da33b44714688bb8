import type { Ref } from 'vue'
import { formatDate, today } from '../../../app/text/formats.ts'
import { FormatarCNPJ, FormatarCPF, FormatarValorMonetario } from '../../../app/text/masks.ts'
import type { Dependente } from '../joining.ts'
import type { Passo } from '../passo.ts'
import type { GetBeneficioSaudeSuplementarResponseRec } from '../records.ts'
import { continua, emMetadados, mudancas } from '../rules.ts'

const emTexto = (valor: number) => FormatarValorMonetario(valor.toFixed(2))

/** Begins a new request with what holds today: who changes one thing leaves the others as they are. */
export function preencher(
  passo: Passo,
  pessoas: Ref<Dependente[]>,
  beneficio: GetBeneficioSaudeSuplementarResponseRec,
  mudanca: string,
) {
  const { DadosPlanoAtual: plano } = beneficio
  const isMudanca = continua(beneficio)
  passo.set('QXTPSOLPLASAU', isMudanca ? 'Alteração' : 'Adesão')
  passo.set('QXDTINIPLASAU', formatDate(today()))
  passo.set('QXINDINSTNAOANS', plano.NaoIntegradaANS ? 'SIM' : 'NÃO')
  if (!isMudanca) return
  const ditos = {
    ...emMetadados(plano),
    QXTPALTPLASAU: mudanca in mudancas ? mudancas[mudanca as keyof typeof mudancas].titulo : '',
    QXNUMANSOPE: plano.NumeroANS,
    QXCNPJOPE: FormatarCNPJ(plano.Cnpj),
    QXNUMPLASAU: plano.PlanoNumeroANS,
    QXVLMENTIT: emTexto(beneficio.MensalidadeTitular),
  }
  passo.kind = plano.Modalidade
  for (const [codigo, valor] of Object.entries(ditos)) passo.set(codigo, valor)
  pessoas.value = beneficio.Dependentes.map(({ Cpf, Nome, Parentesco, DataNascimento, Mensalidade }) => ({
    Nome,
    Cpf: FormatarCPF(Cpf),
    Parentesco,
    Nascimento: DataNascimento,
    Mensalidade: emTexto(Mensalidade),
  }))
}
