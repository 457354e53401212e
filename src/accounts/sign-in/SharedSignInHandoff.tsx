/*
 * Sends the browser on to the login page of the shared origin and shows a status line meanwhile.
 * The address is built in an effect because `location` exists only in the browser.
 */
import { useEffect } from 'react'
import { isShopDeskHost } from '#core/config/desk.ts'
import { SHARED_SIGN_IN_ORIGIN } from '#core/config/hosts.ts'
import { lastUserId } from '#core/session/session.ts'
import { pageLocale } from '#locale/page-locale.ts'
import type { LoginSearch } from './login-search.ts'
import { safeNextUrl } from './next-url.ts'

export function SharedSignInHandoff({ search: { next, provider, hesap } }: { search: LoginSearch }) {
  useEffect(() => {
    const target = safeNextUrl(next) ?? (isShopDeskHost(location.host) ? '/bugun' : '/')
    // The other site would take a bare path for its own, so '/bugun' gets this site's origin in
    // front; a full address goes as it is.
    const query = new URLSearchParams({
      r: '1',
      next: target.startsWith('/') ? location.origin + target : target,
    })
    if (provider) query.set('p', provider)
    // Whoever signs out is forgotten on this site only, and the other would say that their session has ended.
    const note = hesap ?? (lastUserId() ? undefined : 'cikis')
    if (note) query.set('hesap', note)
    if (pageLocale() === 'en') query.set('lang', 'en')
    // `replace` keeps this page out of the history, so that going back does not hand the person on
    // again.
    location.replace(`${SHARED_SIGN_IN_ORIGIN}/login?${query}`)
  }, [next, provider, hesap])

  return (
    <main lang="tr" className="grid min-h-dvh place-items-center text-small text-soft">
      <p role="status">Ortak girişe geçiliyor…</p>
    </main>
  )
}
