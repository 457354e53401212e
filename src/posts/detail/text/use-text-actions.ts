import { useMutation, useQueryClient } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { failureText } from '#core/errors/failure-text.ts'
import { refresh } from '#core/session/queries.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { SAVE_FAILED } from '#posts/detail/save-failed.ts'
import { isPublished, type Post } from '#posts/post.ts'
import { postQuery, rewriteMutation, savePostTextMutation } from '#posts/queries.ts'
import { type CaptionLength, type CaptionTone, rewriteRequest } from '#posts/rewrite-options.ts'
import type { PostTexts } from './use-post-texts.ts'

const REWRITTEN = defineTexts({ tr: 'Gönderi açıklaması yenilendi', en: 'Caption refreshed' })

/** Saving and rewriting. Each tells its own outcome, and answers whether it worked. */
export function useTextActions({ id, status }: Post, texts: PostTexts) {
  const client = useQueryClient()
  const saving = useMutation(savePostTextMutation())
  const rewriting = useMutation(rewriteMutation())
  const saveFailed = useTexts(SAVE_FAILED)
  const rewritten = useTexts(REWRITTEN)
  const { title, caption, hashtags } = texts

  /** The post is read again, because the cause may be that it has gone out, or gone. */
  function fail(sentence: string, error: unknown): false {
    toast.error(sentence, { description: failureText(error, { fallback: '' }) })
    void refresh(client, postQuery(id))
    return false
  }

  async function store(): Promise<boolean> {
    try {
      await saving.mutateAsync({
        id,
        productName: title.value,
        caption: caption.value,
        hashtags: normalizeHashtagText(hashtags.value),
      })
    } catch (error) {
      return fail(saveFailed, error)
    }
    for (const text of [title, caption, hashtags]) text.release(text.value)
    return true
  }

  async function save(): Promise<void> {
    if (await store()) toast.success('Metin kaydedildi')
  }

  /** Before a step for which the server reads these fields from the stored post, or that leaves the page. */
  async function saveChanges(...fields: (keyof PostTexts)[]): Promise<boolean> {
    const isNeeded = !isPublished(status) && fields.some((field) => texts[field].isChanged)
    return isNeeded ? store() : true
  }

  async function rewrite(tone?: CaptionTone, length?: CaptionLength): Promise<boolean> {
    if (!(await saveChanges('title', 'caption'))) return false
    try {
      await rewriting.mutateAsync(rewriteRequest(id, tone, length))
    } catch (error) {
      return fail('Metin yenilenemedi', error)
    }
    caption.release()
    hashtags.release()
    toast.success(rewritten)
    return true
  }

  return {
    save,
    saveChanges,
    saveAllChanges: () => saveChanges('title', 'caption', 'hashtags'),
    rewrite,
    saving: saving.isPending,
    rewriting: rewriting.isPending,
  }
}
