import { guardarVariavel, lerVariavel } from '../../../records/local/app.ts'

/** The decisions that the person has confirmed to know on this device. */
const NAME = 'Cientes'
const confirmed = async () => (await lerVariavel(NAME)).split(' ')
export const isConfirmed = async (code: number) => (await confirmed()).includes(String(code))
export const keepConfirmed = async (code: number) =>
  guardarVariavel(NAME, [...(await confirmed()), code].join(' '))
