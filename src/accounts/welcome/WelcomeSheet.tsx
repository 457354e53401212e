/*
 * Frames the welcome in a modal sheet. The button under the content, the cross in the corner and
 * the modal's own dismissal all end in onSkip, so closing the sheet in any of these ways counts as
 * a skip. The title is not drawn here: the children must render an element with the shared title
 * id, since the modal takes its name from it.
 */
import { X } from 'lucide-react'
import type { ReactNode } from 'react'
import { Button } from '#core/ui/Button.tsx'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { WELCOME_TEXTS, WELCOME_TITLE_ID } from './welcome-texts.ts'

/** A skip is for good, so a stray press beside the sheet is none. */
export function WelcomeSheet({ onSkip, children }: { onSkip: () => void; children: ReactNode }) {
  const texts = useTexts(WELCOME_TEXTS)
  return (
    <Modal aria-labelledby={WELCOME_TITLE_ID} ignoresGround onDismiss={onSkip}>
      <div className="ui-dialog relative md:max-h-[94dvh]" data-placement="sheet">
        <div tabIndex={-1} className="overflow-y-auto px-(--to-edge) pt-6 pb-3">
          {children}
          <Button variant="ghost" className="mx-auto mt-1 flex" onClick={onSkip}>
            {texts.skip}
          </Button>
        </div>
        <Button
          variant="ghost"
          size="icon"
          className="absolute top-3.5 right-3 rounded-full bg-sheet"
          onClick={onSkip}
        >
          <X />
          <span className="sr-only">{texts.close}</span>
        </Button>
      </div>
    </Modal>
  )
}
