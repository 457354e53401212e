/*
 * Confirms an invitation that was made, says whether it was also e-mailed, and offers its link for
 * copying either way.
 */
import { X } from 'lucide-react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { Button } from '#core/ui/Button.tsx'
import { CopyField } from '#core/ui/form/CopyField.tsx'
import { CLOSE } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { TEAM_CARD_TEXTS } from './team-texts.ts'
import type { InviteResult } from './team.ts'

/**
 * The success side of an invitation's result, with the address added, which InviteForm supplies. A
 * refused result does not fit this type.
 */
export type SentInvitation = InviteResult & { ok: true; email: string }

/**
 * Holds no state of its own: it stays until the parent, told by onClose, stops drawing it.
 */
export function SentInvite({ link, emailed, onClose }: SentInvitation & { onClose: () => void }) {
  const texts = useTexts(TEAM_CARD_TEXTS)
  const close = useTexts(CLOSE)
  // A tabIndex of -1 lets script focus the message without making it a stop for the Tab key.
  return (
    <div className="grid grid-cols-1 gap-3 rounded bg-ok-ground px-4 pt-3 pb-4">
      <div className="flex items-start gap-2">
        <p ref={takeFocus} tabIndex={-1} role="status" className="min-w-0 flex-1 text-small outline-none">
          {emailed ? texts.emailed : texts.notEmailed}
        </p>
        <Button variant="ghost" size="icon" aria-label={close} className="-mt-2 -mr-3" onClick={onClose}>
          <X />
        </Button>
      </div>
      <CopyField label={texts.linkTitle} value={link} onCopied={() => toast.success(texts.copied)} />
    </div>
  )
}
