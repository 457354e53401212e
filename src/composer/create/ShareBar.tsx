/*
 * Draws the bar that starts the making of a post and tells what still stands in its way. A press
 * notes the choice in `asked` and waits for `readAnew`; the question opens once that is done and
 * the picture is no longer busy, and its yes hands the draft to `shareDraft`. Running work is not
 * held here: the bar mirrors the page store behind `useCreation`, so it shows the right state when
 * it is mounted again halfway.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useNavigate } from '@tanstack/react-router'
import { useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { isComposerOpen } from '#composer/draft/address.ts'
import { useDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'
import { missingFrom } from '#composer/draft/draft.ts'
import { useIntake } from '#composer/intake/intake.ts'
import { defineTexts } from '#core/config/locale.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useShellFooterSlot } from '#core/ui/page/shell-footer-slot.ts'
import { SilentPercent } from '#core/ui/status/SilentPercent.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostWords } from '#locale/use-post-words.ts'
import { MISSING } from './creation-failure.ts'
import { loadCreatePost, shareDraft, useCreation } from './creation.ts'
import { ElapsedSeconds } from './ElapsedSeconds.tsx'
import { readAnew } from './read-anew.ts'
import { ShareQuestion } from './ShareQuestion.tsx'

/**
 * Imported dynamically and rendered only for a draft with a photo.
 */
const PreviewBusy = lazyPart(async () => (await import('#composer/aside/PreviewBusy.tsx')).PreviewBusy)

const TEXTS = defineTexts({
  tr: { noText: 'Metinsiz hazırla', uploading: 'Yükleniyor…' },
  en: { noText: 'No text', uploading: 'Uploading…' },
})

export function ShareBar() {
  const { photo } = useWordlessDraft()
  if (!photo) return <Bar previewBusy={false} />
  // While this part loads, the bar counts as busy, so nothing can be shared before the preview's
  // own state is known.
  return (
    <PreviewBusy fallback={<Bar previewBusy />}>
      {(previewBusy) => <Bar previewBusy={previewBusy} />}
    </PreviewBusy>
  )
}

function Bar({ previewBusy }: { previewBusy: boolean }) {
  const t = usePostWords()
  const texts = useTexts(TEXTS)
  const missingTexts = useTexts(MISSING)
  const slot = useShellFooterSlot()
  const client = useQueryClient()
  const navigate = useNavigate()
  const draft = useDraft()
  const { mediaBusy } = useIntake()
  const { isUnderWay, writingSince, uploadProgress } = useCreation()
  // Null while nothing is asked. `noText` remembers which button was pressed, and `isRead` turns
  // true when `readAnew` has finished.
  const [asked, setAsked] = useState<{ noText: boolean; isRead: boolean } | null>(null)

  const missing = missingFrom(draft)
  const isPictureBusy = mediaBusy || previewBusy
  const disabled = missing !== null || isPictureBusy
  // The question comes once the preview shows what was read.
  const isAsking = asked !== null && asked.isRead && !isPictureBusy
  // This covers a finished read with a busy picture too: with `isRead` true and `mediaBusy` true
  // no question is shown, and the pressed button goes on working until the picture is ready.
  const isReading = asked !== null && !isAsking
  // Progress is compared with null because 0 is a real value: an upload that has just begun shows
  // 0 percent, not the missing field.
  const note =
    uploadProgress === null ? (
      missing && missingTexts[missing]
    ) : (
      <>
        {texts.uploading} <SilentPercent value={uploadProgress} />
      </>
    )

  // Fetched while the person still looks the post over.
  useEffect(() => {
    // A failed load may stay silent here, since `shareDraft` loads the same modules again and
    // reports its own failure.
    if (!missing) loadCreatePost().catch(() => undefined)
  }, [missing])

  async function ask(noText: boolean) {
    setAsked({ noText, isRead: false })
    await readAnew(client)
    // Starts from the current value, so a question that was withdrawn during the wait stays
    // withdrawn.
    setAsked((now) => now && { ...now, isRead: true })
  }

  function share(noText: boolean) {
    setAsked(null)
    // The post is there by the time this callback runs. Someone who has left the composer
    // meanwhile is not pulled away to it.
    void shareDraft(client, noText, async (id) => {
      if (isComposerOpen()) await navigate({ to: '/posts/$id', params: { id } })
    })
  }

  // With only the name missing, the note becomes a button that focuses the `product` field. The
  // button without text is for images and goes away while a post is being made; the main one then
  // shows the work for either choice.
  const bar = (
    <section aria-label={t('share.title')} className="ui-bottom-bar field">
      <div className="page flex flex-col gap-x-5 lg:flex-row-reverse lg:items-center lg:justify-end">
        <p role="status" className="text-small font-semibold tabular-nums max-lg:not-empty:mb-1.5">
          {missing === 'name' ? (
            <button
              type="button"
              className="ui-link -my-2 py-2"
              onClick={() => document.getElementById('product')?.focus()}
            >
              {note}
            </button>
          ) : (
            note
          )}
        </p>
        <div className="flex flex-wrap gap-2.5 *:max-lg:flex-[1_1_8rem] *:max-lg:px-3">
          <WorkingButton
            size="lg"
            className="lg:min-w-[20rem]"
            disabled={disabled}
            working={isUnderWay || (isReading && !asked.noText)}
            workingLabel={
              writingSince && (
                <span className="tabular-nums">
                  {t('share.writing')} <ElapsedSeconds since={writingSince} />
                </span>
              )
            }
            onClick={() => void ask(false)}
          >
            {t('share.button')}
          </WorkingButton>
          {draft.mediaKind === 'image' && !isUnderWay && (
            <WorkingButton
              variant="outline"
              size="lg"
              disabled={disabled}
              working={isReading && asked.noText}
              onClick={() => void ask(true)}
            >
              {texts.noText}
            </WorkingButton>
          )}
        </div>
      </div>
    </section>
  )

  // Without a footer slot the bar is drawn in place. The question stays outside the portal either
  // way.
  return (
    <>
      {slot ? createPortal(bar, slot) : bar}
      {isAsking && <ShareQuestion onClose={() => setAsked(null)} onShare={() => share(asked.noText)} />}
    </>
  )
}
