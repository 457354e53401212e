/*
 * Holds the choices, limits and shapes that the script form, the server's validator and the result
 * view share. The request's types are derived from the lists, so a new choice is added in one
 * place.
 */
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'

export const SCRIPT_PLATFORMS = ['Instagram Reels', 'Instagram Hikâye', 'TikTok', 'YouTube Shorts'] as const
export const SCRIPT_TONES = [
  'Samimi & Enerjik',
  'Eğlenceli & Esprili',
  'Lüks & Prestijli',
  'Sade & Kurumsal',
] as const
/**
 * These texts are the submitted values as well as the labels, and `SHORT_NAMES` in
 * ScriptFields.tsx is keyed by them.
 */
export const SCRIPT_AUDIENCES = [
  'Gençler ve Trend Takipçileri',
  'Esnaf ve İşletmeler',
  'Kadınlar ve Tasarım Meraklıları',
  'Genel Kitle',
] as const

export const SCRIPT_SUBJECT_MAX = 120
export const SCRIPT_DETAILS_MAX = 1000

export interface ScriptRequest {
  productName: string
  details?: string
  businessName?: string
  brandVoice: (typeof SCRIPT_TONES)[number]
  audience: (typeof SCRIPT_AUDIENCES)[number]
  platform: (typeof SCRIPT_PLATFORMS)[number]
}

interface ScriptStep {
  duration: string
  visual: string
  voiceover: string
  onScreenText: string
}

export interface ReelScript extends TaggedCaption {
  hook: ScriptStep
  showcase: ScriptStep
  cta: ScriptStep
  audioSuggestion: string
}
