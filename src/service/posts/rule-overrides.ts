import { randomUUID } from 'node:crypto'
import type { PlatformId } from '#core/config/platforms.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { collection } from '#service/store/store.ts'

interface RuleOverride {
  platform: PlatformId
  rule: string
  /** Of the rules that the page knew. */
  version: string
}

const KEPT_PER_WORKSPACE = 200

const overrides = collection<RuleOverride & { by: string; at: string }>('rule-override', {
  sortBy: ({ at }) => at,
})

/** Notes that a person went on although a platform's soft rule was broken. */
export function logRuleOverride({ workspaceId, userId }: Actor, override: RuleOverride): { ok: true } {
  overrides.put(workspaceId, randomUUID(), { ...override, by: userId, at: new Date().toISOString() })
  overrides.keepLatest(workspaceId, KEPT_PER_WORKSPACE)
  return { ok: true }
}
