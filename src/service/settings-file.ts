import { readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { isRecord } from '#core/config/is-record.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { AppSettings, FeatureSwitch } from '#core/settings/app-settings.ts'
import { normalizeAppSettings } from '#core/settings/normalize.ts'
import { logFailure } from './failure.ts'
import { DATA_DIR } from './store/data-dir.ts'

export const SWITCHED_OFF = { tr: 'Bu özellik şu anda kapalı.', en: 'This feature is turned off for now.' }

export const SETTINGS_FILE = join(DATA_DIR, 'settings.json')

/**
 * Stands for the staff's console, and is read each time. A file that is there but unreadable is a failure
 * and not "no settings": a slip of the editor must not end a maintenance.
 */
export function readSettingsFile(): Record<string, unknown> {
  try {
    const content: unknown = JSON.parse(readFileSync(SETTINGS_FILE, 'utf8'))
    if (isRecord(content)) return content
    throw new Error('It holds no object.')
  } catch (error) {
    if (isRecord(error) && error.code === 'ENOENT') return {}
    logFailure(new Error(`${SETTINGS_FILE} cannot be read. ${String(error)}`))
    throw new Refusal({ tr: 'Site ayarları okunamadı.', en: 'The site’s settings could not be read.' }, 503)
  }
}

/** All else in the file stays as it is. The rename keeps a stop from leaving half a file. */
export function updateSettingsFile(changes: Partial<AppSettings>): void {
  const next = `${SETTINGS_FILE}.next`
  writeFileSync(next, `${JSON.stringify({ ...readSettingsFile(), ...changes }, null, 2)}\n`)
  renameSync(next, SETTINGS_FILE)
}

export function readAppSettings(): AppSettings {
  return normalizeAppSettings(readSettingsFile())
}

export function isSwitchedOn(feature: FeatureSwitch): boolean {
  return readAppSettings()[feature]
}

export function requireSwitchedOn(feature: FeatureSwitch): void {
  if (!isSwitchedOn(feature)) throw new Refusal(SWITCHED_OFF, 403)
}
