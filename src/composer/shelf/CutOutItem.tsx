/*
 * Button that switches a shelf item's picture between its cut-out and the photo from before. The
 * earlier photo is held in this component's state, so the way back is lost when the row is
 * unmounted.
 */
import { useState } from 'react'
import { tool as cutoutTool } from '#composer/cutout/cutout.tool.ts'
import { DOWNLOADING, tellCutout } from '#composer/cutout/tell-cutout.ts'
import { tool as uncutTool } from '#composer/cutout/uncut.tool.ts'
import { useChange } from '#core/data/use-change.ts'
import { SilentPercent } from '#core/ui/status/SilentPercent.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { removeBackground } from '#media/cutout/remove-background.ts'
import { readFileAsDataUrl } from '#media/data-url.ts'
import { cropShelfBox } from './crop-shelf-box.ts'
import { type ShelfItem, withMargin } from './shelf-item.ts'

/** A product that fills its picture stands out from nothing, so some of the shelf around it goes along. */
const MARGIN = 0.15

export function CutOutItem({ item, onPhoto }: { item: ShelfItem; onPhoto: (photo: string) => void }) {
  const { locale } = useLocale()
  // Starts at 100 so that the download label stays away unless `removeBackground` reports a lower
  // percentage.
  const [downloaded, setDownloaded] = useState(100)
  /** The photo as it was, once its background has gone. */
  const [uncut, setUncut] = useState<string>()
  const { icon: Icon, label } = uncut ? uncutTool : cutoutTool

  // Called without `before`, this clears the kept photo, and the button offers the cut again.
  function show(photo: string, before?: string) {
    setUncut(before)
    onPhoto(photo)
  }
  async function cutOut(): Promise<boolean> {
    // Cropped anew from the whole shelf photo, because `item.photo` may already be cut to the box
    // and then has no margin to give.
    const crop = await cropShelfBox(item.shelfPhoto, withMargin(item.box, MARGIN))
    show(await readFileAsDataUrl(await removeBackground(crop, setDownloaded)), item.photo)
    return true
  }
  // The second function puts back the photo that the item had when the cut was started.
  const cutting = useChange({ mutationFn: () => tellCutout(cutOut, () => show(item.photo)) })

  return (
    <WorkingButton
      variant="ghost"
      working={cutting.isPending}
      workingLabel={
        downloaded < 100 ? (
          <>
            {DOWNLOADING[locale]} <SilentPercent value={downloaded} />
          </>
        ) : undefined
      }
      onClick={() => (uncut ? show(uncut) : cutting.send())}
    >
      <Icon />
      {label[locale]}
    </WorkingButton>
  )
}
