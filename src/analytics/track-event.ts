type EventName = 'sign_up' | 'login' | 'share_success' | 'generate_lead'
type EventParams = Record<string, string | number | boolean | null | undefined>

declare global {
  interface Window {
    /** What the tag manager reads. Writing to it sends nothing, so it needs no consent. */
    dataLayer?: unknown[]
    gtag?: (...command: unknown[]) => void
  }
}

const PARAM_KEY = /^[a-z][a-z\d_]{0,39}$/
const ADDRESS_OR_PHONE = /@|\d[\d\s-]{7,}/
const MAX_TEXT_LENGTH = 100

export function sanitizeEventParams(params: EventParams): EventParams {
  return Object.fromEntries(
    Object.entries(params).flatMap(([key, value]): [string, EventParams[string]][] => {
      if (!PARAM_KEY.test(key) || value === undefined) return []
      if (typeof value !== 'string') return [[key, value]]
      return ADDRESS_OR_PHONE.test(value) ? [] : [[key, value.slice(0, MAX_TEXT_LENGTH)]]
    }),
  )
}

export function pushToDataLayer(entry: object): void {
  try {
    ;(window.dataLayer ??= []).push(entry)
  } catch {
    // The tag manager replaces `push` by its own code, whose faults must not reach a screen.
  }
}

/** The tag manager knows a command by its `arguments` object; it would pass over a list. */
export function pushCommand(..._command: unknown[]): void {
  pushToDataLayer(arguments)
}

/** Never fails, and never passes on a mail address or a phone number. */
export function trackEvent(name: EventName, params: EventParams = {}): void {
  const safe = sanitizeEventParams(params)
  pushCommand('event', name, safe)
  pushToDataLayer({ event: `pelora_${name}`, ...safe })
}
