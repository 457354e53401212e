/*
 * Follows automatic replies from a customer's message to the answer under it. A test fills a made
 * inbox, saves rules or cards, runs the open auto-reply jobs and looks at which items were
 * answered, or at the log and the day's count. The order of these steps carries the meaning: what
 * is saved before a message is what it arrives to, and what changes between message and job tests
 * that the job looks again. The clock is set by hand, as the limits and stale prices go by the day
 * in Turkey. Customers are told apart by name.
 */
import { rmSync, writeFileSync } from 'node:fs'
import { afterEach, beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest'
import { takeMetaEvents } from '#service/automation/meta-events.ts'
import { updateBioSettings } from '#service/bio/bio-settings.ts'
import { updateShopSettings } from '#service/business/shop-profile.ts'
import { openJobs } from '#service/jobs/records.ts'
import { saveCards } from '#service/products/cards.ts'
import { SETTINGS_FILE } from '#service/settings-file.ts'
import { entriesOf, filterEntries } from '#shopdesk/inbox/entries.ts'
import { providerSays } from '#tests/kit/fake-provider.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'
import { makeJob } from '#tests/kit/make-job.ts'
import { autoReplyJob, listKeywordRules } from './auto-replies.ts'
import { autoRulesOf, saveAutoRules } from './auto-rules.ts'
import { countUnanswered } from './inbox.ts'
import { markSeen } from './items.ts'
import { deleteKeywordRule, keywordRulesOf, saveKeywordRule } from './keyword-rules.ts'
import { sendInboxReply } from './replies.ts'
import { listInboxItems } from './shown-items.ts'

/**
 * Its one keyword also has to be found in "FİYAT?" and "Fiyatı", whatever the case or ending.
 */
const PRICES = { keywords: 'fiyat', reply: 'Listemiz yolda.', autoSend: true }

/**
 * The shop starts with one rule that sends by itself, so a test that expects silence has to give a
 * reason for it.
 */
function makeAnsweringShop() {
  const inbox = makeInbox()
  const { workspaceId } = inbox.shop
  saveKeywordRule(inbox.shop, PRICES)
  /** The jobs stay open, as after a stop, so each call runs the earlier ones again. */
  async function runJobs() {
    // The jobs run one after another and oldest first, so that a reply to an earlier message is
    // already there when a later one is judged.
    for (const { id } of openJobs.list(workspaceId, { order: 'asc', where: { kind: 'auto-reply' } }))
      await autoReplyJob.run(makeJob(workspaceId, autoReplyJob.openInput(workspaceId, id)!))
  }
  return { ...inbox, workspaceId, runJobs }
}

// The count is that of a Turkish day, so no test may run into midnight by chance.
beforeEach(() => void vi.setSystemTime('2027-02-28T12:00:00+03:00'))
// Without fake timers, setSystemTime replaces the date alone and real waits go on. The real date
// has to come back, or it would stay set after the test.
afterEach(() => vi.useRealTimers())

test('a rule answers a message and a comment once, however often event and job come', async () => {
  const { workspaceId, write, publish, answersTo, runJobs } = makeAnsweringShop()
  const [message, comment] = [write('FİYAT?'), write('Fiyatı ne?', { to: publish(), name: 'Can' })]
  await runJobs()
  vi.setSystemTime(Date.now() + 600_000)
  // The same id stands for an event that is delivered twice. The run after it meets both the
  // repeated event and the jobs that are still open.
  write('FİYAT?', { id: message })
  await runJobs()

  expect([answersTo(message), answersTo(comment, 'Can')]).toEqual([[PRICES.reply], [PRICES.reply]])
  // toMatchObject compares the length of an array too, so the empty object asks for a second log
  // entry, whatever it holds.
  expect(listKeywordRules(workspaceId)).toMatchObject({ sentToday: 2, log: [{ kind: 'keyword' }, {}] })
})

test('what a stop has cut off for more than three hours is left to the shop', async () => {
  const { write, answersTo, runJobs } = makeAnsweringShop()
  const asked = write('FİYAT?')
  // The message came at 12:00, so this is three hours and one minute later.
  vi.setSystemTime('2027-02-28T15:01:00+03:00')
  await runJobs()
  expect(answersTo(asked)).toEqual([])
})

test('a question in three messages is answered under the last', async () => {
  const { workspaceId, write, answersTo, runJobs } = makeAnsweringShop()
  saveCards(workspaceId, [{ name: 'Susamlı simit' }])
  // All three come from the same customer before any job runs. The last alone has the keyword, and
  // the product stands in the one before it.
  const asked = ['Merhaba', 'simit', 'fiyat?'].map((text) => write(text))
  await runJobs()
  expect(asked.map((id) => answersTo(id).length)).toEqual([0, 0, 1])
})

test('a greeting is answered, but not behind a question that still waits', async () => {
  const { shop, write, publish, answersTo, runJobs } = makeAnsweringShop()
  saveKeywordRule(shop, { keywords: 'merhaba', reply: 'Hoş geldiniz!', autoSend: true })
  // It comes from the same customer as the first greeting, though under a post, and no rule has a
  // keyword for it. So it stays open, and a welcome would make it look answered.
  write('Kek ne zaman gelir?', { to: publish() })
  const [behind, first] = [write('Merhaba'), write('Merhaba 😊', { name: 'Can' })]
  await runJobs()
  expect([answersTo(behind), answersTo(first, 'Can')]).toEqual([[], ['Hoş geldiniz!']])
})

test('whoever answers a Story gets no price of the only product', async () => {
  const { shop, workspaceId, handle, write, answersTo, runJobs } = makeAnsweringShop()
  saveCards(workspaceId, [{ name: 'Simit', priceTl: 20 }])
  saveKeywordRule(shop, { keywords: 'ne kadar', reply: 'Simit 20 TL.', autoSend: true })
  const sender = { id: 'instagram:Can', name: 'Can' }
  // The event is built by hand, as it has to carry the Story that it replies to. The same words in
  // a plain message are answered below, so it is the Story that makes the difference.
  const message = { mid: `${handle}-story`, text: 'Ne kadar?', reply_to: { story: { id: '1' } } }
  takeMetaEvents({ object: 'instagram', entry: [{ id: handle, messaging: [{ sender, message }] }] })
  const asked = write('Ne kadar?')
  await runJobs()
  expect([answersTo(message.mid, 'Can'), answersTo(asked)]).toEqual([[], ['Simit 20 TL.']])
})

test('complaints, banned words, Facebook and a rule that only suggests get nothing', async () => {
  const { shop, workspaceId, handle, write, runJobs } = makeAnsweringShop()
  // The word that counts comes eleventh, after ten fillers and a space, so a list that is cut
  // short or not trimmed would let it through. It holds for keyword rules even while autoOn is
  // false.
  saveAutoRules(shop, { autoOn: false, rule: '', banned: 'a1,a2,a3,a4,a5,a6,a7,a8,a9,b1, Düğün' })
  const [first] = keywordRulesOf(workspaceId)
  // The id makes this a change of the first rule, which keeps its place. For "Kargo fiyatı?" the
  // rule that only suggests is thus ahead of two that would send.
  saveKeywordRule(shop, { id: first?.id, keywords: 'kargo', reply: 'Kargo 45 TL.', autoSend: false })
  saveKeywordRule(shop, { keywords: 'kargo', reply: 'Kargo 60 TL.', autoSend: true })
  saveKeywordRule(shop, PRICES)
  // With this card the product is known, so the silence cannot come from a question about
  // something on no card.
  saveCards(workspaceId, [{ name: 'Düğün pastası' }])

  write('Ekmek bayattı, fiyatı da yüksek')
  // Three spellings of one banned word: with Turkish letters, without them, and in capitals. Three
  // customers send them, so that no limit per customer can explain the silence.
  write('Düğün pastası fiyatı?', { name: 'Ali' })
  write('Dugun pastasi fiyati?', { name: 'Can' })
  write('DUGUN PASTASI FIYATI?', { name: 'Ece' })
  write('Fiyat?', { to: `facebook:${handle}` })
  write('Kargo fiyatı?', { name: 'Naz' })
  await runJobs()
  expect(listKeywordRules(workspaceId).log).toEqual([])
})

test('what changes between a message’s arrival and its job can only hold the reply back', async () => {
  const { shop, workspaceId, write, runJobs } = makeAnsweringShop()
  write('Fiyat?')
  // Ali's question gets an answer by hand before its job runs.
  sendInboxReply(shop, { itemId: write('Fiyat?', { name: 'Ali' }), text: '20 TL' })
  deleteKeywordRule(shop, keywordRulesOf(workspaceId)[0]!.id)
  // It has the same words as the deleted rule, but was saved after the first message came, and
  // must not answer that one.
  saveKeywordRule(shop, PRICES)
  await runJobs()

  // This message arrives while the new rule is there. It is held back first by the switched-off
  // feature, then by the deleted rule.
  write('Fiyatı?', { name: 'Can' })
  writeFileSync(SETTINGS_FILE, '{ "feature_price_dm_assistant": false }')
  // Removes the switch also when the test fails halfway. It needs force, as the file is already
  // gone when all goes well.
  onTestFinished(() => rmSync(SETTINGS_FILE, { force: true }))
  await runJobs()
  // The feature is back before the next run, so from here on the missing rule alone can hold the
  // reply.
  rmSync(SETTINGS_FILE)
  deleteKeywordRule(shop, keywordRulesOf(workspaceId)[0]!.id)
  await runJobs()
  expect(listKeywordRules(workspaceId).log).toEqual([])
})

describe('a person is not missed', () => {
  // Another customer with a plain question, whose answer proves that the jobs ran and the rule
  // works.
  const elsewhere = { name: 'Can' }

  // A row holds its name, what happens in the inbox beforehand, and the message that must then
  // wait for a person. The first two need nothing beforehand. The long one has 7 characters and
  // nine times 12, so 115 with its last space, over the limit of 100 though it asks for the price.
  // In the last row a member of the shop writes the reply, which is not sent yet but still shows
  // that somebody is at it.
  test.each<[string, (inbox: ReturnType<typeof makeAnsweringShop>) => unknown, string]>([
    ['a worry', () => {}, 'Balın içinden arı çıktı fiyat ne olacak'],
    ['more than 100 characters', () => {}, `Fiyat? ${'Teşekkürler '.repeat(9)}`],
    ['a question after a worry that nobody has answered', ({ write }) => write('Kek taş gibiydi'), 'Fiyat?'],
    [
      'a question after a complaint that nobody has answered under a post',
      ({ write, publish }) => write('Bayat geldi', { to: publish() }),
      'Fiyat?',
    ],
    [
      'a question after a photo that nobody has answered',
      ({ write }) => write('', { photo: 'yes' }),
      'Fiyat?',
    ],
    [
      'a customer to whom somebody wrote today',
      ({ shop, write }) => sendInboxReply(shop, { itemId: write('Merhaba'), text: 'Buyurun' }),
      'Fiyat?',
    ],
    [
      'a customer for whom a preparer’s reply waits for approval',
      ({ shop, write }) => sendInboxReply(makeMember(shop), { itemId: write('Merhaba'), text: 'Buyurun' }),
      'Fiyat?',
    ],
  ])('by %s', async (_, arrange, message) => {
    const inbox = makeAnsweringShop()
    arrange(inbox)
    // Both are written before the run, so one stays silent and the other is answered under the
    // same conditions.
    const [item, other] = [inbox.write(message), inbox.write('Fiyat?', elsewhere)]
    await inbox.runJobs()
    expect([inbox.answersTo(item), inbox.answersTo(other, 'Can')]).toEqual([[], [PRICES.reply]])
  })

  test('by whoever asks about another product than the one in the reply', async () => {
    const { shop, workspaceId, write, publish, answersTo, runJobs } = makeAnsweringShop()
    saveCards(workspaceId, [{ name: 'Susamlı simit' }, { name: 'Fıstıklı baklava' }])
    const [rule] = keywordRulesOf(workspaceId)
    saveKeywordRule(shop, { ...PRICES, id: rule?.id, reply: 'Baklavanın kilosu 1.250 TL.' })
    // Ali names the other product himself. Can names none, but the title of the post he writes
    // under does. Ece asks for what the reply is about, in another form of the word.
    const asked = new Map([
      ['Ali', write('Simit fiyatı nedir?', { name: 'Ali' })],
      ['Can', write('Fiyat?', { name: 'Can', to: publish({ title: 'Susamlı simit' }) })],
      ['Ece', write('Baklavanın fiyatı ne?', { name: 'Ece' })],
    ])
    await runJobs()
    expect([...asked].map(([name, id]) => answersTo(id, name).length)).toEqual([0, 0, 1])
  })

  test('by whoever asks for what costs more on its card than in the reply', async () => {
    const { shop, workspaceId, write, answersTo, runJobs } = makeAnsweringShop()
    const [rule] = keywordRulesOf(workspaceId)
    // One reply tells two prices and a threshold for shipping. The 1.500 must not be taken for the
    // price of either service.
    saveKeywordRule(shop, {
      ...PRICES,
      id: rule?.id,
      reply: 'Genel bakım 750 TL, fren ayarı 200 TL. 1.500 TL üstü kargo bizden.',
    })
    // Two customers ask in each round, under names not used before, so that the daily limit per
    // customer does not get in the way.
    const ask = async (name: string) => {
      const [service, brakes] = [
        write('Genel bakım fiyatı?', { name }),
        write('Fren ayarı fiyatı?', { name: `${name} 2` }),
      ]
      await runJobs()
      return [answersTo(service, name).length, answersTo(brakes, `${name} 2`).length]
    }
    // The discount counts: 250 TL less 20 percent is 200 TL, which is what the reply says.
    saveCards(workspaceId, [
      { name: 'Genel bakım', priceTl: 750 },
      { name: 'Fren ayarı', priceTl: 250, discountPercent: 20 },
    ])
    expect(await ask('Ali')).toEqual([1, 1])
    expect(listKeywordRules(workspaceId).otherPrices).toEqual([])
    // The card now says 900 where the reply still says 750. The reply is held back as a whole, so
    // even the question about the brakes gets none, and the shop is shown which card differs.
    saveCards(workspaceId, [{ name: 'Genel bakım', priceTl: 900 }])
    expect(await ask('Can')).toEqual([0, 0])
    expect(listKeywordRules(workspaceId).otherPrices).toMatchObject([{ name: 'Genel bakım', priceTl: 900 }])
  })

  // The number is how many answers the reply gives on the next day. A price said to be today's
  // goes stale overnight, in a sentence, in a list under a heading, or without "TL". In the last
  // two rows "Bugün" belongs to something else, the opening hours or the day of an order, so the
  // prices stay good.
  test.each([
    ['Bugün çeyrek 9.720 TL, yarım 19.440 TL.', 0],
    ['Bugünkü fiyatlar:\nÇeyrek 9.720 TL\nYarım 19.440 TL', 0],
    ['Bugün çeyrek 9720, yarım 19440', 0],
    ['Çeyrek 9.720 TL, yarım 19.440 TL. Bugün bekleriz.', 1],
    ['Çeyrek 9.720 TL. Bugün verdiğin siparişin kargosu 60 TL.', 1],
  ])('by whoever asks the day after for “%s”: %i', async (reply, answers) => {
    const { shop, workspaceId, write, answersTo, runJobs } = makeAnsweringShop()
    const rule = {
      ...PRICES,
      id: keywordRulesOf(workspaceId)[0]?.id,
      keywords: 'fiyat, çeyrek, yarım',
      reply,
    }
    saveKeywordRule(shop, rule)
    const askNextDay = async (name: string, time: string) => {
      // The clock moves before the message is written, so that the message belongs to that day
      // too.
      vi.setSystemTime(time)
      const asked = write('Çeyrek ne kadar?', { name })
      await runJobs()
      return answersTo(asked, name).length
    }
    // Eleven hours after the rule was saved it is still the same day, so the price holds.
    expect(await askNextDay('Ali', '2027-02-28T23:00:00+03:00')).toBe(1)
    // Ten hours later the date in Turkey has changed. It is the day that counts, not the hours
    // gone by.
    expect(await askNextDay('Can', '2027-03-01T09:00:00+03:00')).toBe(answers)
    // Saving the rule again, with no word changed, makes its prices today's once more.
    saveKeywordRule(shop, rule)
    expect(await askNextDay('Ece', '2027-03-01T10:00:00+03:00')).toBe(1)
  })

  test('by whoever asks for what has sold out, or stands on no card', async () => {
    const { shop, workspaceId, write, publish, answersTo, runJobs } = makeAnsweringShop()
    // The names are chosen to overlap. "Kot pantolon" is the short name of something sold out,
    // while "Telefon" and "iPhone 13" are found on cards that sell a case and not the phone.
    saveCards(workspaceId, [
      { name: 'Simit', stockCount: 5 },
      { name: 'Baklava', stockCount: 0 },
      { name: 'Kot pantolon slim fit', stockCount: 0 },
      { name: 'Telefon kılıfı', stockCount: 5 },
      { name: 'iPhone 13 kılıf', stockCount: 5 },
    ])
    saveKeywordRule(shop, { keywords: 'var mı', reply: 'Akşama kadar tezgâhta.', autoSend: true })
    const things = ['Baklava', 'Kot pantolon', 'Telefon', 'iPhone 13', 'Mont', 'Simit', 'iPhone 13 kılıf']
    const asked = new Map(things.map((name) => [name, write(`${name} var mı?`, { name })]))
    // The comment names nothing, so the sold-out product has to come from the title of the post.
    const comment = write('Var mı?', { name: 'Can', to: publish({ title: 'Baklava' }) })
    await runJobs()
    // Both have stock, and what is asked for is what the card sells. "Mont" is on no card and gets
    // nothing.
    expect(things.filter((name) => answersTo(asked.get(name)!, name).length > 0)).toEqual([
      'Simit',
      'iPhone 13 kılıf',
    ])
    expect(answersTo(comment, 'Can')).toEqual([])
  })

  test('by whoever asks the same again: each rule answers a customer once a day', async () => {
    const { shop, write, answersTo, runJobs } = makeAnsweringShop()
    saveKeywordRule(shop, { keywords: 'adres', reply: 'Moda.', autoSend: true })
    const asked = []
    // The jobs run after each message. Written together, the three would be taken as one question
    // and answered under the last.
    for (const text of ['Fiyat?', 'Adres?', 'Fiyatı ne kadar?']) {
      asked.push(write(text))
      await runJobs()
    }
    vi.setSystemTime(Date.now() + 86_400_000)
    asked.push(write('Fiyat?'))
    await runJobs()
    // The third asks what the first did, so its rule has had its turn and the list of answers is
    // empty. The address has a rule of its own. A day later the price is told again.
    expect(asked.map((id) => answersTo(id)[0])).toEqual([PRICES.reply, 'Moda.', undefined, PRICES.reply])
  })

  test('by what was answered automatically: it waits behind the others until somebody opens it', async () => {
    const { workspaceId, write, publish, runJobs } = makeAnsweringShop()
    // What the inbox shows under "unreplied", in its order and with messages before comments.
    const waiting = () => {
      const { dm, comments } = entriesOf(listInboxItems(workspaceId))
      return filterEntries([...dm, ...comments], 'unreplied').map(({ item }) => item.id)
    }
    // No rule may answer a worry, so this one still waits after the run.
    const worry = write('Kek taş gibiydi', { name: 'Ali', hoursAgo: '1' })
    const [message, comment] = [write('Fiyat?'), write('Fiyat?', { to: publish(), ...elsewhere })]
    expect(countUnanswered(workspaceId)).toBe(3)
    await runJobs()
    // An automatic reply takes an item out of the count, from 3 to 1, but not out of the list,
    // where it stands behind the worry.
    expect([waiting(), countUnanswered(workspaceId)]).toEqual([[worry, message, comment], 1])

    // Opening the items is what takes them off the list.
    markSeen(workspaceId, message)
    markSeen(workspaceId, comment)
    expect(waiting()).toEqual([worry])
  })
})

test('fifty go in a Turkish day, and the next at 00:01', async () => {
  vi.setSystemTime('2027-03-01T23:50:00+03:00')
  const { workspaceId, write, answersTo, runJobs } = makeAnsweringShop()
  // Fifty customers, as one rule answers a customer once a day and one name could never reach the
  // limit.
  for (let count = 0; count < 50; count++) write('Fiyat?', { name: `Müşteri ${count}` })
  const oneTooMany = write('Fiyat?')
  await runJobs()
  // The count covers the whole day, while the log shows no more than twenty entries.
  expect(listKeywordRules(workspaceId)).toMatchObject({ sentToday: 50, log: { length: 20 } })
  // Jobs stay open here, so without this the next run would take up yesterday's again after
  // midnight.
  for (const { id } of openJobs.list(workspaceId)) autoReplyJob.cancel(workspaceId, id)

  vi.setSystemTime('2027-03-02T00:01:00+03:00')
  // The event for the message left over from yesterday comes again. The count of 1 at the end
  // shows that it gets no reply in the new day either.
  write('Fiyat?', { id: oneTooMany })
  // This customer had an answer eleven minutes ago, but on the day before, so both limits start
  // afresh.
  const next = write('Fiyat?', { name: 'Müşteri 1' })
  await runJobs()
  expect(answersTo(next, 'Müşteri 1')).toEqual([PRICES.reply])
  expect(listKeywordRules(workspaceId).sentToday).toBe(1)
})

describe('the rules', () => {
  test('are refused without a keyword or reply, beyond fifty and in another shop', () => {
    const { shop, workspaceId } = makeAnsweringShop()
    const { id } = keywordRulesOf(workspaceId)[0]!
    const stranger = makeInbox().shop
    // A single letter and a lone sign leave no keyword to look for.
    expect(saveKeywordRule(shop, { ...PRICES, keywords: 'a, ?' }).ok).toBe(false)
    expect(saveKeywordRule(shop, { ...PRICES, reply: ' ' }).ok).toBe(false)
    expect(saveKeywordRule(stranger, { ...PRICES, id }).ok).toBe(false)
    // Deleting a rule of another shop does nothing and raises no error, so the list below has to
    // prove that it is still there.
    deleteKeywordRule(stranger, id)
    // Saving the same rule again without its id adds no second one.
    saveKeywordRule(shop, PRICES)
    expect(keywordRulesOf(workspaceId)).toEqual([{ ...PRICES, id, savedDay: '2027-02-28' }])

    const added = Array.from(
      { length: 50 },
      (_, n) => saveKeywordRule(shop, { ...PRICES, keywords: `k${n}` }).ok,
    )
    // One rule is there already, so 49 more fit, at index 0 to 48, and the one at index 49 is
    // refused.
    expect(added.indexOf(false)).toBe(49)
  })

  test('keep their order when one is deleted and brought back', () => {
    const { shop, workspaceId } = makeAnsweringShop()
    // The id is left out, so the rule comes back as a new one and its place has to be given.
    const { id, ...first } = keywordRulesOf(workspaceId)[0]!
    saveKeywordRule(shop, { ...PRICES, reply: 'Fiyatlar etikette.' })
    deleteKeywordRule(shop, id)
    saveKeywordRule(shop, { ...first, place: 0 })
    expect(keywordRulesOf(workspaceId).map(({ reply }) => reply)).toEqual([
      PRICES.reply,
      'Fiyatlar etikette.',
    ])
  })

  test('give a preparer no way round the approval', () => {
    const { shop, workspaceId } = makeAnsweringShop()
    const preparer = makeMember(shop)
    const before = keywordRulesOf(workspaceId)
    const rule = before[0]!
    // A new rule that sends by itself would reach customers without approval.
    expect(saveKeywordRule(preparer, { ...PRICES, keywords: 'merhaba' }).ok).toBe(false)
    // Changing a rule that sends is refused too, even when the change would stop the sending.
    expect(saveKeywordRule(preparer, { ...rule, reply: 'Bedava', autoSend: false }).ok).toBe(false)
    // These two throw, unlike the saving of a rule, which returns a refusal.
    expect(() => deleteKeywordRule(preparer, rule.id)).toThrow('işletme sahibi')
    expect(() => saveAutoRules(preparer, { autoOn: true, rule: 'Bedava de', banned: '' })).toThrow(
      'işletme sahibi',
    )
    expect(keywordRulesOf(workspaceId)).toEqual(before)
    // A rule that only suggests sends nothing by itself, so a preparer may add it.
    expect(saveKeywordRule(preparer, { keywords: 'saat', reply: 'Yedide.', autoSend: false }).ok).toBe(true)
  })
})

describe('replies from an instruction', () => {
  // The banned words hold an empty entry and a double one, which leaves a single word once saved.
  const settings = { autoOn: true, rule: 'Kargo 45 TL. Sitemiz tasfirin.example', banned: 'toptan, ,toptan' }

  test('stay off without a key, and keep what was typed', () => {
    const { shop } = makeInbox()
    expect(saveAutoRules(shop, settings)).toMatchObject({
      ok: false,
      message: expect.stringContaining('anahtar'),
    })
    // The switch stays off although it was asked for, while the text and the words are kept for
    // when there is a key.
    expect(autoRulesOf(shop.workspaceId)).toEqual({ autoOn: false, rule: settings.rule, banned: ['toptan'] })
  })

  test('answer a simple question that no rule fits, and nothing else', async () => {
    // This comes before the settings are saved, as replies from an instruction cannot be switched
    // on without a key.
    await providerSays({ text: 'Kargo 45 TL.' })
    const { shop, workspaceId, write, answersTo, runJobs } = makeAnsweringShop()
    saveCards(workspaceId, [{ name: 'Kot pantolon slim fit', stockCount: 0 }])
    saveAutoRules(shop, settings)
    const question = write('Kargo ne kadar?')
    // The provider would give these two the same text, so their silence shows that they are held
    // back before a reply is sent.
    const [worry, soldOut] = [
      write('Kargo kırık geldi', { name: 'Can' }),
      write('Kot pantolon var mı?', { name: 'Ece' }),
    ]
    await runJobs()
    expect([answersTo(question), answersTo(worry, 'Can'), answersTo(soldOut, 'Ece')]).toEqual([
      ['Kargo 45 TL.'],
      [],
      [],
    ])
  })

  test('say no more than the shop has told, as nobody reads them first', async () => {
    // The price in both stands on the card. The second text also asks something that the shop has
    // never told, and that is enough to drop the whole reply.
    const [told, asked] = ['Baklava 1.100 TL.', 'Baklava 1.100 TL. Kaç kişilik düşünmüştünüz?']
    const { shop, workspaceId, write, answersTo, runJobs } = makeAnsweringShop()
    saveCards(workspaceId, [{ name: 'Baklava', priceTl: 1100 }])
    for (const text of [asked, told]) {
      await providerSays({ text })
      saveAutoRules(shop, settings)
      // The text serves as the customer's name, so each round has a customer of its own.
      const question = write('Baklava ne kadar?', { name: text })
      await runJobs()
      expect(answersTo(question, text)).toEqual(text === told ? [told] : [])
    }
  })

  test('are not sent once somebody has answered while the AI was writing', async () => {
    await providerSays({ text: 'Kargo 45 TL.' })
    const { shop, write, answersTo, runJobs } = makeAnsweringShop()
    saveAutoRules(shop, settings)
    const question = write('Kargo ne kadar?')
    // It is not awaited, so the reply by hand gets in while the job is still at work.
    const writing = runJobs()
    sendInboxReply(shop, { itemId: question, text: 'Size bedava.' })
    await writing
    expect(answersTo(question)).toEqual(['Size bedava.'])
  })

  test('say where the shop is once its public page does', async () => {
    await providerSays({ text: 'Moda Caddesi 12’deyiz.' })
    const { shop, workspaceId, write, answersTo, runJobs } = makeAnsweringShop()
    saveAutoRules(shop, settings)
    // The address is known to the shop from here on but is not public yet, so a reply that tells
    // it is not sent.
    updateShopSettings(workspaceId, { address: 'Moda Caddesi 12' })
    const question = write('Nerdesiniz?')
    await runJobs()
    expect(answersTo(question)).toEqual([])
    updateBioSettings(shop, { slug: shop.userId, enabled: true, whatsapp: '', locale: 'tr' })
    // Another customer asks once the page is on, as the first question was already held back.
    const next = write('Nerdesiniz?', { name: 'Can' })
    await runJobs()
    expect(answersTo(next, 'Can')).toEqual(['Moda Caddesi 12’deyiz.'])
  })
})
