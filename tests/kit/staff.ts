/*
 * Finds the staff console's code in the app's start report and unlocks the console with it.
 */
import type { App } from './app-client.ts'

/** As the start showed it. */
export const consoleCodeOf = (app: App) => /Staff console code: (\d{8})\n/.exec(app.facts.report)?.[1] ?? ''

export async function unlockConsole(app: App, as: 'staff' | 'owner'): Promise<void> {
  await app.call('POST', 'unlockPanel', { as, data: consoleCodeOf(app) })
}
