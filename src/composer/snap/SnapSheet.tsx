/*
 * Takes a photo from draft through editing to approval. The first button renders the post's photo
 * to a data URL and hands it with the spoken words to the queue hook, which calls `requestDraft`
 * at once or, for a queued photo, later. The answer lands in `made`, which the form edits and the
 * second button sends off together with the image it was made from. `isWriting` and `approval`
 * keep the two buttons from working at the same time.
 */
import { useState } from 'react'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { useIntake } from '#composer/intake/intake.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { useToolForm } from '#composer/tools/use-tool-form.ts'
import { defineTexts } from '#core/config/locale.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { useChange } from '#core/data/use-change.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { renderImageToDataUrl } from '#media/convert/render-data-url.ts'
import { OwnWriterNote } from '#posts/script/OwnWriterNote.tsx'
import { draftSnapPost } from './operations.ts'
import { approveSnapMutation } from './queries.ts'
import { type SentPhoto, usePhotoQueue } from './queue/use-photo-queue.ts'
import {
  EMPTY_SNAP_DRAFT,
  hasFailedTarget,
  PHOTO_NOT_OPENED,
  SNAP_PHOTO,
  type SnapDraft,
} from './snap-draft.ts'
import { SnapForm } from './SnapForm.tsx'
import { SnapResultNotes } from './SnapResultNotes.tsx'
import { SnapSource } from './SnapSource.tsx'

const TEXTS = defineTexts({
  tr: {
    description: 'Fotoğraf çek veya seç. İstersen söyle. Onaylamadan hiçbir şey kaydedilmez.',
    prepare: 'Metni hazırla',
    ready: 'Metin hazır. Kaydetmeden önce düzenleyip onayla.',
    noAnswer: 'Yapay zekâ yanıt vermedi. Formu kendin doldurabilirsin.',
    approve: 'Onayla',
    approved: 'Onaylandı. Yayınlanmadan kaydedildi.',
    notSaved: 'Kaydedilemedi.',
  },
  en: {
    description: 'Take or choose a photo. Speak if you like. Nothing is saved until you approve.',
    prepare: 'Prepare the text',
    ready: 'The text is ready. Edit and approve it before saving.',
    noAnswer: "The AI didn't respond. You can fill in the form yourself.",
    approve: 'Approve',
    approved: 'Approved. Saved without publishing.',
    notSaved: "Couldn't save.",
  },
})

interface Made {
  /**
   * The data URL that the draft was asked for. It also tells a second try for the same photo from
   * a new photo.
   */
  image: string
  draft: SnapDraft
  /**
   * The post's photo at the time of the draft. Once the current one differs, another has been
   * picked.
   */
  postPhoto: string | null
}

const ALL_TARGETS = { tarvik: true, pelora: true, ads: true, whatsapp: true }

export function SnapSheet({ open, onClose }: ToolSheetProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const { photo, screenPhoto } = useWordlessDraft()
  const { mediaBusy } = useIntake()
  const [spoken, setSpoken] = useToolForm('snap-words', '')
  const [isWriting, setWriting] = useState(false)
  // A draft stays with the photo that it was made from, whichever is picked later.
  const [made, setMade, markAsSent] = useToolForm<Made | undefined>('snap', undefined)
  const [want, setWant] = useToolForm('snap-targets', ALL_TARGETS)
  const approval = useChange(approveSnapMutation(), {
    onDone(result) {
      // After a partly failed approval nothing is marked as sent, and the approve button stays for
      // another try.
      if (hasFailedTarget(result)) return
      markAsSent()
      toast.success(texts.approved)
    },
    fallback: texts.notSaved,
  })

  // Serves as the hook's `work`, so it hands a failure back instead of throwing. The hook decides
  // by it whether the photo leaves the queue.
  async function requestDraft(data: SentPhoto): Promise<unknown> {
    const show = (draft: SnapDraft) => setMade({ image: data.image, draft, postPhoto: photo })
    // Set here too, since a queued photo comes in without `prepare`.
    setWriting(true)
    // A queued photo brings its own words, which replace those on show.
    setSpoken(data.spoken)
    // The notes on show belong to the approval of an earlier draft. Its success has to go too, or
    // `isTaken` would let a queued photo in over the new draft.
    approval.reset()
    try {
      show(await resendIfLost(() => draftSnapPost({ data })))
      toast.success(texts.ready)
      return undefined
    } catch (failure) {
      // What was typed for this photo outlives a second try that fails.
      if (made?.image !== data.image) show(EMPTY_SNAP_DRAFT)
      tellFailure(failure, { fallback: texts.noAnswer })
      return failure
    } finally {
      setWriting(false)
    }
  }

  // A draft with a blank name, such as two spaces, cannot be approved and does not hold queued
  // photos back.
  const isNamed = Boolean(made?.draft.name.trim())
  const sendOrQueue = usePhotoQueue('snap', {
    open,
    isTaken: isWriting || (isNamed && !approval.isSuccess),
    work: requestDraft,
  })
  // Stands after the hooks, as React needs the same hooks in each render, open or not.
  if (!open) return null

  // A queued photo is not the post's, and is the one to go on with until another is picked.
  const draftImage = made?.postPhoto === photo ? made.image : undefined

  async function prepare() {
    // Rendering the image takes time, and `requestDraft` sets this only afterwards.
    setWriting(true)
    // An image that already has a draft is sent again unchanged, because the typed text and the
    // queue entry are both matched by that very string. `photo!` holds since the button is
    // disabled when there is neither.
    const image =
      draftImage ??
      (await renderImageToDataUrl(photo!, SNAP_PHOTO.maxEdge, SNAP_PHOTO.quality).catch(() => undefined))
    if (image) await sendOrQueue({ image, spoken })
    else toast.error(PHOTO_NOT_OPENED[locale])
    // Needed where `requestDraft` never ran: the photo did not open, or it was queued offline.
    setWriting(false)
  }

  // The small picture appears once another photo has been picked, because the form and the
  // approval still go by the earlier one.
  return (
    <Dialog
      title="Snap"
      description={texts.description}
      className="md:max-w-xl"
      onClose={onClose}
      foot={
        <>
          <WorkingButton
            variant={made ? 'outline' : 'default'}
            working={isWriting}
            disabled={!(draftImage ?? photo) || mediaBusy || approval.isPending}
            onClick={prepare}
          >
            {texts.prepare}
          </WorkingButton>
          {made && (
            <WorkingButton
              working={approval.isPending}
              disabled={!isNamed || isWriting}
              onClick={() => approval.send({ image: made.image, draft: made.draft, want })}
            >
              {texts.approve}
            </WorkingButton>
          )}
        </>
      }
    >
      <SnapSource photo={draftImage ?? screenPhoto ?? photo} spoken={spoken} onSpoken={setSpoken} />
      <OwnWriterNote />
      {made && !draftImage && (
        <img
          src={made.image}
          alt={made.draft.name}
          width={80}
          height={80}
          className="size-20 rounded object-cover"
        />
      )}
      {made && (
        <SnapForm
          draft={made.draft}
          onDraft={(draft) => setMade({ ...made, draft })}
          want={want}
          onWant={setWant}
        />
      )}
      {approval.answer && <SnapResultNotes result={approval.answer} />}
    </Dialog>
  )
}
