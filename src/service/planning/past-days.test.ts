/*
 * Pins down which promises in a customer text count as over on a given day, in Turkish and in
 * English. Three tables ask only whether endedIn finds anything; the last one compares the exact
 * words it returns. Many rows come in pairs a day apart, or differ in one word, so a change to the
 * patterns shows which reading it has moved.
 */
import { expect, test } from 'vitest'
import { endedIn } from './past-days.ts'

// The named day itself is not over yet: 16 April turns true on the 17th. A date without a year is
// sought from 100 days back, so on 16 July it is still this year's April. For 31 December it is
// only 14 days: on 10 January the search starts on 27 December and finds the one just gone, on 10
// February it starts on 27 January and finds the coming one.
test.each([
  ['16 Nisan Cuma gününe kadar %10 indirim', '2027-04-16', false],
  ['16 Nisan Cuma gününe kadar %10 indirim', '2027-04-17', true],
  ['16 Nisan’a kadar %10 indirim', '2027-07-16', true],
  ['31 Aralık’a kadar geçerli', '2027-06-20', false],
  ['31 Aralık’a kadar geçerli', '2027-01-10', true],
  ['Hediye kartları 31 Aralık’a kadar geçerli', '2027-02-10', false],
  ['31 Aralık 2027’ye kadar geçerli', '2027-01-10', false],
  ['31 Aralık 2026’ya kadar geçerli', '2027-01-10', true],
  ['Hafta sonuna kadar geçerli', '2027-04-18', false],
  ['Cumaya kadar kargo bedava', '2027-04-17', false],
  ['Son gün 16 Nisan!', '2027-04-17', true],
  ['kurye bizden 16 nisan son gun', '2027-04-17', true],
  ['16 nisana kdr kargo bedava', '2027-04-17', true],
  ['16 nisana kadr kargo bedava', '2027-04-16', false],
  ['16 Nisan kadrosu hazır, bekleriz', '2027-04-17', false],
  ['İndirim 16 Nisan’da bitiyor', '2027-04-17', true],
  ['İndirim 16 Nisan’da bitiyor', '2027-04-16', false],
  ['İndirimin son günü 16 Nisan', '2027-04-17', true],
  ['Nisan ayı sonuna kadar %10', '2027-04-30', false],
  ['Nisan ayı sonuna kadar %10', '2027-05-01', true],
  ['Kupon 16.04’e kadar geçerli', '2027-04-17', true],
  ['%2.5’e kadar indirim', '2027-05-17', false],
  ['16 Nisan’a kadar verilen siparişler yolda', '2027-04-17', false],
  ['16 Nisan’a kadar sipariş verin, pazara yetişsin', '2027-04-17', true],
  ['31.12 son gün', '2026-12-31', false],
  ['31.12 son gün', '2027-01-01', true],
  ['Son sipariş tarihi: 16/04', '2027-04-17', true],
  ['31.12 ye kadar kargo bedava', '2027-01-01', true],
  ['Bir dahaki bayrama kadar hoşça kalın', '2027-03-12', false],
  ['Son kavurma tarihi 16 Nisan', '2027-04-17', false],
])('“%s”, read on %s, has ended: %s', (text, day, isOver) =>
  expect(endedIn(text, day).length > 0).toBe(isOver),
)

// The feast is sought from 1 March in both rows, and only the day it is compared with moves. The
// eve it finds is 8 March, so the promise is over on the 9th. Were 9 March passed for both, the
// search would begin after that eve and find the next feast.
test.each([
  ['2027-03-08', false],
  ['2027-03-09', true],
])('“bayrama kadar” of 1 March has ended on %s: %s', (day, isOver) =>
  expect(endedIn('Bayrama kadar sipariş alıyoruz', '2027-03-01', day).length > 0).toBe(isOver),
)

// A verb such as "had" or "missed", or a question mark, rules out the whole sentence. "Until"
// counts only shortly after a word of an offer, which "Orders until" lacks, and "by" only as part
// of "order by". A written year beats the guess, as in 2028.
test.each([
  ['15% off until 14 February', '2027-02-14', false],
  ['15% off until 14 February', '2027-02-15', true],
  ['The sale ends on Sunday, Feb 14th!', '2027-02-15', true],
  ['Last day for orders: 14/02', '2027-02-15', true],
  ['Order by 14 February', '2027-02-15', true],
  ['Valid until 14 February 2028', '2027-02-15', false],
  ['We had 15% off until 14 February and missed you', '2027-02-15', false],
  ['Missed our 15% off until 14 February? Come today', '2027-02-15', false],
  ['Orders until 14 February are on their way', '2027-02-15', false],
  ['Free tasting at our new shop by 3 May Street', '2027-05-15', false],
  ['The coast road ends at 5 January Square', '2027-01-15', false],
  ['Free fitting until 3.10 m. Loose ends 2 may fray', '2027-11-15', false],
])('English: “%s”, read on %s, has ended: %s', (text, day, isOver) =>
  expect(endedIn(text, day).length > 0).toBe(isOver),
)

// A row without further words expects an empty list. In the first row 21 April is still to come,
// which clears the whole sentence. Past verbs clear a date too, except those whose effect lasts,
// such as "uzattık" or "düştü". Sentences are read one by one: "sattık" in the last row does not
// excuse the date in the sentence after it. The words are cut from the text as typed, with its
// capitals and apostrophes.
test.each([
  ['14 Nisan’a kadar demiştik, 21 Nisan’a kadar uzattık!'],
  ['Dün akşama kadar 300 kilo hamsi sattık'],
  ['14 Nisan’a kadar 120 buket dağıttık 🌷'],
  ['14 Nisan’a kadar kapalıydık ama özledik'],
  ['14 Nisan’a kadar sakladığımız lastikler hazır, gelip takalım'],
  ['Son gün 14 Nisan’dı, katılan herkese teşekkürler'],
  ['İndirim 14 Nisan’da bitiyordu, sürüyor'],
  ['Bugüne kadar 1.400 gelinlik, hepsi elde'],
  ['Yeni sezon geldi, 14 Nisan’a kadar %20', '14 Nisan’a kadar'],
  ['14 Nisan’a kadar uzattık! Son gün: 14 Nisan', '14 Nisan’a kadar', 'Son gün: 14 Nisan'],
  ['14 Nisan’a kadar uzattığımız kampanya', '14 Nisan’a kadar'],
  ['Kahveler 14 Nisan’a kadar 90 TL’ye düştü', '14 Nisan’a kadar'],
  ['14 Nisan akşamına kadar indirim kodu: BAHAR', '14 Nisan akşamına kadar'],
  ['The sale ends on Wednesday, 14 April, come by', 'ends on Wednesday, 14 April'],
  ['Teşekkürler, 120 buket sattık! Tezgâh 14 Nisan’da bitiyor.', '14 Nisan’da bitiyor'],
])('of “%s” these words are over on 20 April: %s', (text, ...words) =>
  expect(endedIn(text, '2027-04-20')).toEqual(words),
)
