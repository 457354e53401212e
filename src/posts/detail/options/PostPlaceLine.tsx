/*
 * Shows the post's location with a checkbox that leaves it out. A tick means off, so it also
 * strikes the place through. Once the post is published, the box is locked but still shows its
 * state.
 */
import { MapPin } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { cx } from '#core/ui/cx.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: { location: 'Konum', off: 'Bu paylaşımda kapat' },
  en: { location: 'Location', off: 'Off for this post' },
})

/** The place that the post is tagged with, if any, and the way to leave it out. */
export function PostPlaceLine() {
  const { post, published, locationOff } = usePostDetail()
  const texts = useTexts(TEXTS)
  // An empty location ends here too, so the label doesn't stand without a place.
  if (!post.location) return null
  return (
    <div className="flex flex-wrap items-center justify-between gap-x-4 text-small">
      <p className={cx('flex items-center gap-3 font-semibold', locationOff.on && 'text-soft line-through')}>
        <MapPin className="w-6 shrink-0" />
        {texts.location}: {post.location}
      </p>
      <Checkbox checked={locationOff.on} onChange={locationOff.set} disabled={published}>
        {texts.off}
      </Checkbox>
    </div>
  )
}
