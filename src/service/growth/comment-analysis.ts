/*
 * Sorts a workspace's customer messages into fixed themes, and derives counts, quotes, caption
 * ideas and answers to objections from them. ownAnalysis does all of this from the shop's own
 * data. The job then has the captions reworded and puts them back by position, leaving the counts
 * and quotes as they were. startCommentAnalysis only starts the job and hands back its id.
 */
import { plainLetters } from '#locale/letters.ts'
import type { CommentAnalysisResult } from '#planning/growth/growth.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { readShopSettings } from '#service/business/shop-profile.ts'
import { judged, listWritten } from '#service/inbox/items.ts'
import { cardsNamedIn } from '#service/inbox/named-cards.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { shopFacts } from '#service/posts/write-post.ts'
import { listCards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { asTag } from '#service/writer/own/write-hashtags.ts'
import type { InboxItem } from '#shopdesk/inbox/inbox.ts'
import { reword } from './reword.ts'
import { type CommentTheme, THEMES } from './themes.ts'

const ENOUGH_COMMENTS = 3
const MOST_ANALYSED = 500
const MOST_QUOTES = 3
const MOST_SUGGESTIONS = 3

/** "Harika, yine bayat!" is no praise. */
const isAbout = (theme: CommentTheme, { text, negative }: InboxItem) =>
  theme.words.test(plainLetters(text)) && (theme.objection !== undefined || !negative)

function ownAnalysis(workspaceId: WorkspaceId): CommentAnalysisResult {
  // Blank texts go first, so they count neither towards the minimum of three nor in the
  // percentages. The cut comes before judged, which therefore runs on 500 messages at most.
  const items = listWritten(workspaceId)
    .filter(({ text }) => text.trim())
    .slice(0, MOST_ANALYSED)
    .map(judged)
  const hasEnoughComments = items.length >= ENOUGH_COMMENTS
  const shop = shopFacts(workspaceId)
  const cards = listCards(workspaceId)
  // An empty address also falls back to the town.
  const place = readShopSettings(workspaceId).address || shop.place
  // Only the first part of the place becomes a tag: "Kadıköy, İstanbul" gives Kadıköy.
  const hashtags = [shop.name, shop.place.split(/[,/·]/)[0], 'yerel esnaf'].flatMap((words) =>
    asTag(words, 'tr'),
  )

  // With too few comments the themes, suggestions and objections all come out empty, while the
  // total still tells how many there were.
  const found = (hasEnoughComments ? THEMES : [])
    .map((theme) => {
      // One message may speak of several themes and counts in each.
      const said = items.filter((item) => isAbout(theme, item)).map(({ text }) => text)
      // A Set keeps the first position, so cards that these customers named lead. That matters
      // because the captions list only the first few.
      const known = { cards: [...new Set([...cardsNamedIn(said.join('\n'), cards), ...cards])], place }
      return { ...theme, said, known }
    })
    .filter(({ said }) => said.length > 0)
    .sort((one, other) => other.said.length - one.said.length)

  // mentionCount includes repeated texts, but the quotes do not. The percentage is of all analysed
  // messages: 2 of 4 gives 50, and 1 of 500 rounds to 0 and is lifted to 1. The division is never
  // by zero, since a found theme has at least one message.
  return {
    hasEnoughComments,
    totalCommentsAnalyzed: items.length,
    themes: found.map(({ name, said }) => ({
      theme: name,
      mentionCount: said.length,
      sampleQuotes: [...new Set(said)].slice(0, MOST_QUOTES),
    })),
    topPostSuggestions: found.slice(0, MOST_SUGGESTIONS).map(({ name, caption, known, visualBrief }) => ({
      theme: name,
      caption: caption(known),
      hashtags,
      visualBrief,
    })),
    objections: found.flatMap(({ objection, said, known }) =>
      objection
        ? {
            label: objection.label,
            frequencyPct: Math.max(1, Math.round((said.length / items.length) * 100)),
            reassuranceLine: objection.reassurance,
            faqAnswer: objection.answer(known),
          }
        : [],
    ),
  }
}

/** A provider sees the suggested captions only, and nothing that a customer wrote. */
export const commentAnalysisJob = defineJob<null>('comment-analysis', async ({ owner }) => {
  const analysis = ownAnalysis(owner)
  const suggestions = analysis.topPostSuggestions
  // reword returns one text for each it was given, in the same order, which the lookup by index
  // below relies on.
  const captions = await reword(
    owner,
    'captions for Instagram',
    suggestions.map(({ caption }) => caption),
  )
  return {
    ...analysis,
    topPostSuggestions: suggestions.map((suggestion, place) => ({
      ...suggestion,
      caption: captions[place]!,
    })),
  }
})

export function startCommentAnalysis({ workspaceId, locale }: Actor): { jobId: string } {
  return { jobId: commentAnalysisJob.start(workspaceId, null, { locale }) }
}
