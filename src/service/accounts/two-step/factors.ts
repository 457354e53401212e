import { randomBytes, randomInt } from 'node:crypto'
import type { TwoStepSetup, TwoStepStatus } from '#accounts/two-step/two-step.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { qrSvg } from '#core/ui/qr-code.ts'
import { isRecent } from '#service/accounts/recent.ts'
import type { UserId } from '#service/store/owner.ts'
import { seal, unseal } from '#service/store/sealed.ts'
import { deriveSecret } from '#service/store/secret.ts'
import { collection, transaction } from '#service/store/store.ts'
import { enrolmentUri, isAppCode, stepOfCode, toBase32 } from './totp.ts'

export const MAX_WRONG_CODES = 5
export const WRONG_CODE_MINUTES = 15

/** A phone may drop the page while its owner is in the authenticator, which has the key by then. */
const SAME_KEY_MINUTES = 15

const ISSUER = 'Dovrel Works'
const SECRET_BYTES = 20
const BACKUP_CODE_COUNT = 10
const BACKUP_CODE_LENGTH = 10
/** Without the signs that are mistaken for each other on paper. */
const BACKUP_CODE_SIGNS = 'abcdefghjkmnpqrstuvwxyz23456789'

const REFUSALS = {
  alreadyOn: {
    tr: 'İki adımlı doğrulama zaten açık. Yedek kodlarını görmediysen kapatıp yeniden aç.',
    en: 'Two-step verification is already on. If you never saw your backup codes, turn it off and on again.',
  },
  noSetup: { tr: 'Kurulumu yeniden başlat.', en: 'Start the setup again.' },
  wrongCode: { tr: 'Kod hatalı.', en: 'Wrong code.' },
  usedCode: {
    tr: 'Bu kod kullanıldı. Uygulamadaki sıradaki kodu bekle.',
    en: 'This code has been used. Wait for the next one in the app.',
  },
  tooMany: {
    tr: `Çok fazla hatalı kod denendi. ${WRONG_CODE_MINUTES} dakika bekle ya da bir yedek kod yaz.`,
    en: `Too many wrong codes. Wait ${WRONG_CODE_MINUTES} minutes, or enter a backup code.`,
  },
}

interface Factors {
  sealedSecret: string
  /** No code of this step or an earlier one counts again. */
  usedStep: number
  backupDigests: string[]
  /** When wrong app codes came, in milliseconds. */
  wrongAt: number[]
}

const factors = collection<Factors, UserId>('two-step', { secret: true })
/** The sealed secret that was shown last, until a code proves that an app holds it. */
const setups = collection<string, UserId>('two-step-setup', { secret: true })

/** In milliseconds. After a restart of the service a setup begins with a new key. */
const keyMadeAt = new Map<UserId, number>()

/** Apps show "123 456", and a backup code is copied with its dash. */
const bare = (typed: string) => typed.replace(/[\s-]/g, '').toLowerCase()

const purposeOf = (userId: UserId) => `authenticator of ${userId}`
const backupDigest = (userId: UserId, code: string) => deriveSecret(`backup code ${bare(code)} of ${userId}`)

function newBackupCode(): string {
  const sign = () => BACKUP_CODE_SIGNS.charAt(randomInt(BACKUP_CODE_SIGNS.length))
  return Array.from({ length: BACKUP_CODE_LENGTH }, sign).join('').replace(/.{5}/, '$&-')
}

export function twoStepStatus(userId: UserId): TwoStepStatus {
  const own = factors.get(userId, 'own')
  return { enabled: own !== undefined, backupLeft: own?.backupDigests.length ?? 0 }
}

function requireOff(userId: UserId): void {
  if (twoStepStatus(userId).enabled) throw new Refusal(REFUSALS.alreadyOn, 409)
}

function secretForSetup(userId: UserId, now: number): Buffer {
  const shown = setups.get(userId, 'own')
  const isRecent = now - (keyMadeAt.get(userId) ?? 0) < SAME_KEY_MINUTES * 60_000
  if (shown && isRecent) return unseal(purposeOf(userId), shown)
  const secret = randomBytes(SECRET_BYTES)
  setups.put(userId, 'own', seal(purposeOf(userId), secret))
  keyMadeAt.set(userId, now)
  return secret
}

export function startSetup(
  { userId, email }: { userId: UserId; email: string },
  now = Date.now(),
): TwoStepSetup {
  requireOff(userId)
  const secret = secretForSetup(userId, now)
  return { svg: qrSvg(enrolmentUri(ISSUER, email, secret)), key: toBase32(secret) }
}

/** Answers the backup codes, which can never be read again. */
export function turnOn(userId: UserId, typed: string, now: Date): string[] {
  requireOff(userId)
  const sealedSecret = setups.get(userId, 'own')
  if (!sealedSecret) throw new Refusal(REFUSALS.noSetup, 409)
  const usedStep = stepOfCode(unseal(purposeOf(userId), sealedSecret), bare(typed), now)
  if (usedStep === undefined) throw new Refusal(REFUSALS.wrongCode)

  const backupCodes = Array.from({ length: BACKUP_CODE_COUNT }, newBackupCode)
  const backupDigests = backupCodes.map((code) => backupDigest(userId, code))
  transaction(() => {
    factors.put(userId, 'own', { sealedSecret, usedStep, backupDigests, wrongAt: [] })
    setups.remove(userId, 'own')
  })
  return backupCodes
}

export function turnOff(userId: UserId, typed: string, now: Date): void {
  if (!twoStepStatus(userId).enabled) return
  spendCode(userId, typed, now)
  factors.remove(userId, 'own')
}

/** Whoever was signed in before may have seen its key. */
export function forgetSetup(userId: UserId): void {
  setups.remove(userId, 'own')
}

/** Without a code: only for an account that passes to the owner of its address. */
export function forgetTwoStep(userId: UserId): void {
  factors.remove(userId, 'own')
  forgetSetup(userId)
}

/** Takes an app code or a backup code, each only once, or refuses. */
export function spendCode(userId: UserId, typed: string, now: Date): void {
  const own = factors.get(userId, 'own')
  if (!own) throw new Refusal(REFUSALS.wrongCode)
  const code = bare(typed)
  if (isAppCode(code)) spendAppCode(userId, own, code, now)
  else spendBackupCode(userId, own, code)
}

/** Six digits can be guessed, so wrong ones are counted for the account, wherever they come from. */
function spendAppCode(userId: UserId, own: Factors, code: string, now: Date): void {
  const wrongAt = own.wrongAt.filter((at) => isRecent(at, WRONG_CODE_MINUTES * 60_000, now.getTime()))
  if (wrongAt.length >= MAX_WRONG_CODES) throw new Refusal(REFUSALS.tooMany, 429)

  const step = stepOfCode(unseal(purposeOf(userId), own.sealedSecret), code, now)
  if (step === undefined) {
    factors.put(userId, 'own', { ...own, wrongAt: [...wrongAt, now.getTime()] })
    throw new Refusal(REFUSALS.wrongCode)
  }
  if (step <= own.usedStep) throw new Refusal(REFUSALS.usedCode)
  factors.put(userId, 'own', { ...own, usedStep: step, wrongAt: [] })
}

/** Too long to guess and never barred, so that a stranger's guesses cannot lock the owner out. */
function spendBackupCode(userId: UserId, own: Factors, code: string): void {
  const spent = backupDigest(userId, code)
  if (!own.backupDigests.includes(spent)) throw new Refusal(REFUSALS.wrongCode)
  factors.put(userId, 'own', { ...own, backupDigests: own.backupDigests.filter((other) => other !== spent) })
}
