/*
 * Shows a reply that was typed but never sent, names whom it was for and lets it be copied or
 * dismissed. It holds no state: the caller keeps the text and drops it in `onClose`.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CopyReply } from './conversation/CopyReply.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'yanıtladığın mesaj artık gelen kutusunda yok.',
    kept: 'Yazdığın yanıt gönderilmedi:',
    close: 'Kapat',
  },
  en: {
    title: 'the message you were answering is no longer in the inbox.',
    kept: 'Your reply was not sent:',
    close: 'Close',
  },
})

interface UnsentReplyProps {
  name: string
  text: string
  /** What follows the name, outside the inbox. */
  reason?: string
  onClose: () => void
}

/** Keeps what was typed for an entry that has gone, out of the field of the next customer. */
export function UnsentReply({ name, text, reason, onClose }: UnsentReplyProps) {
  const texts = useTexts(TEXTS)
  // The name opens the sentence and the reason goes on from it, so a `reason` must read well after
  // "name: ". Without one, the text says that the message has left the inbox.
  const title = (
    <>
      <span translate="no">{name}</span>: {reason ?? texts.title}
    </>
  )
  // Copying stands before closing because in the inbox closing empties the stored text, and the
  // reply is then gone.
  const actions = (
    <>
      <CopyReply text={text} />
      <Button variant="ghost" size="sm" onClick={onClose}>
        {texts.close}
      </Button>
    </>
  )
  return (
    <Notice tone="failed" title={title} action={actions} className="wrap-anywhere">
      {texts.kept}
      <p translate="no" className="mt-1 font-semibold whitespace-pre-wrap">
        {text}
      </p>
    </Notice>
  )
}
