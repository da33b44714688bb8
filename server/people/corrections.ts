import * as contract from '../../src/app/people/other-data/contract.ts'
import {
  CORRECAO,
  campos,
  camposDoServidor,
  NASCIMENTO,
  type NomeDoCampo,
  proposto,
  tituloDe,
} from '../../src/app/people/other-data/fields.ts'
import { problemasDoCampo } from '../../src/app/people/other-data/problems.ts'
import { formatDate } from '../../src/app/text/formats.ts'
import { typedDate } from '../../src/app/text/validation.ts'
import { getValorItem } from '../../src/records/requests/metadata.ts'
import {
  ListaMetadadoRestDTOItemRec,
  MetadadoValorRestDTOItemRec,
} from '../../src/records/requests/request.ts'
import { asDraft, linkIn, type Request, requestsOf, rulesFor } from '../filing/store.ts'
import { answer, refuse } from '../runtime/answer.ts'
import { cadastroOf, changeCadastro, nameOf } from './cadastro.ts'
import { everybody, holderOf } from './colleagues.ts'
import { choiceOf, degrees, disabilities, listOf, maritalStatuses, schooling } from './domains.ts'
import { changeLink, linkFactsOf } from './link-facts.ts'
import { moveTo } from './moving.ts'
import { type Link, type Person, units } from './people.ts'

export const managerNamed = (registration: string) => {
  const holder = holderOf(registration)
  return holder ? `${nameOf(holder.person)} (${holder.link.unit.acronym})` : ''
}

/** What the record holds, under the codes by which a correction names it. */
function valuesOf(person: Person, link: Link): Record<string, string> {
  const facts = cadastroOf(person)
  const { since, unit, manager } = linkFactsOf(link)
  return {
    QXCCNOMSOC: facts.NomeSocial,
    QXCCNOMPAI: facts.NomePai,
    QXCCESTCIV: facts.EstadoCivil.Codigo,
    QXCCESTCIVN: facts.EstadoCivil.Descricao,
    QXCCUNIEST: facts.UniaoEstavel,
    QXCCDEF: facts.DeficienciaFisica.Codigo ? 'Sim' : 'Não',
    QXCCDEFTIP: facts.DeficienciaFisica.Codigo,
    QXCCDEFTIPN: facts.DeficienciaFisica.Descricao,
    QXCCESC: facts.Escolaridade.Codigo,
    QXCCESCN: facts.Escolaridade.Descricao,
    QXCCTIT: facts.Titulacao.Codigo,
    QXCCTITN: facts.Titulacao.Descricao,
    QXCCDTING: formatDate(since),
    [NASCIMENTO]: formatDate(facts.DataNascimento),
    QXCCCHE: manager,
    QXCCCHEN: managerNamed(manager),
    QXCCUNI: unit,
    QXCCUNIN: units.find(({ code }) => code === unit)?.name ?? '',
  }
}

/** The correction that counts under a link: one under analysis before one that came back, and both before a draft. */
export const openCorrection = (person: Person, link: Link) => {
  const own = requestsOf(person).filter(
    ({ kind, link: under }) => kind === CORRECAO && under === link.registration,
  )
  return ['EM_ANALISE', 'DEVOLVIDO', 'RASCUNHO']
    .map(state => own.find(request => request.state === state))
    .find(Boolean)
}

const proposed = ({ metadata }: Request) => {
  const value = (code: string) => getValorItem(metadata, code)
  const fields = (Object.keys(campos) as NomeDoCampo[]).filter(name => proposto(name, value))
  return { value, fields }
}
/** What belongs to each link; all else is the person's, whatever link it is corrected under. */
const OF_A_LINK: NomeDoCampo[] = ['dataIngresso', 'chefia', 'unidadeAtuacao', 'solicitacaoExtra']
/** The person's fields that are under analysis elsewhere, and in which request. */
export const waitingElsewhere = (person: Person, { registration }: Link) =>
  requestsOf(person)
    .filter(({ kind, state, link }) => kind === CORRECAO && state === 'EM_ANALISE' && link !== registration)
    .flatMap(request => proposed(request).fields.map(name => ({ name, id: request.id })))
    .filter(({ name }) => !OF_A_LINK.includes(name))

for (const operation of [contract.CarregarServidor, contract.CarregarPensionista])
  answer(operation, (_, { person, link }) => {
    if (!link) return refuse('Este serviço é para quem tem vínculo com o serviço público.')
    const DadosAtuais = Object.entries(valuesOf(person, link)).map(([Codigo, Valor]) =>
      ListaMetadadoRestDTOItemRec({
        Codigo,
        MetadadoValorRestDTO: [MetadadoValorRestDTOItemRec({ Valor })],
      }),
    )
    return {
      ...asDraft(openCorrection(person, link)),
      DadosAtuais,
      EmAnaliseEmOutroVinculo: waitingElsewhere(person, link).map(({ name }) => name),
    }
  })

/** Whether the administration is looking at what somebody has said on a field. */
export const isUnderCorrection = (person: Person, name: NomeDoCampo) =>
  requestsOf(person).some(
    request =>
      request.kind === CORRECAO && request.state === 'EM_ANALISE' && proposed(request).fields.includes(name),
  )

rulesFor([CORRECAO], {
  filed(request, person) {
    const link = linkIn(request)!
    if (openCorrection(person, link)?.state === 'EM_ANALISE')
      refuse('Você já tem uma correção em análise. Aguarde a resposta para pedir outra.')
    const { fields } = proposed(request)
    if (!fields.length) refuse('Escolha ao menos um dado para corrigir.')
    const open = camposDoServidor(link.status === 'Aposentado')
    const closed = fields.find(name => !open.includes(name))
    if (closed) refuse(`${tituloDe(closed)}: só para quem está em atividade.`)
    const twice = waitingElsewhere(person, link).find(({ name }) => fields.includes(name))
    if (twice)
      refuse(
        `${tituloDe(twice.name)}: já está em análise na solicitação nº ${twice.id}, do seu outro vínculo. Desfaça aqui esta correção para enviar as outras.`,
      )
    const current = valuesOf(person, link)
    for (const name of fields) {
      const documents = request.attachments
        .filter(({ type }) => type === campos[name].documento.TipoDocumento)
        .map(({ document }) => String(document))
      const [problem] = Object.values(
        problemasDoCampo(name, request.metadata, code => current[code] ?? '', documents),
      )
      if (problem) refuse(`${tituloDe(name)}: ${problem}`)
    }
  },
  granted(request, person) {
    const { value, fields } = proposed(request)
    const link = linkIn(request)!
    const grant: Partial<Record<NomeDoCampo, () => void>> = {
      nomeSocial: () => changeCadastro(person, { NomeSocial: value('QXCCNOMSOC') }),
      nomePai: () => changeCadastro(person, { NomePai: value('QXCCNOMPAI') }),
      estadoCivil: () =>
        changeCadastro(person, {
          EstadoCivil: choiceOf(maritalStatuses, value('QXCCESTCIV')),
          UniaoEstavel: value('QXCCUNIEST'),
        }),
      deficiencia: () =>
        changeCadastro(person, { DeficienciaFisica: choiceOf(disabilities, value('QXCCDEFTIP')) }),
      escolaridade: () => changeCadastro(person, { Escolaridade: choiceOf(schooling, value('QXCCESC')) }),
      titulacao: () => changeCadastro(person, { Titulacao: choiceOf(degrees, value('QXCCTIT')) }),
      dataIngresso: () => changeLink(link, { since: typedDate(value('QXCCDTING')) }),
      chefia: () => changeLink(link, { manager: value('QXCCCHE') }),
      unidadeAtuacao: () => moveTo(value('QXCCUNI'), { person, link }, person.cpf),
    }
    for (const name of fields) grant[name]?.()
  },
})

const itemsOf = (domain: Record<string, string>) => listOf(domain).map(([Id, Nome]) => ({ Id, Nome }))
answer(contract.CarregarDominioEstadoCivil, () => ({ Response: itemsOf(maritalStatuses) }))
answer(contract.CarregarDominioEscolaridade, () => ({ Response: itemsOf(schooling) }))
answer(contract.CarregarDominioDeficienciaFisica, () => ({
  Response: listOf(disabilities).map(([ChaveBelmar, Nome]) => ({ ChaveBelmar, Nome })),
}))
answer(contract.CarregarDominioTitulacao, () => ({
  Response: listOf(degrees).map(([CodigoBelmar, Nome]) => ({ CodigoBelmar, Nome })),
}))

const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .trim()
/** Nobody lists everybody: a few letters are needed. */
function wanted(text: string) {
  const words = plain(text)
  if (words.length < 3) refuse('Escreva ao menos 3 letras ou números.')
  return words
}
answer(contract.BuscarChefia, ({ TipoConsulta, TextoBusca }, { person }) => {
  const text = wanted(TextoBusca)
  const digits = text.replace(/\D/g, '')
  return {
    Response: everybody
      .filter(({ cpf, name }) =>
        TipoConsulta === 'CPF' ? digits.length === 11 && cpf === digits : plain(name).includes(text),
      )
      .filter(({ cpf }) => cpf !== person.cpf)
      .flatMap(({ links }) =>
        links
          .filter(({ status }) => status === 'Ativo')
          .map(({ registration }) => ({
            Codigo: registration,
            Descricao: managerNamed(registration),
          })),
      ),
  }
})
answer(contract.BuscarUnidade, ({ TipoConsulta, TextoBusca }) => {
  const text = wanted(TextoBusca)
  return {
    Response: units
      .filter(({ code, acronym, name }) =>
        TipoConsulta === 'Código' ? code.includes(text) : plain(`${acronym} ${name}`).includes(text),
      )
      .map(({ code, name }) => ({ Codigo: code, Descricao: name })),
  }
})
