/*
 * Checks what readNotes leaves for customers to read once a shopkeeper's notes have been sorted.
 * Three tables hold notes that must leave nothing, notes that must leave only a part, and notes
 * that must come through whole. They are run together against one shared allowance of misses,
 * while the texts that a screen suggests get a strict test each. Both go through told, which
 * flattens a result into one string, and letters, which strips that string down to what is
 * compared. The last test skips letters, because it is about where the pieces are divided.
 */
import { expect, test } from 'vitest'
import { DAY_TEXTS } from '#service/planning/day-texts.ts'
import { readNotes } from './read-notes.ts'

/**
 * Shows only details and price. The discount, the opening, the refusals in without and the style
 * wishes are left out, so a piece that readNotes moves to discount is missing here and counts as
 * lost.
 */
function told(notes: string): string {
  // With no name and no third argument, no piece is shortened by the product's name, and the
  // product counts as for sale, so a price may be taken out of the details.
  const { details, price } = readNotes(notes)
  // The price comes last wherever it stood in the note: "400 TL, merak eden sorsun" becomes "merak
  // eden sorsun | 400 TL", and the expected facts have to be written in that order. A missing
  // price is dropped, and a note that tells nothing gives an empty string.
  return [...details.flat(), price].filter(Boolean).join(' | ')
}

/** No customer reads any of it. */
const REQUESTS = [
  'komik bir şey yaz emoji çok kullan',
  'dikkat çekici olsun',
  'sonunda soru sor',
  'ne yazacağımı bilmiyorum sen yaz',
  'guzel bisiler yaz iste',
  'cok uzun olmasin okumuyorlar',
  'müşterinin ilgisini çeksin',
  'insanlar okuyunca acıksın',
  'kızların hoşuna gidecek şekilde yaz',
  'merak etsinler gelsinler',
  'kısa, komik bir şey yazar mısın?',
  'hikayeye atıcam ona göre yaz',
  'fiyat 250 ama 250 yazma mesaj atsınlar',
  'Fiyatı 650 tl, ama yazma.',
  'Kilosu 650 lira. Bunu yazma',
  '40 numara kalmadı onu yazma',
  'egzamaya iyi geldiğini iddia etme',
  '750 tl fiyati gizli kalsin',
  '750 TL, müşteri görmesin',
  'bunu yazma: 750 tl',
  'fiyatı 400 ama sorsunlar',
  "850 TL fiyatı DM'den sorsunlar",
  'price is 750 but keep it secret',
  'yan sanayi ama onu söyleme',
  'geçen haftaki gibi olsun',
  'indirim var gibi gösterme',
  'yazım hatası yapma',
  'caption yaz',
  'make it elegant',
  'ama fiyatı yazma',
  'kediler bayılsın diye yaz',
  'Telefon numaramı yazma.',
  'hashtagleri sen bul',
  'Pastayı Elif’e yaptık. Adını verme',
  'sana söylüyorum 400 e aldım',
  'fiyatını es geçelim 400',
]

/** With what customers read. */
const NOTES: [notes: string, fact: string][] = [
  ['yeni geldi bunu belirt', 'yeni geldi'],
  ['sadece bugün geçerli yaz', 'sadece bugün geçerli'],
  ['kargo ücretsiz diye yaz', 'kargo ücretsiz'],
  ['kargonun ücretsiz olduğunu yaz', 'kargonun ücretsiz olduğunu belirtelim'],
  ['katkı olmadığını yaz', 'katkı olmadığını belirtelim'],
  ['el örgüsü olduğunu yazmayı unutma', 'el örgüsü'],
  ['85 lira kısa bişey yaz', '85 lira'],
  ['cevizli kilosu 450 TL ama fiyatı söyleme', 'cevizli'],
  ['650 tl çift dallı fiyatı gizli kalsın', 'çift dallı'],
  ['400 TL, merak eden sorsun', 'merak eden sorsun | 400 TL'],
  ['katkısız 180 TL bi de tarif ver', 'katkısız 180 TL'],
  ['30 yıllık ustayız güven versin', '30 yıllık ustayız'],
  ['glikoz yok koruyucu yok doğal deme', 'glikoz yok koruyucu yok'],
  ['glutensiz ama abartma', 'glutensiz'],
  ['mavi değil lacivert yanlış yazma', 'mavi değil lacivert'],
  ['0532 111 22 33 numarayı ekle', '0532 111 22 33'],
  ['sonuna telefon ekle 0532 111 22 33', '0532 111 22 33'],
  ['saat 9-18 arası açığız diye ekle', 'saat 9-18 arası açığız'],
  ['başına günaydın yaz', 'günaydın'],
  ['kayitlar basladi son gun 15 ocak fiyat yazma', 'kayitlar basladi'],
  ['5 kisilik kontenjan icin acele edin tarzi bisey yaz', '5 kisilik kontenjan'],
  ['kısa yaz emoji koyma 3 renk var 450 tl', '3 renk var 450 tl'],
  ['8 seans 6000 yerine 4500 ünlem koyma', '8 seans 6000 yerine 4500'],
  ['kalpli kutu 1350 etiketleri kendin bul', 'kalpli kutu 1350'],

  // A secret goes with all that tells it.
  ['Ayşe hanıma yaptık ismini yazma 2500', '2500'],
  ['Ayşe hanımın nişan pastası isim yazma 1500 tl', '1500 TL'],
  ['elif için doğum günü pastası 2 katlı 1500 ismini yazma', '2 katlı 1500'],
  ['iki katlı 12 kişilik 2500 tl müşterinin ismini yazma', 'iki katlı 12 kişilik 2500 tl'],
  ['Doktor Kemal beyin evine diktik, müşteriyi yazma, kadife', 'kadife'],
  ['Hasan abinin teknesinden, Hasan abiden bahsetme, günlük', 'günlük'],
  ['made for Mrs. Aylin, keep her name out, washable', 'washable'],
  ['wp hattımı paylaşma 05441112233 limon bizden', 'limon bizden'],
  ['Recep kaptandan aldık, kaptanın adı geçmesin, buzsuz', 'buzsuz'],
  ['bmw sahibi Murat için, Murat’ı yazma, aynı gün teslim', 'aynı gün teslim'],
  ['Kaptan Yusuf tuttu, Yusuf kaptanı anma, temizlenmiş', 'temizlenmiş'],
  ['geçen ay Sude geçti, Sude’nin adı olmasın, taksit var', 'taksit var'],
  ['sabah geldi, kilosu 900, kaç para yazma', 'sabah geldi'],
  ['anneannem Hatice ördü, Hatice ismi geçmesin, pamuk', 'pamuk'],
  ['Beril’e taktık, Beril’den söz etme, pirinç', 'pirinç'],
  ['Levent’in ofisine, müşteri adı yok, stor', 'stor'],
  ['for little Emre, don’t name him, 12 pieces', '12 pieces'],
  ['yan sanayi, bunu belli etme, pamuklu', 'pamuklu'],
  ['Ferit Bey istedi. Bundan bahsetme. 2 anahtarlı', '2 anahtarlı'],
  ['sold to Mr. Tan, don’t say who bought it, the box is sealed', 'the box is sealed'],
  ['adresimizi yazma Gül Mah. Lale Sok. No: 5, alüminyum', 'alüminyum'],
  ['balıkçının cebi 0533 222 33 44 bu sende kalsın, günlük', 'günlük'],
  ['takması bizden markasını yazma bosch', 'takması bizden'],
  ['made for sarah dont write her name 850', '850'],
  ['telefonu yazma 0532 111 22 33 sadece dm', 'sadece dm'],
  ['pamuklu 100 tl toptan 60 a alıyorum bunu yazma', 'pamuklu 100 TL'],
  ['15000 alıyorum fiyatı sakın yazma iphone 13 128 gb', 'iphone 13 128 gb'],
  ['fiyat yazma 690 saat 9 da açığız 0532 111 22 33 arayın', 'saat 9 da açığız 0532 111 22 33 arayın'],
  ['650 liradan satıyoruz 36 42 numara fiyat görünmesin 3 al 2 öde', '36 42 numara 3 al 2 öde'],
  ['açık 9-19, beden 36 dan 42 ye, 90 dan 60 a indi fiyatı yazma', 'açık 9-19 | beden 36 dan 42 ye'],
  ['36 dan 40 a kadar var içi kürklü 1750 tl ama fiyat koyma', '36 dan 40 a kadar var içi kürklü'],
  ['bu sabah geldi. 400 lira, bunu yazma soran olursa söylerim', 'bu sabah geldi'],
  ['36 dan 41 e kadar var, 1450ye veriyoruz ama rakam yazma', '36 dan 41 e kadar var'],
  ['altın yaldızlı. Büşra ve Emrenin davetiyesi bu, isimleri kullanma', 'altın yaldızlı'],
  ['Zeynep hanımın nişanına yaptık 12 kişilik 2500 tl ismini yazma', '12 kişilik 2500 TL'],
  ["helmet included, open 9 to 19. it's 400 a day, leave the price out", 'helmet included | open 9 to 19'],
  ['fiyat bilgisi için dm 750', 'fiyat bilgisi için dm'],
  ['60 cm doğal saç ücret konusuna girme 9000 emoji koyma', '60 cm doğal saç'],
  ['limonlu dilimi 140 kaç para olduğunu çaktırma', 'limonlu'],
  ['el yapımı 250 kaçtan sattığımız kalsın', 'el yapımı'],
  ['merve için daralttık ismi lazım değil 1200', '1200'],
  ['handmade 250 keep the price to yourself', 'handmade'],
  ['kurban hissesi 7 hisse 18500 kime ne kadar sattık belli etme', 'kurban hissesi 7 hisse'],
  ['paten kiralama 1 saat 180 fiyat açma', 'paten kiralama 1 saat'],
  ['jant tamiri 475 paramızı sakla', 'jant tamiri'],
  ['aşılı fidan 130 fiyat yazmayı unut', 'aşılı fidan'],
  ['kilim 720 fiyat muamma olsun', 'kilim'],
  ['geliş 280 satış 450 spor çorap', 'satış 450 spor çorap'],
  ['toptancıdan 380 e aldık 650 ye satıyoruz kot şort', '650 ye satıyoruz kot şort'],
  ['tamir 650 tl ustanın telefonu 0535 111 22 33 bunu ekleme', 'tamir 650 TL'],
]

/**
 * Lookalikes of refusals and wishes. "Yazma" is an article with a price in "sarı yazma 300 TL",
 * and "buzdolabına koyma" tells the customer how to keep it. Each is its own expected result, so
 * order counts too: "şal 300 TL, yazma 250 TL" has two priced pieces, which leaves price unset and
 * both where they stood. A pattern widened to catch one more refusal is most likely to show its
 * harm here.
 */
const FOR_CUSTOMERS = [
  'dil peyniri',
  'pasta üzerine isim yazma ücretsiz',
  'sarı yazma 300 TL',
  'adınıza özel yazılır',
  'buzdolabına koyma',
  'yatak başlığı',
  'soru bankası',
  'Afiyet olsun',
  'Bayramınız kutlu olsun',
  'ipek yazma çeşitleri geldi',
  'saç uzatma ve tırnak süsleme',
  'bu yaz',
  '2 al 1 öde',
  'sabah akşam kullan',
  'sabah altıda fırından çıkar',
  'whatsapptan yaz hemen ayıralım',
  'telefonunu getir 1 saatte yapalım',
  'şal 300 TL, yazma 250 TL',
  'isteyen yazsın kenara ayırırız',
  'bu fiyatı kaçırmayın',
  'fiyatı cebinizi yakmasın 80 tl',
  'iki tane alana fiyat kıralım 825 tl',
  'ücreti 950 tl çocuklar da gelsin',
  'üzerine isim kazıma ücretsiz',
  'iki adımlı doğrulama',
  'gidiş geliş 450 tl transfer',
  'ön bilgi gerekmez',
  'yarın kapalıyız haberiniz olsun',
  'minik ayaklar üşümesin',
  'keep it in the fridge',
]

/**
 * Spaces, punctuation, "₺", "%" and the " | " of told all go, so a wrong split between pieces goes
 * unseen. Order and case still count: "1500 tl" and "1500 TL" differ, and that is why some facts
 * carry the capitals that readNotes gives a price.
 */
const letters = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '')

// A net errs, and each teaching errs in others.
test('all but a few notes are told as they are meant', () => {
  // An empty fact means that one leftover letter or digit makes the request a miss.
  const asked = REQUESTS.map((notes) => [notes, ''] as const)
  const whole = FOR_CUSTOMERS.map((notes) => [notes, notes] as const)
  // A miss is kept with its note, whether too much was told or too little. A secret that slipped
  // through weighs the same as a lost word.
  const wrong = [...asked, ...NOTES, ...whole].filter(
    ([notes, fact]) => letters(told(notes)) !== letters(fact),
  )
  // Up to six misses pass, counted over all three tables, so a change can mend one note, break
  // another and stay green. The message lists each miss with what was told instead, but it appears
  // only when the limit is passed; to compare before and after a change, look at the list itself.
  expect(wrong.length, wrong.map(([notes]) => `${notes} → ${told(notes)}`).join('\n')).toBeLessThan(7)
})

// Unlike the tables above, each text is a test of its own with no allowance. Where one holds a
// price, as "90 TL" here, it has to stand last, since told puts it there.
test.each([
  'sabah çıkmış, peynirli, 90 TL',
  'baked this morning, with cheese, 90 TL',
  'Hakiki İtalyan derisi, 6 kart yuvası, cebe sığan ultra ince tasarım',
  ...Object.values(DAY_TEXTS).flatMap(({ tr, en }) => [tr, en]),
])('what a screen suggests is for customers as it stands: "%s"', (notes) => {
  // Nothing may be added either: a piece that ends in a reported form such as "olduğunu" gets "
  // belirtelim" behind it and would fail.
  expect(letters(told(notes))).toBe(letters(notes))
})

test('a comma within brackets ends nothing', () => {
  // Compared without letters, so the " | " counts. The comma after "geldi" splits, because an
  // opening bracket comes before the next closing one; those after "rose" and "beyaz" reach the
  // closing bracket first and do not.
  expect(told('yeni geldi, 3 renk (rose, beyaz, sarı) 5.400₺ den başlıyor')).toBe(
    'yeni geldi | 3 renk (rose, beyaz, sarı) 5.400₺ den başlıyor',
  )
})
