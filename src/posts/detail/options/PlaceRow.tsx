/*
 * Shows the place of a post: a fixed line once published, and before that a fold in which it can
 * be chosen or turned off. The page's options hold the values and store the changes.
 */
import { useQuery } from '@tanstack/react-query'
import { MapPin } from 'lucide-react'
import { PLACE_PLATFORMS } from '#business/place/business-place.ts'
import { normalizePlace } from '#business/place/place-choice.ts'
import { businessPlaceQuery } from '#business/place/queries.ts'
import { SharePlaceLine } from '#business/place/SharePlaceLine.tsx'
import { SharePlaceSearch } from '#business/place/SharePlaceSearch.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'

const TEXTS = defineTexts({
  tr: { location: 'Konum', off: 'Kapalı', none: 'Yok' },
  en: { location: 'Location', off: 'Off', none: 'None' },
})

/** The place that the post will be tagged with, or was. */
export function PlaceRow() {
  const { post, published, targets, options } = usePostDetail()
  const texts = useTexts(TEXTS)
  // An Instagram story doesn't count, so a post whose one target is an Instagram story takes no
  // place.
  const takesPlace = targets.some(
    (platform) =>
      PLACE_PLATFORMS.includes(platform) && (platform !== 'instagram' || post.igFormat !== 'story'),
  )
  // A post that has a location keeps its choices even when none of its targets takes one.
  if (!published) return takesPlace || post.location ? <PlaceChoices /> : null
  if (!post.location) return null
  return (
    <SettingsRow
      icon={<MapPin />}
      label={texts.location}
      value={options.shown.locationOff ? texts.off : post.location}
    />
  )
}

function PlaceChoices() {
  const { ownPlace, setPlace, setLocationOff, shown } = usePostDetail().options
  const texts = useTexts(TEXTS)
  const business = useQuery(businessPlaceQuery()).data
  const off = shown.locationOff ?? false
  // The hosted server doesn't say which place the post would get.
  const place = shown.place === undefined ? (ownPlace ?? normalizePlace(business)) : shown.place
  // While the business is loading there is no note; "None" appears once it is there and no place
  // was found. An undefined shown.place falls back to the post's own place and then the
  // business's, while null stays as no place.
  const name = place?.name ?? (business && texts.none)

  return (
    <Disclosure icon={<MapPin />} title={texts.location} note={off ? texts.off : name}>
      <SharePlaceLine selected={place} off={off} onChange={setLocationOff} />
      <SharePlaceSearch selected={ownPlace} off={off} onSelect={setPlace} />
    </Disclosure>
  )
}
