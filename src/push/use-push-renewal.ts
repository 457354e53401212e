import { useEffect } from 'react'
import { usePageStore } from '#core/browser/page-store.ts'
import { holdsFor } from '#core/browser/people.ts'
import { sessionStore } from '#core/session/session.ts'
import { PUSH_PERSON_STORAGE_KEY } from './push-message.ts'

/**
 * The server stops notifying a browser when its session ends. Whoever turned notifications on here gets them back by
 * signing in again, and nobody else does.
 */
export function usePushRenewal(): void {
  const userId = usePageStore(sessionStore).user?.id
  useEffect(() => {
    if (!userId || !holdsFor(PUSH_PERSON_STORAGE_KEY, userId)) return
    import('./enable-push.ts').then(({ renewPush }) => renewPush()).catch(() => {})
  }, [userId])
}
