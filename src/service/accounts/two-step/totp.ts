import { createHmac, timingSafeEqual } from 'node:crypto'

// The codes of authenticator apps (RFC 6238), with the settings that all of them know.

const STEP_MS = 30_000
const DIGITS = 6
const BASE32_LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'

export const isAppCode = (text: string) => /^\d{6}$/.test(text)

export const stepAt = (now: Date) => Math.floor(now.getTime() / STEP_MS)

export function codeOfStep(secret: Buffer, step: number): string {
  const counter = Buffer.alloc(8)
  counter.writeBigUInt64BE(BigInt(step))
  const digest = createHmac('sha1', secret).update(counter).digest()
  const offset = digest.readUInt8(digest.length - 1) & 0xf
  return String((digest.readUInt32BE(offset) & 0x7fffffff) % 10 ** DIGITS).padStart(DIGITS, '0')
}

/** The step that a code belongs to. A phone's clock may be one step ahead or behind. */
export function stepOfCode(secret: Buffer, code: string, now: Date): number | undefined {
  if (!isAppCode(code)) return undefined
  return [1, 0, -1]
    .map((drift) => stepAt(now) + drift)
    .find((step) => timingSafeEqual(Buffer.from(codeOfStep(secret, step)), Buffer.from(code)))
}

export function toBase32(bytes: Buffer): string {
  const bits = [...bytes].map((byte) => byte.toString(2).padStart(8, '0')).join('')
  return bits.replace(/.{1,5}/g, (five) => BASE32_LETTERS.charAt(parseInt(five.padEnd(5, '0'), 2)))
}

/** What an authenticator app reads from the QR code. */
export function enrolmentUri(issuer: string, account: string, secret: Buffer): string {
  const label = [issuer, account].map(encodeURIComponent).join(':')
  return `otpauth://totp/${label}?secret=${toBase32(secret)}&issuer=${encodeURIComponent(issuer)}`
}
