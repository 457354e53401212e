import { addToCollection, createCollection } from '#service/collections/collections.ts'
import type { Seed } from '#service/feature.ts'

const BAKERY_COLLECTIONS = {
  'Çay saati': ['pistachio-baklava-published', 'sugar-cookies-scheduled', 'lemon-cake-review'],
  Kahvaltılıklar: [
    'honey-approved',
    'spinach-borek-review',
    'sourdough-loaf-scheduled',
    'sesame-rings-published',
  ],
}

/** Seeds run in the order of their paths, and this one needs the sample posts. */
export const seed: Seed = ({ shops }) => {
  for (const [name, postIds] of Object.entries(BAKERY_COLLECTIONS)) {
    const created = createCollection(shops.shop, { name, locale: 'tr' })
    if (!created.ok) continue
    for (const ref of postIds) addToCollection(shops.shop, { collectionId: created.id, kind: 'post', ref })
  }
}
