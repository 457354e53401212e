/*
 * Gives components a function that turns a label into words: a string is looked up in the
 * dictionary, a bilingual pair is read by locale.
 */
import type { Bilingual } from '#core/config/locale.ts'
import { useDictionary } from '#locale/use-dictionary.ts'
import { useLocale } from '#locale/use-locale.ts'

/** A key of the dictionary, or the words themselves. */
export type SettingsLabel = Parameters<ReturnType<typeof useDictionary>>[0] | Bilingual

export function useLabel(): (label: SettingsLabel) => string {
  const t = useDictionary()
  const { locale } = useLocale()
  return (label) => (typeof label === 'string' ? t(label) : label[locale])
}
