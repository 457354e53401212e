import type { Locale } from '#core/config/locale.ts'
import type { FaqItem } from '#site/content/faq-item.ts'
import { type GuideBody, parseGuideBody } from './guide-body.ts'

interface TextFile {
  SOURCE: string
  QUESTIONS: FaqItem[]
}

const TEXT_FILES = import.meta.glob<TextFile>('../texts/{tr,en}/*.ts')

/** Each guide is a file of its own, so that a reader downloads one text and not the library. */
export async function loadGuideText(
  slug: string,
  lang: Locale,
): Promise<{ body: GuideBody; faq: FaqItem[] }> {
  const load = TEXT_FILES[`../texts/${lang}/${slug}.ts`]
  if (!load) throw new Error(`The guide ${slug} has no text`)
  const { SOURCE, QUESTIONS } = await load()
  return { body: parseGuideBody(SOURCE), faq: QUESTIONS }
}
