import { isRecord } from '#core/config/is-record.ts'
import { callLocale } from '#locale/call-locale.ts'

export const POPUP_PATH = '/auth/popup'
export const POPUP_MESSAGE_SOURCE = 'duda-auth-popup'

const CLOSED_CHECK_MS = 300
/** A popup posts its token and closes at once; the message may come after the closing was seen. */
const LATE_MESSAGE_MS = 400

export function openSignInPopup(providerId: string): Window | null {
  return window.open(
    `${location.origin}${POPUP_PATH}?providerId=${encodeURIComponent(providerId)}&lang=${callLocale()}`,
    `duda-signin-${Date.now()}`,
    'popup,width=500,height=650',
  )
}

/** The token that the popup sends, or null when it ends without one. */
export function waitForPopupToken(popup: Pick<Window, 'closed'>): Promise<string | null> {
  return new Promise((resolve) => {
    let grace: ReturnType<typeof setTimeout> | undefined
    const watch = setInterval(() => {
      if (popup.closed) grace ??= setTimeout(finish, LATE_MESSAGE_MS, null)
    }, CLOSED_CHECK_MS)

    function listen({ origin, data }: MessageEvent<unknown>) {
      if (origin !== location.origin || !isRecord(data) || data.source !== POPUP_MESSAGE_SOURCE) return
      finish(typeof data.token === 'string' ? data.token : null)
    }

    function finish(token: string | null) {
      window.removeEventListener('message', listen)
      clearInterval(watch)
      clearTimeout(grace)
      resolve(token)
    }

    window.addEventListener('message', listen)
  })
}
