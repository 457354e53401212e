/*
 * Shows the first of the unfinished posts by name, tells how many others wait, and lets the user
 * go on with it or delete it. Continuing passes `putLast`, so the post now in the composer, if it
 * was worked on, goes behind the others and the next one comes to the front. With an empty list
 * nothing is shown.
 */
import { X } from 'lucide-react'
import type { KeptPost } from '#composer/draft/kept-posts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { forget, goOnWith, putAside, putLast, useUnfinished } from './unfinished.ts'

const TEXTS = defineTexts({
  tr: {
    waits: 'Yarım kalan',
    more: (count: number) => `ve ${count} tane daha`,
    goOn: 'Devam et',
    remove: 'Yarım kalan gönderiyi sil',
    removed: 'Yarım kalan gönderi silindi.',
  },
  en: {
    waits: 'Unfinished',
    more: (count) => `and ${count} more`,
    goOn: 'Continue',
    remove: 'Delete the unfinished post',
    removed: 'The unfinished post was deleted.',
  },
})

/**
 * The first that isn't empty wins: product name, ready caption, topic brief, then the name of the
 * waiting medium. A product name of spaces alone counts as empty.
 */
const nameOf = ({ productName, readyCaption, topicBrief, waiting, otherMedia }: KeptPost) =>
  productName.trim() || readyCaption || topicBrief || (waiting ?? otherMedia?.waiting)?.name

/** The latest post that made way for another. */
export function UnfinishedPost() {
  const texts = useTexts(TEXTS)
  const [post, ...others] = useUnfinished()
  if (!post) return null

  // Deletes at once and offers an undo, which puts the post at the front of a list that `putAside`
  // cuts to five. `forget` compares by identity, so it needs the very object from the list, not a
  // copy.
  function remove(removed: KeptPost) {
    forget(removed)
    toast(texts.removed, { undo: () => putAside(removed) })
  }

  return (
    <div className="flex flex-wrap items-center gap-x-3 rounded bg-idle-ground pl-4 text-small text-ink">
      <p className="min-w-0 flex-[1_1_8rem] truncate">
        {texts.waits}: <b translate="no">{nameOf(post)}</b>
      </p>
      {others.length > 0 && (
        <p>
          <span aria-hidden>+{others.length}</span>
          <span className="sr-only">{texts.more(others.length)}</span>
        </p>
      )}
      <Button variant="ghost" size="sm" onClick={() => goOnWith(post, putLast)}>
        {texts.goOn}
      </Button>
      <Button variant="ghost" size="icon" aria-label={texts.remove} onClick={() => remove(post)}>
        <X />
      </Button>
    </div>
  )
}
