import { zipSync } from 'fflate'
import { inYears } from '../../../src/app/text/days.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import {
  BaixarDocumento,
  CarregarAssentamentos,
  CompactarDocumentos,
} from '../../../src/areas/functional/service-record/contract.ts'
import type { PostKZDObterDocumentosPublicadosKZD2RequestRec } from '../../../src/records/people/service-record.ts'
import { sheet } from '../../filing/pdf.ts'
import { appointedOn, promotionsOf } from '../../people/career.ts'
import { functionsOf } from '../../people/functional.ts'
import { linkFactsOf, RETIRED } from '../../people/link-facts.ts'
import type { Link } from '../../people/people.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

const named = (codigo: string, nome: string) => ({ className: '', codigo, nome })
const types = {
  portaria: named('PORT', 'Portaria'),
  termo: named('TERM', 'Termo'),
  certidao: named('CERT', 'Certidão'),
}
const modules = {
  cadastro: { className: '', codigo: 1, nome: 'Cadastro' },
  desempenho: { className: '', codigo: 2, nome: 'Desempenho' },
}

interface Published {
  codigo: string
  titulo: string
  dataPublicacao: string
  tipoDocumento: (typeof types)[keyof typeof types]
  moduloOrigem: (typeof modules)[keyof typeof modules]
  /** Older ones were scanned, and carry no code by which they can be checked. */
  hasQrCode: boolean
}
/** The documents of a link, from its day of entry on. */
function publishedOf(link: Link): Published[] {
  if (link.status === 'Estagiário') return []
  const { since } = linkFactsOf(link)
  const of = (
    dataPublicacao: string,
    titulo: string,
    type: keyof typeof types,
    module: keyof typeof modules,
  ) => ({
    titulo,
    dataPublicacao,
    tipoDocumento: types[type],
    moduloOrigem: modules[module],
    hasQrCode: dataPublicacao >= '2012',
  })
  return [
    of(since, 'Termo de posse', 'termo', 'cadastro'),
    of(appointedOn(link), 'Portaria de nomeação', 'portaria', 'cadastro'),
    of(inYears(since, 3), 'Estágio probatório', 'certidao', 'desempenho'),
    ...promotionsOf(link, today().slice(0, 7)).map(month =>
      of(`${month}-01`, 'Progressão funcional', 'portaria', 'desempenho'),
    ),
    ...(link.status === 'Aposentado'
      ? [of(RETIRED, 'Portaria de aposentadoria', 'portaria', 'cadastro')]
      : []),
    ...functionsOf(link).map(({ start, role }) =>
      of(start, `Designação: ${role.Denominacao}`, 'portaria', 'cadastro'),
    ),
  ]
    .filter(({ dataPublicacao }) => dataPublicacao <= today())
    .map((document, at) => ({ ...document, codigo: `${link.registration}-${at + 1}` }))
}

type Wanted = PostKZDObterDocumentosPublicadosKZD2RequestRec
const newestFirst = (one: Published, other: Published) =>
  other.dataPublicacao.localeCompare(one.dataPublicacao)
const byModule = (one: Published, other: Published) =>
  one.moduloOrigem.nome.localeCompare(other.moduloOrigem.nome) || newestFirst(one, other)
const select = (all: Published[], { codigoModuloOrigem, codigoTipoDocumento, OrdenacaoPorModulo }: Wanted) =>
  all
    .filter(
      ({ moduloOrigem, tipoDocumento }) =>
        (!codigoModuloOrigem || moduloOrigem.codigo === codigoModuloOrigem) &&
        (!codigoTipoDocumento || tipoDocumento.codigo === codigoTipoDocumento),
    )
    .sort(OrdenacaoPorModulo ? byModule : newestFirst)

answer(CarregarAssentamentos, ({ KZDRequest }, caller) => {
  const all = publishedOf(caller.link!)
  return {
    Response: {
      Documentos: select(all, KZDRequest),
      ModulosOrigem: Object.values(modules).filter(module =>
        all.some(({ moduloOrigem }) => moduloOrigem === module),
      ),
      TiposDocumento: Object.values(types).filter(type =>
        all.some(({ tipoDocumento }) => tipoDocumento === type),
      ),
    },
  }
})

const find = (caller: Caller, codigo: string) =>
  publishedOf(caller.link!).find(document => document.codigo === codigo) ??
  refuse('Este documento não está mais na sua pasta.')
/** Several have one title, but not on one day. */
const fileOf = ({ titulo, dataPublicacao }: Published) => `${titulo} ${dataPublicacao}.pdf`
const contentOf = ({ person }: Caller, { titulo, dataPublicacao, hasQrCode }: Published, link: Link) =>
  sheet(titulo, [
    `Publicado em ${formatDate(dataPublicacao)}`,
    '',
    `Nome: ${person.name}`,
    `Matrícula: ${link.registration.slice(5)}`,
    `Cargo: ${link.post}`,
    `Órgão: ${link.agency.name}`,
    '',
    hasQrCode ? 'Documento assinado eletronicamente.' : 'Cópia digitalizada do original em papel.',
  ])
const withoutCode = (documents: Published[]) =>
  documents.filter(({ hasQrCode }) => !hasQrCode).map(({ titulo }) => titulo)

answer(BaixarDocumento, async ({ Documento }, caller) => {
  const document = find(caller, Documento.codigo)
  const content = await contentOf(caller, document, caller.link!)
  return {
    Arquivo: Buffer.from(content).toString('base64'),
    Nome: fileOf(document),
    ListaSemQRCode: withoutCode([document]),
  }
})

answer(CompactarDocumentos, async ({ KZDSelecionados }, caller) => {
  if (!KZDSelecionados.length) refuse('Escolha ao menos um documento.')
  // However often one was chosen, the file holds it once.
  const documents = [...new Set(KZDSelecionados.map(({ codigo }) => codigo))].map(codigo =>
    find(caller, codigo),
  )
  const files = await Promise.all(
    documents.map(
      async document => [fileOf(document), await contentOf(caller, document, caller.link!)] as const,
    ),
  )
  return {
    Arquivo: Buffer.from(zipSync(Object.fromEntries(files))).toString('base64'),
    Nome: 'Assentamento funcional.zip',
    ListaSemQRCode: withoutCode(documents),
  }
})
