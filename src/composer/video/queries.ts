/*
 * Wraps the operations as React Query options, so that components share keys and topics. Queries
 * name in `meta.shows` the topics they display, and mutations name in `meta.changes` those they
 * alter; the text and stock requests alter none. `latestSlides` stands apart and refreshes slides
 * from the product cards before a video is made of them.
 */
import { mutationOptions, type QueryClient, queryOptions } from '@tanstack/react-query'
import { recoverAnswer } from '#core/data/lost-answer.ts'
import { latestCards } from '#shopdesk/products/queries.ts'
import {
  getAiVideoState,
  getVideoTemplates,
  recordTemplateVideo,
  searchVideoStockPhotos,
  startAiVideo,
  suggestVideoText,
} from './operations.ts'
import type { SlideshowItem } from './slideshow.ts'

/**
 * Declaration merging adds `videos` to the shared topics, the name that the `meta` entries below
 * use.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    videos: true
  }
}

export const videoTemplatesQuery = () =>
  queryOptions({ queryKey: ['p27-video'], meta: { shows: ['products'] }, queryFn: () => getVideoTemplates() })

export const aiVideoStateQuery = () =>
  queryOptions({
    queryKey: ['p28-ai-video'],
    meta: { shows: ['videos', 'products'] },
    queryFn: () => getAiVideoState(),
  })

/** With the names and prices that their cards have by now: a video tells them for good. */
export async function latestSlides(client: QueryClient, slides: SlideshowItem[]): Promise<SlideshowItem[]> {
  // When the cards cannot be loaded the map is empty, and each slide keeps the name and price it
  // came with.
  const cards = new Map((await latestCards(client).catch(() => [])).map((card) => [card.id, card]))
  return slides.map((slide) => {
    // The card is taken whole or not at all: if its price is null by now, the slide loses its old
    // price of, say, 90.
    const { name, priceTl } = cards.get(slide.id) ?? slide
    return { ...slide, name, priceTl }
  })
}

export const recordVideoMutation = () =>
  mutationOptions({
    mutationFn: (title: string) => recordTemplateVideo({ data: { title } }),
    meta: { changes: ['videos'] },
  })

/** Each video is paid for, so after a lost answer the list is asked whether this one is running. */
export const startAiVideoMutation = () =>
  mutationOptions({
    mutationFn: (prompt: string) =>
      recoverAnswer<unknown>(startAiVideo({ data: { prompt } }), async () => {
        // Asks the server directly and not the cached query, which may date from before the start.
        const { videos } = await getAiVideoState()
        // Both prompts are trimmed, so blanks around one do not hide a match. Finished videos with
        // the same prompt do not count.
        return videos.some((video) => video.status === 'running' && video.prompt.trim() === prompt.trim())
      }),
    meta: { changes: ['videos'] },
  })

export const suggestTextMutation = () =>
  mutationOptions({ mutationFn: (productName: string) => suggestVideoText({ data: { productName } }) })

export const searchStockMutation = () =>
  mutationOptions({ mutationFn: (query: string) => searchVideoStockPhotos({ data: { query } }) })
