import { createHash, randomBytes, randomInt, timingSafeEqual } from 'node:crypto'

/** Nobody can guess it, and it fits into an address. */
export const newToken = () => randomBytes(24).toString('base64url')

/** A short one, of signs that people can type. */
export const newCode = (signs: string, length: number) =>
  Array.from({ length }, () => signs.charAt(randomInt(signs.length))).join('')

/** Stands for a token in the store, and for any content where an id is made from it. */
export const digestOf = (content: string | Buffer) => createHash('sha256').update(content).digest('hex')

/** Takes as long for a near miss as for a wild guess. */
export const isSameSecret = (given: string, expected: string) =>
  timingSafeEqual(Buffer.from(digestOf(given)), Buffer.from(digestOf(expected)))
