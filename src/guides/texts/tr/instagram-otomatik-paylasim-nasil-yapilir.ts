export { QUESTIONS } from '#guides/catalog/questions/instagram-otomatik-paylasim-nasil-yapilir.ts'

/**
 * The numbered setup mirrors the states a post goes through, and the troubleshooting list depends
 * on it: confirming with "Hazırla" only yields a draft, and the post becomes "Planlandı" after
 * "Planı Kaydet & Zamanla", so stopping after step 6 leaves the "Taslak" case explained later.
 * Button and status names are quoted word for word, so a renamed label has to be changed in both
 * places. The five-tag limit also appears in the linked hashtag guide and should move together
 * with it. In the closing section, pending plans are cancelled before "Kes" is pressed, an order
 * the wording states explicitly.
 */
export const SOURCE = `Gönderinin çıkması gereken saat, çoğu zaman senin en meşgul olduğun saattir. Lokantada öğle servisi sürerken kimse telefona açıklama yazamaz. Otomatik paylaşımda gönderiyi sakin bir anda hazırlarsın, saati gelince kendiliğinden yayınlanır.

Bunun için kimseye şifreni vermen gerekmez. Aşağıda hangi hesap türünün gerektiğini, bağlantıyı nasıl kuracağını, bir gönderi çıkmadığında nereye bakacağını ve verdiğin izni nasıl geri alacağını bulacaksın.

## Resmi yol nasıl anlaşılır?

Instagram, izin verdiğin uygulamaların senin adına gönderi yayınlamasına olanak tanır. Girişi Instagram'ın kendi ekranında yaparsın, hangi izinleri verdiğini orada okursun. Uygulamaya şifren değil, istediğin gün geri alabileceğin bir izin gider.

Giriş ekranı açılınca adres çubuğuna bak. Şifreni Instagram'ın ya da Facebook'un adresinde değil de uygulamanın kendi formunda istiyorlarsa sayfayı kapat. Daha önce böyle bir yere yazdıysan şifreni bugün değiştir.

## Hangi hesap türü gerekir?

Otomatik paylaşım profesyonel hesaplarda, yani işletme ve içerik üreticisi hesaplarında çalışır. Profilinde profesyonel pano ya da istatistik göremiyorsan hesabın kişiseldir. Önce [işletme hesabına geç](/rehber/instagram-isletme-hesabi-acma); ücretsizdir, takipçilerin ve gönderilerin yerinde kalır.

Telefonunda hem kendi hesabın hem dükkanınki açıksa bağlamadan önce dükkanın hesabına geç. Yoksa günün menüsü aile fotoğraflarının arasına düşebilir.

## Adım adım kurulum

1. Pelora'da "Bağlı hesaplar" ekranını aç, Instagram'ın yanındaki "Bağla" düğmesine bas.
2. Açılan ekranda dükkanının hesabıyla giriş yap ve paylaşım iznini onayla.
3. Geri döndüğünde görünen kullanıcı adının doğru olduğuna bak.
4. "Paylaş" ekranında fotoğrafı seç, "Ürün Adı" alanını doldur, "Kanallar" altında Instagram'ı işaretle.
5. "Ne zaman?" adımında "Sonra" seçeneğine geç, "Yayın zamanı" alanına günü ve saati gir.
6. "Oluştur" düğmesine bas. "Taslak hazırlansın mı?" sorusuna "Hazırla" de; henüz hiçbir yere bir şey gitmez. Açıklamayı oku, gerekiyorsa düzelt.
7. "Planla" düğmesiyle açılan pencerede "Planı Kaydet & Zamanla" de. Gönderinin durumu "Planlandı" olur.

### İlkini gözünün önünde dene

İlk denemeyi bayram duyurusuyla yapma. Sıradan bir ürünle [yeni bir gönderi hazırla](/create), yarım saat sonraya planla ve telefonu bırak. Saat gelince profilini aç; fotoğrafın kesilmediğini ve satırların yerinde durduğunu kendi gözünle gör.

## Neler otomatik paylaşılır?

- Fotoğraf: Gönderi başına bir tane; dikey, kare ya da yatay.
- Video: Dikey çekilmiş tek video, en fazla 100 MB.
- Hikaye: 9:16 görsel. Açıklaması olmadığı için söyleyeceğini görselin üstüne yaz.
- Metin: Gönderiyle birlikte 2.200 karaktere kadar açıklama ve beş etiket.

Pelora kaydırmalı gönderi hazırlamaz. Anket çıkartması ya da Instagram'ın müzik arşivinden bir şarkı istiyorsan o paylaşımı da Instagram'ın içinden, elle yap.

Açıklamaya koyduğun sipariş adresi Instagram'da tıklanmaz. Gönderiyi planladığın gün profilindeki bağlantıyı da kontrol et; gece çıkan gönderi müşteriyi geçen ayın menüsüne yollamasın. Telefonla sipariş alıyorsan numarayı metne, şöyle bir cümlenin ardına yaz: "Paket için on bire kadar ara, on iki buçukta masanda olsun."

## Sık görülen hatalar ve çareleri

- Gönderi "Taslak" olarak duruyor: Oluşturmuş ama planı kaydetmemişsin. Gönderiyi aç ve planla.
- Hesabın yanında "Yeniden bağla" yazıyor: Şifren değişmiş ya da iznin süresi dolmuş olabilir. Düğmeye bas, izni yenile.
- Etiket uyarısı çıkıyor: Sayıyı beşe indir. Hangilerini tutacağını [hashtag seçimi rehberi](/rehber/instagram-hashtag-secimi) anlatıyor.
- Tabağın kenarı kesilmiş: Planlamadan önce önizlemeye bak, [ürüne uyan gönderi boyutunu](/rehber/instagram-gonderi-boyutlari) seç.
- Gönderi çıktı ama gören az: Öğle yemeğini akşam duyuruyor olabilirsin. [Kendi paylaşım saatini](/rehber/instagram-en-iyi-paylasim-saatleri) iki haftalık denemeyle bul.

Durumu "Gönderilemedi" olan gönderiyi silme. Sayfasında yazan sebebi gider ve aynı gönderiyi yeniden dene; metnin de fotoğrafın da orada duruyor.

## Bir esnaf lokantasının haftalık düzeni

1. Cumartesi servis bitince gelecek haftanın üç yemeğini seç.
2. Bu yemeklerin önceden çektiğin fotoğraflarını galeriden bul.
3. Her birine gününü ve fiyatını yaz: "Salı kuru fasulye günü. Pilav ve turşuyla 190 TL, tencere bitene kadar."
4. Üçünü de yemeğin çıkacağı günün sabahına, 09:00'a planla.
5. Her akşam kapatırken yarınki gönderiye bak; menü değiştiyse metni de değiştir.

Otomatik olan yalnız yayındır; "Paket servis var mı?" yorumuna yine sen cevap vereceksin. Servisten önce bunun için beş dakika ayır. Konu bulmakta zorlanırsan günleri bir [içerik takvimine](/rehber/sosyal-medya-icerik-takvimi) bağla.

Saatinde doğru olacağından emin olmadığın şeyi otomatiğe bırakma. Balık gelip gelmeyeceği sabah belli oluyorsa o gönderiyi taslak olarak beklet, kasa kapıdan girince paylaş. Ramazan başlamadan da bekleyen planlarını gözden geçir: sabah dokuzda çıkan öğle menüsünün yerini, ikindide çıkan iftar menüsü alsın.

## Bağlantıyı kontrol et, gerekirse kaldır

Şifreni her değiştirdiğinde ve uzun bir tatilden önce "Bağlı hesaplar" ekranına gir. Yenilenmesi gereken bir bağlantıyı orada görmek, bayram sabahı çıkmayan gönderiden öğrenmekten iyidir.

Vazgeçersen önce bekleyen planlarını iptal et, sonra aynı ekranda "Kes" düğmesine bas. Yayınlanmış gönderilerin Instagram'da kalır. İzni Instagram tarafında da kaldırmak için ayarlarda uygulamalar ve internet siteleriyle ilgili bölümü ara; orada tanımadığın başka bir uygulama görürsen onu da çıkar.`
