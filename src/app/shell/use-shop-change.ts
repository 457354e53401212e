import { useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { usePageStore } from '#core/browser/page-store.ts'
import { reloadPage } from '#core/errors/not-loaded.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { shopStore } from '#core/session/shop-of-page.ts'

/**
 * Somebody may join a team on the phone, or sign in on the other site in a window beside this one. So a page asks when it
 * is looked at again or left for another, and loads anew once an answer comes from another shop.
 */
export function useShopChange(path: string): void {
  const client = useQueryClient()
  const shop = usePageStore(shopStore)

  // Without a connection the page stays, and the next such answer tries again.
  useEffect(() => {
    if (shop.isLeft) void reloadPage()
  }, [shop])

  useEffect(() => {
    const { queryKey } = entitlementQuery()
    const ask = () => {
      if (document.visibilityState === 'visible')
        void client.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false })
    }
    window.addEventListener('focus', ask)
    document.addEventListener('visibilitychange', ask)
    return () => {
      window.removeEventListener('focus', ask)
      document.removeEventListener('visibilitychange', ask)
      ask()
    }
  }, [client, path])
}
