/** Without the signs that are read as one another: I, L, O, 0 and 1. */
export const INVITE_CODE_ALPHABET = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789'

/** The code of the last invite page that was opened, until an account has claimed it. */
export const INVITE_CODE_STORAGE_KEY = 'pelora-ref'

export interface ReferralInfo {
  link: string
  code: string
  /** How many accounts came with this code. */
  invited: number
}

const INVITE_CODE = new RegExp(`^[${INVITE_CODE_ALPHABET}]{5,12}$`)

/** Empty for whatever is no code. */
export function normalizeInviteCode(value: unknown): string {
  const code = typeof value === 'string' ? value.toUpperCase().replace(/[\s-]/g, '') : ''
  return INVITE_CODE.test(code) ? code : ''
}
