import { readFileSync } from 'node:fs'
import * as cards from '../../../src/areas/functional/cards/contract.ts'
import {
  CarteiraFuncionalRestRec,
  GetCarteiraEspecialRestResponseRec,
} from '../../../src/records/people/id-cards.ts'
import { offer, permit } from '../../frame/permissions.ts'
import { type Cadastro, cadastroOf, nameOf } from '../../people/cadastro.ts'
import { isAuthorised, mustBeAuthorised } from '../../people/devices.ts'
import { functionsOf } from '../../people/functional.ts'
import { hasLeft } from '../../people/last-day.ts'
import { linkFactsOf } from '../../people/link-facts.ts'
import { byName, type Link, type Person } from '../../people/people.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { collection, seed, together } from '../../runtime/store.ts'
import { qrCodeFor } from './qr-codes.ts'

const identity = ({ documentoIdentificacao: { numero, orgao, uf } }: Cadastro) =>
  `${numero} ${orgao}/${uf.Sigla}`
/** Careers with a council of their own show it on the card. */
const further: Record<string, { Nome: string; Valor: string }[]> = {
  '262712098341': [
    { Nome: 'Titulação', Valor: 'Doutorado em Estatística' },
    { Nome: 'Conselho profissional', Valor: 'Conselho de Estatística, nº 4.182' },
    { Nome: 'Regime de trabalho', Valor: '20 horas semanais' },
  ],
}
function cardOf(person: Person, link: Link) {
  const facts = cadastroOf(person)
  return {
    Nome: nameOf(person),
    Cpf: person.cpf,
    Matricula: link.registration.slice(5),
    Cargo: link.post,
    Funcao: functionsOf(link).find(({ end }) => !end)?.role.Denominacao,
    Orgao: link.agency.name,
    Situacao: link.status,
    DataNascimento: facts.DataNascimento,
    DataIngresso: linkFactsOf(link).since,
    DocumentoIdentificacao: identity(facts),
    Filiacao: [facts.NomeMae, facts.NomePai].filter(Boolean),
    DadosComplementares: further[link.registration] ?? [],
  }
}

for (const operation of [cards.CarregarAutorizacao, cards.CarregarAutorizacaoEspecial])
  answer(operation, (_, caller) => ({ DeviceAutorizado: isAuthorised(caller) }))

permit(
  'CarteiraFuncional',
  ({ link }) => !link || !hasLeft(link),
  'O seu vínculo terminou, e com ele a validade da carteira funcional.',
)
/** Whose card the caller may see here. */
function own(caller: Caller): Link {
  mustBeAuthorised(caller)
  return caller.link!
}
answer(cards.GetDadosCarteira, async (_, caller) => {
  const link = own(caller)
  return {
    CarteiraFuncionalFetch: CarteiraFuncionalRestRec({
      ...cardOf(caller.person, link),
      QrCode: await qrCodeFor(caller, link),
    }),
  }
})
answer(cards.GerarQrCode, async (_, caller) => ({ QrCode: await qrCodeFor(caller, own(caller)) }))

// The special card.

const ENTITLED = ['170001234567']
const isEntitled = (link?: Link) => Boolean(link && ENTITLED.includes(link.registration))
const NO_RIGHT = 'O cargo deste vínculo não tem direito à carteira especial.'
offer(cards.CarteiraFuncionalEspecial.path.split('/').at(-1)!, ({ link }) => isEntitled(link))

answer(cards.GetPermissaoEspecial, (_, { link }) => ({
  PermissaoFetch: isEntitled(link),
  MensagemErro2: isEntitled(link) ? '' : NO_RIGHT,
}))
function entitled(caller: Caller) {
  const link = own(caller)
  return isEntitled(link) ? link : refuse(NO_RIGHT)
}
const both = (Portugues: string, Ingles: string) => ({ Portugues, Ingles })
answer(cards.GetCarteiraEspecial, (_, caller) => {
  const link = entitled(caller)
  const card = cardOf(caller.person, link)
  return {
    CarteiraEspecialFetch: GetCarteiraEspecialRestResponseRec({
      ...card,
      Cargo: both(link.post, 'Public Policy Analyst'),
      DataEmissao: '2024-05-02',
      Prerrogativas: [
        both(
          'Livre acesso aos locais em que houver serviço a fiscalizar, a qualquer hora.',
          'Free access, at any hour, to places where there is a service to inspect.',
        ),
        both(
          'Apoio das autoridades civis e militares no exercício da função.',
          'Support from civil and military authorities in the exercise of duty.',
        ),
        both(
          'Requisição de documentos e informações a órgãos públicos.',
          'The right to request documents and information from public bodies.',
        ),
        both(
          'Prioridade em transportes e comunicações quando em serviço urgente.',
          'Priority in transport and communications when on urgent duty.',
        ),
      ],
    }),
  }
})
const picture = (file: string) => readFileSync(new URL(file, import.meta.url)).toString('base64')
const icon = picture('post-icon.png')
answer(cards.GetIconeCargo, (_, caller) => {
  entitled(caller)
  return { CarteiraEspecialIconeCargoFetch: icon }
})

// The photo, which all of a person's cards share.

const photos = collection<{ File: string }>('foto-carteira')
seed('foto-carteira', () => void photos.add(byName('Marina')!.cpf, { File: picture('card-photo.png') }))
const photoOf = ({ cpf }: Person) => photos.of(cpf)[0]?.File ?? ''
answer(cards.GetFotoCarteira, (_, caller) => {
  own(caller)
  return { FotoCarteiraFuncionalFetch: photoOf(caller.person) }
})
answer(cards.GetFotoEspecial, (_, caller) => {
  entitled(caller)
  return { FotoCarteiraFuncionalFetch: photoOf(caller.person) }
})
answer(cards.CarregarFotoCarteira, (_, caller) => {
  own(caller)
  return { FotoCarteiraFuncional: photoOf(caller.person) }
})

const MOST_MEGABYTES = 2
answer(cards.EnviarFotoCarteira, ({ Request: { File, Type } }, caller) => {
  own(caller)
  const bytes = Buffer.from(File, 'base64')
  if (Type !== 'png' || !bytes.toString('latin1').startsWith('\x89PNG')) refuse('Envie uma foto em PNG.')
  if (bytes.length > MOST_MEGABYTES * 1024 * 1024) refuse(`A foto deve ter até ${MOST_MEGABYTES} MB.`)
  together(() => {
    for (const { id } of photos.of(caller.person.cpf)) photos.delete(id)
    photos.add(caller.person.cpf, { File })
  })
  return {}
})
