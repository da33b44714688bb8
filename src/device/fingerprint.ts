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
function find(kinds: [string, RegExp][]) {
  for (const [name, pattern] of kinds) {
    const version = pattern.exec(navigator.userAgent)?.[1]
    if (version !== undefined) return [name, version.replaceAll('_', '.')] as const
  }
  return ['', ''] as const
}

const UNKNOWN = {
  BrowserFingerprint: '',
  Browser: '',
  BrowserVersao: '',
  SistemaOperacional: '',
  SistemaOperacionalVersao: '',
}
export type Fingerprint = typeof UNKNOWN

/** Tells this browser apart from a person's other ones, and names it so that they recognise it. It never fails. */
export function GetBrowserFingerprint(): Fingerprint {
  try {
    const [Browser, BrowserVersao] = find(BROWSERS)
    const [SistemaOperacional, SistemaOperacionalVersao] = find(SYSTEMS)
    return {
      BrowserFingerprint: installation(),
      Browser,
      BrowserVersao,
      SistemaOperacional,
      SistemaOperacionalVersao,
    }
  } catch {
    return { ...UNKNOWN }
  }
}
