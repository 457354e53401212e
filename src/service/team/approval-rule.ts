/*
 * Keeps one switch for each workspace under the fixed id 'own'; a workspace that has never stored
 * it counts as off.
 */
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const rules = collection<{ on: boolean }>('approval-rule')

/** Whether the team's posts wait for the owner. */
export function isApprovalRuleOn(workspaceId: WorkspaceId): boolean {
  return rules.get(workspaceId, 'own')?.on ?? false
}

export function storeApprovalRule(workspaceId: WorkspaceId, on: boolean): void {
  rules.put(workspaceId, 'own', { on })
}
