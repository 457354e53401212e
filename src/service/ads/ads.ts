/*
 * Works out an account's ad fields from the settings file, the actor's staff role and the
 * workspace's published posts, and records when a user was last shown an ad. adFieldsOf asks for
 * the file on each call and keeps nothing between calls. noteAdShown only writes; its record plays
 * no part in adFieldsOf.
 */
import { publicAdRule } from '#ads/ad-rule.ts'
import type { Entitlement } from '#core/session/account.ts'
import { normalizeAppSettings } from '#core/settings/normalize.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { countPosts } from '#service/posts/posts.ts'
import { readSettingsFile } from '#service/settings-file.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

type AdFields = Pick<Entitlement, 'ads' | 'adRule' | 'adMode' | 'adIntervalMin' | 'adEveryN' | 'sharesTotal'>

const lastAds = collection<{ at: string }, UserId>('last-ad')

/**
 * Drops a value of the wrong type instead of converting it: 9 stays 9, but '9' becomes undefined.
 */
const numberOrNone = (value: unknown) => (typeof value === 'number' ? value : undefined)

function readableSettings(): Record<string, unknown> | undefined {
  try {
    return readSettingsFile()
  } catch {
    return undefined
  }
}

/** A slip in the settings file costs the ads, and not every screen that asks for the account. */
export function adFieldsOf(actor: Actor): AdFields {
  const file = readableSettings()
  // Without settings the other fields are left out and no posts are counted.
  if (!file) return { ads: false }
  const settings = normalizeAppSettings(file)
  // Taken from the raw file, so it is checked below against the two known modes; any other value
  // becomes undefined.
  const { adMode } = file
  return {
    ads: settings.adsEnabled && actor.staffRole !== 'owner',
    adRule: publicAdRule(settings),
    adMode: adMode === 'timed' || adMode === 'per_actions' ? adMode : undefined,
    adIntervalMin: numberOrNone(file.adIntervalMin),
    adEveryN: numberOrNone(file.adEveryN),
    sharesTotal: countPosts(actor.workspaceId).published,
  }
}

export function noteAdShown(actor: Actor, now: Date): { ok: true } {
  lastAds.put(actor.userId, 'own', { at: now.toISOString() })
  return { ok: true }
}
