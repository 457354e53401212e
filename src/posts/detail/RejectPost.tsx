import { Ban } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { isEditable } from '#posts/post.ts'
import { usePostDetail } from './post-detail.ts'
import { PostRejectedDialog } from './PostRejectedDialog.tsx'
import { usePostAction } from './use-post-action.ts'

const TEXTS = defineTexts({
  tr: { reject: 'Reddet', rejected: 'Paylaşılmadı' },
  en: { reject: 'Reject', rejected: 'Not posted' },
})

export function RejectPost() {
  const { post, busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  const [asksWhatNext, setAsksWhatNext] = useState(false)
  const { apply, isPending } = usePostAction(() => {
    toast(texts.rejected)
    setAsksWhatNext(true)
  })

  return (
    <>
      <button
        type="button"
        className="ui-tool"
        disabled={busy || !isEditable(post.status)}
        onClick={() => apply({ action: 'reject' })}
      >
        {isPending ? <Spinner /> : <Ban />} {texts.reject}
      </button>
      {asksWhatNext && <PostRejectedDialog onClose={() => setAsksWhatNext(false)} />}
    </>
  )
}
