/*
 * A bookmark button on a stock photo that opens the collection menu for it. The photo is turned
 * into a new item: the large picture's address becomes `ref`, and `thumbToKeep` decides which
 * small address goes along. The credit is sent too, so that the photographer's name travels with
 * the item.
 */
import { Bookmark } from 'lucide-react'
import { useState } from 'react'
import { CollectionMenu, SAVE_TO_COLLECTION } from '#collections/CollectionMenu.tsx'
import { Button } from '#core/ui/Button.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { thumbToKeep, type StockPhoto } from './stock-photo.ts'

export function SaveToCollectionMenu({ photo }: { photo: StockPhoto }) {
  const label = useTexts(SAVE_TO_COLLECTION)
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Button variant="ghost" size="icon" aria-haspopup="dialog" title={label} onClick={() => setOpen(true)}>
        <Bookmark />
        <span className="sr-only">{label}</span>
      </Button>
      {isOpen && (
        <CollectionMenu
          item={{ kind: 'stock', ref: photo.large, thumb: thumbToKeep(photo), credit: photo.credit }}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  )
}
