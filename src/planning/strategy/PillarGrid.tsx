/*
 * Draws the planned posts as numbered squares and lets the user give each one a pillar. Pressing a
 * square opens the choices below the grid, and pressing a pillar there saves the grid through the
 * parent and closes them. Only the open square is local state; the squares themselves change when
 * the parent passes a new `grid`.
 */
import { useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { PillarName } from './Pillars.tsx'
import type { StrategyChange, StrategyPlan } from './strategy.ts'

const TEXTS = defineTexts({
  tr: { empty: 'boş', noPillar: 'Önce bir başlık ekle.', clear: 'Temizle' },
  en: { empty: 'empty', noPillar: 'Add a pillar first.', clear: 'Clear' },
})

interface PillarGridProps extends Pick<StrategyPlan, 'pillars' | 'grid'> {
  isBusy: boolean
  onSave: (change: StrategyChange) => void
}

export function PillarGrid({ pillars, grid, isBusy, onSave }: PillarGridProps) {
  const texts = useTexts(TEXTS)
  // The place in the grid, from 0, or undefined when no square is open. Test it against undefined,
  // since 0 is the first square.
  const [chosen, setChosen] = useState<number>()
  // An id that matches no pillar gives undefined, so the square is drawn as empty, whether it was
  // cleared or its pillar is gone.
  const cells = grid.map((cell) => pillars.find(({ id }) => id === cell.pillar))

  function assign(pillar: string) {
    // An empty id clears the square. The function works on the stored grid, not on the one drawn:
    // with `chosen` at 4 it replaces the fifth cell and keeps the others as stored.
    onSave({ grid: (stored) => stored.map((cell, place) => (place === chosen ? { pillar } : cell)) })
    // Closes the choices without waiting for the save. The function above still sees the old
    // `chosen`, as it belongs to this render.
    setChosen(undefined)
  }

  return (
    <>
      <div className="grid max-w-80 grid-cols-3 gap-2">
        {cells.map((pillar, place) => (
          <button
            key={place}
            type="button"
            aria-pressed={place === chosen}
            className="ui-choice flex aspect-square min-w-0 flex-col justify-between border border-bound p-2 text-start text-smallest"
            style={pillar && { background: `${pillar.color}22`, borderColor: pillar.color }}
            onClick={() => setChosen(place === chosen ? undefined : place)}
          >
            <b>{place + 1}.</b>{' '}
            <span className={pillar ? 'line-clamp-2 max-w-full font-semibold' : 'sr-only'}>
              {pillar?.name ?? texts.empty}
            </span>
          </button>
        ))}
      </div>
      {chosen !== undefined && (
        <div className="tools">
          {pillars.length === 0 && <p className="text-small text-soft">{texts.noPillar}</p>}
          {pillars.map((pillar) => (
            <Button
              key={pillar.id}
              variant="outline"
              size="sm"
              disabled={isBusy}
              onClick={() => assign(pillar.id)}
            >
              <PillarName pillar={pillar} />
            </Button>
          ))}
          {cells[chosen] && (
            <Button variant="ghost" size="sm" disabled={isBusy} onClick={() => assign('')}>
              {texts.clear}
            </Button>
          )}
        </div>
      )}
    </>
  )
}
