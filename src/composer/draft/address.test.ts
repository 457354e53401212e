/*
 * Checks what a link brings into a draft, whether it is meant for another post, and how
 * handed-over tags join the topic. Many links are built by composerLink and written by the
 * router's own stringifier, so writing and reading are tested against each other. The current time
 * is passed in as a number, which keeps the results independent of the clock.
 */
import { defaultStringifySearch } from '@tanstack/react-router'
import { expect, test } from 'vitest'
import { composerLink, type ComposerStart } from '#core/config/composer-link.ts'
import { draftFromQuery, isForAnother, topicWithTags } from './address.ts'
import { EMPTY_DRAFT, ownName, type Draft } from './draft.ts'

/** 09:20 in Turkey. */
const NOW = Date.parse('2026-05-01T06:20:00Z')
/**
 * Encoded twice, because URLSearchParams takes off one layer and readCampaign the other. With a
 * single layer, a caption such as "%20 indirim" would not come through unchanged.
 */
const weather = (campaign: unknown) =>
  `fromCampaign=weather&payload=${encodeURIComponent(encodeURIComponent(JSON.stringify(campaign)))}`

// At 09:20 the default of 10:00 is 40 minutes away and is planned. Ten minutes later exactly 30
// remain, and as the limit must be exceeded, the post is for now. A payload that cannot be decoded
// still leaves the campaign flag set.
test.for([
  [
    'a day is 10:00 in Turkey',
    'date=2026-05-01',
    NOW,
    { publishMode: 'later', scheduledAt: '2026-05-01T10:00' },
  ],
  [
    'a time goes before that hour',
    'date=2026-05-01&time=18%3A30',
    NOW,
    { publishMode: 'later', scheduledAt: '2026-05-01T18:30' },
  ],
  ['a time that no clock shows', 'date=2026-05-01&time=25%3A00', NOW, {}],
  ['a day that begins within half an hour', 'date=2026-05-01', NOW + 10 * 60_000, {}],
  ['a day that the calendar does not have', 'date=2027-02-30', NOW, {}],
  ['empty and unknown values', 'product=&date=yarın&x=%E0%A4%A', NOW, {}],
  ['a payload that is no JSON', 'fromCampaign=weather&payload=%25', NOW, { fromWeatherCampaign: true }],
  [
    'a payload without texts',
    weather({ caption: 5, angle: {}, product: [] }),
    NOW,
    { fromWeatherCampaign: true },
  ],
] as const)('%s', ([, query, now, changes]) => {
  // Laid over the empty draft, because a day that cannot be planned yields publishMode "now" and
  // an empty time, which is the same as no change.
  expect({ ...EMPTY_DRAFT, ...draftFromQuery(query, now) }).toEqual({ ...EMPTY_DRAFT, ...changes })
})

const follow = (start: ComposerStart) =>
  draftFromQuery(defaultStringifySearch(composerLink(start).search), NOW)

// The router puts 1.50 in quotes, and unquote removes them because the inside parses as JSON too.
// It takes off one layer only, so the quotes typed around "Taze" remain.
test.each(['1.50', 'true', '%20 indirim & "çay"\n#simit', '"Taze"'])(
  'a link brings %j as it stands',
  (caption) => {
    expect(follow({ caption }).readyCaption).toBe(caption)
    expect(follow({ weatherCampaign: { caption } }).readyCaption).toBe(caption)
  },
)

/**
 * These notes match neither a card nor an earlier link, so they count as typed and a link may not
 * silently replace them.
 */
const BOREK: Draft = {
  ...EMPTY_DRAFT,
  ...ownName('Börek'),
  readyCaption: 'Taze börek',
  topicBrief: 'peynirli',
  publishMode: 'later',
  scheduledAt: '2026-06-01T10:00',
}

// A photo, a card or newCard is enough by itself, even with the same product name. Name and
// caption count only when they differ, and a brief only when it would replace other typed notes.
test.for<[start: ComposerStart, another: boolean]>([
  [{ product: 'Bal' }, true],
  [{ product: 'Börek', caption: 'Bugün indirim' }, true],
  [{ img: 'pixabay:1' }, true],
  [{ product: 'Börek', card: '7' }, true],
  [{ weatherCampaign: { product: 'Salep' } }, true],
  [{ newCard: true }, true],
  [{ product: 'Börek', caption: 'Taze börek', date: '2026-05-09' }, false],
  [{ occasion: 'Bayram', brief: 'şeker', date: '2026-05-09', stock: 'bayram' }, true],
  [{ occasion: 'Bayram', brief: 'peynirli', date: '2026-05-09', stock: 'bayram' }, false],
  [{}, false],
])('%j is for another post: %s', ([start, another]) => {
  expect(isForAnother(defaultStringifySearch(composerLink(start).search), BOREK)).toBe(another)
})

// In each row typedNotes comes out empty, so the link's "şeker" replaces nothing that the person
// wrote.
test.for<[whose: string, draft: Partial<Draft>]>([
  ['none', { topicBrief: ' ' }],
  ["the last link's", { readQuery: 'brief=peynirli' }],
  ["a card's", { fromCard: { id: '7', name: 'Börek', topicBrief: 'peynirli', cardForm: {} } }],
])('notes that nobody typed make way for those of a link: %s', ([, changes]) => {
  expect(isForAnother('brief=şeker', { ...BOREK, ...changes })).toBe(false)
})

test('a day, an occasion and notes replace nothing else', () => {
  const changes = follow({ occasion: 'Bayram', brief: 'şeker', date: '2026-05-09' })
  expect({ ...BOREK, ...changes }).toEqual({
    ...BOREK,
    occasion: 'Bayram',
    topicBrief: 'şeker',
    scheduledAt: '2026-05-09T10:00',
  })
  // A day that is past resets the plan to now, even though the draft had a later time.
  expect({ ...BOREK, ...follow({ date: '2026-04-09' }) }).toMatchObject({ publishMode: 'now' })
})

test("a parameter goes before the campaign's value, and long texts are cut", () => {
  const query = `${weather({ product: 'Salep', caption: '%20 indirim', angle: 'Kar' })}&product=Boza&brief=${'a'.repeat(600)}`
  expect(draftFromQuery(query, NOW)).toMatchObject({
    productName: 'Boza',
    productNameTouched: true,
    readyCaption: '%20 indirim',
    occasion: 'Kar',
    topicBrief: 'a'.repeat(500),
  })
})

// A tag that has its # gets no second one, and an empty topic leaves no separator in front.
test("a free tool's tags follow what the topic already says", () => {
  expect(topicWithTags('', ['yaz', '#indirim'])).toBe('Etiketler: #yaz #indirim')
  expect(topicWithTags('Keten', ['yaz'])).toBe('Keten · Etiketler: #yaz')
})
