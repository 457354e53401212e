import { useEffect, useEffectEvent, useState } from 'react'
import { useTyped } from '#core/typed/typed-store.ts'
import type { Post } from '#posts/post.ts'
import {
  captionWith,
  changesBack,
  isDone,
  listChanges,
  type OwnChange,
  type OwnChanges,
  type PostPart,
  storedValue,
  textsOf,
} from './own-changes.ts'

const pick = (own: OwnChanges, isKept: (part: PostPart, change: OwnChange) => boolean): OwnChanges =>
  Object.fromEntries(listChanges(own).filter(([part, change]) => isKept(part, change)))

/** What the person has changed on this page and not sent yet. All else follows the record. */
export function useOwnChanges(post: Post) {
  const [kept, setOwn] = useTyped<OwnChanges>(`post-${post.id}`, {})
  const own = pick(kept, (part, change) => !isDone(post, part, change))
  const isOver = listChanges(own).length < listChanges(kept).length
  const forget = useEffectEvent(() => setOwn(own))
  // Or a value would come back as soon as somebody else stores another one.
  useEffect(() => {
    if (isOver) forget()
  }, [isOver])

  const hasTexts = listChanges(textsOf(own)).length > 0
  const [isFromEarlier, setFromEarlier] = useState(hasTexts)
  if (isFromEarlier && !hasTexts) setFromEarlier(false)

  /** The change of a part to this value; none when it is stored like that. */
  function changeTo(part: PostPart, value: string): OwnChange | undefined {
    const stored = storedValue(post, part)
    return value === stored ? undefined : { value, known: own[part]?.known ?? [stored] }
  }

  return {
    changes: own,
    /** Some of it was typed on an earlier visit, and is still not saved. */
    isFromEarlier,
    /** The whole caption as this page shows it. */
    caption: captionWith(post, own),
    valueOf: (part: PostPart) => own[part]?.value ?? storedValue(post, part),
    changeTo,
    bringBack: (before: Post, now: Post) => setOwn((others) => ({ ...others, ...changesBack(now, before) })),
    set: (part: PostPart, value: string) => setOwn((now) => ({ ...now, [part]: changeTo(part, value) })),
    /** From now on these may be stored, whether or not an answer says so. */
    markSent: (sent: OwnChanges) =>
      setOwn((now) => {
        const marked = listChanges(now).map(([part, { value, known }]) => [
          part,
          { value, known: sent[part] ? [...known, sent[part].value] : known },
        ])
        return Object.fromEntries(marked)
      }),
    /** These are stored, or taken back. What has been typed since stays. */
    release: (done: OwnChanges) =>
      setOwn((now) => pick(now, (part, { value }) => value !== done[part]?.value)),
  }
}

export type OwnOfPage = ReturnType<typeof useOwnChanges>
