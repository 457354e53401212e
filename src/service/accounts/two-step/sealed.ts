/*
 * Encrypts a user's secret into one base64 string and opens it again, under a key derived from the
 * user id.
 */
import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto'
import { deriveSecret } from '#service/store/secret.ts'

const CIPHER = 'aes-256-gcm'
const NONCE_BYTES = 12
const TAG_BYTES = 16

/**
 * AES-256 needs 32 bytes, so the derived secret must be 64 hex digits.
 */
const keyOf = (userId: string) => Buffer.from(deriveSecret(`authenticator of ${userId}`), 'hex')

/** Codes are worked out from the secret, so unlike a password it cannot be kept as a hash. */
export function seal(userId: string, secret: Buffer): string {
  const nonce = randomBytes(NONCE_BYTES)
  const cipher = createCipheriv(CIPHER, keyOf(userId), nonce)
  // Nonce, ciphertext, tag: a 20-byte secret gives 12 + 20 + 16 = 48 bytes, or 64 characters.
  return Buffer.concat([nonce, cipher.update(secret), cipher.final(), cipher.getAuthTag()]).toString('base64')
}

export function unseal(userId: string, sealed: string): Buffer {
  const bytes = Buffer.from(sealed, 'base64')
  const cipher = createDecipheriv(CIPHER, keyOf(userId), bytes.subarray(0, NONCE_BYTES))
  // Must precede final(), which throws if the tag does not match.
  cipher.setAuthTag(bytes.subarray(-TAG_BYTES))
  return Buffer.concat([cipher.update(bytes.subarray(NONCE_BYTES, -TAG_BYTES)), cipher.final()])
}
