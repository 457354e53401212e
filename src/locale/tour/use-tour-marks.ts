import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'
import { refreshTopics } from '#core/data/topics.ts'
import type { Entitlement } from '#core/session/account.ts'
import { completeProductTour } from './operations.ts'
import { finishProductTour, tourStore } from './tour-store.ts'

/** Never fails: the introduction is over whether the server hears of it or not. */
async function markOnboarded(client: QueryClient): Promise<void> {
  await completeProductTour().catch(() => {})
  await refreshTopics(client, ['account'])
}

/** Tells the server when a tour has ended, and of a new account that it has seen the shell. */
export function useTourMarks(account: Entitlement | undefined): void {
  const client = useQueryClient()
  const isMarked = useRef(false)

  useEffect(
    () =>
      tourStore.subscribe(() => {
        if (!tourStore.get()) void markOnboarded(client)
      }),
    [client],
  )

  useEffect(() => {
    finishProductTour()
    if (!account || account.onboarded || isMarked.current) return
    isMarked.current = true
    void markOnboarded(client)
  }, [account, client])
}
