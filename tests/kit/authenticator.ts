import { codeOfStep, stepAt } from '#service/accounts/two-step/totp.ts'

/** What an authenticator app shows for this key: now, or so many codes later. */
export function appCode(key: string, later = 0): string {
  const bits = key.replace(/./g, (letter) =>
    'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'.indexOf(letter).toString(2).padStart(5, '0'),
  )
  const secret = Buffer.from(bits.match(/.{8}/g)?.map((byte) => parseInt(byte, 2)) ?? [])
  return codeOfStep(secret, stepAt(new Date()) + later)
}
