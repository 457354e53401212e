import { useEffect, useState } from 'react'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { isTextOpen, type Post } from '#posts/post.ts'
import { forgetText, keepText, keptText } from './kept-text.ts'

interface EditedText {
  value: string
  isChanged: boolean
  /** It was typed on an earlier visit, and is still not saved. */
  isFromEarlier: boolean
  set: (value: string) => void
  /** Follows the record again. Given the text that was sent, it spares whatever has been typed since. */
  release: (sent: string) => void
}

export type EditedTexts = Record<'title' | 'caption' | 'hashtags', EditedText>

interface Place {
  name: string
  isOpen: boolean
  /** Whether `stored` was read on this visit. */
  isFresh: boolean
}

/** Shows the stored text until the person changes it; from then on no arriving record replaces theirs. */
function useEditedText(stored: string, { name, isOpen, isFresh }: Place): EditedText {
  const [typed, setTyped] = useState(() => (isOpen ? keptText(name, stored) : undefined))
  /** The text of an earlier visit, with the stored text that it was shown over at first. */
  const [earlier, setEarlier] = useState(typed === undefined ? undefined : { text: typed, over: stored })

  // That stored text may have been an old copy. As soon as the post has been read on this visit, the earlier text gives
  // way if somebody has changed the post since, unless the person has already gone on typing.
  const [isCheckedAgain, setCheckedAgain] = useState(false)
  if (isFresh && !isCheckedAgain) {
    setCheckedAgain(true)
    if (earlier && earlier.text === typed && earlier.over !== stored) setTyped(undefined)
  }

  if (typed === stored) setTyped(undefined)
  if (typed === undefined && earlier) setEarlier(undefined)

  useEffect(() => {
    if (typed === undefined) forgetText(name)
    else keepText(name, typed, stored)
  }, [name, typed, stored])

  return {
    value: typed ?? stored,
    isChanged: typed !== undefined,
    isFromEarlier: earlier !== undefined,
    set: setTyped,
    release: (sent) => setTyped((now) => (now === sent ? undefined : now)),
  }
}

export function usePostTexts(post: Post, isFresh: boolean): EditedTexts {
  const place = (field: string) => ({ name: `${post.id}-${field}`, isOpen: isTextOpen(post), isFresh })
  return {
    title: useEditedText(post.productName ?? '', place('title')),
    caption: useEditedText(post.caption, place('caption')),
    hashtags: useEditedText(normalizeHashtagText(post.hashtags), place('hashtags')),
  }
}
