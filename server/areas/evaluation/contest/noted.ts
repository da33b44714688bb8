import { formatDate, formatMonth } from '../../../../src/app/text/formats.ts'
import { GetAvaliacaoParcial, GetDados } from '../../../../src/areas/evaluation/contest/contract.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { hasResult, monthsOf } from '../calendar.ts'
import { evaluationOf, findGoal } from '../evaluations.ts'
import { asPercent } from '../factors.ts'
import { resultOf } from '../result.ts'
import { subjectOf } from '../who.ts'

// What was written while a cycle went on. It reads alike for all sample people.

answer(GetDados, ({ IdCiclo, IdAvaliacao, Id }, caller) => {
  const { servant, cycle } = subjectOf(caller, IdCiclo, IdAvaliacao)
  const goal = findGoal(evaluationOf(servant, cycle), Number(Id))
  const [, second, third] = monthsOf(cycle)
  const Mensagens = [
    {
      Remetente: nameOf(servant.person),
      Mensagem: 'A primeira parte está pronta.',
      DataMensagem: formatDate(`${second}-12`),
    },
    {
      Remetente: goal.by,
      Mensagem: 'Recebi e conferi. Para o fim do ciclo, falta só o relatório.',
      DataMensagem: formatDate(`${second}-15`),
    },
    {
      Remetente: nameOf(servant.person),
      Mensagem: 'O relatório foi entregue hoje.',
      DataMensagem: formatDate(`${third}-20`),
    },
  ]
  return { Descricao: goal.text, Response: { Id, Mensagens: hasResult(cycle) ? Mensagens : [] } }
})

answer(GetAvaliacaoParcial, ({ IdCiclo, IdAvaliacao, Id }, caller) => {
  const { servant, cycle } = subjectOf(caller, IdCiclo, IdAvaliacao)
  const line =
    resultOf(servant, cycle)
      .factorsBy('CHEFIA')
      .find(({ factor }) => factor.id === Number(Id)) ?? refuse('Este fator não existe.')
  const alcance = asPercent(line.stars ?? 0)
  return {
    Descricao: line.factor.name,
    Response: hasResult(cycle)
      ? monthsOf(cycle).map(month => ({
          Periodo: formatMonth(month),
          Alcance: alcance,
          ConformeEsperado: alcance >= asPercent(3),
          Justificativa: 'Entregas acompanhadas em reunião com a chefia.',
        }))
      : [],
  }
})
