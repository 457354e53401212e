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
    question: 'Planlı gönderi reddedilsin mi?',
    effect: 'Planı iptal olur ve gönderi listelerden kalkar.',
  },
  en: {
    reject: 'Reject',
    rejected: 'Not posted',
    question: 'Reject this scheduled post?',
    effect: 'Its schedule is cancelled and it leaves your lists.',
  },
})

export function RejectPost() {
  const { post, stage, live, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const isOwnersAlone = useRight('deleteShared') === 'no' && isOwnersPlan(post)
  const [asks, setAsks] = useState<'whether' | 'whatNext'>()
  const { apply, isPending } = usePostAction(() => {
    toast(texts.rejected)
    setAsks('whatNext')
  })
  const reject = () => apply('reject')

  return (
    <>
      {isEditable(post.status) && live.length === 0 && !isOwnersAlone && (
        <div className="border-t pt-2">
          <button
            type="button"
            className="ui-tool"
            disabled={busy}
            onClick={stage === 'planned' ? () => setAsks('whether') : reject}
          >
            {isPending ? <Spinner /> : <Ban />} {texts.reject}
          </button>
        </div>
      )}
      {asks === 'whether' && (
        <ConfirmDialog
          destructive
          title={texts.question}
          description={texts.effect}
          confirmLabel={texts.reject}
          onConfirm={reject}
          onClose={() => setAsks((asked) => (asked === 'whether' ? undefined : asked))}
        />
      )}
      {asks === 'whatNext' && <PostRejectedDialog onClose={() => setAsks(undefined)} />}
    </>
  )
}
