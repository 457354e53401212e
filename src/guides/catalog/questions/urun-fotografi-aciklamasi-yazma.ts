/**
 * Five Turkish answers about the text under a product photo, for a guide with no English slug.
 * Sample sentences for the shopkeeper stand in double quotes inside single-quoted strings, so they
 * need no escaping. An apostrophe added to such a string would end it early; escape it, since
 * switching to double quotes would clash with the sample.
 */
export const QUESTIONS = [
  {
    q: 'Ürün açıklaması kaç cümle olmalı?',
    a: 'Çoğu ürün için dört ila altı kısa cümle yeter. Ürün pahalandıkça müşterinin sorusu artar; koltuk satıyorsan kumaşı, ölçüyü ve teslimatı anlatmak için daha uzun yaz.',
  },
  {
    q: 'Açıklamada emoji kullanmalı mıyım?',
    a: 'İstersen satır başlarında bir iki tane kullan ama kelimenin yerine koyma. Kamyon resmi kargonun ücretsiz mi, hızlı mı olduğunu söylemez; bilgiyi yazıyla ver.',
  },
  {
    q: 'Toptancının ürün metnini kopyalasam olur mu?',
    a: 'Ölçüyü ve malzemeyi oradan al, cümleleri kendin kur. Aynı metin o ürünü satan her dükkanda duruyor; seninkini ayıran, kalıbının dar olduğu gibi elinle öğrendiğin bilgidir.',
  },
  {
    q: 'Ürünün kusurunu yazmak satışı düşürür mü?',
    a: 'Müşterinin paketi açınca göreceği şeyi önceden söylemen, iadeyle uğraşmandan iyidir. "Elde boyandığı için her kasenin deseni biraz farklı" gibi sade bir cümle yazman yeter.',
  },
  {
    q: 'Aynı ürünü yeniden paylaşırken ne yazayım?',
    a: 'Ölçü ve fiyat satırlarını koru, ilk cümleyi mevsime göre değiştir. Yazın plaj için anlattığın peştamalı kışın hamam takımı ya da çeyiz hediyesi olarak anlatabilirsin.',
  },
]
