/*
 * These cases fix what passed-dates.ts reads out of Turkish and English posts. passedDateIn gets a
 * text, its day of publication and a later day, and must return the exact words whose date has
 * gone by, or no words at all. nearDayIn gets only the text and returns words such as “yarın”, or
 * an empty string.
 */
import { expect, test } from 'vitest'
import { nearDayIn, passedDateIn } from './passed-dates.ts'

// A sentence is over only when its latest date lies before 8 March. “12–14 Şubat” ends on the 14th
// and is over, while “Martın 5’inde ve 12’sinde” still has the 12th ahead. A month alone counts
// until its last day, 28 February here.
test.each([
  ['11 Şubat Perşembe günü kapalıyız', '11 Şubat Perşembe günü'],
  ['12–14 Şubat arası %15 indirim', '12–14 Şubat'],
  ['26, 27 ve 28 Şubat’ta her şey 200 TL', '28 Şubat’ta'],
  ['Söyleşi: 19/02 Cuma 19.30', '19/02 Cuma'],
  ['Şubat’ın 20’sinde kargolar çıkıyor', 'Şubat’ın 20’sinde'],
  ['Şubat boyunca manikür 600 TL', 'Şubat'],
  ['Kombi bakımı şubatta 750 TL', 'şubatta'],
  ['20 Şubat’ta semt pazarındayız', '20 Şubat’ta'],
  ['12–14 February: 15% off', '12–14 February'],
  ['Clay workshop on Feb 20th, 7 pm', 'Feb 20th'],
  ['8 Mart Pazartesi’ye kadar %15 indirim', undefined],
  ['Martın 5’inde ve 12’sinde kargo var', undefined],
  ['9 Mart’a kadar kayıt, dersler 15 Mart’ta', undefined],
  ['Şubat ve mart aylarında pazar günleri de açığız', undefined],
])('of “%s”, published on 5 February, these words are over on 8 March: %s', (text, words) =>
  expect(passedDateIn(text, '2027-02-05', '2027-03-08').words).toBe(words),
)

// The comparison is with 2029, so a street, a person or a yearly habit that was misread as a date
// would come back as words here. The whole result is compared, so a special day wrongly listed
// among the occasions fails too.
test.each([
  ['2027-05-10', '19 Mayıs Caddesi No: 12’deyiz'],
  ['2027-02-10', '12 Şubat İş Hanı, kat 2'],
  ['2027-07-10', '20 Temmuz İşhanı kat 3, 15 Temmuz Demokrasi Meydanı’nın yanı'],
  ['2027-07-10', '29 Ekim ve 15 Temmuz mahallelerine kurye bizden'],
  ['2027-04-20', 'Sizes 1 and 2 may vary'],
  ['2027-02-20', 'From 2 March we open at 7'],
  ['2027-01-10', 'Taş ocakta pişen lahmacun'],
  ['2027-03-10', '2 Mart’tan beri aynı ustadan'],
  ['2027-02-20', '2 Mart’tan itibaren her salı yoga'],
  ['2027-02-10', 'Her ayın 1’inde yeni ekmek'],
  ['2027-04-10', '12 Nisan 1998’de açtığımız dükkânda'],
  ['2027-09-01', 'Eylül Hanım’ın atkıları'],
  ['2026-12-05', 'Aralıksız 20 yıldır, beden aralığı 36–46'],
  ['2027-02-10', '0532 12 05 23, 12 aya varan taksit'],
  ['2027-03-01', 'Mart kedileri: seramik kupa'],
])('published on %s, “%s” is never over', (published, text) =>
  expect(passedDateIn(text, published, '2029-01-01')).toEqual({ occasions: [] }),
)

// Without a weekday 29 October becomes an occasion and gives no words. “Cuma” ties it to 2027, so
// by 20 November it has passed like other dates.
test('a special day comes again each year on its date, but not on a weekday', () => {
  const read = (text: string) => passedDateIn(text, '2027-10-20', '2027-11-20')
  expect(read('29 Ekim’de bayraklar bizden')).toEqual({ occasions: ['29 Ekim Cumhuriyet Bayramı'] })
  expect(read('29 Ekim Cuma kapalıyız').words).toBe('29 Ekim Cuma')
})

test.each([
  ['Bu hafta sonu %10 indirim!', 'Bu hafta sonu'],
  ['Simit yarın sıcak çıkar', 'yarın'],
  ['Yalnız bugüne özel', 'bugüne özel'],
  ['Bugüne kadar 1.400 gelinlik', ''],
  ['Yarım ekmek, dünya tatlısı', ''],
  ['Cumartesi günleri açığız', ''],
])('“%s” speaks of a day near it: “%s”', (text, words) => expect(nearDayIn(text)).toBe(words))
