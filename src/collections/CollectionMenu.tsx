/*
 * A dialog that lists the collections and sends the given item to the one that is tapped. The item
 * arrives without a collection, and the tapped row adds its id. One mutation serves all rows, so
 * its pending request tells which row is at work.
 */
import { useQuery } from '@tanstack/react-query'
import { Link } from '@tanstack/react-router'
import { Folder } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useChange } from '#core/data/use-change.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { NewItem } from './collection.ts'
import { addItemMutation, collectionsQuery } from './queries.ts'
import { COLLECTIONS_NOT_OPENED, NOT_ADDED } from './texts.ts'

/**
 * Exported because the bookmark button on a stock photo bears the same words as this dialog's
 * title.
 */
export const SAVE_TO_COLLECTION = defineTexts({ tr: 'Koleksiyona ekle', en: 'Save to collection' })

/**
 * The texts under `added` are keyed by the item's kind, so a new kind needs an entry in both
 * languages.
 */
const TEXTS = defineTexts({
  tr: {
    create: 'Koleksiyon oluştur',
    manage: 'Koleksiyonları yönet',
    added: { stock: 'Koleksiyona eklendi.', post: 'Koleksiyona eklendi.' },
  },
  en: {
    create: 'Create a collection',
    manage: 'Manage collections',
    added: { stock: 'Saved to collection.', post: 'Added to collection.' },
  },
})

/** Asks which collection is to get the item. */
export function CollectionMenu({ item, onClose }: { item: NewItem; onClose: () => void }) {
  const texts = useTexts(TEXTS)
  const [title, notOpened, notAdded] = [
    useTexts(SAVE_TO_COLLECTION),
    useTexts(COLLECTIONS_NOT_OPENED),
    useTexts(NOT_ADDED),
  ]
  const collections = useQuery(collectionsQuery())
  // The server can answer and still refuse, so `ok` decides between the two messages. `title` is
  // the text for a request that fails altogether. `onClose` is not called here but goes along with
  // the single `send`. While that runs, the spinner shows in the row whose id equals
  // `add.request.collectionId`, and the others keep their folder.
  const add = useChange(addItemMutation(), {
    onDone: ({ ok }) => (ok ? toast.success(texts.added[item.kind]) : toast.error(notAdded)),
    title: notAdded,
  })

  // The link below the list depends on the item as well as on the list. With no collections it
  // offers to create one, for either kind. With three collections, a post gets the link to manage
  // them and a stock photo gets no link.
  return (
    <Dialog title={title} onClose={onClose}>
      <Loaded query={collections} failed={notOpened} waiting={<Skeleton className="h-13" />}>
        {(all) => (
          <>
            {all.length > 0 && (
              <div translate="no" className="divide-y">
                {all.map(({ id, name }) => (
                  <button
                    key={id}
                    type="button"
                    className="ui-row"
                    onClick={() => add.send({ ...item, collectionId: id }, onClose)}
                  >
                    {add.isPending && add.request?.collectionId === id ? <Spinner /> : <Folder />}
                    <span className="min-w-0 font-semibold wrap-anywhere">{name}</span>
                  </button>
                ))}
              </div>
            )}
            {(all.length === 0 || item.kind === 'post') && (
              <p>
                <Link to="/koleksiyonlar" className="ui-link">
                  {all.length > 0 ? texts.manage : texts.create}
                </Link>
              </p>
            )}
          </>
        )}
      </Loaded>
    </Dialog>
  )
}
