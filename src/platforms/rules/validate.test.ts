import { describe, expect, test } from 'vitest'
import { PLATFORM_IDS } from '#core/config/platforms.ts'
import { checkTargets, type PostWish } from './check-targets.ts'
import { getPlatformRules } from './platform-rules.ts'
import { takesMedia } from './takes-media.ts'
import { validatePlatformPost, type PlatformPost } from './validate.ts'
import { loadXCounter } from './x-counter.ts'
import { isValidXPost, xWeightedLength } from './x-length.ts'

const letters = (count: number) => 'a'.repeat(count)
/**
 * Numbered from 0 so that no tag repeats, and with Turkish letters, which must count as part of a
 * tag.
 */
const tags = (count: number, sign = '#') =>
  Array.from({ length: count }, (_, n) => `${sign}ürün${n}`).join(' ')
/**
 * The locale comes before the spread, so a row may set its own; Turkish is the default.
 */
const validate = (post: Omit<PlatformPost, 'locale'> & Partial<PlatformPost>) =>
  validatePlatformPost({ locale: 'tr', ...post }, xWeightedLength)

describe('one platform’s rules', () => {
  // Most limits are tried one step beyond the edge, so the message also proves the sum. A 茶 weighs
  // two for X: 141 of them make 282, which is 2 over 280. The mentions row ends in a mail address
  // that must not become the 22nd. The unknown platform is called "constructor" because each
  // object inherits that name, and it must still get the general rules.
  test.each<[string, Parameters<typeof validate>[0], string[]]>([
    ['a caption at the limit', { platformId: 'instagram', caption: letters(2200), title: letters(500) }, []],
    [
      'an emoji counts two',
      { platformId: 'instagram', caption: `${letters(2199)}🥐` },
      ['Instagram: Metin 1 karakter aşıyor (2201/2200).'],
    ],
    [
      'too many tags to be taken',
      { platformId: 'instagram', hashtags: tags(31) },
      ['Instagram: Platform 30 etiketten fazlasını reddeder (şu an 31).'],
    ],
    [
      'a strict tag limit',
      { platformId: 'threads', caption: tags(2) },
      ['Threads: En fazla 1 etiket kabul eder (şu an 2).'],
    ],
    ['a recommended tag limit', { platformId: 'facebook', caption: tags(20) }, []],
    [
      'mentions',
      { platformId: 'instagram', caption: `${'@ad.soyad\n'.repeat(21)} a@b.co` },
      ['Instagram: En fazla 20 @etiket (şu an 21).'],
    ],
    [
      'X weighs characters',
      { platformId: 'x', caption: '茶'.repeat(141), locale: 'en' },
      ['X (Twitter): Caption exceeds limit by 2 characters (282/280).'],
    ],
    [
      'Telegram with media',
      { platformId: 'telegram', caption: letters(1025), hasMedia: true },
      ['Telegram: Metin 1 karakter aşıyor (1025/1024).'],
    ],
    ['Telegram without', { platformId: 'telegram', caption: letters(1025) }, []],
    ['a blank Reddit title', { platformId: 'reddit', title: '  ' }, ['Reddit: Gönderi başlığı zorunludur.']],
    [
      'a long Reddit title',
      { platformId: 'reddit', title: letters(301) },
      ['Reddit: Başlık 1 karakter aşıyor (301/300).'],
    ],
    [
      'a photo for a video platform',
      { platformId: 'tiktok', mediaKind: 'image' },
      ['TikTok yalnızca video kabul eder. Fotoğraf ile paylaşılamaz.'],
    ],
    [
      'a video for a photo platform',
      { platformId: 'google_business', mediaKind: 'video', locale: 'en' },
      ['Google Business accepts images only. Video cannot be published.'],
    ],
    [
      'an unknown platform',
      { platformId: 'constructor', caption: letters(2201) },
      ['constructor: Metin 1 karakter aşıyor (2201/2200).'],
    ],
  ])('%s', (_, post, errors) => {
    // The list of errors must match whole, so an extra error fails the row as well.
    expect(validate(post)).toMatchObject({ errors, valid: errors.length === 0, softOnly: false })
  })

  test('six tags on Instagram may be confirmed, unless something else is wrong too', () => {
    // Three of the five pieces in the caption count as tags and three more come from the field: 6
    // is over the strict 5 but under the hard 30.
    const post = { platformId: 'instagram', caption: '#yazİndirimi #2025 ##el-işi # #🥐', hashtags: tags(3) }
    expect(validate(post)).toMatchObject({
      valid: false,
      softOnly: true,
      errors: ['Instagram: En fazla 5 etiket kabul eder (şu an 6).'],
    })
    // The added letters push the caption over 2200, a second error that cannot be confirmed.
    expect(validate({ ...post, caption: post.caption + letters(2200) }).softOnly).toBe(false)
  })

  // Runs over all platform ids, so one that takes a single kind of media but is missing from the
  // short list in takes-media.ts is caught.
  test.each(PLATFORM_IDS)('%s takes what its rules allow', (id) => {
    const { media } = getPlatformRules(id)
    expect([takesMedia(id, 'image'), takesMedia(id, 'video')]).toEqual([
      media.allowed !== 'video_only',
      media.allowed !== 'image_only',
    ])
  })
})

describe('counting for X', () => {
  // A link weighs 23 whatever its length, here 110 characters, and needs no scheme. A family emoji
  // joined from four people weighs 2, and a u with a separate diaeresis counts as the one letter
  // it composes to.
  test.each([
    [`https://example.com/${letters(90)}`, 23],
    ['ornek.com.tr', 23],
    ['👨‍👩‍👧‍👦', 2],
    ['ığüşöç', 6],
    ['u\u0308', 1],
  ])('%s weighs %i', (text, weight) => {
    expect(xWeightedLength(text)).toBe(weight)
  })

  test('a post has 1 to 280 and no forbidden character', () => {
    expect(['', 'a', letters(280), letters(281), 'a\uFFFE'].map(isValidXPost)).toEqual([
      false,
      true,
      true,
      false,
      false,
    ])
  })

  test('the counter is loaded for a post to X, and not before', async () => {
    // Without X among the platforms the count is the plain length, 5; with X the same text is a
    // link and weighs 23.
    expect((await loadXCounter(['instagram']))('a.com')).toBe(5)
    expect((await loadXCounter(['instagram', 'x']))('a.com')).toBe(23)
  })
})

describe('the check before a post is made', () => {
  const own = (caption: string, hashtags = '', title = '') => ({ caption, hashtags, title })
  // Gives the platforms that fail, in the order of the targets. The defaults pass on all three, so
  // each row shows the effect of what it sets.
  const failing = (wish: Partial<PostWish>) =>
    checkTargets(
      {
        targets: ['instagram', 'x', 'facebook'],
        customTexts: {},
        readyCaption: '',
        productName: 'Simit',
        mediaKind: 'image',
        isStory: false,
        locale: 'tr',
        ...wish,
      },
      xWeightedLength,
    )
      .filter((check) => !check.valid)
      .map((check) => check.platform)

  // In the first row 275 letters would fit X, but the 6 of "#simit" bring them to at least 281. In
  // the second, X has no text of its own and gets Instagram's 300 letters, fine there and too long
  // here. The 6000 letters of the last row would break all three limits if they were sent.
  test.each<[string, Partial<PostWish>, string[]]>([
    [
      'tags count towards the length',
      { readyCaption: letters(275), customTexts: { x: own('', '#simit') } },
      ['x'],
    ],
    ['a borrowed text is judged where it lands', { customTexts: { instagram: own(letters(300)) } }, ['x']],
    [
      'an own text replaces the ready one',
      { readyCaption: letters(300), customTexts: { x: own('Kısa') } },
      [],
    ],
    [
      'chosen tags count where the writer writes',
      { customTexts: { instagram: own('', tags(6)) } },
      ['instagram'],
    ],
    ['a typed title is judged', { customTexts: { facebook: own('', '', letters(81)) } }, ['facebook']],
    [
      'what has no text of its own gets a shortened one',
      { targets: ['instagram', 'bluesky'], readyCaption: letters(400) },
      [],
    ],
    ['no caption can refuse a post without text', { readyCaption: letters(6000), noText: true }, []],
  ])('%s', (_, wish, platforms) => {
    expect(failing(wish)).toEqual(platforms)
  })
})
