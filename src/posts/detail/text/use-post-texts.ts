import { useState } from 'react'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { isTextOpen, type Post } from '#posts/post.ts'
import { forgetText, keepText, keptText } from './kept-text.ts'

interface EditedText {
  value: string
  isChanged: boolean
  set: (value: string) => void
  /** Follows the record again. Given the text that was sent, it spares whatever has been typed since. */
  release: (sent: string) => void
}

export type PostTexts = Record<'title' | 'caption' | 'hashtags', EditedText>

/** Shows the stored text until the person changes it; from then on no arriving record replaces theirs. */
function useEditedText(stored: string, place: string, isOpen: boolean): EditedText {
  const [typed, setTyped] = useState(() => (isOpen ? keptText(place, stored) : undefined))
  if (typed === stored) setTyped(undefined)
  return {
    value: typed ?? stored,
    isChanged: typed !== undefined,
    set(value) {
      setTyped(value)
      keepText(place, value, stored)
    },
    release(sent) {
      setTyped((now) => (now === sent ? undefined : now))
      if (keptText(place, stored) === sent) forgetText(place)
    },
  }
}

export function usePostTexts(post: Post): PostTexts {
  const isOpen = isTextOpen(post)
  return {
    title: useEditedText(post.productName ?? '', `${post.id}-title`, isOpen),
    caption: useEditedText(post.caption, `${post.id}-caption`, isOpen),
    hashtags: useEditedText(normalizeHashtagText(post.hashtags), `${post.id}-hashtags`, isOpen),
  }
}
