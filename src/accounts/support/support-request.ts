export interface SupportRequest {
  subject: string
  message: string
  /** A picture as a data address, or empty. */
  screenshot: string
}

export const SUBJECT_LENGTH = { min: 3, max: 200 }
export const MESSAGE_LENGTH = { min: 8, max: 10_000 }

export const SCREENSHOT_TYPES = ['image/png', 'image/jpeg', 'image/webp']
const MAX_SCREENSHOT_BYTES = 5 * 1024 * 1024

/** A request as it stands in the form. */
export interface SupportDraft extends Omit<SupportRequest, 'screenshot'> {
  screenshot: File | undefined
}

export const EMPTY_SUPPORT_DRAFT: SupportDraft = { subject: '', message: '', screenshot: undefined }

export function isUsableScreenshot({ type, size }: { type: string; size: number }): boolean {
  return SCREENSHOT_TYPES.includes(type) && size > 0 && size <= MAX_SCREENSHOT_BYTES
}

/** The first field that keeps a draft from being sent. */
export function supportFaultOf({
  subject,
  message,
  screenshot,
}: SupportDraft): keyof SupportDraft | undefined {
  if (subject.trim().length < SUBJECT_LENGTH.min) return 'subject'
  if (message.trim().length < MESSAGE_LENGTH.min) return 'message'
  return screenshot && !isUsableScreenshot(screenshot) ? 'screenshot' : undefined
}
