/*
 * Loads the guides of both languages once, while the module is being evaluated, and then holds
 * their prose to the rest of the program. Each guide is reduced to visible lines, link targets and
 * one joined text, and the tests share these results without changing them. One group of tests
 * runs per guide and covers layout, links, questions and numbers; the tests after it look across
 * the library for exact product figures, repeated sentences and quoted screen labels. Most checks
 * filter out the offenders and expect an empty list, so a failure prints the wording that has to
 * change.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import type { Locale } from '#core/config/locale.ts'
import { type GuideBlock, splitInlineLinks } from '#guides/articles/guide-body.ts'
import { loadGuideText } from '#guides/articles/guide-texts.ts'
import { guidesIn } from '#guides/catalog/guides.ts'
import { guidePath, TOOL_SLUGS, toolPath } from '#guides/catalog/slugs.ts'
import { INSTAGRAM_FORMATS } from '#media/formats.ts'
import { PLATFORM_SPECS } from '#media/platform-specs.ts'
import { STORY_TEXT_MAX_LENGTH, STORY_TEXT_SAFE_ZONE } from '#media/story/story-text.ts'
import { PLATFORM_RULES } from '#platforms/rules/platform-rules.ts'

/**
 * The const assertion keeps the entries as the literals 'tr' and 'en' instead of string, which
 * lets them be passed on as a Locale.
 */
const LANGUAGES = ['tr', 'en'] as const
/**
 * Link targets allowed besides guides and tools. They differ by language: /indir is accepted in a
 * Turkish guide, while the same link in an English one is reported.
 */
const APP_PATHS = { tr: ['/create', '/calendar', '/indir'], en: ['/create', '/calendar'] }
/**
 * Inclusive upper bounds in characters. Together with the lower bound used below, an English
 * answer may have 81 to 192 characters and a Turkish one 81 to 401.
 */
const LONGEST_ANSWER = { tr: 401, en: 192 }

/**
 * Works for any kind of block because it ignores the key and takes the values: { h3: 'A' } gives
 * ['A'], and { steps: ['a', 'b'] } gives ['a', 'b']. A block that gained a value other than text
 * would put that value among the lines.
 */
const textsOf = (block: GuideBlock) => Object.values<string | string[]>(block).flat()
/**
 * Counts pieces between single spaces, so "1080 x 1350" is three words and a doubled space adds an
 * empty one.
 */
const wordCount = (text: string) => text.split(' ').length
/**
 * Returns the second and later copies, not the first: ['a', 'b', 'a'] gives ['a'], and a list
 * without duplicates gives [].
 */
const repeated = (texts: string[]) => texts.filter((text, index) => texts.indexOf(text) !== index)
/**
 * A pattern with a group yields what the group caught; one without yields the whole match. The
 * pattern needs the g flag, since matchAll throws a TypeError without it.
 */
const found = (text: string, pattern: RegExp) =>
  [...text.matchAll(pattern)].map((match) => match[1] ?? match[0])

/**
 * Section headings are left out of lines and text, as only the blocks under them are gathered. A
 * figure that the tests look for must therefore stand in a paragraph, a list, a ### heading or an
 * answer.
 */
async function read(slug: string, lang: Locale) {
  const { body, faq } = await loadGuideText(slug, lang)
  const blocks = body.sections.flatMap((section) => section.blocks)
  const parts = [...body.intro, ...blocks.flatMap(textsOf)].map(splitInlineLinks)
  // Joins the pieces of a line again by their visible text, so a link counts with its label and
  // its address does not disturb the word count or the search for leftover marks.
  const lines = parts.map((line) => line.map((part) => part.text).join(''))
  // Plain pieces have no href; the empty array makes flatMap drop them.
  const links = parts.flat().flatMap((part) => part.href ?? [])
  // Answers are added for the number, sentence and label checks, but not to lines, so the layout
  // limits on lines do not apply to them. The questions themselves are not added.
  const allLines = [...lines, ...faq.map(({ a }) => a)]
  return { slug, lang, body, faq, blocks, lines, links, allLines, text: allLines.join('\n') }
}

/**
 * Has to be awaited at the top level, because describe.each needs the finished array when the
 * tests are being registered. A single guide that fails to load rejects the whole call, and then
 * no test in here runs.
 */
const guides = await Promise.all(
  LANGUAGES.flatMap((lang) => guidesIn(lang).map(({ slug }) => read(slug, lang))),
)
/**
 * Gives undefined for an unknown slug. The figures test counts that as text without the figure, so
 * a renamed guide fails there instead of being passed over.
 */
const textOf = (slug: string) => guides.find((guide) => guide.slug === slug)?.text

describe.each(guides)('$slug', ({ slug, lang, body, faq, blocks, lines, links, allLines, text }) => {
  test('is read as its writer laid it out', () => {
    // Comparing with two trues checks number and length together: a third paragraph makes the
    // array too long, and one of 19 or 59 words turns its entry into false.
    expect(body.intro.map((paragraph) => wordCount(paragraph) >= 20 && wordCount(paragraph) <= 58)).toEqual([
      true,
      true,
    ])
    expect(body.sections.length).toBeGreaterThanOrEqual(7)
    expect(repeated(body.sections.map(({ heading }) => heading))).toEqual([])
    expect(body.sections.filter((section) => 'h3' in (section.blocks.at(-1) ?? { h3: '' }))).toEqual([])
    // A paragraph that begins with an ordinal is read as a single step.
    expect(
      blocks.filter((block) => ('list' in block || 'steps' in block) && textsOf(block).length < 2),
    ).toEqual([])
    // Looks for markup that was not recognised and stayed in the prose: a dash at the start, a
    // list item run into the sentence before it (". - " or ": - "), heading marks, and brackets or
    // asterisks. A line of 77 words still passes.
    expect(lines.filter((line) => /^- |[.:] - |##|[[\]*]/.test(line) || wordCount(line) > 77)).toEqual([])
  })

  test('links to pages that exist in its language, and not to itself', () => {
    // The guide's own path is replaced by an empty array, which flatMap removes, so a link to
    // itself fails just like one to an unknown page.
    const pages = [
      ...guidesIn(lang).flatMap((other) => (other.slug === slug ? [] : guidePath(other.slug, lang))),
      ...TOOL_SLUGS.map((tool) => toolPath(tool[lang], lang)),
      ...APP_PATHS[lang],
    ]
    // Compares whole strings, so a trailing slash or a fragment makes an otherwise correct path
    // fail.
    expect(links.filter((link) => !pages.includes(link))).toEqual([])
  })

  test('has the questions that its head publishes, short enough for a search result', () => {
    // The same questions reach this test by two routes, the text loader and the catalogue.
    // Comparing them keeps the two from drifting apart; a guide absent from the catalogue gives
    // undefined and fails too.
    expect(faq).toEqual(guidesIn(lang).find((guide) => guide.slug === slug)?.faq)
    expect(faq.length).toBeOneOf([3, 4, 5])
    // The question mark comes on top of the 17 to 63 characters, so a whole question has 18 to 64.
    expect(faq.filter(({ q }) => !/^.{17,63}\?$/.test(q))).toEqual([])
    expect(faq.filter(({ a }) => a.length < 81 || a.length > LONGEST_ANSWER[lang])).toEqual([])
  })

  test('names no size, length or number of hashtags that the product does not keep', () => {
    const frames = [...Object.values(INSTAGRAM_FORMATS), ...PLATFORM_SPECS]
    const sizes = frames.map(({ width, height }) => `${width} x ${height}`)
    // Checks in one direction only: a size that the text names must exist in the product, but a
    // guide need not name them all. The order counts, so "1350 x 1080" does not pass for "1080 x
    // 1350".
    expect(found(text, /\d+ x \d+/g).filter((size) => !sizes.includes(size))).toEqual([])

    // Lengths are formatted for the guide's language before comparing, because the prose is too:
    // 2200 reads "2.200" in Turkish and "2,200" in English. A platform without a title limit
    // contributes an empty array, which flat removes.
    const lengths = Object.values(PLATFORM_RULES)
      .flatMap((rules) => [rules.maxCaptionLength, rules.maxTitleLength ?? []].flat())
      // A file's digest has 64 characters, and one sample is counted out.
      .concat(STORY_TEXT_MAX_LENGTH, 64, 24)
      .map((length) => length.toLocaleString(lang))
    // Only the number in front of the word is captured, and endings do not matter: "60 characters"
    // yields "60", which must be one of the lengths above.
    expect(
      found(text, /(\d[\d.,]*) (?:karakter|character)/g).filter((length) => !lengths.includes(length)),
    ).toEqual([])

    // The limit applies to each line, not to the guide, so several samples in one text do not add
    // up. A # followed by a digit is not counted, as the pattern wants a letter.
    const { maxHashtags } = PLATFORM_RULES.instagram
    expect(allLines.filter((line) => found(line, /#\p{L}+/gu).length > maxHashtags)).toEqual([])
    expect(text).not.toMatch(/(30|otuz|thirty) (etiket|hashtag)/i)
  })
})

test('the figures that a guide is there for are the ones of the product', () => {
  const { instagram, x, tiktok, linkedin } = PLATFORM_RULES
  const { top, bottom, side } = STORY_TEXT_SAFE_ZONE
  // bottom is measured from the top edge, so the strip below it is 1 - bottom. Rounding is needed
  // for floating point: with a bottom of 0.8 the product comes to 19.999999999999996 and has to
  // become 20 to match the prose.
  const margins = [top, 1 - bottom, side].map((share) => Math.round(share * 100))
  const formats = Object.values(INSTAGRAM_FORMATS).map(
    ({ width, height, ratio }) => `${width} x ${height}, ${ratio}`,
  )
  const limits = (lang: Locale) =>
    [instagram, x, linkedin].map(({ maxCaptionLength }) => maxCaptionLength.toLocaleString(lang))

  // Each value is searched for literally, with the words or punctuation next to it. These tie the
  // number to its place: the space in " 14%" keeps "114%" from matching, and the comma after a
  // Turkish percentage marks where the number ends.
  const figures = {
    'instagram-gonderi-boyutlari': formats,
    'instagram-post-sizes': formats,
    'instagram-hikaye-boyutu': margins.map((margin) => `yüzde ${margin},`),
    'instagram-story-size': margins.map((margin) => ` ${margin}%`),
    'instagram-aciklama-karakter-siniri': [...limits('tr'), `${instagram.maxMentions} hesap`],
    'instagram-caption-length-limit': [...limits('en'), `${instagram.maxMentions} accounts`],
    'sosyal-medya-gorsel-olculeri': [instagram, tiktok, x, linkedin].map(
      ({ media }) => `ve ${media.maxFileSizeMb} MB`,
    ),
  }
  // The slug is passed as the assertion message because the loop runs inside one test, whose title
  // does not say which guide lacks a figure.
  for (const [slug, expected] of Object.entries(figures))
    expect(
      expected.filter((figure) => !textOf(slug)?.includes(figure)),
      slug,
    ).toEqual([])
  // A number written as a word cannot be found by the digit searches, so the limit itself is
  // pinned. When it changes, this fails and the guides have to be reworded along with the 5 here.
  expect(instagram.maxHashtags, 'The guides spell this number out').toBe(5)
})

// Compares sentences across guides, languages and answers, as well as within a single text. The
// split comes at the space after a full stop, question mark or exclamation mark, with or without a
// closing quote, and the lookbehind leaves the punctuation on the sentence. Sentences of up to
// three words, such as "Tap Formats.", may recur.
test('no sentence stands in the library twice', () => {
  const sentences = guides.flatMap(({ allLines }) => allLines.flatMap((line) => line.split(/(?<=[.?!]"?) /)))
  expect(repeated(sentences.filter((sentence) => wordCount(sentence) > 3))).toEqual([])
})

test('a button or field that a guide quotes is called so on a screen', () => {
  // Joins the program's sources into one string to search. The guide texts and catalogue are left
  // out, since a quoted label would otherwise be found in the very guide that quotes it, and tests
  // are left out too. The dot in guides.(texts|catalog) accepts either path separator. The path
  // 'src' is relative, so the run must start in the directory that holds it.
  const screens = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file) && !/^(service|guides.(texts|catalog))/.test(file))
    .map((file) => readFileSync(`src/${file}`, 'utf8'))
    .join()
  // The two languages mark a label on opposite sides: Turkish names the kind of control after the
  // quotes, as in "Detaylı konu" alanına, while English puts a verb or "under" before them. A
  // quote without such a neighbour is taken for ordinary speech and is not checked.
  const quoted = guides.flatMap(({ text }) => [
    ...found(text, /"([^"\n]{2,40})" (?:düğme|alan|ekran|sekme|adım|kart|bölüm|ayar)/g),
    ...found(text, /(?:[Pp]ress|under|Under|fill in|turn on|confirm with) "([^"\n]+)"/g),
  ])
  // Guards the next check: if the patterns stopped matching, the list would be empty and the
  // search for missing labels would succeed without having looked at anything.
  expect(quoted.length).toBeGreaterThan(50)
  // The search is a case-sensitive substring match, so a label has to be quoted exactly as the
  // source spells it. The Set lists a missing label once, however many guides quote it.
  expect([...new Set(quoted)].filter((label) => !screens.includes(label))).toEqual([])
})
