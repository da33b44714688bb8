import * as contract from '../../../src/areas/functional/data/contract.ts'
import * as former from '../../../src/areas/functional/data/former/contract.ts'
import { asFunctionItem, functionalOf, functionsOf, postDetail, postsOf } from '../../people/functional.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { historyOf } from './history.ts'

const find = <T extends { Id: number }>(list: T[], Id: number): T =>
  list.find(item => item.Id === Id) ?? refuse('Não encontramos este registro no vínculo em uso.')

for (const operation of [
  contract.CarregarCargoEmprego,
  contract.CarregarFuncao,
  contract.CarregarInformacoesBasicas,
  contract.CarregarUnidadeGestaoPessoas,
  contract.CarregarUnidadePagadora,
  contract.CarregarOrgaoOrigemRequisitante,
  contract.CarregarContaPagamento,
  contract.CarregarCarteiraTrabalho,
  contract.CarregarFgts,
  contract.CarregarFormacaoTitulacao,
  contract.CarregarValeAlimentacaoRefeicao,
  contract.CarregarSituacaoProgramaGestao,
  former.CarregarCargoEmpregoExServidor,
  former.CarregarFuncaoExServidor,
  former.CarregarInformacoesBasicasExServidor,
  former.CarregarUnidadeGestaoPessoasExServidor,
])
  answer(operation, (_, caller) => ({ DadosFuncionaisFetch: functionalOf(caller.person, caller.link!) }))

for (const operation of [contract.CarregarProvimentoCargo, former.CarregarProvimentoCargoExServidor])
  answer(operation, ({ Id }, caller) => {
    const Provimento = find(postsOf(caller.link!), Id)
    return { Response: { Provimento, ...postDetail(caller.link!, Provimento) } }
  })

for (const operation of [contract.CarregarProvimentoFuncao, former.CarregarProvimentoFuncaoExServidor])
  answer(operation, ({ Id }, caller) => {
    const held = functionsOf(caller.link!).find(({ id }) => id === Id)
    if (!held) return refuse('Não encontramos esta função no vínculo em uso.')
    return {
      Response: {
        Provimento: asFunctionItem(held),
        DiplomaLegal: held.act,
        DataPublicacao: held.start,
        OpcoesRemuneracao: held.option
          ? [{ Descricao: held.option, DataInicio: held.start, DataFim: held.end }]
          : [],
      },
    }
  })

for (const operation of [contract.CarregarTempoServico, former.CarregarTempoServicoExServidor])
  answer(operation, ({ Id }, caller) => {
    const { days, ...Periodo } = find(historyOf(caller.link!).earlier, Id)
    return {
      Response: {
        Periodo,
        Dias: days,
        Finalidade: 'Aposentadoria e disponibilidade',
        DiplomaLegal: 'Certidão de tempo de contribuição',
      },
    }
  })
answer(contract.CarregarLicencaIncentivada, ({ Id }, caller) => ({
  Response: find(historyOf(caller.link!).dossier.LicencasIncentivadas, Id),
}))
answer(contract.CarregarReducaoJornada, ({ Id }, caller) => ({
  Response: find(historyOf(caller.link!).dossier.ReducoesJornada, Id),
}))

for (const operation of [contract.CarregarDossie, former.CarregarDossieExServidor])
  answer(operation, (_, caller) => ({ Response: historyOf(caller.link!).dossier }))
