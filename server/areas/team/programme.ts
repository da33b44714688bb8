import * as contract from '../../../src/areas/team/programme/contract.ts'
import { GetDadosAlterarPGestao } from '../../../src/areas/team/validation/contract.ts'
import { nameOf } from '../../people/cadastro.ts'
import { modalities, participate, participationOf, programmeTypes } from '../../people/programme.ts'
import { inView, teamOf } from '../../people/team.ts'
import { answer, answerAction, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { together } from '../../runtime/store.ts'
import { inGroups } from './members.ts'

for (const operation of [contract.GetPrograma, contract.GetProgramaDeUmTipo, GetDadosAlterarPGestao])
  answer(operation, (_, caller) => {
    const { unit, team } = inView(caller)
    return {
      ...inGroups(team),
      TiposProgramaGestao: programmeTypes,
      Totalizadores: programmeTypes.map(({ CodigoTipoModalidadePgd, NomeTipoModalidadePgd }) => ({
        CodigoTipoModalidadePgd,
        NomeTipoModalidadePgd,
        Quantidade: team.filter(({ link }) => participationOf(link)?.modality === CodigoTipoModalidadePgd)
          .length,
      })),
      DataAtualizacao: today(),
      CodigoUorg: unit?.code,
      SiglaUorg: unit?.acronym,
    }
  })

/** The modality that an answer stands for; 0 for who doesn't take part. */
export function modalityOf(name: string, indicator: string, code: number) {
  if (indicator === 'N') return 0
  if (indicator !== 'S') return refuse(`Diga se ${name} participa do programa.`)
  return modalities[code] ? code : refuse(`Escolha a modalidade de ${name}.`)
}

// Who makes the change is whoever has the session, whatever CPF comes along.
answerAction(contract.PostManterPorMatriculasProgramaGestao, ({ Request }, caller) => {
  const team = teamOf(caller)
  const changes = Request.ListaServidoresProgramaGestao.map(
    ({ Matricula, IndicadorProgramaGestao, CodigoTipoProgramaGestao }) => {
      const { person, link } =
        team.find(({ link }) => Number(link.registration) === Matricula) ??
        refuse('Alguém da lista não faz parte da sua equipe.')
      return { link, modality: modalityOf(nameOf(person), IndicadorProgramaGestao, CodigoTipoProgramaGestao) }
    },
  )
  if (!changes.length) refuse('Marque ao menos uma pessoa.')
  together(() => {
    for (const { link, modality } of changes) participate(link, modality)
  })
  return {}
})
