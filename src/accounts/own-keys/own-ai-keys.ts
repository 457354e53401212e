/** In the order in which they are shown and asked. */
export const OWN_KEY_PROVIDERS = ['gemini', 'openrouter'] as const

export type OwnKeyProvider = (typeof OWN_KEY_PROVIDERS)[number]

/** Why a provider no longer answers on a key: it refuses the key, the credit is used up, or the account forbids free models. */
export interface KeyFailure {
  kind: 'key' | 'credit' | 'account'
  since: string
}

/** Masked: only the first and last four characters can be read. */
export type OwnAiKeys = Partial<Record<OwnKeyProvider, string>> & {
  failures: Partial<Record<OwnKeyProvider, KeyFailure>>
}

export const MAX_AI_KEY_LENGTH = 300
