/*
 * Pins down how captions for several platforms are joined into one text and read back from it. The
 * first group builds the combined caption and follows typed words through to what each platform
 * gets; the second reads captions that are already joined. A last table covers the clean-up of
 * hashtag lines.
 */
import { describe, expect, test } from 'vitest'
import type { PlatformId } from '#core/config/platforms.ts'
import {
  buildMultiPlatformCaption,
  textsToSend,
  textToPublish,
  typedByPlatform,
  type CustomTexts,
} from './combined-caption.ts'
import { normalizeHashtagText } from './hashtags.ts'
import { captionForPlatform, platformCaptionSection } from './sections.ts'

const own = (caption: string, hashtags = '', title = '') => ({ caption, hashtags, title })

describe('the combined caption', () => {
  // Each row holds its name, the chosen platforms, the typed texts, the ready caption and the
  // expected result. A borrowed text brings its tags along, so LinkedIn gets "A" with "#a" in the
  // third row, whereas a ready caption is followed only by the platform's own tags.
  test.each<[string, PlatformId[], CustomTexts, string, string | undefined]>([
    ['one customised text serves all', ['instagram', 'x'], { instagram: own(' A ', '#a') }, '', 'A\n\n#a'],
    ['equal texts stay one', ['instagram', 'x'], { instagram: own('A'), x: own('A') }, '', 'A'],
    [
      'a platform without its own borrows the first',
      ['linkedin', 'instagram', 'x'],
      { instagram: own('A', '#a'), x: own('B') },
      '',
      'LinkedIn\nA\n\n#a\n\nInstagram\nA\n\n#a\n\nX\nB',
    ],
    [
      'the ready caption goes before a borrowed one',
      ['instagram', 'x'],
      { x: own('B') },
      'R',
      'Instagram\nR\n\nX\nB',
    ],
    [
      'own tags follow the ready caption',
      ['instagram', 'x'],
      { x: own('', '#x') },
      'R',
      'Instagram\nR\n\nX\nR\n\n#x',
    ],
    [
      'a platform that can have no section gets the first',
      ['telegram', 'x', 'instagram'],
      { x: own('B'), instagram: own('A'), telegram: own('C') },
      '',
      'X\nB\n\nInstagram\nA',
    ],
    [
      'a tag or a title alone leaves the words to the writer',
      ['facebook'],
      { facebook: own(' ', '#a', 'T') },
      '',
      undefined,
    ],
    ['texts of platforms that are not chosen do not count', ['x'], { instagram: own('A') }, '', undefined],
    ['the ready caption needs no platform', [], {}, ' R ', 'R'],
  ])('%s', (_, platforms, customTexts, ready, caption) => {
    expect(buildMultiPlatformCaption(platforms, customTexts, ready)).toBe(caption)
  })

  test('every platform reads back what was typed for it', () => {
    // These words would break careless matching: a platform's name at the end of a line or opening
    // a sentence, a blank line inside a text, and characters with a meaning in patterns and
    // replacements.
    const typed = {
      instagram: own('Bir\n\nİki X\nÜç', '#a #b'),
      x: own('X marks the spot'),
      facebook: own('$& (?:'),
    }
    expect(textsToSend(['instagram', 'x', 'facebook'], typed, '')).toEqual({
      instagram: 'Bir\n\nİki X\nÜç\n\n#a #b',
      x: 'X marks the spot',
      facebook: '$& (?:',
    })
  })

  // Joining adds a blank to such a line and reading takes one away. The last row already ends its
  // "X" with a blank, so it goes to two and back to one, and the writer's own blank survives.
  test.each([
    'Instagram\n@firin\n\nX\n@firin_x',
    'Bizi takip edin\n\nFacebook\nTaş Fırın',
    'Buradayız:\n\nX',
    'X \nboşlukla',
  ])('a typed line with the name of a platform is no label: %j', (words) => {
    expect(textsToSend(['instagram', 'x'], {}, words)).toEqual({ instagram: words, x: words })
    // A differing text for X forces real sections, so the label-like lines now stand between true
    // labels.
    expect(textsToSend(['instagram', 'x', 'facebook'], { x: own('Kısa') }, words)).toEqual({
      instagram: words,
      x: 'Kısa',
      facebook: words,
    })
  })

  test('typed titles travel, blank ones do not', () => {
    const typed = { facebook: own('', '', ' Başlık '), linkedin: own('A') }
    expect(typedByPlatform(['facebook', 'linkedin', 'x'], typed, 'title')).toEqual({ facebook: 'Başlık' })
    // With nothing filled in the result is undefined, not an empty object.
    expect(typedByPlatform(['facebook', 'linkedin'], typed, 'hashtags')).toBeUndefined()
  })
})

describe('reading a caption', () => {
  const sectioned = 'Instagram\nA\n\nTikTok\n\nX\nB'

  test('a section is found by its label', () => {
    // The id may be in any case, but the label in the caption must match exactly. TikTok has a
    // label with no text under it, LinkedIn has no section and Telegram can have none: all three
    // give undefined.
    const sections = ['INSTAGRAM', 'x', 'tiktok', 'linkedin', 'telegram'].map((id) =>
      platformCaptionSection(sectioned, id),
    )
    expect(sections).toEqual(['A', 'B', undefined, undefined, undefined])
    expect(platformCaptionSection('instagram\nA', 'instagram')).toBeUndefined()
  })

  test('labels are never published, and a plain text is never cut', () => {
    // Facebook has no section here, so it gets the first one, and the hashtag line follows.
    expect(textToPublish({ caption: sectioned, hashtags: '#a' }, 'facebook')).toBe('A\n\n#a')
    const plain = 'Bizi takip edin:\n\nInstagram\n@firin'
    expect(captionForPlatform(plain, 'instagram')).toBe(plain)
  })
})

test.each([
  ['#Kahve #kahve #ab #a kahve', '#Kahve #ab'],
  ['#kahve#çay', '#kahve #çay'],
  ['#IŞIK #ışık #İz #iz', '#IŞIK #İz'],
  [`#${'a'.repeat(45)}`, `#${'a'.repeat(40)}`],
])('the hashtag line %s is stored as %s', (text, line) => {
  expect(normalizeHashtagText(text)).toBe(line)
})
