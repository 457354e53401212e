/*
 * Asks whether a new reply should replace the earlier one for the same keyword or stand beside it.
 * It saves nothing itself: the choice goes to the caller through onChoose. The earlier reply is
 * quoted without its final full stop, because the sentence around it brings its own.
 */
import { useRight } from '#core/session/use-right.ts'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import type { EarlierAnswer } from './earlier-answer.ts'

/**
 * Takes the fields of EarlierAnswer directly, so the caller can spread the answer it got.
 * onChoose(true) means replace, false means keep both, and onClose leaves the question undecided.
 */
interface EarlierAnswerDialogProps extends EarlierAnswer {
  onChoose: (isReplaced: boolean) => void
  onClose: () => void
}

/** A rule cannot be edited, so whoever adds the new price may mean the old one to go. */
export function EarlierAnswerDialog({ earlier, keyword, onChoose, onClose }: EarlierAnswerDialogProps) {
  // Replacing removes the old rule, which without the right is barred only for a rule that sends
  // by itself. Keeping both stays possible.
  const isLocked = useRight('autoReply') === 'no' && earlier.autoSend
  return (
    <Dialog
      lang="tr"
      title="Hangisi kalsın?"
      description={
        <span className="wrap-anywhere whitespace-pre-line">
          {`“${keyword}” için zaten bir yanıtın var: “${earlier.reply.trim().replace(/\.$/, '')}”.`}
        </span>
      }
      placement="center"
      onClose={onClose}
      foot={
        <>
          <Button variant="outline" onClick={() => onChoose(false)}>
            İkisi de kalsın
          </Button>
          {!isLocked && <Button onClick={() => onChoose(true)}>Yenisi yerine geçsin</Button>}
        </>
      }
    >
      {isLocked && <p className="text-small text-soft">Otomatik yanıtları değiştirme yetkin yok.</p>}
    </Dialog>
  )
}
