/*
 * Checks both modes of writeForX, writing on a topic and shortening a text, through its public
 * answer alone. The last test puts canned provider answers in place with providerSays; the ones
 * before it set none and so rest on the shop's own writer and on cutting. Successful requests
 * mostly go through one helper, which also holds the texts to X's length.
 */
import { expect, test } from 'vitest'
import type { XWriteRequest } from '#composer/x/x-post.ts'
import { xWeightedLength } from '#platforms/rules/x-length.ts'
import { providerSays } from '#tests/kit/fake-provider.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { link } from '#tests/kit/make-shop.ts'
import { publishOnX } from './publish-on-x.ts'
import { writeForX } from './write-for-x.ts'

/**
 * Fills in an empty request around the fields a test cares about and throws on a refusal, so a
 * test that expects a refusal has to call writeForX itself. The 280 is checked here for every text
 * that passes through.
 */
async function written(request: Partial<XWriteRequest>) {
  const answer = await writeForX(makeActor(), { mode: 'write', text: '', topic: '', style: '', ...request })
  if (!answer.ok) throw new Error(answer.message)
  expect(xWeightedLength(answer.text)).toBeLessThanOrEqual(280)
  return answer
}

test('the text takes the commonest tag of the posts on X that mention the topic', async () => {
  // The posts belong to another actor than the one who asks, since written() makes its own.
  const neighbour = makeActor()
  link(neighbour, 'x')
  // #takı stands in three posts and #tatlı in two, so a plain count would pick #takı. "Zincir"
  // holds "incir" only inside the word and must not match, which leaves the first two posts, whose
  // tags differ in capitals and count as one.
  const texts = [
    'İncir tatlısı #kışlık #tatlı',
    'Taze incirler #Tatlı',
    'Zincir #takı',
    'Kolye #takı',
    'Küpe #takı',
  ]
  for (const text of texts) await publishOnX(neighbour, { text, images: [] })

  const { text, notice } = await written({ topic: 'incir', style: 'komik' })
  expect(text).toMatch(/İncir.* #tatlı$/is)
  expect(notice).toBeUndefined()
})

test('without a key it writes of products alone', async () => {
  const ask = (topic: string) => writeForX(makeActor(), { mode: 'write', text: '', topic, style: 'komik' })
  expect(await ask('yapay zeka')).toEqual({ ok: false, message: expect.stringContaining('anahtarı gerekir') })
  expect(await ask('poğaça')).toMatchObject({ ok: true })
})

// Neither the topic nor the unknown style finds anything in the last request, so its notice joins
// two sentences and is matched by a part.
test('it says so when there is no tag, or the style is unknown', async () => {
  const formal = await written({ topic: 'poğaça', style: 'resmi' })
  expect(formal.notice).toBe("X'te bu konuda etiket bulunamadı.")
  expect(formal.text).not.toContain('#')
  expect((await written({ topic: 'poğaça', style: 'komik' })).text).not.toBe(formal.text)
  expect((await written({ topic: 'poğaça', style: 'korsan gibi' })).notice).toContain('yazım dili tanınmadı')
})

/**
 * 42 characters nine times make 378, so the filler alone is over the limit of 280.
 */
const FILLER = 'Her sabah taş fırında özenle pişiriyoruz. '.repeat(9)

// The third item of a case is wording that must outlive the cut. In the first case the filler goes
// and the sentence with the amount stays whole; in the other two one sentence of over 400
// characters is too long to keep, so its beginning stays and the lost amount and link are put
// after it.
test.for([
  [
    'at the end',
    `Simit çıktı. ${FILLER}Tanesi 15 TL. Sipariş: https://tasfirin.example/simit #simit`,
    'Tanesi 15 TL.',
  ],
  [
    'in one long sentence',
    `Simit ${'çok ama '.repeat(50)}güzel, 15 TL, https://tasfirin.example/simit`,
    'Simit çok',
  ],
  [
    'after a long sentence',
    `Simit ${'çok ama '.repeat(50)}güzel. 15 TL: https://tasfirin.example/simit`,
    'Simit çok',
  ],
])('shortening keeps an amount and a link %s', async ([, text, words]) => {
  const shortened = (await written({ mode: 'shorten', text })).text
  for (const kept of ['15 TL', 'https://tasfirin.example/simit', words]) expect(shortened).toContain(kept)
  expect(shortened).toMatch(/^Simit/)
})

test('a text that fits comes back as it is', async () => {
  expect(await written({ mode: 'shorten', text: 'Simit çıktı.' })).toMatchObject({
    text: 'Simit çıktı.',
    notice: 'Metin zaten sığıyor.',
  })
})

// The made-up closing tag is dropped, and no unknown-style notice appears because a provider wrote
// the text.
test('a provider writes in any style, but may neither invent an amount nor shorten one away', async () => {
  await providerSays({ text: 'Hey tayfa, simit göründü! #uydurma' })
  expect(await written({ topic: 'simit', style: 'korsan gibi' })).toMatchObject({
    text: 'Hey tayfa, simit göründü!',
    notice: "X'te bu konuda etiket bulunamadı.",
  })
  // Nobody told the writer of 5 TL, so this answer is refused and the own writer's text comes back
  // instead.
  await providerSays({ text: 'Simit 5 TL.' })
  expect((await written({ topic: 'simit', style: 'komik' })).text).not.toContain('TL')

  // The source holds no amount or link here, so the shorter wording is accepted as it stands.
  await providerSays({ text: 'Simit çıktı.' })
  expect((await written({ mode: 'shorten', text: 'Sıcacık simit fırından çıktı.' })).text).toBe(
    'Simit çıktı.',
  )
  expect((await written({ mode: 'shorten', text: 'Sıcacık simit çıktı, 15 TL.' })).text).toContain('15 TL')
})
