import { installation } from './installation.ts'

// The first that matches wins: browsers also name those whose pages they can show.
const BROWSERS: [string, RegExp][] = [
  ['Edge', /Edg(?:e|A|iOS)?\/([\d.]+)/],
  ['Opera', /(?:OPR|Opera)\/([\d.]+)/],
  ['Samsung Internet', /SamsungBrowser\/([\d.]+)/],
  ['Firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['Safari', /Version\/([\d.]+).*Safari/],
]
const SYSTEMS: [string, RegExp][] = [
  ['Android', /Android ?([\d.]*)/],
  ['iOS', /(?:iPhone|iPad).*? OS ([\d_]+)/],
  ['Windows', /Windows NT ([\d.]+)/],
  ['macOS', /Mac OS X ([\d_.]+)/],
  ['Linux', /Linux()/],
]
function find(kinds: [string, RegExp][], agent: string) {
  for (const [name, pattern] of kinds) {
    const version = pattern.exec(agent)?.[1]
    if (version !== undefined) return [name, version.replaceAll('_', '.')] as const
  }
  return ['', ''] as const
}

/** The browser and system that name themselves in a browser's greeting. */
export function browserOf(agent: string) {
  const [Browser, BrowserVersao] = find(BROWSERS, agent)
  const [SistemaOperacional, SistemaOperacionalVersao] = find(SYSTEMS, agent)
  return { Browser, BrowserVersao, SistemaOperacional, SistemaOperacionalVersao }
}

/** Tells this browser apart from a person's other ones, and names it so that they recognise it. It never fails. */
export function GetBrowserFingerprint() {
  try {
    return { BrowserFingerprint: installation(), ...browserOf(navigator.userAgent) }
  } catch {
    return { BrowserFingerprint: '', ...browserOf('') }
  }
}
