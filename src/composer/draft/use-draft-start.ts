import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useLocation, useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent, useLayoutEffect } from 'react'
import { followCardLink, renewFromCard } from '#composer/card/from-card.tool.ts'
import { isCreating, resumeCreation, useIsCreating } from '#composer/create/creation.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { followStockLink } from '#composer/stock/stock.tool.ts'
import { goOnWith, isWorkedOn, startAnother, useUnfinished } from '#composer/unfinished/unfinished.ts'
import { readConnectReturn } from '#connections/connect.ts'
import { pageUsable } from '#core/browser/page-usable.ts'
import { defineTexts } from '#core/config/locale.ts'
import { dropLeftFiles } from '#core/typed/typed-store.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { dataUrlToFile, takeHandoff } from '#guides/tools/handoff.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { draftFromQuery, historyEntry, isComposerOpen, isForAnother, topicWithTags } from './address.ts'
import { changeDraft, currentDraft } from './draft-store.ts'
import { keptPosts } from './kept-posts.ts'

const BROUGHT_OVER = defineTexts({
  tr: 'Ücretsiz araçtan aktarıldı.',
  en: 'Brought over from the free tool.',
})

async function takeQuery(client: QueryClient): Promise<void> {
  const isBackFromConnecting = readConnectReturn() !== undefined
  // What an earlier page has left may have to be put aside, its photo included.
  await keptPosts.ready()
  const params = new URLSearchParams(window.location.search)
  // A change of language is no new link.
  params.delete('lang')
  const readQuery = params.toString()
  // The address is ahead of the screen while the next one loads.
  if (!isComposerOpen() || isCreating()) return
  const readEntry = historyEntry()
  const before = currentDraft()
  const kept = keptPosts.get()
  if (readEntry && readEntry === before.readEntry) return
  const isNewProduct = params.has('newCard')
  if (readQuery === before.readQuery && !isNewProduct) {
    // On a first visit there is nothing to note, for which the screen would be drawn a second time.
    if (readQuery || before.readEntry) changeDraft({ readEntry })
    return
  }
  if (isForAnother(readQuery, before)) {
    const left = !isNewProduct && kept.unfinished.find((post) => post.readQuery === readQuery)
    // As it does while nothing has come between.
    if (left) {
      goOnWith(left)
      return changeDraft({ readEntry })
    }
    startAnother()
  } else if (before.readQuery && !isBackFromConnecting && !kept.waiting && !isWorkedOn(kept)) {
    // The day of a link that was left alone would go on into the next post. Where a card has brought its photo, the
    // post is there already.
    startAnother()
  }
  changeDraft({ ...draftFromQuery(readQuery, Date.now()), readQuery, readEntry })
  followStockLink(params)
  followCardLink(params, client)
}

async function takeToolResult(): Promise<void> {
  const handoff = takeHandoff()
  if (!handoff) return
  const { hashtags, image } = handoff
  if (image && keptPosts.get().waiting) startAnother()
  if (hashtags) changeDraft({ topicBrief: topicWithTags(currentDraft().topicBrief, hashtags) })
  const file = image && (await dataUrlToFile(image.dataUrl, image.name).catch(() => null))
  const photoTaken = file && (await handlePhotoFile(file))
  if (hashtags || photoTaken) toast.success(BROUGHT_OVER[pageLocale()])
}

/** Takes over what was brought along: by a link, then from a free tool. */
export function useDraftStart(): void {
  const client = useQueryClient()
  const entry = useLocation({ select: ({ searchStr, state }) => `${state.__TSR_key} ${searchStr}` })
  const creating = useIsCreating()
  const unfinished = useUnfinished()
  const navigate = useNavigate()
  const resume = useEffectEvent(() =>
    resumeCreation(client, async (id) => {
      // Whoever has come by a fresh press wants another post.
      if (isComposerOpen() && historyEntry() === currentDraft().readEntry)
        await navigate({ to: '/posts/$id', params: { id } })
    }),
  )
  useLayoutEffect(() => void resume(), [])
  useLayoutEffect(() => void takeQuery(client), [entry, client, creating])
  useEffect(() => void keptPosts.ready().then(takeToolResult), [])
  // The list changes when a post that waited is gone on with.
  useEffect(() => void keptPosts.ready().then(() => renewFromCard(client)), [client, unfinished])
  useEffect(() => void pageUsable.then(dropLeftFiles), [])
}
