import type { Desk } from '#core/config/desk.ts'
import type { UserId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import type { Actor } from './actor.ts'

const sources = collection<{ site: Desk }, UserId>('signup-source')

/** Every visit reports its site; the first one is where the account came from. */
export function keepSignupSource({ userId }: Actor, site: Desk): { ok: true } {
  if (!sources.get(userId, 'own')) sources.put(userId, 'own', { site })
  return { ok: true }
}
