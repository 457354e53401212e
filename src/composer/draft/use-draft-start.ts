import { type QueryClient, useQueryClient } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { useEffect, useLayoutEffect } from 'react'
import { followCardLink } from '#composer/card/from-card.tool.ts'
import { handlePhotoFile } from '#composer/intake/take-photo.ts'
import { handleVideoFile } from '#composer/intake/take-video.ts'
import { followStockLink } from '#composer/stock/stock.tool.ts'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { dataUrlToFile, takeHandoff } from '#guides/tools/handoff.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { draftFromQuery, isComposerOpen, topicWithTags } from './address.ts'
import { changeCrop, readStoredCrop } from './crop-store.ts'
import { changeDraft, currentDraft } from './draft-store.ts'
import { EMPTY_DRAFT } from './draft.ts'
import { takeParkedDraft } from './parked-draft.ts'

const BROUGHT_OVER = defineTexts({
  tr: 'Ücretsiz araçtan aktarıldı.',
  en: 'Brought over from the free tool.',
})

async function restoreParkedDraft(): Promise<void> {
  const parked = takeParkedDraft()
  // Where the page was never left, its own draft is the newer one.
  if (!parked || currentDraft() !== EMPTY_DRAFT) return
  changeDraft(parked.fields)

  const crop = readStoredCrop()
  const file = await parked.file
  if (!file) return
  if (parked.fields.mediaKind === 'video') return handleVideoFile(file)
  const { productName, storyText } = currentDraft()
  if (!(await handlePhotoFile(file))) return
  changeDraft({ productName: currentDraft().productName || productName, storyTextMoved: Boolean(storyText) })
  if (crop) changeCrop(crop)
}

function takeQuery(client: QueryClient): void {
  const params = new URLSearchParams(window.location.search)
  // A change of language is no new link.
  params.delete('lang')
  const readQuery = params.toString()
  // The address is ahead of the screen while the next one loads.
  if (!isComposerOpen() || readQuery === currentDraft().readQuery) return
  changeDraft({ ...draftFromQuery(readQuery, Date.now()), readQuery })
  followStockLink(params)
  followCardLink(params, client)
}

async function takeToolResult(): Promise<void> {
  const handoff = takeHandoff()
  if (!handoff) return
  const { hashtags, image } = handoff
  if (hashtags) changeDraft({ topicBrief: topicWithTags(currentDraft().topicBrief, hashtags) })
  const file = image && (await dataUrlToFile(image.dataUrl, image.name).catch(() => null))
  const photoTaken = file && (await handlePhotoFile(file))
  if (hashtags || photoTaken) toast.success(BROUGHT_OVER[pageLocale()])
}

/** Takes over what was brought along: a draft that waited for the page's return, a link, a free tool's result. */
export function useDraftStart(): void {
  const client = useQueryClient()
  const query = useLocation({ select: ({ searchStr }) => searchStr })
  useLayoutEffect(() => void restoreParkedDraft(), [])
  useLayoutEffect(() => takeQuery(client), [query, client])
  useEffect(() => void takeToolResult(), [])
}
