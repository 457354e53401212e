/**
 * Covers a discount week in Turkish, from the first announcement to the day after it ends. The
 * answers depend on each other: small purchases get one or two days' notice and furniture a week,
 * and the end date must then hold, or customers stop believing the next one. Leftover stock is
 * therefore sold weeks later under a separate announcement, not by extending the sale.
 */
export const QUESTIONS = [
  {
    q: 'İndirimi kaç gün önceden duyurmalıyım?',
    a: 'Küçük alışverişlerde bir iki gün yeter; çok erken söylersen müşterin o güne kadar almayı bekler. Mobilya gibi ölçü ve bütçe isteyen ürünlerde bir hafta önce haber ver.',
  },
  {
    q: 'İndirimi yüzdeyle mi, lirayla mı yazmalıyım?',
    a: 'Ürün gönderisinde eski ve yeni fiyatı lira olarak yaz, müşterine hesap yaptırma. Yüzdeyi yalnız birçok ürünü kapsayan genel duyuruda ve hepsi için geçerliyse kullan.',
  },
  {
    q: 'Her gün paylaşmak takipçilerimi sıkar mı?',
    a: 'Her gün aynı görseli koyarsan sıkar. Gönderilerin her biri yeni bir şey söylüyorsa bir haftalık yoğunluk göze batmaz; kampanya bitince eski sıklığına dönmen yeter.',
  },
  {
    q: 'Satış iyi giderse indirimi uzatayım mı?',
    a: 'Uzatma. "Son gün" dedikten sonra devam edersen müşterin bir dahaki sefere tarihine inanmaz. Elinde mal kaldıysa birkaç hafta sonra onu ayrı bir seri sonu duyurusuyla sat.',
  },
  {
    q: 'Reklam vermeden indirim haftası yapılır mı?',
    a: 'Yapılır; bu plan seni zaten takip edenlere ve dükkanının önünden geçenlere dayanır. Aynı cümleyi vitrine as, bir hafta önceden de her poşete tarihleri yazan küçük bir kart koy.',
  },
]
