/*
 * Asks whether a post should be deleted, and deletes it on a yes. It opens with the post from the
 * list and changes to a freshly read one when that arrives; whether the post has gone out decides
 * the wording. On a yes, confirm reads the post once more and sends the deletion only if the
 * question still fits. The result, whether from the server or worked out after a lost answer, goes
 * through onDone, which reports leftover copies to the caller and shows a toast. Someone without
 * the right sees an explanation instead of the question.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { ConfirmDialog } from '#core/ui/overlay/ConfirmDialog.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { PlatformLogo } from '#platforms/logos/PlatformLogo.tsx'
import { platformDisplayName } from '#platforms/names.ts'
import { deletePostMutation } from '#posts/list/queries.ts'
import { hasGoneOut, isShared, livePlatforms, platformsOf, POST_CHANGED, type Post } from '#posts/post.ts'
import { readPostAnew, saysGone } from '#posts/queries.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { usePost } from '#posts/use-post.ts'
import { copiesInDoubt, copiesThatStay, type LeftCopy } from './deletion.ts'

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
    ownersAlone: 'Bunu işletme sahibi siler',
    underRule: 'Ekip onayı açıkken planlanan ve yayındaki paylaşımları yalnızca işletme sahibi siler.',
    wasPlanned: 'Bu taslağın planını işletme sahibi onaylamıştı; onu yalnızca işletme sahibi siler.',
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
    ownersAlone: 'The owner deletes this one',
    underRule: 'While team approval is on, only the owner of the business deletes planned and live posts.',
    wasPlanned: 'The owner had approved a schedule for this draft, so only the owner deletes it.',
  },
})
const COPIES_LEFT = "Pelora'dan kalktı. Bazı hesaplarda elle silmen gerekir."
const NOT_DELETED = 'Silinemedi'

interface DeletePostDialogProps {
  /** As the list knows it, which may have grown old. */
  listed: Post
  onClose: () => void
  /**
   * Called after each finished deletion, with an empty list when no copy is left, so that the
   * caller can drop the notes of an earlier one.
   */
  onDeleted: (left: LeftCopy[]) => void
}

export function DeletePostDialog({ listed, onClose, onDeleted }: DeletePostDialogProps) {
  const texts = useTexts(TEXTS)
  const changed = useTexts(POST_CHANGED)
  const { locale } = useLocale()
  const client = useQueryClient()
  const { query } = usePost(listed.id)
  // Blocks only on a plain 'no'; with any other answer the question is asked.
  const isOwnersAlone = useRight('deleteShared') === 'no'
  // Data cached from before the dialog opened does not count as fresh. Until a read after mounting
  // has succeeded, or if it fails, the post from the list is used.
  const post = (query.isFetchedAfterMount && query.isSuccess && query.data) || listed
  const isOut = hasGoneOut(post)
  // The question names where a post is out, but looks the same for a draft and a plan.
  const asked = useRef(listed)

  const deletion = usePostChange(post.id, deletePostMutation(), {
    onDone({ published, manual, failed }) {
      const left = [...manual, ...failed]
      onDeleted(left)
      if (left.length > 0) toast(COPIES_LEFT)
      else toast.success(published ? texts.deletedWithCopies : texts.deleted)
    },
    fallback: NOT_DELETED,
    maybe: texts.maybe,
    // Builds the result when no answer came and the post turns out to be gone; while it still
    // exists this gives false. The lists come from the refs known beforehand: with live copies on
    // Instagram and X, Instagram lands in `manual` and X in `failed`, so both are reported as
    // left.
    answerIn: (now, _id, { publishRefs } = post) =>
      !now && {
        published: false,
        manual: copiesThatStay(publishRefs, locale),
        failed: copiesInDoubt(publishRefs, locale),
      },
  })

  /** A yes deletes neither a plan nor a copy that the question was not about: it stays, for the post as it is now. */
  async function confirm(): Promise<boolean> {
    // A post that is already gone leaves `now` undefined, which skips the checks below and still
    // sends the deletion. Other errors are thrown on, so nothing is deleted on a failed read.
    const now = await readPostAnew(client, post.id).catch((error: unknown) => {
      if (!saysGone(error)) throw error
    })
    // The platforms the question was about. For a post that was not out this is empty, so a single
    // live copy is enough to stop the deletion. If the question was about X and the post is now
    // live on X and Facebook, Facebook is not in the list and the person is asked again.
    const named = isOut ? livePlatforms(post) : []
    // For a post that is not out, the comparison is with `asked`, not with the newest data,
    // because the wording would not have shown the change from draft to plan.
    const isNewlyShared = now && isShared(now) && !isShared(isOut ? post : asked.current)
    if (isNewlyShared || (now && livePlatforms(now).some((platform) => !named.includes(platform)))) {
      // Remembers what the person has now been told about. A second yes compares with this post,
      // so the same change does not stop it twice.
      asked.current = now
      toast(changed)
      return false
    }
    return deletion.send(post.id)
  }

  if (isOwnersAlone && isShared(post)) {
    // Tests the post as if it had no owner's plan. If it still counts as shared, the approval rule
    // is the reason; otherwise only the owner's earlier plan holds it back.
    const reason = isShared({ ...post, ownersPlan: false }) ? texts.underRule : texts.wasPlanned
    return <Dialog placement="center" title={texts.ownersAlone} description={reason} onClose={onClose} />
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
