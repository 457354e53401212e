/*
 * Offers the Instagram formats for the draft's photo and writes the choice back to the draft. It
 * draws nothing when the draft's frame has no Instagram photo.
 */
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { automaticFormat, frameOf } from '#composer/draft/frame.ts'
import { InstagramFormatPicker } from '#media/InstagramFormatPicker.tsx'

export function PhotoFormats() {
  const draft = useWordlessDraft()
  if (!frameOf(draft).instagramPhoto) return null
  return (
    <InstagramFormatPicker
      value={draft.formatChoice}
      autoPick={automaticFormat(draft)}
      photo={draft.screenPhoto ?? draft.photo}
      focus={draft.photoMeta?.focus}
      onChange={(formatChoice) => changeDraft({ formatChoice })}
    />
  )
}
