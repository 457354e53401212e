import { useState } from 'react'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import type { Post } from '#posts/post.ts'

interface EditedText {
  value: string
  isChanged: boolean
  set: (value: string) => void
  /** Follows the record again. Given the text that was sent, it spares whatever has been typed since. */
  release: (sent: string) => void
}

export type PostTexts = Record<'title' | 'caption' | 'hashtags', EditedText>

/** Shows the stored text until the person changes it; from then on no arriving record replaces theirs. */
function useEditedText(stored: string): EditedText {
  const [typed, setTyped] = useState<string>()
  if (typed === stored) setTyped(undefined)
  return {
    value: typed ?? stored,
    isChanged: typed !== undefined,
    set: setTyped,
    release: (sent) => setTyped((now) => (now === sent ? undefined : now)),
  }
}

export function usePostTexts(post: Post): PostTexts {
  return {
    title: useEditedText(post.productName ?? ''),
    caption: useEditedText(post.caption),
    hashtags: useEditedText(normalizeHashtagText(post.hashtags)),
  }
}
