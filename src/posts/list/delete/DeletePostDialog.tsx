import { defineTexts } from '#core/config/locale.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { deletePostMutation } from '#posts/list/queries.ts'
import { hasGoneOut, platformsOf, type Post } from '#posts/post.ts'
import { saysGone } from '#posts/queries.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { usePost } from '#posts/use-post.ts'
import { copiesThatStay, type LeftCopy } from './deletion.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Paylaşım silinsin mi?',
    text: 'Bu işlem geri alınamaz.',
    publishedTitle: 'Yayınlanmış paylaşım silinsin mi?',
    publishedText:
      "Pelora'dan kalkar. X, YouTube, LinkedIn ve Facebook kayıtlıysa oradan da silinmeye çalışılır. Instagram ve TikTok buradan silinmez; onlar sende kalır.",
    delete: 'Sil',
    deleted: 'Paylaşım silindi',
    deletedWithCopies: 'Paylaşım ve bağlı kopyalar silindi',
    maybe: 'Yanıt gelmedi; paylaşım silinmiş olabilir. Kontrol ediyoruz…',
  },
  en: {
    title: 'Delete this post?',
    text: "This can't be undone.",
    publishedTitle: 'Delete this published post?',
    publishedText:
      'It is removed from Pelora. If it was posted to X, YouTube, LinkedIn or Facebook, we try to delete it there too. Instagram and TikTok cannot be deleted from here; those posts stay up.',
    delete: 'Delete',
    deleted: 'Post deleted',
    deletedWithCopies: 'Post and linked copies deleted',
    maybe: 'No answer came; the post may have been deleted. Checking…',
  },
})
const COPIES_LEFT = "Pelora'dan kalktı. Bazı hesaplarda elle silmen gerekir."
const NOT_DELETED = 'Silinemedi'

interface DeletePostDialogProps {
  /** As the list knows it, which may have grown old. */
  listed: Post
  onClose: () => void
  onDeleted: (left: LeftCopy[]) => void
}

export function DeletePostDialog({ listed, onClose, onDeleted }: DeletePostDialogProps) {
  const texts = useTexts(TEXTS)
  const { locale } = useLocale()
  const { query, isGone } = usePost(listed.id)
  const post = (query.isFetchedAfterMount && query.isSuccess && query.data) || listed
  const isOut = hasGoneOut(post)

  const deletion = usePostChange(post.id, deletePostMutation(), {
    onDone({ published, manual, failed }) {
      const left = [...manual, ...failed]
      onDeleted(left)
      if (left.length > 0) toast(COPIES_LEFT)
      else toast.success(published ? texts.deletedWithCopies : texts.deleted)
    },
    fallback: NOT_DELETED,
    maybe: texts.maybe,
    // Whether the other copies went too is not known, so nothing is said of them.
    answerIn: (now) =>
      !now && { published: false, manual: copiesThatStay(post.publishRefs, locale), failed: [] },
  })

  /** A yes to the draft's question deletes nothing that turns out to be live: the question stays, reworded. */
  async function confirm(): Promise<boolean> {
    const isStateKnown = !query.isFetching && (isGone || !query.isError)
    if (!isStateKnown) {
      const { data, error } = await query.refetch({ cancelRefetch: false })
      if (error && !saysGone(error)) throw error
      const isFoundLive = !error && data !== undefined && hasGoneOut(data)
      if (isFoundLive && !isOut) return false
    }
    return deletion.send(post.id)
  }

  return (
    <ConfirmDialog
      destructive
      title={isOut ? texts.publishedTitle : texts.title}
      description={
        <>
          {post.productName && <b className="mb-1 block">{post.productName}</b>}
          {isOut ? texts.publishedText : texts.text}
        </>
      }
      confirmLabel={texts.delete}
      onConfirm={confirm}
      onClose={onClose}
    >
      {isOut && (
        <ul className="grid gap-2 font-medium">
          {platformsOf(post).map((platform) => (
            <li key={platform} className="flex items-center gap-2">
              <PlatformLogo id={platform} className="size-6" />
              {platformDisplayName(platform)}
            </li>
          ))}
        </ul>
      )}
    </ConfirmDialog>
  )
}
