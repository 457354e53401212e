import { expect, test } from 'vitest'
import { draftFromQuery, topicWithTags } from './address.ts'

/** 09:20 in Turkey. */
const NOW = Date.parse('2026-05-01T06:20:00Z')
const weather = (campaign: unknown) =>
  `fromCampaign=weather&payload=${encodeURIComponent(encodeURIComponent(JSON.stringify(campaign)))}`

test.for([
  [
    'a day is 10:00 in Turkey',
    'date=2026-05-01',
    NOW,
    { publishMode: 'later', scheduledAt: '2026-05-01T10:00' },
  ],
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
  expect(draftFromQuery(query, now)).toEqual(changes)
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

test("a free tool's tags follow what the topic already says", () => {
  expect(topicWithTags('', ['yaz', '#indirim'])).toBe('Etiketler: #yaz #indirim')
  expect(topicWithTags('Keten', ['yaz'])).toBe('Keten · Etiketler: #yaz')
})
