import { keepPreviousData, mutationOptions, queryOptions } from '@tanstack/react-query'
import type { Locale } from '#core/config/locale.ts'
import { recoverAnswer } from '#core/data/lost-answer.ts'
import type { Creation, NewItem } from './collection.ts'
import {
  addToCollection,
  createCollection,
  deleteCollection,
  getCollection,
  getCollectionThumbs,
  listCollections,
  removeCollectionItem,
} from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    collections: true
  }
}

const DONE = { ok: true } as const

const readCollections = async () => (await listCollections()).collections
const readItems = async (id: string) => (await getCollection({ data: { id } })).items

export const collectionsQuery = () =>
  queryOptions({
    queryKey: ['collections'],
    meta: { shows: ['collections', 'posts'] },
    queryFn: readCollections,
  })

export const collectionItemsQuery = (id: string) =>
  queryOptions({
    queryKey: ['collection', id],
    meta: { shows: ['collections', 'posts'] },
    queryFn: () => readItems(id),
  })

export const postThumbsQuery = (collectionId: string, ids: string[]) =>
  queryOptions({
    queryKey: ['collection-thumbs', collectionId, ids.join()],
    meta: { shows: ['posts'] },
    queryFn: async () => (await getCollectionThumbs({ data: { ids } })).thumbs,
    enabled: ids.length > 0,
    placeholderData: keepPreviousData,
  })

export const createCollectionMutation = (locale: Locale) =>
  mutationOptions({
    mutationFn: (name: string) =>
      recoverAnswer<Creation>(createCollection({ data: { name, locale } }), async () => {
        const made = (await readCollections()).find((collection) => collection.name === name)
        return made ? { ...DONE, id: made.id } : false
      }),
    meta: { changes: ['collections'] },
  })

export const deleteCollectionMutation = (id: string) =>
  mutationOptions({
    mutationFn: () =>
      recoverAnswer(
        deleteCollection({ data: { id } }),
        async () => (await readCollections()).every((collection) => collection.id !== id) && DONE,
      ),
    meta: { changes: ['collections'] },
  })

export const addItemMutation = () =>
  mutationOptions({
    mutationFn: (item: NewItem & { collectionId: string }) =>
      recoverAnswer(
        addToCollection({ data: item }),
        async () => (await readItems(item.collectionId)).some(({ ref }) => ref === item.ref) && DONE,
      ),
    meta: { changes: ['collections'] },
  })

export const removeItemMutation = (collectionId: string, id: string) =>
  mutationOptions({
    mutationFn: () =>
      recoverAnswer(
        removeCollectionItem({ data: { id } }),
        async () => (await readItems(collectionId)).every((item) => item.id !== id) && DONE,
      ),
    meta: { changes: ['collections'] },
  })
