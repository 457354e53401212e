/*
 * Drives the assistant through its threads: a test makes a shop with known records, says something
 * and looks at the last turn. Without a provider, the answers come from the records or say that a
 * key is needed; after providerSays, the tests can also look at what was sent out. Others cover
 * who can read a conversation, how long it is kept, and the owner's command for ads.
 */
import { writeFileSync } from 'node:fs'
import { expect, onTestFinished, test, vi } from 'vitest'
import { DAY_MS, turkeyDay } from '#locale/dates.ts'
import { type AssistantMessage, SHOP_ASSISTANT_PROMPTS } from '#planning/chat/chat.ts'
import { buildIdeaPrompt, IDEA_TYPES } from '#planning/chat/idea-prompt.ts'
import { upcomingSpecialDays } from '#planning/special-days/special-day.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { addOrder } from '#service/orders/orders.ts'
import { saveCards } from '#service/products/cards.ts'
import { readSettingsFile, SETTINGS_FILE } from '#service/settings-file.ts'
import { providerSays } from '#tests/kit/fake-provider.ts'
import { recordsOf } from '#tests/kit/handed-data.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { askedDay } from './asked-day.ts'
import { clearThread, loadThread, openThread, sendMessage } from './threads.ts'

const PHOTO = 'data:image/jpeg;base64,/9j/4AAQ'
/**
 * The Turkish wording fits the English questions as well, because say uses the locale tr unless
 * told otherwise.
 */
const NEEDS_KEY = 'Bunun için bir yapay zekâ anahtarı gerekir.'

/**
 * Each product serves a check: 40 is plenty, 2 is low and 0 is sold out, and the third name is a
 * Markdown link that must not work as one in an answer. The customer's name in the order title
 * must not reach a provider.
 */
function makeBakery(): Actor {
  const shop = makeActor()
  saveCards(shop.workspaceId, [
    { name: 'Simit', stockCount: 40 },
    { name: 'Limonlu kek', stockCount: 2 },
    { name: '[Baklava](https://evil.example)', stockCount: 0 },
  ])
  const order = { title: 'Ayşe Yılmaz, 2 kek', qty: 2, amountTl: 300, source: 'manual' } as const
  addOrder(shop, order)
  // Eight days old, so the week counts one order and the total two.
  addOrder(shop, order, new Date(Date.now() - 8 * DAY_MS))
  return shop
}

/**
 * The fixed threadId puts all that one actor says into the same conversation unless a test passes
 * another. The last turn is the assistant's answer.
 */
async function say(actor: Actor, message: string, more: Partial<AssistantMessage> = {}): Promise<string> {
  const usual = { modes: [], imageData: '', locale: 'tr' as const, desk: 'pelora' as const, threadId: 'one' }
  return (await sendMessage(actor, { ...usual, message, ...more })).turns.at(-1)!.text
}

test.each([
  ['tr', ['): 2 adet kaldı', 'Yeni: 2', '(/otomasyon)']],
  ['en', ['): 2 left', 'New: 2', '(/otomasyon)']],
] as const)('the shop desk’s cards are answered from the records in %s', async (locale, expected) => {
  const shop = makeBakery()
  // Promise.all keeps the order of the prompts, so answer 0 is about stock, 1 about orders and 2
  // about automation.
  const answers = await Promise.all(SHOP_ASSISTANT_PROMPTS[locale].map(({ q }) => say(shop, q, { locale })))
  expect(answers).toEqual(expected.map((words) => expect.stringContaining(words)))
  expect(answers[0]).toMatch(/^- \[Limonlu kek\]\(\/urunler\?kart=[\w-]+\):/m)
  // Simit is well stocked and has no place in this list, and the third product's name must not
  // turn into a link to its own address.
  expect(answers[0]).not.toMatch(/Simit|\]\(https/)
  expect(answers[2]).not.toContain('Limonlu')
})

test('no idea is about a funeral wreath while the shop has anything else', async () => {
  const florist = makeActor()
  // The wreath comes first, so an answer that simply took the first product would fail.
  saveCards(florist.workspaceId, [{ name: 'Cenaze çelengi' }, { name: 'Lale buketi' }])
  expect(await say(florist, 'Ürünlerimden üç paylaşım fikri ver.')).not.toContain('çelengi')
  expect(await say(florist, 'Cenaze çelengi için fikir ver')).toContain('çelengi')
})

// The dot does not match a line break, so a pattern with three numbered parts also fixes the
// number of lines. Hıdırellez is not among the known days and gets general ideas. The rows with
// NEEDS_KEY ask for a change, or for advice that no record holds.
test.each([
  ['Ürünlerimden üç paylaşım fikri ver.', /^1\. .+\n2\. .+\n3\. .+$/],
  ['Give me three post ideas from my products.', /Simit|Limonlu kek/],
  ['sevgililer gününde ne paylaşayım', /^1\. \*\*Sevgililer Günü \(14 Şubat\)/],
  ['Ramazan için fikir ver', /^1\. \*\*Ramazan başl.+\n2\. \*\*Ramazan başl.+\n3\. \*\*Ramazan başl.+$/],
  ['10 Kasım’da ne paylaşayım', /^1\. \*\*10 Kasım .+satış yapma.+$/],
  ['what to post on November 10', /^1\. \*\*10 Kasım .+$/],
  ['Hıdırellez için fikir ver', /^1\. \*\*Perde arkası/],
  ['Kendi saatlerime göre ne zaman paylaşayım?', /19:00, 12:00, 21:00/],
  ['When should I post, using my own hours?', /19:00/],
  ['STOKTA NE AZALDI', /Limonlu kek/],
  ['Stokta ne az kaldı?', /Limonlu kek/],
  ['Neler tükendi?', /Limonlu kek/],
  ['Bu hafta kaç sipariş aldım?', /Son 7 günde \*\*1\*\* sipariş aldın\. Toplam 2 /],
  ['How many orders did I get this week?', /Son 7 günde \*\*1/],
  ['Sipariş kutusunu nasıl süslerim?', NEEDS_KEY],
  ['Siparişlerimi iptal eder misin?', NEEDS_KEY],
  ['Otomasyonu kapat', NEEDS_KEY],
  ['Delete my orders', NEEDS_KEY],
])('“%s” is answered with %s', async (message, answer) => {
  expect(await say(makeBakery(), message)).toMatch(answer)
})

test('every special day is found by its names', () => {
  const { workspaceId } = makeActor()
  for (const { key, tr, en } of upcomingSpecialDays(turkeyDay(Date.now()), 364))
    for (const asked of [`${tr} için fikir ver`, `ideas for ${en.replace("'", '')}`])
      expect([asked, askedDay(workspaceId, asked)?.key]).toEqual([asked, key])
})

test('a chip that was left on does not pass for understanding, nor is a photo said to be seen', async () => {
  const shop = makeBakery()
  // [^] matches line breaks as well: the answer first says that it needs a key and then still goes
  // on to ideas.
  expect(await say(shop, 'İkincisini açar mısın?', { modes: ['idea'] })).toMatch(/^Bunun için[^]+\n1\. /)
  const answer = await say(shop, 'Üç paylaşım fikri ver', { modes: ['idea', 'vision'], imageData: PHOTO })
  expect(answer).toContain(NEEDS_KEY)
  expect(answer).not.toContain('1. ')
})

test.each(IDEA_TYPES)(
  'the generator gets five different ideas of the type $id, by its note',
  async ({ id: type }) => {
    for (const mode of ['scratch', 'free'] as const) {
      const wish = {
        mode,
        type,
        text: 'simit için kış kampanyası',
        business: 'Taş Fırın',
        sector: '',
        en: false,
      }
      const ideas = (await say(makeBakery(), buildIdeaPrompt(wish), { modes: ['idea'] })).split('\n')
      // slice(3) takes off the “1. ” in front; otherwise the numbers alone would make equal ideas
      // look different.
      expect(new Set(ideas.map((idea) => idea.slice(3))).size).toBe(5)
      expect(ideas[0]).toContain('“Simit için kış kampanyası.”')
      expect(ideas.join()).not.toContain('Limonlu')
    }
  },
)

test('a conversation is its writer’s alone, is listed from its first message, and is gone when cleared', async () => {
  const shop = makeBakery()
  const member = makeMember(shop)
  const { threadId, history } = openThread(shop)
  expect(history).toEqual([])
  await say(shop, 'Merhaba', { threadId })
  // A refused message leaves no turn behind: the thread still holds two below, the greeting and
  // its answer.
  await expect(say(shop, 'Oku', { threadId, modes: ['vision'] })).rejects.toThrow('fotoğraf ekle')

  expect(() => loadThread(member, threadId)).toThrow('bulunamadı')
  // The same threadId under another user is another conversation, so clearing it leaves the shop's
  // own alone.
  await say(member, 'Ben de', { threadId })
  clearThread(member, threadId)
  expect(loadThread(shop, threadId)).toMatchObject({ turns: { length: 2 }, history: [{ title: 'Merhaba' }] })

  clearThread(shop, threadId)
  expect(openThread(shop).history).toEqual([])
})

test('a conversation that the history no longer lists is kept for a month', async () => {
  const shop = makeActor()
  // Only Date is faked, so promises and real timers go on working while the clock is moved.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-03-01T09:00:00Z') })
  onTestFinished(() => void vi.useRealTimers())
  // Makes 21 conversations, a second apart so that their order is certain. The oldest, “0”, drops
  // off the list.
  for (let count = 0; count <= 20; count++) {
    await say(shop, 'Merhaba', { threadId: `${count}` })
    vi.advanceTimersByTime(1000)
  }
  expect(openThread(shop).history.map(({ id }) => id)).not.toContain('0')
  expect(loadThread(shop, '0').turns).toHaveLength(2)

  vi.advanceTimersByTime(31 * DAY_MS)
  // Goes on in “20”, since a new conversation could push “1” off the list.
  await say(shop, 'Yine ben', { threadId: '20' })
  expect(() => loadThread(shop, '0')).toThrow('bulunamadı')
  // “1” is only a second younger than “0” and also past the month, so age alone does not remove a
  // conversation.
  expect(loadThread(shop, '1').turns).toHaveLength(2)
})

test('a provider gets facts, talk and photo but no customer, and the photo is not kept', async () => {
  const shop = makeBakery()
  // Said before the provider is set up, so it can reach the prompt only as earlier talk.
  await say(shop, 'İlk sorum')
  const requests = await providerSays({ text: 'Güzel bir kek.' })
  expect(await say(shop, 'Bu ne?', { modes: ['vision'], imageData: PHOTO })).toBe('Güzel bir kek.')

  const [prompt] = requests
  expect(prompt).toMatch(/Limonlu kek[^]+İlk sorum[^]+Bu ne\?/)
  expect(prompt).not.toContain('Ayşe')
  expect(prompt).toContain(PHOTO)
  expect(JSON.stringify(recordsOf(shop.userId))).not.toContain(PHOTO)
})

test('a provider knows how many products there are, and any that is asked about', async () => {
  const shop = makeActor()
  // The cups cost from 7000 to 7059, so 4321 in the prompt can only come from the cloth.
  const cups = Array.from({ length: 60 }, (_, count) => ({ name: `Kupa ${count}`, priceTl: 7000 + count }))
  saveCards(shop.workspaceId, [...cups, { name: 'Nakışlı örtü', priceTl: 4321 }])
  const requests = await providerSays({ text: 'Bakıyorum.' })
  await say(shop, 'Nakışlı örtü kaç TL?')
  expect(requests[0]).toMatch(/productCount[^a-z]+61/)
  expect(requests[0]).toContain('4321')

  await say(shop, 'Ayşe Hanım, 0532 123 45 67, Gül sok. no 5 Çankaya, örtüyü soruyor. Ne yazayım?')
  expect(requests[1]).toContain('örtüyü soruyor. Ne yazayım?')
  // The name, the phone number and the street are taken out, while the question itself goes
  // through.
  expect(requests[1]).not.toMatch(/Ayşe|532|Gül/)
})

test('when no provider answers, the records still do, and nobody is sent for a key that they have', async () => {
  await providerSays('<html>Bad Gateway</html>')
  expect(await say(makeBakery(), 'Stokta ne azaldı?')).toContain('Limonlu kek')
  expect(await say(makeBakery(), 'Ekmeğim neden kabarmıyor?')).toMatch(/^Yapay zekâ şu an yanıt vermedi/)
})

test('only the service’s owner turns the ads off, and only by the command itself', async () => {
  const owner = makeActor({ staffRole: 'owner' })
  // An unrelated setting, to show that the command leaves the rest of the file as it was.
  writeFileSync(SETTINGS_FILE, '{ "supportWidget": true }')
  // The provider repeats the command, so the check below also proves that its answer is not
  // carried out.
  await providerSays({ text: 'reklamları kapat' })
  await say(makeActor(), 'reklamları kapat')
  await say(owner, 'reklamları kapatma')
  expect(readSettingsFile()).toEqual({ supportWidget: true })

  expect(await say(owner, 'REKLAMLARI KAPAT.')).toContain('kapatıldı')
  expect(readSettingsFile()).toEqual({ supportWidget: true, adsEnabled: false })
  await say(owner, 'Turn ads on')
  expect(readSettingsFile().adsEnabled).toBe(true)
})
