/*
 * Checks the writers of scripts, voice posts, week plans and bundles from the spoken or typed text
 * to the finished caption. The first tables call the readers directly and pin what becomes name,
 * price and details. After them the writers run twice over: without keys, where their own
 * sentences are judged, and with a fake provider, whose answer is either taken or replaced by the
 * own text. The writers share one shop, and tests that change something outside themselves use a
 * shop of their own or clean up.
 */
import { rmSync, writeFileSync } from 'node:fs'
import { describe, expect, onTestFinished, test } from 'vitest'
import type { BundleRequest } from '#composer/bundle/bundle-offer.ts'
import {
  SCRIPT_AUDIENCES,
  SCRIPT_PLATFORMS,
  SCRIPT_TONES,
  type ScriptRequest,
} from '#posts/script/reel-script.ts'
import { listCards, saveCards } from '#service/products/cards.ts'
import { SETTINGS_FILE } from '#service/settings-file.ts'
import { inventionIn } from '#service/writer/truth/invention.ts'
import { providerHangs, providerSays } from '#tests/kit/fake-provider.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { writeBatchPlan } from './batch-plan.ts'
import { writeBundleOffer } from './bundle.ts'
import { withAmountsInDigits, withoutCorrected } from './number-words.ts'
import { readSpoken } from './read-spoken.ts'
import { scriptJob, writeScript } from './script.ts'
import { writeVoicePost } from './voice-post.ts'

/**
 * Shared by the writers' tests. No product cards are saved for it here, so a card that one test
 * needs belongs in a workspace of its own.
 */
const shop = makeActor()
/**
 * The plan starts on the day after this one, so the first of its seven days is Sunday, 15 March,
 * and the last is Saturday, 21 March. The dates expected below all count from here.
 */
const SATURDAY = Date.parse('2026-03-14T10:00+03:00')
/**
 * A complete request that tests spread and then change in one or two fields. Its details name a
 * price openly, so a test about hidden or absent prices has to replace them.
 */
const SCRIPT: ScriptRequest = {
  productName: 'Deri kartlık',
  details: '6 kart yuvası, 450 TL',
  brandVoice: SCRIPT_TONES[0],
  audience: SCRIPT_AUDIENCES[0],
  platform: SCRIPT_PLATFORMS[0],
}
/**
 * The space after "hasır şapka " and its small first letter are meant to be there: the caption is
 * expected to list it as "• Hasır şapka", trimmed and with a capital.
 */
const BUNDLE: BundleRequest = {
  mainProduct: 'Keten gömlek',
  suggestedItems: ['hasır şapka ', 'Kemer'],
  discountPercent: 25,
}

/**
 * Plans a week for the given rows and returns its days alone. The title serves as the id too, so
 * rows of one call need different titles.
 */
const weekOf = async (...rows: [title: string, notes: string][]) =>
  (
    await writeBatchPlan(
      shop,
      rows.map(([title, notes]) => ({ id: title, title, notes })),
      SATURDAY,
    )
  ).schedule

// Each row holds what was said, then the name, price and details expected of it. Number words add
// up: "on dört bin beş yüz" is 14 × 1000 + 5 × 100, so 14500 TL. A sum for something beside the
// product, such as a courier, goes to the details and leaves the price empty. Where several sums
// compete, as in "çay 10 lira simit 15 lira", no price is chosen and the details keep the words as
// they were said, so that no sum is tied to the wrong thing.
test.each([
  [
    'Yeni tasarım el yapımı seramik kupa geldi, 250 TL, mat siyah.',
    'Yeni tasarım el yapımı seramik kupa',
    '250 TL',
    'mat siyah',
  ],
  [
    'el yapımı seramik kupa iki yüz elli lira bulaşık makinesine uygun',
    'El yapımı seramik kupa',
    '250 TL',
    'bulaşık makinesine uygun',
  ],
  ['merhaba bugün fırından su böreği çıktı kilosu dörtyüz liradan', 'Su böreği', 'kilosu 400 TL', ''],
  ['Bugün fırından çıktı: peynirli poğaça, tanesi on lira', 'Peynirli poğaça', 'tanesi 10 TL', ''],
  ['çorap 3 tanesi yüz lira', 'Çorap', '', '3 tanesi 100 TL'],
  [
    'yirmi yedi buçuk jant dağ bisikleti on dört bin beş yüz lira disk frenli',
    '27,5 jant dağ bisikleti',
    '14500 TL',
    'disk frenli',
  ],
  [
    'keten gömlek beyaz ve mavi renkleri var fiyatı 2 bin 500 lira',
    'Keten gömlek',
    '2500 TL',
    'beyaz ve mavi renkleri var',
  ],
  ['bir buçuk metre kadife kumaş üç yüz lira', '1,5 metre kadife kumaş', '300 TL', ''],
  ['yüz kremi on iki buçuk lira yüzde on beş indirim', 'Yüz kremi', '12,50 TL', '%15 indirim'],
  ['Yün şal, kargo 40 TL, 1.250,50 TL', 'Yün şal', '1.250,50 TL', 'kargo 40 TL'],
  ['susamlı simit kurye altmış lira', 'Susamlı simit', '', 'kurye 60 TL'],
  ['moto kurye iki yüz lira', 'Moto kurye', '200 TL', ''],
  ['ahşap dolap, montajı 500 lira', 'Ahşap dolap', '', 'montajı 500 TL'],
  ['abiye elbise 2500 lira kapora 1000 lira', 'Abiye elbise', '2500 TL', 'kapora 1000 TL'],
  ['koltuk 3 taksit 9000 lira', 'Koltuk', '', '3 taksit 9000 TL'],
  ['su böreği 500 lira üzeri kargo bedava', 'Su böreği', '', '500 TL üzeri kargo bedava'],
  ['lahmacun paket servis otuz lira', 'Lahmacun', '', 'paket servis 30 TL'],
  ['çelenk nakliye iki yüz lira', 'Çelenk', '', 'nakliye 200 TL'],
  ['piyano nakliyesi 4000 lira', 'Piyano nakliyesi', '4000 TL', ''],
  ['evden eve nakliye 7000 lira', 'Evden eve nakliye', '7000 TL', ''],
  ['gelinlik kiralık 15000 satılık 40000 lira', 'Gelinlik', '', 'gelinlik kiralık 15000 satılık 40000 lira'],
  ['kombi montajı 2000 lira', 'Kombi montajı', '2000 TL', ''],
  ['kazak son fiyat 550 lira', 'Kazak', '550 TL', ''],
  ['oda hafta içi 1800 hafta sonu 2400 lira', 'Oda', '', 'oda hafta içi 1800 hafta sonu 2400 lira'],
  ['hafta içi 300 hafta sonu 400 lira masaj', 'Masaj', '', 'hafta içi 300 hafta sonu 400 lira masaj'],
  ['gitar dersi aylık 600 yıllık 6000 lira', 'Gitar dersi', '', 'gitar dersi aylık 600 yıllık 6000 lira'],
  ['günlük 20 kişilik tekne turu 800 lira', 'Günlük 20 kişilik tekne turu', '800 TL', ''],
  ['simit on beş lira değil yirmi lira', 'Simit', '20 TL', ''],
  [
    'merhaba simit büyük boy yetmiş beş lira küçük boy elli lira',
    'Simit',
    '',
    'simit büyük boy yetmiş beş lira küçük boy elli lira',
  ],
  ['kek dilimi 85, bütün olarak alana 900', 'Kek', '', 'kek dilimi 85, bütün olarak alana 900'],
  ['bugün gelen beyaz zambaklar dalı 60 lira', 'Beyaz zambaklar', 'dalı 60 TL', ''],
  ['kaşar kilosu 750 lira yarım kilosu dört yüz', 'Kaşar', '', 'kaşar kilosu 750 lira yarım kilosu dört yüz'],
  ['yıkama dört yüz cila iki yüz elli', 'Yıkama', '', 'yıkama dört yüz cila iki yüz elli'],
  [
    'keten elbise 900 liradan 700 liraya düştü',
    'Keten elbise',
    '',
    'keten elbise 900 liradan 700 liraya düştü',
  ],
  ['çay 10 lira simit 15 lira', 'Çay', '', 'çay 10 lira simit 15 lira'],
  ['yeni gelen botlar bin beş yüz liradan başlıyor', 'Botlar', '', 'botlar bin beş yüz liradan başlıyor'],
  ['roller blind from 850 lira free fitting', 'Roller blind', '', 'roller blind from 850 lira free fitting'],
  ['direksiyon dersi en az bin lira', 'Direksiyon dersi', '', 'direksiyon dersi en az bin lira'],
  ['karidesin yarım kilosu üç yüz lira', 'Karides', '', 'yarım kilosu 300 TL'],
  [
    'triko kazak bin liradan yedi yüz elliye düştü',
    'Triko kazak',
    '',
    'triko kazak bin liradan yedi yüz elliye düştü',
  ],
  ['kapı kolu 85 lira oldu', 'Kapı kolu', '85 TL', 'kapı kolu 85 TL oldu'],
  ['yeni elbise indi 750 lira', 'Yeni elbise', '750 TL', ''],
  ['ayran küçüğü yirmi beş büyüğü kırk lira', 'Ayran', '', 'ayran küçüğü yirmi beş büyüğü kırk lira'],
  ['küçük çay 15 büyük çay 20 lira', 'Küçük çay', '', 'küçük çay 15 büyük çay 20 lira'],
  [
    'kahvaltı tabağı tek kişilik 250 iki kişilik 450 lira',
    'Kahvaltı tabağı',
    '',
    'kahvaltı tabağı tek kişilik 250 iki kişilik 450 lira',
  ],
  ['bir araç 300 iki araç 500 lira', 'Bir araç', '', 'bir araç 300 iki araç 500 lira'],
  ['bisiklet 1 saat 50 2 saat 90 lira', 'Bisiklet', '', 'bisiklet 1 saat 50 2 saat 90 lira'],
  ['kırk numara bot iki yüz elliye', 'Kırk numara bot', '250 TL', ''],
  ['iphone 15 kılıfı 150 lira', 'iphone 15 kılıfı', '150 TL', ''],
  ['domatesin kilosu otuz liradan', 'Domates', 'kilosu 30 TL', ''],
  ['limonun kilosunu 35 liraya veriyoruz', 'Limon', 'kilosu 35 TL', ''],
  [
    'on bir tane gül yaptım 850 lira akşama kadar götürürüz',
    'On bir tane gül',
    '850 TL',
    'akşama kadar götürürüz',
  ],
  ['gelin buketi şakayık ve gülden', 'Gelin buketi', '', 'şakayık ve gülden'],
  ['çocuk botu 28 numara içi kürklü 850 lira', 'Çocuk botu', '850 TL', '28 numara içi kürklü'],
  ['mavi elbise 40 beden uzun kollu 850 lira', 'Mavi elbise 40 beden', '850 TL', 'uzun kollu'],
  ['tişört 15-16 yaş 450 lira', 'Tişört 15-16 yaş', '450 TL', ''],
  ['on numara bir simit', 'On numara bir simit', '', ''],
  ['ceviz sehpa üç bin iki yüz lira boyu doksan santim', 'Ceviz sehpa', '3200 TL', 'boyu 90 santim'],
  [
    'iphone on üç kılıfı 200 lira iki alana 350 lira',
    'iphone on üç kılıfı',
    '',
    'iphone on üç kılıfı 200 lira iki alana 350 lira',
  ],
])('name, price and details are read from “%s”', (spoken, name, price, details) => {
  // No cards are passed, so the names come from the words alone. `toMatchObject` leaves the other
  // fields of the result unchecked.
  expect(readSpoken(spoken, 'tr')).toMatchObject({ name, price, details })
})

// Here somebody tells about a thing instead of listing it, so the details keep the whole sentence
// and only the name is picked out. In "köpekler için tasma yapıyoruz" the thing follows "için",
// which gives "Tasma". A card can lend its fuller name: "elbise" becomes "Uzun dantelli elbise",
// as one card alone fits. The name stays empty where the grammar leaves a doubt: "terazi" ends
// like a noun with a case, and the computer is only what the part was put into.
test.each([
  ['bu gelinliği geçen hafta getirdik kiralaması 15000 lira', 'Gelinlik', '15000'],
  ['şu gördüğünüz gitarın telleri değişti 6500 lira', 'Gitar', '6500'],
  ['köpekler için tasma yapıyoruz isim de yazıyoruz 400 lira', 'Tasma', '400'],
  ['bu dikiş makinesi bakımdan çıktı sessiz çalışıyor 5500 lira', 'Dikiş makinesi', '5500'],
  ['elbise 40 beden bir düğünde giyildi 1200 lira', 'Uzun dantelli elbise', '1200'],
  ['vitesini değiştirdik dağ bisikleti sıfır gibi oldu 5200 lira', 'Dağ bisikleti', '5200'],
  ['çocuk montu 4 yaştan 10 yaşa kadar var 900 lira kapora almıyoruz', 'Çocuk montu', '900'],
  ['doğum günü süslemesi yapıyoruz 1800 lira', 'Doğum günü süslemesi', '1800'],
  ['kutu oyunu arıyordunuz ya geldi 650 lira', 'Kutu oyunu', '650'],
  ['bu kadar ucuza bulamazsınız peluş ayı 420 lira', 'Peluş ayı', '420'],
  // Nobody said surely what is for sale.
  ['müşterimiz iade etti hiç kullanılmadı 900 lira', '', '900'],
  ['müşterimiz geri getirdi hiç takmamış 900 lira', '', '900'],
  ['bu terazi bakkaldan kalma çalışıyor 2200 lira', '', '2200'],
  ['bu bilgisayara ssd taktım 8500 lira', '', '8500'],
])('“%s” is told whole, of “%s”', (spoken, name, amount) => {
  // A new workspace for each row keeps these cards from naming products in other tests.
  const { workspaceId } = makeActor()
  saveCards(workspaceId, [{ name: 'Uzun dantelli elbise' }, { name: 'Dağ bisikleti' }])
  // The sums in these rows are said in digits, and each row has "lira" once, so this one
  // replacement is all that may differ between the spoken text and the details.
  const details = spoken.replace('lira', 'TL')
  expect(readSpoken(spoken, 'tr', listCards(workspaceId))).toMatchObject({ name, amount, details })
})

// The last version said is the one that counts, and the words of the correction go with the wrong
// one. "Altmış lira değil yetmiş liraya" leaves 70 TL’ye, with the ending of the second sum kept.
// The last row corrects a size and no sum, so its number stays in words.
test.each([
  ['bu kupayı altmış lira değil yetmiş liraya yaptık', 'bu kupayı 70 TL’ye yaptık'],
  ['kolyeyi kapladık 600 lira yok pardon 500', 'kolyeyi kapladık 500 TL'],
  ['çerçeve geldi 400 lira yani sekiz yüz değil dört yüz', 'çerçeve geldi 400 TL'],
  ['bu botu kırk numara pardon kırk bir numara getirdik', 'bu botu kırk bir numara getirdik'],
])('what is corrected in “%s” stays out', (spoken, told) => {
  // Sums are turned into digits first, and the correction is looked for in that text.
  expect(withoutCorrected(withAmountsInDigits(spoken))).toBe(told)
})

// The net that reads secrets errs, and each teaching errs in others.
test('of what somebody says, customers read hardly ever what the shop paid', () => {
  // Each sentence gives 400 or 480 as a cost or a profit, while 620 and 750 are selling prices and
  // may show. The whole result is searched as JSON, so a sum counts as printed whichever field it
  // ends up in.
  const printed = [
    'deri çanta dört yüz liraya mal oldu bunu yazma',
    'dana kıymanın alışı 480 lira yazma satışı 620 lira',
    'kadife kumaşın metresini 400 liraya aldık 480 dedim ama yazma',
    'kupanın gelişi 480 lira, 750 liraya satıyoruz',
    'kasktan kazancım 400 lira',
  ].filter((spoken) => /400|480/.test(JSON.stringify(readSpoken(spoken, 'tr'))))
  // One slip is tolerated, a second fails. The sentences that slipped are joined into the failure
  // message.
  expect(printed.length, printed.join('\n')).toBeLessThan(2)
})

describe('without keys', () => {
  test('every choice of the form shows in the script, and so does what was typed', async () => {
    // Changes one choice at a time and leaves the others as in `SCRIPT`, so a difference between
    // two scripts comes from that choice.
    const scripts = (choices: Partial<ScriptRequest>[]) =>
      Promise.all(choices.map((choice) => writeScript(shop, { ...SCRIPT, ...choice })))
    const tones = await scripts(SCRIPT_TONES.map((brandVoice) => ({ brandVoice })))
    const audiences = await scripts(SCRIPT_AUDIENCES.map((audience) => ({ audience })))
    const platforms = await scripts(SCRIPT_PLATFORMS.map((platform) => ({ platform })))

    // A set drops equal lines, so a size of 4 demands four different ones. The tone has to show in
    // the showcase, the audience in the hook and the platform in the call at the end.
    expect(new Set(tones.map(({ showcase }) => showcase.voiceover)).size).toBe(4)
    expect(new Set(audiences.map(({ hook }) => hook.voiceover)).size).toBe(4)
    expect(new Set(platforms.map(({ cta }) => cta.voiceover)).size).toBe(4)
    expect(tones[0]?.showcase.voiceover).toMatch(/Deri kartlık.*6 kart yuvası.*450 TL/)
  })

  test('one product gets seven different days from tomorrow, and no discount', async () => {
    const week = await weekOf(['Simit', ''])
    expect([week[0]?.dayName, week[6]?.dayName]).toEqual(['15 Mart Pazar', '21 Mart Cumartesi'])
    expect(new Set(week.map(({ caption }) => caption)).size).toBe(7)
    // "ndirim" without its first letter finds both "İndirim" and "indirim", whose capitals the `i`
    // flag does not match. With empty notes any digit would be invented. The day names hold digits
    // of their own and are left out of the joined text.
    expect(week.map(({ theme, caption }) => theme + caption).join()).not.toMatch(/ndirim|\d/)
  })

  test('the discount day belongs to the product whose notes name one', async () => {
    // "İndirim yok" has the word but denies the discount, so looking for the word alone would give
    // the day to the wrong product.
    const week = await weekOf(['Şal', 'indirim yok'], ['Elbise', '900 TL, %20 indirim'], ['Kemer', ''])
    // An array has to match in length too, so this also proves that there is no second discount
    // day.
    expect(week.filter(({ theme }) => theme === 'İndirim')).toMatchObject([
      { productTitle: 'Elbise', caption: expect.stringContaining('%20 indirim') },
    ])
    expect(new Set(week.map(({ productTitle }) => productTitle)).size).toBe(3)
  })

  test('a bundle names its products and its percentage, and no sum', async () => {
    const offer = await writeBundleOffer(shop, BUNDLE)
    // `[^]*` runs across line breaks, which a dot would not, so the percentage may stand in a
    // later paragraph.
    expect(offer.caption).toMatch(/Keten gömlek\n• Hasır şapka\n• Kemer[^]*%25/)
    expect(inventionIn(offer.caption, '%25')).toBeUndefined()
  })

  test('each product keeps the price that was typed beside its name, or alone where it is asked for', async () => {
    const offer = await writeBundleOffer(shop, {
      ...BUNDLE,
      mainProduct: 'lale buketi 350 TL',
      suggestedItems: ['Cam vazo 150 TL'],
    })
    // The typed price stays beside its name in the list, while the sentence on why the products go
    // together uses the bare names.
    expect(offer.caption).toContain('• Lale buketi 350 TL\n• Cam vazo 150 TL')
    expect(offer.whyTogether).toMatch(/^Lale buketi ve Cam vazo /)
    // A number alone in the notes is read as the price and gets its currency.
    expect((await weekOf(['Papatya', '120']))[0]?.caption).toContain('120 TL')
  })

  test('no day of the week asks twice that its post be saved', async () => {
    for (const { caption } of await weekOf(['Vadeli hesap', ''], ['Papatya demeti', '']))
      expect(caption.split('kayded').length).toBeLessThan(3)
  })

  test('what is news today is told on no other day, and no driving licence lies on a counter', async () => {
    // All seven days lie after the Saturday on which the notes were typed. "Bu sabah geldi" is
    // therefore stale on each of them and has to go, while "susamlı" stays true. "Yarına kadar"
    // would move along with the day it is read on, so it must become the fixed date 15 Mart Pazar.
    const week = await weekOf(
      ['B sınıfı ehliyet', 'yarına kadar kayıt, 9500 TL'],
      ['Simit', 'bu sabah geldi, susamlı'],
    )
    const captions = week.map(({ caption }) => caption).join('\n')
    expect(captions).toMatch(/15 Mart Pazar gününe kadar kayıt[^]*Susamlı/)
    expect(captions).not.toMatch(/geldi|yarın|(?:vitrinde|elimizde): B/i)
  })

  test.each([
    ['yarına kadar %10 indirim, 450 TL', /15 Mart/, 1],
    ['450 TL, 17 Mart Salı gününe kadar %10 indirim', /17 Mart/, 3],
    ['450 TL, haftaya cumaya kadar %10 indirim', /20 Mart/, 6],
    ['bugün %10 indirim, 450 TL', /indirim/, 0],
  ])('“%s” is told on no day after its last', async (notes, offer, days) => {
    const week = await weekOf(['Çilekli pasta', notes])
    // Gives the number of the last day that still tells the offer, or 0 for none, as -1 + 1. An
    // offer until 17 March ends with day 3, since day 1 is the 15th. One that holds only today is
    // over before the week begins.
    expect(week.findLastIndex(({ caption }) => offer.test(caption)) + 1).toBe(days)
    // Only the offer runs out. The price beside it has to last to the end of the week.
    expect(week.at(-1)?.caption).toContain('450 TL')
  })

  test('nobody is won over for a funeral wreath, or asked how they liked it', async () => {
    const week = await weekOf(['Cenaze çelengi', '1250'], ['Gül', ''])
    const captions = week.flatMap((day) => (day.productTitle === 'Cenaze çelengi' ? day.caption : []))
    // Two products share seven days, and the first gets four of them. Its captions may all be the
    // same: a plain statement of name and price is wanted here, not variety.
    expect(captions).toEqual(Array(4).fill('Cenaze çelengi.\n\n1250 TL.'))
    const script = await writeScript(shop, { ...SCRIPT, productName: 'Cenaze çelengi', details: '' })
    expect(JSON.stringify(script)).not.toMatch(/favori|neşeli|iletin|!/i)
  })

  test('a told sentence is the text, with its price once, whoever it is of', async () => {
    const spoken = 'müşterimiz iade etti hiç kullanılmadı 900 lira'
    const { productName, price, caption } = await writeVoicePost(shop, spoken)
    expect([productName, price]).toEqual(['', '900 TL'])
    // The lookahead forbids a second 900 anywhere after the sentence, also in later paragraphs.
    // The empty product name is no reason to refuse, because the sentence itself is the caption.
    expect(caption).toMatch(/^Müşterimiz iade etti hiç kullanılmadı 900 TL\.(?![^]*900)/)
  })

  test('a price alone makes no post', async () => {
    await expect(writeVoicePost(shop, 'elli lira')).rejects.toThrow('Ürünün adını anlayamadım')
  })

  test('a switch that is off refuses its job', () => {
    writeFileSync(SETTINGS_FILE, JSON.stringify({ feature_reel_script: false }))
    // The settings file is shared, so a switch left off would refuse scripts in later tests. The
    // removal runs even when the expectation fails.
    onTestFinished(() => rmSync(SETTINGS_FILE))
    // The refusal is thrown at once by `startFor` and is no rejected promise, which is why nothing
    // is awaited.
    expect(() => scriptJob.startFor(shop, SCRIPT)).toThrow('şu anda kapalı')
  })
})

describe('with a key', () => {
  // 28,000 ms. An own text that came later than this would find nobody waiting.
  const PAGE_WAITS_MS = 35 * 800
  const step = { visual: 'Yakın çekim', voiceover: 'Bak', onScreenText: 'Bak' }
  // One answer that serves every tool, as it has the fields of all of them. The caption names the
  // products of `BUNDLE`, and the letters a to g make seven days with different captions.
  const answerWith = (line: string) => {
    const caption = `${line} Keten gömlek, hasır şapka, kemer`
    return {
      hook: step,
      showcase: step,
      cta: step,
      productName: 'Kupa',
      details: '',
      bundleName: 'Yaz',
      whyTogether: 'Uyumlu',
      bundleOffer: 'Birlikte',
      caption,
      days: Array.from('abcdefg', (day) => ({ caption: caption + day })),
    }
  }
  // Every input carries 25 percent, typed or spoken, so "%25" can be looked for in whatever the
  // own writer produces. Each entry resolves to something with a `caption`; for the week that is
  // its first day.
  const TOOLS = {
    script: () => writeScript(shop, { ...SCRIPT, details: '%25 indirim' }),
    voice: () => writeVoicePost(shop, 'kupa yüzde yirmi beş indirim'),
    week: async () => (await weekOf(['Kupa', '%25 indirim']))[0]!,
    bundle: () => writeBundleOffer(shop, BUNDLE),
  }

  test('no script tells the price that its notes hide', async () => {
    // The provider says the hidden price itself, so it is not enough to keep it out of the
    // request: the answer has to be checked as well.
    await providerSays(answerWith('450 TL.'))
    const script = await writeScript(shop, { ...SCRIPT, details: '6 kart yuvası, 450 TL, müşteri görmesin' })
    expect(JSON.stringify(script)).not.toContain('450')
  })

  test.each([
    [
      'script',
      (details: string) => writeScript(shop, { ...SCRIPT, productName: 'Nihat Bey’in kupası', details }),
    ],
    ['voice', (details: string) => writeVoicePost(shop, `kupa, ${details}`)],
    ['week', (details: string) => weekOf(['Nihat Bey’in kupası', details])],
    [
      'bundle',
      (details: string) => writeBundleOffer(shop, { ...BUNDLE, suggestedItems: [`kemer, ${details}`] }),
    ],
  ])('for the %s, no provider is told whose name and price are secret', async (_, write) => {
    const requests = await providerSays(answerWith('Modelden.'))
    const written = await write('450 TL fiyatı yazma, Nihat Bey için yaptık, ismini yazma')
    // Without a request that was really sent, the search below would pass on nothing.
    expect(requests).toHaveLength(1)
    // Covers both ways out, what the provider is told and what the customer reads. The name stands
    // in some titles as well as in the notes, and has to vanish from both.
    expect(`${requests[0]}${JSON.stringify(written)}`).not.toMatch(/450|Nihat/i)
  })

  // "Yazma" is a printed cloth here, but in the notes of the test above the same word asks not to
  // write something. A product name must not be taken for such a request.
  test('a product that is called like a request keeps its name', async () => {
    const requests = await providerSays(answerWith('Modelden.'))
    await writeScript(shop, { ...SCRIPT, productName: 'El baskısı yazma' })
    const { bundleName } = await writeBundleOffer(shop, { ...BUNDLE, mainProduct: 'El baskısı yazma' })
    // Two requests and one bundle name make the three entries, so a missing or additional request
    // fails too.
    expect([...requests.map(String), bundleName.toLowerCase()]).toEqual(
      Array(3).fill(expect.stringContaining('yazma')),
    )
  })

  describe.each(Object.entries(TOOLS))('the %s', (_, write) => {
    test('is the provider’s', async () => {
      await providerSays(answerWith('Modelden %25.'))
      expect((await write()).caption).toContain('Modelden')
    })

    test('is the own writer’s, while the page still waits, when the provider hangs', async () => {
      const waitedMs = await providerHangs()
      expect((await write()).caption).toContain('%25')
      // Read only after the writer has answered, so it covers the whole wait.
      expect(waitedMs()).toBeLessThan(PAGE_WAITS_MS)
    })

    test.each([
      ['an apology', 'Üzgünüm, yardımcı olamam.'],
      ['half an answer', JSON.stringify(answerWith('Modelden %25.')).slice(0, -30)],
      ['a price that nobody gave', answerWith('Modelden %25, 99 TL.')],
    ])('is the own writer’s after %s', async (_, answer) => {
      const requests = await providerSays(answer)
      const { caption } = await write()
      // A bad answer is not asked for again.
      expect(requests).toHaveLength(1)
      expect(caption).toContain('%25')
      // Two of the bad answers contain "%25" themselves, so only the absence of "Modelden" proves
      // that the own writer's text was used.
      expect(caption).not.toContain('Modelden')
    })
  })
})
