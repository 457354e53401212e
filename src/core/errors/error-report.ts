export const CLIENT_PLATFORMS = ['apk', 'ios-safari', 'web'] as const

export interface ClientErrorReport {
  message: string
  stack: string
  platform: (typeof CLIENT_PLATFORMS)[number]
  /** The phone app's version, or "web". */
  release: string
  /** The page, and the control that was last used on it. */
  context: string
}

export const ERROR_REPORT_PATH = '/api/errors'
export const MAX_ERROR_LENGTH = 500
export const MAX_STACK_LENGTH = 1500

export function maskEmailAddresses(text: string): string {
  return text.replace(/[\p{L}\d_.+-]{1,64}@[\p{L}\d_-]+\.[\p{L}\d_.-]+/gu, '[e-posta]')
}

const UUID_SEGMENT = /\/[\da-f]{8}-[\da-f-]{27,}/gi
const NUMBER_SEGMENT = /\/\d{3,}/g

/** The path without the ids of records, so that one fault on many records counts as one. */
function normalizeErrorPath(path: string): string {
  return path.replace(UUID_SEGMENT, '/:id').replace(NUMBER_SEGMENT, '/:id').slice(0, 120)
}

export function errorContext(path: string, action?: string): string {
  return `sayfa=${normalizeErrorPath(path)}${action ? ` · işlem=${action}` : ''}`
}
