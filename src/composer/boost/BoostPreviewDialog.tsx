/*
 * Shows the photo before and after its correction, with the scores, and lets the person apply or
 * leave it. The whole dialog turns on the gain between the two scores: with a rise, applying is
 * the main button; without one, leaving the photo is. The draft changes in `applyBoost`, not
 * before.
 */
import { Check, X } from 'lucide-react'
import { useCallback } from 'react'
import { useWordlessDraft } from '#composer/draft/draft-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Arrow } from '#core/ui/Arrow.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { applyBoost, type ScoreBoostPreview } from './score-boost.ts'
import './boost.css'

const TEXTS = defineTexts({
  tr: {
    title: 'Görsel İyileştirme Önizlemesi',
    description: 'Işık, kontrast, netlik ve renk dengesi için doğal iyileştirmeler uygulandı.',
    original: 'Önceki',
    improved: 'İyileştirilmiş',
    changed: 'Değiştirilmiş',
    noRise: 'Puan yükselmedi.',
    noScore: 'Yeni puan alınamadı.',
    cancel: 'Vazgeç',
    leave: 'Fotoğrafı böyle bırak',
    apply: 'İyileştirmeyi Uygula',
    boosted: (before: number, after: number) => `Puan yükseltildi: ${before} → ${after}`,
  },
  en: {
    title: 'Image Score Improvement Preview',
    description: 'Natural adjustments applied: brightness, contrast, sharpness and tone.',
    original: 'Original',
    improved: 'Improved',
    changed: 'Changed',
    noRise: 'The score did not rise.',
    noScore: 'No new score could be had.',
    cancel: 'Cancel',
    leave: 'Leave the photo as it is',
    apply: 'Apply Improvements',
    boosted: (before, after) => `Score boosted: ${before} → ${after}`,
  },
})

interface BoostPreviewDialogProps {
  preview: ScoreBoostPreview
  /**
   * Called after the boost has been applied, whereas `onClose` leaves the draft as it is.
   */
  onApplied: () => void
  onClose: () => void
}

export function BoostPreviewDialog({ preview, onApplied, onClose }: BoostPreviewDialogProps) {
  const texts = useTexts(TEXTS)
  const { screenPhoto } = useWordlessDraft()
  const { beforeOverall, after } = preview
  // 62 before and 71 after give 9, shown as +9 and 71. A fall to 58 gives -4, and a failed second
  // look gives 0; both count as no gain and are told apart by `after` alone.
  const gain = after ? after.score.overall - beforeOverall : 0

  // A ref callback with a cleanup: React runs the returned function when the image goes or the
  // callback changes. `useCallback` keeps it the same between renders, as otherwise each render
  // would revoke the address and load the picture anew.
  const showBoosted = useCallback(
    (image: HTMLImageElement) => {
      // The screen copy is preferred, as `screenPhoto` is on the other side; without one the full
      // result is shown.
      const address = URL.createObjectURL(preview.screenCopy ?? preview.boosted)
      image.src = address
      return () => URL.revokeObjectURL(address)
    },
    [preview],
  )

  // Can also be reached without a gain, and then applies the change with no toast, as there is no
  // rise to tell of.
  function apply() {
    // `applyBoost` makes its own object URL from the blob, so the draft's photo outlives the
    // address that is revoked when this dialog goes.
    applyBoost(preview)
    if (gain > 0) toast.success(texts.boosted(beforeOverall, beforeOverall + gain))
    onApplied()
  }

  return (
    <Dialog
      title={texts.title}
      description={gain > 0 && texts.description}
      className="md:max-w-xl"
      onClose={onClose}
      foot={
        gain > 0 ? (
          <>
            <Button variant="outline" onClick={onClose}>
              <X />
              {texts.cancel}
            </Button>
            <Button onClick={apply}>
              <Check />
              {texts.apply}
            </Button>
          </>
        ) : (
          <>
            <Button variant="outline" onClick={apply}>
              {texts.apply}
            </Button>
            <Button onClick={onClose}>{texts.leave}</Button>
          </>
        )
      }
    >
      <div className="boost-pair">
        <figure>
          <div className="ui-photo">
            <img src={screenPhoto ?? preview.photo} alt="" decoding="async" />
          </div>
          <figcaption>
            <b>{texts.original}</b> <Badge>{beforeOverall} / 100</Badge>
          </figcaption>
        </figure>
        <figure>
          <div className="ui-photo">
            <img ref={showBoosted} alt="" decoding="async" />
          </div>
          <figcaption>
            <b>{gain > 0 ? texts.improved : texts.changed}</b>{' '}
            {gain > 0 ? (
              <Badge variant="success">
                +{gain} <Arrow /> {beforeOverall + gain}
              </Badge>
            ) : (
              <span className="text-small text-soft">{after ? texts.noRise : texts.noScore}</span>
            )}
          </figcaption>
        </figure>
      </div>
    </Dialog>
  )
}
