import { randomUUID } from 'node:crypto'
import type { TeamDuty } from '#core/session/rights.ts'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { asUserId, shopOwnedBy } from '#service/store/owner.ts'

/** Somebody with a shop of their own and nothing in it, for calling the service's functions directly. */
export function makeActor(changes: Partial<Actor> = {}): Actor {
  const userId = changes.userId ?? asUserId(randomUUID())
  return {
    userId,
    workspaceId: shopOwnedBy(userId),
    isMember: false,
    staffRole: null,
    email: `${userId}@example.com`,
    memberSince: '2026-01-01T00:00:00.000Z',
    locale: 'tr',
    ...changes,
  }
}

/** Somebody in this owner's team. The membership is stored, which is where rights are read. */
export function makeMember({ workspaceId }: Actor, duty: TeamDuty = 'preparer', person = makeActor()): Actor {
  updateAccount(person.userId, { memberOf: workspaceId, duty })
  return { ...person, workspaceId, isMember: true }
}
