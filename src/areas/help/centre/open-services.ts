import { shallowRef } from 'vue'
import { entries, openEntries } from '../../../app/catalogue/entries.ts'
import { userKind } from '../../../app/catalogue/home.ts'
import { client } from '../../../app/client.ts'
import { assuntos, type Pergunta } from './questions.ts'

/** What people can open before they have signed in, and what only they need. */
const visitor = [
  { screen: 'LoginRNF', label: 'Ajuda para entrar' },
  { screen: 'AutenticacaoDocumentos', label: 'Autenticação de documentos' },
]

/** The services that are open to whoever asks; what the server closes goes, and what few have comes, once it has answered. */
export function useServicosAbertos() {
  const abertos = shallowRef<{ screen: string; label: string }[]>(
    client.TokenJWT
      ? entries.filter(({ kinds, restricted }) => (kinds ? kinds.includes(userKind()) : !restricted))
      : visitor,
  )
  if (client.TokenJWT)
    void openEntries().then(open => {
      abertos.value = open
    })
  return abertos
}

/** The questions that concern the person, with the way to where it is done. Without a session, each is answered. */
export function perguntasPara(abertos: { screen: string; label: string }[], signedIn: boolean) {
  const comTela = ({ pergunta, resposta, telas }: Pergunta) => {
    const found = abertos.find(({ screen }) => telas.includes(screen))
    return { pergunta, resposta, tela: found && { path: `/mirtal/${found.screen}`, label: found.label } }
  }
  return assuntos
    .map(({ nome, perguntas }) => ({
      nome,
      perguntas: perguntas.map(comTela).filter(({ tela }) => tela || !signedIn),
    }))
    .filter(({ perguntas }) => perguntas.length)
}
