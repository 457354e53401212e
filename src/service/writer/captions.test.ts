/*
 * Checks the texts that customers read: captions, hashtags, Story lines, titles and cut texts, and
 * also how names and notes are understood. The first part runs without a provider's key, so the
 * service's own writer answers, and large tables of products and notes are tried in many tones,
 * lengths and takes. The last part gives a key and plays a provider's answers through a stubbed
 * `fetch`, to see what is accepted, what is corrected and when the own writer steps in. Most tests
 * go through `write`, which fills in whatever a case leaves open.
 */
import { once } from 'node:events'
import { afterEach, describe, expect, test, vi } from 'vitest'
import type { PlatformId } from '#core/config/platforms.ts'
import { plainLetters } from '#locale/letters.ts'
import { pictureBriefOf } from '#planning/growth/growth.ts'
import { CAMPAIGN_PLAN_TEMPLATES } from '#planning/plan-items/campaign-plans.ts'
import { textToPublish } from '#platforms/caption/combined-caption.ts'
import { validatePlatformPost } from '#platforms/rules/validate.ts'
import { xWeightedLength } from '#platforms/rules/x-length.ts'
import { LENGTH_OPTIONS, TONE_OPTIONS } from '#posts/rewrite-options.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { withAmountsOf } from './amounts.ts'
import type { Assignment } from './assignment.ts'
import { writeCaptions, type CaptionOrder } from './captions.ts'
import { drawImage, startImageGeneration } from './draw-image.ts'
import { findKind } from './own/find-kind.ts'
import { FOOD_KINDS } from './own/food-kinds.ts'
import { readNotes } from './own/read-notes.ts'
import { SHOP_KINDS } from './own/shop-kinds.ts'
import { analyzePhoto, suggestTitle } from './read-photo.ts'
import { fitCaption, writeStoryLine } from './short-texts.ts'

const PLATFORMS: PlatformId[] = ['instagram', 'facebook', 'x', 'linkedin', 'tiktok', 'youtube']
const PHOTO = 'data:image/jpeg;base64,AAAA'
const shop = makeActor()
const SHOP = { name: 'Lodos', place: 'Urla, İzmir', sector: '', products: [], topics: '', pinnedHashtags: [] }
/**
 * Every tone with every length. Several tests also use the index in this list as `take`, so that
 * each style is tried with another wording without multiplying the cases.
 */
const STYLES = TONE_OPTIONS.flatMap((tone) =>
  LENGTH_OPTIONS.map((length) => ({ tone: tone.key, length: length.key })),
)

/**
 * The changes replace whole fields. A test that changes one fact of the shop has to spread `SHOP`
 * itself, or the name and the place are gone. The date is fixed, since what a text may say depends
 * on it.
 */
function assignment(changes: Partial<Assignment> = {}): Assignment {
  return {
    locale: 'tr',
    product: 'Ispanaklı börek',
    notes: '',
    shop: SHOP,
    voice: {},
    date: new Date('2026-01-15'),
    take: 0,
    ...changes,
  }
}

const write = (changes: Partial<Assignment> = {}, order: Partial<CaptionOrder> = {}) =>
  writeCaptions(assignment(changes), { platforms: ['instagram'], ...order })

/**
 * Judges what would really be published: the caption and the tags are first put together for each
 * platform, and then held against that platform's rules. An empty list means that all of them
 * accept the text.
 */
function faultsOf(written: { caption: string; hashtags: string }, platforms: PlatformId[]): string[] {
  return platforms.flatMap(
    (platformId) =>
      validatePlatformPost(
        { platformId, caption: textToPublish(written, platformId), locale: 'en' },
        xWeightedLength,
      ).errors,
  )
}

describe('the service’s own writer', () => {
  test('says what it was told, on every platform, and keeps each platform’s rules', async () => {
    const written = await write({ notes: 'sabah çıkmış, peynirli, 90tl' }, { platforms: PLATFORMS })
    const texts = PLATFORMS.map((platform) => textToPublish(written, platform))
    for (const text of texts)
      expect(text).toMatch(/Ispanaklı börek[^]*Sabah çıkmış[^]*peynirli[^]*Fiyat: 90 TL/i)
    expect(new Set(texts).size).toBe(PLATFORMS.length)
    expect(written).toMatchObject({
      hashtags: '#ıspanaklıbörek #urla #börek',
      aiProvider: 'built-in',
      tokens: 0,
    })
    expect(written.caption).not.toContain('#')
    expect(faultsOf(written, PLATFORMS)).toEqual([])
  })

  // The language is read from small words such as "with", "from" or "comes in a". "Handmade,
  // gluten free" and "cheesecake" are also said in Turkish shops, so they leave the text Turkish.
  // The first comparison takes the whole result, so the page's language may not show in the tags
  // either.
  test('goes on in the language of the notes, also for somebody who reads the page in the other one', async () => {
    const notes = 'sabah çıkmış, peynirli, 90 TL'
    expect(await write({ notes, locale: 'en' })).toEqual(await write({ notes }))
    expect((await write({ notes: 'with cheese, 90 TL', locale: 'en' })).caption).toContain('Price: 90 TL')
    expect((await write({ notes: 'from clay, not glazed, 90 TL' })).caption).toContain('Price: 90 TL')
    expect((await write({ notes: 'comes in a gift box, 20 cm, 90 TL' })).caption).toContain('Price: 90 TL')
    expect((await write({ notes: 'handmade, gluten free, 90 TL' })).caption).toContain('Fiyat: 90 TL')
    expect((await write({ notes: 'cheesecake, 700 TL' })).caption).toContain('Fiyat: 700 TL')
  })

  test('where room is short, name and price outlast the rest', async () => {
    // The sentence has 51 characters with its space, so nine of them make 459, far more than X
    // takes. The price stands behind them all and must still move up to the second line. The long
    // text then ends after a whole sentence, and of the pinned tags only the first one fits.
    const notes = `${'Hamuru elde açılıyor ve içine bol malzeme konuyor. '.repeat(9)}Dilimi 90 TL`
    const written = await write(
      { notes, voice: { length: 'uzun' }, shop: { ...SHOP, pinnedHashtags: ['a'.repeat(40), '#lodos', ''] } },
      { platforms: ['x', 'threads'] },
    )
    expect(faultsOf(written, ['x', 'threads'])).toEqual([])
    expect(textToPublish(written, 'x')).toMatch(
      /^Ispanaklı börek\nDilimi 90 TL\nHamuru[^]*konuyor\.\n\n#a{40}$/,
    )
  })

  test.each(['tr', 'en'] as const)(
    'claims nothing of its own in %s, whatever the product, tone and length',
    async (locale) => {
      // Words that would claim something nobody told: a number, freshness, a discount, stock, a
      // season. "undefined" and "false" are there to catch a gap in a template that was filled
      // with a missing value. As no notes are given, any match was made up by the writer.
      const claim =
        /\d|taze|el yapımı|doğal|organik|indirim|ücretsiz|stok|bugün|fotoğraf|fresh|handmade|natural|organic|discount|in stock|photo|\bkış|winter|summer|undefined|false/i
      // One name that belongs to no kind, then the first noun of each known kind. A kind that is
      // added to the lists is thus tested without a change here.
      const products = [
        'Zımbırtı',
        ...[...FOOD_KINDS, ...SHOP_KINDS].map((kind) => kind[locale].nouns.split(', ')[0] ?? ''),
      ]
      for (const product of products) {
        const versions = await Promise.all(
          STYLES.map((voice, take) => write({ locale, product, voice, take }, { platforms: PLATFORMS })),
        )
        expect(versions.map(({ caption, hashtags }) => `${caption} ${hashtags}`).join('\n')).not.toMatch(
          claim,
        )
      }
    },
  )

  test('each product, tone and rewrite opens in its own way', async () => {
    const changes: Partial<Assignment>[] = [
      {},
      { take: 1 },
      { take: 2 },
      { voice: { tone: 'eglenceli' } },
      { voice: { tone: 'profesyonel' } },
      { product: 'Gümüş yüzük' },
      { product: 'Lale buketi' },
      { product: 'Telefon kılıfı' },
    ]
    const leads = await Promise.all(
      changes.map(async (change) => (await write(change)).caption.split(':')[0]),
    )
    expect(new Set(leads).size).toBe(changes.length)
  })

  // In Turkish "yazma" is both "do not write" and a printed headscarf. So "gelişi 180 bunu yazma"
  // hides the purchase price, while "Oyalı yazma" is a product that keeps its name. A bare 1500 is
  // a price because "fiyat" stands before it, and 2017 stays a detail of the car. Where the notes
  // already say how to order, the sales tone must not invite a second time.
  test.each([
    ['Sürahi', 'bu sabah fırından çıktı', {}, /^Sürahi 🤎\n+Bu sabah fırından çıktı\.\n/],
    ['Kahve', 'kahvemizi kendimiz kavuruyoruz', {}, /^Kahvemizi kendimiz kavuruyoruz\.\n/],
    ['Kahve', 'yarın kapalıyız', {}, /^Kahve\n+Yarın kapalıyız\.\n+📍 Lodos · Urla, İzmir$/],
    ['Yarın kapalıyız', 'yarin kapaliyiz dugun var', {}, /^Yarin kapaliyiz dugun var\.\n+Lodos/],
    ['Mezgit', 'mezgit 200 tl barbun 550', {}, /^Mezgit 200 tl barbun 550\.\n+📍 Lodos/],
    ['Lale', 'bu hafta lale yok', {}, /^Bu hafta lale yok\.\n+📍 Lodos/],
    ['Kulaklık 350 tl gelişi 180 bunu yazma', '', {}, /^Kulaklık 350 tl\.\n+📍 Lodos/],
    ['Oyalı yazma 250 TL', '', {}, /^Oyalı yazma\b.*\n+Fiyat: 250 TL\n/],
    ['Kulaklık', '650 TL', {}, /^Kulaklık\n+Fiyat: 650 TL\n+📍 Lodos/],
    ['Kulaklık', 'siyah, fiyat 1500', {}, /^Kulaklık\n+Siyah\.\nFiyat: 1500 TL\n/],
    ['Toyota Corolla', '2017, beyaz, 890000 tl', {}, /^Toyota Corolla\n+2017, beyaz\.\nFiyat: 890000 TL\n/],
    ['Kulaklık', '650 TL', { tone: 'satis' }, /sipariş/i],
    ['Kulaklık', 'mesajla sipariş alınır', { tone: 'satis' }, /^(?!.*(?:yaz|gönder)).*alınır\.\n+📍/s],
    ['Simit', 'çıtır', { tone: 'satis', length: 'kisa' }, /sipariş|Sipariş/],
    ['Garson aranıyor', '', { tone: 'profesyonel' }, /başvur/i],
  ] satisfies [string, string, Assignment['voice'], RegExp][])(
    'the shop’s own words open the text of “%s”, noted “%s” (%o), and an invitation has its reason',
    async (product, notes, voice, caption) => {
      expect((await write({ product, notes, voice })).caption).toMatch(caption)
    },
  )

  test.each(['tr', 'en'] as const)('a longer text adds more, and says nothing twice (%s)', async (locale) => {
    // Takes the first six letters of each word that has at least six, so two forms of one word
    // count as a repetition: "kahvaltı" and "kahvaltıda" both begin with "kahval". The lookbehind
    // keeps it from starting in the middle of a word.
    const stemsOf = (text: string) => plainLetters(text).match(/(?<!\p{L})\p{L}{6}/gu) ?? []
    for (const product of FOOD_KINDS.map((kind) => kind[locale].nouns.split(', ')[0]!)) {
      const versions = await Promise.all(
        (['kisa', 'orta', 'uzun'] as const).map((length) =>
          write({ locale, product, notes: '90 TL', voice: { length } }),
        ),
      )
      const [short, usual, long] = versions.map(({ caption }) => caption)
      expect(short!.length).toBeLessThan(usual!.length)
      expect(usual!.length).toBeLessThan(long!.length)
      const stems = stemsOf(usual!)
      expect(new Set(stems).size, usual).toBe(stems.length)
    }
  })

  // Fashion and product terms in English do not make a note English, not even four words of them.
  // A preposition does. The sales tone is set because its invitation to order shows which language
  // was chosen.
  test.each([
    ['bu sezonun rengi, high waist', 'tr'],
    ['new season 450 tl', 'tr'],
    ['iphone 13 pro max', 'tr'],
    ['made in italy 900 tl', 'tr'],
    ['with a brass buckle', 'en'],
    ['sizes from S to L', 'en'],
  ])('“%s” gets a text in its language, %s', async (notes, locale) => {
    const { caption } = await write({ product: 'Bag', notes, voice: { tone: 'satis' } })
    expect(caption).toMatch(locale === 'tr' ? /sipariş/i : /order/i)
  })

  // A greeting, a closing or a search for staff is no product, so it gets no emoji and no pin
  // before the shop's name. The last noun decides: "İyi bayramlar kurabiyesi" begins like a
  // greeting but is a biscuit. A sentence that ends with its own exclamation mark gets no full
  // stop after it.
  test.each([
    ['Bayramınız kutlu olsun', '', /^Bayramınız kutlu olsun\.\n\nLodos · Urla, İzmir$/],
    [
      'Yarın kapalıyız',
      'cenaze nedeniyle',
      /^Yarın kapalıyız\.\n\nCenaze nedeniyle\.\n\nLodos · Urla, İzmir$/,
    ],
    ['Eleman aranıyor!', '', /^Eleman aranıyor!\n\n.*\nLodos · Urla, İzmir$/],
    ['29 Ekim Cumhuriyet Bayramı', '', /^29 Ekim Cumhuriyet Bayramı\.\n\nLodos · Urla, İzmir$/],
    ['İyi bayramlar kurabiyesi', '', /İyi bayramlar kurabiyesi 😋/],
    ['Peynir tabağı', '', /Peynir tabağı 🥄/],
  ])('in a food shop, "%s" is offered for eating only if it is food', async (product, notes, caption) => {
    expect((await write({ product, notes, shop: { ...SHOP, sector: 'food' } })).caption).toMatch(caption)
  })

  // Amounts, units and part numbers stay out of the tags, as with "850 gramlık", "kg" and
  // "FB-2204". A customer group does too: a discount for students gets no tag for students.
  // Condolences and holiday greetings get just the place and the shop, while Mother's Day has a
  // tag that people look for.
  test.each([
    ['Anneler Günü', '#annelergünü #urla #lodos'],
    ['Sevgililer gününe özel 11 gül', '#sevgililergünü #urla #gül #çiçek #lodos'],
    ['Bayramınız kutlu olsun', '#urla #lodos'],
    ['Vefat ve başsağlığı', '#urla #lodos'],
    ['Çocuk kasklarında %10 indirim', '#urla #indirim #lodos'],
    ['Öğrenciye %10 indirim', '#urla #indirim #lodos'],
    ['Her üründe 3 al 2 öde', '#urla #lodos'],
    ['3 al 2 öde çorap', '#çorap #urla #lodos'],
    ['Antep fıstığı kg', '#antepfıstığı #urla #lodos'],
    ['850 gramlık karanfil balı', '#karanfilbalı #urla #lodos'],
    ['FB-2204 ÖN FREN BALATASI', '#önfrenbalatası #urla #lodos'],
    ['Ortopedik yastık', '#ortopedikyastık #urla #lodos'],
    ['Tekerlekli sandalye', '#tekerleklisandalye #urla #lodos'],
  ])('"%s" gets the tags %s', async (product, hashtags) => {
    expect((await write({ product })).hashtags).toBe(hashtags)
  })

  const EMOJI = /\p{Extended_Pictographic}/u

  // The last column is what must not appear. A gravestone gets no emoji, question or cheer; a job
  // has a wage and not a price; a shop that takes people without an appointment does not ask them
  // to book. `randevu(?!suz)` still allows the shop's own word "Randevusuz". Instructions such as
  // "çok uzatma" are meant for the writer and must not be printed.
  test.each([
    ['tr', 'Termos', '450 TL', /lezzet|tadı|tatma|canınız|😋/i],
    ['tr', 'Seramik tabak', '', /lezzet|tadı|tatma|canınız|😋/i],
    ['en', 'Thermos', '', /taste|hungry|foodie|fancy|😋/i],
    ['tr', 'Mermer mezar taşı', '12.000 TL', /\p{Extended_Pictographic}|[?!]|demeyin|beğeni|: Mermer/u],
    ['en', 'Granite headstone', '', /\p{Extended_Pictographic}|[?!]|pleased|: Granite/u],
    ['tr', 'Su böreği', 'peynirli, 90 TL, fiyatı yazma', /90|fiyat/i],
    ['tr', 'Su böreği', 'emoji kullanma', EMOJI],
    ['tr', 'Su böreği', 'hashtag istemiyorum', /#/],
    ['tr', 'Garson', 'tam zamanlı, 25.000 TL', /fiyat|sipariş/i],
    ['tr', 'Bulaşıkçı lazım', '22.000 TL', /fiyat|sipariş/i],
    ['en', 'Barista wanted', '£1,800', /price|order/i],
    ['tr', 'Kiralık daire', '15.000 TL', /fiyat/i],
    ['tr', 'Su böreği', 'iftara sıcak çıkıyor', /kahvaltı|sabah|alarm|beş çayı/i],
    ['en', 'Flatbread', 'hot for iftar', /breakfast|lunch/i],
    ['tr', 'Saç kesimi', 'Randevusuz', /randevu(?!suz)|takvim|uygun/i],
    ['en', 'Haircut', 'walk-ins only', /book|appointment|calendar|find a time/i],
    ['tr', 'Kurabiye', 'tarçınlı, çok uzatma, müşterileri heyecanlandır', /uzatma|heyecanlandır/i],
    ['tr', 'Lavanta sabunu', '', /lezzet/],
    ['en', 'Tulip bouquet', '450 TL, free delivery in Eskişehir', /fiyat|çiçe|hediye/i],
    ['tr', 'Gelin için 11 gül', '', /kendinize|#geliniçin(?!11)/i],
    ['tr', 'Gelin buketi', 'randevuyla hazırlıyoruz :)', /kime ver|masanın|\)\./i],
    ['tr', 'Geçmiş olsun buketi', 'hastaneye teslim', /sebep gerekmez|kime ver/i],
    ['tr', 'Gümüş kolye', 'anneler günü için duygusal bir şey yaz', /duygusal|özel bir gün/i],
  ] as const)(
    'nothing that it writes in %s goes against "%s", noted "%s"',
    async (locale, product, notes, wrong) => {
      // The food sector is set for all rows on purpose: it must not talk the writer into praising
      // the taste of a thermos or of a soap.
      const shop = { ...SHOP, sector: 'food' }
      // One forbidden phrase may turn up in a single combination only, so each row is tried
      // without a style and in every style, six takes each. The name must also survive whole, and
      // the Story line is held to the same rule as the caption.
      for (const voice of [{}, ...STYLES]) {
        for (let take = 0; take < 6; take++) {
          const told = { locale, product, notes, shop, take, voice }
          const { caption, hashtags } = await write(told, { platforms: ['instagram', 'tiktok'] })
          expect(caption).toContain(product)
          expect(`${caption}\n${hashtags}\n${await writeStoryLine(assignment(told))}`).not.toMatch(wrong)
        }
      }
    },
  )

  // The two days in the middle are the first and the last of Ramadan, and the outer two lie just
  // beside it. The texts may speak of breakfast on those outer days and not within the fast.
  test.each([
    ['2027-02-07', true],
    ['2027-02-08', false],
    ['2027-03-08', false],
    ['2027-03-09', true],
  ])('a post of %s may speak of breakfast: %s', async (day, may) => {
    // Noon in Turkey is nine in the morning in UTC, so both clocks agree on the day and the test
    // does not depend on the machine's time zone.
    const date = new Date(`${day}T12:00+03:00`)
    const written = await Promise.all(STYLES.map((voice, take) => write({ voice, take, date })))
    const texts = written.map(({ caption, hashtags }) => caption + hashtags).join('\n')
    expect(/kahvaltı|beş çayı/i.test(texts)).toBe(may)
  })

  test.each(['tr', 'en'] as const)(
    'a shop’s posts in %s differ in their shape and their last words',
    async (locale) => {
      const products = FOOD_KINDS.flatMap((kind) => kind[locale].nouns.split(', '))
      const captions = await Promise.all(
        products.map(async (product) => (await write({ locale, product, notes: 'yeni, 90 TL' })).caption),
      )
      // The share of the largest group: if 6 of 20 captions are alike, it is 0.3. Name and notes
      // give no other variety here, since all have the same notes and the same take; only the
      // product differs.
      const commonestShare = (of: (caption: string) => unknown) =>
        Math.max(...[...Map.groupBy(captions, of).values()].map((same) => same.length)) / captions.length

      // With each line replaced by a dash, only the pattern of lines and gaps is left to compare.
      // The next check takes the last line but one, because the very last names the shop and would
      // be the same everywhere.
      expect(commonestShare((caption) => caption.replace(/.+/g, '-'))).toBeLessThan(0.35)
      expect(commonestShare((caption) => caption.split(/\n+/).at(-2))).toBeLessThan(0.2)
    },
  )

  test('tags chosen for one platform go to that one alone, and nobody gets too many', async () => {
    const platforms: PlatformId[] = ['instagram', 'facebook']
    const written = await write({}, { platforms, chosenTags: { instagram: '#bir #iki #üç #Urla' } })
    // The chosen tags travel in Instagram's own part of the caption, and the common line adds a
    // single one below. "#Urla" was chosen, so the place is not added again in small letters.
    expect(textToPublish(written, 'instagram')).toMatch(/#bir #iki #üç #Urla\n\n#ıspanaklıbörek$/)
    expect(textToPublish(written, 'facebook')).not.toContain('#bir')
    expect((await write({}, { chosenTags: { instagram: '#bir #iki' } })).hashtags).toBe('#bir #iki')
  })

  test.each(['tr', 'en'] as const)(
    'what a plan asks of the writer, no customer reads (%s)',
    async (locale) => {
      const steps = CAMPAIGN_PLAN_TEMPLATES.flatMap((plan) => plan.steps)
      const briefs = steps.map(({ briefTr, briefEn }) => (locale === 'tr' ? briefTr : briefEn))
      for (const notes of briefs) {
        // Splits a brief after its first sentence: the first part is for customers, the rest tells
        // the writer what to do. A template's brief has to keep this form of at least two
        // sentences with a full stop at the end, or the match is null and the test breaks off
        // here.
        const [, told, direction] = /^(.+?[.!]) (.+)\.$/.exec(notes)!
        const { caption } = await write({ locale, notes })
        expect(caption).toContain(told)
        expect(caption).not.toContain(direction)
      }
      const picture = pictureBriefOf({ theme: 'Fiyat', visualBrief: 'Ürünler yan yana, karşıdan.' })
      const { caption } = await write({ locale, notes: `${picture} Peynirli` })
      expect(caption).toContain('Peynirli')
      expect(caption).not.toMatch(/Tema|yan yana|karşıdan/)
    },
  )

  test('an amount in the name is a fact beside it', async () => {
    const product = 'Ispanaklı börek'
    expect(await write({ product: `${product} 90 TL` })).toEqual(await write({ product, notes: '90 TL' }))
    // When the name and the notes give different prices, the one in the notes wins: 80 stays, and
    // 90 must not appear beside it or within the name.
    const corrected = { product: `${product} 90 TL`, notes: 'Fiyat: 80 TL' }
    expect((await write(corrected)).caption).not.toContain('90')
  })

  // The request counts wherever it stands in the notes, at their beginning or at their end. The
  // quoted line must come first even on platforms whose texts open in another way, and what the
  // notes say besides is still told below it.
  test.each([
    ['tr', '“Kahve mi, çay mı?” diye başla. #mola peynirli', 'Kahve mi, çay mı?'],
    ['en', 'With cheese. Begin with “Tea? Coffee?”.', 'Tea? Coffee?'],
  ] as const)('in %s, after "%s" every caption begins with that line', async (locale, notes, line) => {
    const written = await write({ locale, notes }, { platforms: PLATFORMS })
    for (const platform of PLATFORMS) {
      const [first, ...rest] = textToPublish(written, platform).split('\n')
      expect(first).toBe(line)
      expect(rest.join()).toMatch(/peynirli|with cheese/i)
    }
  })

  test('a note that repeats the name adds no line', async () => {
    const product = 'Filtre kahve'
    for (const notes of ['Filtre kahve, 90 ₺', 'filtre kahve 90 ₺'])
      expect(await write({ product, notes })).toEqual(await write({ product, notes: '90 ₺' }))
  })

  test('a Story line carries the price first, and is another when asked again', async () => {
    const lines = await Promise.all(
      [0, 1].map((take) => writeStoryLine(assignment({ notes: 'peynirli, 90 TL', take }))),
    )
    // The first take gives name and price, the second an opening with the name behind it. The
    // price is thus on the line by default and gives way only when another line is asked for.
    expect(lines).toEqual(['Ispanaklı börek · 90 TL', expect.stringMatching(/.: Ispanaklı börek$/)])
  })

  test('sees nothing in a photo', async () => {
    // Without a key there is nobody to be busy: `isBusy` is false when the list of providers is
    // empty. So the person is not told to try again in a minute, which would not help.
    expect([await suggestTitle(shop, PHOTO), await analyzePhoto(shop, PHOTO)]).toEqual([
      { title: '', isBusy: false },
      { analysis: null },
    ])
  })
})

// In these names the last noun usually says what a thing is, and the ones before it say what for:
// "Kahve fincanı" is a cup. Words for a packing are passed over, so "gül buketi paketi" is a
// bouquet. Where the last word names something unknown, such as a machine or a tea set, no kind is
// better than a wrong one. A scent behind the noun does not count either: "Soya mumu incir" is a
// candle and no fig.
test.each([
  ['SU BÖREĞİ', 'tr', 'börek'],
  ['Kahve fincanı', 'tr', 'fincan'],
  ['Zeytinyağı sabunu 3’lü', 'tr', 'sabun'],
  ['Çam balı (850 g)', 'tr', 'bal'],
  ['Havlu seti', 'tr', 'havlu'],
  ['Çay seti', 'tr', undefined],
  ['Kırmızı gül buketi paketi', 'tr', 'buket'],
  ['Papatya sepeti', 'tr', 'papatya'],
  ['Ekmek sepeti', 'tr', undefined],
  ['Kahve makinesi', 'tr', undefined],
  ['Köpek şampuanı', 'tr', undefined],
  ['Kedi desenli kupa', 'tr', 'kupa'],
  ['Izgara levrek', 'tr', undefined],
  ['Toilet roll', 'en', undefined],
  ['Sesame rings', 'en', 'sesame ring'],
  ['Bowl with olives', 'en', 'bowl'],
  ['Fıstıklı baklava', 'en', 'baklava'],
  ['Kahvaltı tabağı simit', 'tr', 'simit'],
  // But for a scent.
  ['Soya mumu incir', 'tr', 'mum'],
  ['El kremi gül', 'tr', 'krem'],
] as const)('"%s" is known by its last noun', (name, locale, noun) => {
  expect(findKind(name, locale)?.noun).toBe(noun)
})

// Some nouns have two senses: a simit is a sesame ring, and "direksiyon simidi" is a steering
// wheel. Alone it stays undecided. The food sector settles it, and so does a "Poğaça" among the
// other products of a retail shop, but chocolate on the shelf does not turn a steering wheel into
// food. In a beauty shop milky coffee is taken for a hair colour.
test.each([
  ['Baklava', '', [], 'baklava'],
  ['Simit', '', [], undefined],
  ['Simit', 'food', [], 'simit'],
  ['Simit', 'retail', ['Poğaça', 'Simit'], 'simit'],
  ['DİREKSİYON SİMİDİ', 'retail', ['Çikolata'], undefined],
  ['Ayna', 'retail', ['Fren balatası'], undefined],
  ['Kedi taşıma çantası', 'retail', ['Çanta'], undefined],
  ['Bisiklet çantası', 'retail', ['Çanta'], undefined],
  ['Tamir takımı', 'retail', [], undefined],
  ['Sütlü kahve', 'beauty', ['Saç boyama'], undefined],
  ['Sıcak çikolata', 'beauty', [], undefined],
] as const)(
  'in a shop, "%s" is what the sector "%s" and other products say',
  (name, sector, products, noun) => {
    expect(findKind(name, 'tr', { sector, products: [...products] })?.noun).toBe(noun)
  },
)

// A price is taken out only when it is plainly the product's. Two sizes with 90 and 150 TL leave
// both amounts in the details, and 50 TL for delivery stays there too. "%100 Pamuk" is a fabric
// and no discount. "Fiyat artışı yok" is news about the price and not a wish to hide it. "Yaz"
// means both "write" and "summer", so "bu yaz" must not be taken for an instruction.
test.each([
  [
    '150 TL, %20 indirim, %100 Pamuk',
    { price: '150 TL', discount: '%20 indirim', details: [['%100 Pamuk']] },
  ],
  ['Fiyat: 1.250,50. 1,5 kg gelir', { price: '1.250,50', details: [['1,5 kg gelir']] }],
  ['küçük boy, 90 TL, büyük boy, 150 TL', { details: [['küçük boy', '90 TL', 'büyük boy', '150 TL']] }],
  ['ikinci üründe, %50 indirim, 90 TL', { price: '90 TL', details: [['ikinci üründe', '%50 indirim']] }],
  ['oyalı yazma, kargo 50 TL', { details: [['oyalı yazma', 'kargo 50 TL']] }],
  ['peynirli, samimi bir dille yaz · Etiketler: #börek #çay', { details: [['peynirli']], tone: 'samimi' }],
  ['peynirli, 90 TL ama FİYATI YAZMA', { details: [['peynirli']], without: ['price'] }],
  [
    '90 liradan, kargo 50 TL, fiyat ve emoji koymayin',
    { details: [['kargo 50 TL']], without: ['price', 'emoji'] },
  ],
  ['deri, gençlere hitap etsin, bol emoji olsun, mesajla sorsunlar', { details: [['deri']] }],
  ['limonlu emoji kullanma lütfen', { details: [['limonlu']], without: ['emoji'] }],
  ['kısa, komik bir şey yazar mısın?', { details: [], tone: 'eglenceli', length: 'kisa' }],
  ['uzun yazma. 90 TL kısa olsun diye yaz', { details: [], price: '90 TL', length: 'kisa' }],
  ['sıcak olduğunu vurgula, çok uzatma', { details: [['sıcak']] }],
  ['kısa, bu yaz, sipariş için DM’den yaz', { details: [['kısa', 'bu yaz', 'sipariş için DM’den yaz']] }],
  [
    'afiyet olsun, etiketli, fiyat artışı yok',
    { details: [['afiyet olsun', 'etiketli', 'fiyat artışı yok']] },
  ],
  [
    '$5, don’t mention the price, no emojis or hashtags',
    { details: [], without: ['price', 'emoji', 'hashtags'] },
  ],
  [
    'keep it formal. Write to us, no price increase',
    { details: [['Write to us', 'no price increase']], tone: 'profesyonel' },
  ],
])('the notes "%s" are sorted without changing their sense', (text, notes) => {
  expect(readNotes(text)).toEqual(notes)
})

// Each text is far over the limit of 280: the repeated word alone makes 420 characters. The one of
// 60,000 characters without a space also shows that a search for links does not get stuck. A
// family emoji is several characters joined together, so a cut inside it would leave a broken one.
test.each([
  [
    'after a sentence, keeping the first tags',
    `${'Bu bir cümle. '.repeat(30)}\n\n#a1 #b2 #c3 #d4`,
    /cümle\.\n\n#a1 #b2 #c3$/,
  ],
  ['after a word', 'kelime '.repeat(60), /kelime…$/],
  ['even when it is one endless would-be link', 'a.'.repeat(30_000), /^[a.]+…$/],
  ['between emoji', '👨‍👩‍👧'.repeat(200), /^(?:👨‍👩‍👧)+…$/u],
])('a text too long for X is cut %s', async (_, text, ending) => {
  const fitted = await fitCaption(text, 'x')
  expect(fitted).toMatch(ending)
  expect(xWeightedLength(fitted)).toBeLessThanOrEqual(280)
  // A lower bound as well, because cutting away too much would also pass the upper one.
  expect(xWeightedLength(fitted)).toBeGreaterThan(250)
})

describe('with a provider’s key', () => {
  let minute = 0
  // A string is sent as it is, for answers that are no JSON. An object is wrapped in a friendly
  // sentence and a code fence, as models like to do. The mock is returned so that a test can read
  // from its calls what the provider was told.
  function providerSays(answer: string | object) {
    // Minutes of its own for each test keep the provider's rate limit out of it, and the rest of one that hung.
    vi.setSystemTime((minute += 5) * 60_000)
    vi.stubEnv('GROQ_API_KEY', 'key')
    vi.spyOn(console, 'warn').mockReturnValue()
    const content =
      typeof answer === 'string' ? answer : `Sure!\n\`\`\`json\n${JSON.stringify(answer)}\n\`\`\``
    const fetch = vi.fn(async (_url: string, _init: { body: string }) =>
      Response.json({ choices: [{ message: { content } }], usage: { total_tokens: 42 } }),
    )
    vi.stubGlobal('fetch', fetch)
    return fetch
  }

  // The key, the stubbed `fetch` and the clock must not outlive a test, as the tests without a
  // provider count on having no key.
  afterEach(() => {
    vi.useRealTimers()
    vi.unstubAllEnvs()
    vi.unstubAllGlobals()
    vi.restoreAllMocks()
  })

  test('the provider writes, and what it writes too much is brought within the rules', async () => {
    const captions = {
      instagram: '29 Ekim’e sıcacık #börek, 90 TL! #a1 #b2',
      x: 'Uzun bir cümle. '.repeat(40),
    }
    const fetch = providerSays({ captions, hashtags: ['#glutensiz', 'bir', '#iki', 'üç dört', 'beş'] })
    const written = await write({ notes: '90 TL' }, { platforms: ['instagram', 'x'], photo: PHOTO })

    // "#glutensiz" goes because nobody spoke of gluten, and the last tag because there are too
    // many. Inside a sentence "#börek" loses only its sign, while the tags at the end of the
    // caption are dropped. The text for X has 640 characters and is cut. As two captions are left,
    // each stands under the name of its platform.
    expect(written).toMatchObject({ hashtags: '#bir #iki #üçdört', aiProvider: 'groq', tokens: 42 })
    expect(written.caption).toMatch(/^Instagram\n29 Ekim’e sıcacık börek, 90 TL!\n\nX\nUzun/)
    expect(faultsOf(written, ['instagram', 'x'])).toEqual([])
    expect(fetch.mock.calls[0]?.[1].body).toMatch(/Turkish.*Ispanaklı börek.*base64,AAAA/)
  })

  test('one word too many costs one platform its caption, and another’s takes its place', async () => {
    // The notes know neither 75 TL nor free delivery, so only Facebook's caption can be kept. It
    // then serves all three platforms, which is why no platform's name stands above it.
    const captions = { instagram: 'Böreğimiz 75 TL!', facebook: 'Börek çıktı, 90 TL.', x: 'Ücretsiz kargo!' }
    providerSays({ captions })
    vi.spyOn(console, 'warn').mockReturnValue()
    const { caption, aiProvider } = await write(
      { notes: '90 TL' },
      { platforms: ['instagram', 'facebook', 'x'] },
    )
    expect([caption, aiProvider]).toEqual(['Börek çıktı, 90 TL.', 'groq'])
  })

  test.each([
    ['no JSON', 'I cannot help with that.'],
    ['a missing platform', { captions: { facebook: 'Börek' } }],
    ['a price that nobody gave', { captions: { instagram: 'Börek sadece 75 TL!' } }],
    ['a link that nobody gave', { captions: { instagram: 'Ödeme: odeme.example/borek' } }],
  ])('after %s the own writer steps in, under its own name', async (_, answer) => {
    providerSays(answer)
    expect(await write({ notes: '90 TL' })).toMatchObject({
      aiProvider: 'built-in',
      caption: expect.stringContaining('90 TL'),
    })
  })

  test('what the notes ask to leave out, no provider is told, and none may name the price', async () => {
    const fetch = providerSays({ captions: { instagram: 'Börek 90 TL' } })
    // The played provider names the price although it was not told it. So both sides are checked:
    // the request must not contain what is hidden, and an answer that names it anyway must not be
    // used.
    const { caption } = await write({ notes: '90 TL. Fiyat yazma. Ayşe hanıma yaptık, adını verme' })
    expect(caption).not.toMatch(/90|Ayşe/)
    expect(fetch.mock.calls[0]?.[1].body).not.toMatch(/90 TL|Ayşe/)
  })

  test('a hidden price goes from the product’s name too, and a hidden person from the hashtags', async () => {
    const fetch = providerSays({ captions: { instagram: 'Börek 90 TL' } })
    // A tag in the notes would normally be taken over, which would bring the hidden name back
    // through the hashtags. "#fiyatsorunuz" at the end contains the word for price but invites
    // people to ask for it, so it hides nothing and has to stay.
    const notes = 'Fiyatı yazma. #elifhanım için yaptık, ismini yazma'
    const { caption, hashtags } = await write({ product: '90 TL’lik su böreği', notes })
    expect(caption).toContain('Su böreği')
    expect(`${caption}${hashtags}${fetch.mock.calls[0]?.[1].body}`).not.toMatch(/90|elif/i)
    expect((await write({ notes: 'taze\n#fiyatsorunuz #özelsipariş' })).hashtags).toContain('#fiyatsorunuz')
  })

  test('with a corrected price, a hidden person stays hidden', () => {
    // 500 TL is not in the notes, so they are rebuilt. The request takes the person with it, 450
    // tl goes as the old price, and "3 renk" is all that is kept. The caption's sentence with the
    // new amount is put below.
    const notes = 'elif hanım için yaptık, ismini yazma 450 tl, 3 renk'
    expect(withAmountsOf('Fiyat: 500 TL', notes, 'Kazak')).toBe('3 renk\nFiyat: 500 TL')
  })

  // 38 characters nine times make 342, so it has to be shortened for X.
  const LONG = 'Böreklerimiz her sabah elde açılıyor. '.repeat(9)

  // The second answer has the right form and is still an apology, so the form alone cannot decide.
  // In both such cases the shop's own text is cut instead, and a true shortening is taken as it
  // is.
  test.each([
    ['an apology', 'Üzgünüm, bu isteğe yardımcı olamam.', /^Böreklerimiz her sabah/],
    ['an apology as JSON', { text: 'Üzgünüm, bu isteğe yardımcı olamam.' }, /^Böreklerimiz her sabah/],
    ['a shorter text', { text: 'Börekler sabahları elde açılır.' }, /^Börekler sabahları elde açılır\.$/],
  ])('a caption that is too long keeps its sense when the answer is %s', async (_, answer, caption) => {
    providerSays(answer)
    expect(await fitCaption(LONG, 'x')).toMatch(caption)
  })

  test.each([
    ['Tabii! İşte hikâyeniz için bir satır:\nBörek saati', 'Ispanaklı börek · 90 TL'],
    [{ text: 'Börek saati' }, 'Börek saati'],
  ])('a preamble never becomes the Story line (%#)', async (answer, line) => {
    providerSays(answer)
    expect(await writeStoryLine(assignment({ notes: '90 TL' }))).toBe(line)
  })

  test('providers that hang leave the own writer its turn while the page still waits', async () => {
    vi.useFakeTimers()
    providerSays('')
    // A second provider with several models means more calls that could hang one after the other.
    // Their waits must not add up beyond what the page allows: 20 seconds for the Story line, and
    // about a minute for captions with a photo.
    vi.stubEnv('OPENROUTER_API_KEY', 'key')
    vi.stubEnv('OPENROUTER_MODELS', 'a,b')
    vi.stubEnv('OPENROUTER_VISION_MODELS', 'a,b,c')
    // The real one does not follow the faked clock.
    vi.spyOn(AbortSignal, 'timeout').mockImplementation((ms) => {
      const limit = new AbortController()
      setTimeout(() => limit.abort(), ms)
      return limit.signal
    })
    vi.stubGlobal('fetch', async (_url: string, { signal }: { signal: AbortSignal }) => {
      if (!signal.aborted) await once(signal, 'abort')
      throw new Error('timed out')
    })

    const done = vi.fn()
    void writeStoryLine(assignment()).then(done)
    void write({}, { photo: PHOTO }).then(done)
    await vi.advanceTimersByTimeAsync(20_000)
    expect(done).toHaveBeenLastCalledWith(expect.stringContaining('börek'))
    await vi.advanceTimersByTimeAsync(40_000)
    await vi.waitFor(
      () => expect(done).toHaveBeenLastCalledWith(expect.objectContaining({ aiProvider: 'built-in' })),
      { timeout: 20_000 },
    )
  })

  test('a photo gets a title, but an analysis without its scores is none', async () => {
    // One answer serves both questions. The title needs nothing more and is trimmed, while an
    // overall score without the single ones is not enough for an analysis.
    providerSays({ title: ' Simit ', overall: 80 })
    expect([await suggestTitle(shop, PHOTO), await analyzePhoto(shop, PHOTO)]).toEqual([
      { title: 'Simit' },
      { analysis: null },
    ])
  })

  test('when the calls of a minute are used up, the photo is not to blame', async () => {
    providerSays({ title: 'Simit' })
    const answers = await Promise.all(Array.from({ length: 9 }, () => suggestTitle(shop, PHOTO)))
    // Nine are asked within one minute: the eighth still gets its title, and the ninth finds no
    // call left. `isBusy` keeps that apart from a photo in which nothing was recognised.
    expect(answers.at(-2)).toEqual({ title: 'Simit' })
    expect(answers.at(-1)).toEqual({ title: '', isBusy: true })
  })

  test('an image is taken from the answer’s parts, and words alone are a refusal', async () => {
    const answerWith = (...parts: object[]) =>
      vi.stubGlobal('fetch', async () => Response.json({ candidates: [{ content: { parts } }] }))
    answerWith({ text: 'Here' }, { inlineData: { mimeType: 'image/png', data: 'AAAA' } })
    expect(await drawImage('simit')).toEqual({ dataUrl: 'data:image/png;base64,AAAA' })
    answerWith({ text: 'No' })
    await expect(drawImage('simit')).rejects.toThrow('görsel çıkmadı')
  })

  // The status alone does not tell the reason. 429 usually means a short wait, but with used-up
  // credits or a limit of 0 waiting does not help, so the message is read as well. What fits no
  // known case gets the general sentence.
  test.each([
    [400, 'API key not valid. Please pass a valid API key.', 'anahtarı kabul edilmiyor'],
    [429, 'Your prepayment credits are depleted.', 'kredisi bitti'],
    [429, 'Quota exceeded for metric: free_tier_requests, limit: 0', 'kredisi bitti'],
    [503, 'The model is overloaded.', 'şu an yoğun'],
    [404, 'models/old is not found', 'Görsel üretilemedi.'],
  ])('where no image comes after %s “%s”, the reason is told', async (status, message, sentence) => {
    vi.spyOn(console, 'warn').mockReturnValue()
    vi.stubGlobal('fetch', async () => Response.json({ error: { message } }, { status }))
    await expect(drawImage('simit')).rejects.toThrow(sentence)
  })

  test('an image is drawn once for a wish, however often that is sent', () => {
    vi.stubEnv('GEMINI_PAID_API_KEY', 'key')
    const person = makeActor()
    const jobOf = (wishId: string) => startImageGeneration(person, { prompt: 'simit', wishId }).jobId
    // All three have the same prompt, so only the id of the wish can tell them apart. Sending "1"
    // twice gives back the same job, and "2" starts another.
    const [first, again, other] = ['1', '1', '2'].map(jobOf)
    expect([first === again, first === other]).toEqual([true, false])
  })
})
