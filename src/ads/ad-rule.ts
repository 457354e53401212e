/*
 * Decides from settings, account and a given time whether ads are shown, and keeps no state of its
 * own. For public pages the settings' rule is laid over a built-in one; for an account the
 * server's word comes first, and its age counts only without one.
 */
import type { Entitlement } from '#core/session/account.ts'
import type { AdRule, AppSettings } from '#core/settings/app-settings.ts'

const PUBLIC_PAGE_RULE: AdRule = { slots: 3, everyPages: 4, everyMinutes: 4 }
const AD_GRACE_DEFAULT_MS = 1_800_000
/** How far the server's clock may be ahead of the device's. */
const CLOCK_SLACK_MS = 60_000

export type AdFields = Partial<Pick<Entitlement, 'ads' | 'adsLive' | 'isOwner' | 'accountStartedAt'>>

export function publicAdRule({ adRules }: AppSettings): AdRule {
  // Fields are replaced one by one: `{ slots: 0 }` still leaves 4 pages and 4 minutes, so the rule
  // stays active.
  return { ...PUBLIC_PAGE_RULE, ...adRules }
}

function isAdRuleActive({ slots, everyPages, everyMinutes }: AdRule): boolean {
  return slots > 0 || everyPages > 0 || everyMinutes > 0
}

export function publicPageAdsEnabled(settings: AppSettings): boolean {
  return settings.adsEnabled && isAdRuleActive(publicAdRule(settings))
}

export function adSlotsOf({ adRule }: Pick<Entitlement, 'adRule'>): number {
  return adRule?.slots ?? 1
}

function isInAdGrace(accountStartedAt: string | undefined, now: number, graceMs: number): boolean {
  // A missing or unreadable start gives NaN, which fails both comparisons below: no grace, so ads
  // may show.
  const age = now - Date.parse(accountStartedAt ?? '')
  const length = Number.isFinite(graceMs) && graceMs > 0 ? graceMs : AD_GRACE_DEFAULT_MS
  return age >= -CLOCK_SLACK_MS && age < length
}

export function shouldShowAds(account: AdFields | undefined, now: number, graceMs: number): boolean {
  if (account?.ads !== true || account.isOwner) return false
  // `??` lets a `false` from the server stand; only a missing answer falls through to the grace.
  return account.adsLive ?? !isInAdGrace(account.accountStartedAt, now, graceMs)
}

/** The service's owner sees no ads, unless asking for a preview. */
export function shouldShowAdsPreview(
  account: AdFields & { preview: boolean },
  now: number,
  graceMs: number,
): boolean {
  return (account.preview && account.isOwner === true) || shouldShowAds(account, now, graceMs)
}

export function isForcedAdQuery(search: string): boolean {
  return new URLSearchParams(search).get('reklam') === 'goster'
}
