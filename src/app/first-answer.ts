import type { QueryClient } from '@tanstack/react-query'
import { sessionStore } from '#core/session/session.ts'

const PATIENCE_MS = 1500

/** A signed-in screen comes from the server empty. This waits until one of its reads has ended, or nobody is signed in. */
export function firstAnswer(client: QueryClient): Promise<void> {
  const cache = client.getQueryCache()
  return new Promise((resolve) => {
    const timer = setTimeout(end, PATIENCE_MS)
    const subscriptions = [cache.subscribe(look), sessionStore.subscribe(look)]

    function end() {
      clearTimeout(timer)
      for (const unsubscribe of subscriptions) unsubscribe()
      resolve()
    }

    function look() {
      const { user, isPending } = sessionStore.get()
      if ((!isPending && !user) || cache.getAll().some((query) => query.isFetched())) end()
    }

    look()
  })
}
