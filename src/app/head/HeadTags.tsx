import { type AnyRouter, Asset, type RouterManagedTag, useRouter, useTags } from '@tanstack/react-router'
import { useEffect } from 'react'
import { pageUsable } from '#core/browser/page-usable.ts'
import { useLocale } from '#locale/use-locale.ts'
import { loadTitles, translateTitle } from './browser-head.ts'
import { VIEWPORT } from './shown-page.ts'

/** The server's tags that describe one page, and would be wrong on the next. */
const PAGE_DESCRIPTION =
  '[rel=canonical],[hreflang],[name=description],[name=robots],[property^="og:"],[name^="twitter:"],[type="application/ld+json"]'

function isRendered({ tag, attrs }: RouterManagedTag): boolean {
  // Nothing but the entry is fetched before the first paint.
  if (tag === 'link') return attrs?.rel !== 'modulepreload'
  // React must not hold a tag that is removed below: it would fail when it comes to remove it itself.
  return tag !== 'meta' || typeof document === 'undefined' || attrs?.name === VIEWPORT.name
}

/** The entry is a few tiny files, which would otherwise be asked for one after the other. */
function entryPreloads({ ssr }: AnyRouter): RouterManagedTag[] {
  const [, ...imported] = ssr?.manifest?.routes.__root__?.preloads ?? []
  return imported.map((preload) => ({
    tag: 'link',
    attrs: {
      rel: 'preload',
      as: 'script',
      crossOrigin: '',
      href: typeof preload === 'string' ? preload : preload.href,
    },
  }))
}

export function HeadTags() {
  const router = useRouter()
  const { locale } = useLocale()
  const nonce = router.options.ssr?.nonce

  useEffect(() => {
    void pageUsable.then(loadTitles)
    const served = location.pathname
    return router.subscribe('onResolved', () => {
      if (location.pathname === served) return
      for (const tag of document.head.querySelectorAll(PAGE_DESCRIPTION)) tag.remove()
    })
  }, [router])

  useEffect(() => void pageUsable.then(() => translateTitle(router)), [router, locale])

  return [...useTags().filter(isRendered), ...entryPreloads(router)].map((tag) => (
    <Asset {...tag} key={JSON.stringify(tag)} nonce={nonce} />
  ))
}
