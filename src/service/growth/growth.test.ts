/*
 * Runs the three growth jobs and reword against sandbox data and a fake provider. The small
 * helpers analyse and radar wrap a job run, so that each test reads as input and result. Where a
 * provider matters, providerSays sets its answer just before the call that uses it, so the order
 * of those lines counts.
 */
import { writeFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import type {
  CommentAnalysisResult,
  CompetitorRadarResult,
  InfluencerTemplatesResult,
} from '#planning/growth/growth.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { saveCards } from '#service/products/cards.ts'
import { setFollowers } from '#service/sandbox/audience.ts'
import { SETTINGS_FILE } from '#service/settings-file.ts'
import { providerSays } from '#tests/kit/fake-provider.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { commentAnalysisJob } from './comment-analysis.ts'
import { creatorMessagesJob } from './creator-messages.ts'
import { radarJob } from './radar.ts'
import { reword } from './reword.ts'

const GIFT = { profileHandleOrUrl: 'instagram.com/Ayse.Mutfakta/', offeredGiftProduct: 'seramik kupa' }

const analyse = ({ workspaceId }: Actor) =>
  commentAnalysisJob.run(makeJob(workspaceId, null)) as Promise<CommentAnalysisResult>

function radar({ workspaceId }: Actor, ...handles: string[]) {
  const competitors = handles.map((handle) => ({ handle, pastedCaptionsOrNotes: '' }))
  return radarJob.run(makeJob(workspaceId, competitors)) as Promise<CompetitorRadarResult>
}

test('themes are counted from three messages on, quoted word for word, and answered from the cards', async () => {
  const { shop, write } = makeInbox()
  // Kek is sold out, so the price caption must leave it out although a customer asks for it by
  // name.
  saveCards(shop.workspaceId, [
    { name: 'Simit', priceTl: 20 },
    { name: 'Kek', priceTl: 90, stockCount: 0 },
  ])
  write('Simidin FİYATI ne?')
  // "var mı" follows "kargo" here, so the message must count for delivery and not for stock as
  // well.
  write('Şehir dışına kargo var mı?')
  expect(await analyse(shop)).toMatchObject({
    hasEnoughComments: false,
    totalCommentsAnalyzed: 2,
    themes: [],
  })

  // The third message reaches the minimum, so themes appear from here on.
  write('kek kaç para')
  // It holds a word of praise but is a complaint: it adds to the total and to no theme.
  write('Harika, ekmek yine bayat!')
  const { themes, objections, topPostSuggestions } = await analyse(shop)
  // Quotes are sorted because their order is not under test.
  expect(themes.map(({ theme, sampleQuotes }) => [theme, sampleQuotes.toSorted()])).toEqual([
    ['Fiyat', ['Simidin FİYATI ne?', 'kek kaç para']],
    ['Kargo ve teslimat', ['Şehir dışına kargo var mı?']],
  ])
  // Two of four messages ask about the price and one about delivery.
  expect(objections.map(({ frequencyPct }) => frequencyPct)).toEqual([50, 25])
  expect(topPostSuggestions[0]?.caption).toContain(' Simit 20 TL. ')
})

test('the radar reads an account once, however it is typed, and names those it cannot read', async () => {
  const { shop } = makeInbox()
  const { shop: rival, handle, publish } = makeInbox()
  setFollowers(rival.workspaceId, { platform: 'instagram', handle }, 1200, Date.now())
  // With the next post this gives a mean of 20 likes. The better liked post supplies the first
  // hook, and #çiçek, used twice, comes before #gül.
  publish({ text: 'Güller geldi. Bekleriz #çiçek #gül', figures: { likes: 10 } })
  publish({ text: 'Bunu kimse bilmiyor\n#çiçek', figures: { likes: 30 } })
  // A story must show up neither in the post count nor among the hooks.
  publish({ text: 'Hikâye', isStory: true })

  // The first two spellings are one account, so there is one row of metrics. The shop itself has
  // no posts, which leaves its averages null; of the comparisons only the post count, 0 against 2,
  // remains.
  expect(
    await radar(shop, `@${handle.toUpperCase()}`, `https://www.instagram.com/${handle}/?a=1`, '@yok'),
  ).toEqual({
    metrics: [{ handle, biography: '', followersCount: 1200, mediaCount: 2, avgLikes: 20, avgComments: 0 }],
    topHooks: ['Bunu kimse bilmiyor', 'Güller geldi.'],
    trendingThemes: ['#çiçek', '#gül'],
    counterStrategy: '',
    suggestedActionItems: [expect.stringContaining(`Gönderi: sende 0, @${handle} hesabında 2.`)],
    unavailable: ['yok'],
  })
  await expect(radar(makeActor(), handle)).rejects.toThrow('Instagram işletme hesabını bağla')

  // It is advice to the owner, and no promise to a customer.
  const advice = 'Hafta sonu küçük bir kampanya yap, ücretsiz kargoyu öne çıkar.'
  await providerSays({ text: advice })
  expect((await radar(shop, handle)).counterStrategy).toBe(advice)
  // 4.800 is not among the figures the provider was told, so the whole answer is dropped.
  await providerSays({ text: 'Onların 4.800 takipçisi var.' })
  expect((await radar(shop, handle)).counterStrategy).toBe('')
})

test('each of the three messages to a creator uses what was typed', async () => {
  const job = makeJob(makeActor().workspaceId, { ...GIFT, influencerNiche: 'kahve' })
  const { templates } = (await creatorMessagesJob.run(job)) as InfluencerTemplatesResult
  // No two of the messages may be the same text.
  expect(new Set(templates.map(({ messageText }) => messageText)).size).toBe(3)
  for (const { messageText } of templates)
    for (const typed of [/@ayse\.mutfakta\b/, /seramik kupa/i, /kahve/i]) expect(messageText).toMatch(typed)
})

// The original pairs "simit" with 20. A new price, a price moved behind "kek" and a missing price
// each break that pair; the last row keeps it but adds a promise of free delivery. Only the first
// changes nothing but style.
test.each([
  ['Çıtır simit 20 TL!', true],
  ['Simit 15 TL.', false],
  ['Simit ve kek 20 TL.', false],
  ['Simit çok uygun.', false],
  ['Simit 20 TL, kargo ÜCRETSİZ.', false],
])('a provider’s “%s” is taken: %s', async (written, isTaken) => {
  await providerSays({ texts: [written] })
  expect(await reword(makeActor().workspaceId, 'captions', ['Simit 20 TL.'])).toEqual([
    isTaken ? written : 'Simit 20 TL.',
  ])
})

test('a switch that is off refuses its job', () => {
  writeFileSync(SETTINGS_FILE, '{ "feature_competitor_radar": false, "feature_influencer_outreach": false }')
  // The refusal is thrown by startFor itself and not by a promise, hence the plain toThrow.
  expect(() => radarJob.startFor(makeActor(), [])).toThrow('kapalı')
  expect(() => creatorMessagesJob.startFor(makeActor(), GIFT)).toThrow('kapalı')
})
