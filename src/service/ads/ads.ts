import type { Actor } from '#service/accounts/actor.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const lastAds = collection<{ at: string }, UserId>('last-ad')

export function noteAdShown(actor: Actor, now: Date): { ok: true } {
  lastAds.put(actor.userId, 'own', { at: now.toISOString() })
  return { ok: true }
}
