/**
 * Turkish answers about arranging the profile grid, for a guide that has no English slug in
 * `GUIDE_SLUGS`. The thin strips in the first answer follow from the ratios: a 3:4 cut of a 1350
 * pixel high post is about 1012 wide, out of 1080. The third answer describes how the app's own
 * preview behaves, so it has to change whenever that preview does.
 */
export const QUESTIONS = [
  {
    q: 'Instagram ızgarası için hangi ölçüde paylaşmalıyım?',
    a: 'Dikey gönderiyi, yani 1080 x 1350 pikseli kullan. Izgaranın 3:4 kutusuna çok yakın olduğu için yanlardan yalnız ince birer şerit kaybedersin.',
  },
  {
    q: 'Profilime kaç gönderi sabitleyebilirim?',
    a: 'En çok üç gönderi sabitleyebilirsin ve bunlar ilk sırayı doldurur. Yenisine yer açmak için önce eskilerden birinin sabitlemesini kaldır; o gönderi kendi tarihindeki yerine döner.',
  },
  {
    q: 'Pelora yayındaki gönderilerimin sırasını değiştirir mi?',
    a: 'Değiştirmez. Önizlemede yalnız henüz yayınlanmamış, planlı gönderilerin yerini değiştirebilirsin; yayındakiler yenilerin yanında nasıl duracağını görmen için gösterilir.',
  },
  {
    q: 'Eski kare gönderilerim kesik görünüyor, ne yapayım?',
    a: 'Gönderinin menüsünde önizlemeyi ayarlama seçeneği var mı diye bak; varsa görünen kısmı oradan düzeltirsin. Yoksa yalnız üst sıralardaki önemli olanları dikey biçimde yeniden hazırla.',
  },
  {
    q: 'Bütün fotoğraflara aynı filtreyi uygulamalı mıyım?',
    a: 'Ürün satıyorsan filtreden uzak dur; rengi değiştirir ve müşterin eline geçeni farklı bulur. Bütünlüğü aynı zemin ve aynı ışıkla sağlaman daha güvenlidir.',
  },
]
