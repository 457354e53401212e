import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useEffect, useState } from 'react'
import { sessionStore } from '#core/session/session.ts'

/** One cache for each document, so that a server render never sees another visitor's records. */
export function DataCache({ children }: { children: ReactNode }) {
  const [client] = useState(
    () =>
      new QueryClient({
        defaultOptions: {
          queries: { staleTime: 20_000, retry: 1, refetchOnWindowFocus: false },
          // Without a connection a change fails at once; held back, it would happen when nobody expects it.
          mutations: { networkMode: 'always' },
        },
      }),
  )

  // What was read for one person is not shown to the next.
  useEffect(() => {
    let known = sessionStore.get().user?.id
    return sessionStore.subscribe(() => {
      const { user } = sessionStore.get()
      if (!user) return
      if (known && known !== user.id) void client.resetQueries()
      known = user.id
    })
  }, [client])

  return <QueryClientProvider client={client}>{children}</QueryClientProvider>
}
