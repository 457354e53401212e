/*
 * Pins down which of a shop's rules or instructions `findAnswer` picks for a customer's message,
 * and when it has to pick none and leave the message to the shop. Small sets of cards and rules
 * stand for whole shops, and the tables pair messages with the expected rule or with a plain yes
 * or no. Replies are held against the cards, so prices, stock and names in both have to be changed
 * together. The date is pinned before the tests, because answers about opening hours depend on the
 * days around it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { type CardFacts, withFlags } from '#shopdesk/products/product-card.ts'
import { findAnswer, type Source } from './fitting-rule.ts'

const card = (name: string, facts: CardFacts) => ({ id: name, name, photo: '', ...withFlags(facts) })

/**
 * Some cards disagree with the rules below on purpose. Çeyrek altın costs 9,450 here but 9,300 in
 * its rule, and su böreği has a stock of 0. The ring at 28,000 still fits "from 24,000", and the
 * babet costs 900 after its 10 percent discount.
 */
const CARDS = [
  card('Susamlı simit', { priceTl: 20, stockCount: 40 }),
  card('Fıstıklı baklava', { priceTl: 1250, stockCount: 5 }),
  card('Antep fıstığı', { priceTl: 900 }),
  card('Ekşi mayalı ekmek', { priceTl: 120 }),
  card('Glutensiz kek', { priceTl: 300 }),
  card('Su böreği', { priceTl: 400, stockCount: 0 }),
  card('Dağ bisikleti 26 jant', { priceTl: 8500 }),
  card('Bisiklet kaskı', { priceTl: 950 }),
  card('Çocuk kaskı', {}),
  card('Tek taş yüzük', { priceTl: 28_000 }),
  card('Çeyrek altın', { priceTl: 9450 }),
  card('Babet', { priceTl: 1000, discountPercent: 10, stockCount: 3, color: 'siyah' }),
]

/** Named by their first keyword. */
const RULES = [
  ['simit', 'Simit 20 TL.'],
  ['baklava', 'Baklavanın kilosu 1.250 TL.'],
  ['kask, bisiklet', 'Dağ bisikleti 8.500 TL.'],
  ['yüzük', "Tek taş yüzükler 24.000 TL'den başlıyor."],
  ['çeyrek', 'Çeyrek altın 9.300 TL.'],
  ['yer var mı', 'Rezervasyon almıyoruz, yer ayarlıyoruz.'],
  ['otopark', 'Ücretsiz otoparkımız var.'],
  ['kargo', "Kadıköy'e kargo 80 TL, iki günde elinizde."],
  ['randevu', "Randevu için DM'den yazın."],
  ['var mı, stok', 'Var, bugün geldi!'],
  ['saat, açık', 'Her gün 07.00–20.00 arası açığız.'],
  ['adres, nerede', 'Moda Caddesi 12.'],
  ['ekran', 'Ekran değişimi 2.000 TL.'],
  ['sipariş, iade', "DM'den yazın."],
  ['fiyat, ne kadar, kaç para', 'Fiyat listemiz profilimizde.'],
].map(([keywords = '', reply = '']) => ({ keywords, reply }))

/**
 * Names the source that was found by its first keyword, so that a table can hold plain words. A
 * source without keywords is an instruction to the AI and gives "AI". Undefined means that nothing
 * may be sent.
 */
function answerTo(message: string, postTitle = '', rules: Source[] = RULES): string | undefined {
  const found = findAnswer(rules, message, postTitle, CARDS)
  return found && (found.keywords?.split(',')[0] ?? 'AI')
}

// No feast is near.
beforeEach(() => void vi.setSystemTime('2027-02-03T12:00:00+03:00'))
// Tests about feasts set days of their own. `beforeEach` puts February back for the next test, and
// this returns the real clock after the last.
afterEach(() => vi.useRealTimers())

// A rule for the product or service asked about goes before a general one: "kargo ücreti ne kadar"
// gets the rule for kargo though the words also ask for a price. The ekmek has a card but no rule
// of its own, so it falls to the general price rule, whose reply states no price that could be
// wrong. Spelling without Turkish letters or spaces has to work as well.
test.each([
  ['FİYAT?', 'fiyat'],
  ['slm fiyat alabilirmiyim lutfen', 'fiyat'],
  ['Merhaba. Baklavanın kilosu ne kadar? Teşekkürler 😊', 'baklava'],
  ['simit kac para', 'simit'],
  ['Simit var mı? Kaç para?', 'simit'],
  ['ekşi mayalı ekmek ne kadar', 'fiyat'],
  ['tek taş yüzük ne kadar', 'yüzük'],
  ['siyah babet var mı', 'var mı'],
  // The rules for them tell of another product, and an old price.
  ['Kask ne kadar?', 'fiyat'],
  ['Çeyrek altın kaç para?', 'fiyat'],
  ['Akşam için yer var mı?', 'yer var mı'],
  ['yarın randevu var mı', 'randevu'],
  ['otopark ücretli mi', 'otopark'],
  ['Kadıköye kargo yapıyor musunuz', 'kargo'],
  ['kargo ücreti ne kadar', 'kargo'],
  ['Kargo kaç günde gelir?', 'kargo'],
  ['ekran değişimi ne kadar', 'ekran'],
  ['nerdesiniz', 'adres'],
  ['Dükkanınızın konumunu atar mısınız', 'adres'],
  ['Pazar kaça kadar açıksınız?', 'saat'],
  ['mağaza bugün açık mı', 'saat'],
  ['Do you have baklava?', 'baklava'],
])('“%s” is answered by the rule for “%s”', (message, rule) => {
  expect(answerTo(message)).toBe(rule)
})

// Each message shares words with a rule or a card, yet no reply settles it. The rule for kargo
// speaks of Kadıköy, not Ankara; no card tells a shoe size; and "20 simit var mı" counts as an
// order although 40 are in stock. When a keyword or pattern is widened, these are the messages
// that must still give undefined.
test.each([
  // What is asked stands nowhere, or costs something else by now.
  'Eve servis var mı?',
  'Su böreği var mı?',
  'Mont var mı',
  'babet 38 numara var mı',
  'Ankaraya kargo yapıyor musunuz',
  'renkli simit ne kadar',
  'Var mı?',
  'yarın simit var mı',
  'Simit ne kadar? Kargo var mı?',
  'Ekmek ne kadar büyük',
  'Ne kadar güzel olmuş 😍',
  // Orders
  'fiyatı da uygunmuş, 2 tepsi olsun lütfen',
  'Fiyat ne kadar? 2 tepsi ayırın',
  'Baklava 900 TL olur mu?',
  'Baklava lütfen',
  'simit alabilir miyim',
  '20 simit var mı',
  'Sipariş var mı',
  // Worries and complaints
  'Aldığım kek defolu çıktı, ne kadar sürede değiştirirsiniz?',
  'Balın içinden arı çıktı fiyat ne olacak',
  'Baklavada fıstık var mı?',
  'Baklavada var mı?',
  'baklava fıstıklı mı',
  'Glutensiz kek var mı?',
  'Oğlumun alerjisi var, simit kaç para',
  'kargom nerede',
  'Kargo nerede kaldı?',
  'kargo geldi mi',
  'kargo bilgisi alabilir miyim',
  'ekran bitti mi',
  'açık babet var mı',
  'dükkan kapalı?',
  'saat kaçta gelecek',
  'baklava saat kaçta',
  'adres yanlış yazılmış',
  // Not where, but whether a room or a table is free.
  'Yeriniz kaldı mı?',
  'neredesiniz yarım saattir kapıdayım',
  'İade var mı',
  'ne bu fiyat',
  'Fiyat :(',
  'fiyat 👎',
  'price? my order is late',
  // Tried in all ways at once, it would hold up every shop.
  `fiyat ${'ne '.repeat(30)}x`,
])('“%s” is left to the shop', (message) => {
  expect(answerTo(message)).toBeUndefined()
})

// The title of the post stands in for a product that the message doesn't name. A general price
// reply may go out under a post that matches no card, but "Var mı?" may not, since nothing tells
// that the coat is there. The sold-out börek blocks the question about its price and not the one
// about the address.
test.each([
  ['Fiyat?', 'Susamlı simit', 'simit'],
  ['bu bisiklet ne kadar', 'Dağ bisikleti 26 jant', 'kask'],
  ['Fiyat?', 'Yeni sezon mont', 'fiyat'],
  ['Ne kadar?', 'Su böreği', undefined],
  ['Var mı?', 'Babet', 'var mı'],
  ['Var mı?', 'Yeni sezon mont', undefined],
  ['Adres?', 'Su böreği', 'adres'],
  // No rule tells both.
  ['Fiyatı ve kargo ücreti ne kadar', 'Susamlı simit', undefined],
])('under a post, “%s” asks for “%s”', (message, title, rule) => {
  expect(answerTo(message, title)).toBe(rule)
})

// The babet costs 1,000 less 10 percent, so 900 is the price to be told. The full 1,000 passes
// only beside the discount or the new price. A range has to hold 900, as 650 to 1,050 does and 650
// to 850 does not, and a "from" price must not lie above it. Prices of things without a card, such
// as the boots, are not held against the reply, but the outdated one of the çeyrek altın is.
test.each([
  ['Babet 850 TL, kargo ücretsiz.', false],
  ['Babet 900 TL, kargo 60 TL.', true],
  ['Babet 1.000 TL.', false],
  ['Babet 1.000 TL, şimdi %10 indirimli.', true],
  ['Babet 1.000 TL yerine 900 TL.', true],
  ['Bot 1.200, babet 900, terlik 480 TL.', true],
  // An old price, though something else costs as much as a babet by now.
  ['Babet 850 TL, terlik 900 TL.', false],
  ['Babet 900 TL, çeyrek altın 9.300 TL.', false],
  // The börek has sold out.
  ['Babet 900 TL, su böreği 400 TL.', true],
  ['Babet 900 TL, su böreği 400 TL, ikisi de stokta.', false],
  ['Babetler 650-1.050 TL.', true],
  ['Babetler 650-850 TL.', false],
  ["Babetler 650 TL'den başlıyor.", true],
  ["Babetler 1.200 TL'den başlıyor.", false],
  ['Hepsi 900 TL.', true],
  ['Babet sadece 900 TL.', true],
  ['Yarım çift babet 500 TL.', false],
])('“%s” goes by itself while a babet of 1,000 TL costs 900: %s', (reply, isRight) => {
  const rule = { keywords: 'ne kadar', reply }
  expect(answerTo('Babet ne kadar?', '', [rule])).toBe(isRight ? 'ne kadar' : undefined)
})

test('whoever asks for two products, of which one has sold out, gets no list of both', () => {
  // The price of the sold-out börek does no harm while only the babet is asked for. Once the
  // message asks for both, the same list would offer something that can't be bought.
  const list = { keywords: 'ne kadar', reply: 'Babet 900 TL, su böreği 400 TL.' }
  const answerFor = (message: string) => findAnswer([list], message, '', CARDS)
  expect(answerFor('Babet ne kadar?')).toBe(list)
  expect(answerFor('Babet ne kadar? Su böreği ne kadar?')).toBeUndefined()
})

test('who asks for a Sunday is not told the hours of a Saturday', () => {
  // Weekdays and Saturday are told, Sunday is left out. Silence about a day must not pass for an
  // answer, and the word for Saturday must not count as one for Sunday.
  const rule = { keywords: 'açık', reply: 'Hafta içi 09.00–19.00, cumartesi 10.00–16.00 açığız.' }
  expect(answerTo('Cumartesi açık mısınız?', '', [rule])).toBe('açık')
  expect(answerTo('pazar açıkmısınız', '', [rule])).toBeUndefined()
})

describe('in a garage', () => {
  // No card here has a stock count, so whether something is there can't be read from them.
  const cards = [
    card('Cam filmi', { priceTl: 4500 }),
    card('Jant düzeltme', { priceTl: 700 }),
    card('Far', { priceTl: 1200 }),
    card('Sürüş kursu', { priceTl: 9000 }),
  ]
  // The greeting rule stands first to show that place in the list doesn't decide: "slm KATALOG"
  // has to reach the second rule, and only a bare greeting the first.
  const rules = [
    { keywords: 'merhaba, selam', reply: 'Hoş geldiniz!' },
    { keywords: 'katalog', reply: 'Profildeki linkte.' },
    { keywords: 'kart', reply: 'Evet, kart geçiyor.' },
    { keywords: 'açık', reply: 'Her gün 09.00–18.00 açığız.' },
    { keywords: 'cam filmi', reply: 'Cam filmi 4.500 TL.' },
    { keywords: 'jant', reply: 'Jant düzeltme 700 TL, bir saat sürer.' },
    { keywords: 'far', reply: 'Farlar perşembe gelir.' },
    { keywords: 'konum, adres, nerede', reply: 'Sanayi Sitesi 12.' },
    { keywords: 'fiyat, ne kadar, kaç lira', reply: 'Fiyatlarımız profildeki listede.' },
  ]

  // A reply has to tell the kind of thing that is asked. "Jant ne kadar sürer?" is answered
  // because that reply gives an hour besides the price, while the one for cam filmi gives a price
  // only and stays back. "Nerede" after a course means the shop, but after a part it means a
  // delivery.
  test.each([
    ['Merhaba 😊', 'merhaba, selam'],
    ['slm', 'merhaba, selam'],
    ['slm KATALOG', 'katalog'],
    ['katalog lutfen', 'katalog'],
    ['Bu Katalog', 'katalog'],
    ['kart geçiyo mu', 'kart'],
    ['kart çekiyonuzmu', 'kart'],
    ['kacta aciliyosunuz', 'açık'],
    ['cam filmi ne kdr', 'cam filmi'],
    ['Jant ne kadar sürer?', 'jant'],
    ['far ne zaman gelir', 'far'],
    ['sürüş kursunuz nerede?', 'konum, adres, nerede'],
    ['kurs için konum atar mısınız', 'konum, adres, nerede'],
    ['atölyeniz nerde', 'konum, adres, nerede'],
    ['Metresi ne kadar?', 'fiyat, ne kadar, kaç lira'],
    ['porsiyonu kaç lira', 'fiyat, ne kadar, kaç lira'],
    // Neither a price nor the hours say how long it takes.
    ['cam filmi ne kadar sürüyo', undefined],
    ['Kurs ne zaman başlar?', undefined],
    // It is waited for.
    ['far nerede?', undefined],
    ['selam 2 far', undefined],
    ['katalog bozuk geldi', undefined],
    ['silecek ne zaman gelir abi\nmerhaba', undefined],
  ])('“%s” is answered by “%s”', (message, keywords) => {
    expect(findAnswer(rules, message, '', cards)?.keywords).toBe(keywords)
  })

  test('under a post, whoever asks where something is asks for the shop', () => {
    // Without the post, the same message is left to the shop in the table above.
    expect(findAnswer(rules, 'far nerede?', 'Far', cards)?.reply).toBe('Sanayi Sitesi 12.')
  })

  // An instruction has no keywords, so its text alone has to show that it deals with the question.
  // "Yerimiz sanayide" serves a question about the place and not one about the hours, and advice
  // on how to greet is no answer to a greeting.
  test.each([
    ['Adresimiz Sanayi Sitesi 12.', 'Nerdesiniz?', true],
    ['Yerimiz sanayide.', 'yeriniz nerede', true],
    ['Çalışma saatlerimiz 9-18.', 'kaçta açılıyosunuz', true],
    ['Yerimiz sanayide.', 'kaçta açılıyosunuz', false],
    ['Merhaba de, kibar ol.', 'Merhaba?', false],
  ])('by the instruction “%s” the AI answers “%s”: %s', (reply, message, isAsked) => {
    expect(findAnswer([{ reply }], message, '', cards) !== undefined).toBe(isAsked)
  })
})

// A yes may stand alone or speak of the products in general. As soon as it names something else it
// no longer answers for the kılıf, whether that thing has a card, as the kask does, or not, as
// with the telefon.
test.each([
  ['Evet, elimizde var.', true],
  ['Ürünlerimiz mevcut', true],
  ['Ürünümüz stokta mevcuttur.', true],
  ['Evet, telefon var.', false],
  ['Evet, kask var.', false],
])('to “Kılıf var mı?”, “%s” is a yes: %s', (reply, isYes) => {
  const cards = [card('Silikon kılıf', { stockCount: 9 }), card('Çocuk kaskı', {})]
  const found = findAnswer([{ keywords: 'var mı', reply }], 'kılıf varmı', '', cards)
  expect(found !== undefined).toBe(isYes)
})

// What stands between the coffee and "var" tells a time or praises it. It must not be taken for
// the name of another kind, which would hold the reply back.
test.each(['Kahvemiz gün boyu var.', 'Kahvemiz akşama kadar sıcacık, hep var.'])(
  '“%s” is about a card',
  (reply) => {
    const source = { keywords: 'kahve', reply }
    expect(findAnswer([source], 'Kahve var mı?', '', [card('Filtre kahve', { priceTl: 90 })])).toBe(source)
  },
)

// A question for one kind is not met by a reply about another: zeytin does not answer limon. Words
// such as "taze" or "aşılı" name no kind and may pass. A question for any fidan is met by one kind
// that is there, but not by the price of one kind, since the others may cost something else.
test.each([
  ['Limon fidanı var mı?', 'Zeytin fidanımız var.', false],
  ['zeytin fidanı varmı', 'Zeytin fidanımız var.', true],
  ['fidan var mı', 'Zeytin fidanımız var.', true],
  ['limon fidanı ne kadar', 'Zeytin fidanı 300 TL.', false],
  ['limon fidanı ne kadar', 'Zeytin fidanı 300, limon fidanı 300 TL.', true],
  ['limon fidanı var mı', 'Taze fidanlarımız var.', true],
  ['limon fidanı var mı', 'Her boy fidan var.', true],
  ['limon fidanı var mı', 'Aşılı fidan var.', true],
  ['limon fidanı var mı', 'Fidan çeşitlerimiz mevcut.', true],
  ['fidan var mı', 'Limon fidanı 300 TL.', true],
  ['fidan ne kadar', 'Limon fidanı 300 TL.', false],
  ['gül buketi var mı', 'Papatya buketimiz var, 400 TL.', false],
  ['buket var mı', 'Papatya buketimiz var, 400 TL.', true],
  ['susamlı simit var mı', 'Çıtır çıtır simidimiz var.', true],
  // Several are meant, or one that somebody points at.
  ['diğer fidanlar var mı', 'Limon fidanı 300 TL.', false],
  ['bu fidan var mı', 'Limon fidanı 300 TL.', false],
  ['tek dal orkide var mı', 'Çift dal orkide 300 TL.', false],
  ['çift dal orkide var mı', 'Çift dal orkide 300 TL.', true],
])('“%s” is answered by “%s”, which may speak of another kind: %s', (message, reply, isRight) => {
  const names = [
    'Limon fidanı',
    'Nar fidanı',
    'Gül buketi',
    'Susamlı simit',
    'Tek dal orkide',
    'Çift dal orkide',
  ]
  // The cards carry the same prices as the replies, 400 for a buket and 300 for the rest, so a row
  // can't fail over an outdated price and the kind alone decides.
  const cards = names.map((name) => card(name, { priceTl: name.includes('buket') ? 400 : 300 }))
  const found = findAnswer([{ keywords: 'fidan, buket, simit, orkide', reply }], message, '', cards)
  expect(found !== undefined).toBe(isRight)
})

// There are no cards here, so the keyword and the reply have to decide. The keyword must match as
// a word of its own: "balık" begins with "bal" but means fish. A honey pot agrees with the
// question, while a picture that is angry, puzzled or shows something else sends even a clear
// question to the shop.
test.each([
  ['çam balı ne kadar 🍯', true],
  ['bal var mı', true],
  ['balı ne kadar', false],
  ['balık var mı 🐟', false],
  ['bal var mı 😡', false],
  // A picture may also complain, or ask for what it shows.
  ['bal 🪰', false],
  ['bal ne kadar 🗑️', false],
  ['bal var mı ❓❓', false],
  ['bal 🥜', false],
  ['bal 🥜 var mı', false],
])('the keyword “bal” is asked for by “%s”: %s', (message, isRight) => {
  const found = findAnswer([{ keywords: 'bal', reply: 'Çam balı 500 TL.' }], message, '', [])
  expect(found !== undefined).toBe(isRight)
})

// The same rows run with and without cards, so the difference between a thing and work done on it
// has to be found in the words of the message and the reply.
describe.each([
  ['with cards', [card('Halı yıkama', { priceTl: 90 }), card('Koltuk yıkama', { priceTl: 900 })]],
  ['without', []],
])('whoever wants to buy a thing is not told what is done to it, in a shop %s', (_, cards) => {
  // "Halı ne kadar" leaves open what is wanted, so the price for washing may go out. With
  // "satıyor" or "almak" the thing itself is meant, and a reply that tells only of washing or
  // repair stays back. The kilim row passes because its reply prices the kilim as well as its
  // repair.
  test.each([
    ['Halı satıyor musunuz', 'Halı yıkama metrekaresi 90 TL.', false],
    ['hali satiyomusunuz', 'Halı temizleme 90 TL.', false],
    ['halı almak istiyorum var mı', 'Halı yıkama 90 TL.', false],
    ['halı satıyor musunuz', 'Halı dokuyoruz, her boyu var.', true],
    ['satılık halı var mı', 'Evet, halı tamiri de var.', false],
    ['halı ne kadar', 'Halı yıkama metrekaresi 90 TL.', true],
    ['halı yıkıyo musunuz', 'Halı, koltuk ve perde yıkıyoruz.', true],
    ['halı yıkıyor musunuz', 'Halı yıkama metrekaresi 90 TL.', true],
    ['perde yıkıyor musunuz', 'Halı yıkama metrekaresi 90 TL.', false],
    // About one that the shop has already, and a worry.
    ['halıyı yıkıyor musunuz', 'Halı yıkama metrekaresi 90 TL.', false],
    ['halı yıpranıyor mu', 'Halı yıpranma bakımı 90 TL.', false],
    ['halı satıyor musunuz', 'Evet, halı satıyoruz.', true],
    ['kilim satıyor musunuz', 'Kilim 900 TL, kilim tamiri 90 TL.', true],
    ['şampuan satıyor musunuz', 'Şampuan çeşitlerimiz 300 TL.', true],
  ])('“%s” is answered by “%s”: %s', (message, reply, isRight) => {
    const found = findAnswer([{ keywords: 'halı, kilim, şampuan', reply }], message, '', cards)
    expect(found !== undefined).toBe(isRight)
  })
})

// With no card or one, a bare "Ne kadar?" may get the price of a single product. With two, that
// would be a guess, so only the whole list or a reply without prices may go. "Bu" points at
// something that the words don't name, which rules out a single price even with one card, unless
// the product is named too.
test.each([
  ['Ne kadar?', 0, ['one', 'in words', 'list', 'none']],
  ['Ne kadar?', 1, ['one', 'in words', 'list', 'none']],
  ['Ne kadar?', 2, ['list', 'none']],
  ['Bu ne kadar?', 0, ['list', 'none']],
  ['Bu ne kadar?', 1, ['list', 'none']],
  ['Şunun fiyatı nedir', 1, ['list', 'none']],
  ['How much is this?', 2, ['list', 'none']],
  ['Bu simit ne kadar?', 2, ['one', 'in words', 'list', 'none']],
])('in a direct message to a shop, “%s” with %i products may get %j', (message, count, prices) => {
  const cards = [card('Simit', { priceTl: 20 }), card('Börek', { priceTl: 90 })].slice(0, count)
  // "Yirmi lira" is there so that a price written in words is held back just like one in figures.
  const replies = {
    one: 'Simit 20 TL. Simit her gün var.',
    'in words': 'Simit yirmi lira.',
    list: 'Simit 20 TL, börek 90 TL.',
    none: 'Fiyat listemiz profilimizde.',
  }
  const isSent = (reply: string) =>
    findAnswer([{ keywords: 'fiyat, ne kadar, how much', reply }], message, '', cards) !== undefined
  // Gives the kinds of reply that were sent, in the order of `replies`. The lists in the table
  // have to keep that order.
  expect(Object.entries(replies).flatMap(([kind, reply]) => (isSent(reply) ? kind : []))).toEqual(prices)
})

// Here the message and the reply share a keyword or a similar word and still miss each other.
// "Fare" is not "far", "adresinizden" speaks of the customer's address, and "bugün arayın" tells
// when to call, not when the kask comes.
test.each([
  ['Var mı?', 'Evet, var! Stokta mevcut.'],
  ['Fiyat?', 'Babet 1.000 TL.'],
  ['Ayakkabı fiyatı?', 'Babetler sadece 850 TL.'],
  ['Çocuk kaskı var mı?', 'Oyun köşemiz var.'],
  ['Fare var mı?', 'Halka far var.'],
  ['Nerdesiniz?', 'Kaskları adresinizden alıyoruz.'],
  ['Kask ne zaman gelir?', 'Kask için bugün arayın.'],
  ['Bisiklet kaskı var mı?', 'Bisiklete çıkanlara kahve var, köşemiz geniş.'],
])('“%s” does not ask for “%s”', (message, reply) => {
  expect(answerTo(message, '', [{ keywords: 'var mı, fiyat, ayakkabı, adres, kask', reply }])).toBeUndefined()
})

test.each([
  ['Cumartesi açık mısınız?', 'hafta sonu'],
  ['salı kaçta açılıyorsunuz', 'açık'],
  ['Açık mısınız?', 'açık'],
])('of two rules for the hours, “%s” is answered by the one for “%s”', (message, rule) => {
  // Both rules tell hours, so the day in the message has to choose: Saturday belongs to the second
  // and Tuesday to the first. A message that names no day goes to the rule whose keyword it holds.
  const rules = [
    { keywords: 'açık', reply: 'Hafta içi 08.00–23.00 açığız.' },
    { keywords: 'hafta sonu, cumartesi, pazar', reply: 'Hafta sonu 10.00–24.00 açığız.' },
  ]
  expect(answerTo(message, '', rules)).toBe(rule)
})

test.each([
  ['Where are you?', 'We are in Moda.'],
  ['Yeriniz nerede?', 'Moda Caddesi 12.'],
])('of two rules for the place, “%s” is answered by “%s”', (message, reply) => {
  // Both rules have the same keywords and both tell the place, so only the language of the reply
  // can set them apart.
  const replies = ['We are in Moda.', 'Moda Caddesi 12.'].map((text) => ({
    keywords: 'nerede, where',
    reply: text,
  }))
  // Runs in both orders, so that a rule can't win by standing first.
  for (const rules of [replies, replies.toReversed()])
    expect(findAnswer(rules, message, '', CARDS)?.reply).toBe(reply)
})

test('by an instruction, the AI answers what that or a card tells', () => {
  // One source without keywords holds several facts beside a piece of advice on tone. The price of
  // the simit is not among them and has to come from its card.
  const instruction = [
    {
      reply:
        'Kibar ol. Kargo 45 TL. Her gün 20.00’ye kadar açığız. Oyun köşemiz var. Halı yıkıyoruz. Tamir 2 gün.',
    },
  ]
  const asked = [
    'Simit ne kadar?',
    'kargo ne kadar',
    'Yarın açık mısınız?',
    'Oyun köşeniz var mı?',
    'halı yıkıyor musunuz',
    'Kargo ne zaman gelir?',
    'Tamir kaç günde olur?',
    'Eve servis var mı?',
    'Nerdesiniz?',
    'Su böreği var mı?',
    'koltuk yıkıyor musunuz',
  ]
  // The first seven questions are the ones to be answered, so the order of `asked` matters. A
  // question added to that group has to stand before "Eve servis var mı?" and raise the count. Of
  // the other four, the börek is named by a card but has sold out.
  expect(asked.filter((message) => answerTo(message, '', instruction))).toEqual(asked.slice(0, 7))
})

// The expected days follow the spans in `FEASTS`. An eve on 8 March plus three days blocks through
// 11 March, one on 15 May plus four through 19 May, and New Year's Eve plus one through 1 January.
// The day asked about counts as well as today: on 6 March "yarın" is still free, on 7 March it is
// the eve.
describe('around a feast, questions about hours are left to the shop', () => {
  const HOURS = { keywords: 'açık', reply: 'Her gün 07.00–20.00 arası açığız.' }
  const OF_FEAST = { keywords: 'açık, bayram', reply: 'Bayramın ilk günü kapalıyız.' }

  // In 2027 the feasts begin on 9 March and 16 May, each after its eve.
  test.each([
    ['2027-03-06', 'Yarın açık mısınız?', true],
    ['2027-03-07', 'Yarın açık mısınız?', false],
    ['2027-03-07', 'Salı açık mısınız?', false],
    ['2027-03-07', 'Açık mısınız?', true],
    ['2027-03-08', 'kaça kadar açıksınız', false],
    ['2027-03-11', 'Açık mısınız?', false],
    ['2027-03-12', 'Açık mısınız?', true],
    ['2027-02-01', 'Bayramda açık mısınız?', false],
    ['2027-05-19', 'Açık mısınız?', false],
    ['2027-05-20', 'Açık mısınız?', true],
    ['2027-12-30', 'Yarın açık mısınız?', false],
    ['2028-01-01', 'bugün açık mısınız', false],
    ['2028-01-02', 'Açık mısınız?', true],
  ])('on %s “%s” is answered: %s', (day, message, isAnswered) => {
    vi.setSystemTime(`${day}T12:00:00+03:00`)
    expect(answerTo(message, '', [HOURS]) !== undefined).toBe(isAnswered)
    // Only the hours are held back. The address has to be told on the same days.
    expect(answerTo('Nerdesiniz?')).toBe('adres')
  })

  test('unless a rule names it', () => {
    vi.setSystemTime('2027-03-08T12:00:00+03:00')
    for (const message of ['Yarın açık mısınız?', 'Bayramda açık mısınız?'])
      expect(answerTo(message, '', [OF_FEAST])).toBe('açık')
    // On this date the coming feast is the one after Ramazan. A reply about Kurban Bayramı also
    // contains "bayram", but it names the other feast and must not count.
    const another = { ...OF_FEAST, reply: 'Kurban Bayramı’nda kapalıyız.', keywords: 'açık' }
    expect(answerTo('Yarın açık mısınız?', '', [another])).toBeUndefined()
  })
})
