import { isNative } from './native.ts'

/** Hands a link to the apps that the device offers. A browser that offers none copies it, which only the answer tells. */
export async function shareLink(title: string, url: string): Promise<'shared' | 'copied'> {
  if (isNative) {
    const { Share } = await import('@capacitor/share')
    await Share.share({ title, url, dialogTitle: title }).catch(givenUp)
  } else if (navigator.share) await navigator.share({ title, url }).catch(givenUp)
  else {
    await navigator.clipboard.writeText(url)
    return 'copied'
  }
  return 'shared'
}

/** Whoever closes the choice has decided, too, and nobody hears of a sheet that failed. */
const givenUp = (fault: Error) => console.info(fault)
