/**
 * The Turkish counterpart of the questions in `instagram-post-ideas-small-business`, with the same
 * five topics in the same order but its own wording and examples. The answers are written for each
 * language rather than translated line by line, so compare the advice, not the sentences, when
 * editing. Double quotes inside a single-quoted string are part of the text the reader sees.
 */
export const QUESTIONS = [
  {
    q: 'Aynı fikri ne sıklıkla tekrar edebilirim?',
    a: 'Ürünü ve fotoğrafı değiştirdiğin sürece her hafta bile edebilirsin. "Haftanın en çok satanı" gibi bir başlığı hep aynı gün paylaşırsan müşterin onu beklemeye başlar.',
  },
  {
    q: 'Yüzümü göstermeden gönderi hazırlayabilir miyim?',
    a: 'Hazırlayabilirsin. Hamur yoğuran, paket bağlayan ya da kumaş kesen ellerin de işin arkasında bir insan olduğunu gösterir; telefonu rafa yaslayıp tezgahı çekmen yeter.',
  },
  {
    q: 'Ürün değil hizmet satıyorsam ne paylaşırım?',
    a: 'İşin sonucunu ve aşamalarını göster. Oto yıkamacıysan koltuğun önceki ve sonraki halini, özel ders veriyorsan öğrencilerin en çok takıldığı sorunun çözümünü paylaş.',
  },
  {
    q: 'Her gönderide fiyat ve sipariş çağrısı olmalı mı?',
    a: 'Ürünü gösteren gönderide olmalı. Bakım önerisinin ya da dükkan kedisinin altına sipariş çağrısı ekleme; orada bir soru sorman ya da hiçbir şey istememen daha doğal durur.',
  },
  {
    q: 'Hangi fikrin tuttuğunu nasıl anlarım?',
    a: 'Her fikri kendi amacıyla ölç: ürün gönderisinde gelen mesaja, bilgi gönderisinde kaydedilmeye, eğlenceli olanda yoruma bak. Bir fikirden vazgeçmeden önce onu üç kez dene.',
  },
]
