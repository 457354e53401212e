import { DAY_MS, turkeyDay, wallToInstant } from '#locale/dates.ts'
import { plainLetters } from '#locale/letters.ts'
import { defineJob, type Job } from '#service/jobs/jobs.ts'
import { listCards } from '#service/products/cards.ts'
import { isSwitchedOn } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection, transaction } from '#service/store/store.ts'
import { type InboxAutoRules, repliesByInstruction } from '#shopdesk/auto-replies/auto-rules.ts'
import {
  type AutoReplyCount,
  type AutoReplyLogEntry,
  cleanKeywords,
  holdsKeyword,
  keywordsOf,
  type KeywordRule,
  type KeywordRuleList,
  LONGEST_ANSWERED,
} from '#shopdesk/auto-replies/keyword-rule.ts'
import { hasReply, type InboxItem, inquiryOf, isReplyableChannel } from '#shopdesk/inbox/inbox.ts'
import { senderKey } from '#shopdesk/inbox/threads.ts'
import { cardLabel, type ProductCard, stockState } from '#shopdesk/products/product-card.ts'
import { autoRulesOf } from './auto-rules.ts'
import { findFittingRule, mayFit, tellsOtherPrice } from './fitting-rule.ts'
import { AUTOMATIC, findInboxItem, listInboxItems } from './items.ts'
import { keywordRulesOf } from './keyword-rules.ts'
import { cardsMeantBy } from './named-cards.ts'
import { isPlainQuestion } from './plain-question.ts'
import { askForReply } from './provider-reply.ts'
import { deliverReply } from './replies.ts'

const DAILY_CAP = 50
const SHOWN_IN_LOG = 20
/** Of the products that a message may mean. They share the words of it that they know. */
const MOST_NAMES = 5

/** A keyword rule, or the shop's instruction to the AI. */
type Source = KeywordRule | (typeof INSTRUCTION & { reply?: undefined })
const INSTRUCTION = { id: 'instruction', keywords: '' }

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
  return { rules: keywordRulesOf(workspaceId), log: latest, ...countOf(workspaceId) }
}

export function readInboxAutoRules(workspaceId: WorkspaceId): InboxAutoRules {
  return { rules: autoRulesOf(workspaceId), ...countOf(workspaceId) }
}

/**
 * A reply goes by itself only where no person would be missed: to nothing but a plain question, and not within a day
 * after somebody of the shop wrote to this customer.
 */
function isLeftToRules(
  workspaceId: WorkspaceId,
  item: InboxItem,
  source: Source,
  cards: ProductCard[],
): boolean {
  const customer = senderKey(item)
  const theirs = listInboxItems(workspaceId).filter((other) => senderKey(other) === customer)
  const lastByPerson = Math.max(
    ...theirs.flatMap(({ replies = [] }) =>
      replies.flatMap(({ automatic, timestamp }) => (automatic ? [] : Date.parse(timestamp))),
    ),
  )
  if (Date.now() - lastByPerson < DAY_MS) return false

  // "Kek bozuktu" may stand in the message before.
  const unanswered = theirs.filter((other) => !hasReply(other) && Date.parse(other.timestamp) > lastByPerson)
  return [item, ...unanswered].every(({ text, postTitle }) => {
    if (text.length > LONGEST_ANSWERED) return false
    const meant = cardsMeantBy(text, postTitle, cards)
    const names = meant.slice(0, MOST_NAMES).map(cardLabel)
    return (
      meant.every((card) => stockState(card) !== 'out') &&
      !tellsOtherPrice(source.reply ?? '', meant) &&
      isPlainQuestion(text, [postTitle, ...names], keywordsOf(source), source.reply)
    )
  })
}

/** Many type no Turkish letters, and their "dugun" is the shop's "düğün". */
const holdsBanned = (message: string, banned: string[]) =>
  holdsKeyword(plainLetters(message), cleanKeywords(banned.map(plainLetters)))

/** What may answer this item by itself, if it answers what is asked: each source answers a customer once a day. */
function sourcesFor(workspaceId: WorkspaceId, item: InboxItem): Source[] {
  const { rules: settings, sentToday, dailyCap } = readInboxAutoRules(workspaceId)
  if (!isReplyableChannel(item.channel) || item.negative || hasReply(item)) return []
  if (item.text.length > LONGEST_ANSWERED) return []
  if (sentToday >= dailyCap || holdsBanned(item.text, settings.banned)) return []
  const rules = keywordRulesOf(workspaceId).filter((rule) => rule.autoSend && mayFit(rule, item.text))
  const sources = repliesByInstruction(settings) ? [...rules, INSTRUCTION] : rules
  const [from, customer] = [midnight(), senderKey(item)]
  return sources.filter(({ id }) => log.count(workspaceId, { from, where: { sourceId: id, customer } }) === 0)
}

/** The rules may have changed, or somebody may have answered, since the item arrived. */
function ifStillDue(workspaceId: WorkspaceId, { itemId, sourceIds = [] }: Decision) {
  if (!isSwitchedOn('feature_price_dm_assistant') || log.get(workspaceId, itemId)) return undefined
  const item = findInboxItem(workspaceId, itemId)
  const sources = item ? sourcesFor(workspaceId, item).filter(({ id }) => sourceIds.includes(id)) : []
  if (!item || sources.length === 0) return undefined
  const cards = listCards(workspaceId)
  const fitting = findFittingRule(item.text, item.postTitle, keywordRulesOf(workspaceId), cards)
  const source = sources.find(({ id }) => id === (fitting ?? INSTRUCTION).id)
  return source && isLeftToRules(workspaceId, item, source, cards) ? { item, source } : undefined
}

async function sendAutoReply({ owner, input }: Job<Decision>): Promise<void> {
  const due = ifStillDue(owner, input)
  if (!due) return
  const { reply } = due.source
  const text = reply ?? (await askForReply(owner, inquiryOf(due.item)))
  if (!text || (!reply && !ifStillDue(owner, input))) return

  const { itemId } = input
  transaction(() => {
    deliverReply(owner, { itemId, text }, { sentBy: AUTOMATIC })
    log.put(owner, itemId, {
      id: itemId,
      text,
      kind: reply ? 'keyword' : 'ai',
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
