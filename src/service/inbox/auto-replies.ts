import { DAY_MS, turkeyDay, wallToInstant } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { listShownCards } from '#service/products/shown-cards.ts'
import { isTooLate } from '#service/publishing/delivery.ts'
import { isSwitchedOn } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { type InboxAutoRules, repliesByInstruction } from '#shopdesk/auto-replies/auto-rules.ts'
import {
  type AutoReplyCount,
  type AutoReplyLogEntry,
  cleanKeywords,
  holdsKeyword,
  type KeywordRuleList,
} from '#shopdesk/auto-replies/keyword-rule.ts'
import {
  hasReply,
  type InboxItem,
  inquiryOf,
  isDmChannel,
  isReplyableChannel,
} from '#shopdesk/inbox/inbox.ts'
import { conversationOf, parseTimeOrZero, senderKey } from '#shopdesk/inbox/threads.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { autoRulesOf } from './auto-rules.ts'
import { needsPerson } from './complaints.ts'
import { isGreeting } from './customer-words.ts'
import { cardAgainst, findAnswer, hasWordFor, type Source, tellsTodaysPrice } from './fitting-rule.ts'
import { AUTOMATIC, findInboxItem, writtenBy } from './items.ts'
import { keywordRulesOf } from './keyword-rules.ts'
import { askForReply } from './provider-reply.ts'
import { deliverReply } from './replies.ts'
import { listReplyDrafts } from './reply-drafts.ts'
import { withAddress } from './shop-words.ts'
import { isOfThisWeek } from './waiting.ts'

const DAILY_CAP = 50
const SHOWN_IN_LOG = 20

/** A keyword rule, or the shop's instruction to the AI. */
type OwnSource = Source & { id: string }

interface Decision {
  itemId: string
  /** What might answer when the item arrived. The jobs of an earlier release do not say so, and send nothing. */
  sourceIds?: string[]
}

/** Under the id of the item that was answered, which is what makes each reply go once. */
const log = collection<AutoReplyLogEntry & { sourceId?: string; customer?: string }>('auto-reply', {
  sortBy: (entry) => entry.at,
})

const midnight = () => wallToInstant(`${turkeyDay(Date.now())}T00:00`)!

const countOf = (workspaceId: WorkspaceId): AutoReplyCount => ({
  sentToday: log.count(workspaceId, { from: midnight() }),
  dailyCap: DAILY_CAP,
})

export function listKeywordRules(workspaceId: WorkspaceId): KeywordRuleList {
  const latest = log
    .list(workspaceId, { limit: SHOWN_IN_LOG })
    .map(({ id, text, kind, at }) => ({ id, text, kind, at }))
  const rules = keywordRulesOf(workspaceId)
  const cards = listShownCards(workspaceId)
  const otherPrices = rules.flatMap((rule) => {
    const card = rule.autoSend && cardAgainst(rule, cards)
    return card ? [{ ruleId: rule.id, name: card.name, priceTl: priceToPay(card) ?? 0 }] : []
  })
  return { rules, otherPrices, log: latest, ...countOf(workspaceId) }
}

export function readInboxAutoRules(workspaceId: WorkspaceId): InboxAutoRules {
  return { rules: autoRulesOf(workspaceId), ...countOf(workspaceId) }
}

/**
 * All that a reply would have to answer: many send one question in three messages. Nothing where a person would be
 * missed, which is within a day after somebody of the shop wrote to this customer, while a complaint, a photo or a reply
 * to them waits, and where a greeting follows a question.
 */
function openWords(workspaceId: WorkspaceId, item: InboxItem): string | undefined {
  const written = writtenBy(workspaceId, item)
  const drafted = new Set(listReplyDrafts(workspaceId).map(({ itemId }) => itemId))
  if (written.some(({ id }) => drafted.has(id))) return undefined
  const others = written.filter(({ id }) => id !== item.id)
  const byPerson = conversationOf(others).findLast(({ mine, automatic }) => mine && !automatic)
  const lastByPerson = parseTimeOrZero(byPerson?.at ?? '')
  const open = others.filter((other) => !hasReply(other) && Date.parse(other.timestamp) > lastByPerson)
  const needsLook = open.some((other) => other.negative || (other.kind === 'media' && isOfThisWeek(other)))
  const isBehind = isGreeting(item.text) && open.some(({ waits }) => waits)
  if (Date.now() - lastByPerson < DAY_MS || needsLook || isBehind) return undefined
  const before = open.filter(({ channel }) => isDmChannel(channel) && channel === item.channel).toReversed()
  // A Story's "Ne kadar?" asks for what it shows.
  return [...before, item].map(({ text, kind }) => (kind === 'answer' ? `Bu ${text}` : text)).join('\n')
}

/** Many type no Turkish letters, and their "dugun" is the shop's "düğün". */
const holdsBanned = (message: string, banned: string[]) =>
  holdsKeyword(plainLetters(message), cleanKeywords(banned.map(plainLetters)))

/** What might answer this item by itself. Each rule, and the AI, answers a customer once a day. */
function sourcesFor(workspaceId: WorkspaceId, item: InboxItem): OwnSource[] {
  const { rules: settings, sentToday, dailyCap } = readInboxAutoRules(workspaceId)
  if (!isReplyableChannel(item.channel) || hasReply(item) || needsPerson(item.text)) return []
  if (item.kind === 'media' || item.kind === 'takenBack') return []
  if (sentToday >= dailyCap || holdsBanned(item.text, settings.banned)) return []
  const today = turkeyDay(Date.now())
  const rules = keywordRulesOf(workspaceId).filter(
    (rule) =>
      rule.autoSend &&
      (rule.savedDay === today || !tellsTodaysPrice(rule.reply)) &&
      hasWordFor(`${item.text} ${item.postTitle}`, rule),
  )
  const instruction = repliesByInstruction(settings) ? [{ id: 'instruction', reply: settings.rule }] : []
  const [from, customer] = [midnight(), senderKey(item)]
  return [...rules, ...instruction].filter(
    ({ id }) => log.count(workspaceId, { from, where: { sourceId: id, customer } }) === 0,
  )
}

/** The rules may have changed, somebody may have answered, or the service may have been off since the item arrived. */
function ifStillDue(workspaceId: WorkspaceId, { itemId, sourceIds = [] }: Decision) {
  if (!isSwitchedOn('feature_price_dm_assistant') || log.get(workspaceId, itemId)) return undefined
  const item = findInboxItem(workspaceId, itemId)
  if (item && isTooLate(item.timestamp)) return undefined
  const sources = item ? sourcesFor(workspaceId, item).filter(({ id }) => sourceIds.includes(id)) : []
  const words = item && sources.length > 0 && openWords(workspaceId, item)
  if (!words) return undefined
  // Where a rule that only suggests answers first, the shop decides.
  const instruction = sources
    .filter(({ keywords }) => keywords === undefined)
    .map((source) => ({ ...source, reply: withAddress(workspaceId, source.reply) }))
  const all = [...keywordRulesOf(workspaceId), ...instruction]
  const found = findAnswer(all, words, item.postTitle, listShownCards(workspaceId))
  const source = sources.find(({ id }) => id === found?.id)
  return source && { item, source, words }
}

async function sendAutoReply({ owner, input }: Job<Decision>): Promise<void> {
  const due = ifStillDue(owner, input)
  if (!due) return
  const isSaved = due.source.keywords !== undefined
  const inquiry = { ...inquiryOf(due.item), customerMessage: due.words }
  const text = isSaved ? due.source.reply : await askForReply(owner, inquiry, { isReadFirst: false })
  if (!text || (!isSaved && !ifStillDue(owner, input))) return

  const { itemId } = input
  transaction(() => {
    deliverReply(owner, { itemId, text }, { sentBy: AUTOMATIC })
    log.put(owner, itemId, {
      id: itemId,
      text,
      kind: isSaved ? 'keyword' : 'ai',
      at: new Date().toISOString(),
      sourceId: due.source.id,
      customer: senderKey(due.item),
    })
  })
}

export const autoReplyJob = defineJob('auto-reply', sendAutoReply)

/**
 * Asked once, when the item arrives: a rule that is switched on later does not reach back. Hundreds may arrive at once,
 * so whatever takes the shop's products or messages to tell is left to the job.
 */
export function considerAutoReply(workspaceId: WorkspaceId, item: InboxItem): void {
  const sourceIds = sourcesFor(workspaceId, item).map(({ id }) => id)
  if (sourceIds.length > 0) autoReplyJob.start(workspaceId, { itemId: item.id, sourceIds })
}
