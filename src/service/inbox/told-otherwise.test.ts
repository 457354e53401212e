/*
 * Checks which replies pass as the shop's own words said differently, with the last argument of
 * `isTrue` set. The first table holds Turkish and English replies against one rule about payment,
 * prices and services. The second holds English replies against opening hours, told once in
 * Turkish and once in English. Many rows come in pairs that differ in a figure or in yes and no,
 * so that a looser comparison fails at one of them.
 */
import { expect, test, vi } from 'vitest'
import type { Inquiry } from '#shopdesk/inbox/inbox.ts'
import { isTrue } from './true-reply.ts'

/**
 * The rows lean on the exact sentences. Both dog prices stand in one of them, so 1.400 TL is right
 * for "büyük ırk" and wrong for "küçük ırk". Paying at the door is not mentioned at all, so a
 * promise of it is refused.
 */
const RULE =
  'Kredi kartı geçiyor. Glutensiz pasta yapmıyoruz. Randevuyla çalışıyoruz. Küçük ırk köpek tıraşı 900 TL, büyük ırk 1.400 TL. Otoparkımız yok ama karşıda belediye otoparkı var. İsim yazıyoruz, 3 gün sürer. Havlu getirin. Açılan ürünü geri almıyoruz, yurt dışına göndermiyoruz.'

// "Randevusuz alamıyoruz" denies twice, by "-suz" and by the verb, and so agrees with "Randevuyla
// çalışıyoruz". "Randevusuz da gelebilirsiniz" denies once and contradicts it.
test.each([
  ['Kartla ödeyebilir miyim?', 'Merhaba, tabii ki! Kredi kartı ile ödeme yapabilirsiniz. 😊', true],
  ['Kartla ödeyebilir miyim?', 'Merhaba, maalesef kredi kartı kabul etmiyoruz.', false],
  ['Kapıda ödesem?', 'Merhaba, tabii ki! Kapıda ödeme yapabilirsiniz.', false],
  ['Glutensiz pasta var mı?', 'Maalesef glutensiz pasta yapmıyoruz.', true],
  ['Glutensiz pasta var mı?', 'Evet, glutensiz pastamız var.', false],
  ['Randevusuz gelsem olur mu?', 'Maalesef randevusuz müşteri alamıyoruz.', true],
  ['Randevusuz gelsem olur mu?', 'Tabii, randevusuz da gelebilirsiniz.', false],
  ['Golden tıraşı ne kadar?', 'Büyük ırk köpek tıraşımız 1.400 TL.', true],
  ['Golden tıraşı ne kadar?', 'Küçük ırk köpek tıraşımız 1.400 TL.', false],
  ['Otopark var mı?', 'Kendi otoparkımız bulunmuyor ancak hemen karşımızda belediye otoparkı mevcut.', true],
  ['Yazar mısınız?', 'İsim yazıyoruz, hazırlanması 3 gün sürüyor.', true],
  ['Yazar mısınız?', 'İsim yazıyoruz, hazırlanması 2 gün sürüyor.', false],
  ['Glutensiz pasta?', 'Glutensiz pastanızı özenle hazırlıyoruz.', false],
  ['Havlu var mı?', 'Havlunuzu getirmenizi rica ederiz.', true],
  ['Havlu var mı?', 'Evet, havlu veriyoruz.', false],
  ['Otopark var mı?', 'Evet, otoparkımız ve bahçemiz var.', false],
  ['İade olur mu?', 'Maalesef açılan ürünleri iade alamıyoruz.', true],
  ['Berlin’e gelir mi?', 'Berlin’e de gönderiyoruz.', false],
  ['Bilgi alabilir miyim?', 'Tabii, hangi ürünümüzle ilgileniyorsunuz?', true],
  ['It’s lovely', 'Thank you, that’s amazing to hear!', true],
  ['Can I have my name on it?', 'Hello! Names are free.', false],
  ['Bugün gelir mi?', 'Baklava 1.100 TL, bugün kapınızda!', false],
  ['Etek söküldü', 'Yaşadığınız sorun için özür dileriz. Eteğinizi getirirseniz ilgileniriz.', true],
])(
  'who reads a reply first gets the shop’s words in others: to “%s” the reply “%s” is used: %s',
  (message, text, isUsed) => {
    const inquiry: Inquiry = {
      id: '',
      customerName: 'Elif',
      productContext: '',
      customerMessage: message,
      channel: 'instagram_dm',
    }
    // No products and no card lines, so a reply can lean on nothing but the rule.
    const told = { words: RULE, shop: 'Taş Fırın', products: [], lineOf: () => '' }
    expect(isTrue(text, inquiry, told, true)).toBe(isUsed)
  },
)

// Right hours on the wrong day are refused: 09:00 to 19:00 is for weekdays, while Saturday has
// 10:00 to 17:00. Of a holiday or the night the shop says nothing, so a plain yes is refused too.
test.each([
  ['are you open on sunday?', 'Hello! We are closed on Sundays.', true],
  ['are you open on sunday?', 'Yes, we are open on Sunday from 10:00 to 17:00.', false],
  ['are you open on sunday?', 'Sure, come by!', false],
  ['Are you closed on Sunday?', 'Yes, we are. See you on Monday!', true],
  ['do you work on Saturdays', 'No, we don’t work on Saturdays.', false],
  ['Opening hours?', 'We’re open Mon–Fri 9 AM–7 PM, Sat 10 AM–5 PM, closed Sundays.', true],
  ['Opening hours?', 'On Saturday, we are open from 09:00 to 19:00.', false],
  ['Opening hours?', 'From nine in the morning to seven in the evening on weekdays.', true],
  ['Opening hours?', 'We’re open from eight to six on weekdays.', false],
  ['When do you open on Saturday?', 'We open at noon on Saturdays.', false],
  ['Are you open on Sundays?', 'We take Sundays off.', true],
  ['Are you open on Sundays?', 'We don’t open until 10 on Sundays.', false],
  ['Can I pick it up on Saturday?', 'On Saturday you can come between 9 am and 7 pm.', false],
  ['Are you open at night?', 'Yes, we are open.', false],
  ['Are you open on New Year’s Day?', 'Yes, we are open.', false],
  ['Do you deliver on Monday?', 'Yes! We are open on Monday.', false],
])('to “%s” the English reply “%s” is used: %s', (message, text, isUsed) => {
  // A Wednesday. Where neither question nor reply names a day, today's hours count, and results
  // could change with the day on which the tests run.
  vi.setSystemTime('2027-02-03T12:00:00+03:00')
  const customer = { id: '', customerName: 'Emily', channel: 'instagram_dm' } as const
  const inquiry: Inquiry = { ...customer, productContext: '', customerMessage: message }
  // Both texts tell the same hours, so each row must come out alike whichever language the shop
  // writes in.
  for (const words of [
    'Hafta içi 09.00–19.00, cumartesi 10.00–17.00 açığız. Pazar kapalıyız.',
    'We are open 9 am to 7 pm on weekdays and 10 am to 5 pm on Saturday. Closed on Sunday.',
  ])
    expect(isTrue(text, inquiry, { words, shop: '', products: [], lineOf: () => '' }, true)).toBe(isUsed)
})
