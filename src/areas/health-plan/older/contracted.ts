import { DependenteRec } from '../../../app/filing/dependants.ts'
import { FormatarCPF, FormatarValorMonetario } from '../../../app/text/masks.ts'
import { PARTICULAR } from '../month.ts'
import type { GetBeneficioSaudeSuplementarResponseRec } from '../records.ts'
import { planoPorExtenso } from '../rules.ts'
import { GetListarPlanoSaudeEAssistidosRestResponseRec } from './records.ts'
import { SERVICO_PROPRIO } from './ways-in.ts'

const emTexto = (valor: number) => FormatarValorMonetario(valor.toFixed(2))

/** The plan that the person has, as the older form names it. */
export const planoContratado = ({
  DadosPlanoAtual: plano,
  MensalidadeTitular,
  Dependentes,
}: GetBeneficioSaudeSuplementarResponseRec) =>
  GetListarPlanoSaudeEAssistidosRestResponseRec({
    Operadora: plano.NomeInstituicaoRessarc,
    Plano: planoPorExtenso(plano.PlanoNumeroANS, plano.PlanoNome),
    Mensalidade: emTexto(MensalidadeTitular),
    FormaAdesao:
      plano.Modalidade === PARTICULAR ? 1 : plano.NomeInstituicaoRessarc === SERVICO_PROPRIO ? 2 : 3,
    Assistidos: Dependentes.map(({ Cpf, Nome, Parentesco, DataNascimento, Mensalidade }, at) =>
      DependenteRec({
        Numero: String(at + 1),
        CPF: FormatarCPF(Cpf),
        Nome,
        Parentesco,
        DataNascimento,
        ValorMensalidade: emTexto(Mensalidade),
      }),
    ),
  })
