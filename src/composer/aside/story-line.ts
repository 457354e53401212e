import { useEffect, useEffectEvent, useState } from 'react'
import { isCreating } from '#composer/create/creation.ts'
import { useCrop } from '#composer/draft/crop-store.ts'
import { changeDraft, currentDraft } from '#composer/draft/draft-store.ts'
import { marksOf, type Draft } from '#composer/draft/draft.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { storyThirdOf } from '#media/editor/place-marks.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import { analyzeStoryFrame } from '#media/story/analyze-story-frame.ts'
import { DEFAULT_STORY_TEXT_POSITION } from '#media/story/story-text.ts'
import { whenSettled } from '#media/worker/when-settled.ts'
import { generateStoryText } from '#posts/operations.ts'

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
  const { productName, topicBrief, storyText } = currentDraft()
  const data = { product: productName, brief: topicBrief, en: pageLocale() === 'en' }
  const answer = await generateStoryText({ data }).catch(() => null)
  const now = currentDraft()
  if (now.productName !== productName || now.storyText?.text !== storyText?.text) return
  // The picture of a post that is being made has been drawn without it.
  if (answer && !isCreating()) setStoryText(answer.text, productName)
}

/** Until the person has typed a line, the writer's follows the product's name. */
export function useStoryWriter({ productName, storyTextFor }: Draft) {
  const [openAsks, setOpenAsks] = useState(0)
  const outdated = storyTextFor !== null && storyTextFor !== productName && productName.trim() !== ''

  async function writeStoryText() {
    setOpenAsks((count) => count + 1)
    await askForLine()
    setOpenAsks((count) => count - 1)
  }

  const writeWhenNameRests = useEffectEvent(() => whenSettled(writeStoryText, NAME_RESTS_MS))
  useEffect(() => (outdated ? writeWhenNameRests() : undefined), [outdated, productName])

  return { writeStoryText, storyTextBusy: openAsks > 0 }
}

/** Until the person has moved the line, it goes to the calmest spot of the picture. */
export function useStoryPlacement(draft: Draft): void {
  const { photo, photoMeta, storyText, storyTextMoved } = draft
  const { x, y, scale } = useCrop(draft)
  const isFree = Boolean(storyText?.text.trim()) && !storyTextMoved
  const marks = marksOf(draft)
  const textPos = marks?.text.trim() ? marks.textPos : null

  useEffect(() => {
    if (!isFree || !photo || !photoMeta) return
    return whenSettled(async (isCurrent) => {
      const spot = await analyzeStoryFrame({
        photoDataUrl: photo,
        size: INSTAGRAM_FORMATS.story,
        crop: { x, y, scale },
        focus: photoMeta.focus,
        taken: textPos ? [storyThirdOf({ textPos })] : [],
      })
      const line = currentDraft().storyText
      if (line && isCurrent()) changeDraft({ storyText: { ...line, x: spot.x, y: spot.y, tone: spot.tone } })
    }, PICTURE_RESTS_MS)
  }, [isFree, textPos, photo, photoMeta, x, y, scale])
}
