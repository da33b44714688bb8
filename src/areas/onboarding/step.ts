import { computed, nextTick, reactive, ref, watch } from 'vue'
import { requestFields } from '../../app/filing/fields.ts'
import { type Rows, readRows, writeRows } from '../../app/filing/rows.ts'
import { focusFirstError, SetFocus } from '../../app/page/accessibility.ts'
import { tellOfChange } from '../../app/page/conflict-check.ts'
import { ScrollToElement } from '../../app/page/scrolling.ts'
import { mergeChanges } from '../../app/page/three-way-merge.ts'
import { typedText } from '../../app/page/typed.ts'
import { getValores } from '../../records/requests/metadata.ts'
import {
  type ListaMetadadoRestDTOItemRec,
  PostGravaRequerimentoRequestRec,
} from '../../records/requests/request.ts'
import { type Operation, REFUSED, type Screen } from '../../runtime/contract.ts'
import { Fault, GONE } from '../../runtime/faults.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { open, useInputs } from '../../runtime/navigation.ts'
import type { Fields, FieldsValue, Type } from '../../runtime/record.ts'
import { useAction, useDataAction, useServer } from '../../runtime/server.ts'
import { useVerificaPassoPermitido } from './allowed.ts'
import { GravarRequerimentoVRDA, IngressoServidor, type pedido, telasDosPassos } from './contract.ts'
import { SetMetadadosAnexos } from './documents.ts'
import { documentosQueFaltam, errosDe, isCompleta, secoesDe } from './progress.ts'
import { AcumuloCargoVrda, formacoes } from './records.ts'
import { codigosDasColunas, codigosDe, passos, type Secao } from './sections.ts'

type Numerada = { CodigoRequerimento: Type<string> }
type Metadados = ListaMetadadoRestDTOItemRec[]
/** Of these a candidate may have several. */
const LISTAS: Rows[] = [formacoes, AcumuloCargoVrda]

const igual = (item: ListaMetadadoRestDTOItemRec, metadados: Metadados) =>
  JSON.stringify(getValores([item], item.Codigo)) === JSON.stringify(getValores(metadados, item.Codigo))
/** The metadata with these items in place of their own. */
const com = (metadados: Metadados, itens: Metadados) => [
  ...metadados.filter(({ Codigo }) => !itens.some(item => item.Codigo === Codigo)),
  ...itens,
]

/**
 * An onboarding request at one of its screens, which loads it from the server and keeps nothing of it. Fields change a copy
 * that becomes the request once the server has it; until then what is typed waits on the device.
 */
export function usePedido<In extends Fields, Out extends typeof pedido>(
  screen: Screen<Numerada>,
  operation: Operation<In, Out>,
  /** What the step itself writes into the request before each save. */
  acrescentar: (set: (codigo: string, valor: string) => void) => void = () => {},
  /** For a screen that is there for one section: it is open from the start. */
  unica?: Secao,
) {
  const { CodigoRequerimento } = useInputs(screen)
  const numero = telasDosPassos.indexOf(screen as (typeof telasDosPassos)[number]) + 1
  const digitado = typedText(`ingresso.${CodigoRequerimento}.${screen.path}`)

  const copia = reactive({ MetadadoRestDTO: [] as Metadados })
  const campos = requestFields(copia)
  let base: Metadados = []
  const mudados = () => copia.MetadadoRestDTO.filter(item => !igual(item, base))
  /** What the server has by now, under what was typed here. Of several things each counts by itself. */
  function porBaixo() {
    const salvos = guardados.value
    const juntar = (metadados: Metadados, coisas: Rows) => {
      const [lidas, digitadas, salvas] = [base, copia.MetadadoRestDTO, salvos].map(de => readRows(de, coisas))
      return writeRows(metadados, coisas, mergeChanges(lidas!, digitadas!, salvas!, coisas.key))
    }
    copia.MetadadoRestDTO = LISTAS.reduce(juntar, com(salvos, mudados()))
    base = salvos
  }
  function copiar(mantidos: Metadados = []) {
    base = guardados.value
    copia.MetadadoRestDTO = com(base, mantidos)
  }

  // What was typed for a step that is closed can't reach the server any more.
  const { VerificaPassoPermitido, isFechado, situacao } = useVerificaPassoPermitido(CodigoRequerimento, {
    passo: !unica,
    fechado: digitado.drop,
  })
  const carregar = useDataAction(operation, {
    check: VerificaPassoPermitido,
    after(outputs) {
      const { IsPassoPermitido } = outputs as unknown as typeof saidas.value
      // Whoever sends again may have sent it before: what they have changed since still counts.
      if (!IsPassoPermitido && !(unica && gravar.busy)) {
        digitado.drop()
        return open(IngressoServidor, { CodigoRequerimento }, { replace: true })
      }
      if (editando.value) return porBaixo()
      copiar()
      retomar()
      editando.value ||= unica?.chave ?? ''
    },
  })
  const saidas = computed(() => carregar.outputs as unknown as FieldsValue<typeof pedido>)
  const dto = computed(() => saidas.value.PostGravarRequerimentoOut.requerimentoGravarRestDTO)
  const guardados = computed(() => dto.value.MetadadoRestDTO)
  const anexos = computed({
    get: () => saidas.value.Anexos,
    set: lista => {
      saidas.value.Anexos = lista
    },
  })

  /** The section that is open; one at a time. */
  const editando = ref('')
  const secoes = computed(() => {
    if (unica) return [unica]
    const pedido = { metadados: copia.MetadadoRestDTO, anexos: anexos.value }
    return passos[numero - 1] ? secoesDe(numero, pedido) : []
  })
  const salvo = computed(() => ({ metadados: guardados.value, anexos: anexos.value }))
  const pendentes = computed(() => secoes.value.filter(secao => !isCompleta(secao, salvo.value)))

  /** The fields that people have left, or that were wrong when they tried to save: only these say what is wrong. */
  const conferidos = ref<string[]>([])
  const erros = computed(() => {
    const secao = secoes.value.find(({ chave }) => chave === editando.value)
    return secao ? errosDe(secao, { metadados: copia.MetadadoRestDTO, anexos: anexos.value }) : {}
  })

  watch(copia, () => {
    if (!editando.value) return
    const itens = mudados()
    if (itens.length) digitado.keep({ chave: editando.value, itens })
    else digitado.drop()
  })
  function retomar() {
    const deixado = digitado.read() as { chave: string; itens: Metadados } | undefined
    if (!deixado) return
    copiar(deixado.itens)
    // The server may have got it after all, or another answer may have made the section needless.
    if (!mudados().length || !secoes.value.some(({ chave }) => chave === deixado.chave)) {
      digitado.drop()
      return copiar()
    }
    editando.value = deixado.chave
    showMessage('Aqui está o que você digitou e ainda não salvou.', 'Info')
  }

  async function EditarDados(GrupoDados: string) {
    conferidos.value = []
    editando.value = GrupoDados
    await nextTick()
    ScrollToElement('PassosContainer')
    SetFocus(`secao-${GrupoDados}`)
  }
  function ZeraControleEdicao() {
    const fechada = editando.value
    editando.value = ''
    SetFocus(`secao-${fechada}`)
  }
  function CancelarEdicao() {
    digitado.drop()
    copiar()
    ZeraControleEdicao()
    ScrollToElement('PassosContainer')
  }

  const call = useServer()
  /**
   * Another tab or device may have saved the open section since this one read it: it stands there now, and the person saves
   * over it only once they know. Of lists both keep what is theirs.
   */
  async function conferirSalvos() {
    const soltos = LISTAS.flatMap(codigosDasColunas)
    const codigos = secoes.value
      .filter(({ chave }) => chave === editando.value)
      .flatMap(codigosDe)
      .filter(codigo => !soltos.includes(codigo))
    const de = (metadados: Metadados) => codigos.map(codigo => getValores(metadados, codigo).join(', '))
    const lidos = de(base)
    await carregar.refresh()
    const [salvos, digitados] = [de(base), de(copia.MetadadoRestDTO)]
    const outros = salvos.filter((valor, at) => valor !== digitados[at])
    if (!outros.length || salvos.join() === lidos.join()) return
    tellOfChange(outros)
    throw new Fault('', GONE)
  }
  /** Gives the server the whole request, with these items in place of their own. */
  async function entregar(itens: Metadados, sent?: () => unknown) {
    const MetadadoRestDTO = com(guardados.value, itens)
    const Request = PostGravaRequerimentoRequestRec({
      requerimentoGravarRestDTO: { ...dto.value, MetadadoRestDTO },
    })
    await call(
      screen.uses(GravarRequerimentoVRDA),
      { Request },
      { left: 'Os dados do seu ingresso foram salvos.', sent },
    )
    dto.value.MetadadoRestDTO = MetadadoRestDTO
  }
  /**
   * What is sent once the steps are closed would be received twice where only its answer got lost. A document is with the
   * server since it was attached: it matters where the request still names another one.
   */
  const jaChegou = async (documentos: Metadados) =>
    ![...mudados(), ...documentos.filter(({ Codigo }) => getValores(base, Codigo).length)].length &&
    // Who is still asked for more sends it, whatever the request says already.
    ['em analise', 'deferido'].includes((await situacao()) ?? '')
  /** Saves what was filled in; with a section open, it stays open. */
  const gravar = useAction(async () => {
    if (editando.value) await conferirSalvos()
    acrescentar(campos.set)
    const documentos = SetMetadadosAnexos(guardados.value, anexos.value)
    if (unica && (await jaChegou(documentos))) return digitado.drop()
    await entregar([...mudados(), ...documentos], digitado.drop)
    base = guardados.value
    // What was typed while it was under way is new.
    copiar(mudados())
  })
  /** A document counts once the request names it: at once, whatever else is being typed. Where saving sends, it goes along. */
  async function guardarDocumentos() {
    if (!numero) return
    const lista = anexos.value
    const nomeados = SetMetadadosAnexos(guardados.value, lista)
    await carregar.refresh()
    await entregar(nomeados)
    anexos.value = lista
    if (editando.value) porBaixo()
    else copiar()
  }
  /** Whoever sends again because the answer got lost, or another device has sent it, has sent it all the same. */
  const enviar = () =>
    gravar.run().catch(async (fault: Error) => {
      if (!numero || fault.name !== REFUSED || !(await isFechado())) throw fault
    })
  /** The server may know more by now. What fails here shows with the next screen. */
  const renovar = () => void carregar.refresh().catch(() => {})

  /** Whether the open section can be saved; else it says why. */
  async function conferir() {
    conferidos.value = Object.keys(erros.value)
    if (await focusFirstError()) return false
    const [erro] = Object.values(erros.value)
    if (erro) showMessage(erro, 'Warning')
    return !erro
  }
  async function salvar() {
    if (!(await conferir())) return
    await gravar.run().catch(async (fault: Error) => {
      // Another device has sent it meanwhile, or given it up: nothing can be saved here any more.
      if (fault.name === REFUSED && (await isFechado())) {
        digitado.drop()
        await open(IngressoServidor, { CodigoRequerimento }, { replace: true })
      }
      throw fault
    })
    const aberta = editando.value
    const at = secoes.value.findIndex(({ chave }) => chave === aberta)
    const falta = documentosQueFaltam(secoes.value[at]!, salvo.value)
    const seguinte = secoes.value
      .slice(at + 1)
      .find(secao => !secao.semEdicao && !isCompleta(secao, salvo.value))
    if (falta.length) showMessage(`Dados salvos. Ainda falta anexar: ${falta.join(', ')}.`, 'Info')
    if (seguinte) await EditarDados(seguinte.chave)
    else {
      ZeraControleEdicao()
      ScrollToElement('PassosContainer')
    }
    renovar()
  }

  return reactive({
    screen,
    CodigoRequerimento,
    numero,
    carregar,
    saidas,
    ...campos,
    metadados: computed(() => copia.MetadadoRestDTO),
    /** The request as the server has it. */
    salvo,
    secoes,
    pendentes,
    editando,
    erro: (codigo: string) => (conferidos.value.includes(codigo) ? (erros.value[codigo] ?? '') : ''),
    deixar: (codigo: string) => void conferidos.value.push(codigo),
    EditarDados,
    CancelarEdicao,
    ZeraControleEdicao,
    conferir,
    salvar,

    // What places for documents need of a request.
    code: Number(CodigoRequerimento) || 0,
    anexos,
    attaching: false,
    /** For each place of a document. */
    aoAnexar: {
      onUploadDocumentoConcluido: guardarDocumentos,
      onExclusaoDocumentoConcluida: guardarDocumentos,
    },
    sent: 0,
    save: gravar.run,
    send: enviar,
  })
}
export type Pedido = ReturnType<typeof usePedido>
