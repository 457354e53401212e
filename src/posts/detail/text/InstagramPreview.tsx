/*
 * Draws a post the way Instagram would show it: account name, picture, icons and the text, folded
 * when it is long. Caption and hashtags are joined by platformPostText first, so the fold counts
 * them together.
 */
import { Bookmark, Ellipsis, Heart, MessageCircle, Send } from 'lucide-react'
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { langOf } from '#locale/letters.ts'
import { useTexts } from '#locale/use-locale.ts'
import { platformPostText } from '#platforms/caption/combined-caption.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

/**
 * Counted in characters as Array.from splits them, where a simple emoji is one although its string
 * length is 2.
 */
const FOLD_AT = 125

const TEXTS = defineTexts({
  tr: { name: 'Instagram önizlemesi', image: 'Görsel', more: 'devamı' },
  en: { name: 'Instagram preview', image: 'Image', more: 'more' },
})

/**
 * The rest object keeps caption and hashtags together, ready for platformPostText.
 */
export function InstagramPreview({ image, ...post }: Record<'image' | 'caption' | 'hashtags', string>) {
  const texts = useTexts(TEXTS)
  const { accounts } = usePostDetail()
  // The last fallback is plain text, so the name and its first letter are never blank.
  const handle = accounts.handleOf('instagram') || accounts.lacks(['instagram']) || 'hesabin'
  const [expanded, setExpanded] = useState(false)
  // By characters, so that the fold cuts no emoji in half.
  const characters = Array.from(platformPostText(post))
  // A text of exactly 125 characters is shown whole; at 126 the first 125 appear with the link
  // after them. Once unfolded it stays so, as nothing sets expanded back.
  const folded = !expanded && characters.length > FOLD_AT

  // The initial is raised by Turkish rules, so a handle starting with i gets a dotted capital İ.
  // Without an image, a box of the same shape holds the place.
  return (
    <figure
      aria-label={texts.name}
      className="mx-auto w-full max-w-95 rounded border bg-black text-small text-white"
    >
      <div className="flex items-center gap-2.5 p-3" aria-hidden>
        <span className="grid size-8 shrink-0 place-items-center rounded-full bg-white font-bold text-black">
          {handle.charAt(0).toLocaleUpperCase('tr')}
        </span>
        <span className="flex-1 truncate font-semibold">{handle}</span>
        <Ellipsis />
      </div>
      {image ? (
        <img src={image} alt="" loading="lazy" decoding="async" className="aspect-4/5 w-full object-cover" />
      ) : (
        <p className="grid aspect-4/5 place-items-center bg-white/10">{texts.image}</p>
      )}
      <div className="flex gap-4 p-3">
        <Heart />
        <MessageCircle />
        <Send />
        <Bookmark className="ml-auto" />
      </div>
      <p translate="no" className="px-3 pb-3 wrap-anywhere whitespace-pre-line">
        <b>{handle}</b>{' '}
        <span lang={langOf(post.caption)}>{characters.slice(0, folded ? FOLD_AT : undefined).join('')}</span>
        {folded && (
          <>
            {'… '}
            <button type="button" className="ui-link" onClick={() => setExpanded(true)}>
              {texts.more}
            </button>
          </>
        )}
      </p>
    </figure>
  )
}
