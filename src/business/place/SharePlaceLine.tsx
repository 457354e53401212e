import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { MapPin } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { cx } from '#core/ui/cx.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { normalizePlace, type PlaceChoice } from './place-choice.ts'
import { businessPlaceQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    location: 'Konum',
    off: 'Bu paylaşımda kapat',
    none: 'Konum yok.',
    add: 'İşletme bilgilerinden ekle',
  },
  en: {
    location: 'Location',
    off: 'Off for this post',
    none: 'No location.',
    add: 'Add it in business info',
  },
})

interface SharePlaceLineProps {
  /** The post's own place, which goes before the business's. */
  selected: PlaceChoice | null
  off: boolean
  onChange: (off: boolean) => void
  disabled?: boolean
}

/** The place that a post will be tagged with, and the way to leave it out. */
export function SharePlaceLine({ selected, off, onChange, disabled }: SharePlaceLineProps) {
  const texts = useTexts(TEXTS)
  const business = useQuery(businessPlaceQuery()).data
  const mayAdd = useRight('manage') !== 'no'
  const place = selected ?? normalizePlace(business)
  const label = place ? `${texts.location}: ${place.name}` : texts.none

  return (
    <div className="flex min-h-11 flex-wrap items-center justify-between gap-x-4 text-small">
      <p
        className={cx(
          'flex min-w-0 items-center gap-2 font-semibold',
          place && off && 'text-soft line-through',
        )}
      >
        <MapPin className="size-5 shrink-0" />
        {label}
      </p>
      {/* Once off, it can be turned on again also when the place has gone meanwhile. */}
      {(place ?? off) && (
        <Checkbox checked={off} onChange={onChange} disabled={disabled}>
          {texts.off}
        </Checkbox>
      )}
      {!place && mayAdd && (
        <Link to="/settings" hash="isletme" className="ui-link py-2.5">
          {texts.add}
        </Link>
      )}
    </div>
  )
}
