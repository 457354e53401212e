/*
 * Warns about a post that is held, and renders nothing where heldBy is empty. The reason gives the
 * title, while stage and approval choose the sentence below it. A planned post can be let go from
 * here by scheduling it once more, unless the member has to wait for approval.
 */
import { defineTexts } from '#core/config/locale.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { usePostAction } from '#posts/detail/use-post-action.ts'
import { IF_RIGHT } from '#posts/held-words.ts'
import { heldState } from '#posts/post-status.ts'
import { lacksPhoto } from '#posts/post.ts'

/**
 * The keys soldOut, oldPrice and ended are looked up by the value of heldBy, so a further reason
 * needs a sentence of the same name in both languages.
 */
const TEXTS = defineTexts({
  tr: {
    soldOut: 'Saatine kadar stok girmezse gönderi paylaşılmaz.',
    oldPrice: 'Saatine kadar düzeltmezsen gönderi paylaşılmaz.',
    ended: 'Paylaşılacağı gün geçmiş olacak. Saatine kadar düzeltmezsen gönderi paylaşılmaz.',
    draft: 'Paylaşmadan önce gözden geçir.',
    ifNot: 'değilse düzelt',
    goAnyway: 'Yine de saatinde paylaş',
    goes: 'Olduğu gibi saatinde paylaşılacak.',
  },
  en: {
    soldOut: 'Unless there is stock by then, the post will not go out.',
    oldPrice: 'Unless you correct it by then, the post will not go out.',
    ended: 'It will have passed by then. Unless you correct it, the post will not go out.',
    draft: 'Look it over before you share it.',
    ifNot: 'or correct it',
    goAnyway: 'Share it then anyway',
    goes: 'It will go out at its time as it is.',
  },
})

/** A post may say just that its product has sold out, and 500 TL may be a deposit. Only a person can know. */
function GoAnyway() {
  const { busy } = usePostDetail()
  const texts = useTexts(TEXTS)
  // A missing post counts as not held, so it gets the toast too.
  const { apply, isPending } = usePostAction((post) => {
    // Its text may tell an old price, too, as the notice then says.
    if (!post?.heldBy) toast.success(texts.goes)
  })
  return (
    <WorkingButton
      variant="outline"
      size="sm"
      working={isPending}
      disabled={busy}
      onClick={() => apply('schedule')}
    >
      {texts.goAnyway}
    </WorkingButton>
  )
}

export function HeldPost() {
  const { stage, post, review, asksOwner, isToDecide } = usePostDetail()
  const { heldBy } = post
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  if (!heldBy) return null
  // Words that the post brings for its own case go before the general ones of heldState.
  const words = post.heldFor?.[locale]
  // Until then the owner's yes decides, with this in sight.
  const isPlanned = stage === 'planned' && post.approval !== 'pending'
  // A planned post held by soldOut gets the soldOut sentence, but the draft one while its approval
  // is pending. This third wording needs the post's own words and a draft with its photo.
  const isToShare = words && stage === 'draft' && !isToDecide && !lacksPhoto(post)
  return (
    <Notice
      tone="warning"
      title={words || heldState(heldBy)[locale]}
      action={isPlanned && !review.mustWait && <GoAnyway />}
    >
      {isToShare
        ? `${IF_RIGHT[asksOwner ? 'ask' : 'share'][locale]}, ${texts.ifNot}.`
        : texts[isPlanned ? heldBy : 'draft']}
    </Notice>
  )
}
