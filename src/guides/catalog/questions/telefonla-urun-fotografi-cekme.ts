/**
 * Turkish answers on phone photography, the counterpart of `product-photography-with-phone`. Both
 * files take the five questions in one order, which makes them easy to compare side by side. Each
 * answer stands alone and doesn't lean on the one before it, so a pair can be moved or removed
 * without rewriting its neighbours.
 */
export const QUESTIONS = [
  {
    q: 'Portre modunu kullanmalı mıyım?',
    a: 'Küçük ürünlerde kenarları, kulpu ve zinciri yanlışlıkla bulanıklaştırabilir. Önce normal modda çek; arka plan yumuşasın istiyorsan ürünü duvardan uzaklaştır.',
  },
  {
    q: 'Akşam çekmek zorundaysam ne yapayım?',
    a: 'Tek bir beyaz lambayı yandan tut, öteki ışıkları kapat. Gölge sert düşüyorsa lambayı ürüne değil beyaz bir duvara ya da kartona çevir, ışık oradan yansısın.',
  },
  {
    q: 'Eski bir telefonla iyi fotoğraf çıkar mı?',
    a: 'Gün ışığında çıkar. Eski telefonlar en çok loş ortamda zorlanır; pencereye yaklaşır ve telefonu bir yere yaslarsan gönderi için yeterli netliği alırsın.',
  },
  {
    q: 'Dükkanımda pencere yoksa nerede çekeyim?',
    a: 'Kapının hemen içine ya da tentenin altına bir tabure koy ve kartonunu oraya kur. Tente renkliyse rengi ürüne vurur; o zaman binanın gölgesinde çek.',
  },
  {
    q: 'Giysiyi manken olmadan nasıl çekerim?',
    a: 'Ütüleyip ahşap bir askıyla düz duvara as ya da yere serip tepeden çek. Kalıbı anlaşılsın diye bir kareyi de birinin üzerinde al; yüzünü göstermen gerekmez.',
  },
]
