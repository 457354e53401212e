import type { Bilingual } from '#core/config/locale.ts'
import { replyFaultOf } from '#shopdesk/inbox/inbox.ts'

/** A saved reply. */
export interface KeywordRule {
  id: string
  /** Separated by commas, as they were typed. */
  keywords: string
  reply: string
  autoSend: boolean
}

/** Without an id it is a new rule. It comes last, but for one that is brought back to its `place`. */
export type KeywordRuleInput = Omit<KeywordRule, 'id'> & { id?: string; place?: number }

export interface AutoReplyLogEntry {
  id: string
  text: string
  /** `keyword` for a rule's reply; anything else was written by the AI. */
  kind: string
  at: string
}

export interface AutoReplyCount {
  sentToday: number
  /** Negative where there is none. */
  dailyCap: number
}

/** A product that costs something else than a rule says. The rule sends nothing by itself until it agrees. */
export interface OtherPrice {
  ruleId: string
  name: string
  priceTl: number
}

export interface KeywordRuleList extends AutoReplyCount {
  /** In the order in which they are tried. */
  rules: KeywordRule[]
  otherPrices: OtherPrice[]
  log: AutoReplyLogEntry[]
}

/** Whoever lets replies go out by themselves sees first what they say by now. */
export const AUTO_REPLY_CHANGED: Bilingual = {
  tr: 'Otomatik yanıt bu arada değişti. Son hâline bakıp yeniden dene.',
  en: 'Someone has changed the auto-reply meanwhile. Look at it again, then try once more.',
}

export const MAX_KEYWORDS_LENGTH = 500
/** A longer message gets no automatic reply. */
export const LONGEST_ANSWERED = 100

const MOST_KEYWORDS = 10
const SHORTEST_KEYWORD = 2
const LONGEST_WHOLE_WORD = 3

export const wordsOf = (text: string) =>
  text
    .toLocaleLowerCase('tr-TR')
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()

/** The usable ones among typed words, in the form in which they are sought. */
export function cleanKeywords(typed: string[]): string[] {
  return typed.map(wordsOf).filter((keyword) => keyword.length >= SHORTEST_KEYWORD)
}

export const keywordsOf = (rule: Pick<KeywordRule, 'keywords'>) =>
  cleanKeywords(rule.keywords.split(',')).slice(0, MOST_KEYWORDS)

const NO_KEYWORD: Bilingual = {
  tr: 'En az iki harfli bir anahtar kelime yaz.',
  en: 'Write a keyword of at least two letters.',
}

/** The first field that keeps a rule from being saved, and what is wrong with it. */
export function ruleFaultOf(
  rule: KeywordRuleInput,
): { field: 'keywords' | 'reply'; text: Bilingual } | undefined {
  if (keywordsOf(rule).length === 0) return { field: 'keywords', text: NO_KEYWORD }
  const text = replyFaultOf(rule.reply)
  return text && { field: 'reply', text }
}

/** A short keyword counts only as a whole word; a longer one also inside a word, so that endings do not hide it. */
export function holdsKeyword(message: string, keywords: string[]): boolean {
  const words = ` ${wordsOf(message)} `
  return keywords.some((keyword) =>
    words.includes(keyword.length <= LONGEST_WHOLE_WORD ? ` ${keyword} ` : keyword),
  )
}

/** By the keywords alone. The service also knows what a message is about, and what has sold out. */
export function matchKeywordRule(message: string, rules: KeywordRule[]): KeywordRule | undefined {
  return rules.find((rule) => holdsKeyword(message, keywordsOf(rule)))
}
