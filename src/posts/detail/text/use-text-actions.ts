/*
 * Provides the save and rewrite actions for a post's texts. Both go through `prepare` first; a
 * rewrite is then sent only if the caption is still the one on screen. Its answer is either
 * already stored, which leads to a toast with undo, or a proposal, which is stored only after the
 * person agrees.
 */
import { useIsMutating } from '@tanstack/react-query'
import { useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { OwnOfPage } from '#posts/detail/own/use-own-changes.ts'
import type { usePreparation } from '#posts/detail/own/use-preparation.ts'
import { type Post, POST_CHANGED } from '#posts/post.ts'
import { rewriteMutation } from '#posts/queries.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import {
  type CaptionLength,
  type CaptionTone,
  type Rewritten,
  rewriteRequest,
} from '#posts/rewrite-options.ts'
import { usePostChange } from '#posts/use-post-change.ts'

const TEXTS = defineTexts({
  tr: {
    rewritten: 'Gönderi açıklaması yenilendi',
    maybe: 'Yanıt gelmedi; metin yenilenmiş olabilir. Kontrol ediyoruz…',
  },
  en: {
    rewritten: 'Caption refreshed',
    maybe: 'No answer came; the caption may have been rewritten. Checking…',
  },
})

/** Saving and rewriting the caption that is shown. Each tells its own outcome, and answers whether it worked. */
export function useTextActions(
  id: string,
  { caption: shown, bringBack }: OwnOfPage,
  { prepare, isSaving, storeTexts }: ReturnType<typeof usePreparation>,
) {
  const { rewritten, maybe } = useTexts(TEXTS)
  const changed = useTexts(POST_CHANGED)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  // Holds the post as it was just before the latest rewrite. `rewrite` sets it before sending, and
  // `tellDone` reads it for undo.
  const earlier = useRef<Post>(undefined)

  function tellDone({ awaitsApproval, caption, hashtags }: Rewritten): void {
    // Copied out of the ref now, so a later rewrite cannot change what this toast's undo brings
    // back.
    const before = earlier.current
    toast.success(awaitsApproval ? sentForApproval : rewritten, {
      undo: before && (() => bringBack(before, { ...before, caption, hashtags })),
    })
  }

  const change = rewriteMutation(id)
  // An answer with `proposedOver` is only a proposal, so success is not told here; `offer` does
  // that after storing it.
  const rewriting = usePostChange(id, change, {
    onDone: (answer) => answer.proposedOver === undefined && tellDone(answer),
    title: 'Metin yenilenemedi',
    maybe,
    // A record whose caption differs from the earlier one counts as the answer; an unchanged or
    // missing record does not.
    answerIn: (now, _request, before) => now?.caption !== before?.caption && now,
  })

  /** What nobody has read is stored with the person's yes. */
  async function offer({ productName }: Post, proposal: Rewritten): Promise<void> {
    const { caption, hashtags, proposedOver: edits } = proposal
    if (edits === undefined) return
    try {
      // The import sits inside the `try` because `rewrite` does not wait for `offer`: a failed
      // load would otherwise be an unhandled rejection.
      const { askAboutTexts } = await import('./ask-about-texts.tsx')
      if (await askAboutTexts(proposal))
        await storeTexts(
          { id, productName: productName ?? '', caption, hashtags, edits },
          ({ awaitsApproval }) => awaitsApproval || tellDone(proposal),
        )
    } catch (error) {
      tellFailure(error)
    }
  }

  async function rewrite(tone?: CaptionTone, length?: CaptionLength): Promise<boolean> {
    const ready = await prepare()
    if (!ready) return false
    const { post } = ready
    earlier.current = post
    // `shown` is the caption from the render in which the person pressed, `post` the one that
    // `prepare` returned. If they differ, nothing is sent and the person is told of the change.
    if (post.caption === shown)
      return rewriting.send(rewriteRequest(id, tone, length), (answer) => void offer(post, answer))
    // Somebody else's words would be gone before this person has read them.
    toast(changed)
    return false
  }

  // Whoever has looked at another screen meanwhile still finds the text held.
  const isRewriting = useIsMutating({ mutationKey: change.mutationKey }) > 0

  return {
    save: async () => Boolean(await prepare({ saved: 'Metin kaydedildi' })),
    rewrite,
    saving: isSaving,
    rewriting: isRewriting,
  }
}
