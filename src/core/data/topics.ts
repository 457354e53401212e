import type { Query, QueryClient } from '@tanstack/react-query'

/**
 * What queries show and changes change. A feature adds its own in its `queries.ts`:
 *
 *     declare module '#core/data/topics.ts' {
 *       interface Topics { orders: true }
 *     }
 */
export interface Topics {
  /** The person's names, picture, roles and welcome. */
  account: true
  /** The shop's profile and its settings. */
  business: true
  connections: true
  posts: true
}

export type Topic = keyof Topics

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** `anything` is for a summary that many features add to: it follows every change, and none waits for it. */
      shows: (Topic | 'anything')[]
    }
    mutationMeta: {
      changes: Topic[]
      /** The change ends with its answer, and not only once the new state is on screen. */
      refreshInBackground?: boolean
    }
  }
}

async function readAgain(client: QueryClient, predicate: (query: Query) => boolean): Promise<void> {
  // A first reading that is still on its way knows nothing of the change, and a refresh alone would wait for it.
  await client.cancelQueries({
    type: 'active',
    predicate: (query) => query.state.data === undefined && predicate(query),
  })
  await client.invalidateQueries({ predicate })
}

const showsOneOf = (query: Query, topics: readonly string[]) =>
  Boolean(query.meta?.shows.some((topic) => topics.includes(topic)))

/** The cache calls this after every change. It is called by hand only after work that is no mutation. */
export async function refreshTopics(client: QueryClient, topics: Topic[]): Promise<void> {
  if (topics.length === 0) return
  void readAgain(client, (query) => showsOneOf(query, ['anything']) && !showsOneOf(query, topics))
  await readAgain(client, (query) => showsOneOf(query, topics))
}

export function refreshEverything(client: QueryClient): Promise<void> {
  return readAgain(client, () => true)
}
