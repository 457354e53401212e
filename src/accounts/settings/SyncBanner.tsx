/*
 * Warns that the connections could not be loaded, and offers to load them again or to put the
 * notice away.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { connectionsQuery } from '#connections/queries.ts'
import { Button } from '#core/ui/Button.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useDictionary } from '#locale/use-dictionary.ts'
import { searchMatch } from './search.ts'

export function SyncBanner({ search }: { search: string }) {
  const t = useDictionary()
  const { isError, refetch } = useQuery(connectionsQuery())
  // Lasts as long as the banner is mounted; a later error in that time stays hidden too.
  const [isDismissed, setDismissed] = useState(false)
  // A search that does not match these words hides the notice like any other row. The return
  // stands after the hooks, which have to run on every render.
  if (!isError || isDismissed || !searchMatch(search, 'sync senkron hesap connection retry')) return null

  return (
    <Notice
      tone="failed"
      title={t('settings.syncTitle')}
      action={
        <>
          <Button variant="outline" size="sm" onClick={() => refetch()}>
            {t('settings.retry')}
          </Button>
          <Button variant="ghost" size="sm" onClick={() => setDismissed(true)}>
            {t('settings.dismiss')}
          </Button>
        </>
      }
    >
      {t('settings.syncBody')}
    </Notice>
  )
}
