import { defineTexts } from '#core/config/locale.ts'

export const SIGN_IN_AGAIN = defineTexts({ tr: 'Yeniden giriş yap', en: 'Sign in again' })

/** For a plain link: this page still believes in its session, and a new one asks again. */
export function signInAgainHref(): string {
  return `/login?next=${encodeURIComponent(location.href)}`
}
