import { QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useEffect, useState } from 'react'
import { dataClient } from '#core/data/client.ts'
import { refreshEverything } from '#core/data/topics.ts'
import { onNextPerson } from '#core/session/session.ts'
import { onCallLocaleChange } from '#locale/call-locale.ts'

export function DataCache({ children }: { children: ReactNode }) {
  const [client] = useState(dataClient)

  // What was read or made for one person is not shown to the next.
  useEffect(
    () =>
      onNextPerson(() => {
        client.getMutationCache().clear()
        void client.resetQueries()
      }),
    [client],
  )

  // The server words its answers in the page's language.
  useEffect(() => onCallLocaleChange(() => void refreshEverything(client)), [client])

  return <QueryClientProvider client={client}>{children}</QueryClientProvider>
}
