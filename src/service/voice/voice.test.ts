/*
 * Checks which source decides how a text sounds, and what follows from that choice in drafts,
 * learned captions and requests to providers. The tests go through the services themselves, each
 * with a new shop of its own, so that no brand, sample or key of one reaches another. Only the
 * network, the environment and the console's warnings are replaced. Most steps build on the one
 * before within a test: a caption or a failure made earlier is what the next one is compared with.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest'
import type { Actor } from '#service/accounts/actor.ts'
import { updateProfileSettings, updateShopSettings } from '#service/business/shop-profile.ts'
import { startJobs, stopJobs } from '#service/jobs/runner.ts'
import { listNotifications, markRead } from '#service/notifications/notify.ts'
import { addDraft } from '#service/posts/drafts.ts'
import { regenerateCaption, savePostText } from '#service/posts/edit-post.ts'
import { postJob } from '#service/posts/make-post.ts'
import { updatePost } from '#service/posts/posts.ts'
import { followUpJob } from '#service/publishing/deliver.ts'
import { publishPostNow } from '#service/publishing/publish.ts'
import { readOwnKeys, removeOwnKey, saveOwnKey } from '#service/writer/own-keys.ts'
import { suggestTitle } from '#service/writer/read-photo.ts'
import { recordsOf } from '#tests/kit/handed-data.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeDraft } from '#tests/kit/make-draft.ts'
import { link } from '#tests/kit/make-shop.ts'
import { changeBrand, createBrand, deleteBrand, listBrands, setActiveBrand } from './brands.ts'
import { readCaptionVoice, saveSample, setLearning } from './samples.ts'
import { voiceOf } from './shop-voice.ts'

const EMOJI = /\p{Extended_Pictographic}/u
const SAMPLE = 'Poğaça 15 TL, sıcakken gel.'

function chooseBrand({ workspaceId }: Actor, tone: string): string {
  createBrand(workspaceId, { name: 'Nermin Usta', tone })
  // The id is read back from the list, where a new brand is expected to come last.
  const { id } = listBrands(workspaceId).profiles.at(-1)!
  setActiveBrand(workspaceId, id)
  return id
}

beforeAll(() => startJobs([postJob, followUpJob]))
afterAll(stopJobs)
// Without this, a played provider or the service key of one test would still answer in the next.
afterEach(() => {
  vi.unstubAllGlobals()
  vi.unstubAllEnvs()
})

// Each row holds a brand's tone, the samples and the voice expected. The third tone names all
// three parts, so the short sample with its emoji decides nothing. The fourth names no length:
// that comes from the sample, whose 27 characters are within the 120 of "kisa". Its "resmi değil"
// must not be read as a wish for the formal tone.
test.each([
  ['', [], { tone: 'eglenceli', length: undefined, usesEmoji: undefined }],
  ['', [SAMPLE], { tone: 'eglenceli', length: 'kisa', usesEmoji: false }],
  [
    'RESMİ, uzun; emoji kullanma',
    ['Simit 🥯 çıktı'],
    { tone: 'profesyonel', length: 'uzun', usesEmoji: false },
  ],
  ['resmi değil, samimi, bol emoji', [SAMPLE], { tone: 'samimi', length: 'kisa', usesEmoji: true }],
])('the tone "%s" goes before the samples %j, and these before the first answers', (tone, samples, voice) => {
  const shop = makeActor()
  updateShopSettings(shop.workspaceId, { tone: 'eglenceli' })
  chooseBrand(shop, tone)
  for (const body of samples) saveSample(shop.workspaceId, { id: '', body })
  expect(voiceOf(shop.workspaceId)).toMatchObject(voice)
})

// Notes go before the brand, a template before notes, and a style chosen for the text before all.
// The length stays "uzun" in each row, since the parts are looked up one by one and only the brand
// names a length. As soon as something asked names a tone, the brand's words are left out, or they
// would contradict it.
test.each([
  [{}, 'profesyonel', `the brand's own, "resmi, uzun"`],
  [{ notes: 'peynirli, samimi bir dille yaz' }, 'samimi', undefined],
  [{ notes: 'samimi bir dille yaz', schemaId: 'satis' }, 'satis', undefined],
  [{ schemaId: 'satis', style: { tone: 'eglenceli' } }, 'eglenceli', undefined],
] as const)('a text for which %j was asked sounds %s, whoever writes it', (asked, tone, toneInWords) => {
  const shop = makeActor()
  chooseBrand(shop, 'resmi, uzun')
  expect(voiceOf(shop.workspaceId, asked)).toMatchObject({ tone, toneInWords, length: 'uzun' })
})

test('the own writer follows a sample’s manner and not its facts, and signs with the active brand', async () => {
  const shop = makeActor()
  updateProfileSettings(shop, { businessName: 'Taş Fırın' })
  updateShopSettings(shop.workspaceId, { sector: 'food' })
  const plain = (await makeDraft(shop)).caption
  // Without samples the caption has an emoji, which makes its absence below the sample's doing.
  expect(plain).toMatch(EMOJI)

  saveSample(shop.workspaceId, { id: '', body: SAMPLE })
  const sampled = (await makeDraft(shop)).caption
  expect(sampled.length).toBeLessThan(plain.length)
  expect(sampled).not.toMatch(EMOJI)
  expect(sampled).not.toMatch(/poğaça|15/i)

  // This tone names a length and nothing else, so whether emoji are used is still up to the
  // sample.
  const brandId = chooseBrand(shop, 'uzun')
  expect((await makeDraft(shop)).caption).toContain('Nermin Usta')
  updateProfileSettings(shop, { fixedSchemaId: 'kisa' })
  // The template's "kisa" overrules the brand's "uzun", which leaves the same style as before the
  // brand existed. Comparing whole captions works only while the own writer gives the same text
  // for the same input.
  expect((await makeDraft(shop)).caption, 'the writing template goes first').toBe(sampled)
  deleteBrand(shop.workspaceId, brandId)
  expect(listBrands(shop.workspaceId).active).toEqual({ id: 'default' })
})

test('brands of one name are told apart by their tones, and a post stays with the one that it was made for', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  // The shop now has the name that chooseBrand gives, so the default brand and the new one differ
  // by tone alone. Taking that tone away again is refused just as creating a brand without one is.
  updateProfileSettings(shop, { businessName: 'Nermin Usta' })
  expect(() => createBrand(workspaceId, { name: 'Nermin Usta', tone: '' })).toThrow('farklı bir ton')
  const id = chooseBrand(shop, 'uzun')
  expect(() => changeBrand(workspaceId, { id, tone: '' })).toThrow('farklı bir ton')

  // The new name shows in a caption which brand wrote it. The default is active by the time of the
  // rewrite, so the name can only come from the brand kept with the post.
  changeBrand(workspaceId, { id, name: 'Moda Kafe' })
  const post = await makeDraft(shop, { brandId: id })
  setActiveBrand(workspaceId, 'default')
  expect((await regenerateCaption(shop, post.id)).caption).toContain('Moda Kafe')
})

test('the last three captions that a person changed and published are learned, while that is on', async () => {
  const shop = makeActor()
  link(shop, 'instagram')
  // Publishes one post, with the writer's caption unless another is given, and returns what has
  // been learned by then.
  async function publish(caption?: string) {
    const post = await makeDraft(shop)
    if (caption) savePostText(shop, { ...post, caption })
    await publishPostNow(shop, { id: post.id })
    return readCaptionVoice(shop.workspaceId).samples.map(({ body }) => body)
  }

  expect(await publish('Henüz öğrenme kapalı.')).toEqual([])
  setLearning(shop.workspaceId, true)
  expect(await publish()).toEqual([])
  // Awaited one after another, as the order of publishing decides which caption is dropped. With
  // Thursday's there are four, so Monday's goes, and the rest stay oldest first. Thursday's is
  // kept without its hashtag.
  for (const day of ['Pazartesi', 'Salı', 'Çarşamba']) await publish(`${day} simidi`)
  expect(await publish('Perşembe simidi #simit')).toEqual([
    'Salı simidi',
    'Çarşamba simidi',
    'Perşembe simidi',
  ])
})

test('what the writer has proposed for a plan is nobody’s own words', async () => {
  const shop = makeActor()
  link(shop, 'instagram')
  setLearning(shop.workspaceId, true)
  const post = updatePost(shop.workspaceId, (await makeDraft(shop)).id, { status: 'scheduled' })
  // The proposal is saved by the same call as a person's edit, so that call alone is no proof of a
  // person's words.
  savePostText(shop, { ...post, ...(await regenerateCaption(shop, post.id)) })
  // And is not wanted.
  await regenerateCaption(shop, post.id)
  // What is published is the earlier proposal, though another was asked for since. Comparing with
  // the latest one alone could take it for a person's text.
  await publishPostNow(shop, { id: post.id })
  expect(readCaptionVoice(shop.workspaceId).samples).toEqual([])
})

test('a draft that the service wrote is learned from too, once a person has changed it', async () => {
  const shop = makeActor()
  link(shop, 'instagram')
  setLearning(shop.workspaceId, true)
  const { processedImage: picture } = await makeDraft(shop)
  const post = addDraft(shop, { key: 'week', title: 'Simit', caption: 'Haftanın simidi', picture })
  savePostText(shop, { ...post, caption: SAMPLE })
  await publishPostNow(shop, post)
  expect(readCaptionVoice(shop.workspaceId).samples).toMatchObject([{ body: SAMPLE }])
})

describe('an own key', () => {
  const OWN = { provider: 'gemini', key: 'AIzaSy0123456789abcdefWXYZ' } as const
  // The content is JSON within JSON, as a chat completion carries the model's answer as a string.
  const captions = (text: string) =>
    Response.json({ choices: [{ message: { content: JSON.stringify({ captions: { instagram: text } }) } }] })

  // Returns the live list of calls, so requests made later can be read from it too.
  function playProviders(answer: (url: string) => Response) {
    const calls = vi.fn(async (url: string, _request: RequestInit) => answer(url))
    vi.stubGlobal('fetch', calls)
    return calls.mock.calls
  }

  // A 400 blames the key, a 503 the provider. The third answer has status 200 but is no JSON, so
  // the status alone must not count as a working key.
  test.each([
    ['is refused', () => Response.json({ error: {} }, { status: 400 }), 'kabul etmedi'],
    ['has a provider in trouble', () => Response.json({ error: {} }, { status: 503 }), 'ulaşılamıyor'],
    ['meets a page in the provider’s place', () => new Response('<h1>Wi-Fi</h1>'), 'ulaşılamıyor'],
  ])('that %s is not kept', async (_, answer, sentence) => {
    const shop = makeActor()
    playProviders(answer)
    await expect(saveOwnKey(shop, OWN)).rejects.toThrow(sentence)
    expect(readOwnKeys(shop.workspaceId)).toEqual({ failures: {} })
  })

  test('is tested, never handed out, and tried first for its shop alone', async () => {
    const shop = makeActor()
    // Gives the service a provider of its own, to which a shop without a key, or with a failing
    // one, can fall back.
    vi.stubEnv('GROQ_API_KEY', 'groq-key')
    let isDown = false
    const calls = playProviders((url) => {
      if (url.includes('groq')) return captions('Servisin metni')
      return isDown ? new Response(null, { status: 503 }) : captions('Kendi anahtarın metni')
    })
    await expect(saveOwnKey(makeMember(shop), OWN)).rejects.toThrow('işletme sahibi')
    await saveOwnKey(shop, OWN)
    // The first request is the trial that saving makes, with the key in a header. Afterwards only
    // its first and last four characters can be read.
    expect(calls[0]?.[1].headers).toEqual({ 'x-goog-api-key': OWN.key })
    expect(readOwnKeys(shop.workspaceId)).toEqual({ gemini: 'AIza…WXYZ', failures: {} })
    expect(recordsOf(shop.workspaceId)).not.toHaveProperty('own-ai-key')

    saveSample(shop.workspaceId, { id: '', body: SAMPLE })
    saveSample(shop.workspaceId, { id: '', body: '★★★★★\n“Yine geleceğim.”\n— Ayşe' })
    chooseBrand(shop, 'mahalle ağzıyla')
    expect(await makeDraft(shop)).toMatchObject({ caption: 'Kendi anahtarın metni', aiProvider: 'gemini' })
    // A dot does not match a line break, so brand, tone and sample have to stand in this order on
    // one line of the body.
    expect(calls.at(-1)?.[1].body).toMatch(/Nermin Usta.*mahalle ağzıyla.*sıcakken gel/)
    expect(calls.at(-1)?.[1].body, 'a customer’s words').not.toContain('Ayşe')
    expect((await makeDraft(makeActor())).aiProvider).toBe('groq')
    isDown = true
    expect((await makeDraft(shop)).aiProvider).toBe('groq')
  })

  test('that stops working is told once, until it works, is replaced or removed', async () => {
    const shop = makeActor()
    vi.spyOn(console, 'warn').mockReturnValue()
    let answer = () => Response.json({})
    // Looks up the answer at each call, so giving the variable another function changes what the
    // provider says next.
    playProviders(() => answer())
    await saveOwnKey(shop, OWN)
    const refuse = (status: number, message: string) => () =>
      Response.json([{ error: { message } }], { status })
    const bell = () => listNotifications(shop).items.map(({ title }) => title)
    const failure = () => readOwnKeys(shop.workspaceId).failures.gemini?.kind
    // Gives the kind of failure and then the titles of all notifications. A list of one undefined
    // thus means that nothing failed and nothing was told.
    async function write(next: typeof answer) {
      answer = next
      await makeDraft(shop)
      return [failure(), ...bell()]
    }

    expect(await write(refuse(503, 'The model is overloaded'))).toEqual([undefined])
    // This 429 passes by itself and is not told, while the one about depleted credits below is.
    // Only the message tells them apart.
    expect(await write(refuse(429, 'You exceeded your current quota, check your plan and billing'))).toEqual([
      undefined,
    ])
    const refused = ['key', 'Gemini anahtarın kabul edilmiyor']
    expect(await write(refuse(400, 'API key not valid. Please pass a valid API key.'))).toEqual(refused)
    markRead(shop.userId, [])
    // The notification has been read by now, and a second refusal of the same kind must not add
    // another: there is still one title.
    expect(await write(refuse(400, 'API key expired. Please renew the API key.'))).toEqual(refused)
    expect(await write(() => captions('Kendi anahtarın metni'))).toEqual([undefined])

    const empty = ['credit', 'Gemini anahtarının kredisi bitti']
    expect(await write(refuse(429, 'Your prepayment credits are depleted.'))).toEqual(empty)
    // Saving tries the key again, so the provider has to accept it here. That clears the failure
    // and its notification.
    answer = () => Response.json({})
    await saveOwnKey(shop, OWN)
    expect([failure(), ...bell()]).toEqual([undefined])
    expect(await write(refuse(402, 'Payment required'))).toEqual(empty)
    // Another kind of failure takes the place of the last one: the title about credits is gone.
    expect(
      await write(refuse(404, 'No endpoints found matching your data policy (Free model publication)')),
    ).toEqual(['account', 'Gemini hesabın ücretsiz modellere izin vermiyor'])
    removeOwnKey(shop, OWN.provider)
    expect([failure(), ...bell()]).toEqual([undefined])
  })

  test('reads photos too', async () => {
    const shop = makeActor()
    // The trial of the key asks for the models and needs no more than an empty object. Other
    // requests get the title.
    playProviders((url) =>
      url.includes('/models')
        ? Response.json({})
        : Response.json({ choices: [{ message: { content: '{"title": "Simit"}' } }] }),
    )
    const photo = 'data:image/jpeg;base64,AAAA'
    expect((await suggestTitle(shop, photo)).title).toBe('')
    await saveOwnKey(shop, OWN)
    expect((await suggestTitle(shop, photo)).title).toBe('Simit')
  })
})
