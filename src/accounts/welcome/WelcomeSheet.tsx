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
    <Modal aria-labelledby={WELCOME_TITLE_ID} onKeyDown={({ key }) => key === 'Escape' && onSkip()}>
      <div className="ui-dialog-frame" data-placement="bottom">
        <div className="ui-dialog max-h-[94dvh] pb-[max(12px,env(safe-area-inset-bottom))]">
          {children}
          <Button variant="ghost" className="mx-auto mt-1 flex" onClick={onSkip}>
            {texts.skip}
          </Button>
        </div>
        <Button variant="ghost" size="icon" className="ui-dialog-close rounded-full" onClick={onSkip}>
          <X />
          <span className="sr-only">{texts.close}</span>
        </Button>
      </div>
    </Modal>
  )
}
