import { useIsMutating, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { usePageStoreField } from '#core/browser/page-store.ts'
import { untilServerAnswers } from '#core/errors/connection.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import { SHOP_CHANGE, shopStore } from '#core/session/shop-of-page.ts'

/** Once: on a slow line a second reload would only begin the first one anew. */
async function loadAnew(): Promise<void> {
  await untilServerAnswers(new AbortController().signal, () => {})
  location.reload()
}

/**
 * Somebody may join a team on the phone, or sign in on the other site in a window beside this one. So a page asks when it
 * is looked at again or left for another, and loads anew once an answer comes from another shop.
 */
export function useShopChange(path: string): void {
  const client = useQueryClient()
  const isLeft = usePageStoreField(shopStore, 'isLeft')
  const isLedOn = useIsMutating({ mutationKey: SHOP_CHANGE }) > 0

  useEffect(() => {
    if (isLeft && !isLedOn) void loadAnew()
  }, [isLeft, isLedOn])

  useEffect(() => {
    const { queryKey } = entitlementQuery()
    const ask = () => {
      if (document.visibilityState === 'visible')
        void client.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false })
    }
    // A refusal names no shop, and may be due to another one.
    const unsubscribe = client.getMutationCache().subscribe((event) => {
      if (event.type === 'updated' && event.action.type === 'error') ask()
    })
    window.addEventListener('focus', ask)
    document.addEventListener('visibilitychange', ask)
    return () => {
      unsubscribe()
      window.removeEventListener('focus', ask)
      document.removeEventListener('visibilitychange', ask)
      ask()
    }
  }, [client, path])
}
