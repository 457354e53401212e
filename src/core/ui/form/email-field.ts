/**
 * For an e-mail address. Of `type="email"` a script gets the part behind the @ as the address system writes it, and
 * "GMAİL.COM" can no longer be read as what was meant. `readEmailAddress` does that.
 */
export const EMAIL_FIELD = {
  inputMode: 'email',
  autoCapitalize: 'none',
  autoCorrect: 'off',
  spellCheck: false,
} as const
