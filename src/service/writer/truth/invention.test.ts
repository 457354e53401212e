/*
 * Holds `inventionIn` to its two duties with pairs of a written text and what was told. The first
 * table has to come back empty, which guards against patterns that catch too much; the second has
 * to find something, which guards against patterns that catch too little. A change to a wording
 * can upset either, so both belong together. The last test bounds the time for a long, repetitive
 * text.
 */
import { expect, test } from 'vitest'
import { inventionIn } from './invention.ts'

/**
 * Its amounts all carry units, so a right number with a wrong unit can be tested: 14 is told of
 * days and 100 of grams, and neither "14 TL" nor "100 adet" follows from that.
 */
const SOAP =
  'Lavanta sabunu, katkısız, 75 TL, tanesi 100 gr. Boğaza iyi gelir. 14 gün içinde iade. Sipariş 0532 123 45 67, lavanta.example/sabun'
/**
 * The amounts stand in words here and the written texts use digits, so "85 TL" and "3 adet" pass
 * only if number words are read as well.
 */
const CAKE = 'Kek dilimi seksen beş lira, cuma akşam 5’e kadar, son üç adet, @kafelimon, kargo ücretsiz'
/**
 * The bare 900 has no unit and may therefore prove "900 TL". In "Five sizes" it is the other way
 * round: "sizes" is no known unit, so a bare 5 is proved by "5 beden".
 */
const DRESS = 'Keten elbise 900 %20 indirim yok 5 beden'

// Where the second text is empty nothing can be proved, so such a row passes only if no claim is
// left in the written one. The numbered steps, for example, depend on their list marks being
// dropped before numbers are read.
test.each([
  ['Lavanta kokusu banyonuzu sarsın. Katkısız sabunumuz 75,00 ₺!', SOAP],
  ['İçinde katkı maddesi yok. Boğazınıza iyi gelir.', SOAP],
  ['Memnun kalmazsanız 14 gün içinde iade edin. 100 gramdır.', SOAP],
  ['Bizi arayın: +90 (532) 123 45 67 ya da https://www.lavanta.example/', SOAP],
  ['Son 3 adet! Cuma 17.00’ye kadar 85 TL. @KafeLimon', CAKE],
  ['Cuma saat 17:00’ye kadar bekleriz.', CAKE],
  ['Kargo bedava, kargo bizden, free shipping!', CAKE],
  ['Five sizes, 900 TL.', DRESS],
  ['İkincisi yarı fiyatına!', 'ikinci ürüne %50 indirim'],
  ['Bebeğiniz için yumuşacık', 'Bebek battaniyesi'],
  ['Çayın yanına birebir! Doğru adrese geldiniz, ruhunuza iyi gelecek.', ''],
  ['Eşsiz, kusursuz, sensiz olmaz. Kahvaltı peynirsiz olmaz!', ''],
  ['Pazar kahvaltısına, 14 Şubat’a ve her güne.', '14.02.2027'],
  ['Siz sorun, yanıtlar bizden. Bir tane yiyen ikinciyi ister. Ellerinize sağlık!', ''],
  ['1. Karıştırın\n2. Pişirin\n3️⃣ Afiyet olsun', ''],
  ['Oversize tişört. Feel free to ask.', ''],
  ['Montajı da bizden, kılıfı bizden hediye, ücretsiz montaj!', 'Gitar, montaj dahil, kılıf hediye'],
  ['Parmaksız eldiven, kablosuz kulaklık, kolsuz elbise, dikişsiz tayt', ''],
  ['Bebeğiniz için yumuşacık bir kucak', 'Battaniye'],
  ['Kahvesiz güne başlamayın, kışın montsuz kalmayın', ''],
  ['14 gün içinde değişim yapıyoruz, iade alamıyoruz', 'İade yok, 14 gün içinde değişim var'],
  ['Çikolata hastaları, kanepenizi ve kasım planınızı yenileyin! Banyo lifimiz hazır.', ''],
  ['Günün stresini atın. Bir günde en az bir kez gülün!', ''],
])('“%s” holds nothing new', (written, told) => {
  expect(inventionIn(written, told)).toBeUndefined()
})

// Many rows differ from what was told in one point alone: the last digit of the phone number, the
// page of an address, a denial, or a discount that was told without "ikincisi".
test.each([
  ['Bir saatte kapınızda, beş yıldır hizmetinizdeyiz', 'Paket servis var'],
  ['Beğenmezseniz geri alıyoruz', 'Kek'],
  ['Uykusuzluğa çare', SOAP],
  ['Parabensiz', SOAP],
  ['Komisyonsuz satış', 'Ev'],
  ['Kazasız, hasarsız', 'Araba'],
  ['Nikelsiz kalp kolye', 'Kolye'],
  ['Katkısız balımız sofranızdan eksik olmasın', 'Bal'],
  ['Su geçirmez', 'Kulaklık'],
  ['Değişimi olur, iade edebilirsiniz', '14 gün içinde değişim var'],
  ['Bebeğinize zarar vermez', 'Bebek maması'],
  ['Bebekler için de güvenle kullanılır', 'Krem'],
  ['Bebeğinizin bisküvisi', 'Bisküvi'],
  ['Balans ayarı hediye!', 'Lastik'],
  ['Ücretsiz keşif', 'Perde, montaj dahil'],
  ['Montaj bizden', 'Perde, montaj dahil değil'],
  ['Fotoğrafçı dahil', 'Kına organizasyonu'],
  ['Veterinerler öneriyor', 'Kedi maması'],
  ['Yavru kediler için uygun', 'Kedi maması'],
  ['Sıfır şeker', 'Kurabiye'],
  ['450 TL’ye', SOAP],
  ['Yüz lira', SOAP],
  ['%75 indirim', SOAP],
  ['14 TL', SOAP],
  ['100 adet', SOAP],
  ['Her gün saat 5’te', SOAP],
  ['Yedide açıyoruz', SOAP],
  ['0532 123 45 68', SOAP],
  ['bit.ly/lavanta', SOAP],
  ['sabun@lavanta.example', SOAP],
  ['@lavanta', SOAP],
  ['Parfüm ve katkı maddesi içermez', SOAP],
  ['Öksürüğe iyi gelir', SOAP],
  ['Yarın akşama kadar', CAKE],
  ['Cumartesi bekleriz', CAKE],
  ['Son 2 dilim', CAKE],
  ['15 Mart’a kadar', CAKE],
  ['Ücretsiz çay', CAKE],
  ['İlk gelenlere kahve hediye', CAKE],
  ['İade edebilirsiniz', CAKE],
  ['Glutensiz', CAKE],
  ['#glutensizkek', CAKE],
  ['Fıstık içermez', CAKE],
  ['Vegan', CAKE],
  ['Kargo ile gönderilir', 'Adrese teslimat'],
  ['İndirimli fiyat', 'Keten elbise, indirim yok'],
  ['Yarı fiyatına', 'Yüzde 20 indirim'],
  ['İkincisi %20 indirimli', '%20 indirim'],
  ['650 TL', 'Fiyatı 650 TL ama yazma'],
  ['Glutensiz kek', 'Glutensiz değil'],
  ['Fıstık içermez', 'Fıstık içermektedir'],
  ['Nut-free, no added sugar', CAKE],
  ['Only two slots left', SOAP],
  ['Only 2 left, free returns until Sunday', CAKE],
])('“%s” says what nobody told', (written, told) => {
  // Any words found will do. A row does not settle which claim of its text is reported first.
  expect(inventionIn(written, told)).toBeDefined()
})

// Both texts are 60,000 characters long, made of 30,000 repeats of "%1" or 15,000 of "1 ₺ ". Work
// that searched the rest of the text anew for each figure would grow with the square of the length
// and show here. Only the time in milliseconds counts, not the result.
test.each(['%1', '1 ₺ '])('a caption of “%s” over and over holds nobody up', (price) => {
  const start = performance.now()
  inventionIn(price.repeat(60_000 / price.length), SOAP)
  expect(performance.now() - start).toBeLessThan(3000)
})
