export { QUESTIONS } from '#guides/catalog/questions/sosyal-medya-icerik-takvimi.ts'

/**
 * Delivers the Turkish guide to planning a content calendar as one fixed string, with its
 * QUESTIONS re-exported from the catalog module of the same slug. A florist working alone serves
 * as the running example: the text sets a post count, mixes four kinds of content, fills a weekly
 * template, then adds special days and a reserve for bad weeks. Once the plan exists on paper it
 * is entered in the app, shared with a helper, repaired when it slips and judged at the end of the
 * month. The idea guide links here by slug.
 */
export const SOURCE = `Bir hafta her gün paylaşıp sonra üç hafta susuyorsan sorun tembellik değil. Her sabah "Bugün ne koysam?" diye baştan düşünmek yorar; dükkan kalabalıklaşınca ilk vazgeçilen iş de bu olur.

İçerik takvimi o kararı haftada bire indirir. Aşağıda tek başına çalışan bir çiçekçinin haftasını birlikte kuracağız: kaç gönderi, hangi gün hangi konu, bayramdan kaç gün önce ne hazırlanacak ve plan aksayınca ne yapılacak.

## Takvimde hangi bilgiler olmalı?

Bir defter sayfası yeter. Her gönderiye bir satır ayır ve beş şey yaz: gün, saat, konu, çekilecek fotoğraf, müşteriden beklediğin hareket. Örneğin: "Cuma, 12:00, hafta sonu buketi, tezgahta üç buket yan yana, mesajla ayırtsın."

Konu hanesine yalnız "ürün paylaşımı" yazarsan cuma günü yine düşünmek zorunda kalırsın. Satırı öyle açık yaz ki başkası okusa o fotoğrafı çekebilsin.

## Haftada kaç gönderi?

Sayıyı en sakin haftana göre değil, en yoğun haftana göre seç. Bir gönderiyi çekip yazmanın kaç dakika sürdüğünü bir kez ölç, ayırabildiğin süreyi buna böl. Gönderi başına on beş dakika harcıyorsan ve haftada kırk beş dakikan varsa cevabın üç.

Dört hafta hiç aksatmadıysan bir gönderi ekle. İki hafta üst üste yetişemediysen bir tane çıkar. Günlük haberleri, örneğin sabah gelen şakayıkları, bu sayıya katma; onlar hikayeye gider.

## Dört çeşit içeriği karıştır

Son dokuz gönderine bak ve her birini aşağıdaki dört çeşitten birine yaz. Hiç çıkmayan çeşit, gelecek haftanın ilk konusudur.

### Ürün

Ne sattığını, kaça sattığını ve nasıl alınacağını söyler. Haftada en az bir tane olsun: "On beş dal beyaz lale, kraft kağıtta, 650 TL. Moda içine aynı gün teslim."

### Bilgi

Tezgahta en sık cevapladığın soruyu yazıya döker: "Lale vazoda boynunu büküyorsa suyu azalt, sapını bir parmak kes, kaloriferden uzaklaştır."

### Tezgahın arkası

İşin emeğini gösterir. Sabah mezattan dönen arabanın bagajını çek ve altına saati yaz: "06:40. Bugünün çiçekleri dükkanda."

### Müşteri

Senin yerine başkası konuşur. Gelin buketini teslim ettiğin müşteriye "Fotoğrafınızı sayfamda paylaşabilir miyim?" diye yaz, evet derse kullan.

## Haftayı tek oturuşta kur

1. Dükkanın en sakin saatini seç ve telefonuna her hafta çalan bir alarm kur.
2. Önündeki iki haftada bayram, özel gün ya da okul tatili var mı, bak.
3. Rafa bak: hangi ürün yeni geldi, hangisi bu hafta satılmazsa elde kalacak?
4. Seçtiğin ürünleri ve bir müşteri sorusunu günlere dağıt.
5. Bütün fotoğrafları aynı ışıkta, art arda çek.
6. Metinleri yaz, fiyatları kontrol et ve gönderileri planla.

## Kopyalayabileceğin haftalık şablon

Günlerin görevi sabit kalsın, yalnız içindeki ürün değişsin. Çiçekçinin şablonu şöyle:

- Pazartesi, bilgi: Bir bakım sorusu ve cevabı.
- Salı, hikaye: Mezattan gelen kasalar.
- Çarşamba, müşteri ya da tezgahın arkası: Teslim edilen bir sipariş.
- Perşembe, hikaye: İki buket arasında oylama.
- Cuma, ürün: Hafta sonu buketi, fiyatı ve açık olduğun saatler.

Kendi işine uyarlarken en yoğun satış gününü bul ve ürün gönderisini ondan bir gün önceye koy. Kasap için bu, mangal yakılacak hafta sonundan önceki cuma; kırtasiye için okul haftasından önceki cumartesi olur.

## Saatleri bir kez seç

Elinde henüz kendi verin yoksa 12:00, 19:00 ve 21:00 ile başla. Sonra müşterinin karar verdiği ana yaklaş: akşam eve çiçek götürecek kişi buketi işten çıkmadan görmeli, gece yatarken değil.

Seçtiğin saati dört hafta değiştirme. Gönderiden sonraki yarım saatte telefona bakamayacaksan, örneğin o sırada teslimattaysan, saati cevap verebileceğin bir zamana çek.

## Özel günleri yılın başında işaretle

- Ocak ve şubat: Yarıyıl tatili, kış indirimi, 14 Şubat.
- Mart ve nisan: 8 Mart, 23 Nisan, bahar ürünleri.
- Mayıs ve haziran: Mayısın ikinci pazarı Anneler Günü, haziranın üçüncü pazarı Babalar Günü, karne ve mezuniyet.
- Temmuz ve ağustos: Düğünler, yazlıkçılar, senin izin günlerin.
- Eylül ve ekim: Okula dönüş, kışlık hazırlığı, 29 Ekim.
- Kasım ve aralık: İndirim haftaları, 24 Kasım Öğretmenler Günü, yılbaşı.

Ramazan ve iki dini bayram her yıl on gün kadar öne gelir; tarihlerini geçen yılın defterinden değil, Pelora takvimindeki "Özel günler" kartından al. Satış yapacağın her özel gün için üç satır aç: on gün önce seçenekler, üç gün önce son sipariş tarihi, o sabah çalışma saatleri. 10 Kasım gibi anma günlerine kampanya koyma.

Çiçekçi Anneler Günü'nün ikinci satırını şöyle doldurur: "Pazar sabahı teslim edilecek buketler için son sipariş cuma akşamı. Annenin adresini ve karta yazılacak notu mesajla gönder."

## Zor günler için içerik kumbarası

Telefonunda "Kumbara" adında bir albüm aç. İçinde her zaman, tarihi geçmeyen üç gönderilik malzeme dursun. Hasta olduğun ya da mal gelmediği hafta buradan harcarsın.

- Paket yaparken ellerini gösteren on saniyelik bir video.
- Yıl boyu sattığın bir ürünün temiz fotoğrafı.
- Dükkanın sokaktan görünüşü ve yol tarifi.
- Paylaşma izni aldığın bir teşekkür mesajı.

Kumbaradaki fotoğrafların üstüne fiyat yazma. Üç ay sonra fotoğraf hâlâ işe yarar, fiyat yaramaz.

## Takvimi Pelora'ya taşı

1. "Takvim" ekranını aç ve "Gönderi planla" düğmesine bas.
2. Fotoğrafı seç, ürünün adını yaz, kanalları işaretle.
3. "Ne zaman?" adımında "Sonra" seçeneğine geç, defterindeki günü ve saati gir.
4. "Oluştur" düğmesine bas ve soruyu onayla. Açılan taslağı oku; "Planla", ardından "Planı Kaydet & Zamanla" de.
5. Takvime dön; "Hafta" görünümünde boş kalan günlere, "Ay" görünümünde ayın geneline bak.

Aklına konu gelmeyen hafta "Haftamı planla" kartındaki "Taslakları hazırla" düğmesini dene. Kayıtlı ürünlerine ve yaklaşan özel günlere göre beş taslak önerir; sen onaylamadan hiçbiri kaydedilmez.

## İki kişiyseniz işi bölün

"Kim boşsa o paylaşsın" denen hesapta kimse paylaşmaz. Takvimin her satırına bir isim yaz: fotoğrafı kalfan çeksin, fiyatı ve son okumayı sen üstlen. Mesajlara hangi gün kimin bakacağı da aynı sayfada dursun.

Şifreni elden ele dolaştırma. Yardımcını Pelora'da "Ekip ve onay" ekranından davet et ve "Ekibin gönderileri onayımdan geçsin" ayarını aç; hazırladığı gönderi sen onaylayana kadar bekler.

## Plan aksayınca

- Ürün erken bitti: Planlı gönderiyi iptal et, yerine kumbaradan bir tane koy.
- Bir günü kaçırdın: Ertesi gün iki tane paylaşma; kaçanı gelecek haftaya yaz.
- Ülkede ya da şehrinde acı bir haber var: O günün planlı gönderilerini hemen ertele.
- Toptancı zam yaptı: Takvimde bekleyen bütün gönderilerin fiyatını aynı gün düzelt.

## Ay sonunda on dakikalık hesap

Ayın gönderilerini aç, her birinin yanına kaç kişinin fiyat ya da sipariş için yazdığını not et. En çok soru getiren ikisini yeni fotoğrafla gelecek aya taşı. Hiç ses getirmeyen konuyu bir ay dinlendir.

Bilgi gönderilerini mesajla değil, kaydedilme sayısıyla tart. Orkide sulama tarifini kaydeden kişi o gün bir şey almaz ama yeni saksı gerektiğinde kimi arayacağını bilir.

## İlk haftanı şimdi yaz

Bir kağıda alt alta pazartesi, çarşamba ve cuma yaz. İlkine dün cevapladığın bir soruyu, ikincisine bu hafta teslim edeceğin bir siparişi, üçüncüsüne hafta sonu satmak istediğin ürünü ekle. Kağıdı kasanın yanına bantla; ilk takvimin bu.`
