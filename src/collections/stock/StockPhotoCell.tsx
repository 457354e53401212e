/*
 * One photo in the search results: the picture is a button that picks it, and below are the credit
 * link and the menu for saving. The link and the menu stand beside the button and not in it, since
 * HTML allows no interactive elements inside a button.
 */
import { safeHref } from '#core/config/safe-href.ts'
import { Photo } from '#core/ui/Photo.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { SaveToCollectionMenu } from './SaveToCollectionMenu.tsx'
import type { StockPhoto } from './stock-photo.ts'

interface StockPhotoCellProps {
  photo: StockPhoto
  /**
   * Separate from `disabled`: this one puts the veil and the spinner over the picture, the other
   * stops the taps.
   */
  isLoading: boolean
  disabled: boolean
  onPick: () => void
}

export function StockPhotoCell({ photo, isLoading, disabled, onPick }: StockPhotoCellProps) {
  return (
    <li>
      <button type="button" title={photo.alt} aria-busy={isLoading} disabled={disabled} onClick={onPick}>
        <Photo src={photo.thumb} alt={photo.alt}>
          {isLoading && (
            <span className="photo-grid-veil">
              <Spinner />
            </span>
          )}
        </Photo>
      </button>
      <div>
        <a href={safeHref(photo.link)} target="_blank" rel="noreferrer" translate="no" className="underline">
          {photo.credit}
        </a>
        <SaveToCollectionMenu photo={photo} />
      </div>
    </li>
  )
}
