import { useQuery } from '@tanstack/react-query'
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { usePageStore } from '#core/browser/page-store.ts'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { typedStore } from '#core/typed/typed-store.ts'
import {
  entriesOf,
  type Entry,
  entryKey,
  filterEntries,
  type InboxFilter,
  type InboxTab,
  wholeEntry,
} from './entries.ts'
import { type InboxItem, isDmChannel } from './inbox.ts'
import { customerItemsQuery } from './queries.ts'
import { type Addressee, type Replies, textFor, unsentIn, withoutSent, withReply } from './replies.ts'

interface Selection {
  tab: InboxTab
  filter: InboxFilter
  /** None until the list has something to show; its first entry is then open. */
  openKey?: string
  /** Who wrote it. The inbox may leave out what has been answered, or its older part. */
  customer?: string
  /** A person chose it, which on a phone opens it. */
  isPicked: boolean
}

const FIRST_SELECTION: Selection = { tab: 'dm', filter: 'all', isPicked: false }
const NO_REPLIES: Replies = {}

/** Outlives the screen, so that a half-written reply waits there, and one that is on its way leaves its field. */
const store = typedStore('inbox', { ...FIRST_SELECTION, replies: NO_REPLIES })

const change = (changes: Partial<typeof store.initial>) => store.set((now) => ({ ...now, ...changes }))

const opening = (entry: Entry | undefined, isPicked: boolean) => ({
  openKey: entry?.key,
  customer: entry?.item.senderId,
  isPicked,
})

const narrow = (to: { tab: InboxTab } | { filter: InboxFilter }) =>
  change({ ...to, ...opening(undefined, false) })

const pick = (entry: Entry) => change(opening(entry, true))

/** From another screen, on the way to the inbox: whoever has read these words there answers them. */
export const pickItem = (item: Pick<InboxItem, 'id' | 'channel' | 'senderId' | 'senderName'>) =>
  change({
    tab: isDmChannel(item.channel) ? 'dm' : 'comments',
    filter: 'all',
    openKey: entryKey(item),
    customer: item.senderId,
    isPicked: true,
  })

const write = (to: Addressee, text: string, over?: string) =>
  change({ replies: withReply(store.get().replies, to, text, over) })

const markAsSent = (to: Addressee, text: string) =>
  change({ replies: withoutSent(store.get().replies, to, text) })

/** As it is by now, which a late answer asks for. */
const textOf = ({ key }: Addressee) => textFor(key, store.get().replies)

/** The open entry as a whole. It stays open while it exists, also when filter or inbox no longer list it. */
function useOpenEntry(items: InboxItem[], listed: Entry | undefined) {
  const { openKey, customer } = usePageStore(store)
  const isPart = listed ? listed.earlier > 0 : Boolean(openKey && customer)
  const written = useQuery({
    ...customerItemsQuery(customer, listed?.earlier),
    enabled: isPart,
  })
  const { data, isFetching, isLoadingError } = written
  // What the inbox leaves out from now on stays in sight until it has been read.
  const [before, setBefore] = useState(items)
  if (before !== items && (!isPart || data)) setBefore(items)
  const open = useMemo(() => {
    const known = data ?? before.filter(({ senderId }) => senderId === customer)
    return (isPart && wholeEntry(openKey, known, items)) || listed
  }, [isPart, data, before, customer, openKey, items, listed])
  // Whoever was picked is not replaced where they could not be read: the next reply would go to somebody else.
  return { open, isComing: isPart && (isFetching || isLoadingError), written: isPart ? written : undefined }
}

export function useSelection(items: InboxItem[]) {
  const [left, keepForBack] = useLeftState<Selection | undefined>('selection', undefined)
  // Before the first look into the store, which would open the first entry.
  useState(() => left && change(left))
  const { tab, filter, openKey, customer, isPicked, replies } = usePageStore(store)
  useEffect(
    () => keepForBack({ tab, filter, openKey, customer, isPicked }),
    [keepForBack, tab, filter, openKey, customer, isPicked],
  )
  const entries = useMemo(() => entriesOf(items), [items])
  const visible = useMemo(() => filterEntries(entries[tab], filter), [entries, tab, filter])

  const { open, isComing, written } = useOpenEntry(
    items,
    entries[tab].find(({ key }) => key === openKey),
  )
  const [first] = visible
  const isReplaced = !open && !isComing && openKey !== first?.key
  useLayoutEffect(() => {
    if (isReplaced) change(opening(first, false))
  }, [isReplaced, first])

  const found = useRef({ tab, filter, openKey, customer, isPicked })
  useEffect(() => {
    // In development React leaves each screen once and comes back, which would lose what a link has picked.
    if (found.current.isPicked) change(found.current)
    return () => {
      const now = store.get()
      if (!textFor(now.openKey, now.replies).trim())
        change({ ...FIRST_SELECTION, ...opening(undefined, false) })
    }
  }, [])

  return {
    tab,
    filter,
    isPicked,
    entries,
    visible,
    open,
    /** All that the open entry's customer wrote, where the inbox holds only a part. */
    written,
    text: textFor(openKey, replies),
    unsent: unsentIn(replies, (key) =>
      [...entries.dm, ...entries.comments, open].some((entry) => entry?.key === key),
    ),
    narrow,
    pick,
    write,
    markAsSent,
    textOf,
  }
}

export type InboxSelection = ReturnType<typeof useSelection>
