import { useQuery } from '@tanstack/react-query'
import { MapPin } from 'lucide-react'
import { PLACE_PLATFORMS } from '#business/place/business-place.ts'
import { normalizePlace } from '#business/place/place-choice.ts'
import { businessPlaceQuery } from '#business/place/queries.ts'
import { SharePlaceLine } from '#business/place/SharePlaceLine.tsx'
import { SharePlaceSearch } from '#business/place/SharePlaceSearch.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { SAVE_FAILED } from '#core/errors/save-failed.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { usePostDetail } from '#posts/detail/post-detail.ts'
import { postPlaceMutation } from '#posts/queries.ts'
import { SENT_FOR_APPROVAL } from '#posts/review/approval.ts'

const TEXTS = defineTexts({
  tr: { location: 'Konum', off: 'Kapalı', none: 'Yok' },
  en: { location: 'Location', off: 'Off', none: 'None' },
})

/** The place that the post will be tagged with, or was. */
export function PlaceRow() {
  const { post, published, targets, locationOff } = usePostDetail()
  const texts = useTexts(TEXTS)
  const takesPlace = targets.some(
    (platform) =>
      PLACE_PLATFORMS.includes(platform) && (platform !== 'instagram' || post.igFormat !== 'story'),
  )
  if (!published) return takesPlace || post.location ? <PlaceChoices /> : null
  if (!post.location) return null
  return (
    <SettingsRow
      icon={<MapPin />}
      label={texts.location}
      value={locationOff.on ? texts.off : post.location}
    />
  )
}

function PlaceChoices() {
  const { post, locationOff } = usePostDetail()
  const texts = useTexts(TEXTS)
  const sentForApproval = useTexts(SENT_FOR_APPROVAL)
  const business = useQuery(businessPlaceQuery()).data
  const picking = useChange(postPlaceMutation(post.id), {
    title: useTexts(SAVE_FAILED),
    onDone: ({ awaitsApproval }) => awaitsApproval && toast(sentForApproval),
  })
  const stored = normalizePlace({ id: post.locationPageId, name: post.location })
  const selected = picking.isPending ? (picking.request ?? null) : stored
  const name = (selected ?? normalizePlace(business))?.name ?? (business && texts.none)

  return (
    <Disclosure icon={<MapPin />} title={texts.location} note={locationOff.on ? texts.off : name}>
      <SharePlaceLine selected={selected} off={locationOff.on} onChange={locationOff.set} />
      <SharePlaceSearch
        selected={selected}
        off={locationOff.on}
        onSelect={(place) => void picking.send(place)}
      />
    </Disclosure>
  )
}
