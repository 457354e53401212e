/*
 * Sets the trail above the article in one narrow column. The outer `lang` tells screen readers and
 * hyphenation which language to follow.
 */
import { GuidesTrail } from '#guides/GuidesTrail.tsx'
import { GuideArticle } from './GuideArticle.tsx'
import type { GuideContent } from './load-guide.ts'

export function GuideArticlePage({ guide }: { guide: GuideContent }) {
  return (
    <div lang={guide.lang} className="page pt-3 pb-16 sm:pt-8">
      <div className="mx-auto max-w-170">
        <GuidesTrail lang={guide.lang} title={guide.title} />
        <GuideArticle {...guide} />
      </div>
    </div>
  )
}
