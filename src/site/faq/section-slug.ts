import { foldTurkish } from '#locale/letters.ts'

/** The anchor of a group's heading, from its title in either language. */
export function faqSectionSlug(title: string): string {
  return foldTurkish(title.toLocaleLowerCase('tr'))
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
}
