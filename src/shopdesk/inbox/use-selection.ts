import { useMemo, useReducer } from 'react'
import { entriesOf, filterEntries } from './entries.ts'
import type { InboxItem } from './inbox.ts'
import { FIRST_SELECTION, nextSelection } from './selection.ts'

/** The open entry stays open while the inbox holds it, also when the filter no longer lists it. */
export function useSelection(items: InboxItem[]) {
  const [selection, dispatch] = useReducer(nextSelection, FIRST_SELECTION)
  const { tab, filter, held } = selection
  const entries = useMemo(() => entriesOf(items), [items])
  const visible = useMemo(() => filterEntries(entries[tab], filter), [entries, tab, filter])

  const open = entries[tab].find(({ key }) => key === held?.key)
  if (!open && (held || visible.length > 0)) dispatch({ type: 'replaced', entry: visible[0] })

  return { ...selection, entries, visible, open, text: held?.text ?? '', dispatch }
}

export type InboxSelection = ReturnType<typeof useSelection>
