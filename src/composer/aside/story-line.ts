import { useEffect, useEffectEvent, useState } from 'react'
import { isCreating } from '#composer/create/creation.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { isBareDesign, type Draft } from '#composer/draft/draft.ts'
import { pictureKey } from '#composer/draft/picture-request.ts'
import { pageLocale } from '#locale/page-locale.ts'
import type { PostImageRequest } from '#media/compose/request.ts'
import type { PhotoChange } from '#media/editor/photo-edit.ts'
import { analyzeStoryFrame } from '#media/story/analyze-story-frame.ts'
import type { StorySpot } from '#media/story/story-spot.ts'
import { DEFAULT_STORY_TEXT_POSITION } from '#media/story/story-text.ts'
import { whenSettled } from '#media/worker/when-settled.ts'
import { generateStoryText } from '#posts/operations.ts'
import { useWantedPreview } from './wanted-preview.ts'

const NAME_RESTS_MS = 700
const PICTURE_RESTS_MS = 300

function setStoryText(text: string, storyTextFor: string | null): void {
  changeDraft({
    storyText: { ...(currentDraft().storyText ?? DEFAULT_STORY_TEXT_POSITION), text },
    storyTextFor,
  })
}

export const typeStoryText = (text: string) => setStoryText(text, null)

/** A failure leaves the line as it was. An answer to another name, or to a line typed over since, is dropped. */
async function askForLine(): Promise<void> {
  const draft = currentDraft()
  const { productName, topicBrief, storyText } = draft
  const data = { product: productName, brief: topicBrief, en: pageLocale() === 'en' }
  const answer = await generateStoryText({ data }).catch(() => null)
  const now = currentDraft()
  if (now.productName !== productName || now.storyText?.text !== storyText?.text) return
  // The picture of a post that is being made has been drawn without it.
  // A design gets no line unless somebody asks for it, who wants it there whatever the name.
  if (answer && !isCreating()) setStoryText(answer.text, isBareDesign(draft) ? null : productName)
}

/** Until the person has typed a line, the writer's follows the product's name. A finished design has its own words. */
export function useStoryWriter(draft: Draft) {
  const { productName, storyTextFor } = draft
  const [openAsks, setOpenAsks] = useState(0)
  const isOfOtherName = storyTextFor !== null && storyTextFor !== productName
  const outdated = isOfOtherName && productName.trim() !== '' && !isBareDesign(draft)

  async function writeStoryText() {
    setOpenAsks((count) => count + 1)
    await askForLine()
    setOpenAsks((count) => count - 1)
  }

  const writeWhenNameRests = useEffectEvent(() => whenSettled(writeStoryText, NAME_RESTS_MS))
  useEffect(() => (outdated ? writeWhenNameRests() : undefined), [outdated, productName])

  return { writeStoryText, storyTextBusy: openAsks > 0 }
}

/** Until the person has moved the line, looks for the calmest spot of the picture that is clear of its other words. */
export function useStorySpot(
  { photoMeta, storyText, storyTextMoved }: Draft,
  request: PostImageRequest | undefined,
  onFound: (spot: StorySpot) => void,
  photoEdit?: PhotoChange,
): void {
  const isFree = Boolean(storyText?.text.trim()) && !storyTextMoved
  const key = isFree && photoMeta && request && pictureKey(request) + JSON.stringify(photoEdit)
  const search = useEffectEvent(() =>
    whenSettled(async (isCurrent) => {
      if (!request || !photoMeta) return
      const spot = await analyzeStoryFrame({ request, photoEdit, focus: photoMeta.focus })
      if (isCurrent()) onFound(spot)
    }, PICTURE_RESTS_MS),
  )
  useEffect(() => (key ? search() : undefined), [key])
}

export function useStoryPlacement(draft: Draft): void {
  useStorySpot(draft, useWantedPreview()?.request, (spot) => {
    const line = currentDraft().storyText
    if (line) changeDraft({ storyText: { ...line, ...spot } })
  })
}
