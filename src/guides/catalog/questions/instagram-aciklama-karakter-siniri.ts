/**
 * Answers Turkish questions on caption length. The limit of 2,200 characters takes in spaces, line
 * breaks, emojis and hashtags, so a 2,150-character text leaves 50 for all the tags together. A
 * story has no caption and gets one line of at most 60 characters on the picture. Both figures
 * also stand in instagram-caption-length-limit.ts and must stay equal there.
 */
export const QUESTIONS = [
  {
    q: 'Karakter sınırına boşluklar dahil mi?',
    a: 'Dahil. Boşluklar, satır sonları, emojiler ve etiketlerle birlikte toplam 2.200 karakterin var. Metni başka yerde yazıyorsan sayacın boşluklu değerine bak.',
  },
  {
    q: 'Açıklamam sığmazsa devamını yoruma yazabilir miyim?',
    a: 'Yazabilirsin ama yorumları herkes açmaz. Fiyatı, ölçüyü ve sipariş yolunu açıklamada tut; yoruma yalnız tarif ya da bakım notu gibi ek bilgileri bırak.',
  },
  {
    q: 'Uzun açıklama mı daha iyi, kısa açıklama mı?',
    a: 'Müşterinin sorusunu cevapsız bırakmayan en kısa açıklama iyidir. Yorumlarda hep aynı şey soruluyorsa kısa yazmışsın; yazdığın şey soruluyorsa onu fazla aşağıya koymuşsun.',
  },
  {
    q: 'Açıklamaya yazdığım bağlantı tıklanır mı?',
    a: 'Instagram açıklamasındaki adres düz yazı olarak kalır. Bağlantıyı profiline koy ve açıklamada oraya yönlendir; acele bir duyuruysa hikayende bağlantı çıkartması kullan.',
  },
  {
    q: 'Hikayelerde de açıklama alanı var mı?',
    a: "Pelora'dan gönderdiğin hikayeye açıklama ve etiket eklenmez. Söyleyeceğini görselin üstüne, en fazla 60 karakterlik tek bir kısa yazı olarak koyarsın.",
  },
]
