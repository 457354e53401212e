/**
 * Turkish answers on image sizes across platforms, with no English version. Square is named here
 * as the nearest thing to one common size, while the Instagram guides prefer portrait; the
 * questions differ, so the two don't conflict. The gallery test uses the smaller number: a 1080 x
 * 1350 photo passes, a 900 x 1600 one fails although its long side is larger.
 */
export const QUESTIONS = [
  {
    q: 'Bütün platformlara uyan tek bir görsel ölçüsü var mı?',
    a: "Fotoğrafta buna en yakın olanı kare, 1080 x 1080 pikseldir; Instagram, Facebook, X ve LinkedIn'de kullanabilirsin. Hikaye ve kısa video için ayrıca dikey çekmen gerekir.",
  },
  {
    q: 'Küçük bir fotoğrafı büyütürsem netleşir mi?',
    a: 'Netleşmez. Büyütmek piksel sayısını artırır ama çekilmemiş ayrıntıyı geri getirmez. Dosyanın aslını bulamıyorsan ürünü yeniden çekmen en kısa yoldur.',
  },
  {
    q: 'Fotoğrafımın kaç piksel olduğunu nereden görürüm?',
    a: 'Galeride fotoğrafı aç, bilgi ya da ayrıntılar düğmesini ara. Aralarında çarpı işareti olan iki sayı görürsün; küçük olanı 1080 ya da üzerindeyse fotoğrafın paylaşmaya yeter.',
  },
  {
    q: 'Sosyal medya için DPI ayarı önemli mi?',
    a: 'Değil. DPI, görselin kağıda ne büyüklükte basılacağını belirler; ekranda yalnız piksel sayısı geçerlidir. Tasarımcından dosya isterken ölçüyü santimle değil pikselle söyle.',
  },
  {
    q: 'Matbaanın hazırladığı afişi paylaşabilir miyim?',
    a: 'Paylaşabilirsin ama afişin oranı çerçeveye uymaz, küçük yazıları da telefonda okunmaz. Aynı tasarımın 4:5 oranında, yalnız başlığı, tarihi ve fiyatı taşıyan bir kopyasını iste.',
  },
]
