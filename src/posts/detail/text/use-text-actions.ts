import { useRef } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { UNDO_OFFERED_MS } from '#core/typed/use-write-over.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { listChanges, withTexts } from '#posts/detail/own/own-changes.ts'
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
    ready: 'Yeni metin hazır; senin yazdığın duruyor.',
    use: 'Kullan',
    maybe: 'Yanıt gelmedi; metin yenilenmiş olabilir. Kontrol ediyoruz…',
  },
  en: {
    rewritten: 'Caption refreshed',
    ready: 'The new text is ready; yours is still here.',
    use: 'Use',
    maybe: 'No answer came; the caption may have been rewritten. Checking…',
  },
})

/** Saving and rewriting the caption that is shown. Each tells its own outcome, and answers whether it worked. */
export function useTextActions(
  id: string,
  { caption: shown, bringBack, typedOver, release }: OwnOfPage,
  { prepare, isSaving, storeTexts }: ReturnType<typeof usePreparation>,
) {
  const { rewritten, ready, use, maybe } = useTexts(TEXTS)
  const changed = useTexts(POST_CHANGED)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const earlier = useRef<Post>(undefined)

  function show({ awaitsApproval, caption, hashtags }: Rewritten): void {
    const before = earlier.current!
    const now = { ...before, caption, hashtags }
    const typed = typedOver(now)
    release(typed)
    toast.success(awaitsApproval ? sentForApproval : rewritten, {
      undo: () => bringBack(withTexts(before, typed), now),
    })
  }

  function tellDone(answer: Rewritten): void {
    const { awaitsApproval, caption, hashtags } = answer
    const typed = typedOver({ ...earlier.current!, caption, hashtags })
    if (listChanges(typed).length === 0) return show(answer)
    // Nobody's words go while they are being typed.
    toast.success(ready, {
      description: awaitsApproval && sentForApproval,
      action: { label: use, onClick: () => show(answer) },
      duration: UNDO_OFFERED_MS,
    })
  }

  const rewriting = usePostChange(id, rewriteMutation(), {
    onDone: (answer) => answer.proposedOver === undefined && tellDone(answer),
    title: 'Metin yenilenemedi',
    maybe,
    answerIn: (now, _request, before) => now?.caption !== before?.caption && now,
  })

  /** What nobody has read is stored with the person's yes. */
  async function offer({ productName }: Post, proposal: Rewritten): Promise<void> {
    const { caption, hashtags, proposedOver: edits } = proposal
    if (edits === undefined) return
    try {
      const { askAboutTexts } = await import('./ask-about-texts.tsx')
      if (await askAboutTexts(proposal))
        await storeTexts(
          { id, productName: productName ?? '', caption, hashtags, edits },
          ({ awaitsApproval }) => awaitsApproval || show(proposal),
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
    if (post.caption === shown)
      return rewriting.send(rewriteRequest(id, tone, length), (answer) => void offer(post, answer))
    // Somebody else's words would be gone before this person has read them.
    toast(changed)
    return false
  }

  return {
    save: async () => Boolean(await prepare({ saved: 'Metin kaydedildi' })),
    rewrite,
    saving: isSaving,
    rewriting: rewriting.isPending,
  }
}
