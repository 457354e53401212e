/*
 * Lets the reader reject a post, in steps that are held in `asks`. The button sets 'whether',
 * which opens the confirmation; a finished rejection sets 'whatNext', which opens
 * PostRejectedDialog. Both dialogs stand outside the button's condition, so the second can remain
 * although the post is no longer editable and the button has gone.
 */
import { Ban } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { isEditable, isOwnersPlan } from '#posts/post.ts'
import { usePostDetail } from './post-detail.ts'
import { PostRejectedDialog } from './PostRejectedDialog.tsx'
import { usePostAction } from './use-post-action.ts'

const TEXTS = defineTexts({
  tr: {
    reject: 'Reddet',
    rejected: 'Paylaşılmadı',
    question: { planned: 'Planlı gönderi reddedilsin mi?', other: 'Gönderi reddedilsin mi?' },
    effect: {
      planned: 'Planı iptal olur ve gönderi listelerden kalkar.',
      other: 'Gönderi paylaşılmaz ve listelerden kalkar.',
    },
    sendBack: 'Düzeltilsin istiyorsan vazgeç ve “Geri gönder”e dokun.',
  },
  en: {
    reject: 'Reject',
    rejected: 'Not posted',
    question: { planned: 'Reject this scheduled post?', other: 'Reject this post?' },
    effect: {
      planned: 'Its schedule is cancelled and it leaves your lists.',
      other: 'It will not be shared, and it leaves your lists.',
    },
    sendBack: 'If you want it changed, cancel and choose “Send back”.',
  },
})

export function RejectPost() {
  const { post, stage, live, busy, isToDecide } = usePostDetail()
  const texts = useTexts(TEXTS)
  // Only the plain answer 'no' counts here. With any other answer the button is not held back on
  // this ground, even if the plan is the owner's.
  const isOwnersAlone = useRight('deleteShared') === 'no' && isOwnersPlan(post)
  // Undefined means that no dialog is open. One value for both dialogs means that they cannot be
  // open together.
  const [asks, setAsks] = useState<'whether' | 'whatNext'>()
  const { apply, isPending } = usePostAction(() => {
    toast(texts.rejected)
    // The confirmation may still call its `onClose` after this. That handler therefore clears
    // `asks` only while it is 'whether', or it would close the dialog that has just been opened.
    setAsks('whatNext')
  })
  // Picks the question and the effect as a pair. A planned post is told that its schedule is
  // cancelled; all other stages share one wording. The hint about sending back is added only when
  // `isToDecide` holds, and `filter(Boolean)` drops it otherwise without leaving a stray space.
  const kind = stage === 'planned' ? 'planned' : 'other'

  return (
    <>
      {isEditable(post.status) && live.length === 0 && !isOwnersAlone && (
        <div className="border-t pt-2">
          <button type="button" className="ui-tool" disabled={busy} onClick={() => setAsks('whether')}>
            {isPending ? <Spinner /> : <Ban />} {texts.reject}
          </button>
        </div>
      )}
      {asks === 'whether' && (
        <ConfirmDialog
          destructive
          title={texts.question[kind]}
          description={[texts.effect[kind], isToDecide && texts.sendBack].filter(Boolean).join(' ')}
          confirmLabel={texts.reject}
          onConfirm={() => apply('reject')}
          onClose={() => setAsks((asked) => (asked === 'whether' ? undefined : asked))}
        />
      )}
      {asks === 'whatNext' && <PostRejectedDialog onClose={() => setAsks(undefined)} />}
    </>
  )
}
