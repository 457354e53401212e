/*
 * Checks how a draft and its surroundings become the input of a post. A changed draft is wrapped
 * in an otherwise fixed wish, the code under test turns that into the input, and toMatchObject
 * compares just the fields that a case names. The table covers photos; separate tests cover a post
 * without text, a video and the Story line.
 */
import { expect, test } from 'vitest'
import { EMPTY_DRAFT, type Draft } from '#composer/draft/draft.ts'
import { storyLineOf } from '#composer/draft/frame.ts'
import { brandLayoutOf } from '#composer/layout/brand-layout.ts'
import { DEFAULT_CROP } from '#media/crop.ts'
import { DEFAULT_TEMPLATE_COLORS } from '#media/templates/catalog.ts'
import type { PostGenerationInput } from './generation-input.ts'
import { photoInput, videoInput, type Wish } from './wish.ts'

const PICTURES = {
  originalImage: 'o',
  processedImage: 'p',
  thumbnail: 't',
  visualScore: null,
  visionNotes: '',
}
const MODA = { id: '10001', name: 'Moda' }
const PIER = { id: '10002', name: 'İskele' }
const LATER = { publishMode: 'later', scheduledAt: '2026-05-01T10:00' } as const
/**
 * Nothing but the hashtags is filled in for X. The empty caption and title count as not typed, so
 * this entry alone makes no caption of the person's own.
 */
const TAG_FOR_X = {
  platforms: ['instagram', 'x'],
  customTexts: { x: { caption: '', title: '', hashtags: '#simit' } },
} satisfies Partial<Draft>

/**
 * The spaces around the product name let the cases see that it is trimmed. `changes` come last, so
 * a case can replace any default of the draft, while the business place stays MODA as the
 * fallback.
 */
function wishOf(changes: Partial<Draft>, noText = false): Wish {
  const draft = { ...EMPTY_DRAFT, productName: ' Simit ', topicBrief: 'sıcak', ...changes }
  const layout = brandLayoutOf(draft, undefined, { layoutId: 7, autoColor: true, ...DEFAULT_TEMPLATE_COLORS })
  const profile = { location: '', fixedSchemaId: null }
  return {
    draft,
    noText,
    layout,
    feedLayout: layout,
    profile,
    brandId: 'default',
    businessPlace: MODA,
    crop: DEFAULT_CROP,
    shareDesk: 'pelora',
  }
}

const priced = (text: string) => ({ priceTl: { on: true, text } })
const WITH_CARD = { saveCard: true, cardForm: priced('350') }
/**
 * A card whose notes equal the brief in the case that uses it. The old 300 TL then counts as the
 * card's words and not as a typed price, so the new 350 goes out alone as "350 TL".
 */
const FROM_CARD = { id: '1', name: 'Simit', topicBrief: '300 TL', cardForm: priced('300') }

/**
 * A row holds the title, the changes to the draft and the part of the input to expect. With
 * "Taze." typed and a tag for X, the tag already stands in the X section of the caption, so
 * platformHashtags must be undefined or it would be sent twice.
 */
const CASES: [string, Partial<Draft>, Partial<PostGenerationInput>][] = [
  [
    'the topic is never sent as the caption',
    {},
    { productName: 'Simit', readyCaption: null, templateLayoutId: 7 },
  ],
  ['what was typed for the card alone is told, too', WITH_CARD, { topicBrief: 'sıcak\n350 TL' }],
  ['but no second price', { ...WITH_CARD, topicBrief: 'ikisi 600 lira' }, { topicBrief: 'ikisi 600 lira' }],
  [
    'nor one for those who are to ask',
    { ...WITH_CARD, topicBrief: 'Fiyat için DM' },
    { topicBrief: 'Fiyat için DM' },
  ],
  [
    'nor the one that the card had',
    { ...WITH_CARD, topicBrief: '300 TL', fromCard: FROM_CARD },
    { topicBrief: '350 TL' },
  ],
  [
    'a tapped tag leaves the writing to the writer',
    TAG_FOR_X,
    { readyCaption: null, platformHashtags: { x: '#simit' } },
  ],
  [
    'with own words it travels in its section',
    { ...TAG_FOR_X, readyCaption: 'Taze.' },
    { readyCaption: 'Instagram\nTaze.\n\nX\nTaze.\n\n#simit', platformHashtags: undefined },
  ],
  [
    'without a channel the draft is for Instagram',
    { platforms: [] },
    { platforms: ['instagram'], igFormat: 'portrait' },
  ],
  [
    'a Story is not shared to the Story again',
    { formatChoice: 'story', alsoStory: true },
    { igFormat: 'story', alsoStory: false },
  ],
  ['without a pick the business place is sent', {}, { locationPick: MODA }],
  ['a picked place goes before it', { locationPick: PIER }, { locationPick: PIER }],
  ['with the place off neither is', { locationPick: PIER, locationOff: true }, { locationPick: null }],
  ['a time that was left again is not sent', { ...LATER, publishMode: 'now' }, { scheduledAt: null }],
  ['a wished time is wall text', LATER, { scheduledAt: '2026-05-01T10:00' }],
]

// test.for hands over the whole row as one argument, hence the destructuring that skips the title.
test.for(CASES)('%s', ([, draft, sent]) => {
  expect(photoInput(wishOf(draft), PICTURES)).toMatchObject(sent)
})

test('a post without text sends none of the typed words', () => {
  expect(photoInput(wishOf({ ...TAG_FOR_X, readyCaption: 'Taze.' }, true), PICTURES)).toMatchObject({
    noText: true,
    readyCaption: null,
    platformHashtags: undefined,
  })
})

// Wall time 10:00 in Turkey is 07:00 UTC, three hours less. A photo keeps the wall text instead,
// as the last row of the table shows.
test('a video sends its cover, and its time as an instant', () => {
  expect(videoInput(wishOf({ ...LATER, mediaKind: 'video', videoAsStory: true }), 'cover')).toMatchObject({
    processedImage: 'cover',
    igFormat: 'story',
    scheduledAt: '2026-05-01T07:00:00.000Z',
  })
})

// A line written for a product is drawn only while the draft still names that product, so "Sim"
// does not match "Simit". One with null belongs to the person and is drawn even over a finished
// design. Both expectations read the same wish, so pictureWords cannot drift from what is drawn.
test.each([
  ['written for Simit', 'Simit', {}, true],
  ['written for Sim', 'Sim', {}, false],
  ['of somebody’s own', null, {}, true],
  ['written for Simit, over a finished design', 'Simit', { isDesign: true }, false],
  ['of somebody’s own, over a finished design', null, { isDesign: true }, true],
])('a Story line %s', (_, storyTextFor, history, drawn) => {
  const storyText = { text: 'Göz atın', x: 0.5, y: 0.5, tone: 'dark' } as const
  const picked = { name: 'simit.png', ...history }
  const wish = wishOf({ formatChoice: 'story', picked, storyText, storyTextFor })
  expect(storyLineOf(wish.draft) !== null).toBe(drawn)
  expect(photoInput(wish, PICTURES).pictureWords).toBe(drawn ? 'Göz atın' : '')
})
