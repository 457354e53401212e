/*
 * Shows the items of one opened collection. The items come first, and the ids of the posts among
 * them feed a second query for pictures and titles. The grid waits for the items alone: cells are
 * drawn at once and get their post details when these arrive.
 */
import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CollectionItemCell } from './CollectionItemCell.tsx'
import { collectionItemsQuery, postThumbsQuery } from './queries.ts'

const TEXTS = defineTexts({
  tr: { empty: 'Boş. Stok fotoğraf ya da gönderi ekle.', failed: 'Koleksiyon açılamadı.' },
  en: { empty: 'Empty. Add stock photos or posts.', failed: 'The collection could not be opened.' },
})

export function CollectionItemsGrid({ id }: { id: string }) {
  const texts = useTexts(TEXTS)
  const items = useQuery(collectionItemsQuery(id))
  // Empty while the items load, which keeps the second query switched off. Of a post `a`, a stock
  // photo and a post `b`, the result is `a` and `b` in that order.
  const postIds = items.data?.filter(({ kind }) => kind === 'post').map(({ ref }) => ref) ?? []
  const thumbs = useQuery(postThumbsQuery(id, postIds)).data

  return (
    <Loaded query={items} failed={texts.failed}>
      {(all) =>
        all.length > 0 ? (
          <ul className="photo-grid">
            {all.map((item) => (
              <CollectionItemCell key={item.id} item={item} post={thumbs?.[item.ref]} />
            ))}
          </ul>
        ) : (
          <p className="text-soft">{texts.empty}</p>
        )
      }
    </Loaded>
  )
}
