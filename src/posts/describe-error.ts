import { isRecord } from '#core/config/is-record.ts'
import { NO_ROOM } from '#core/operations/refusal.ts'

export const GENERAL_ERROR = 'Sorun oluştu, tekrar dene.'

function detailOf(error: unknown): string {
  if (typeof error === 'string') return error.trim()
  if (error instanceof Error) return error.message
  if (!isRecord(error)) return ''
  const { code, message } = error
  const prefix = code && (typeof code === 'string' || typeof code === 'number') ? `[${code}] ` : ''
  return `${prefix}${typeof message === 'string' ? message : ''}`.trim()
}

/** The sentence for a failure from outside. Only staff (`detailed`) read what went wrong, unless it is a full disk. */
export function describeError(error: unknown, detailed = false, fallback = GENERAL_ERROR): string {
  const detail = detailOf(error)
  const isForAll = Object.values(NO_ROOM).includes(detail)
  return detailed || isForAll ? detail || fallback : GENERAL_ERROR
}
