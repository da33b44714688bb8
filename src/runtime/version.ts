const DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+_'

/** The 22 characters that stand for an operation's declaration; a changed declaration gives others. */
export function versionOf(declaration: string) {
  const state = [0x9e3779b9, 0x243f6a88, 0xb7e15162, 0x6a09e667]
  for (let at = 0; at < declaration.length; at++)
    for (let lane = 0; lane < 4; lane++)
      state[lane] =
        Math.imul(state[lane]! ^ (declaration.charCodeAt(at) + lane), 0x01000193 + lane * 0x3d4d52) ^
        (state[lane]! >>> 13)
  let version = ''
  for (let digit = 0; digit < 22; digit++) {
    const lane = digit % 4
    version += DIGITS[state[lane]! >>> 26]
    state[lane] = Math.imul(state[lane]! ^ (state[lane]! >>> 15), 0x2c1b3c6d) + digit
  }
  return version
}
