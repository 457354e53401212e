import { GUIDE_DESCRIPTIONS } from '#guides/catalog/descriptions.ts'
import { GUIDE_SLUGS, type GuideSlug } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES } from '#guides/catalog/titles.ts'
import { searchFor } from '#locale/search.ts'

/** Each word may stand anywhere in the texts, also inside a longer one. */
function matchesAllWords(query: string, ...texts: string[]): boolean {
  const joined = texts.join(' ')
  return query.split(/\s+/).every((word) => searchFor(word)(joined))
}

/** The English title is searched too, since people know some things by their English name, such as "story". */
export function searchGuides(query: string): GuideSlug[] {
  return GUIDE_SLUGS.filter(([tr, en]) =>
    matchesAllWords(query, GUIDE_TITLES[tr].title, GUIDE_DESCRIPTIONS[tr], en ? GUIDE_TITLES[en].title : ''),
  ).map(([tr]) => tr)
}
