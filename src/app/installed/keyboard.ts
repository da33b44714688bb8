import { Keyboard } from '@capacitor/keyboard'

/** The service makes room for an iPhone's keyboard, but takes the bar that closes it, which one with digits has nowhere else. */
void Keyboard.setAccessoryBarVisible({ isVisible: true })
