import { POST_WORDS, type PostKey } from './dictionary/post-words.ts'
import { translator } from './site-texts/site-texts.ts'
import { useLocale } from './use-locale.ts'

/** `t` for the screens of posts, whose first view would otherwise wait for the whole dictionary. */
export function usePostWords(): (key: PostKey) => string {
  const { texts, locale } = useLocale()
  return translator(POST_WORDS, texts, locale)
}
