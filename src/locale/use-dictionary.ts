import { type DictionaryKey, UI_DICTIONARY } from './dictionary/dictionary.ts'
import { translator } from './site-texts/site-texts.ts'
import { useLocale } from './use-locale.ts'

/** `t` over the whole dictionary. Importing this loads it, so public pages take `t` from `useLocale`. */
export function useDictionary(): (key: DictionaryKey) => string {
  const { texts, locale } = useLocale()
  return translator(UI_DICTIONARY, texts, locale)
}
