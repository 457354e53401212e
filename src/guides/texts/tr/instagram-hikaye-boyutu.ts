export { QUESTIONS } from '#guides/catalog/questions/instagram-hikaye-boyutu.ts'

/**
 * The pixel figures derive from the 1080 x 1920 canvas and must change with it: 14% of 1920 is
 * 268.8, rounded to 270, 20% is exactly 384, and 8% of 1080 is 86.4, given as 86. The five-slice
 * shortcut rests on the same numbers, since one slice is 1920 / 5 = 384, enough to cover the top
 * strip and exactly the bottom one. The anchovy example obeys both text limits quoted here, with
 * seven words against eight and under 60 characters. The quoted option spells hikâye with a
 * circumflex while the prose writes hikaye, so a blanket replace would alter the label.
 */
export const SOURCE = `Hikayeye günün fiyatını yazdın, paylaşınca rakam yanıt kutusunun altında kaldı. Ya da tezgahın yatay fotoğrafını koydun, yalnız ortası göründü. Hikaye bütün ekranı kaplar ama o ekranın tamamı senin değildir.

Aşağıda hikayenin ölçüsünü, yazının kapanmadığı alanı ve dikey olmayan fotoğrafı sığdırmanın yolunu bulacaksın. Örnekler, her sabah tezgahı değişen bir balıkçıdan; günlük malı olan her dükkana uyar.

## Kısa cevap

Hikayeyi 1080 x 1920 piksel, yani 9:16 oranında hazırla. Fotoğraf kenarlara kadar uzanabilir; yazıyı, fiyatı ve logoyu ise ortada tut. En zahmetsizi baştan dikey çekmektir: telefonu dik tut ve kameranın oran ayarını 16:9'a getir.

## Güvenli alan nerede?

Instagram, görselinin üstüne kendi yazılarını ve düğmelerini yerleştirir. Şu üç şeridi boş bırak:

- Üstten yüzde 14, yaklaşık 270 piksel: Profil fotoğrafın, adın ve ilerleme çubuğu buradadır.
- Alttan yüzde 20, yani 384 piksel: Yanıt kutusu ve gönderme düğmesi buraya gelir.
- Yanlardan yüzde 8, yaklaşık 86 piksel: Bazı telefonlar kenarları kırpar.

Cetvele gerek yok. Ekranı gözünle beş yatay dilime böl, en üsttekine ve en alttakine hiçbir şey yazma. Yazıyı ikinci dilime, ürünü üçüncü ve dördüncüye yerleştir.

Aynı sınır çıkartmalar için de geçerli. Bağlantı ya da anket çıkartmasını sağ ve sol kenara koyarsan ona basmak isteyen müşteri yanlışlıkla öteki hikayeye geçer. Çıkartmayı ortaya, ürünün hemen altına yerleştir ve çekerken orada boş bir yer bırak.

## Yatay ve kare fotoğrafı sığdır

1. Fotoğrafı ekranı dolduracak kadar büyütmeyi dene; ürün tam görünüyorsa işin bitti.
2. Palamudun başı ya da kuyruğu dışarıda kalıyorsa büyütmekten vazgeç.
3. Fotoğrafı, eni ekrana tam oturacak şekilde ortaya koy.
4. Üstte ve altta kalan boşluğu düz bir renkle ya da fotoğrafın bulanık haliyle doldur.
5. Yazıyı fotoğrafın hemen üstündeki boşluğa yaz.
6. Paylaştıktan sonra başka bir telefondan açıp bak.

Pelora'nın [boyut dönüştürücüsünde](/araclar/instagram-boyut-donusturucu) "Hikaye" biçimini seçersen ürün ortalanır, gerekirse boşluklar bulanık bir zeminle dolar. "JPEG indir" ile dosyayı al, yazısını Instagram'da ekle.

## Bir bakışta okunan yazı

Hikaye birkaç saniyede geçer. Tek kareye tek haber koy ve sekiz kelimeyi aşma: "Hamsi geldi. Kilosu 150 TL, ayıklaması bizden." Söyleyeceğin daha varsa ikinci bir hikaye aç.

- Yazı buzun, pulun ya da desenin üstünde kayboluyorsa arkasına koyu bir şerit çek.
- İnce el yazısı yerine kalın, düz bir yazı seç; ş ve ğ harflerinin doğru çıktığına bak.
- Fiyatı ürünün üstüne değil yanına koy; müşteri balığın gözünü görmek ister.

## Hikayede ne paylaşılır?

Yarın eskiyecek her haber hikayeliktir. Balıkçının bir günü dört kareye sığar:

- Sabah, kasalar inerken: "Bugün tezgahta palamut ve istavrit var."
- Öğlen, usta fileto çıkarırken: "Fırınlık mı, tavalık mı? Söyle, hazırlayalım."
- İkindi, azalan tezgah: "Son iki kasa. Yaz, ayıralım."
- Akşam, yıkanmış mermer: "Bugünlük bitti, yarın sekizde buradayız."

Malın her gün değişmiyorsa paketlenen siparişi, yeni açılan koliyi ya da iki renk arasında bir oylamayı göster. Daha fazlası [gönderi fikirleri listesinde](/rehber/kucuk-isletme-instagram-gonderi-fikirleri) var.

Biten malın hikayesini yayında bırakma. Sabahki hamsi fiyatı ertesi sabaha kadar görünür; fiyat her gün değişiyorsa yazıya günü ekle ya da akşam o kareyi sil.

## Hikaye mi, gönderi mi?

Kendine "Bunu bir hafta sonra gören kişinin işine yarar mı?" diye sor. Hikaye 24 saat sonra akıştan kalkar, gönderi profilinde durur.

- Bugünkü hamsi fiyatı: Hikaye.
- Taze balığın nasıl anlaşılacağı: Gönderi.
- Eylülde av sezonunun açılması: Gönderi, aynı gün bir de hikaye.
- Adres ve eve servis saatleri: Hikaye olarak paylaş, sonra öne çıkanlara ekle.

## Hikayeyi önceden planla

Bayramda kapalı olacağın günler ya da her cuma çıkan balık ekmek gibi önceden belli haberleri sabaha bırakma. İşletme hesabını bağladıysan hikayeler de [otomatik paylaşılabilir](/rehber/instagram-otomatik-paylasim-nasil-yapilir). Cumartesi sabahının duyurusunu cuma akşamına kur; perşembeden çıkarsa o sabaha kalmaz.

Planlanan hikaye düz bir görsel olarak gider. Anket, bağlantı ya da geri sayım çıkartması gereken hikayeyi o an Instagram'dan kendin paylaş.

## Pelora'da hikaye hazırla

[Paylaş ekranında](/create) fotoğrafını seç ve "Instagram biçimi" altında "Hikaye" seçeneğine dokun. Hikayede açıklama ve etiket olmaz; onun yerine görselin üstüne en fazla 60 karakterlik bir yazı koyarsın. Yazıyı sürüklediğinde Pelora onu üstteki ve alttaki şeritlerin dışında tutar.

Başka kanallar da işaretliyse onlara fotoğrafın 4:5 sürümü gider. Hem kalıcı gönderi hem hikaye istiyorsan dikey biçimde kal ve "Instagram'da hikâye olarak da paylaş" seçeneğini aç.`
