export { QUESTIONS } from '#guides/catalog/questions/sosyal-medya-gorsel-olculeri.ts'

/**
 * Holds the Turkish guide to image and video dimensions for six platforms as one fixed string,
 * with its QUESTIONS re-exported from the catalog module of the same slug. It separates ratio from
 * pixels first, because the later advice depends on knowing which of the two is at fault, then
 * lists sizes and reduces them to three ratios worth remembering. The rest applies them to one
 * chair photograph: shooting with margin, cropping, padding, keeping sharpness and placing text,
 * ending with how the app frames a post for several channels.
 */
export const SOURCE = `Instagram'da tam görünen fotoğraf X'te ortadan kesilir, hikayede fiyatın üstüne bir düğme biner, YouTube'da iki yanı siyah kalır. Fotoğrafında bir kusur yok; her platform ona başka biçimde bir çerçeve tutuyor.

Aşağıda altı platformun ölçüleri bir arada. Hepsini ezberlemen gerekmiyor: bir mobilyacının tek sandalye fotoğrafıyla, bir kez çekip her çerçeveye uydurmayı ve yüklerken netliği korumayı göstereceğiz.

## Oran başka, piksel başka

Oran çerçevenin biçimidir: 4:5, eni dört birimse boyu beş birim demek. Piksel ise o çerçevenin içinde ne kadar ayrıntı olduğudur. Ölçülerde önce en, sonra boy yazılır. Derdin hangisiyse çaresi de ona göre:

- Ürün kesiliyorsa oran yanlıştır: Çerçeveyi değiştir ya da kenarlara boşluk ekle.
- Ürün bulanıksa piksel azdır: Fotoğrafın aslını bul ya da yeniden çek.
- Ürün basık görünüyorsa fotoğraf çekiştirilmiştir: Esnetmeyi geri al, kırparak sığdır.

## Platform platform ölçüler

### Instagram

- Dikey gönderi: 1080 x 1350 piksel, 4:5. Ürün fotoğrafında ilk bunu dene.
- Kare: 1080 x 1080 piksel, 1:1.
- Yatay gönderi: 1080 x 566 piksel, 1.91:1.
- Hikaye ve Reels: 1080 x 1920 piksel, 9:16.

### Facebook

Akışta 4:5, 1:1 ve 16:9 kullanabilirsin. Instagram için hazırladığın dikey ya da kare görseli olduğu gibi gönder; Facebook'a ayrı dosya hazırlamana gerek yok.

### TikTok

Yalnız dikey, 9:16 video hazırla. Pelora'nın TikTok çerçevesi 720 x 1280 pikseldir; telefonunu dik tutarak çektiğin 1080p video da aynı orandadır.

### YouTube

- Normal video ve kapağı: 16:9; kapak için 1280 x 720 piksel.
- Shorts: 9:16, yani TikTok için çektiğin videonun aynısı.

### X

Yatay görsel için 1200 x 675 piksel, yani 16:9 kullan. Sandalye gibi boyu eninden uzun bir ürünü yatay çerçeveye zorlama, kare gönder.

### LinkedIn

Kare, 1080 x 1080 piksel seç. Buradaki alıcı tek sandalye değil, kafesine kırk tane arar; ürünü döşediğin bir salonda, sıra sıra dizilmiş göster.

## Yalnız üç ölçü aklında kalsın

Vaktin yoksa şu üçünü bir kağıda yazıp fotoğraf çektiğin köşeye as:

- Fotoğraf yalnız Instagram ve Facebook'a gidecekse: 4:5.
- Aynı fotoğraf X ve LinkedIn'e de gidecekse: 1:1.
- Hikaye ya da kısa video çekiyorsan: 9:16.

Yatay çerçeveyi üçlü koltuk, uzun bir sofra ya da dükkanın cephesi gibi gerçekten enine uzanan konulara sakla.

## Tek fotoğrafı hepsine uydur

1. Sandalyeyi düz bir duvarın önüne koy, iki yanında birer sandalyelik boş yer bırak.
2. Kamerada ızgara çizgilerini aç ve ürünü ortadaki sütuna yerleştir.
3. Üstte ve altta da pay kalana kadar geri çekil, öyle çek.
4. Aslını sakla; her kırpmayı ayrı bir kopyada yap.
5. Önce ürüne en ters düşen çerçeveyi dene. Sandalye yatay çerçeveye sığıyorsa ötekilere de sığar.
6. Her kopyada ayakların ve sırtlığın tam göründüğüne bak.

Kırpılmış kopyayı yeniden kırpma. Dikey gönderiden kare çıkardığında boydan 270 piksel gider; kareden de yatay çıkarırsan elinde sandalyenin yalnız oturağı kalır.

## Sığmıyorsa kırpma, boşluk ekle

Boy aynası, lambader ya da yolluk gibi ince uzun ürünler her çerçeveye sığmaz. Ürünün bir ucunu feda etmek yerine fotoğrafı küçült ve boş kalan yanları düz bir renkle ya da fotoğrafın bulanık haliyle doldur.

Doldurmak için tek bir renk seç ve hep onu kullan; duvarının rengine yakın bir ton, eklenen şeridi neredeyse görünmez yapar.

Ürün bu yüzden çerçevenin üçte birinden küçük kalıyorsa başka bir yol dene: yolluğu yarıya kadar rulo yapıp çek, tam boyunu açıklamaya yaz.

## Netlik nerede kaybolur?

Paylaşmadan önce galeride fotoğrafın ayrıntılarını aç ve enine bak. Instagram için en az 1080 piksel olmalı. Daha azsa sebebi büyük olasılıkla şunlardan biri:

- Mesajla geldi: Sohbet uygulamaları fotoğrafı küçültür. Ustandan belge olarak yeniden göndermesini iste.
- Ekran görüntüsü aldın: Toptancının kataloğundan görüntü almak yerine asıl dosyayı iste.
- Çok kırptın: Geniş bir karenin köşesindeki kulpu büyütme, kulpu yakından çek.
- Kendi gönderinden indirdin: O kopya bir kez sıkıştırıldı; galerideki ilk haline dön.

## Video ölçüleri ve süreleri

Kayda basmadan önce telefonun yönüne karar ver; yatay çekilen videoyu dikeye çevirmek görüntünün çoğunu götürür. Pelora'dan gönderirken geçerli sınırlar şöyle:

- Instagram: 15 dakika ve 100 MB.
- TikTok: 10 dakika ve 250 MB.
- X: 140 saniye ve 50 MB.
- LinkedIn: 10 dakika ve 200 MB.

Aynı video birkaç yere gidecekse en dar sınıra göre çek. Açılır masanın nasıl açıldığını göstermek yarım dakika sürmez; kamerayı 4K yerine 1080p'ye alırsan dosya da hafifler.

## Yazıyı güvenli alanda tut

Tam ekran görsellerde uygulamanın kendi düğmeleri fotoğrafının üstüne gelir. Hikayede fiyatı ve telefon numarasını şu şeritlerin dışına yaz:

- Üstte yüzde 14: Yaklaşık 270 piksel; hesabının adı burada durur.
- Altta yüzde 20: 384 piksel; yanıt kutusu burada açılır.
- İki yanda yüzde 8: Yaklaşık 86 piksel; kenara yapışan yazı zor okunur.

Kısa videolarda sağ kenara beğeni ve yorum düğmeleri de dizilir. Orada yazıyı ortanın biraz üstüne al ve sağa yaslama.

## Hangi dosya türü?

- JPEG: Ürün fotoğrafı için bunu seç; her platform açar.
- PNG: Logo ve fiyat listesi gibi keskin yazılı görseller için. Saydam yerlerin siyah çıkmaması için altına bir zemin koy.
- HEIC: iPhone'un kayıt biçimi. Bilgisayardan yüklemeden önce JPEG'e çevir.
- MP4: Videoda en az sorun çıkaran tür.

Fotoğraf dosyasını Instagram için 8 MB'ın, X için 5 MB'ın altında tut. Kamera dosyası daha ağırsa kalitesini düşürmeden önce enini gereken piksele indir; çoğu zaman bu kadarı yeter.

## Kapaklar ve profil fotoğrafı

Profil fotoğrafı kare yüklenir, daire içinde gösterilir. Logonu ortaya al, köşelere yazı koyma. Adın uzunsa yalnız baş harfleri ya da amblemi kullan; yorumların yanında bu resim mercimek kadar kalır.

Sayfa kapakları telefonda ve bilgisayarda farklı yerlerinden kesilir, ölçüleri de sık değişir. Kapağa atölyenin geniş bir fotoğrafını koy, yazıyı ortada topla ve yükledikten sonra iki cihazdan da bak. Video kapağında ise dört kelimeyi geçme: "Ceviz masa nasıl yağlanır?"

## Kaydırmalı gönderilerde tek oran

Birkaç fotoğrafı tek gönderide toplayacaksan hepsini önceden aynı orana getir; yoksa ilk kareye uymayanlar kesilebilir. Bir masa sandalye takımı için işe yarayan sıra: takımın tamamı, tek sandalye, kumaşın yakın çekimi, ölçü çizimi.

Pelora kaydırmalı gönderi hazırlamaz; her gönderide tek fotoğraf ya da tek video olur. Böyle bir seriyi platformun kendi uygulamasından paylaş.

## Çerçeveyi Pelora'ya bırak

Fotoğrafı "Paylaş" ekranında seçip kanalları işaretlediğinde Pelora o kanallara uygun bir çerçeve önerir. Gönderi hepsine bu tek çerçeveyle gider; yalnız "Hikaye" biçimini seçersen öteki platformlar için ayrıca 4:5 bir görsel hazırlanır.

Önizlemede ürünün dört ucuna bak; sandalyenin ayağı dışarıda kaldıysa "Kadrajı ayarla" düğmesiyle fotoğrafı kaydır. X'te mutlaka yatay, Instagram'da mutlaka dikey çıksın istiyorsan aynı fotoğraftan iki ayrı gönderi oluştur.`
