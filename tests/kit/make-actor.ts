import { randomUUID } from 'node:crypto'
import type { Actor } from '#service/accounts/actor.ts'

/** Somebody with a shop of their own and nothing in it, for calling the service's functions directly. */
export function makeActor(changes: Partial<Actor> = {}): Actor {
  const userId = changes.userId ?? randomUUID()
  return {
    userId,
    workspaceId: userId,
    isMember: false,
    staffRole: null,
    email: `${userId}@example.com`,
    memberSince: '2026-01-01T00:00:00.000Z',
    locale: 'tr',
    ...changes,
  }
}
