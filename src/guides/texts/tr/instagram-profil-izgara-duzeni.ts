export { QUESTIONS } from '#guides/catalog/questions/instagram-profil-izgara-duzeni.ts'

/**
 * The crop figures all follow from the 3:4 tile. A 1080 x 1350 post keeps 1012.5 pixels of width,
 * losing about 34 per side; a 1080 square keeps 810, losing a quarter; a 1080 x 1920 cover keeps
 * 1440 of its height, losing 240, or one eighth, at top and at bottom. Placement advice assumes
 * three columns and three pins: a new post takes the fourth tile, the left end of row two, so the
 * rightmost of a planned trio is published first. Three posts a week for three weeks make nine,
 * which with three pins fill the twelve tiles mentioned.
 */
export const SOURCE = `Bir gönderini beğenen kişi sipariş vermeden önce profiline girer. Orada tek tek fotoğraflara değil, üç sütunlu ızgaranın bütününe bakar ve ne sattığını, dükkanın hâlâ açık olup olmadığını anlamaya çalışır.

Izgarayı düzenlemek için tasarımcı olman ya da eski gönderilerini silmen gerekmez. Bu rehberde kırpmanın nasıl çalıştığını, hangi üç gönderiyi sabitleyeceğini ve yeni gönderiler geldikçe bozulmayan bir düzeni nasıl kuracağını göreceksin.

## Izgara bugün nasıl görünüyor?

Profildeki kutular kare değil, 3:4 oranında dikeydir. Instagram her gönderinin ortasından bu orana uyan parçayı gösterir; üstüne dokunan kişi fotoğrafın tamamını görür. Kare dönemde hazırladığın yazılı görsellerin kenarları bu yüzden kesik durabilir.

- Dikey gönderi, 4:5: Yanlardan çok ince birer şerit gider.
- Kare gönderi: Enin dörtte biri, iki yana bölünerek kaybolur.
- Yatay gönderi: Fotoğrafın yarısından fazlası kutunun dışında kalır.
- Dikey video kapağı, 9:16: Üstten ve alttan sekizde biri kırpılır.

En az kayıp için 1080 x 1350 piksel paylaş ve yazıyı ortada tut. Biçimlerin tamamı [Instagram gönderi boyutlarında](/rehber/instagram-gonderi-boyutlari) var.

## Beş saniye denemesi

Profilini, dükkanını bilmeyen birine beş saniye göster ve telefonu geri al. Üç şey sor: Ne satıyorum? Neredeyim? Nasıl sipariş verirsin?

İlk soruda takılırsa üst sıralarda ürün az, duyuru ve kutlama kartı çok demektir. İkinci ya da üçüncüde takılırsa iş biyografide ve sabit gönderilerdedir. Cevapları not et; düzenlemeyi bitirince aynı denemeyi başka biriyle yap.

## Hangi üç gönderiyi sabitlemeli?

En çok üç gönderiyi ızgaranın başına sabitleyebilirsin. En çok beğeni alanları değil, yeni gelen birinin sorularını cevaplayanları seç:

- Ne satıyorsun: Dükkanın adıyla birlikte anılan ürünün en iyi fotoğrafı.
- Kimsin, neredesin: Kapının önünde sen, açıklamada yol tarifi.
- Nasıl alınır: Paketlenmiş bir sipariş; altında ödeme, kargo ve değişim bilgisi.

Sabitlemek için şu sırayı izle:

1. Instagram'da gönderiyi aç ve köşesindeki menüye dokun.
2. Profile ya da ızgaraya sabitleme seçeneğini bul.
3. En solda durmasını istediğin gönderiyi en son sabitle.
4. Profiline dön, üç kutunun köşesinde iğne işaretini gör.

Sabit gönderi aylarca en üstte durur; ona fiyat yazarsan her zamda düzeltmeyi unutma. Sipariş gönderisinin açıklaması şöyle olabilir: "Beğendiğin ürünün fotoğrafını mesajla gönder. Bedenini birlikte seçelim, ertesi gün kargoya verelim. Uymazsa değiştiriyoruz."

## Yeni gönderi nereye düşer?

Yeni gönderi sabitlerin hemen ardındaki ilk kutuya yerleşir ve öteki her şeyi bir kutu ileri iter. Üç sabitin varsa bu, ikinci sıranın en soludur. Bugün yan yana duran iki fotoğraf yarın ayrı sıralara düşebilir.

Bir fotoğrafı dokuz parçaya bölen yapboz düzeninden bu yüzden uzak dur: tek bir yeni gönderi resmi dağıtır, akışta da takipçin anlamsız bir köşe parçası görür. Üç ürünün soldan sağa belli bir sırayla durmasını istiyorsan en sağdakini önce paylaş.

## Kaydıkça bozulmayan bir düzen

Kutuların yerine değil, fotoğrafların ortak yanına dayanan kurallar seç. Şu beşinden ikisini uygulaman yeter:

- İki zemin: Örneğin açık ahşap ve beyaz duvar. Üçüncüsünü ekleme.
- Tek ışık: Hep aynı pencerenin önünde, yakın saatlerde çek.
- Bir yakın, bir uzak: Ayrıntı karesinin ardından ürünün tamamını ya da dükkanı göster.
- Az yazı: Art arda gelen üç gönderiden en fazla biri yazılı görsel olsun.
- Bir imza: Aynı ambalaj kağıdı, aynı önlük ya da aynı mavi tabak sık sık görünsün.

Videolara kapak seçmeyi atlama. Rastgele bir karede yarım kalmış bir el görüneceğine bitmiş ürün görünsün.

Duyurular için de tek bir kalıp belirle: aynı zemin rengi, aynı yazı tipi, ortada en fazla beş kelime. Küçük kutuda daha uzunu okunmaz; ayrıntıyı açıklamaya bırak.

## Paylaşmadan önce Pelora'da önizle

1. Instagram hesabını bağla ve haftanın gönderilerini planla.
2. "Takvim" ekranında "Profil ızgara önizlemesi" bölümünü aç.
3. Instagram'da sabitlediğin gönderileri burada da iğneye dokunarak işaretle.
4. "Yeni" yazan kutulara bak; bunlar planlı gönderilerinin yayınlanınca duracağı yerlerdir.
5. Birbirine çok benzeyen iki fotoğraf yan yana geldiyse birini sürükle ya da oklarla taşı.
6. Takvime dönüp hangi gönderinin hangi güne geçtiğini kontrol et.

Sırayı değiştirdiğinde saatler yerinde kalır, gönderiler birbirinin saatini alır. Metninde "cuma" yazan bir gönderi böylece salıya geçebilir; taşıdıktan sonra açıklamasını oku. Buradaki iğne yalnız önizlemeyi düzeltir, Instagram'da bir şey sabitlemez.

Önizlemede taşıyacak gönderin yoksa önce [haftalık planını kur](/rehber/instagram-gonderi-planlama).

## Dört dükkan, dört ızgara

### Butik

Sırayla üç kare döndür: kıyafet birinin üzerinde, kumaş yakından, kombin askıda. Boy fotoğraflarını hep aynı duvarın önünde ve aynı uzaklıktan çek; yere bir bant yapıştırırsan modelin her seferinde aynı noktada durur.

### Kafe

Kahve fotoğrafları yan yana gelince ızgara kahverengi bir duvara döner. Her fincanın ardından renkli bir tabak, onun ardından masaları gösteren geniş bir kare koy. Menüyü sabitle ki aranmasın.

### Takı atölyesi

Küçük kutuda ince bir zincir kaybolur. Ürünü kutunun en az yarısını dolduracak kadar yakından çek, zeminde tek renk kullan. Her üç gönderiden birinde takıyı elde ya da boyunda göster.

### Döşemeci

Önce ve sonra fotoğraflarında kutuda görünen, koltuğun yenilenmiş hali olsun; yoksa profilin yırtık koltuklarla dolar. Eski hali videonun içinde ya da aynı karenin küçük bir köşesinde göster.

## Dağınık ızgarayı toparla

Bütün geçmişi düzeltmeye kalkma; ilk on iki kutuyla ilgilen. Süresi dolmuş kampanyaları, artık satmadığın ürünleri ve bulanık kareleri silmek yerine arşivle. Arşivlenen gönderi profilden kalkar ama yorumlarıyla birlikte saklanır, istersen geri getirirsin.

Açılan yeri bir günde dokuz gönderiyle doldurma. Yeni kurallarınla haftada üç gönderi paylaşırsan üç hafta sonra ilk ekran kendiliğinden yenilenmiş olur. Hâlâ müşteri getiren eski bir gönderiye, düzene uymasa da dokunma.

## Vitrini mevsimle değiştir

Dükkanın vitrinini değiştirdiğin gün sabit gönderilerine de bak. Üçünden ikisi yıl boyu kalsın, biri takvimle dönsün: şubatta sevgililer kutusu, haziranda mezuniyet elbisesi, eylülde okul çantası, aralıkta yılbaşı sepeti.

Mevsimlik gönderiyi sabitlerken, onu kaldıracağın güne bir hatırlatıcı kur. Temmuzda profilin başında duran Anneler Günü duyurusu, dükkan kapanmış izlenimi verir.

## Biyografi ve profil fotoğrafı

Izgaranın üstündeki alan tabelandır. Profil fotoğrafına küçücük bir dairede de tanınacak tek şey koy: amblemin ya da yüzün. Kartvizitinin fotoğrafı orada okunmaz.

Biyografide beş saniye denemesinin üç sorusunu sırayla cevapla: "Koltuk ve sandalye döşeme. Siteler, Ankara. Fotoğrafını gönder, aynı gün fiyat verelim." Altındaki öne çıkanları üç dört başlıkla sınırla: Kumaşlar, Teslimler, Adres.

## Bu akşam on beş dakikada

Profilinin ekran görüntüsünü al. Tarihi geçmiş üç gönderiyi arşivle, üç gönderi sabitle, biyografine semtini ekle. Bir ay sonra yeni bir görüntü alıp ikisini yan yana koy; hangi kuralı sürdürebildiğini orada görürsün.`
