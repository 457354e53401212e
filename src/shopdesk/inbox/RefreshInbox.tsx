/*
 * A button that reads the inbox and the automatic replies again, shows that a read is under way
 * and tells of a failed one.
 */
import { useIsFetching, useQueryClient } from '@tanstack/react-query'
import { RefreshCw } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { refreshTopics } from '#core/data/topics.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { useTexts } from '#locale/use-locale.ts'
import { inboxQuery } from './queries.ts'

const REFRESHING = defineTexts({ tr: 'Yenileniyor…', en: 'Refreshing…' })

/** A `compact` one shows only its sign on a phone. */
export function RefreshInbox({ label, compact }: { label: string; compact?: boolean }) {
  const refreshing = useTexts(REFRESHING)
  const client = useQueryClient()
  const { queryKey } = inboxQuery()
  // Counts any running read of the inbox, not just those started here, so the sign also turns
  // during the first load or a background read.
  const isReading = useIsFetching({ queryKey }) > 0

  // `aria-disabled` leaves the button focusable and clickable, so this check is what stops a
  // second refresh during a read.
  async function refresh() {
    if (isReading) return
    await refreshTopics(client, ['inbox', 'autoReplies'])
    // What was read before stays on the page, which would pass for "nothing new".
    const failure = client.getQueryState(queryKey)?.error
    // The state is looked up after the wait, when the query holds the outcome of this refresh.
    if (failure) tellFailure(failure)
  }

  return (
    <Button
      variant="outline"
      aria-disabled={isReading}
      className={cx(compact && 'inbox-refresh')}
      onClick={() => void refresh()}
    >
      <RefreshCw className={cx(isReading && 'motion-safe:animate-spin')} />
      <span className={cx(compact && 'max-md:sr-only')}>{isReading ? refreshing : label}</span>
    </Button>
  )
}
