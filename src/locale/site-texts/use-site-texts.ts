import { startTransition, useEffect, useState } from 'react'
import { afterFirstInput } from '#core/browser/after-first-input.ts'
import { pageUsable } from '#core/browser/page-usable.ts'
import { deviceStorage } from '#core/browser/storage.ts'
import { isShopDeskHost } from '#core/config/desk.ts'
import { isRecord } from '#core/config/is-record.ts'
import { completeSiteTexts, DEFAULT_SITE_TEXTS, type SiteTexts } from './site-texts.ts'
import { applySiteTokens } from './site-tokens.ts'

const SITE_TEXTS_CACHE_KEY = 'pelora-site-texts'

function readCachedSiteTexts(): SiteTexts {
  const cached = deviceStorage.readJson(SITE_TEXTS_CACHE_KEY)
  return isRecord(cached) && cached.tr && cached.en ? completeSiteTexts(cached) : DEFAULT_SITE_TEXTS
}

/** Null when there is no usable answer; the page then keeps the texts it has, without a word. */
async function loadSiteTexts(): Promise<SiteTexts | null> {
  await pageUsable
  try {
    const { getSiteTexts } = await import('./operations.ts')
    const answer: unknown = await getSiteTexts()
    return isRecord(answer) ? completeSiteTexts(answer) : null
  } catch {
    return null
  }
}

/** The staff's texts and tokens: the last known ones at once, then the server's, once for each page. */
export function useSiteTexts(): SiteTexts {
  const [texts, setTexts] = useState(DEFAULT_SITE_TEXTS)

  useEffect(() => {
    const mounted = new AbortController()

    function show(next: SiteTexts) {
      applySiteTokens(next)
      // The usual answer is the known one, which is no reason to render every screen again.
      startTransition(() =>
        setTexts((known) => (JSON.stringify(known) === JSON.stringify(next) ? known : next)),
      )
    }

    async function refresh() {
      const loaded = await loadSiteTexts()
      if (!loaded || mounted.signal.aborted) return
      show(loaded)
      deviceStorage.write(SITE_TEXTS_CACHE_KEY, JSON.stringify(loaded))
    }

    show(readCachedSiteTexts())
    const isShopLanding = isShopDeskHost(location.host) && location.pathname === '/'
    if (isShopLanding) afterFirstInput(() => void refresh(), mounted.signal)
    else void refresh()
    return () => mounted.abort()
  }, [])

  return texts
}
