/*
 * Renders the already published tiles of one slot as list items, each with a link to the post and
 * a button that hands the tile back for pinning or unpinning. It holds no state of its own: the
 * parent renders it once per slot from the same array and passes in the busy flag and the handler.
 */
import { Pin } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { GridTile } from './grid.ts'
import { TileButton, TilePicture } from './TileParts.tsx'

const TEXTS = defineTexts({
  tr: { open: "Instagram'da aç", pinned: 'Sabitlemeyi kaldır', live: 'Sabitli olarak işaretle' },
  en: { open: 'Open on Instagram', pinned: 'Unpin', live: 'Mark as pinned' },
})

/**
 * Splitting on runs of whitespace makes line breaks in a caption count as spaces. A caption of ten
 * words yields the first six; a missing or blank one yields an empty name.
 */
const NAME_WORDS = 6

/** Enough of the caption to tell one picture from the other. */
const nameOf = ({ caption = '' }: GridTile) => caption.trim().split(/\s+/).slice(0, NAME_WORDS).join(' ')

interface LiveTilesProps {
  tiles: GridTile[]
  /** Which of them are shown. */
  slot: GridTile['slot']
  /**
   * Reaches the button as aria-disabled, which keeps it focusable; the click handler still runs.
   */
  isBusy: boolean
  onToggle: (tile: GridTile) => unknown
}

export function LiveTiles({ tiles, slot, isBusy, onToggle }: LiveTilesProps) {
  const texts = useTexts(TEXTS)
  return tiles
    .filter((tile) => tile.slot === slot)
    .map((tile) => (
      <li key={tile.id} data-testid={`grid-${slot}`}>
        <a href={safeHref(tile.link)} target="_blank" rel="noreferrer" className="absolute inset-0">
          <TilePicture src={tile.image} alt={nameOf(tile)} />
          <span className="sr-only"> {texts.open}</span>
        </a>
        <TileButton
          aria-label={`${texts[slot]}: ${nameOf(tile)}`}
          aria-pressed={slot === 'pinned'}
          aria-disabled={isBusy}
          className="top-0 right-0"
          onClick={() => onToggle(tile)}
        >
          <Pin />
        </TileButton>
      </li>
    ))
}
