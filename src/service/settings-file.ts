import { readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { isRecord } from '#core/config/is-record.ts'
import type { Bilingual } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { type AppSettings, defaultAppSettings, type FeatureSwitch } from '#core/settings/app-settings.ts'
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

const KNOWN_SETTINGS: Record<string, unknown> = {
  ...defaultAppSettings(),
  // Read where they are needed.
  adEveryN: 0,
  adIntervalMin: 0,
  adMode: '',
  announcements: [],
  specialDays: [],
  supportWidget: false,
  weather: {},
}

/** A misspelt name, or "false" in place of `false`, counts as not said. Nobody would find out by themselves. */
export function settingsFault(): Bilingual | undefined {
  let file: Record<string, unknown>
  try {
    file = readSettingsFile()
  } catch {
    return { tr: 'settings.json okunamıyor', en: 'settings.json cannot be read.' }
  }
  const misread = Object.keys(file).filter((name) => {
    const isSwitch = typeof KNOWN_SETTINGS[name] === 'boolean'
    return !(name in KNOWN_SETTINGS) || (isSwitch && typeof file[name] !== 'boolean')
  })
  if (misread.length === 0) return undefined
  const names = misread.join(', ')
  return {
    tr: `settings.json’da anlaşılmayan ayar: ${names}`,
    en: `settings.json holds what cannot be understood: ${names}. Check the names; true and false stand without quotation marks.`,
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

/** For what is only shown: while the file cannot be read, it stays. */
export function isSwitchedOff(feature: FeatureSwitch): boolean {
  try {
    return !isSwitchedOn(feature)
  } catch {
    return false
  }
}

export function requireSwitchedOn(feature: FeatureSwitch): void {
  if (!isSwitchedOn(feature)) throw new Refusal(SWITCHED_OFF, 403)
}
