export { QUESTIONS } from '#guides/catalog/questions/instagram-tiktok-youtube-ayni-anda-paylasim.ts'

/**
 * Exports the Turkish guide to posting one shoot on five platforms as a single string, alongside
 * the QUESTIONS re-exported from the catalog module with the same slug. The text follows a
 * shopkeeper's working order: choose photo or video, write one set of notes, turn them into
 * drafts, send or schedule, then repair failed deliveries and compare results after four weeks.
 * One coppersmith's product runs through it, so facts set in the notes come back in the later
 * captions. The string has no interpolation, so its content is fixed when the module loads.
 */
export const SOURCE = `Yeni gelen ürünü çektin, Instagram'a koydun. Sırada TikTok var, sonra YouTube, sonra Facebook. Tam o sırada kapıdan müşteri giriyor ve öteki hesaplar yine boş kalıyor. Zamanı yiyen çekim değil, aynı işi beş uygulamada baştan yapmak.

Bu rehberde tek hazırlıkla beş platforma nasıl çıkacağını bir bakırcının cezvesi üzerinden göreceksin: ne çekilecek, hangi metin nereye yazılacak, hangi platformda senden bir dokunuş daha beklenecek ve ay sonunda hangisini bırakabileceksin.

## Aynı anda paylaşmak ne demek?

Çekim bir kez yapılır, bilgiler bir kez yazılır, saat bir kez seçilir. Değişen yalnız metnin boyu ve ilk cümlesidir. Instagram için yazdığın uzun açıklama X'in 280 karakterine sığmaz; YouTube ise senden ayrıca bir başlık ister.

Kopyala yapıştır yapıp yapmadığını anlamanın kolay bir yolu var: son Facebook gönderini aç ve "link profilde" sözünü ara. Facebook'ta bağlantıya doğrudan tıklanır. O söz oradaysa müşterini boş yere profiline yolluyorsun; sil, yerine adresin kendisini yaz.

## Önce karar ver: fotoğraf mı, video mu?

Pelora'da bir gönderi tek fotoğraf ya da tek video taşır. TikTok ve YouTube yalnız video kabul eder. Elinde fotoğraf varsa Instagram, Facebook, X ve LinkedIn'e çıkarsın; TikTok ile YouTube da olsun istiyorsan video çekmen gerekir.

Reels, TikTok ve Shorts için videoyu dikey (9:16) çek ve kısa tut. X en fazla 140 saniye alır ama bir cezveyi anlatmaya 20 saniye yeter: ilk beş saniyede köpüren kahve, ardından çekiç izleri yakından, sonunda elde duran cezve. Üçünü tek kayıtta, art arda çekersen kurgu yapman da gerekmez.

Videoyu paylaşmadan önce bir kez sesi kapalı izle; otobüsteki müşterin de öyle izleyecek. Ne satıldığı sessizken anlaşılmıyorsa ürünü ilk saniyeye al. Çekerken dükkandaki radyoyu da kapat: arkada çalan şarkı yüzünden platform videonun sesini kısabilir, oysa çekiç sesi senindir.

## Başlamadan hazırlayacakların

Aşağıdakileri telefonunun notlarına bir kez yaz. Beş metnin hepsi bu nottan çıkacak.

- Ürünün adı: Müşterinin arayacağı haliyle, "el dövmesi bakır cezve".
- İki somut özellik: İki fincanlık, içi kalaylı.
- Fiyat ve teslimat: 480 TL, iki iş gününde kargoda.
- Sipariş yolu: Mesaj, telefon ya da site; yalnız biri.
- Temiz dosya: Üzerinde başka bir uygulamanın logosu olmayan, galerideki asıl video.
- Hesap girişleri: İlk bağlantıda her platform senden bir kez giriş yapmanı ister.

Kullanıcı adını da her yerde aynı yap. Videoyu TikTok'ta gören kişi sipariş vermek için seni Instagram'da arayabilir; orada başka bir adla duruyorsan bulamaz. Beş profilin hepsine aynı logoyu ve aynı telefon numarasını koy.

## Beş platforma adım adım

1. Pelora'da "Bağlı hesaplar" ekranını aç, kullanacağın her platformun yanındaki "Bağla" düğmesine bas. Facebook için kişisel profilin değil, dükkanının Sayfası gerekir.
2. "Paylaş" ekranında "Video" sekmesine geç ve çektiğin videoyu seç.
3. "Ürün Adı" alanını doldur; notundaki özellikleri ve fiyatı "Detaylı konu" alanına yaz.
4. "Kanallar" altında Instagram, TikTok, YouTube, X ve Facebook'u işaretle. Gri duran kanal henüz bağlı değildir.
5. "Oluştur" düğmesine bas, çıkan soruya "Hazırla" de. Yalnız taslak açılır; bu aşamada hiçbir yere bir şey gitmez.
6. Her platformun metnini oku, fiyatı raftakiyle karşılaştır.
7. Hemen çıksın istiyorsan "Paylaş" düğmesine bas ve TikTok için açılan pencerede "Kimler görebilir" seçimini yap. Akşama kalsın istiyorsan "Planla" düğmesini kullan.

Planladığın video TikTok ve YouTube'a gizli olarak yüklenir, yani önce yalnız sen görürsün. Yayın saatine bir alarm kur; çalınca videoyu o iki uygulamada aç ve görünürlüğünü değiştir.

Hemen paylaştığın videonun görünürlüğüne de bak: platform Pelora'yı inceleyip onaylayana kadar o da gizli gider. Uygulama görünürlüğü değiştirmene izin vermiyorsa metni gönderinin sayfasından "Kopyala" ile al, videoyu oraya kendin yükle.

## Aynı cezve, beş ayrı metin

### Instagram ve Facebook

Instagram'da 2.200 karakterin ve beş etiketin var ama akışta ilk satır okunur. Ürünü oraya koy: "İki fincanlık, el dövmesi bakır cezve. İçi kalaylı, sapı pirinç. 480 TL, iki iş gününde kargoda. Sipariş için mesaj yaz. #bakırcezve #eldövmesi #gaziantepbakırı"

Facebook'ta aynı metnin sonuna sipariş bağlantını ve yol tarifini ekle: "Bakırcılar Çarşısı'nda, çeşmenin karşısındayız." Etiketleri üçte bırak.

### TikTok ve YouTube

TikTok'ta işi video yapar, metin merak uyandırır: "Düz bir bakır levha nasıl cezve olur? Çekiç izlerine bak." Açıklamaya yazdığın bağlantı orada tıklanmaz, yer harcama.

YouTube'da insanlar arayarak gelir. En fazla 100 karakterlik başlığa aranacak sözü koy: "El dövmesi bakır cezvede Türk kahvesi nasıl yapılır?" Fiyatı ve sipariş bağlantısını açıklamanın ilk satırına al.

### X

Tek bilgi, tek çağrı yeter: "Bu hafta tezgahtan on iki cezve çıktı. İki fincanlık, kalaylı, 480 TL. Ayırtmak için yaz." Metin sınırı aşıyorsa önce sıfatları, sonra etiketleri at; fiyat en son silinecek şeydir.

## Hangi platform senin işine yarar?

Beş hesap açmak zorunda değilsin. Bu hafta kasada on müşteriye "Bizi nerede gördünüz?" diye sor, çetele tut ve en çok çıkan iki yerle başla. Kararsız kalırsan sattığın şeye bak:

- Instagram: Görünce istenen ürünler; butik, pasta, takı, çiçek.
- TikTok: Yapılışı izlenen işler; çömlek, künefe, ayakkabı tamiri.
- YouTube: Anlatmak gereken ürünler; nalburun matkabı, aktarın demleme tarifi.
- Facebook: Mahalleye ve ilçeye satış; zeytinyağı, mobilya, günün yemeği.
- X: Kısa haber; sahafa gelen yeni koli, biten stok.
- LinkedIn: Şirketlere satış; yılbaşı hediye kutusu, toplu yemek siparişi.

İki platformun saati birbirini tutmuyorsa hepsini aynı ana sıkıştırma. Aralıkta şirketlere hediyelik cezve satmak isteyen bakırcı, LinkedIn için mesai saatine ayrı bir gönderi planlar ve ona adet fiyatını, logolu kutuyu, son sipariş gününü yazar. Akşamki Instagram gönderisi ise tek cezve alacak kişiye seslenir.

## Bir platforma gitmediyse ne yapmalı?

Bir platform gönderiyi reddedince ötekiler geri alınmaz. Gönderiyi baştan oluşturursan yayında olan hesaplarda aynı video iki kez görünür. Onun yerine gönderinin sayfasında hangi hesabın neden takıldığını oku:

- Hesabın altında "Süresi doldu" yazıyor: Verdiğin izin bitmiş. "Yeniden bağla" düğmesiyle yenileyip gönderiye dön.
- TikTok ve YouTube için "Video gerekli" yazıyor: Bu gönderi fotoğraflı. O ikisi için videoyla ayrı bir gönderi oluştur.
- Metin uzun geldi: Yalnız o platformun metnini kısalt, ötekilere dokunma.
- Dosya ağır geldi: X en fazla 50 MB, Instagram 100 MB video alır. Videoyu kırp ya da 4K yerine 1080p çek.

Sebebi giderince "Başarısızları yeniden dene" düğmesine bas. Gönderi yalnız eksik kalan hesaplara gider.

## Dört hafta sonra sonuçlara bak

İzlenme sayıları platformdan platforma karşılaştırılmaz, çünkü her biri izlenmeyi başka türlü sayar. Her yerde aynı anlama gelen iki şeyi say: soru ve sipariş.

1. Deftere her platform için bir sütun aç.
2. Fiyat, ölçü ya da kargo soran her mesaj için geldiği sütuna bir çizgi çek.
3. Soru siparişe dönerse çizgiyi daire içine al.
4. Dördüncü haftanın sonunda en çok dairesi olan platforma haftada bir gönderi ekle.
5. Hiç çizgi almayan platformda ilk cümleni değiştirip dört hafta daha dene; yine boşsa bırak.

Paylaştığın her yerde mesaj kutusunun da açık olduğunu unutma. Beş platforma çıktığın gün, kepengi indirmeden beşinin de mesajlarına bak.

## Bu hafta yapacağın tek şey

En çok sattığın ürünün 20 saniyelik dikey videosunu çek ve yalnız iki platforma gönder. İki metni yan yana oku: fiyat aynı, ilk cümle farklı olsun. Bu iş on beş dakikanın altına indiği hafta üçüncü platformu ekle.`
