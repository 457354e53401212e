import { isRecord } from '#core/config/is-record.ts'
import { type AdRule, type AppSettings, defaultAppSettings } from './app-settings.ts'

const AD_RULE_CAPS: AdRule = { slots: 3, everyPages: 100, everyMinutes: 240 }
const PLACEHOLDER = /güncellenm[iİ]ş duyuru metn[iİ]/iu
const DEFAULT_MAINTENANCE_MESSAGE = 'Kısa bir bakım var. Biraz sonra yeniden dene.'

const withoutBrackets = (value: unknown) => (typeof value === 'string' ? value.replace(/[<>]/g, '') : '')

/** One line of at most 180 characters. */
export function cleanSettingsText(value: unknown): string {
  return withoutBrackets(value).replace(/\s+/g, ' ').trim().slice(0, 180)
}

/** Of a number, or of a text that reads as one; NaN for anything else. */
function wholeNumberOf(value: unknown): number {
  const isReadable = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')
  return isReadable ? Math.round(Number(value)) : Number.NaN
}

function normalizeAdRules(value: unknown): Partial<AdRule> | undefined {
  if (!isRecord(value)) return undefined
  const fields = Object.entries(AD_RULE_CAPS).flatMap(([name, cap]) => {
    const number = wholeNumberOf(value[name])
    return Number.isFinite(number) ? [[name, Math.min(cap, Math.max(0, number))]] : []
  })
  return fields.length ? Object.fromEntries(fields) : undefined
}

/** A valid record from anything: a field that is missing or of the wrong kind gets its default. */
export function normalizeAppSettings(sent: unknown): AppSettings {
  const defaults = defaultAppSettings()
  if (!isRecord(sent)) return defaults

  const switches = Object.entries(defaults)
    .filter(([name, value]) => typeof value === 'boolean' && typeof sent[name] === 'boolean')
    .map(([name]) => [name, sent[name]])
  const settings: AppSettings = { ...defaults, ...Object.fromEntries(switches) }

  const grace = wholeNumberOf(sent.adGraceMinutes)
  const text = cleanSettingsText(sent.announcement)
  const announcement = PLACEHOLDER.test(text) ? '' : text
  return {
    ...settings,
    adGraceMinutes: grace >= 5 && grace <= 1440 ? grace : defaults.adGraceMinutes,
    announcement,
    announcementEnabled: settings.announcementEnabled && announcement !== '',
    maintenanceMessage:
      cleanSettingsText(sent.maintenanceMessage) ||
      (settings.maintenanceEnabled ? DEFAULT_MAINTENANCE_MESSAGE : ''),
    copyPrompt: withoutBrackets(sent.copyPrompt).replaceAll('\0', '').trim().slice(0, 6000),
    adRules: normalizeAdRules(sent.adRules),
  }
}

/** For normalised records, whose fields always stand in the same order. */
export function sameAppSettings(a: AppSettings, b: AppSettings): boolean {
  return JSON.stringify(a) === JSON.stringify(b)
}
