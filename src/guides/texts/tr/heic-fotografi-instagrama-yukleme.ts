export { QUESTIONS } from '#guides/catalog/questions/heic-fotografi-instagrama-yukleme.ts'

/**
 * Guide body as one template literal, so quotes and apostrophes need no escaping, but a backtick
 * or a dollar sign followed by an opening brace inside the prose would. The four methods are
 * referred to by number: the intro sends hurried readers to the fourth, and the "Hangi yol"
 * bullets follow the order of the "Birinci" to "Dördüncü yol" headings. Reordering one means
 * reordering all three. The intro's split also depends on that order: methods one and two change
 * iPhone settings for future photos or transfers, while three and four convert a file already at
 * hand.
 */
export const SOURCE = `Fotoğrafı iPhone'la çektin, bilgisayara attın, yüklemek isteyince dosya seçilmiyor. Adının sonunda .heic yazıyorsa fotoğrafın bozuk değil; yalnızca karşıdaki sitenin tanımadığı bir biçimde kaydedilmiş.

Çare, fotoğrafın JPEG kopyasını çıkarmak. Bunun dört yolu var: ikisi sorunu bundan sonrası için bitirir, ikisi elindeki fotoğrafı hemen kurtarır. Acelen varsa doğrudan dördüncü yola geç.

## HEIC nedir, ne zaman sorun olur?

HEIC, fotoğrafı daha az yer kaplayacak şekilde saklayan bir dosya biçimidir; iPhone'lar ve bazı Android telefonlar kullanır. Telefondaki Instagram uygulaması galerindeki HEIC fotoğrafı genellikle sorunsuz açar. Takılma, dosya bilgisayara, bir pazar yerine ya da başkasının telefonuna geçince başlar.

Emin olmak için fotoğrafın bilgi ekranını aç. HEIC ya da HEIF yazıyorsa okumaya devam et; JPEG yazıyorsa sebebi internet bağlantında ya da dosyanın büyüklüğünde ara.

## Hangi yol sana uygun?

- Her gün ürün çekiyorsan: Kamera ayarını değiştir.
- Fotoğrafları kabloyla bilgisayara alıyorsan: Aktarım ayarını değiştir.
- Telefonda birkaç eski fotoğraf varsa: Orada kopyasını çıkar.
- Dosya sana başkasından geldiyse: Tarayıcıda çevir.

Fotoğrafları bir çalışanın ya da üreticin çekiyorsa her seferinde çevirmekle uğraşma, sorunu onun telefonunda çöz. Şunu göndermen yeter: "Fotoğraflar bende açılmıyor. Kamera ayarlarından biçimi En Uyumlu yapar mısın? Sonra da küçülmesinler diye belge olarak gönder."

## Birinci yol: kamera JPEG çeksin

1. iPhone'da Ayarlar'ı aç ve Kamera'ya gir.
2. Biçimlerle ilgili satıra dokun.
3. "Yüksek Verimlilik" yerine "En Uyumlu" seçeneğini işaretle.
4. Bir deneme fotoğrafı çek, bilgi ekranında JPEG yazdığını gör.

Eski fotoğrafların değişmez, yenileri ise daha çok yer tutar. Android'de aynı ayarı kamera uygulamasında, HEIF ya da yüksek verimli resim adıyla ara ve kapat.

## İkinci yol: aktarırken çevrilsin

1. iPhone ayarlarında Fotoğraflar bölümünü aç.
2. Mac'e ya da PC'ye aktarmayla ilgili seçeneği bul ve otomatik olanı seç.
3. Telefonu kabloyla bağla, fotoğrafları yeniden kopyala ve uzantılarına bak.

Bu ayar kabloyla aktarım içindir. Bulut klasöründen indirdiğin fotoğraf yine HEIC gelebilir.

## Üçüncü yol: telefonda kopyasını çıkar

1. Fotoğrafı paylaşma menüsünden Dosyalar uygulamasına kaydet.
2. Dosyalar'da üstüne basılı tut, hızlı eylemler arasında görüntüyü dönüştürme seçeneğini ara.
3. Biçim olarak JPEG'i, boyut olarak en büyüğünü seç. Kopya aynı klasöre düşer.

## Dördüncü yol: tarayıcıda çevir

Pelora'nın [Instagram boyut dönüştürücüsü](/araclar/instagram-boyut-donusturucu) hesap istemez. Çevirme kendi cihazında yapılır; henüz vitrine çıkmamış koleksiyonunun fotoğrafı hiçbir yere yüklenmez.

1. "Fotoğraf seç veya sürükle" alanına dokun ve HEIC dosyasını seç.
2. "Dönüştürülüyor…" yazısı kaybolana kadar bekle.
3. Önerilen biçimi beğenmediysen dikey, kare, yatay ya da hikayeden birini seç.
4. "JPEG indir" düğmesine bas; dosya Instagram ölçüsünde iner.

## Windows'ta ve Mac'te

Mac'te dosyayı Önizleme ile aç, Dosya menüsünden dışa aktarmayı seç ve biçimi JPEG yap. Sezonun bütün ayakkabılarını çevireceksen dosyaları Finder'da birlikte seçip hızlı eylemlerdeki dönüştürmeyi kullan.

Windows fotoğrafı açabiliyorsa farklı kaydet seçeneğiyle JPEG kopyasını al. Açmak için ek bir uzantı istiyorsa birkaç fotoğraf uğruna program kurma; tarayıcıdaki yol dükkanın eski bilgisayarında da iş görür.

Kopyaları asıllarıyla aynı klasöre yığma. "Yüklenecek" adında ayrı bir klasör aç, JPEG'leri oraya ürünün adıyla kaydet. Aynı görünen iki dosyadan hangisini seçeceğini düşünmez, yanlışlıkla yine HEIC olanı yüklemezsin. Yüklemeden önce birini açıp yan dönmediğine bak.

## Çevirirken kaliteyi koru

- Hep asıl dosyadan çevir; JPEG'den yeni JPEG üretme.
- Kalite sorulursa yükseği seç, küçük boyutu seçme.
- Kırpmayı da aynı anda yap; hangi çerçeveyi seçeceğin [gönderi boyutları rehberinde](/rehber/instagram-gonderi-boyutlari) yazıyor.
- Kopyayı ürünün yanına tutup rengine bak; bordo şal kahverengiye dönmüş olmasın.

## Hata mesajı ne diyor?

- Dosya türü desteklenmiyor: Site HEIC okumuyor. JPEG kopyasını yükle.
- Dosya bozuk ya da açılamadı: Aktarım yarıda kalmış olabilir. Fotoğrafı telefonda aç, buluttan tam inmesini bekle, yeniden gönder.
- Dosya çok büyük: Çevrilen kopya aslından ağır olabilir. Enini 1080 piksele indir.
- Seçme penceresinde dosya soluk duruyor: Site bu uzantıyı baştan eliyor. Önce çevir, sonra seç.

## Uzantıyı değiştirmek çevirmek değildir

Dosyanın adındaki .heic yerine .jpg yazmak, kavanozun etiketini değiştirmeye benzer: içindeki aynı kalır. Site dosyayı bu kez kabul eder gibi yapar, sonra hata verir. Böyle yaptıysan adı eski haline getir ve yukarıdaki yollardan birini kullan.

## Pelora'da çevirmeden paylaş

Amacın yalnız gönderi paylaşmaksa kopya çıkarmana gerek yok. [Paylaş ekranında](/create) HEIC fotoğrafı olduğu gibi seç; Pelora onu açar, çerçeveye yerleştirir ve Instagram'a JPEG olarak gönderir. Galerindeki asıl dosyaya dokunulmaz.`
