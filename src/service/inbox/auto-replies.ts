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
import { cardLabel, stockState } from '#shopdesk/products/product-card.ts'
import { autoRulesOf } from './auto-rules.ts'
import { findFittingRule, tellsOtherPrice } from './fitting-rule.ts'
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
type Source = KeywordRule | { id: 'instruction'; keywords: ''; reply?: undefined }

interface Decision {
  itemId: string
  sourceId: string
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
 * A reply goes by itself only where no person would be missed: to nothing but a plain question, not within a day
 * after somebody of the shop wrote to this customer, and from each source once a day.
 */
function isLeftToRules(workspaceId: WorkspaceId, item: InboxItem, source: Source): boolean {
  const customer = senderKey(item)
  const theirs = listInboxItems(workspaceId).filter((other) => senderKey(other) === customer)
  const lastByPerson = Math.max(
    ...theirs.flatMap(({ replies = [] }) =>
      replies.flatMap(({ automatic, timestamp }) => (automatic ? [] : Date.parse(timestamp))),
    ),
  )
  const answeredToday = log.count(workspaceId, { from: midnight(), where: { sourceId: source.id, customer } })
  if (Date.now() - lastByPerson < DAY_MS || answeredToday > 0) return false

  // "Kek bozuktu" may stand in the message before.
  const unanswered = theirs.filter((other) => !hasReply(other) && Date.parse(other.timestamp) > lastByPerson)
  const cards = listCards(workspaceId)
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

/** What may answer this item by itself, as things stand now. */
function sourceFor(workspaceId: WorkspaceId, item: InboxItem): Source | undefined {
  const { rules: settings, sentToday, dailyCap } = readInboxAutoRules(workspaceId)
  if (!isReplyableChannel(item.channel) || item.negative || hasReply(item)) return undefined
  if (item.text.length > LONGEST_ANSWERED) return undefined
  if (sentToday >= dailyCap || holdsBanned(item.text, settings.banned)) return undefined
  const rules = keywordRulesOf(workspaceId)
  const rule = findFittingRule(item.text, item.postTitle, rules, listCards(workspaceId))
  if (rule ? !rule.autoSend : !repliesByInstruction(settings)) return undefined
  const source: Source = rule ?? { id: 'instruction', keywords: '' }
  return isLeftToRules(workspaceId, item, source) ? source : undefined
}

/** The rules may have changed, or somebody may have answered, since the item arrived. */
function ifStillDue(workspaceId: WorkspaceId, { itemId, sourceId }: Decision) {
  if (!isSwitchedOn('feature_price_dm_assistant') || log.get(workspaceId, itemId)) return undefined
  const item = findInboxItem(workspaceId, itemId)
  const source = item && sourceFor(workspaceId, item)
  return item && source?.id === sourceId ? { item, source } : undefined
}

async function sendAutoReply({ owner, input }: Job<Decision>): Promise<void> {
  const due = ifStillDue(owner, input)
  if (!due) return
  const text = due.source.reply ?? (await askForReply(owner, inquiryOf(due.item)))
  if (!text || !ifStillDue(owner, input)) return

  const { itemId, sourceId } = input
  const kind = due.source.reply ? 'keyword' : 'ai'
  transaction(() => {
    deliverReply(owner, { itemId, text }, { sentBy: AUTOMATIC })
    const at = new Date().toISOString()
    log.put(owner, itemId, { id: itemId, text, kind, at, sourceId, customer: senderKey(due.item) })
  })
}

export const autoReplyJob = defineJob('auto-reply', sendAutoReply)

/** Asked once, when the item arrives: a rule that is switched on later does not reach back. */
export function considerAutoReply(workspaceId: WorkspaceId, item: InboxItem): void {
  const source = sourceFor(workspaceId, item)
  if (source) autoReplyJob.start(workspaceId, { itemId: item.id, sourceId: source.id })
}
