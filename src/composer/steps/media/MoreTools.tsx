/*
 * Puts the sample, generate and clear tools into a popover behind one button. Only OtherPhotos is
 * given the popover's close function, so a press on one of its tools shuts the menu, while
 * ClearForm gets no such callback.
 */
import { ChevronDown } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { usePopover } from '#core/ui/overlay/use-popover.ts'
import { useTexts } from '#locale/use-locale.ts'
import { ClearForm } from './ClearForm.tsx'
import { OtherPhotos } from './OtherPhotos.tsx'

const MORE = defineTexts({ tr: 'Diğer araçlar', en: 'More tools' })

export function MoreTools({ onGenerate }: { onGenerate: () => void }) {
  const { button, popover, close } = usePopover()
  return (
    <>
      <button type="button" className="ui-tool text-soft" {...button}>
        <ChevronDown />
        {useTexts(MORE)}
      </button>
      <div className="ui-menu more-tools" {...popover}>
        <OtherPhotos onGenerate={onGenerate} onChosen={close} />
        <ClearForm />
      </div>
    </>
  )
}
