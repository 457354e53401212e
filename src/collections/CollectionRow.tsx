/*
 * One collection in the list: a button with cover, name and count, and below it the contents when
 * expanded. Whether it is expanded is the parent's state, the row merely reports a tap through
 * `onToggle`. The contents are mounted while expanded, so a closed row does not ask for its items.
 */
import { ChevronDown, Folder, Trash2 } from 'lucide-react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { Photo } from '#core/ui/Photo.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AddStockPhoto } from './AddStockPhoto.tsx'
import type { CollectionSummary } from './collection.ts'
import { CollectionItemsGrid } from './CollectionItemsGrid.tsx'
import { deleteCollectionMutation } from './queries.ts'

const TEXTS = defineTexts({
  tr: {
    // Turkish keeps the noun in the singular after a number, so there is no case for one as in
    // English.
    items: (count: number) => `${count} öğe`,
    delete: 'Koleksiyonu sil',
    notDeleted: 'Koleksiyon silinemedi.',
  },
  en: {
    // One gives "1 item"; zero and two give "0 items" and "2 items".
    items: (count) => `${count} ${count === 1 ? 'item' : 'items'}`,
    delete: 'Delete collection',
    notDeleted: 'The collection could not be deleted.',
  },
})

interface CollectionRowProps {
  collection: CollectionSummary
  /** Made on this page just now: the focus tells of it, and leads on to what it is to hold. */
  isNew: boolean
  /**
   * Held by the page, so that opening one row can close another.
   */
  isExpanded: boolean
  onToggle: () => void
}

export function CollectionRow({
  collection: { id, name, count, thumb },
  isNew,
  isExpanded,
  onToggle,
}: CollectionRowProps) {
  const texts = useTexts(TEXTS)
  // Deleting starts at the first tap, with no question asked before it. The button is marked busy
  // while the request runs, and `notDeleted` is the title given for a failure.
  const deletion = useChange(deleteCollectionMutation(id), { title: texts.notDeleted })

  // `takeFocus` is handed over as a ref, so React calls it with the button once that is in the
  // page. A row that is not new gets no ref and leaves the focus where it is. The cover is
  // decoration next to the name, hence its empty `alt`; a folder stands in while `thumb` is empty.
  return (
    <li>
      <button
        ref={isNew ? takeFocus : undefined}
        type="button"
        className="ui-row"
        aria-expanded={isExpanded}
        onClick={onToggle}
      >
        <Photo src={thumb} alt="" className="collection-cover">
          {!thumb && <Folder />}
        </Photo>
        <span className="min-w-0 flex-1">
          <span translate="no" className="block text-name wrap-anywhere">
            <BreakableName>{name}</BreakableName>
          </span>
          <span className="text-small text-soft">{texts.items(count)}</span>
        </span>
        <ChevronDown className={cx('text-soft', isExpanded && 'rotate-180')} />
      </button>
      {isExpanded && (
        <div className="grid grid-cols-1 gap-4 pt-1 pb-4">
          <AddStockPhoto collectionId={id} />
          <CollectionItemsGrid id={id} />
          <Button
            variant="ghost"
            size="sm"
            className="ml-auto"
            aria-busy={deletion.isPending}
            onClick={() => deletion.send()}
          >
            <Trash2 /> {texts.delete}
          </Button>
        </div>
      )}
    </li>
  )
}
