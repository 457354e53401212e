/*
 * The page of all collections: a form for a new one above a list of rows that open in place. The
 * page holds which row is open and which was just made, and the form reports a new id to it. Both
 * the form and the list wait for the query, because the form needs to know whether the list is
 * empty.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CollectionRow } from './CollectionRow.tsx'
import { NewCollection } from './NewCollection.tsx'
import { collectionsQuery } from './queries.ts'
import { COLLECTIONS_NOT_OPENED } from './texts.ts'
import './collections.css'

const TEXTS = defineTexts({
  tr: { title: 'Koleksiyonlar', sub: 'Fotoğrafları ve gönderileri klasörlerde tut, yeniden kullan.' },
  en: { title: 'Collections', sub: 'Keep photos and posts in folders and reuse them.' },
})

export function CollectionsPage() {
  const texts = useTexts(TEXTS)
  const notOpened = useTexts(COLLECTIONS_NOT_OPENED)
  const collections = useQuery(collectionsQuery())
  // One id and not a set, so at most one row is open. With `a` open, a tap on `b` gives `b`, and a
  // second tap on `b` gives `undefined`, which closes it.
  const [expandedId, setExpandedId] = useLeftState<string | undefined>('open', undefined)
  // Plain state, unlike the open row: it starts empty whenever the page is mounted, so a
  // collection from an earlier visit does not draw the focus to itself.
  const [newId, setNewId] = useState<string>()

  // May run before the list holds the new collection. Both ids then wait, and the row opens and
  // takes the focus as soon as it is drawn.
  function showNew(id: string) {
    setExpandedId(id)
    setNewId(id)
  }

  return (
    <div className="page pt-3 pb-12">
      <PageHeader title={texts.title} sub={texts.sub} />
      <div className="grid max-w-xl grid-cols-1 gap-6">
        <Loaded query={collections} failed={notOpened}>
          {(all) => (
            <>
              <NewCollection isFirst={all.length === 0} onCreated={showNew} />
              {all.length > 0 && (
                <ul className="divide-y border-y">
                  {all.map((collection) => (
                    <CollectionRow
                      key={collection.id}
                      collection={collection}
                      isNew={collection.id === newId}
                      isExpanded={collection.id === expandedId}
                      onToggle={() => setExpandedId(collection.id === expandedId ? undefined : collection.id)}
                    />
                  ))}
                </ul>
              )}
            </>
          )}
        </Loaded>
      </div>
    </div>
  )
}
