/*
 * Sets a compact place editor above the two location controls of this post. Both read the same
 * pick and off flag, but each writes just one of them, so switching the location off keeps the
 * pick for later.
 */
import { BusinessPlaceEditor } from '#business/place/BusinessPlaceEditor.tsx'
import { SharePlaceLine } from '#business/place/SharePlaceLine.tsx'
import { SharePlaceSearch } from '#business/place/SharePlaceSearch.tsx'
import { changeDraft, useWordlessDraft } from '#composer/draft/draft-store.ts'

export function PlaceOptions() {
  const { locationOff: off, locationPick: selected } = useWordlessDraft()
  return (
    <div className="grid grid-cols-1 gap-2">
      <BusinessPlaceEditor compact />
      <SharePlaceLine
        selected={selected}
        off={off}
        onChange={(locationOff) => changeDraft({ locationOff })}
      />
      <SharePlaceSearch
        selected={selected}
        off={off}
        onSelect={(locationPick) => changeDraft({ locationPick })}
      />
    </div>
  )
}
