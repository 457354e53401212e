/*
 * Checks what createPlan makes of spoken orders and what approveStep then stores. The tests build
 * a fresh shop, tell it an order as of a fixed Saturday morning, and compare the summary, the
 * times and the captions. The tables come first and set the rules by example: steps and times,
 * messages, discount days, prices, and orders that get advice only. The tests after them approve
 * steps and look at the cards, posts and calendar items that result. Two tests set up a provider,
 * one that hangs and one whose answer contradicts the order.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { VELKO_STEPS } from '#composer/velko/velko-plan.ts'
import { DAY_MS } from '#locale/dates.ts'
import { findAssetByRef } from '#service/media/assets.ts'
import { listPlanItems } from '#service/planning/plan-items.ts'
import { listPosts } from '#service/posts/posts.ts'
import { keepCardPhoto } from '#service/products/card-photo.ts'
import { listCards, saveCards } from '#service/products/cards.ts'
import { listShownCards } from '#service/products/shown-cards.ts'
import { priceToPay } from '#shopdesk/products/product-card.ts'
import { providerHangs, providerSays } from '#tests/kit/fake-provider.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { TINY_JPEG } from '#tests/kit/make-post.ts'
import { approveStep, createPlan, openPlan } from './plans.ts'

/**
 * 15 March 2036 at ten in the morning, three hours ahead of UTC. The expected dates are counted
 * from here: "yarın" is the 16th, "salı" the 18th, "cuma" the 21st, and 08:00 has already passed
 * today. Another moment would shift the expectations of nearly all tables.
 */
const SATURDAY = Date.parse('2036-03-15T10:00+03:00')

/**
 * The cards are chosen for what can go wrong. Only the sesame simit has a price and a photo. "6
 * dilim" and "26 jant" are numbers that belong to a name, two cards share the word "gevrek", and
 * "Su böreği" begins with a word that also stands alone.
 */
async function makeBakery() {
  const shop = makeActor()
  const photo = await keepCardPhoto(shop.workspaceId, TINY_JPEG)
  saveCards(shop.workspaceId, [
    { name: 'Susamlı simit', priceTl: 15, color: 'altın', photo },
    { name: 'Su böreği' },
    { name: 'Elmalı turta 6 dilim' },
    { name: 'Kargo bisikleti 26 jant' },
    { name: 'Küçük gevrek' },
    { name: 'Gevrek 6’lı' },
  ])
  // createPlan is told the time, so the clock does not matter here. Approving a step and listing
  // the shown cards take no time, which is why the test of passing discounts fakes the date.
  return { shop, tell: (text: string) => createPlan(shop, { text }, SATURDAY) }
}

// A row holds the order, the name in the summary, the steps, and one time for each draft. An empty
// list means no draft, and undefined a draft whose time stays open. 19:00 is the best hour that
// comes out where only a day is named. Curly quotes around the name mark a message, which is
// posted as it was said. Suffixes, numbers in words, and hours with or without a colon are mixed
// on purpose, since each takes another path through the reading.
test.each([
  [
    'Susamlı simit için yüzde 10 indirim yap, yarın paylaş, takvime not düş',
    'Susamlı simit',
    'ürün kartı, %10 indirim, 1 paylaşım taslağı, takvim notu (16 Mart Pazar)',
    ['16 Mart Pazar 19:00'],
  ],
  ['simide yüzde on beş indirim yap', 'Susamlı simit', 'ürün kartı, %15 indirim', []],
  [
    'su böreğini cuma akşam yedi buçukta paylaş reklam verme',
    'Su böreği',
    '1 paylaşım taslağı',
    ['21 Mart Cuma 19:30'],
  ],
  [
    'yarın ve salı saat 9’da keten gömleğe %20 indirim yapıp paylaş',
    'Keten gömlek',
    'yeni ürün kartı (fiyatsız), %20 indirim (yalnız 16 Mart Pazar, 18 Mart Salı), 2 paylaşım taslağı',
    ['16 Mart Pazar 09:00', '18 Mart Salı 09:00'],
  ],
  ['simit yüzde 10 değil yüzde 20 indirim yap', 'Susamlı simit', 'ürün kartı, %20 indirim', []],
  [
    'simidi yarın değil cuma paylaş reklam yok',
    'Susamlı simit',
    '1 paylaşım taslağı',
    ['21 Mart Cuma 19:00'],
  ],
  ['papatya demetini yarın 18:00’de paylaş', 'Papatya demeti', '1 paylaşım taslağı', ['16 Mart Pazar 18:00']],
  [
    'kargo bisikletini yarın paylaş',
    'Kargo bisikleti 26 jant',
    '1 paylaşım taslağı',
    ['16 Mart Pazar 19:00'],
  ],
  ['elmalı turtayı yarın paylaş', 'Elmalı turta 6 dilim', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  ['yarın su böreğini hikayeye at', 'Su böreği', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  ['yarın su böreğini instagrama koy', 'Su böreği', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  ['yarın instagrama su böreği koyalım', 'Su böreği', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  ['bugün akşam 6’da simidi insta’ya at', 'Susamlı simit', '1 paylaşım taslağı', ['15 Mart Cumartesi 18:00']],
  ['simidi gece 12’de paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['16 Mart Pazar 00:00']],
  [
    'sadece simidi ayın 20’sinde saat 14’te paylaş',
    'Susamlı simit',
    '1 paylaşım taslağı',
    ['20 Mart Perşembe 14:00'],
  ],
  [
    'poğaçanın tanesi yirmi lira yarın saat altıya koy',
    'Poğaça',
    '1 paylaşım taslağı',
    ['16 Mart Pazar 18:00'],
  ],
  ['kırmızı kazağı cuma akşam yediye planla', 'Kırmızı kazak', '1 paylaşım taslağı', ['21 Mart Cuma 19:00']],
  ['saat yedide açma paylaş', 'Açma', '1 paylaşım taslağı', ['16 Mart Pazar 07:00']],
  ['açmayı yarın saat on yedi otuzda paylaş', 'Açma', '1 paylaşım taslağı', ['16 Mart Pazar 17:30']],
  ['yarın on sekiz kırk beşte açma paylaş', 'Açma', '1 paylaşım taslağı', ['16 Mart Pazar 18:45']],
  ['2 kavanoz al 1 öde', '“2 kavanoz al 1 öde”', '1 paylaşım taslağı', ['15 Mart Cumartesi 19:00']],
  ['yaz elbisesini yarın duyur reklam açma', 'Yaz elbisesi', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  [
    'tüm ürünlerde yüzde 20',
    '“Tüm ürünlerde %20 indirim”',
    '1 paylaşım taslağı',
    ['15 Mart Cumartesi 19:00'],
  ],
  [
    'yarın ahşap oyuncaklarda yüzde 20',
    '“16 Mart Pazar ahşap oyuncaklarda %20 indirim”',
    '1 paylaşım taslağı',
    ['15 Mart Cumartesi 19:00'],
  ],
  ['simitlerde yüzde 20 indirim yap', 'Susamlı simit', 'ürün kartı, %20 indirim', []],
  [
    'gevreklere yüzde 10 indirim yap',
    '“Gevreklere %10 indirim”',
    '1 paylaşım taslağı',
    ['15 Mart Cumartesi 19:00'],
  ],
  [
    'kasklara yüzde 10 indirim yap',
    '“Kasklara %10 indirim”',
    '1 paylaşım taslağı',
    ['15 Mart Cumartesi 19:00'],
  ],
  [
    'katlanır bisiklet son bir tane yarın paylaş',
    'Katlanır bisiklet son bir tane',
    '1 paylaşım taslağı',
    ['16 Mart Pazar 19:00'],
  ],
  ['2 al 1 öde kampanyasını yarın paylaş', '2 al 1 öde', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  ['kadınlar gününde 11 gülü paylaş', '11 gül', '1 paylaşım taslağı', [undefined]],
  ['anneler gününden bir gün önce lale paylaş', 'Lale', '1 paylaşım taslağı', [undefined]],
  [
    'Anneler Günü buketini yarın paylaş',
    'Anneler Günü buketi',
    '1 paylaşım taslağı',
    ['16 Mart Pazar 19:00'],
  ],
  ['yılbaşı gecesi için kırmızı kokina paylaş', 'Kırmızı kokina', '1 paylaşım taslağı', [undefined]],
  ['simidi yılbaşı gecesi saat 10’da paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  ['simidi bayramın ilk günü paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  ['simidi gelecek ay paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  ['simidi gelecek ayın 20’sinde paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['20 Nisan Pazar 19:00']],
  ['simidi nisanın 5’inde paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['5 Nisan Cumartesi 19:00']],
  [
    'simidi ayın 20’sinde ve 25’inde paylaş',
    'Susamlı simit',
    '2 paylaşım taslağı',
    ['20 Mart Perşembe 19:00', '25 Mart Salı 19:00'],
  ],
  ['simidi nisan ayının 5’inde paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['5 Nisan Cumartesi 19:00']],
  [
    'simidi 5 nisan 2036 tarihinde paylaş',
    'Susamlı simit',
    '1 paylaşım taslağı',
    ['5 Nisan Cumartesi 19:00'],
  ],
  ['simidi 5 mayıs 2037 saat 10’da paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['5 Mayıs 2037 10:00']],
  ['simidi 3 mart 2036’da paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  [
    'ahmet usta yarın izinli onu yazma, fren balatasını salı paylaş',
    'Fren balatası',
    '1 paylaşım taslağı',
    ['18 Mart Salı 19:00'],
  ],
  [
    'simidi yarın paylaş geçen hafta çok sevildi',
    'Susamlı simit',
    '1 paylaşım taslağı',
    ['16 Mart Pazar 19:00'],
  ],
  ['kupanın gelişi 80 lira bunu yazma yarın paylaş', 'Kupa', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  ['dana kıyma için reklam ver kasap Ali’nin adını yazma', 'Dana kıyma', 'reklam taslağı', []],
  ['takvime not: vitrin düzeni', 'Vitrin düzeni', 'takvim notu (15 Mart Cumartesi)', []],
  [
    'yarın dükkan kapalı bunu paylaş',
    '“16 Mart Pazar dükkan kapalı”',
    '1 paylaşım taslağı',
    ['15 Mart Cumartesi 19:00'],
  ],
  [
    'cumartesi 15’te kapatıyoruz diye duyur',
    '“15 Mart Cumartesi 15’te kapatıyoruz”',
    '1 paylaşım taslağı',
    [undefined],
  ],
  ['bugün 08:00’de simidi paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  [
    'susamlı simit tepsisi 400 lira yarın paylaş',
    'Susamlı simit tepsisi',
    '1 paylaşım taslağı',
    ['16 Mart Pazar 19:00'],
  ],
  ['fiyat yazma örgü atkıyı yarın paylaş', 'Örgü atkı', '1 paylaşım taslağı', ['16 Mart Pazar 19:00']],
  ['simidi 8 de paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['16 Mart Pazar 08:00']],
  ['simidi 3 gün sonra sabah 7 de paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['18 Mart Salı 07:00']],
  ['simidi önümüzdeki hafta paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['22 Mart Cumartesi 19:00']],
  ['simidi 15.04 te 18:30 da paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['15 Nisan Salı 18:30']],
  ['lale buketini 15.04’te paylaş', 'Lale buketi', '1 paylaşım taslağı', ['15 Nisan Salı 19:00']],
  ['simidi yarın 9.10’da paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['16 Mart Pazar 09:10']],
  ['simidi 9.10’da paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  ['simidi paylaş hemen', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  ['simidi cmt 12 de paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  ['simidi hemen paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  [
    'simidi salı 10:30 ve cuma 20:00’de paylaş',
    'Susamlı simit',
    '2 paylaşım taslağı',
    [undefined, undefined],
  ],
  ['ipek şalı akşama doğru paylaş', 'İpek şal', '1 paylaşım taslağı', ['15 Mart Cumartesi 19:00']],
  ['simidi yarın 14 30 paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['16 Mart Pazar 14:30']],
  ['simidi öbürsü gün tekrar paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['17 Mart Pazartesi 19:00']],
  ['simidi yarın sabah ve akşam paylaş', 'Susamlı simit', '1 paylaşım taslağı', [undefined]],
  ['bana yarın toptancıyı hatırlat', 'Toptancı', 'takvim notu (16 Mart Pazar)', []],
  ['yarın toplantı için hatırlatma ekle', 'Toplantı', 'takvim notu (16 Mart Pazar)', []],
  ['simidi öğleden sonra paylaş', 'Susamlı simit', '1 paylaşım taslağı', ['15 Mart Cumartesi 15:00']],
  ['lale buketini ay sonunda paylaş', 'Lale buketi', '1 paylaşım taslağı', [undefined]],
  [
    'Tahinli simit için reklam ver, 2 Nisan için takvime not al',
    'Tahinli simit',
    'reklam taslağı, takvim notu (2 Nisan Çarşamba)',
    [],
  ],
])('Velko plans only what “%s” asks', async (order, product, steps, times) => {
  // Two rows show how timeOf treats a passed hour. "saat yedide" names no day, so 07:00 moves on
  // to Sunday. "bugün 08:00’de" names today, where that hour is gone, so the time stays open
  // instead of moving.
  const { plan } = await (await makeBakery()).tell(order)
  // planFor adds this sentence once if at least one draft has no time, however many are open.
  const openTime = plan.shares.some(({ when }) => !when) ? ' Paylaşım zamanını taslağın sayfasında seç.' : ''
  // The whole sentence is compared, so a step too many fails a row just as a missing one does.
  expect(plan.summary).toBe(`${product} için hazırladıklarım: ${steps}.${openTime}`)
  expect(plan.shares.map(({ when }) => when)).toEqual(times)
})

// The second column is the text of the post. "Yarın paylaş" is the command: it sets the time and
// leaves the text. Days inside the message are written out from the Saturday, so "salı" becomes 18
// Mart Salı and "bu hafta" ends on Sunday the 16th. What is no single coming day stays as it was
// said, such as "Pazar günleri" or the range "5-8 nisan", and so does a date with its year. A
// discount for a group of people or for a second item is such a message too, not a discount on a
// card.
test.each([
  ['1 nisan kapalıyız 2 nisan açığız yarın paylaş', '1 Nisan Salı kapalıyız 2 Nisan Çarşamba açığız'],
  ['Pazar günleri kapalıyız yarın paylaş', 'Pazar günleri kapalıyız'],
  // Said on a Saturday.
  ['cuma ve cumartesi kapalıyız yarın paylaş', '21 Mart Cuma ve 22 Mart Cumartesi kapalıyız'],
  ['İnstagrama salı kapalıyız yarın paylaş', '18 Mart Salı kapalıyız'],
  ['5-8 nisan arası kapalıyız yarın paylaş', '5-8 nisan arası kapalıyız'],
  ['bu hafta tüm çaylarda yüzde 10 yarın paylaş', '16 Mart Pazar gününe kadar tüm çaylarda %10 indirim'],
  ['ay sonuna kadar kargo bedava yarın paylaş', '31 Mart Pazartesi gününe kadar kargo bedava'],
  ['konserimiz salı 19:00 da yarın paylaş', 'Konserimiz 18 Mart Salı 19:00 da'],
  ['5 ocak 2037 pazartesi kapalıyız yarın paylaş', '5 ocak 2037 pazartesi kapalıyız'],
  ['efsane cumaya özel tüm ürünlerde yüzde 20 yarın paylaş', 'Efsane cumaya özel tüm ürünlerde %20 indirim'],
  ['cumaya kadar kargo bedava yarın paylaş', '21 Mart Cuma gününe kadar kargo bedava'],
  ['salı maç var erken gelin bunu yarın paylaş', '18 Mart Salı maç var erken gelin'],
  ['imza günü salı saat 3 te bunu yarın duyur', 'İmza günü 18 Mart Salı saat 3 te'],
  ['öğrenciye yüzde 10 indirim yap yarın paylaş', 'Öğrenciye %10 indirim'],
  ['susamlı simitte emeklilere yüzde 20 yarın paylaş', 'Susamlı simitte emeklilere %20 indirim'],
  ['simide hafta içi yüzde 10 indirim yap yarın paylaş', 'Simide hafta içi %10 indirim'],
  ['emeklilere simitte yüzde 20 indirim yarın paylaş', 'Emeklilere simitte %20 indirim'],
  ['salıdan itibaren simide %10 indirim yarın paylaş', '18 Mart Salı gününden itibaren simide %10 indirim'],
  ['2. ürüne yüzde 50 indirim yarın paylaş', '2. ürüne %50 indirim'],
  ['simide haftaya yüzde 20 indirim yarın paylaş', 'Simide haftaya %20 indirim'],
  ['simitte üç al iki öde yarın paylaş', 'Simitte üç al iki öde'],
  // The bakery has one “su böreği”.
  ['suya yüzde 10 indirim yarın paylaş', 'Suya %10 indirim'],
  // And two of these.
  ['gevreğe yüzde 10 indirim yarın paylaş', 'Gevreğe %10 indirim'],
  [
    'pazartesi aşure yapıyoruz sipariş alınır yarın paylaş',
    '17 Mart Pazartesi aşure yapıyoruz sipariş alınır',
  ],
  ['su böreği tükendi yaz yarın paylaş', 'Su böreği tükendi'],
  ['annem hastanede, sadece pazartesi kapalıyız yaz, yarın paylaş', '17 Mart Pazartesi kapalıyız'],
  ['domates 45 biber 60 lira yarın paylaş', 'Domates 45 biber 60 TL'],
  ['susamlı simit 15 lira açma 20 lira yarın paylaş', 'Susamlı simit 15 TL açma 20 TL'],
  ['emoji koyma tüm çaylarda yüzde 10 yarın paylaş', 'Tüm çaylarda %10 indirim'],
])('“%s” makes one post, as it was said, and no product', async (order, message) => {
  const { plan } = await (await makeBakery()).tell(order)
  // The summary names one post draft and nothing else, although several rows speak of a discount
  // or of a product that has a card.
  expect(plan.summary).toBe(`“${message}” için hazırladıklarım: 1 paylaşım taslağı.`)
  expect(plan.shares).toEqual([{ when: '16 Mart Pazar 19:00', caption: expect.stringContaining(message) }])
})

// The third column is needed only where the product is not the sesame simit. A span with an end
// alone starts today, and days that have passed are cut off: "10-20 mart" runs from the 15th to
// the 20th. "Üç gün boyunca" counts today, so it ends on the 17th. The 31st of April falls back to
// the 30th. "Bugünden itibaren" has no end, so that discount lasts and shows no days.
test.each([
  ['Sadece bugün simide yüzde elli indirim yap', '%50 indirim (yalnız 15 Mart Cumartesi)'],
  ['Susamlı simit sadece bugün yüzde 50', '%50 indirim (yalnız 15 Mart Cumartesi)'],
  ['cuma günü simide yüzde 20 indirim yap', '%20 indirim (yalnız 21 Mart Cuma)'],
  ['simide pazar pazartesi %20', '%20 indirim (yalnız 16 Mart Pazar – 17 Mart Pazartesi)'],
  ['simide yüzde 20 indirim yap cuma', '%20 indirim (yalnız 21 Mart Cuma)'],
  ['üç gün boyunca simide %15 indirim', '%15 indirim (yalnız 15 Mart Cumartesi – 17 Mart Pazartesi)'],
  ['cumadan pazara kadar simide %10 indirim', '%10 indirim (yalnız 21 Mart Cuma – 23 Mart Pazar)'],
  ['simide hafta sonuna kadar %10 yap', '%10 indirim (yalnız 15 Mart Cumartesi – 16 Mart Pazar)'],
  ['simide nisanın 5’i ile 8’i arası %10 yap', '%10 indirim (yalnız 5 Nisan Cumartesi – 8 Nisan Salı)'],
  ['simide 18 mart 2036’ya kadar %10 yap', '%10 indirim (yalnız 15 Mart Cumartesi – 18 Mart Salı)'],
  ['simide ay sonuna kadar %10 yap', '%10 indirim (yalnız 15 Mart Cumartesi – 31 Mart Pazartesi)'],
  ['5-8 nisan simide %10 indirim', '%10 indirim (yalnız 5 Nisan Cumartesi – 8 Nisan Salı)'],
  ['10-20 mart arası simide %10 indirim', '%10 indirim (yalnız 15 Mart Cumartesi – 20 Mart Perşembe)'],
  ['31 nisanda simide %10 indirim yap', '%10 indirim (yalnız 30 Nisan Çarşamba)'],
  ['bugünden itibaren simide %10 indirim yap', '%10 indirim'],
  ['Pazar simidine yüzde 10 indirim yap', '%10 indirim', 'Pazar simidi'],
])('the discount of “%s” is %s', async (order, discount, product = 'Susamlı simit') => {
  const { shop, tell } = await makeBakery()
  // With this card in the shop, "Pazar" belongs to a product's name. The discount must then have
  // no days, where otherwise a Sunday could be read.
  if (product.startsWith('Pazar')) saveCards(shop.workspaceId, [{ name: product }])
  const { plan } = await tell(order)
  expect(plan.summary).toBe(`${product} için hazırladıklarım: ürün kartı, ${discount}.`)
})

// The place of the day decides what it is for. Before "%20 indirimle" it limits the discount as
// well as the post. Between that and "paylaş" it is for the post alone, and the discount has no
// limit. "Sadece bugün" limits it to Saturday.
test.each([
  ['simidi yarın %20 indirimle paylaş', '%20 indirim (yalnız 16 Mart Pazar)'],
  ['yarın simidi %20 indirimle paylaş', '%20 indirim (yalnız 16 Mart Pazar)'],
  ['simidi %20 indirimle yarın paylaş', '%20 indirim'],
  ['simidi sadece bugün %20 indirimle paylaş', '%20 indirim (yalnız 15 Mart Cumartesi)'],
  // It is told while it lasts, and not on its last day.
  [
    'simidi salıya kadar %20 indirimle paylaş',
    '%20 indirim (yalnız 15 Mart Cumartesi – 18 Mart Salı)',
    '15 Mart',
  ],
])('of “%s” the discount is %s', async (order, discount, day = '') => {
  const { plan } = await (await makeBakery()).tell(order)
  expect(plan.summary).toContain(`ürün kartı, ${discount}, 1 paylaşım taslağı`)
  // The last row gives a day, because its post has to go out on the 15th, when the discount
  // begins, and not on the Tuesday that ends it.
  expect(plan.shares[0]?.when).toContain(day)
})

// The two cards differ in their weight alone. 850 and 450 each find their own, whether the order
// says "gram" or "gramlık" and the card "gr". 250 matches neither, so it stays in the name of a
// new product instead of falling to the nearest card.
test.each([
  ['850 gramlık balı yarın paylaş', 'Bal 850 gr'],
  ['450 gram balı yarın paylaş', 'Bal 450 gr'],
  ['250 gramlık balı yarın paylaş', '250 gramlık bal'],
  ['2 kiloluk peyniri yarın paylaş', '2 kiloluk peynir'],
])('“%s” is about “%s”', async (order, product) => {
  const { shop, tell } = await makeBakery()
  saveCards(shop.workspaceId, [{ name: 'Bal 850 gr' }, { name: 'Bal 450 gr' }])
  const { plan } = await tell(order)
  expect(plan.summary).toBe(`${product} için hazırladıklarım: 1 paylaşım taslağı.`)
})

test('a discount that was told for some days holds on these alone, and then the card’s earlier one is back, until a lasting one comes', async () => {
  // Only the date is faked. Timers keep running, so whatever the steps wait for still comes to an
  // end.
  vi.useFakeTimers({ toFake: ['Date'], now: SATURDAY })
  // Registered at once, so the real clock is back for the next test even if an expectation fails.
  onTestFinished(() => void vi.useRealTimers())
  const { shop, tell } = await makeBakery()
  // Moves the clock to so many days after the Saturday and reads what a customer would see then:
  // the price to pay and the percentage. The clock stays there until it is set again.
  const seenAfter = (days: number) => {
    vi.setSystemTime(SATURDAY + days * DAY_MS)
    const simit = listShownCards(shop.workspaceId).find(({ name }) => name === 'Susamlı simit')!
    return [priceToPay(simit), simit.discountPercent]
  }
  // Approved one after another, not together, because each discount has to meet the card as the
  // one before left it: first a lasting 10%, then 20% for Monday, then 50% for today.
  for (const order of [
    'simide yüzde 10 indirim yap',
    'pazartesi simide yüzde 20 indirim yap',
    'simide sadece bugün yüzde 50 indirim yap',
  ])
    await approveStep(shop, (await tell(order)).id, 'tarvik')
  // All from 15 TL. Saturday has its own 50% and costs 7.5, Sunday falls back to the lasting 10%
  // at 13.5, Monday has its 20% at 12, and Tuesday is back at 13.5.
  expect([0, 1, 2, 3].map(seenAfter)).toEqual([
    [7.5, 50],
    [13.5, 10],
    [12, 20],
    [13.5, 10],
  ])

  // The clock still stands on Tuesday after the last reading, so it goes back before the next
  // order.
  vi.setSystemTime(SATURDAY)
  await approveStep(shop, (await tell('simide yüzde 40 indirim yap')).id, 'tarvik')
  // Saturday and Monday are the two days that had discounts of their own. Both now show 40% off 15
  // TL, which is 9, so a new lasting discount clears the earlier ones for single days too.
  expect([0, 2].map(seenAfter)).toEqual([
    [9, 40],
    [9, 40],
  ])
})

// A price in the order takes the place of the card's 15 TL. A sum for something else, such as a
// courier, a gift box or free delivery above 500 TL, is told in its own words, and the card's
// price stays beside it. A discount for Monday must not lower the price in a post for Sunday, so
// there the days are told and the price is still 15 TL.
test.each([
  ['papatya demetini yarın paylaş, fiyatı 120 lira olsun', 'Fiyat: 120 TL'],
  ['simidi yirmi liradan bugün paylaş', 'Fiyat: 20 TL'],
  ['simidi yarın paylaş, son fiyat 20 lira', 'Fiyat: 20 TL'],
  ['simidi yarın paylaş, kurye 60 lira', 'Kurye 60 TL.\nFiyat: 15 TL'],
  ['simidi yarın paylaş hediye kutusu 40 lira', '15 TL. Hediye kutusu 40 TL.'],
  ['simidi yarın paylaş, 500 lira üzeri kargo bedava', '500 TL üzeri kargo bedava.\nFiyat: 15 TL'],
  ['kilosu üç yüz liradan çileği yarın paylaş', 'Kilosu 300 TL'],
  ['simit on liradan başlıyor yarın paylaş', '10 TL’den başlıyor'],
  ['sadece simit 10 tl paylaş', 'Fiyat: 10 TL'],
  [
    'simide pazartesi yüzde 20 indirim yap, yarın paylaş',
    'İndirim yalnız 17 Mart Pazartesi geçerli.\nFiyat: 15 TL',
  ],
])('the draft of “%s” tells “%s”', async (order, offer) => {
  const { plan } = await (await makeBakery()).tell(order)
  const { caption = '' } = plan.shares[0] ?? {}
  expect(caption).toContain(offer)
  // The command to share is taken out of the notes and must not be left over as a sentence.
  expect(caption).not.toContain('Paylaş.')
  // All sums of the caption are compared with those of the offer, in order. The check for the
  // offer alone would let a caption pass that also tells the card's 15 TL beside a new price of
  // 20.
  expect(caption.match(/\d+ TL/g)).toEqual(offer.match(/\d+ TL/g))
})

// Where an order holds several sums, the one that the product is now sold for counts: 12 in "20
// den 12 ye", 30 in "15 değil 30", and 12 again where 7 is what the shop pays. Without "lira" a
// sum below 25 could be an hour, so 12 is taken as a price because of verbs such as "veriyoruz"
// and "düşürdük". 30 is above that limit and needs no such verb.
test.each([
  ['simidi 12 ye veriyoruz yarın paylaş', '12'],
  ['simidi 12 liraya indir yarın paylaş', '12'],
  ['simidin fiyatı artık 30 olsun yarın duyur', '30'],
  ['simidi 20 den 12 ye düşürdük yarın paylaş', '12'],
  ['simit 15 değil 30 yarın paylaş', '30'],
  ['simidi yarın 30 dan paylaşalım', '30'],
  ['simidi 30 liradan koy yarın', '30'],
  ['simidi fırından 7 ye alıyoruz 12 ye satıyoruz yarın paylaş', '12'],
])(
  'of “%s” the post tells the new price, without the card’s own discount, and the plan both',
  async (order, price) => {
    const { shop, tell } = await makeBakery()
    // Gives the bakery's card a discount of its own. Its price stays, as the 15 TL in the summary
    // shows.
    saveCards(shop.workspaceId, [{ name: 'Susamlı simit', discountPercent: 10 }])
    const { plan } = await tell(order)
    expect(plan.summary).toBe(
      `Susamlı simit için hazırladıklarım: 1 paylaşım taslağı. Paylaşımda ${price} TL, kartta 15 TL yazıyor.`,
    )
    // A discount would follow the price after a dot, as in "15 TL · %10 indirim". The pattern
    // rules that out, since the card's 10% must not be taken off a price that was just named.
    expect(plan.shares).toEqual([
      { when: '16 Mart Pazar 19:00', caption: expect.stringMatching(`Fiyat: ${price} TL(?! ·)`) },
    ])
  },
)

// No step changes the price of a card, so the summary points to the Products page. The first row
// also asks for a post, which is drafted with the price said, and the advice follows the
// comparison of both prices. The second asks for nothing else, so the advice is the whole answer.
test.each([
  ['simidi 12 liraya indir, kartta da değiştir, yarın paylaş', 'kartta 15 TL yazıyor. Kartın fiyatını'],
  ['simidi 12 liraya indir', 'Kartın fiyatını Ürünler sayfasında'],
])('whoever wants the price of the card changed, as in “%s”, reads where', async (order, where) => {
  const { plan } = await (await makeBakery()).tell(order)
  expect(plan.summary).toContain(where)
  // A new price alone must not turn into a step for the product card.
  expect(plan.tarvik).toBeUndefined()
})

// Each row has a number near the product that is not its selling price: what the shop paid, an
// hour, or an amount taken off. The card's 15 TL has to remain. "16:40 a" and "16.40’a" have the
// same ending as a price would, and the third column shows that both are read as the hour.
test.each([
  ['simidi 7 liraya aldık yarın paylaş', 'Fiyat: 15 TL', '16 Mart Pazar 19:00'],
  ['simidi toptancıdan 7 den alıyoruz yarın paylaş', 'Fiyat: 15 TL', '16 Mart Pazar 19:00'],
  ['simidi cuma 16:40 a planla', 'Fiyat: 15 TL', '21 Mart Cuma 16:40'],
  ['simidi cuma 16.40’a planla', 'Fiyat: 15 TL', '21 Mart Cuma 16:40'],
  ['simide 5 lira indirim yap yarın paylaş', '5 TL indirim.\nFiyat: 15 TL', '16 Mart Pazar 19:00'],
])('in “%s” no other sum is taken for the price', async (order, offer, when) => {
  const { plan } = await (await makeBakery()).tell(order)
  expect(plan.shares).toEqual([{ when, caption: expect.stringContaining(offer) }])
})

// Four reasons for silence. The card's price is hidden on request. The tray is a product of its
// own and must not borrow the simit's 15 TL. The 250 TL of the cup were said, but are to be
// hidden. The 80 TL are what the cup cost the shop.
test.each([
  'simidi yarın paylaş fiyatı yazma',
  'susamlı simit tepsisini yarın paylaş',
  'kupa 250 lira yarın paylaş fiyatı yazma',
  'kupanın gelişi 80 lira bunu yazma yarın paylaş',
])('the draft of “%s” tells no price', async (order) => {
  const { plan } = await (await makeBakery()).tell(order)
  // No digit and no form of "fiyat" may appear, so both a leaked sum and a label left without its
  // sum would fail.
  expect(plan.shares[0]?.caption).not.toMatch(/\d|fiyat/i)
})

// The second column is a piece of the answer and tells which exit planFor took. "Anlayamadım"
// means that product or task is missing, "Paylaşma dediğin için" that a post was refused, "gününü
// anlayamadım" that the note's day is open, and "ayrı söyle" that several things were asked for at
// once. Taking back a discount or an ad is not among the tasks, so those orders are not
// understood.
test.each([
  ['hava bugün çok güzel', 'anlayamadım'],
  ['yarın paylaş', 'anlayamadım'],
  ['bugün ne paylaşayım', 'anlayamadım'],
  ['dünkü gönderiyi tekrar paylaş', 'anlayamadım'],
  ['simidi paylaşma', 'Paylaşma dediğin için'],
  ['susamlı simit bitti yarın paylaşma', 'Paylaşma dediğin için'],
  ['ay sonunda kira takvime not al', 'gününü anlayamadım'],
  ['simidi instagrama koyma', 'Paylaşma dediğin için'],
  ['simitteki yüzde 10 indirimi kaldır', 'anlayamadım'],
  ['simit reklamını iptal et', 'anlayamadım'],
  ['tüm ürünlerdeki yüzde 20 indirimi kaldır', 'anlayamadım'],
  ['su böreğine yüzde 10 indirim yap susamlı simidi yarın paylaş', 'ayrı söyle'],
  ['çaya yüzde 10, poğaçaya yüzde 20 indirim yap', 'ayrı söyle'],
  ['keki yarın paylaş kurabiyeyi cuma paylaş', 'ayrı söyle'],
  ['kek yarın 9 da, kurabiye cuma 10 da paylaş', 'ayrı söyle'],
  ['kek 10 da kurabiye 12 de paylaş', 'ayrı söyle'],
  ['keki yarın kurabiyeyi cuma paylaş', 'ayrı söyle'],
  ['simidi yarın paylaş, takvime toptancıyı ara notu ekle', 'ayrı söyle'],
])('“%s” gets advice and no step', async (order, advice) => {
  const { shop, tell } = await makeBakery()
  const { id, plan } = await tell(order)
  // The whole plan is compared, so a product card, an ad or a note in it would fail the row as
  // well.
  expect(plan).toEqual({ summary: expect.stringContaining(advice), shares: [] })
  // Even a plan without steps is kept under an id. The refusal has to name the missing step, which
  // shows that the plan itself was found.
  await expect(approveStep(shop, id, 'share')).rejects.toThrow('böyle bir adım yok')
})

test.each(['tr', 'en'] as const)(
  'the example in the question back works as it stands (%s)',
  async (locale) => {
    const shop = { ...makeActor(), locale }
    const asked = await createPlan(shop, { text: 'merhaba' }, SATURDAY)
    // Takes what stands between the curly quotes of the answer, just as a shopkeeper would copy
    // it. Without such an example the next order would be empty and the test would fail.
    const [, example = ''] = /“(.+)”/.exec(asked.plan.summary) ?? []
    const { plan } = await createPlan(shop, { text: example }, SATURDAY)
    // This shop has no cards, so the product's name comes from the example itself and differs by
    // language. "16 " is in the date of both, as in "16 Mart Pazar" and "Sunday 16 March".
    expect(plan).toMatchObject({
      tarvik: { productName: expect.stringMatching(/^(?:Susamlı|Sesame) simit$/), discountPercent: 10 },
      shares: [{ when: expect.stringContaining('16 ') }],
      radar: {},
    })
  },
)

// English orders get Turkish commands and times before they are read. "In 3 days" becomes "3 gün
// sonra" and gives Tuesday. "On april 15" becomes "ay sonunda", an open time, so the post gets
// none even though 8 pm was said. The shop has no cards, hence the new card without a price, and
// hence no comparison with the 12 TL. The last two rows would be messages. Half translated they
// could not be posted, so their subject is emptied and the answer is that nothing was understood.
test.each([
  [
    'share the sesame simit in 3 days',
    'Prepared for Sesame simit: 1 post draft.',
    ['Tuesday 18 March 19:00'],
  ],
  [
    'share the sesame simit on april 15 at 8 pm',
    'Prepared for Sesame simit: 1 post draft. Choose the time on the draft’s page.',
    [undefined],
  ],
  [
    'lower the sesame simit to 12 TL and share it tomorrow',
    'Prepared for Sesame simit: 1 post draft.',
    ['Sunday 16 March 19:00'],
  ],
  // Said on a Saturday.
  [
    'share the sesame simit next saturday',
    'Prepared for Sesame simit: 1 post draft.',
    ['Saturday 22 March 19:00'],
  ],
  [
    'sesame simit 10% off until monday',
    'Prepared for Sesame simit: new product card (no price), 10% off (only on Saturday 15 March – Monday 17 March).',
    [],
  ],
  [
    '10% off the sesame simit today only',
    'Prepared for Sesame simit: new product card (no price), 10% off (only on Saturday 15 March).',
    [],
  ],
  ['next friday we open at 11, share it today', expect.stringContaining('did not understand'), []],
  ['10% off for students', expect.stringContaining('did not understand'), []],
])('of “%s” Velko understands what is sure', async (text, summary, times) => {
  const { plan } = await createPlan({ ...makeActor(), locale: 'en' }, { text }, SATURDAY)
  // Some rows give a matcher instead of a text, which toEqual accepts and toBe would not.
  expect(plan.summary).toEqual(summary)
  expect(plan.shares.map(({ when }) => when)).toEqual(times)
})

// The order asks for all four steps, so one plan can show both that telling stores nothing and
// that each approval has its effect.
test('nothing is stored before its step, each step happens once, and the plan is the shop’s alone', async () => {
  const { shop, tell } = await makeBakery()
  const { workspaceId } = shop
  const before = listCards(workspaceId)
  const { id } = await tell('Simide yüzde 10 indirim yap, yarın 12:30’da paylaş, reklam ver, takvime not düş')
  expect([listCards(workspaceId), listPosts(workspaceId), listPlanItems(workspaceId)]).toEqual([
    before,
    [],
    [],
  ])
  // The id is right but the workspace is another one, and the answer is the same as for a plan
  // that does not exist.
  expect(() => openPlan(makeActor().workspaceId, id)).toThrow('bulunamadı')

  for (const step of VELKO_STEPS) {
    // Two people of the same shop approve the same step at once. Exactly one of them may be told
    // that it was already done, which means that the other call did the work.
    const answers = await Promise.all([approveStep(shop, id, step), approveStep(makeMember(shop), id, step)])
    expect(answers.filter(({ already }) => already)).toHaveLength(1)
  }
  // Only the first card changes, and only in its discount. A second card or a changed price would
  // show here.
  expect(listCards(workspaceId)).toEqual([
    { ...before[0], hasDiscount: true, discountPercent: 10 },
    ...before.slice(1),
  ])
  const posts = listPosts(workspaceId)
  // 12:30 in the shop is 09:30 in UTC. The caption has the card's price and its new discount side
  // by side, because the order named no price of its own.
  expect(posts).toMatchObject([
    {
      status: 'review',
      scheduledAt: '2036-03-16T09:30:00.000Z',
      caption: expect.stringContaining('15 TL · %10 indirim'),
    },
  ])
  // The post's picture has to be an asset of this workspace, not merely a reference that is set.
  expect(findAssetByRef(workspaceId, posts[0]!.processedImage)).toBeDefined()
  expect(listPlanItems(workspaceId)).toMatchObject([
    { day: '2036-03-16', title: 'Susamlı simit: %10 indirim' },
  ])
  // Approving a step that is already done still gives its reference, here with the id of the card.
  expect((await approveStep(shop, id, 'ads')).ref).toContain(`urun=${before[0]?.id}`)
})

test('a provider that hangs leaves the order to be read by its words', async () => {
  await providerHangs()
  // When no answer comes, understand returns the order as its words gave it, so product and
  // discount are the same as without a provider.
  const { plan } = await (await makeBakery()).tell('simide yüzde on indirim yap')
  expect(plan.tarvik).toEqual({ productName: 'Susamlı simit', discountPercent: 10 })
})

// The 25 TL were said and are to be hidden. If the card's 15 TL took their place, the post would
// name a price that the shopkeeper had just contradicted, so notesFor drops the card's price as
// soon as any other was said.
test('the card’s price is not told beside another that was said and is to be hidden', async () => {
  const { plan } = await (await makeBakery()).tell('simidi yarın paylaş 25 lira, pazarlık payı var onu yazma')
  expect(plan.shares[0]?.caption).not.toContain('15 TL')
})

// The subject of a message is a whole sentence and not a product's name. The photo therefore
// depends on the card id that the order itself carries into the plan.
test('a message about a card goes out with its photo', async () => {
  const { shop, tell } = await makeBakery()
  await approveStep(shop, (await tell('susamlı simit 20 lira oldu paylaş')).id, 'share')
  expect(findAssetByRef(shop.workspaceId, listPosts(shop.workspaceId)[0]!.processedImage)).toBeDefined()
})

test('each draft has a copy of the card’s photo that goes with it alone', async () => {
  const { shop, tell } = await makeBakery()
  await approveStep(shop, (await tell('susamlı simidi salı ve cuma paylaş')).id, 'share')
  const photos = listPosts(shop.workspaceId).map(
    (post) => findAssetByRef(shop.workspaceId, post.processedImage)?.id,
  )
  // Tuesday and Friday make two posts, and two different ids show that neither shares its asset
  // with the other.
  expect(new Set(photos).size).toBe(2)
  // A missing asset would count as a value of its own in the set, so one photo and one gap would
  // also make two. This line rules that out.
  expect(photos).not.toContain(undefined)
})

test('a recording is not heard', async () => {
  // A request with audio instead of text is rejected outright and gets no plan with advice in it.
  await expect(createPlan(makeActor(), { audioBase64: 'AAAA' })).rejects.toThrow('dinlenemiyor')
})

test('a provider plans the posts, and can neither change a discount nor add a step', async () => {
  // The day is left null on purpose, so that it has to come from the order's words.
  const shares = [{ day: null, time: '14:30', caption: 'Modelden' }]
  // The answer contradicts the order in its product and its discount and adds an ad. The discount
  // and the ad are not part of the shape that askForPosts reads, so they get no further.
  await providerSays({ subject: 'börek', discountPercent: 50, shares, wantsAd: true })
  const { plan } = await (await makeBakery()).tell('simide yüzde on indirim yap, salı öğleden sonra paylaş')
  // With a discount in the order, the product of the words is kept too. Otherwise the 10% meant
  // for the simit would land on the "börek" of the answer.
  expect(plan.tarvik).toEqual({ productName: 'Susamlı simit', discountPercent: 10 })
  // Day and hour come from two sources: Tuesday from the words, 14:30 from the answer, which is
  // more exact than "öğleden sonra". The caption is the provider's.
  expect(plan.shares).toEqual([{ when: '18 Mart Salı 14:30', caption: expect.stringContaining('Modelden') }])
  expect(plan.ads).toBeUndefined()
})
