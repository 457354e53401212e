import type { Refused } from '#core/operations/answers.ts'
import { X_MAX_LENGTH } from '#platforms/rules/x-limit.ts'

export const X_MAX_IMAGES = 4
/** Of one picture as a data URL. */
export const X_IMAGE_MAX_CHARS = 900_000
/** Of the topic, and of the style. */
export const X_WISH_MAX = 80
/** Far beyond what can be published; X's own count takes too long over more. */
export const X_TYPED_MAX = 4000

export const IMAGE_TOO_LARGE = 'Görsel çok büyük.'
export const IMAGE_UNREADABLE = 'Bu görsel açılamadı. Başka bir fotoğraf seç.'
export const NO_TEXT = 'Önce bir metin yaz.'
export const TOO_LONG = `${X_MAX_LENGTH} karakteri aşıyor.`

export interface XWish {
  topic: string
  style: string
}

export interface XWriteRequest extends XWish {
  mode: 'write' | 'shorten'
  text: string
}

export interface XPost {
  text: string
  /** JPEG data URLs. */
  images: string[]
}

export type XWriteAnswer = { ok: true; text: string; notice?: string } | Refused
export type XPublishAnswer = { ok: true; url: string } | Refused

export const canResearch = ({ topic, style }: XWish) => topic.trim().length >= 2 && style.trim().length >= 2
