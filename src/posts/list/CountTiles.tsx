/*
 * Shows one button per filter of the person's own posts, with its count, and hands the pressed
 * filter to the caller. It keeps no state: the marked tile follows the `current` prop.
 */
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { FilterProps } from './FilterChips.tsx'

/**
 * Sets the order of the tiles. 'discover' is left out, as the counts hold no number for it.
 */
const TILES = ['shared', 'scheduled', 'drafts', 'all'] as const

const TEXTS = defineTexts({
  tr: { shared: 'Yayında', scheduled: 'Planlanan', drafts: 'Taslaklar', all: 'Toplam' },
  en: { shared: 'Published', scheduled: 'Scheduled', drafts: 'Drafts', all: 'Total' },
})

/** On phones the filters alone carry the counts. */
export function CountTiles({ counts, current, onChoose }: FilterProps) {
  const texts = useTexts(TEXTS)
  // The dash stands for a missing count only; a count of 0 shows as 0.
  return (
    <div className="flex flex-wrap gap-x-8 max-md:hidden">
      {TILES.map((filter) => (
        <button
          key={filter}
          type="button"
          aria-pressed={filter === current}
          className="flex min-h-11 items-baseline gap-x-2 rounded-thumb pt-1.5 text-small text-soft hover:text-ink aria-pressed:font-bold aria-pressed:text-ink"
          onClick={() => onChoose(filter)}
        >
          <span className="text-decision text-ink">{counts?.[filter] ?? '–'}</span> {texts[filter]}
        </button>
      ))}
    </div>
  )
}
