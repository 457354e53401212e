/*
 * Shows how the profile grid will look once the planned posts are out: the query's answer is laid
 * out as one list of pinned tiles, then planned ones, then the rest of the live ones. The pin
 * state is taken once and handed to both live groups, so a toggle in one group also marks the
 * other as busy. Drag and arrow moves are handled inside the planned group, and this component
 * needs to know nothing of them.
 */
import { useQuery } from '@tanstack/react-query'
import { Grid3x3 } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { LiveTiles } from './LiveTiles.tsx'
import { PlannedTiles } from './PlannedTiles.tsx'
import { gridPreviewQuery } from './queries.ts'
import { usePins } from './use-pins.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Profil ızgara önizlemesi',
    failed: 'Profil ızgarası yüklenemedi.',
    reorder:
      'Planlı gönderileri sürükle (ya da okları kullan). Saatler aynı kalır, gönderiler yer değiştirir.',
    place: 'Planlı gönderiler sabitlilerin hemen altında, paylaşılınca duracakları yerde görünür.',
    pins: "Instagram'da sabitlediğin gönderilerdeki iğneye dokun (en çok 3); önizleme profilinle aynı olsun.",
    connect: "Yayındaki gönderilerini de görmek için Instagram'ı bağla.",
  },
  en: {
    title: 'Profile grid preview',
    failed: 'The profile grid could not load.',
    reorder:
      'Drag planned posts (or use the arrows) to change their order. The times stay; posts swap places.',
    place: 'Planned posts show right under your pinned ones, where they will sit once posted.',
    pins: 'Tap the pin on a post you pinned on Instagram (max 3) so the preview matches your profile.',
    connect: 'Connect Instagram to see your live posts here too.',
  },
})

/**
 * With a single planned post there is nothing to swap, so the hint explains its place; from two on
 * it explains reordering. The tile groups must keep rendering bare list items: a wrapper element
 * would break the three-column grid, and the list, hidden while it has no children, would stay
 * visible as an empty box.
 */
function Grid() {
  const texts = useTexts(TEXTS)
  const pins = usePins()

  return (
    <Loaded query={useQuery(gridPreviewQuery())} failed={texts.failed}>
      {({ tiles, planned, liveError }) => (
        <div data-testid="grid-preview" className="grid max-w-md grid-cols-1 gap-3 text-small text-soft">
          <p>{planned.length > 1 ? texts.reorder : texts.place}</p>
          <ul className="grid grid-cols-3 gap-0.5 text-ink *:relative *:aspect-[3/4] *:bg-line empty:hidden">
            <LiveTiles tiles={tiles} slot="pinned" {...pins} />
            <PlannedTiles planned={planned} />
            <LiveTiles tiles={tiles} slot="live" {...pins} />
          </ul>
          {tiles.length > 0 && <p>{texts.pins}</p>}
          {liveError === 'no-instagram' && <p>{texts.connect}</p>}
        </div>
      )}
    </Loaded>
  )
}

export function GridPreview() {
  return (
    <Disclosure icon={<Grid3x3 />} title={useTexts(TEXTS).title}>
      <Grid />
    </Disclosure>
  )
}
