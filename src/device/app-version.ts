import { version } from '../../package.json'
import { Fault } from '../runtime/faults.ts'
import { isNative } from './native.ts'

interface BuildInfo {
  Version: string
  Build: string
  PackageName: string
  Debug: boolean
}

/** The installed app tells its build only inside the native shell. */
export const CheckBuildInfoPlugin = () => isNative

export async function GetBuildInfo(): Promise<BuildInfo> {
  if (!isNative) throw new Fault('As informações do aplicativo só existem no celular.')
  const { App } = await import('@capacitor/app')
  const info = await App.getInfo()
  return { Version: info.version, Build: info.build, PackageName: info.id, Debug: import.meta.env.DEV }
}

/** A browser has no app but the page, which is as old as its files. */
export const installedVersion = async () => (isNative ? GetBuildInfo() : { Version: version, Build: '' })
