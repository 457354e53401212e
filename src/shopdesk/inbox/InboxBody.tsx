/*
 * Lays out a loaded inbox: notices on top, the tabbed list beside the open conversation, or that
 * conversation alone where the view is narrow. The selection made from the inbox's items holds the
 * tab, the filter, the open entry and the typed text, and both the list and the reply area work
 * from it. A pick in the list goes through one handler that selects the entry, enters the
 * conversation view and marks the entry seen where needed.
 */
import { useCallback, useEffect, useId, useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { InstagramCommentsPermissionNote } from '#posts/comments/InstagramCommentsPermissionNote.tsx'
import { Conversation } from './conversation/Conversation.tsx'
import { ReplyArea } from './conversation/ReplyArea.tsx'
import { useReplying } from './conversation/use-replying.ts'
import { type Entry, type InboxTab, isTooLate } from './entries.ts'
import type { Inbox } from './inbox.ts'
import { NoAccount, NoEntries } from './list/EmptyInbox.tsx'
import { EntryList } from './list/EntryList.tsx'
import { LostAccountNote } from './LostAccountNote.tsx'
import { MetaPendingNote } from './MetaPendingNote.tsx'
import { markSeenMutation } from './queries.ts'
import { ReplyDrafts } from './ReplyDrafts.tsx'
import { UnsentReply } from './UnsentReply.tsx'
import { useConversationView } from './use-conversation-view.ts'
import { useSelection } from './use-selection.ts'

const TEXTS = defineTexts({
  tr: {
    tabs: 'Gelen kutusu',
    dm: 'Direkt Mesajlar (DM)',
    comments: 'Gönderi Yorumları',
    notWhole: 'Önceki mesajlar yüklenemedi.',
  },
  en: {
    tabs: 'Inbox',
    dm: 'Direct messages (DM)',
    comments: 'Post comments',
    notWhole: 'Earlier messages could not be loaded.',
  },
})

const TABS: InboxTab[] = ['dm', 'comments']

export function InboxBody({ inbox }: { inbox: Inbox }) {
  const texts = useTexts(TEXTS)
  const panelId = useId()
  const selection = useSelection(inbox.items)
  const { isNarrow, isAlone, enter, leave } = useConversationView(selection.isPicked)
  const { tab, filter, entries, visible, open, written, unsent, narrow, pick, write } = selection
  // A key is passed only while a conversation is on screen. In a narrow view that still shows the
  // list, `open` may be set although nobody sees it, so undefined is passed then.
  const replying = useReplying(selection, isAlone || !isNarrow ? open?.key : undefined)
  const { send: markSeen } = useChange(markSeenMutation(), { quiet: true })

  // An entry that neither needs a look nor is too late sends nothing, so going back and forth
  // between such entries costs no requests.
  const see = useCallback(
    (entry: Entry) => {
      if (entry.needsLook || isTooLate(entry)) void markSeen(entry.item)
    },
    [markSeen],
  )
  const pickAndEnter = useCallback(
    (entry: Entry) => {
      pick(entry)
      enter()
      see(entry)
    },
    [pick, enter, see],
  )

  // What was picked on another screen is opened here.
  const isOpened = useRef(false)
  // Runs until the first time an entry is open, then the ref shuts it for as long as the component
  // is mounted. An entry that is open without having been picked shuts it too but is not marked
  // seen. Later picks call `see` themselves, so a second run here would only repeat them.
  useEffect(() => {
    if (!open || isOpened.current) return
    isOpened.current = true
    if (selection.isPicked) see(open)
  }, [open, selection.isPicked, see])

  const notWhole = written && <Loaded query={written} failed={texts.notWhole} />
  // The key mounts a fresh conversation for each entry, so the scroll state and the heading's
  // focus effect start anew. The typed text lives in the selection and outlasts this.
  const conversation = open ? (
    <Conversation key={open.key} entry={open} drafts={inbox.drafts} onBack={isAlone ? leave : undefined}>
      {notWhole}
      <ReplyArea entry={open} text={selection.text} replying={replying} />
    </Conversation>
  ) : (
    notWhole
  )

  const drafts = inbox.drafts.length > 0 && <ReplyDrafts inbox={inbox} entries={entries} />

  if (isAlone) return conversation
  // A pending Meta approval hides the sync note, so at most one of the two shows. Drafts are
  // placed in both branches and stay reachable with no account connected. The tab counts come from
  // `entries`, not `visible`, so a filter leaves them as they are.
  return (
    <>
      {unsent.map((reply) => (
        <UnsentReply key={reply.key} name={reply.name} text={reply.text} onClose={() => write(reply, '')} />
      ))}
      {inbox.metaPending ? <MetaPendingNote /> : inbox.syncNote && <LostAccountNote note={inbox.syncNote} />}
      {inbox.connectedPlatforms.length === 0 ? (
        <>
          {drafts}
          <NoAccount />
        </>
      ) : (
        <div className="inbox-split">
          <div className="grid grid-cols-1 content-start gap-3">
            {drafts}
            <FilterBar
              tabs
              className="inbox-tabs"
              label={texts.tabs}
              controls={panelId}
              options={TABS.map((value) => ({ value, label: texts[value], count: entries[value].length }))}
              value={tab}
              onChange={(value) => narrow({ tab: value })}
            />
            <div id={panelId} role="tabpanel" aria-label={texts[tab]} className="grid grid-cols-1 gap-4">
              {entries[tab].length === 0 ? (
                <NoEntries tab={tab} syncNote={inbox.syncNote} />
              ) : (
                <EntryList
                  {...{ tab, filter }}
                  entries={visible}
                  openKey={isNarrow && !selection.isPicked ? undefined : open?.key}
                  onPick={pickAndEnter}
                  onNarrow={narrow}
                />
              )}
            </div>
          </div>
          {!isNarrow && conversation}
        </div>
      )}
      {tab === 'comments' && <InstagramCommentsPermissionNote />}
    </>
  )
}
