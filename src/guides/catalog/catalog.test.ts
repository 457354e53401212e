/*
 * Guards the catalog against texts that are too short or too long for their place, and against
 * slugs that are found in the wrong language.
 */
import { expect, test } from 'vitest'
import { findGuideByEnglishSlug, findGuideBySlug, guidesIn } from './guides.ts'
import { findToolBySlug, FREE_TOOLS } from './tools.ts'

/**
 * Both languages of each tool go into one list, since they share the same bounds.
 */
const tools = FREE_TOOLS.flatMap((tool) => [tool.tr, tool.en])

// Each row gives a name, the texts, and the least and greatest length. Both bounds are allowed: a
// Turkish description of 160 passes, one of 161 fails.
test.each([
  ['Turkish headlines', guidesIn('tr').map((guide) => guide.title), 45, 80],
  ['Turkish search titles', guidesIn('tr').map((guide) => guide.metaTitle), 38, 51],
  ['Turkish descriptions', guidesIn('tr').map((guide) => guide.description), 145, 160],
  ['English headlines', guidesIn('en').map((guide) => guide.title), 41, 64],
  ['English search titles', guidesIn('en').map((guide) => guide.metaTitle), 38, 47],
  ['English descriptions', guidesIn('en').map((guide) => guide.description), 155, 160],
  ['search titles of tools', tools.map((tool) => tool.metaTitle), 44, 46],
  ['descriptions of tools', tools.map((tool) => tool.description), 147, 157],
])('%s fit the room that a search result gives them', (_, texts, least, most) => {
  // Comparing the misfits with an empty list makes a failure print the texts themselves.
  expect(texts.filter((text) => text.length < least || text.length > most)).toEqual([])
})

test('a slug is found in its own language only, and only as it is written', () => {
  expect(findGuideBySlug('instagram-hikaye-boyutu')?.en?.slug).toBe('instagram-story-size')
  expect(findGuideByEnglishSlug('instagram-story-size')?.slug).toBe('instagram-hikaye-boyutu')
  expect(findToolBySlug('hashtag-uretici', 'tr')?.id).toBe('hashtags')

  expect(findGuideBySlug('instagram-story-size')).toBeUndefined()
  expect(findGuideByEnglishSlug('instagram-hikaye-boyutu')).toBeUndefined()
  expect(findToolBySlug('hashtag-uretici', 'en')).toBeUndefined()
  // Capitals are not forgiven, so one page does not answer under two spellings.
  expect(findToolBySlug('Instagram-Resizer', 'en')).toBeUndefined()
})
