import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { isRecord } from '#core/config/is-record.ts'
import { parseJson } from '#core/config/parse-json.ts'
import { wallToInstant } from '#locale/dates.ts'
import { ownName, TOPIC_BRIEF_MAX, withoutCard, type Draft } from './draft.ts'

const BRIEF_MAX = 500
const OCCASION_MAX = 80
const SOONEST_PLAN_MS = 30 * 60_000

/** Without a price a card tells little on the shop's page and in replies. */
const NEW_PRODUCT: Partial<Draft> = {
  saveCard: true,
  begunForCard: true,
  cardForm: { priceTl: { on: true, text: '' } },
}

export const isComposerOpen = () => /^\/create\/?$/.test(window.location.pathname)

/** A reload and "back" come to the same entry again, a fresh press does not. */
export const historyEntry = (): string => window.history.state?.__TSR_key ?? ''

function readCampaign(payload: string | null): Record<string, unknown> {
  try {
    const campaign: unknown = JSON.parse(decodeURIComponent(payload ?? ''))
    return isRecord(campaign) ? campaign : {}
  } catch {
    return {}
  }
}

/** A day alone means 10:00 in Turkey. A time that is past, or nearly so, means now. */
function planForDay(day: string, time: string, now: number): Partial<Draft> {
  const scheduledAt = `${day}T${time || '10:00'}`
  const instant = wallToInstant(scheduledAt)
  return instant && Date.parse(instant) - now > SOONEST_PLAN_MS
    ? { publishMode: 'later', scheduledAt }
    : { publishMode: 'now', scheduledAt: '' }
}

/** The router writes a text that would read as a number, such as 1.50, in quotes. */
export function unquote(value: string): string {
  const inner = parseJson(value)
  return typeof inner === 'string' && parseJson(inner) !== undefined ? inner : value
}

/** What a link to the composer brings along. A parameter goes before the same value in a campaign's payload. */
export function draftFromQuery(query: string, now: number): Partial<Draft> {
  const params = new URLSearchParams(query)
  const fromWeatherCampaign = params.get('fromCampaign') === 'weather'
  const campaign = fromWeatherCampaign ? readCampaign(params.get('payload')) : {}
  const text = (name: string, fallback?: unknown) =>
    unquote(params.get(name) ?? '') || (typeof fallback === 'string' ? fallback : '')

  const product = text('product', campaign.product).slice(0, PRODUCT_NAME_MAX)
  const topicBrief = text('brief').slice(0, BRIEF_MAX)
  const readyCaption = text('caption', campaign.caption)
  const occasion = text('occasion', campaign.angle).slice(0, OCCASION_MAX)
  const day = params.get('date')
  return {
    ...(params.has('newCard') && NEW_PRODUCT),
    ...(fromWeatherCampaign && { fromWeatherCampaign }),
    ...(product && ownName(product)),
    ...(topicBrief && { topicBrief }),
    ...(readyCaption && { readyCaption }),
    ...(occasion && { occasion }),
    ...(day && planForDay(day, text('time'), now)),
  }
}

/** The notes that came neither from a product's card nor from the last link. */
function typedNotes(draft: Draft): string {
  const { topicBrief } = withoutCard(draft)
  return topicBrief === draftFromQuery(draft.readQuery, 0).topicBrief ? '' : topicBrief.trim()
}

/**
 * A link that names another product, photo or ready caption is for another post, and so is one whose notes would replace
 * typed ones. A day or an occasion is for any.
 */
export function isForAnother(query: string, draft: Draft): boolean {
  const params = new URLSearchParams(query)
  const { productName, readyCaption, topicBrief } = { ...draft, ...draftFromQuery(query, 0) }
  return (
    (topicBrief !== draft.topicBrief && typedNotes(draft) !== '') ||
    params.has('img') ||
    params.has('card') ||
    params.has('newCard') ||
    productName !== draft.productName ||
    readyCaption !== draft.readyCaption
  )
}

/** The topic with the tags that a free tool has handed over. */
export function topicWithTags(topicBrief: string, hashtags: string[]): string {
  const tags = hashtags.map((tag) => (tag.startsWith('#') ? tag : `#${tag}`))
  return [topicBrief, `Etiketler: ${tags.join(' ')}`.slice(0, TOPIC_BRIEF_MAX)].filter(Boolean).join(' · ')
}
