/*
 * Pins down which reply ownReply gives to a customer's text, from the post it stands under, a list
 * of cards and a list of saved replies, and which texts isComplaint flags. Each table of replies
 * brings its own cards, since a word that names a product in one trade is a trap in another. A
 * plain thank-you is expected where cards and rules cannot back an answer. The clock is set before
 * each test, so no reply depends on the day of the run.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { type CardFacts, withFlags } from '#shopdesk/products/product-card.ts'
import { isComplaint } from './complaints.ts'
import { ownReply } from './own-reply.ts'

// Before a feast a reply about the hours has to name it.
beforeEach(() => void vi.setSystemTime('2027-02-03T12:00:00+03:00'))

/**
 * The name doubles as the id, so cards that differ in colour, like the two Keten gömlek, share one
 * and have to be told apart by their facts. A fact that is left out is unknown: without stockCount
 * a card can tell its price, but not whether it is there.
 */
const card = (name: string, facts: CardFacts) => ({ id: name, name, photo: '', ...withFlags(facts) })

/**
 * Simit has no count, so "Simit var mı?" gets only thanks. Baklava has 0 and is told as sold out
 * even where just the price was asked. Honey with 2 left becomes "son 2 adet", while börek with 16
 * is simply there. Kek costs 200 less 20 percent, so 160 is quoted.
 */
const CARDS = [
  card('Susamlı simit', { priceTl: 20 }),
  card('Ekşi mayalı ekmek', { priceTl: 120, stockCount: 24 }),
  card('Fıstıklı baklava', { priceTl: 1100, stockCount: 0 }),
  card('Süzme çiçek balı', { priceTl: 380, stockCount: 2 }),
  card('Ispanaklı börek', { priceTl: 90, stockCount: 16 }),
  card('peynirli börek', { priceTl: 95 }),
  card('Ay çöreği', { priceTl: 45 }),
  card('Limonlu kek', { priceTl: 200, discountPercent: 20 }),
]
/**
 * "ne kadar" asks for a price or for a duration. The honey rule has to answer "Bal ne kadar
 * dayanır?", but must leave "Balın kilosu ne kadar?" to the card and say nothing when bread is
 * meant.
 */
const RULES = [
  { id: '', keywords: 'saat, açık', reply: 'Yedide açıyoruz.', autoSend: false },
  { id: '', keywords: 'dayanır, ne kadar', reply: 'Bal iki yıl dayanır.', autoSend: false },
  { id: '', keywords: 'kurye', reply: 'Kurye 60 TL.', autoSend: false },
]

// "ilginiz için" thanks for a price question that cannot be answered, "yazdığınız için" for other
// texts. "Hangi ürünü" follows where no thing was named, as in "FİYAT?"; "Kargo ne kadar?" names
// one, so the baklava of the post is not priced either. Numbers count by their role: "2 simit 1
// çörek" still gets the price of one each and "10 Kasım" is a date, but "10 kişilik" asks for a
// size that the card does not know. In the last row the complaint outranks the price.
test.each([
  ['Ekmeğin fiyatı ne?', '', 'Merhaba Elif! Ekşi mayalı ekmek 120 TL.'],
  ['kaça olur', 'Susamlı simit', 'Merhaba Elif! Susamlı simit 20 TL.'],
  ['Kaça kadar çıkar?', 'Susamlı simit', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  ['ISPANAKLI BÖREK VAR MI', '', 'Merhaba Elif! Ispanaklı börek şu anda var.'],
  ['Börekler kaç para?', '', 'Merhaba Elif! Ispanaklı börek 90 TL. Peynirli börek 95 TL.'],
  ['Yarın ekmek var mı?', '', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  ['Bal kaldı mı?', 'Susamlı simit', 'Merhaba Elif! Süzme çiçek balı var, son 2 adet.'],
  ['Baklava ne kadar?', '', 'Merhaba Elif! Fıstıklı baklava 1.100 TL. Fıstıklı baklava şu anda tükendi.'],
  ['How much is the simit?', '', 'Hello Elif! Susamlı simit is 20 TL.'],
  ['Kek ne kadar?', '', 'Merhaba Elif! Limonlu kek 160 TL, %20 indirimli.'],
  ['FİYAT?', '', 'Merhaba Elif, ilginiz için teşekkür ederiz. Hangi ürünü sormuştunuz?'],
  ['Kurye ne kadar?', '', 'Kurye 60 TL.'],
  ['Fiyatı ve kurye ücreti ne kadar?', 'Susamlı simit', 'Merhaba Elif! Susamlı simit 20 TL. Kurye 60 TL.'],
  ['simit fiyat dm canım', '', 'Merhaba Elif! Susamlı simit 20 TL.'],
  ['Kargo ne kadar?', 'Fıstıklı baklava', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['Simit var mı?', '', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  ['Saat kaçta açıyorsunuz?', 'Susamlı simit', 'Yedide açıyoruz.'],
  ['Bal ne kadar dayanır?', '', 'Bal iki yıl dayanır.'],
  ['Ekmek ne kadar büyük?', '', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  ['Ekmeğin ağırlığı ne kadar?', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['Ekmek ne kadar dayanır?', '', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  ['Simitler harikaydı', '', 'Merhaba Elif, güzel sözleriniz için çok teşekkür ederiz!'],
  ['gluten free simit ne kadar', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['10 Kasım için simit ne kadar?', '', 'Merhaba Elif! Susamlı simit 20 TL.'],
  ['Çörek kaça?', 'Susamlı simit', 'Merhaba Elif! Ay çöreği 45 TL.'],
  ['Merhaba 2 simit 1 çörek ne kadar', '', 'Merhaba Elif! Susamlı simit 20 TL. Ay çöreği 45 TL.'],
  // A card's price is for one of it.
  ['Merhaba 2 paket simit ve 1 çörek ne kadar', '', 'Merhaba Elif! Ay çöreği 45 TL.'],
  ['Bir dilim börek kaç para', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['Balın kilosu ne kadar?', '', 'Merhaba Elif! Süzme çiçek balı 380 TL.'],
  ['bal yarım kilo ne kadar', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['yarım ekmek kaç para', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['10 kişilik çörek ne kadar', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['böreğin tepsisi ne kadar', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['toptan simit ne kadar', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['Elimdeki balı kaça alırsınız?', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['Hafta sonu için ıspanaklı börek ne kadar?', '', 'Merhaba Elif! Ispanaklı börek 90 TL.'],
  ['babama vitrindeki çörek kaç para', '', 'Merhaba Elif! Ay çöreği 45 TL.'],
  ['dün gördüğüm çörek arkadaşıma kaç para', '', 'Merhaba Elif! Ay çöreği 45 TL.'],
  ['bayat ekmek ne kadar', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['ekmek bıçağı ne kadar', '', 'Merhaba Elif, ilginiz için teşekkür ederiz.'],
  ['hafta sonu için ekmek var mı', '', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  ['Ayşe Hanım, ellerinize sağlık', '', 'Merhaba Elif, güzel sözleriniz için çok teşekkür ederiz!'],
  ['Teşekkürler, tabak paramparça ulaştı', '', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  ['simitler kaçtan başlıyor', '', 'Merhaba Elif! Susamlı simit 20 TL.'],
  ['cenazemiz var çelenk lazım', '', 'Merhaba Elif, başınız sağ olsun.'],
  ['😍', '', 'Merhaba Elif, yazdığınız için teşekkür ederiz.'],
  [
    'Ekmek bayattı, fiyatı ne kadardı?',
    '',
    'Merhaba Elif, bunu yaşadığınız için çok üzgünüz, özür dileriz. Ne olduğunu ve sipariş gününü yazar mısınız?',
  ],
])('"%s" under "%s"', (customerMessage, productContext, reply) => {
  const inquiry = { id: '', customerName: 'Elif Sarı', customerMessage, productContext }
  // The whole text is compared, so the order of sentences, the point in 1.100 and the choice of
  // Merhaba or Hello count too. Only the first name is greeted, and a rule's reply that stands
  // alone gets no greeting.
  expect(ownReply({ ...inquiry, channel: 'instagram_dm' }, CARDS, RULES)).toBe(reply)
})

/**
 * One product in three sizes, written as ml, litre and L. 1249.9 has to come out as 1.249,90,
 * while whole prices get no decimals.
 */
const OILS = [
  card('Zeytinyağı 500 ml', { priceTl: 220 }),
  card('Zeytinyağı 1 litre', { priceTl: 390 }),
  card('Zeytinyağı 5 L teneke', { priceTl: 1249.9 }),
  card('Sabun 3’lü paket', { priceTl: 120, stockCount: 9 }),
]

// Half a litre has to find 500 ml, and the word "bir" the 1 litre. Without a size, all three
// prices are listed. In the last row the Kurye rule follows both cards, although it was asked
// between them.
test.each([
  ['Zeytinyağı 5 lt ne kadar?', 'Merhaba Ayşe! Zeytinyağı 5 L teneke 1.249,90 TL.'],
  [
    'Zeytinyağı kaça? Sabun var mı?',
    'Merhaba Ayşe! Zeytinyağı 500 ml 220 TL. Zeytinyağı 1 litre 390 TL. Zeytinyağı 5 L teneke 1.249,90 TL. Sabun 3’lü paket şu anda var.',
  ],
  ['Yarım litrelik zeytinyağı kaç para', 'Merhaba Ayşe! Zeytinyağı 500 ml 220 TL.'],
  ['bir litre zeytinyağı kaç para', 'Merhaba Ayşe! Zeytinyağı 1 litre 390 TL.'],
  [
    'Zeytinyağı 1 L kaça? Kurye ücretli mi? Bir de sabun var mı?',
    'Merhaba Ayşe! Zeytinyağı 1 litre 390 TL. Sabun 3’lü paket şu anda var. Kurye 60 TL.',
  ],
])('"%s" gets the size that was meant, and all that was asked', (customerMessage, reply) => {
  const inquiry = { id: '', customerName: 'Ayşe', customerMessage, productContext: '' }
  // RULES has "ne kadar" among its keywords, yet the honey reply must stay out of an answer about
  // oil.
  expect(ownReply({ ...inquiry, channel: 'instagram_dm' }, OILS, RULES)).toBe(reply)
})

/**
 * Names that are easily taken for one another: a phone and its case, two power banks that differ
 * in a number, water and a water pistol. Kırmızı is on flowers, apples and a bag, so alone it
 * names no product. The four bags share a price, which is said once, while the three sold-out
 * colours are gathered in one sentence.
 */
const GOODS = [
  card('Kot pantolon slim fit', { priceTl: 950, stockCount: 0 }),
  card('Keten gömlek', { priceTl: 780, stockCount: 5, color: 'ekru' }),
  card('Keten gömlek', { priceTl: 820, stockCount: 0, color: 'siyah' }),
  card('YF-118 YAĞ FİLTRESİ EGEA 1.3', { priceTl: 240, stockCount: 20 }),
  card('YF-120 YAĞ FİLTRESİ MEGANE 1.5', { priceTl: 260, stockCount: 0 }),
  card('PF-41 POLEN FİLTRESİ', { priceTl: 290, stockCount: 4 }),
  card('iPhone 13 128 GB', { priceTl: 32000, stockCount: 2 }),
  card('iPhone 13 kılıf silikon', { priceTl: 250, stockCount: 9 }),
  card('Kırmızı gül buketi', { priceTl: 900, stockCount: 6 }),
  card('Elma kırmızı', { priceTl: 40, stockCount: 60 }),
  card('SAMSUNG A54 8/256', { priceTl: 14500 }),
  card('Powerbank 10.000 mAh', { priceTl: 600 }),
  card('Powerbank 20.000 mAh', { priceTl: 900, stockCount: 0 }),
  card('Triko kazak balıkçı yaka', { priceTl: 550, stockCount: 0 }),
  card('Kareli defter B5', { priceTl: 70 }),
  card('Su tabancası', { priceTl: 130 }),
  card('AA pil', { priceTl: 60 }),
  card('Su', { priceTl: 10 }),
  ...['siyah', 'bej', 'lacivert', 'kırmızı'].map((color) =>
    card('Deri çanta', { priceTl: 900, stockCount: color === 'kırmızı' ? 9 : 0, color }),
  ),
]
/**
 * A keyword alone must not be enough here. "Evet, var." may answer for randevu, but not for
 * "taksit var mı", and no row expects the last reply, however often "ne kadar" is asked.
 */
const SAVED = [
  { id: '', keywords: 'adres, nerede', reply: 'Çarşı Sokak 8.', autoSend: false },
  { id: '', keywords: 'var mı, randevu', reply: 'Evet, var.', autoSend: false },
  { id: '', keywords: 'açık', reply: 'Merhaba! Her gün açığız.', autoSend: false },
  { id: '', keywords: 'kaplama', reply: 'Defter kaplama 25 TL.', autoSend: false },
  {
    id: '',
    keywords: 'fiyat, ne kadar, kaça',
    reply: 'Simit 20 TL, fön 250 TL, pantolon 950 TL.',
    autoSend: false,
  },
]
/**
 * Thanks without any claim. Unanswered price questions get the "ilginiz için" wording instead, so
 * their rows spell it out.
 */
const NEUTRAL = 'Merhaba Ece, yazdığınız için teşekkür ederiz.'

// Small differences turn the answer. "su" is water at 10 TL while "şu" only points at something,
// although "yarin acik misiniz" has to be understood without Turkish letters. "öldü" brings
// condolences in place of the opening hours, "oldu" does not. No card says galaxy, so a54 is not
// enough beside it. With "adres atıyorum" the customer gives an address, so the rule that tells
// the shop's stays out. Praise gets no warm thanks when a long wait follows it.
test.each([
  ['kot pantolon var mı', '', 'Merhaba Ece! Kot pantolon slim fit şu anda tükendi.'],
  ['yağ filtresi nekadar egea 1.3', '', 'Merhaba Ece! YF-118 YAĞ FİLTRESİ EGEA 1.3 240 TL.'],
  ['aaa pil ne kadar', '', 'Merhaba Ece, ilginiz için teşekkür ederiz.'],
  ['pf41 ne kadar', '', 'Merhaba Ece! PF-41 POLEN FİLTRESİ 290 TL.'],
  ['yf120 filtre kaldı mı', '', 'Merhaba Ece! YF-120 YAĞ FİLTRESİ MEGANE 1.5 şu anda tükendi.'],
  ['eşimin doğum günü için gül ne kadar', '', 'Merhaba Ece! Kırmızı gül buketi 900 TL.'],
  ['iphone 13 kaç tl', '', 'Merhaba Ece! iPhone 13 128 GB 32.000 TL.'],
  [
    'gömlek var mı',
    '',
    'Merhaba Ece! Keten gömlek (ekru) şu anda var. Keten gömlek (siyah) şu anda tükendi.',
  ],
  [
    'çanta var mı, ne kadar',
    '',
    'Merhaba Ece! Deri çanta 900 TL. Deri çanta (siyah, bej, lacivert) şu anda tükendi. Deri çanta (kırmızı) şu anda var.',
  ],
  ['su ne kadar', '', 'Merhaba Ece! Su 10 TL.'],
  ['şu ne kadar', '', 'Merhaba Ece, ilginiz için teşekkür ederiz. Hangi ürünü sormuştunuz?'],
  ['gömlek ekru var mı', '', 'Merhaba Ece! Keten gömlek (ekru) şu anda var.'],
  ['gömlek bordo var mı', '', NEUTRAL],
  ['ekru gömlek ne kadar', '', 'Merhaba Ece! Keten gömlek (ekru) 780 TL.'],
  ['kırmızısı var mı', 'Kırmızı gül', 'Merhaba Ece! Kırmızı gül buketi şu anda var.'],
  ['kırmızı var mı', '', 'Merhaba Ece, ilginiz için teşekkür ederiz. Hangi ürünü sormuştunuz?'],
  ['iphone 13 için 1 kılıf ne kadar', '', 'Merhaba Ece! iPhone 13 kılıf silikon 250 TL.'],
  ['samsung a54 fiyat ne', '', 'Merhaba Ece! SAMSUNG A54 8/256 14.500 TL.'],
  ['a54 ne kadar', '', 'Merhaba Ece! SAMSUNG A54 8/256 14.500 TL.'],
  ['a55 ne kadar', '', 'Merhaba Ece, ilginiz için teşekkür ederiz.'],
  ['galaxy a54 fiyat ne', '', 'Merhaba Ece, ilginiz için teşekkür ederiz.'],
  ['powerbank 20000 lik kaldı mı', '', 'Merhaba Ece! Powerbank 20.000 mAh şu anda tükendi.'],
  ['kazak var mı', '', 'Merhaba Ece! Triko kazak balıkçı yaka şu anda tükendi.'],
  // Neither the B of the notebook, nor the water of the pistol.
  ['bu ne kadar', 'Kırmızı gül', 'Merhaba Ece! Kırmızı gül buketi 900 TL.'],
  ['şunun fiyatı ne kdr', 'Kırmızı gül', 'Merhaba Ece! Kırmızı gül buketi 900 TL.'],
  // What stands on no card is neither there nor another thing.
  ['filtre kahve var mı', '', NEUTRAL],
  ['yağ var mı', '', NEUTRAL],
  ['hava filtresi var mı', '', NEUTRAL],
  ['iphone 14 var mı', '', NEUTRAL],
  ['taksit var mı', 'Kırmızı gül', NEUTRAL],
  ['keratin yapıyor musunuz', '', NEUTRAL],
  ['saç boyası ne kadar', '', 'Merhaba Ece, ilginiz için teşekkür ederiz.'],
  ['randevu var mı', '', 'Evet, var.'],
  ['Kaça kadar açıksınız', '', 'Merhaba! Her gün açığız.'],
  ['yarin acik misiniz', '', 'Merhaba! Her gün açığız.'],
  ['defter kaplama yapıyor musunuz', '', 'Defter kaplama 25 TL.'],
  ['kitap kaplama yapıyor musunuz', '', NEUTRAL],
  ['Halam vefat etti, yarın açık mısınız?', '', 'Merhaba Ece, başınız sağ olsun.'],
  ['Babam çok mutlu oldu', '', NEUTRAL],
  ['Annem öldü, yarın açık mısınız', '', 'Merhaba Ece, başınız sağ olsun.'],
  ['Babamızı kaybettik', '', 'Merhaba Ece, başınız sağ olsun.'],
  ['kapıda ödeme olsun, adresimi atıyorum', '', NEUTRAL],
  ['kapıda ödeme olsun, adres atıyorum', '', NEUTRAL],
  ['siparişim nerede kaldı', '', NEUTRAL],
  ['kaça kapatıyorsunuz', '', NEUTRAL],
  ['Bravo, bir haftadır yoldasınız', '', NEUTRAL],
  ['Harika bir hizmet, üç gündür arıyorum', '', NEUTRAL],
])('in another trade, "%s" under "%s"', (customerMessage, productContext, reply) => {
  const inquiry = { id: '', customerName: 'Ece', customerMessage, productContext }
  // Cards and rules compete in each row: for "kot pantolon var mı" the count of 0 has to win over
  // "Evet, var.".
  expect(ownReply({ ...inquiry, channel: 'instagram_dm' }, GOODS, SAVED)).toBe(reply)
})

/**
 * The helmet has a count but no size, and the gloves have colours and counts but no price, so each
 * can answer only a part of what is asked.
 */
const BIKES = [
  card('Çocuk kaskı', { priceTl: 650, stockCount: 5 }),
  card('Dış lastik 27,5"x2.25', { priceTl: 520 }),
  card('Dış lastik 29"x2.25', { priceTl: 590 }),
  card('İç lastik 26 jant', { priceTl: 120, stockCount: 40 }),
  card('Dağ bisikleti 26 jant', { priceTl: 12500, stockCount: 4 }),
  card('Zincir 8 vites', { priceTl: 340, stockCount: 0 }),
  card('Eldiven', { stockCount: 3, color: 'siyah' }),
  card('Eldiven', { stockCount: 0, color: 'mavi' }),
]

// A size that no card shows blocks the answer about stock but not the price: "M beden ne kadar"
// under the helmet gets 650 TL, while 5 in stock do not prove that an M is among them. Asked
// together, neither is told. 40 helmets cannot be promised from 5 either. The s in "s.a." belongs
// to a greeting and is no size. "bu lastik" narrows to the tyre of the post, "diğer" opens the
// list again.
test.each([
  ['çocuk kaskı var mı', '', 'Merhaba Can! Çocuk kaskı şu anda var.'],
  ['s.a. çocuk kaskı var mı', '', 'Merhaba Can! Çocuk kaskı şu anda var.'],
  ['M beden çocuk kaskı var mı', '', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['L eldiven var mı', '', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['kaskın XL’i kaldı mı', '', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['bu lastik ne kadar', 'Dış lastik 29"x2.25', 'Merhaba Can! Dış lastik 29"x2.25 590 TL.'],
  [
    'diğer dış lastikler ne kadar',
    'Dış lastik 29"x2.25',
    'Merhaba Can! Dış lastik 27,5"x2.25 520 TL. Dış lastik 29"x2.25 590 TL.',
  ],
  ['kiralık bisiklet var mı', '', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['54 var mı', 'Çocuk kaskı', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['54 siyah kask var mı', '', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['40 tane kask var mı', '', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['hangi beden kaldı mı', 'Çocuk kaskı', 'S ve M var.'],
  [
    "What's the price, is it available?",
    'Çocuk kaskı',
    'Hello Can! Çocuk kaskı is 650 TL. Çocuk kaskı is in stock.',
  ],
  ['M beden ne kadar', 'Çocuk kaskı', 'Merhaba Can! Çocuk kaskı 650 TL.'],
  ['M beden var mı, ne kadar', 'Çocuk kaskı', 'Merhaba Can, ilginiz için teşekkür ederiz.'],
  ['27.5 dış lastik kaç para', '', 'Merhaba Can! Dış lastik 27,5"x2.25 520 TL.'],
  [
    'oğlum için lastik ne kadar',
    '',
    'Merhaba Can! Dış lastik 27,5"x2.25 520 TL. Dış lastik 29"x2.25 590 TL. İç lastik 26 jant 120 TL.',
  ],
  ['iç lastik 26 jant var mı', '', 'Merhaba Can! İç lastik 26 jant şu anda var.'],
  ['24 jant iç lastik var mı', '', 'Merhaba Can, yazdığınız için teşekkür ederiz.'],
  ['bisiklet lastiği 26 jant ne kadar', '', 'Merhaba Can, ilginiz için teşekkür ederiz.'],
  ['zincir 8 vites kaldı mı', '', 'Merhaba Can! Zincir 8 vites şu anda tükendi.'],
])(
  'of a certain size, "%s" under "%s" is told what the cards know',
  (customerMessage, productContext, reply) => {
    const inquiry = { id: '', customerName: 'Can', customerMessage, productContext }
    // No row expects this reply, though many ask "var mı". For "zincir 8 vites kaldı mı" it would
    // contradict the card's count of 0.
    const inStock = { id: '', keywords: 'var mı, kaldı mı', reply: 'Merhaba, var!', autoSend: true }
    const sizes = { id: '', keywords: 'hangi beden, stok', reply: 'S ve M var.', autoSend: true }
    // The broad rule goes first. "hangi beden kaldı mı" has keywords of both, so taking the first
    // match would give "Merhaba, var!" where the sizes are expected.
    expect(ownReply({ ...inquiry, channel: 'instagram_dm' }, BIKES, [inStock, sizes])).toBe(reply)
  },
)

// Single words do not decide. "Fena değil" is no complaint until "ama biri bozuktu" follows, and
// what came out "içinden" may be a fingernail or chocolate. A negation can turn a text either way:
// "Hiç memnun kalmadım" complains, "Hiç şikâyetim yok" does not. Something broken that the
// customer wants repaired is a request, "Kırık beyaz" is a colour, and Kırıkkale merely begins
// with the same letters. Missing accents and spoken endings, as in "sikayetciyim" and "akmıyo",
// still have to be recognised.
test.each([
  ['ŞİKÂYETİM var', true],
  ['sikayetciyim', true],
  ['Siparişim hâlâ gelmedi', true],
  ['İade istiyorum', true],
  ['Hiç memnun kalmadım', true],
  ['My order never arrived', true],
  ['Fena değil ama biri bozuktu', true],
  ['İçinden tırnak çıktı', true],
  ['Yanlış renk gelmiş', true],
  ['Perdeler yanlış dikilmiş', true],
  ['Harika, paketin yarısı boş çıktı', true],
  ['Kargo hâlâ yola çıkmadı', true],
  ['Böreğin içinden plastik parçası çıktı', true],
  ['Bizi kandırmışsınız', true],
  ['sıcak su akmıyo', true],
  ['Çiçekler solmuştu', true],
  ['mesajlara bakmıyonuz', true],
  ['dün yazdım cevap vermediniz', true],
  ['Yüzümüze bile bakmadılar', true],
  ['Saçımı yanlış boyamışsınız', true],
  ['Rengi hiç solmuyor', false],
  ['Bir tepsi bize yetmedi', false],
  ['Bizi bekletmediniz', false],
  ['hiç kötü bir yanı yok', false],
  ['Yanlış yazdım', false],
  ['İçinden çikolata çıktı, bayıldık', false],
  ['içinden küçük bir hediye çıktı 😍', false],
  ['kilidim sıkıştı, gelir misiniz?', false],
  ['kombi yanmıyor usta lazım', false],
  ['kedim bu mamayı yemiyor', false],
  ['içinden ne çıktı', false],
  ['Yağmur durmuyor yarın gelirim', false],
  ['Kırık beyaz gömlek geldi mi?', false],
  ['Yırtık kot alacağım', false],
  ['İade süresi kaç gün?', false],
  ['Ekranım kırık, tamiri ne kadar?', false],
  ['bisikletim bozuldu ne zaman yaparsınız', false],
  ['fermuarım bozuldu ne kadara yaparsınız', false],
  ['Fena değil', false],
  ['Hiç şikâyetim yok', false],
  ['Not bad at all', false],
  ['Gelmeden önce arayayım mı?', false],
  ['Bozuk param yok, kart geçer mi?', false],
  ["Kırıkkale'ye kargoda bozulur mu?", false],
  ['Bademli var mı?', false],
])('"%s" is a complaint: %s', (text, expected) => {
  // The judged function in items.ts stores this result as an item's negative flag, so a wrong true
  // would mark a friendly message as a complaint.
  expect(isComplaint(text)).toBe(expected)
})
