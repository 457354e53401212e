/*
 * Edits the hashtags as one text, by typing or by adding a saved set. Both routes write the same
 * unsaved change under the key hashtags, and both end in normalizeHashtagText: typed text when the
 * field loses focus, a merged set at once, because it arrives complete.
 */
import { defineTexts } from '#core/config/locale.ts'
import { TextareaField } from '#core/ui/form/TextareaField.tsx'
import { useFittingHeight } from '#core/ui/form/use-fitting-height.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { normalizeHashtagText } from '#platforms/caption/hashtags.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const HashtagSetChips = lazyPart(
  async () => (await import('#business/hashtag-sets/HashtagSetChips.tsx')).HashtagSetChips,
)

/**
 * The keys double as prop names: the chosen language's object is spread onto the field as label
 * and placeholder.
 */
const TEXTS = defineTexts({
  tr: { label: 'Etiketler', placeholder: '#etiket' },
  en: { label: 'Hashtags', placeholder: '#hashtag' },
})

const HASHTAG_STATS_NOTE = defineTexts({
  tr: 'Etiket izlenme ve beğeni sayısı için kaynak yok.',
  en: 'There is no source for hashtag views or likes.',
})

/** Tidied when the person leaves it: at every key, a tag could never grow past its first letter. */
export function HashtagField() {
  const { post, own, isTextHeld } = usePostDetail()
  // The chips get the same text as the field, including whatever has not been tidied yet.
  const value = own.valueOf('hashtags')
  // Stores the text as given; tidying is left to the callers.
  const set = (hashtags: string) => own.set('hashtags', hashtags)
  return (
    <>
      <TextareaField
        {...useTexts(TEXTS)}
        hint={useTexts(HASHTAG_STATS_NOTE)}
        ref={useFittingHeight(value)}
        rows={2}
        autoCapitalize="none"
        className="[&_textarea]:min-h-11 [&_textarea]:resize-none [&_textarea]:field-sizing-content"
        value={value}
        readOnly={isTextHeld}
        onValue={set}
        onBlur={() => set(normalizeHashtagText(value))}
      />
      <HashtagSetChips
        postId={post.id}
        value={value}
        disabled={isTextHeld}
        onChange={(merged) => set(normalizeHashtagText(merged))}
      />
    </>
  )
}
