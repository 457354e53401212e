import type { Bilingual } from '#core/config/locale.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import type { AutomationType } from '#shopdesk/automation/automation.ts'

export interface Run {
  at: string
  itemsCount: number
  error?: Bilingual
}

/** Of each automation only the last run is kept, under its type. */
const runs = collection<Run>('automation-run')

export const lastRun = (workspaceId: WorkspaceId, type: AutomationType) => runs.get(workspaceId, type)

export function recordRun(workspaceId: WorkspaceId, type: AutomationType, itemsCount: number): void {
  runs.put(workspaceId, type, { at: new Date().toISOString(), itemsCount })
}

export function recordFailedRun(workspaceId: WorkspaceId, type: AutomationType, error: Bilingual): void {
  runs.put(workspaceId, type, { at: new Date().toISOString(), itemsCount: 0, error })
}
