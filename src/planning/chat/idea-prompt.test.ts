/*
 * Checks the wording that `buildIdeaPrompt` writes: where the note goes, how its whitespace is
 * tidied and where it is cut.
 */
import { expect, test } from 'vitest'
import { buildIdeaPrompt } from './idea-prompt.ts'

const NOTHING = { text: '', business: '', sector: '', en: false }

test('the note stands once: in the opening of a free idea, else in a sentence of its own', () => {
  // Without a note the opening gets a dash, so its sentence is still complete.
  expect(buildIdeaPrompt({ ...NOTHING, mode: 'free', type: 'hook', en: true })).toBe(
    'Start from this idea: -. Give 5 Instagram post viral hook ideas: the first line must stop the scroll. For each: a short title, the first line (hook) and one sentence on what to show. Numbered list, no intro.',
  )
  expect(
    buildIdeaPrompt({
      ...NOTHING,
      mode: 'image',
      type: 'trend',
      text: ' sıcak\n\nsimit ',
      business: 'Taş Fırın',
    }),
  ).toMatch(
    /^Ekteki fotoğrafa bak\. İşletme: Taş Fırın\. Not: sıcak simit\. 5 Instagram gönderisi için şu dönemin/,
  )
  // The Turkish wording has no letter x, so the count is that of the note alone: 700 go in, 600
  // stay.
  expect(
    buildIdeaPrompt({ ...NOTHING, mode: 'free', type: 'evergreen', text: 'x'.repeat(700) }).match(/x/g),
  ).toHaveLength(600)
})
