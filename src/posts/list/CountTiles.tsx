import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { FilterProps } from './FilterChips.tsx'

const TILES = ['shared', 'scheduled', 'drafts', 'all'] as const

const TEXTS = defineTexts({
  tr: { shared: 'Yayında', scheduled: 'Planlanan', drafts: 'Taslaklar', all: 'Toplam' },
  en: { shared: 'Published', scheduled: 'Scheduled', drafts: 'Drafts', all: 'Total' },
})

export function CountTiles({ counts, current, onChoose }: FilterProps) {
  const texts = useTexts(TEXTS)
  return (
    <div className="flex flex-wrap gap-x-3 max-sm:w-full max-sm:justify-between sm:gap-x-8">
      {TILES.map((filter) => (
        <button
          key={filter}
          type="button"
          aria-pressed={filter === current}
          className="flex min-h-11 items-baseline gap-x-2 rounded-thumb text-smallest text-soft hover:text-ink aria-pressed:font-bold aria-pressed:text-ink max-sm:flex-col sm:pt-1.5 sm:text-small"
          onClick={() => onChoose(filter)}
        >
          <span className="text-decision text-ink">{counts?.[filter] ?? '–'}</span> {texts[filter]}
        </button>
      ))}
    </div>
  )
}
