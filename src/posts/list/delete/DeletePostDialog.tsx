import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { deletePostMutation } from '#posts/list/queries.ts'
import { hasGoneOut, platformsOf, type Post } from '#posts/post.ts'
import type { LeftCopy } from './deletion.ts'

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
  },
})
const COPIES_LEFT = "Pelora'dan kalktı. Bazı hesaplarda elle silmen gerekir."
const NOT_DELETED = 'Silinemedi'

interface DeletePostDialogProps {
  /** The dialog is open for as long as there is one. */
  post: Post | undefined
  onClose: () => void
  onDeleted: (left: LeftCopy[]) => void
}

export function DeletePostDialog({ post, onClose, onDeleted }: DeletePostDialogProps) {
  const texts = useTexts(TEXTS)
  const deletion = useChange(deletePostMutation(), {
    onDone({ published, manual, failed }) {
      const left = [...manual, ...failed]
      onDeleted(left)
      if (left.length > 0) toast(COPIES_LEFT)
      else toast.success(published ? texts.deletedWithCopies : texts.deleted)
    },
    fallback: NOT_DELETED,
  })
  if (!post) return null
  const isOut = hasGoneOut(post)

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
      onConfirm={() => deletion.send(post.id)}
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
