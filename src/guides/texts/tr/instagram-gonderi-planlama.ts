export { QUESTIONS } from '#guides/catalog/questions/instagram-gonderi-planlama.ts'

/**
 * Sample-week times use only the three hours named in its intro, 09:00, 12:00 and 18:00, which
 * match the food hours in the posting-times guide. Days depend on each other: Thursday 12:00 opens
 * börek orders that close Saturday noon, giving the two days mentioned, and Saturday's 09:00 story
 * repeats that 12:00 deadline with Thursday's photo. In the Pelora steps the order matters:
 * choosing "Sonra" and then "Hazırla" only opens a draft, and the post is scheduled once "Planı
 * Kaydet & Zamanla" is pressed, which is why the last step counts the list. Quoted labels are what
 * readers look for on screen, so keep their wording exact.
 */
export const SOURCE = `Fırıncı sabah dörtte hamurun, öğlen kasanın başındadır. Her gün aynı saatte durup gönderi yazamaz ama haftada bir saatini ayırabilir. Planlamak, yedi güne dağılan bu işi tek oturuşta bitirmek demektir.

Bu rehberde haftanın gönderilerini seçecek, Pelora'da günlerine yerleştirecek ve işler değişince planı düzeltmeyi öğreneceksin. Sonunda küçük bir mahalle fırınının, metinleriyle birlikte kopyalayabileceğin örnek haftası var.

## Neyi planlamalı, neyi güne bırakmalı?

Bir hafta sonra da doğru olacak şeyi planla: her cuma çıkan ekmeği, bayram siparişinin son gününü, bayat ekmekle yapılacak bir tarifi. "Şu an fırından çıktı" ya da "son beş tane" gibi o ana bağlı sözleri planlı gönderiye yazma.

Metni de yazdığın güne göre değil, okunacağı güne göre kur. Pazartesi yazdığın "yarın" perşembe günü başka bir gün olur; "cuma sabahı" dersen müşteri gönderiyi hangi gün görürse görsün doğru anlar.

Kandil, arife ve okulların açıldığı gün gibi tarihleri haftalık plana bırakma, ay başında yerleştir. Kandil simidinin gönderisi o akşam değil, iki gün önce çıkmalı: "Kandil simitleri çarşamba sabahı kutularda. Komşulara ya da iş yerine dağıtacaksan kaç kutu istediğini salı akşamına kadar yaz."

## Resmi bağlantı neden önemli?

Planlı gönderi sen başında yokken çıkar, yani hesabının anahtarını bir uygulamaya emanet edersin. Resmi yolda bu anahtar şifren değil, Instagram'ın ekranında verdiğin sınırlı bir izindir. Şifrenle senin yerine giriş yapan araçlar ise güvenlik doğrulamasına takılabilir ve hesabının kilitlenmesine yol açabilir.

Bu izin yalnız profesyonel hesaplarda verilir. Sayfan hâlâ kişiselse plan yapmaya oturmadan [işletme hesabını aç](/rehber/instagram-isletme-hesabi-acma), ardından Pelora'da "Bağlı hesaplar" ekranından Instagram'ı bağla.

## Haftalık planı kağıtta kur

1. Haftanın üretim ya da mal geliş listesini önüne al; hangi gün tezgahta ne olacak?
2. Duyurulmazsa satılmayacak ürünleri işaretle. Her gün tükenen simidin gönderiye ihtiyacı yok.
3. Bunlardan üçünü seç, yanlarına satış yapmayan bir iki konu ekle.
4. Sipariş isteyen ürünü, hazırlık süresi kadar önceki güne yaz.
5. Her gönderiye [müşterinin telefona baktığı saati](/rehber/instagram-en-iyi-paylasim-saatleri) ver.

Haftanın bir gününü bilerek boş bırak. Beklemediğin bir şey mutlaka çıkar: ilk çilek gelir, kar yağar, bir müşteri torununun doğum günü pastasıyla çekilmiş fotoğrafını gönderir. Takvim ağzına kadar doluysa bunlara yer kalmaz. İlk haftanda üç gönderiyle yetin; dördüncüyü, planı bir saatin altında bitirebildiğinde ekle.

## Fotoğrafları toplu hazırla

Gelecek cumanın ekmeğini bu cuma çek. Her ürünü çıktığı gün, en taze halinde fotoğraflayıp tek bir albüme atarsan plan günü yalnız seçim yaparsın.

Hepsini dikey çek ve 4:5 çerçeveye göre pay bırak. Tepsi böreği gibi kareye daha çok yakışan ürünler için [gönderi boyutlarına](/rehber/instagram-gonderi-boyutlari) bak. Aynı renkteki iki ürünü, örneğin simit ile açmayı, art arda günlere koyma; profilde aynı fotoğraf sanılır.

## Metinleri tek oturuşta yaz

Önce bütün gönderilerin yalnız ilk cümlesini alt alta yaz. Üçü de "Taptaze" diye başlıyorsa ikisini değiştir. Sonra her birine fiyatı, günü ve sipariş yolunu ekle.

Sipariş isteyen her metne bir son gün, sınırlı çıkan her ürüne bir adet yaz. "Cumartesi yirmi tepsi yapıyoruz" dersen yirmi birinci müşteriye hayır demek de kolaylaşır.

Instagram 2.200 karaktere ve beş etikete izin verir; bir ekmek için bunun çok azı yeter. Akışta hangi kısmın göründüğünü [açıklama sınırı rehberinde](/rehber/instagram-aciklama-karakter-siniri) görebilirsin.

## Pelora'da planlama adımları

1. "Takvim" ekranında "Gönderi planla" düğmesine bas ve haftanın ilk fotoğrafını seç.
2. "Ürün Adı" ile "Detaylı konu" alanlarına kağıttaki bilgileri geçir.
3. "Kanallar" altında Instagram'ın seçili olduğuna bak.
4. "Ne zaman?" sorusuna "Sonra" de, "Yayın zamanı" alanını doldur ve "Oluştur" düğmesine bas. Ardından gelen soruya "Hazırla" de; gönderi yayınlanmaz, taslağı açılır.
5. Taslağı düzelt, "Planla" düğmesine bas; günü ve saati kontrol edip "Planı Kaydet & Zamanla" ile bitir.
6. Öteki gönderiler için tekrarla, sonra takvimde "Planlanan paylaşımlar" listesini say.

Listede eksik varsa o gönderi taslakta kalmıştır; "Gönderiler" ekranında bulup planını kaydet. Saatler, sen yurt dışında olsan bile Türkiye saatidir.

## Planı değiştirmek ya da iptal etmek

### Günü ya da saati değiştir

Takvimde gönderiyi tutup başka bir güne sürükle; saati aynı kalır. Saati de değişecekse gönderiyi aç, "Planı Düzenle" düğmesine bas, yeni zamanı seç ve "Planı Güncelle" de.

### Vazgeç ya da öne al

Un gelmediyse ve o ekmek çıkmayacaksa gönderinin sayfasında "Planı İptal Et" düğmesini kullan. Gönderi silinmez, taslağa döner; haftaya yeniden planlarsın. Ürün erken hazır olduysa beklemeden "Şimdi Yayınla" diyebilirsin.

## Videoyu başka platformlara da planlıyorsan

Hamur açma videosunu Instagram'la birlikte TikTok ve YouTube'a da planlayabilirsin. Bu ikisi yalnız video alır; fotoğraflı gönderin oralara gitmez.

Planlanan video TikTok'ta ve YouTube'da gizli olarak yayınlanır. Herkesin görmesi için saatinden sonra o uygulamalara girip görünürlüğü kendin değiştirmen, değişmiyorsa videoyu oradan yüklemen gerekir. Bu yüzden videoyu fırının başında olduğun saate değil, telefona iki dakika ayırabileceğin saate koy.

## Bir mahalle fırınının örnek haftası

Fırın, planını pazartesi öğleden sonra, tezgah sakinken yapıyor. Saatler yeme içme için başlangıç saatlerinden seçildi: 09:00, 12:00 ve 18:00.

### Salı 09:00: haftanın ürünü

Ortadan bölünmüş bir çörek, içi görünecek kadar yakından. "Tahinli çörek bu hafta her sabah sekizde tezgahta. Tanesi 45 TL. Ofise götüreceksen akşamdan yaz, kutusunu hazır edelim."

### Çarşamba 18:00: işe yarar bilgi

Keten beze sarılmış yarım somun. "Ekmeği poşette değil bezde sakla, kesik yüzünü tahtaya kapat. Bitiremeyeceksen dilimleyip dondur." Bu gönderi bir şey satmıyor; kaydedilsin diye var.

### Perşembe 12:00: sipariş çağrısı

Köşesinden bir dilim alınmış tepsi. "Pazar kahvaltısına su böreği: sekiz kişilik tepsi 750 TL. Siparişleri cumartesi öğlene kadar alıyoruz." Müşteriye düşünmek, fırına peynir almak için iki gün kalıyor.

### Cuma 18:00: tezgahın arkası

Mayayı besleyen ellerin kısa videosu. "Cumartesi alacağın ekşi mayalı ekmeğin hamuru cuma akşamından yoğruluyor. İlk fırın yedide çıkar."

### Cumartesi 09:00: hatırlatma hikayesi

Perşembenin fotoğrafı, bu kez hikaye biçiminde ve üstünde tek satırla: "Su böreği siparişi için son saat 12:00." Pazar ve pazartesi boş; o günler fırından ne çıkarsa anlık hikaye olur.

## Planlı gönderide sık yapılan hatalar

- Planlayıp unutmak: Gönderi çıkar, sipariş mesajı cevapsız kalır. Yayın saatinden yarım saat sonraya alarm kur.
- Eski fiyat: Tezgahta zam yaptığın gün takvimdeki gönderileri de aç.
- Kapalı güne çağrı: Bayram tatiline denk gelen "bekleriz" gönderisini önceden kaldır.
- Ramazan'da eski saatler: Kahvaltılık gönderilerini sahura, pideyi ikindiye göre yeniden kur.
- Kopan bağlantı: Instagram şifreni değiştirdiysen hesabın hâlâ bağlı olduğuna bak.
- Çıktı sanmak: Durumu "Paylaşıldı" olmayan gönderi yayında değildir; sayfasını açıp sebebini oku.

## Gelecek haftaya ne taşıyacaksın?

Yeni planı yapmadan önce geçen haftanın her gönderisi için tek soru sor: O ürün her zamankinden çabuk bitti mi? Su böreği siparişi arttıysa perşembe gönderisi kalsın, yalnız tepsi değişsin. Çörek aynı hızda satıldıysa salıya başka ürün ya da başka saat dene; ikisini birden değiştirme.`
