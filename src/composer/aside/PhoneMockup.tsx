/*
 * Draws a phone with the shop's initials and name around whatever picture it is given, and the
 * start of the caption below. The caption is worked out from the draft on each render, and the
 * name comes from the posting shop. In Story view the caption is left out, while the picture
 * itself remains the caller's concern.
 */
import type { ReactNode } from 'react'
import { usePostingShop } from '#business/posting-shop.ts'
import { draftTargets } from '#composer/channels/selection.ts'
import { useDraft } from '#composer/draft/draft-store.ts'
import type { Draft } from '#composer/draft/draft.ts'
import { defineTexts } from '#core/config/locale.ts'
import { langOf } from '#locale/letters.ts'
import { useTexts } from '#locale/use-locale.ts'
import { templateInitials } from '#media/templates/catalog.ts'
import { textsToSend } from '#platforms/caption/combined-caption.ts'

/**
 * Counted in UTF-16 units, as `slice` does. The paragraph is also clamped to three lines, so less
 * may be seen.
 */
const SHOWN_LENGTH = 220

const TEXTS = defineTexts({
  tr: { business: 'İşletmen', noCaption: 'Açıklama burada görünür.' },
  en: { business: 'Your business', noCaption: 'The caption appears here.' },
})

/** The own words that the first channel gets, or else what the writer will start from. */
function captionOf(draft: Draft): string {
  const { ruleTargets } = draftTargets(draft)
  // Takes the first value in key order. Without any texts to send, the empty object leaves
  // `ownWords` undefined.
  const [ownWords] = Object.values(textsToSend(ruleTargets, draft.customTexts, draft.readyCaption) ?? {})
  // `||` skips empty strings as well: with no own words, an empty ready caption and the brief
  // "Summer sale", the result is "Summer sale". If every source is empty, the placeholder text
  // appears.
  return (ownWords || draft.readyCaption || draft.topicBrief || draft.productName).slice(0, SHOWN_LENGTH)
}

/** The upper half of a phone, which stands on the counter, and the caption that hangs under it. */
export function PhoneMockup({ storyView, children }: { storyView: boolean; children: ReactNode }) {
  const texts = useTexts(TEXTS)
  const caption = captionOf(useDraft())
  // A shop that is not there yet and one with an empty name both get the general label.
  const business = usePostingShop()?.profile.businessName || texts.business

  return (
    <>
      <div className="preview-picture preview-phone">
        <p className="flex items-center gap-2 px-2.5 py-1.5 text-smallest font-semibold">
          <span
            aria-hidden
            className="grid size-[28px] flex-none place-items-center rounded-full bg-ink text-[13px] text-floor"
          >
            {templateInitials(business)}
          </span>
          <span translate="no" className="truncate">
            {business}
          </span>
        </p>
        {children}
      </div>
      {!storyView && (
        <p className="mt-2 line-clamp-3 text-small whitespace-pre-line [grid-area:caption]">
          {caption ? (
            <span translate="no" lang={langOf(caption)}>
              {caption}
            </span>
          ) : (
            <span className="text-soft">{texts.noCaption}</span>
          )}
        </p>
      )}
    </>
  )
}
