import type { Bilingual } from '#core/config/locale.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import type { AutomationType } from '#shopdesk/automation/automation.ts'
import type { RunLogEntry } from '#shopdesk/automation/campaign.ts'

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

/** The page waits for a campaign's job, so it is the page that tells how the run ended. */
export function logRun(workspaceId: WorkspaceId, entry: RunLogEntry): { ok: true } {
  const { automationType, status, itemsCount, errorMessage = '' } = entry
  if (status === 'success') recordRun(workspaceId, automationType, itemsCount)
  else recordFailedRun(workspaceId, automationType, { tr: errorMessage, en: errorMessage })
  return { ok: true }
}
