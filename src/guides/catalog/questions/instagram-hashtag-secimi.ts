/**
 * Guides Turkish readers in choosing hashtags, with five as the most for one post. The first
 * answer splits them as one for the product group, two for its description and two for the product
 * itself or the place, so 1 + 2 + 2 fills the set. The later advice to swap at least two tags for
 * a new product, or give one to English, works within those five.
 */
export const QUESTIONS = [
  {
    q: "Instagram'da bir gönderiye kaç hashtag konur?",
    a: 'En fazla beş etiket kullan. Birini ürün grubuna, ikisini ürünün tarifine, kalan ikisini de o ürüne ya da bulunduğun yere ayırırsan dengeli bir setin olur.',
  },
  {
    q: 'Her gönderide aynı etiketleri kullanabilir miyim?',
    a: 'Aynı ürünü paylaşıyorsan kullanabilirsin. Ürün değişince en az iki etiketi de değiştir; defne sabununun altındaki lavanta etiketi, arayanı yanlış gönderiye getirir.',
  },
  {
    q: 'İngilizce etiket eklemeli miyim?',
    a: 'Yurt dışına kargo yapıyor ya da turiste satıyorsan bir tane ekle. İngilizce gelen mesaja cevap veremeyecek ya da siparişi gönderemeyeceksen o yeri Türkçe bir etikete bırak.',
  },
  {
    q: 'Paylaştıktan sonra etiketleri değiştirebilir miyim?',
    a: "Evet, Instagram'da gönderiyi düzenleyerek etiket ekleyip silebilirsin. Bunun için gönderiyi silip yeniden yükleme; beğenilerini ve yorumlarını kaybedersin.",
  },
  {
    q: 'En çok gönderisi olan etiket en iyisi midir?',
    a: 'Değildir. Gönderi sayısı o etiketi kaç kişinin aradığını değil, kaç kez yazıldığını gösterir. Sayıya bakacağına etiketi aç ve ürününün oradaki fotoğrafların arasına yakışıp yakışmadığına bak.',
  },
]
