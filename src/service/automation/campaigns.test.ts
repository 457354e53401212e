/*
 * Checks what the clearance and weather campaigns write, and when they refuse to start. Clearance
 * texts come from running the job directly, with a fake provider where its words matter; the
 * weather text is called as a plain function. The start functions are tried before and after a
 * settings file is written.
 */
import { writeFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { SETTINGS_FILE } from '#service/settings-file.ts'
import { providerSays } from '#tests/kit/fake-provider.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { clearanceJob, startClearance, startWeatherCampaign } from './campaigns.ts'
import { ownWeatherCampaign } from './weather-text.ts'

const BERET = { productTitle: 'yün bere', daysInactive: 65, currentPrice: '350 TL', clearanceDiscount: 35 }
const PLACE = { city: 'Istanbul,TR', productContext: 'sahlep' }

const clearance = (changes = {}) =>
  clearanceJob.run(makeJob(makeActor().workspaceId, { ...BERET, ...changes }))

// 350 × 65 / 100 makes 227,50. In “1.200” the dot parts thousands, so 1200 becomes 780. The last
// two rows hold no plain price, which leaves the percentage alone.
test.each([
  ['350 TL', '350 TL yerine 227,50 TL (%35 indirim).'],
  ['1.200', '1.200 TL yerine 780 TL (%35 indirim).'],
  ['3 tanesi 100', 'Son kalanlarda %35 indirim.'],
  ['', 'Son kalanlarda %35 indirim.'],
])('at the price “%s” the offer reads “%s”', async (currentPrice, offerText) => {
  expect(await clearance({ currentPrice })).toMatchObject({
    offerText,
    caption: expect.stringContaining(offerText),
    hashtags: expect.arrayContaining(['#yünbere']),
  })
})

test('a price in the name is the price, unless another was typed', async () => {
  const productTitle = 'yün bere 350 TL'
  // The whole results are compared, so the price must be gone from the title, the caption and the
  // tags, not just be read correctly.
  expect(await clearance({ productTitle, currentPrice: '' })).toEqual(await clearance())
  expect(JSON.stringify(await clearance({ productTitle, currentPrice: '300' }))).not.toContain('350')
})

// The own caption holds 227,50 but not 199, so the second wording brings in a figure of its own
// and is set aside.
test.each([
  ['Yün bere şimdi 227,50 TL.', true],
  ['Yün bere şimdi 199 TL.', false],
])('a provider’s “%s” is taken: %s', async (caption, isTaken) => {
  // Without hashtags from the provider the job keeps its own, and only the caption is on trial.
  await providerSays({ caption, hashtags: [] })
  expect(JSON.stringify(await clearance()).includes(caption)).toBe(isTaken)
})

test('nothing starts with an impossible discount, without weather, or while its switch is off', () => {
  const shop = makeActor()
  expect(() => startClearance(shop, { ...BERET, clearanceDiscount: 100 })).toThrow('1 ile 99')
  // No weather has been set at this point, so nothing starts.
  expect(startWeatherCampaign(shop, PLACE).weatherStatus).toBe('pending_setup')

  // Must follow the two checks above: with this file the clearance switch is off, and the discount
  // would no longer be what stops the start. The weather switch is not mentioned, and its campaign
  // starts all the same.
  writeFileSync(
    SETTINGS_FILE,
    '{ "weather": { "temp": 4, "description": "karlı" }, "feature_dead_stock": false }',
  )
  expect(() => startClearance(shop, BERET)).toThrow('kapalı')
  expect(startWeatherCampaign(shop, PLACE).jobId).not.toBe('')
})

// The second row is as cold as the first, so rain in the description has to outweigh the
// temperature, capital letter included.
test.each([
  [4, 'karlı', '#soğukhava'],
  [4, 'Sağanak yağışlı', '#yağmurlugün'],
  [31, 'güneşli', '#sıcakhava'],
])('%i°C and “%s” make a post for %s', (temp, description, tag) => {
  const { caption, hashtags } = ownWeatherCampaign(PLACE, { temp, description }, 'tr')
  // The city stands without the country code that PLACE carries.
  expect(caption).toContain(`Istanbul bugün ${temp}°C, ${description}.`)
  expect(hashtags).toEqual(['#istanbul', tag, '#sahlep'])
})
