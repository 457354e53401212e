/*
 * Edits the caption of the chosen platform tab and says which target platforms will borrow another
 * one's text. The tabs, the text and its setter come from the shared caption state, so switching a
 * tab changes what the textarea shows and writes to.
 */
import { useId } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Label } from '#core/ui/form/Label.tsx'
import { Textarea } from '#core/ui/form/Textarea.tsx'
import { useFittingHeight } from '#core/ui/form/use-fitting-height.ts'
import { langOf } from '#locale/letters.ts'
import { useTexts } from '#locale/use-locale.ts'
import { BORROWED_TEXT } from '#platforms/caption/borrowed-text.ts'
import { platformDisplayName } from '#platforms/names.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { isBareStory } from '#posts/post.ts'
import { CaptionTabs } from './CaptionTabs.tsx'
import { TokenBadge } from './TokenBadge.tsx'

const TEXTS = defineTexts({
  tr: {
    label: 'Gönderi açıklaması',
    placeholder: 'Paylaşılacak metin. Başlığın kopyası değil.',
  },
  en: {
    label: 'Caption',
    placeholder: 'The text to post. Not a copy of the title.',
  },
})

export function CaptionField() {
  const { post, targets, caption, isTextHeld } = usePostDetail()
  const words = useTexts(TEXTS)
  const borrows = useTexts(BORROWED_TEXT)
  // Ties the label and the tabs to the textarea.
  const id = useId()
  const { tabs, written, text, setText } = caption
  // The first platform with a text of its own is named as the lender. If nothing is written,
  // source is undefined and the note stays away.
  const [source] = written
  // A bare story is left out, so it is not reported as borrowing.
  const lacksText = (platform: PlatformId) => !written.includes(platform) && !isBareStory(post, [platform])
  // With targets Instagram and X and only Instagram written, X is the borrower. With a single tab
  // the list stays empty.
  const borrowers = tabs.length > 1 ? targets.filter(lacksText) : []

  return (
    <div className="grid grid-cols-1 gap-1.5">
      <div className="flex flex-wrap items-center gap-x-3">
        <Label htmlFor={id}>{words.label}</Label>
        <TokenBadge />
      </div>
      <CaptionTabs controls={id} />
      <Textarea
        id={id}
        ref={useFittingHeight(text)}
        rows={4}
        translate="no"
        lang={langOf(text)}
        className="min-h-35 resize-none field-sizing-content"
        placeholder={words.placeholder}
        value={text}
        readOnly={isTextHeld}
        onValue={setText}
      />
      {source && borrowers.length > 0 && (
        <p className="text-smallest text-soft">
          {borrows(borrowers.map(platformDisplayName).join(', '), platformDisplayName(source))}
        </p>
      )}
    </div>
  )
}
