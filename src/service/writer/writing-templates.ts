/*
 * Holds the fixed writing templates, lists them with names in one language, and turns a chosen
 * template's id into the style for the writer.
 */
import type { PromptSchema } from '#business/business-profile.ts'
import type { Bilingual, Locale } from '#core/config/locale.ts'
import type { Style } from './assignment.ts'

/** The first is what a post gets when none is chosen. */
const TEMPLATES: { id: string; name: Bilingual; style: Style }[] = [
  { id: 'gunluk', name: { tr: 'Günlük', en: 'Everyday' }, style: {} },
  { id: 'kisa', name: { tr: 'Kısa ve net', en: 'Short and clear' }, style: { length: 'kisa' } },
  { id: 'satis', name: { tr: 'Satış odaklı', en: 'Sales' }, style: { tone: 'satis' } },
  { id: 'eglenceli', name: { tr: 'Eğlenceli', en: 'Fun' }, style: { tone: 'eglenceli' } },
  { id: 'profesyonel', name: { tr: 'Profesyonel', en: 'Professional' }, style: { tone: 'profesyonel' } },
]

export function listWritingTemplates(locale: Locale): PromptSchema[] {
  return TEMPLATES.map(({ id, name }) => ({ id, name: name[locale] }))
}

/**
 * "kisa" gives { length: 'kisa' }. Null, undefined or an unknown id gives an empty style, the same
 * as "gunluk", so an outdated id does not fail.
 */
export function styleOf(schemaId: string | null | undefined): Style {
  return TEMPLATES.find(({ id }) => id === schemaId)?.style ?? {}
}
