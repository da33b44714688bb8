import { effectScope } from 'vue'
import { added, screen } from '../src/runtime/contract.ts'
import { Bool, Text } from '../src/runtime/record.ts'
import { callServer, refused, useAction, useDataAction } from '../src/runtime/server.ts'

/** Runs in the page: what a screen would do with one data action. */
const Tela = screen('Teste.Tela', { Ano: Text })
const Carregar = Tela.dataAction('Carregar', { Nome: Text, Sucesso: Bool, MensagemErro: Text })
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** The real server doesn't have it. */
const Extra = added(Tela.dataAction('Extra', { Nome: Text }), () => ({ Nome: 'sem ele' }))

let Ano = ''
const after: string[] = []
const screenWithData = () =>
  effectScope().run(() =>
    useDataAction(Carregar, {
      start: false,
      inputs: () => ({ Ano }),
      after: ({ Nome }) => after.push(Nome),
    }),
  )!

export async function chooseAnotherYearWhileOneLoads() {
  const carregar = screenWithData()
  const runs = ['2025', '2026'].map(ano => {
    Ano = ano
    return carregar.refresh()
  })
  await Promise.all(runs)
  await pause(600)
  return { shown: carregar.outputs.Nome, after }
}

export async function loadThrice(anos: string[]) {
  const carregar = screenWithData()
  const steps = []
  for (Ano of anos) {
    const fault = await carregar.refresh().then(
      () => '',
      (fault: Error) => fault.message,
    )
    steps.push([carregar.status, carregar.outputs.Nome, carregar.error, fault])
  }
  return steps
}

export const askForExtra = (Ano: string) =>
  callServer(Extra, { Ano }).then(
    ({ Nome }) => Nome,
    (fault: Error) => fault.message,
  )

/** A reply of which something comes from time to time. */
export const askSlowly = () =>
  callServer(Carregar, { Ano: 'aos poucos' }).then(
    ({ Nome }) => Nome,
    (fault: Error) => fault.message,
  )

/** What an action shows at its own place, and what ends it. */
export async function showRefusal(Ano: string) {
  let shown = ''
  const fault = await callServer(Carregar, { Ano })
    .catch(refused(text => (shown = text)))
    .then(
      () => '',
      (fault: Error) => fault.message,
    )
  return [shown, fault]
}

export async function tapTwice() {
  let runs = 0
  const enviar = useAction(async () => {
    runs++
    await pause(50)
    throw new Error('não foi')
  })
  const taps = [enviar.run(), enviar.run()]
  const during = enviar.busy
  const ends = await Promise.allSettled(taps)
  return [runs, during, enviar.busy, ends.map(end => end.status)]
}
