/*
 * Checks which messages count as plain questions and which need a person, with one fixed set of
 * products, keywords and a reply. A message passes only if all its pieces are made of known words,
 * so the second table is mostly ordinary questions with one thing too many.
 */
import { expect, test } from 'vitest'
import { isPlainQuestion } from './plain-question.ts'

const PRODUCTS = [
  'Susamlı simit',
  'Fıstıklı baklava',
  'Ekşi mayalı ekmek',
  'Antep fıstığı',
  'Glutensiz kek',
  "Gül buketi 21'li",
]
/**
 * "randevu" gives "var mı" something to be about. "sipariş" is a serious word and is left out of
 * what a question may name.
 */
const KEYWORDS = ['fiyat', 'ne kadar', 'nerede', 'kargo', 'randevu', 'sipariş']
/**
 * Its capitalised words are the places a delivery question may name, so "Kadıköye" passes and
 * "Ankaraya" doesn't.
 */
const REPLY = "Kadıköy'e kargo 80 TL."
const isPlain = (message: string) => isPlainQuestion(message, PRODUCTS, KEYWORDS, REPLY)

test.each([
  'FİYAT?',
  'slm fiyat alabilirmiyim lutfen',
  'Merhaba. Baklavanın kilosu ne kadar? Teşekkürler 😊',
  'Dalı ne kadar?',
  'simit kac para',
  'bu ne kadar',
  'Ekmek kaldı mı bugün',
  'randevu var mı',
  'nerdesiniz',
  'Konumunuzu atar mısınız',
  'Pazar kaça kadar açıksınız?',
  'bu akşam kaça kadar açıksınız',
  'fiyat listenizi alabilir miyim',
  'Kargo kaç günde gelir?',
  'Do you have baklava?',
  '21 li gül buketi kaldı mı',
  'Kadıköye kargo yapıyor musunuz',
])('“%s” is a plain question', (message) => {
  expect(isPlain(message)).toBe(true)
})

// One bad piece is enough: in "Fiyat ne kadar? 2 tepsi ayırın" the first is plain and the second
// is an order.
test.each([
  'Aldığım kek defolu çıktı, ne kadar sürede değiştirirsiniz?',
  'Balın içinden arı çıktı fiyat ne olacak',
  'fiyatı da uygunmuş, 2 tepsi olsun lütfen',
  'Fiyat ne kadar? 2 tepsi ayırın',
  'Baklava lütfen',
  'baklava var mı ayırır mısınız',
  'Sipariş var mı',
  'kargom nerede',
  'Ankaraya kargo yapıyor musunuz',
  'İade var mı',
  'Kargo nerede kaldı?',
  'saat kaçta gelecek',
  'adres yanlış yazılmış',
  'neredesiniz yarım saattir kapıdayım',
  'Baklavada fıstık var mı?',
  'Glutensiz kek var mı?',
  'Oğlumun alerjisi var, simit kaç para',
  'Bebeğe bal verilir mi fiyatı ne',
  'ne bu fiyat',
  'Ne kadar ayıp',
  'Ekmek ne kadar büyük',
  'Bayramda açık mısınız?',
  'Fiyat :(',
  'fiyat 👎',
  'Fiyat sordum kaç saat oldu',
  'price? my order is late',
  // Tried in all ways at once, it would hold up every shop.
  `fiyat ${'ne '.repeat(40)}x`,
])('“%s” needs a person', (message) => {
  expect(isPlain(message)).toBe(false)
})
