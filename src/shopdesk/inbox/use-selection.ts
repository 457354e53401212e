import { useEffect, useLayoutEffect, useMemo } from 'react'
import { usePageStore } from '#core/browser/page-store.ts'
import { typedStore } from '#core/typed/typed-store.ts'
import { entriesOf, filterEntries, type InboxFilter, type InboxTab } from './entries.ts'
import type { InboxItem } from './inbox.ts'
import { type Addressee, type Replies, textFor, unsentIn, withReply } from './replies.ts'

interface Selection {
  tab: InboxTab
  filter: InboxFilter
  /** None until the list has something to show; its first entry is then open. */
  openKey?: string
  /** A person chose it, which on a phone opens it. */
  isPicked: boolean
}

const FIRST_SELECTION: Selection = { tab: 'dm', filter: 'all', isPicked: false }
const NO_REPLIES: Replies = {}

/** Outlives the screen, so that a half-written reply waits there, and one that is on its way leaves its field. */
const store = typedStore('inbox', { ...FIRST_SELECTION, replies: NO_REPLIES })

const change = (changes: Partial<typeof store.initial>) => store.set((now) => ({ ...now, ...changes }))

const narrow = (to: { tab: InboxTab } | { filter: InboxFilter }) =>
  change({ ...to, openKey: undefined, isPicked: false })

const pick = (key: string) => change({ openKey: key, isPicked: true })

const write = (to: Addressee, text: string, over?: string) =>
  change({ replies: withReply(store.get().replies, to, text, over) })

/** The open entry stays open while the inbox holds it, also when the filter no longer lists it. */
export function useSelection(items: InboxItem[]) {
  const { tab, filter, openKey, isPicked, replies } = usePageStore(store)
  const entries = useMemo(() => entriesOf(items), [items])
  const visible = useMemo(() => filterEntries(entries[tab], filter), [entries, tab, filter])

  const open = entries[tab].find(({ key }) => key === openKey)
  const first = visible[0]?.key
  const isReplaced = !open && openKey !== first
  useLayoutEffect(() => {
    if (isReplaced) change({ openKey: first, isPicked: false })
  }, [isReplaced, first])

  useEffect(
    () => () => {
      const now = store.get()
      if (!textFor(now.openKey, now.replies).trim()) change({ ...FIRST_SELECTION, openKey: undefined })
    },
    [],
  )

  return {
    tab,
    filter,
    isPicked,
    entries,
    visible,
    open,
    text: textFor(openKey, replies),
    unsent: unsentIn(replies, (key) =>
      [...entries.dm, ...entries.comments].some((entry) => entry.key === key),
    ),
    narrow,
    pick,
    write,
  }
}

export type InboxSelection = ReturnType<typeof useSelection>
