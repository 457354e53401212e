/*
 * Asks before a drafted reply is rejected, in the destructive style. It sends nothing itself: the
 * caller does the rejecting in `onConfirm` and takes the dialog away in `onClose`.
 */
import { defineTexts } from '#core/config/locale.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { useTexts } from '#locale/use-locale.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Bu yanıt reddedilsin mi?',
    description: 'Müşteriye gönderilmez; hazırlayana haber verilir.',
    confirmLabel: 'Reddet',
  },
  en: {
    title: 'Reject this reply?',
    description: 'The customer does not get it, and its writer is told.',
    confirmLabel: 'Reject',
  },
})

export function RejectReplyDialog(props: { onConfirm: () => void; onClose: () => void }) {
  return <ConfirmDialog destructive {...useTexts(TEXTS)} {...props} />
}
