import { useEffect, useMemo, useReducer } from 'react'
import { onNextPerson } from '#core/session/session.ts'
import { entriesOf, filterEntries } from './entries.ts'
import type { InboxItem } from './inbox.ts'
import { FIRST_SELECTION, nextSelection } from './selection.ts'

/** With a reply that is only half written, the inbox comes back as it was left for another screen. */
let left = FIRST_SELECTION
onNextPerson(() => {
  left = FIRST_SELECTION
})

/** The open entry stays open while the inbox holds it, also when the filter no longer lists it. */
export function useSelection(items: InboxItem[]) {
  const [selection, dispatch] = useReducer(nextSelection, left)
  const { tab, filter, held } = selection
  const entries = useMemo(() => entriesOf(items), [items])
  const visible = useMemo(() => filterEntries(entries[tab], filter), [entries, tab, filter])

  const open = entries[tab].find(({ key }) => key === held?.key)
  if (!open && (held || visible.length > 0)) dispatch({ type: 'replaced', entry: visible[0] })

  useEffect(() => {
    left = held?.text.trim() ? selection : FIRST_SELECTION
  }, [selection, held])

  return { ...selection, entries, visible, open, text: held?.text ?? '', dispatch }
}

export type InboxSelection = ReturnType<typeof useSelection>
