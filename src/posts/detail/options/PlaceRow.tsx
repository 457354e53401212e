import { MapPin } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: { location: 'Konum', off: 'Bu paylaşımda kapat', isOff: 'Kapalı' },
  en: { location: 'Location', off: 'Off for this post', isOff: 'Off' },
})

/** The place that the post is tagged with, if any, and the way to leave it out. */
export function PlaceRow() {
  const { post, published, locationOff } = usePostDetail()
  const texts = useTexts(TEXTS)
  if (!post.location) return null
  const place = locationOff.on ? texts.isOff : post.location
  if (published) return <SettingsRow icon={<MapPin />} label={texts.location} value={place} />
  return (
    <Disclosure icon={<MapPin />} title={texts.location} note={place}>
      <Checkbox checked={locationOff.on} onChange={locationOff.set}>
        {texts.off}
      </Checkbox>
    </Disclosure>
  )
}
