import { tool } from '#composer/cutout/cutout.tool.ts'
import { useChange } from '#core/data/use-change.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { CUTOUT_DONE, CUTOUT_FAILED, removeBackground } from '#media/cutout/remove-background.ts'
import { readFileAsDataUrl } from '#media/data-url.ts'
import { cropShelfBox } from './crop-shelf-box.ts'
import { type ShelfItem, withMargin } from './shelf-item.ts'

/** A product that fills its picture would lose parts, so some of the shelf around it goes along. */
const MARGIN = 0.15

async function cutOut({ shelfPhoto, box }: ShelfItem): Promise<string> {
  return readFileAsDataUrl(await removeBackground(await cropShelfBox(shelfPhoto, withMargin(box, MARGIN))))
}

export function CutOutItem({ item, onPhoto }: { item: ShelfItem; onPhoto: (photo: string) => void }) {
  const { locale } = useLocale()
  const cutting = useChange({ mutationFn: cutOut }, { onDone: onPhoto, quiet: true })

  async function cut() {
    const isCut = await cutting.send(item)
    if (isCut) toast.success(CUTOUT_DONE[locale], { undo: () => onPhoto(item.photo) })
    else toast.error(CUTOUT_FAILED[locale])
  }

  return (
    <WorkingButton variant="ghost" working={cutting.isPending} onClick={cut}>
      <tool.icon />
      {tool.label[locale]}
    </WorkingButton>
  )
}
