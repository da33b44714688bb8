import * as contract from '../../../../src/areas/evaluation/leader/contract.ts'
import { matches } from '../../../../src/kit/search.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { unitsLedBy } from '../../../people/team.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'
import { type Cycle, findCycle, hasResult, mustBeIn, titleOf } from '../calendar.ts'
import { planIn } from '../goals.ts'
import { floatable, floating, floatingIn, indications, possiblePeers, servants } from '../raters.ts'
import { asCycle } from '../replies.ts'
import { ledWith, servantOf } from '../who.ts'
import { asColleague } from './replies.ts'

// Who takes part in a cycle besides those who work in the leader's units.

// Peers
const areOpen = (cycle: Cycle) => !hasResult(cycle)
answer(contract.CarregarPares, ({ IdPlanoTrabalho }, caller) => {
  const { servant, cycle, evaluation } = ledWith(caller, IdPlanoTrabalho)
  planIn(evaluation, IdPlanoTrabalho)
  const all = possiblePeers(servant, cycle.number).sort((one, other) =>
    nameOf(one.servant.person).localeCompare(nameOf(other.servant.person), 'pt-BR'),
  )
  return {
    Ciclo: asCycle(cycle),
    NomeServidor: nameOf(servant.person),
    ParesIndicados: all.filter(({ indicated }) => indicated).map(({ servant }) => asColleague(servant)),
    ParesNaoIndicados: all.filter(({ indicated }) => !indicated).map(({ servant }) => asColleague(servant)),
  }
})
for (const [operation, indicated] of [
  [contract.IndicarPares, true],
  [contract.ExcluirPar, false],
] as const)
  answer(operation, ({ IdPlanoTrabalho, Matriculas }, caller) => {
    const { servant, cycle } = ledWith(caller, IdPlanoTrabalho)
    if (!areOpen(cycle)) refuse(`Os pares do ${titleOf(cycle)} não mudam mais.`)
    if (!Matriculas.length) refuse('Escolha ao menos uma pessoa.')
    const possible = possiblePeers(servant, cycle.number).map(({ servant }) => servant.link.registration)
    if (!Matriculas.every(peer => possible.includes(peer)))
      refuse('Esta pessoa não pode ser par neste ciclo.')
    const owner = servant.link.registration
    together(() => {
      for (const { id, peer, cycle: own } of indications.of(owner))
        if (own === cycle.number && Matriculas.includes(peer)) indications.delete(id)
      for (const peer of new Set(Matriculas)) indications.add(owner, { cycle: cycle.number, peer, indicated })
    })
    return {}
  })

// Floating servants
const mustTakeIn = (cycle: Cycle) =>
  mustBeIn(cycle, 'METAS', 'Servidores volantes só entram e saem do ciclo enquanto as metas são combinadas.')
answer(contract.PesquisarVolantes, ({ IdCiclo, tamanho, pagina, ...by }, caller) => {
  const leader = servantOf(caller)
  const cycle = findCycle(leader.link, IdCiclo)
  const digits = (text: string) => text.replace(/\D/g, '')
  const found = floatable(leader, cycle.number)
    .filter(
      ({ person, link }) =>
        matches(nameOf(person), by.Nome) &&
        person.cpf.includes(digits(by.Cpf)) &&
        link.registration.includes(digits(by.Matricula)) &&
        matches(link.unit.acronym, by.SiglaUorg),
    )
    .sort((one, other) => nameOf(one.person).localeCompare(nameOf(other.person), 'pt-BR'))
  const size = Math.min(Math.max(Number(tamanho) || 20, 1), 100)
  const from = Math.max(Number(pagina) || 0, 0) * size
  const content = found.slice(from, from + size).map(asColleague)
  return {
    VolantesComPaginacao: {
      content,
      numberOfElements: content.length,
      totalElements: found.length,
      totalPages: Math.ceil(found.length / size),
    },
  }
})
answer(contract.IncluirVolantes, ({ IdCiclo, uorgChefe, Matriculas }, caller) => {
  const leader = servantOf(caller)
  const cycle = findCycle(leader.link, IdCiclo)
  mustTakeIn(cycle)
  if (!Matriculas.length) refuse('Selecionar ao menos um servidor!')
  const unit =
    unitsLedBy(leader.link).find(({ code }) => Number(code) === uorgChefe) ??
    refuse('Você não chefia esta unidade.')
  const open = floatable(leader, cycle.number)
  together(() => {
    for (const registration of new Set(Matriculas)) {
      const servant = servants.find(({ link }) => link.registration === registration)
      const floats = servant && floatingIn(servant, cycle.number)
      // Who is there already stays.
      if (floats?.leader === leader.link.registration && floats.unit === unit.code) continue
      if (!servant || !open.includes(servant))
        refuse('Alguém da lista já está neste ciclo, com você ou com outra chefia. Busque de novo.')
      floating.add(registration, { cycle: cycle.number, leader: leader.link.registration, unit: unit.code })
    }
  })
  return {}
})
answer(contract.RemoverVolante, ({ IdAvaliacao }, caller) => {
  const { servant, cycle } = ledWith(caller, IdAvaliacao)
  const floats =
    floatingIn(servant, cycle.number) ?? refuse('Esta pessoa não é servidora volante deste ciclo.')
  mustTakeIn(cycle)
  floating.delete(floats.id)
  return {}
})
