export interface SupportRequest {
  subject: string
  message: string
  /** A picture as a data address, or empty. */
  screenshot: string
}

export const SUBJECT_LENGTH = { min: 3, max: 200 }
export const MESSAGE_LENGTH = { min: 8, max: 10_000 }

export const SCREENSHOT_TYPES = ['image/png', 'image/jpeg', 'image/webp']
export const MAX_SCREENSHOT_BYTES = 5 * 1024 * 1024
