import { useState } from 'react'
import { tool } from '#composer/cutout/cutout.tool.ts'
import { DOWNLOADING, tellCutout } from '#composer/cutout/tell-cutout.ts'
import { useChange } from '#core/data/use-change.ts'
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
  const [downloaded, setDownloaded] = useState(100)

  async function cutOut(): Promise<boolean> {
    const crop = await cropShelfBox(item.shelfPhoto, withMargin(item.box, MARGIN))
    onPhoto(await readFileAsDataUrl(await removeBackground(crop, setDownloaded)))
    return true
  }
  const cutting = useChange({ mutationFn: () => tellCutout(cutOut, () => onPhoto(item.photo)) })

  return (
    <WorkingButton
      variant="ghost"
      working={cutting.isPending}
      workingLabel={downloaded < 100 ? DOWNLOADING[locale](Math.round(downloaded)) : undefined}
      onClick={() => cutting.send()}
    >
      <tool.icon />
      {tool.label[locale]}
    </WorkingButton>
  )
}
