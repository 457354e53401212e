import type { Post } from './post.ts'
import type { Submitted } from './review/approval.ts'

export const TONE_OPTIONS = [
  { key: 'profesyonel', tr: 'Profesyonel', en: 'Professional' },
  { key: 'eglenceli', tr: 'Eğlenceli', en: 'Fun' },
  { key: 'satis', tr: 'Satış odaklı', en: 'Sales' },
  { key: 'samimi', tr: 'Samimi', en: 'Friendly' },
] as const

export const LENGTH_OPTIONS = [
  { key: 'kisa', tr: 'Kısa', en: 'Short' },
  { key: 'orta', tr: 'Orta', en: 'Medium' },
  { key: 'uzun', tr: 'Uzun', en: 'Long' },
] as const

export type CaptionTone = (typeof TONE_OPTIONS)[number]['key']
export type CaptionLength = (typeof LENGTH_OPTIONS)[number]['key']

export interface Rewritten extends Pick<Post, 'caption' | 'hashtags'>, Submitted {
  /**
   * Nothing is stored yet, as the post goes out by itself and nobody has read these texts. Whoever has may save them over
   * this count of the post's `edits`.
   */
  proposedOver?: number
}

/** The data of `regenerateCaption`: the bare id while neither a tone nor a length is chosen. */
export type RewriteRequest = string | { id: string; tone: CaptionTone | ''; length: CaptionLength | '' }

export function rewriteRequest(
  id: string,
  tone: CaptionTone | '' = '',
  length: CaptionLength | '' = '',
): RewriteRequest {
  return tone || length ? { id, tone, length } : id
}
