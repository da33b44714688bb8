export const wait = (ms = 1500) => new Promise<void>(done => setTimeout(done, ms))
