export { QUESTIONS } from '#guides/catalog/questions/indirim-haftasi-sosyal-medya-plani.ts'

/**
 * The day sections share one campaign: Monday says "yarın" because the sale opens Tuesday 10:00,
 * and it ends Sunday 21:00, so moving either date means editing several quotes. Prices must agree
 * with the stated 20 percent: the 1.000 TL set becomes 800, the 1.900 TL bundle 1.520. With a cost
 * of 700, profit falls from 300 to 100, hence "üç katı". The Pelora section schedules five of the
 * seven posts and leaves out Thursday and Saturday, whose text depends on questions received and
 * stock counted. The sample line holds exactly five tags, one for the campaign and four for
 * product and place, matching the advice above it.
 */
export const SOURCE = `İndirim haftasında yedi gün aynı afişi paylaşırsan ikinci günden sonra kimse bakmaz. Müşterinin sorusu her gün değişir: önce ne zaman başladığını, sonra neyin kaça indiğini, en sonunda hâlâ yetişip yetişemeyeceğini merak eder.

Bu plan her güne o sorulardan birini veriyor. Örneğimiz kasım indirimine hazırlanan bir ev tekstili dükkanı; aynı sırayı sezon sonunda, bayram öncesinde ya da dükkanın yıl dönümünde de kullanabilirsin.

## Önce kampanyayı tek cümleye indir

Gönderi hazırlamadan önce şu dört kararı ver:

- Hangi ürünler: Bütün dükkan değil, stoku bol üç beş ürün.
- Kaç lira: Her birinin eski ve yeni fiyatı.
- Ne zaman: Başlangıç günü, bitiş günü ve saati.
- Nerede: Dükkanda mı, mesajla mı, sitede mi?

Cevaplar tek cümleye sığmalı: "Salıdan pazar 21:00'e kadar nevresim, battaniye ve havlu setleri dükkanda ve mesajla siparişte yüzde 20 indirimli." Sığmıyorsa müşteri de anlamayacaktır; koşulları azalt.

Aynı cümleyi tezgahtarına da ezberlet ve kasanın yanına as. Müşteri gönderide okuduğunu dükkanda başka türlü duyarsa indirime değil, tartışmaya gelmiş olur.

## İndirimin hesabını yap

Maliyeti 700 TL olan nevresimi 1.000 TL'ye satıyorsan 300 TL kazanırsın. Yüzde 20 indirimle kazancın 100 TL'ye düşer; aynı parayı kazanmak için üç katı satman gerekir. Kargoyu da sen ödüyorsan elinde bir şey kalmayabilir. Bu hesabı her ürün için yap.

Eski fiyat olarak gerçekten uyguladığın fiyatı yaz; önce artırıp sonra indirme. İndirim duyurularında önceki fiyatın nasıl gösterileceği kurala bağlıdır ve kural değişebilir; başlamadan Ticaret Bakanlığı'nın güncel açıklamasına bak ya da esnaf odana sor.

## Yedi gün, yedi gönderi

### Pazartesi: haber ver

İndirim yarın başlıyor; bugün yalnız tarihi ve ürünleri söyle. Raflara dizilen paketleri çek: "Kasım indirimi salı 10:00'da başlıyor. Nevresim, battaniye, havlu. Ölçünü şimdiden al."

### Salı: başlat

En güçlü ürününü iki fiyatıyla göster ve gönderiyi profiline sabitle: "Başladı. Çift kişilik pamuk nevresim takımı 1.000 TL yerine 800 TL. Pazar 21:00'e kadar."

### Çarşamba: tek ürünü yakından anlat

Ucuzlayan malın kötü olmadığını göster. Battaniyeyi avucunda buruşturup bıraktığın kısa bir video çek; dokusunu, ölçüsünü ve nasıl yıkandığını yaz.

### Perşembe: soruları cevapla

İki günde en çok sorulan üç soruyu topla: "Evet, indirimli üründe de değişim var. Lastikli çarşaf takıma dahil. Kargo iki iş gününde çıkıyor."

### Cuma: seçmeyi kolaylaştır

Ürünleri bir ihtiyaca göre bir araya getir: "Öğrenci evine kış paketi: tek kişilik nevresim, battaniye, iki havlu. Hepsi birlikte 1.900 TL yerine 1.520 TL."

### Cumartesi: kalanı söyle

Kargoya hazır paketleri ya da seyrelen rafı göster, gerçek sayıyı ver: "Gri bitti. Yeşilden altı, ekrudan dört takım kaldı." Bu gönderiyi önceden planlama, o sabah sayıp yaz.

### Pazar: bitir

Öğlen, bitiş saatini ilk cümleye koy: "İndirim bu akşam 21:00'de bitiyor. O saate kadar gelen her mesaj indirimli fiyattan." Sonra sözünü tut, uzatma.

## Her gönderide bulunması gerekenler

Yukarıdaki örnekler gönderilerin yalnız giriş cümleleri. Müşteri yedi gönderiden tek birini görebilir; bu yüzden indirim başladıktan sonra her açıklamanın altına şunları ekle:

- Ürünün adı ve ölçüsü.
- Eski ve yeni fiyat, lira olarak.
- İndirimin başladığı ve bittiği tarih.
- Stok sınırlıysa kaç adet olduğu.
- Siparişin nereden verileceği.

Beş etiketinin hepsini indirim sözlerine harcama. Birini kampanyaya ayır, dördünü [ürününe ve ilçene göre seç](/rehber/instagram-hashtag-secimi): #kasımindirimi #nevresimtakımı #pamuknevresim #çeyizlik #denizlievtekstili.

## Platforma göre uyarla

- Instagram: Dikey fotoğraf kullan, yeni fiyatı ilk satıra yaz.
- Facebook: İndirimdeki ürünlerin tam listesini, adresi ve tıklanacak bağlantıyı ekle.
- X: Yalnız başlangıcı ve son günü duyur; 280 karaktere bir ürün ve bir tarih sığar.
- TikTok ve YouTube: Fotoğraf gitmez; çarşambanın videosunu kullan.
- WhatsApp: Yalnız duyuru almayı kabul etmiş müşterilerine, hafta boyunca en fazla iki kez yaz.

## Başka dükkanlar için örnek metinler

### Ayakkabıcı, sezon sonu

"Deri botlarda son numaralar: 37, 38 ve 41, her birinden ikişer çift. 2.400 TL yerine 1.800 TL, 10-16 Şubat arası. Numaranı yaz, akşama kadar ayıralım, gelip dene."

### Kırtasiye, okula dönüş

"Okul listeni fotoğrafla gönder, çantanı hazır edelim. 1-7 Eylül arasında beşli defter paketi 250 TL yerine 200 TL. Kaplaması bizden."

### Kuruyemişçi, bayram öncesi

"Bayram ikramlığı: bir kilo çifte kavrulmuş lokum 500 TL yerine 425 TL. Pazartesiden arife akşamına kadar. Şehir dışına son kargo çarşamba 15:00'te."

## Hikayelerle günü takip et

Gönderi günün konusunu, hikaye o anki durumu taşır. Günde üç hikaye yeter:

- Açılışta: Günün ürünü ve fiyatı.
- Öğleden sonra: Biten renk ya da gelen bir sorunun cevabı.
- Kapanışta: Kargoya çıkan paketler, adres etiketleri görünmeden.

Fiyatı ekranın alt beşte birine yazma, yanıt kutusunun altında kalır. Hafta boyunca hikayeleri "İndirim" adlı bir öne çıkanda topla; son gün geri sayım çıkartmasını Instagram'ın içinden ekle.

## Stok ve teslimatı önceden hazırla

- Ürünleri renk ve ölçüye göre say; dükkan ile mesaj siparişini aynı listeden düş.
- Ayırma süresini belirle: ödemesi akşama kadar gelmeyen ürün rafa döner.
- Koli, bant ve poşeti bir hafta önceden al.
- Kargo şubesine son teslim saatini ve o haftaki gecikmeyi sor.
- Günde kaç paket hazırlayabildiğini ölç, teslim sözünü ona göre ver.

Biten ürün için cevabın hazır dursun: "Gri tükendi, kusura bakma. Aynı kumaşın ekrusu aynı fiyata var; fotoğrafını göndereyim mi?" O ürünün yayındaki gönderisine de "Tükendi" yaz.

## Haftayı Pelora'da önceden kur

İndirim başlayınca gönderi yazacak vaktin olmayacak. Pazartesi, salı, çarşamba, cuma ve pazar gönderilerini önceki hafta hazırla; "Detaylı konu" alanına iki fiyatı ve tarihleri yaz, taslakta rakamları tek tek doğrula. Mağazalar için 13:00 ya da 20:00 uygun bir başlangıçtır; açılış gönderisini ise indirimin başladığı saate koy. Sırayı hazır istersen takvimdeki "Hazır kampanya planları" bölümünde "İndirim haftası" planını seç.

Perşembe ile cumartesiyi boş bırak, çünkü gelen soruları ve kalan stoku önceden bilemezsin. Bir ürün erken biterse onu anlatan gönderiyi "Takvim" ekranından aç ve "Planı İptal Et" düğmesine bas.

## Sonucu kasadan ölç

Pazartesi sabahı şu dördünü, indirimsiz bir haftanınkilerle yan yana yaz:

- Satılan adet.
- Maliyet, kargo ve ambalaj düşüldükten sonra kalan para.
- İlk kez alışveriş yapan müşteri sayısı.
- En çok sipariş mesajı gelen gün.

İadeler gelince, iki hafta sonra hesabı bir daha yap. Adet artmış ama kalan para azalmışsa gelecek sefer oranı düşür ya da indirimi yalnız elde kalan ürüne uygula.

## İndirim bitince

Sabitlediğin duyuruyu kaldır, biyografideki kampanya satırını ve öne çıkanı sil. Kısa bir teşekkürle kargoların ne zaman varacağını yaz. Sonra her zamanki [içerik takvimine](/rehber/sosyal-medya-icerik-takvimi) dön; ilk konun, o hafta en çok satılan ürünün bakımı olsun.`
