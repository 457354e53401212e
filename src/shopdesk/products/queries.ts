import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { longAnswer } from '#core/operations/answers.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { IMPORT_MAX_BYTES, IMPORT_TOO_LARGE } from './import-file.ts'
import { importProductCardsCsv, listProductCards, saveProductCard, showProductCards } from './operations.ts'
import {
  type CardFacts,
  type Fact,
  factsOf,
  type NewProductCard,
  type ProductCard,
  withFlags,
} from './product-card.ts'
import { readCsvFile } from './read-csv-file.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    products: true
  }
}

export const productCardsQuery = () =>
  queryOptions({
    queryKey: ['product-cards'],
    meta: { shows: ['products'] },
    queryFn: () => longAnswer<ProductCard[]>(listProductCards()),
    // A store sends its new products while the shopkeeper is in its panel.
    refetchOnWindowFocus: 'always',
  })

/**
 * For what is made of a card and then tells its price for good. A colleague may have changed it since the list was read.
 * Without a line, the list has to do.
 */
export async function latestCards(client: QueryClient): Promise<ProductCard[]> {
  const query = productCardsQuery()
  return client
    .fetchQuery({ ...query, staleTime: 0 })
    .catch((error: unknown) => client.getQueryData(query.queryKey) ?? Promise.reject(error))
}

export const saveCardMutation = () =>
  mutationOptions({
    mutationFn: (card: NewProductCard) => saveProductCard({ data: { ...card, saveCard: true } }),
    meta: { changes: ['products'] },
    retry: retryIfLost,
  })

/** The call carries the whole card. It is read just before, so that no old stock comes back with a new price. */
export const changeCardMutation = () =>
  mutationOptions({
    async mutationFn({ card: shown, facts }: { card: ProductCard; facts: CardFacts }) {
      const cards = await longAnswer<ProductCard[]>(listProductCards())
      const card = cards.find(({ id }) => id === shown.id) ?? shown
      const { id: cardId, name, photo } = card
      const changes = { cardId, facts: Object.keys(facts) as Fact[] }
      const all = withFlags({ ...factsOf(card), ...facts })
      return saveProductCard({ data: { changes, name, photo, ...all, saveCard: true } })
    },
    meta: { changes: ['products'] },
    retry: retryIfLost,
  })

export const showCardsMutation = () =>
  mutationOptions({
    mutationFn: (cards: ProductCard[]) => showProductCards({ data: { cardIds: cards.map(({ id }) => id) } }),
    meta: { changes: ['products'] },
    retry: retryIfLost,
  })

export const importCsvMutation = () =>
  mutationOptions({
    async mutationFn(file: File) {
      if (file.size > IMPORT_MAX_BYTES) throw new Error(IMPORT_TOO_LARGE[pageLocale()])
      return importProductCardsCsv({ data: { csv: readCsvFile(await file.arrayBuffer()) } })
    },
    meta: { changes: ['products'] },
    retry: retryIfLost,
  })
