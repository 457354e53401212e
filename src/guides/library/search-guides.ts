import { GUIDE_DESCRIPTIONS } from '#guides/catalog/descriptions.ts'
import { GUIDE_SLUGS, type GuideSlug } from '#guides/catalog/slugs.ts'
import { GUIDE_TITLES } from '#guides/catalog/titles.ts'
import { searchFor } from '#locale/search.ts'

/** The English title is searched too, since people know some things by their English name, such as "story". */
export function searchGuides(query: string): GuideSlug[] {
  const isFound = searchFor(query)
  return GUIDE_SLUGS.filter(([tr, en]) =>
    isFound(`${GUIDE_TITLES[tr].title} ${GUIDE_DESCRIPTIONS[tr]} ${en ? GUIDE_TITLES[en].title : ''}`),
  ).map(([tr]) => tr)
}
