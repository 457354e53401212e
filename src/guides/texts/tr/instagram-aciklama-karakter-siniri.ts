export { QUESTIONS } from '#guides/catalog/questions/instagram-aciklama-karakter-siniri.ts'

/**
 * Limits given under "Kısa cevap" come back later, 2.200 characters and five tags in the tag
 * section, so a changed limit has to be edited in each place. The counting example is exact: "Ev
 * yapımı erişte" is 2 + 6 + 6 letters plus two spaces, 16 characters, and rewording it means
 * recounting. The kilim sample also carries a claim further down, that it fits Instagram but not
 * X, so it must stay longer than 280 characters. The samples put the product's name first because
 * the text says the feed shows only a line or two, and one opening with a greeting would
 * contradict that.
 */
export const SOURCE = `Instagram sana uzun bir açıklama yazacak kadar yer verir ama akışta bunun yalnız başını gösterir. Fiyatı beşinci satıra yazdıysan yorumlarda "Fiyat nedir?" sorusunu görmen bu yüzdendir.

Bu rehberde sınırları, neyin karakter sayıldığını ve bir ürün için ne kadar yazmanın yettiğini bulacaksın. Kısa, orta ve uzun üç örnek ile taşan metni kısaltmanın sırası da aşağıda.

## Kısa cevap

- Açıklama: En fazla 2.200 karakter.
- Etiket: Gönderi başına en fazla beş.
- Bahsetme: Başına @ koyarak en fazla 20 hesap.

Sınırı doldurmaya çalışma. Ürünün adını ve en önemli bilgiyi ilk cümleye koy, gerisini müşterinin sorusu kadar uzat.

## Neler karakter sayılır?

- Harfler ve rakamlar: Ç, ğ, ş gibi Türkçe harfler de birer karakterdir.
- Boşluklar ve noktalama: "Ev yapımı erişte" üç kelime, on altı karakterdir.
- Satır sonları: Bıraktığın her boş satır da hesaba girer.
- Etiketler ve hesap adları: Başlarındaki işaretle birlikte sayılır.
- Emojiler: Bazıları birkaç karakter tutar; sınıra yakınsan biraz pay bırak.

## Akışta ne kadarı görünür?

Bir iki satır; gerisi "devamı" yazısının arkasında kalır. Kesildiği yer telefona ve yazı büyüklüğüne göre değişir, üstelik kullanıcı adın da ilk satırda yer kaplar. Bu yüzden ilk on kelimeyi tek başına okunacakmış gibi yaz.

"Herkese merhaba, bugün sizlere çok özel bir ürünle geldik" dediğinde görünen yer biter, ürün hâlâ ortada yoktur. Aynı yere şu sığar: "Yumurtalı köy eriştesi, kilosu 220 TL." Devamını [açıklamanın dört parçasıyla](/rehber/urun-fotografi-aciklamasi-yazma) kur.

Denemek için metnini notlara yaz ve ikinci satırdan sonrasını başparmağınla kapat. Açıkta kalan kısım ne sattığını söylemiyorsa cümlelerin yerini değiştir.

## Ürün gönderisi ne kadar uzun olmalı?

Uzunluğu, müşterinin almadan önce soracağı soru sayısı belirler. Her soruya bir cümle ayır:

- Bilinen, ucuz ürün: Simit ya da çorap için bir iki cümle.
- Seçenekli ürün: Elbise ya da pasta için beden, içerik ve teslimatla birlikte beş altı cümle.
- Düşünülerek alınan ürün: Kilim ya da gelinlik için iki üç kısa paragraf.

## Üç uzunlukta üç örnek

Kısa: "Kestane şekeri çıktı. Yarım kiloluk kutu 380 TL, akşam sekize kadar dükkandayız."

Orta: "Elde örülmüş bebek hırkası, 6-12 ay. İpi pamuklu, düğmeleri ahşap; makinede hassas programda yıkanır. Ekru ve su yeşili hazır, başka renk bir haftada örülür. Kargo dahil 560 TL. Bebeğin kaç aylık olduğunu yaz, bedeni birlikte seçelim."

### Uzun yazmayı hak eden ürün

"Eşme kilimi, yün, 120'ye 180 santim. Bir çeyiz sandığından çıktı; yıkadık, saçaklarını yeniledik. Bir köşesinde avuç içi kadar eski bir onarım var, isteyene yakından fotoğrafını gönderiyoruz. İnce dokuma olduğu için altına kaydırmaz gerekir. Fiyatı 14.000 TL, sigortalı kargo bizden. Odanın fotoğrafını yolla, ölçüsü uyar mı söyleyelim." Burada her cümle ayrı bir kaygıyı gideriyor; birini silersen o soru mesajla gelir.

## Satır araları ve emojiler

- Tarif, fiyat ve sipariş bilgisinin arasına birer boş satır koy.
- İlk satırı emojiyle ya da noktayla doldurma; görünen tek yer orası.
- Bedenleri ve gramajları cümle içinde saymak yerine alt alta yaz.
- Süslü yazı üreten sitelerin harflerini kullanma; ekran okuyucular okuyamayabilir, Türkçe harfler de bozulur.

## Etiketler de sınıra dahil

Beş etiket aşağı yukarı bir satır tutar ve 2.200 karakterin içinden düşer. Hepsini en alta topla. Altıncıyı sığdırmaya uğraşacağına [en isabetli beşini seç](/rehber/instagram-hashtag-secimi); aday bulmak için ürününü [hashtag üreticiye](/araclar/hashtag-uretici) birkaç kelimeyle anlatabilirsin.

## Uzun metni altı adımda kısalt

1. Selamı ve girişi sil.
2. Fotoğrafta zaten görüneni anlatan cümleyi çıkar.
3. "Muhteşem", "birbirinden güzel" gibi övgüleri at.
4. "Satışa sunulmuş bulunmaktadır" yerine "satışta" yaz.
5. Her gönderiye eklediğin adresi ve iade koşullarını profiline taşı.
6. Hâlâ uzunsa konuyu ikiye böl; bakım önerileri ayrı bir gönderi olsun.

## Öteki platformların sınırları

- X: 280 karakter.
- Threads: 500 karakter.
- LinkedIn: 3.000 karakter.

Kilim örneği Instagram'a rahat sığar, X'e sığmaz. [Aynı anda birkaç yerde paylaşırken](/rehber/instagram-tiktok-youtube-ayni-anda-paylasim) metni ortasından kesme, kısa olanı ayrıca yaz. Pelora'da [gönderi oluşturduğunda](/create) her kanalın taslağı kendi sınırına göre yazılır; sen uzatıp sınırı aşarsan paylaşmadan önce uyarı görürsün.`
