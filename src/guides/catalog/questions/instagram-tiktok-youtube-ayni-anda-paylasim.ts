/**
 * Four Turkish answers about sending one post to several platforms. They describe in prose what
 * the app does: which platforms take photos, when a second image is made and how planned videos
 * are uploaded. Nothing here is derived from publishing code, so a change in that behaviour needs
 * a matching edit in these strings.
 */
export const QUESTIONS = [
  {
    q: "Fotoğrafı TikTok ve YouTube'a da gönderebilir miyim?",
    a: "Hayır, Pelora bu iki platforma yalnız video gönderir. Fotoğraflı gönderin Instagram, Facebook, X ve LinkedIn'e gider; hepsine çıkmak için ürünün kısa, dikey bir videosunu çek.",
  },
  {
    q: 'Her platform için ayrı görsel hazırlanıyor mu?',
    a: 'Hayır. Metin her platform için ayrı yazılır, görsel ise seçtiğin platformlara uygun tek bir çerçeveyle gider. Yalnız Instagram hikayesi seçtiğinde öteki platformlar için ikinci bir görsel hazırlanır.',
  },
  {
    q: "Planladığım videoyu YouTube'da neden kimse göremiyor?",
    a: "Planlanan videolar YouTube ve TikTok'a gizli yüklenir. Saati geldikten sonra videoyu o platformun kendi uygulamasında aç ve görünürlüğünü değiştir.",
  },
  {
    q: 'Aynı videoyu birkaç yerde paylaşmak sorun olur mu?',
    a: 'Video seninse olmaz. Bir platformdan indirdiğin logolu kopyayı değil, galerindeki asıl dosyayı kullan. Bir uygulamanın içinden eklediğin müziğin izni başka platformda geçmeyebilir; ustanın ve tezgahın kendi sesi en güvenlisidir.',
  },
]
