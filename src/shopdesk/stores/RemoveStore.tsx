/*
 * Puts a remove button on a store row and opens the confirmation dialog on demand.
 */
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { lazyDialog } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { CommerceStore } from './store.ts'

/**
 * The dynamic import keeps the dialog's code apart from this module; a static import would bundle
 * it with the list.
 */
const RemoveStoreDialog = lazyDialog(async () => (await import('./RemoveStoreDialog.tsx')).RemoveStoreDialog)

const REMOVE = defineTexts({ tr: 'Kaldır', en: 'Remove' })

export function RemoveStore({ store }: { store: CommerceStore }) {
  const remove = useTexts(REMOVE)
  // The dialog is mounted only while this is true, so each opening starts afresh.
  const [isAsking, setAsking] = useState(false)
  return (
    <>
      <Button variant="ghost" size="sm" className="ml-auto" onClick={() => setAsking(true)}>
        {remove}
      </Button>
      {isAsking && <RemoveStoreDialog store={store} onClose={() => setAsking(false)} />}
    </>
  )
}
