/*
 * Turns a failure of unknown shape into a sentence that can be shown. detailOf draws the text out
 * of it, and describeError decides whether the reader gets that text or the general one.
 */
import { isRecord } from '#core/config/is-record.ts'
import { OTHER_SHOP } from '#core/operations/other-shop.ts'
import { NO_ROOM, TOO_LARGE, TOO_MANY } from '#core/operations/refusal.ts'

export const GENERAL_ERROR = 'Sorun oluştu, tekrar dene.'

/**
 * Matched as whole sentences, so both languages are listed.
 */
const TOLD_TO_ALL = [NO_ROOM, TOO_LARGE, TOO_MANY, OTHER_SHOP].flatMap(({ tr, en }) => [tr, en])

function detailOf(error: unknown): string {
  if (typeof error === 'string') return error.trim()
  if (error instanceof Error) return error.message
  if (!isRecord(error)) return ''
  const { code, message } = error
  // `{ code: 42, message: 'Busy' }` becomes "[42] Busy"; a code of 0 or an empty one adds nothing.
  const prefix = code && (typeof code === 'string' || typeof code === 'number') ? `[${code}] ` : ''
  return `${prefix}${typeof message === 'string' ? message : ''}`.trim()
}

/** The sentence for a failure from outside. Only staff (`detailed`) read what went wrong, unless it is for all. */
export function describeError(error: unknown, detailed = false, fallback = GENERAL_ERROR): string {
  const detail = detailOf(error)
  return detailed || TOLD_TO_ALL.includes(detail) ? detail || fallback : GENERAL_ERROR
}
