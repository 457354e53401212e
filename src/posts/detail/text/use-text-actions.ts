import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { isTextOpen, type Post } from '#posts/post.ts'
import { rewriteMutation, savePostTextMutation } from '#posts/queries.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'
import { type CaptionLength, type CaptionTone, rewriteRequest } from '#posts/rewrite-options.ts'
import { usePostChange } from '#posts/use-post-change.ts'
import { stopWatching } from '#posts/watch-post.ts'
import type { EditedTexts } from './use-post-texts.ts'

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

/** Saving and rewriting. Each tells its own outcome, and answers whether it worked. */
export function useTextActions(post: Post, texts: EditedTexts) {
  const { id } = post
  const saveFailed = useTexts(SAVE_FAILED)
  const { rewritten, maybe } = useTexts(TEXTS)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const { title, caption, hashtags } = texts

  const saving = useChange(savePostTextMutation(), {
    title: saveFailed,
    onDone: ({ awaitsApproval }) => awaitsApproval && toast.success(sentForApproval),
  })
  const rewriting = usePostChange(id, rewriteMutation(), {
    onDone({ awaitsApproval }) {
      for (const text of [caption, hashtags]) text.release(text.value)
      toast.success(awaitsApproval ? sentForApproval : rewritten)
    },
    title: 'Metin yenilenemedi',
    maybe,
    answerIn: (now, _request, before) => now?.caption !== before?.caption && now,
  })

  async function store(saved?: string): Promise<boolean> {
    // Or the saved words would pass for a rewrite whose answer was lost.
    stopWatching(id)
    const request = {
      id,
      productName: title.value,
      caption: caption.value,
      hashtags: normalizeHashtagText(hashtags.value),
    }
    const isSaved = await saving.send(
      request,
      ({ awaitsApproval }) => saved && !awaitsApproval && toast.success(saved),
    )
    if (isSaved) for (const text of [title, caption, hashtags]) text.release(text.value)
    return isSaved
  }

  /** Before a step for which the server reads these fields from the stored post, or that leaves the page. */
  async function saveChanges(...fields: (keyof EditedTexts)[]): Promise<boolean> {
    const isNeeded = isTextOpen(post) && fields.some((field) => texts[field].isChanged)
    return isNeeded ? store() : true
  }

  async function rewrite(tone?: CaptionTone, length?: CaptionLength): Promise<boolean> {
    return (await saveChanges('title', 'caption')) && rewriting.send(rewriteRequest(id, tone, length))
  }

  return {
    save: () => store('Metin kaydedildi'),
    saveChanges,
    saveAllChanges: () => saveChanges('title', 'caption', 'hashtags'),
    rewrite,
    saving: saving.isPending,
    rewriting: rewriting.isPending,
  }
}
