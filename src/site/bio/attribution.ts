/** The tags of the link by which a visitor came. One that is missing or malformed is empty. */
export interface BioAttributionParams {
  utmSource: string
  utmMedium: string
  utmCampaign: string
  utmContent: string
  utmTerm: string
  fbclid: string
  gclid: string
}

/** Without the signs that are read as one another: I, O, 0 and 1. */
export const REF_CODE_ALPHABET = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'
export const REF_CODE_LENGTH = 6
export const REF_CODE_LIFE_MS = 30 * 24 * 60 * 60 * 1000

const REF_CODE = new RegExp(`^[${REF_CODE_ALPHABET}]{${REF_CODE_LENGTH}}$`)

export function normalizeRefCode(value: unknown): string | null {
  const code = typeof value === 'string' ? value.trim().toUpperCase() : ''
  return REF_CODE.test(code) ? code : null
}

/** The code in what was typed or pasted, which may be the customer's whole message with its "(Ref: …)". */
export const refCodeIn = (text: string) =>
  text
    .toUpperCase()
    .replace(/^.*\bREF\W+/s, '')
    .replace(/\W/g, '')
    .slice(0, REF_CODE_LENGTH)

/** One sign that no tag holds empties the whole value. */
export function sanitizeUtmValue(value: string | null | undefined, cap = 200): string {
  const text = (value ?? '').trim().slice(0, cap)
  return /^[\w.~:%{}|+ -]{1,200}$/.test(text) ? text : ''
}

/**
 * Only a campaign's name or an advertisement's own click ties a visit to a campaign. Meta adds `fbclid` to every link that
 * somebody follows in its apps.
 */
export const isCampaignVisit = (tags: BioAttributionParams) => Boolean(tags.utmCampaign || tags.gclid)

/** Null for a visit that is not tagged. */
export function readAttributionParams(query: string | URLSearchParams): BioAttributionParams | null {
  const params = new URLSearchParams(query)
  const read = (key: string, cap: number) => sanitizeUtmValue(params.get(key), cap)
  const tags = {
    utmSource: read('utm_source', 100),
    utmMedium: read('utm_medium', 100),
    utmCampaign: read('utm_campaign', 120),
    utmContent: read('utm_content', 120),
    utmTerm: read('utm_term', 120),
    fbclid: read('fbclid', 200),
    gclid: read('gclid', 200),
  }
  return tags.utmSource || tags.fbclid || isCampaignVisit(tags) ? tags : null
}
