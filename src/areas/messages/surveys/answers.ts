import { Pesquisa_RespostaQuesitoRec, type PesquisaItemRec } from '../../../records/surveys.ts'
import { fromJson, toJson } from '../../../runtime/record.ts'

type Pergunta = PesquisaItemRec
/** How a kind of question holds its answer, which is always a list of texts. */
interface Kind {
  read(pergunta: Pergunta): string[]
  write(pergunta: Pergunta, answer: string[]): void
  /** How many texts a whole answer has at least. */
  whole?(pergunta: Pergunta): number
}

const options = <Mark extends string, Name extends string>(
  mark: Mark,
  name: Name,
  of: (pergunta: Pergunta) => (Record<Mark, boolean> & Record<Name, string>)[],
): Kind => ({
  read: pergunta =>
    of(pergunta)
      .filter(option => option[mark])
      .map(option => option[name]),
  write(pergunta, answer) {
    for (const option of of(pergunta)) Object.assign(option, { [mark]: answer.includes(option[name]) })
  },
})

const text: Kind = {
  read: ({ Resposta }) => (Resposta.trim() ? [Resposta] : []),
  write(pergunta, [answer = '']) {
    pergunta.Resposta = answer
  },
}

const kinds: Record<string, Kind> = {
  CXS: options('IsChecked', 'Value', ({ EstruturaCXS }) => EstruturaCXS.Values),
  MUL: options('IsChecked', 'Value', ({ EstruturaMUL }) => EstruturaMUL.Values),
  LSU: options('IsSelected', 'Value', ({ EstruturaLSU }) => EstruturaLSU.Values),
  ESL: options('IsChecked', 'Val', ({ EstruturaESL }) => EstruturaESL.Escala),
  ELK: {
    read: ({ EstruturaELK }) =>
      EstruturaELK.Rows.filter(({ PairValue }) => PairValue).map(({ Value, PairValue }) =>
        toJson(Pesquisa_RespostaQuesitoRec, { Quesito: Value, Opcao: PairValue }),
      ),
    write({ EstruturaELK }, answer) {
      const chosen = answer.map(json => fromJson(Pesquisa_RespostaQuesitoRec, json))
      for (const row of EstruturaELK.Rows)
        row.PairValue = chosen.find(({ Quesito }) => Quesito === row.Value)?.Opcao ?? ''
    },
    whole: ({ EstruturaELK }) => EstruturaELK.Rows.length,
  },
}
const kindOf = ({ Tipo }: Pergunta) => kinds[Tipo] ?? text

export const respostaDe = (pergunta: Pergunta) => kindOf(pergunta).read(pergunta)
export const responder = (pergunta: Pergunta, answer: string[]) => kindOf(pergunta).write(pergunta, answer)
export const falta = (pergunta: Pergunta) =>
  pergunta.Obrigatoria && respostaDe(pergunta).length < (kindOf(pergunta).whole?.(pergunta) ?? 1)

/** An answer as the device keeps it until it is sent: a text as it is, choices as JSON, nothing as nothing. */
export function rascunhoDe(pergunta: Pergunta) {
  const answer = respostaDe(pergunta)
  return pergunta.Tipo in kinds && answer.length ? JSON.stringify(answer) : (answer[0] ?? '')
}
/** An empty draft changes nothing. */
export function aplicarRascunho(pergunta: Pergunta, rascunho: string) {
  if (rascunho) responder(pergunta, pergunta.Tipo in kinds ? JSON.parse(rascunho) : [rascunho])
}
