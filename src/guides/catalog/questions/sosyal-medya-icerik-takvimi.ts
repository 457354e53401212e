/**
 * Four Turkish answers about keeping a content calendar, for a guide published in Turkish alone.
 * The numbers support each other: one product told through four questions, one a week, fills about
 * a month. Drop a question from that answer and its closing claim no longer adds up.
 */
export const QUESTIONS = [
  {
    q: 'İçerik takvimini ne kadar ileriye kadar doldurmalıyım?',
    a: 'Gönderileri bir hafta, özel günleri bir ay önceden hazırla. Daha ilerisi için yalnız konu başlığı yaz; fiyatın ve stokun o güne kadar değişir.',
  },
  {
    q: 'Her platform için ayrı takvim gerekir mi?',
    a: 'Gerekmez. Tek takvim tut ve her satırın sonuna gönderinin gideceği platformları yaz. Konu ve fotoğraf ortak kalır, sen yalnız metnin boyunu değiştirirsin.',
  },
  {
    q: 'Ürünlerim hiç değişmiyorsa takvimi neyle doldururum?',
    a: 'Aynı ürünü her hafta başka bir soruyla anlat: nasıl yapılıyor, nasıl saklanır, kime hediye edilir, hangi boyu kime yeter. Tek çeşit zeytinyağı satıyor olsan bile bu dört soru bir ayını doldurur.',
  },
  {
    q: 'Tatile çıkarken paylaşımları durdurmalı mıyım?',
    a: 'Sipariş çağrısı yapanları durdur, çünkü gelen mesaja cevap veremezsin. Gitmeden kapalı olacağın günleri duyur, dönüşünden bir gün önceye de "Yarın açığız" diyen bir gönderi planla.',
  },
]
