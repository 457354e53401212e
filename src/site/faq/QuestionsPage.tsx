/*
 * Lays out a whole questions page from texts passed in as props. `lang` sets the breadcrumb
 * language and the anchor prefix, and each group's title supplies the rest of its anchor.
 */
import { Fragment, type ReactNode } from 'react'
import type { Locale } from '#core/config/locale.ts'
import { type BreadcrumbItem, Breadcrumbs } from '#site/chrome/Breadcrumbs.tsx'
import { PageLink, type PageLinkItem } from '#site/chrome/PageLink.tsx'
import type { FaqGroup } from '#site/content/faq-item.ts'
import { QuestionGroup } from './QuestionGroup.tsx'
import { faqSectionSlug } from './section-slug.ts'

/**
 * Starts each heading id: in Turkish, "Paylaşım ve hesaplar" becomes `sss-paylasim-ve-hesaplar`.
 * Changing a prefix breaks links to these anchors.
 */
const ANCHOR_PREFIX = { tr: 'sss', en: 'faq' }

interface QuestionsPageProps {
  lang: Locale
  home: BreadcrumbItem
  title: string
  intro: ReactNode
  /**
   * Titles must differ even after they are turned into slugs, since the title is the React key and
   * its slug forms the heading id.
   */
  groups: FaqGroup[]
  /** The closing line: its first word, and where to read on. */
  more: string
  /**
   * Written out as one sentence: a space before the first link, a comma before each later one, and
   * a full stop at the end. Labels serve as keys, so they must differ.
   */
  links: PageLinkItem[]
}

/** What the Turkish and the English questions share. Each brings its own texts, so a visitor loads one language. */
export function QuestionsPage({ lang, home, title, intro, groups, more, links }: QuestionsPageProps) {
  return (
    <div className="@container page pt-3 pb-16 sm:pt-8">
      <Breadcrumbs lang={lang} items={[home, { label: title }]} />
      <h1 className="text-title">{title}</h1>
      <p className="mt-3 max-w-prose text-lead text-soft">{intro}</p>
      <div className="my-10 space-y-12 sm:mt-12">
        {groups.map((group) => (
          <QuestionGroup
            key={group.title}
            id={`${ANCHOR_PREFIX[lang]}-${faqSectionSlug(group.title)}`}
            {...group}
          />
        ))}
      </div>
      <p className="text-small text-soft @4xl:ml-auto @4xl:w-2/3">
        {more}
        {links.map((link, index) => (
          <Fragment key={link.label}>
            {index === 0 ? ' ' : ', '}
            <PageLink {...link} className="ui-link py-1.5 text-ink" />
          </Fragment>
        ))}
        .
      </p>
    </div>
  )
}
