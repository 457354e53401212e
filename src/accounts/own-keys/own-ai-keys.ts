/** In the order in which they are shown and asked. */
export const OWN_KEY_PROVIDERS = ['gemini', 'openrouter'] as const

export type OwnKeyProvider = (typeof OWN_KEY_PROVIDERS)[number]

/** Masked: only the first and last four characters can be read. */
export type OwnAiKeys = Partial<Record<OwnKeyProvider, string>>

export const MAX_AI_KEY_LENGTH = 300
