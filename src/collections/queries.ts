/*
 * The queries and mutations through which the components reach the server functions. Queries list
 * under `shows` the topics they draw on, and mutations list under `changes` the topics they touch,
 * so the two must use the same names. The read functions unwrap the answers, and the components
 * get plain lists or the map of thumbs.
 */
import { keepPreviousData, mutationOptions, queryOptions } from '@tanstack/react-query'
import type { Locale } from '#core/config/locale.ts'
import { recoverAnswer, retryIfLost } from '#core/data/lost-answer.ts'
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

/**
 * Adds `collections` to the known topics by declaration merging; it has no effect at run time.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    collections: true
  }
}

const readCollections = async () => (await listCollections()).collections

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
    queryFn: async () => (await getCollection({ data: { id } })).items,
  })

/**
 * The ids are part of the key, so a changed set of posts is a new query. The previous pictures
 * stay as placeholders meanwhile, otherwise the known posts would lose theirs whenever one is
 * added.
 */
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
    // Has no `retry`, unlike the other mutations here. For a lost answer it reads the list again
    // and looks for the name: if found, that id serves as the answer, otherwise `false` says that
    // there is none. The comparison is exact, so the name has to be sent already trimmed, as the
    // form does.
    mutationFn: (name: string) =>
      recoverAnswer<Creation>(createCollection({ data: { name, locale } }), async () => {
        const made = (await readCollections()).find((collection) => collection.name === name)
        return made ? { ok: true, id: made.id } : false
      }),
    meta: { changes: ['collections'] },
  })

export const deleteCollectionMutation = (id: string) =>
  mutationOptions({
    mutationFn: () => deleteCollection({ data: { id } }),
    meta: { changes: ['collections'] },
    retry: retryIfLost,
  })

export const addItemMutation = () =>
  mutationOptions({
    mutationFn: (item: NewItem & { collectionId: string }) => addToCollection({ data: item }),
    meta: { changes: ['collections'] },
    retry: retryIfLost,
  })

export const removeItemMutation = (id: string) =>
  mutationOptions({
    mutationFn: () => removeCollectionItem({ data: { id } }),
    meta: { changes: ['collections'] },
    retry: retryIfLost,
  })
