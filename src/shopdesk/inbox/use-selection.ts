import { useEffect, useLayoutEffect, useMemo } from 'react'
import { usePageStore } from '#core/browser/page-store.ts'
import { typedStore } from '#core/typed/typed-store.ts'
import { entriesOf, filterEntries } from './entries.ts'
import type { InboxItem } from './inbox.ts'
import { FIRST_SELECTION, nextSelection, type SelectionEvent } from './selection.ts'

/** Outlives the screen, so that a half-written reply waits there, and one that is on its way leaves its field. */
const selectionStore = typedStore('reply', FIRST_SELECTION)
const startAnew = () => selectionStore.set(FIRST_SELECTION)

const dispatch = (event: SelectionEvent) => selectionStore.set(nextSelection(selectionStore.get(), event))

/** The open entry stays open while the inbox holds it, also when the filter no longer lists it. */
export function useSelection(items: InboxItem[]) {
  const selection = usePageStore(selectionStore)
  const { tab, filter, held } = selection
  const entries = useMemo(() => entriesOf(items), [items])
  const visible = useMemo(() => filterEntries(entries[tab], filter), [entries, tab, filter])

  const open = entries[tab].find(({ key }) => key === held?.key)
  const isReplaced = !open && (held !== null || visible.length > 0)
  useLayoutEffect(() => {
    if (isReplaced) dispatch({ type: 'replaced', entry: visible[0] })
  }, [isReplaced, visible])

  useEffect(
    () => () => {
      if (!selectionStore.get().held?.text.trim()) startAnew()
    },
    [],
  )

  return { ...selection, entries, visible, open, text: held?.text ?? '', dispatch }
}

export type InboxSelection = ReturnType<typeof useSelection>
