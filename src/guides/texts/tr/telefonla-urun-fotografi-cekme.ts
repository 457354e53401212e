export { QUESTIONS } from '#guides/catalog/questions/telefonla-urun-fotografi-cekme.ts'

/**
 * Order and sums matter when editing this text. Two white cards are bought; the light section uses
 * one as reflector, so "öteki karton" in the next section means the backdrop only while that order
 * holds. The timed shoot adds up to the promised ten minutes: 2 + 1 + 4 + 1 + 2. Three angles with
 * two frames each give six, the in-hand shot makes seven, and three are kept. The advice to leave
 * room above and below follows from the ratios: an upright 3000 x 4000 frame cut to 4:5 becomes
 * 3000 x 3750, losing 250 pixels of height and no width.
 */
export const SOURCE = `İyi bir ürün fotoğrafı için stüdyo gerekmez. Bir pencere, düz bir zemin ve on dakika yeter. Tezgahta pırıl pırıl duran fincan fotoğrafta sarı ve yorgun çıkıyorsa suç çoğu zaman telefonda değil, tavandaki lambadadır.

Aşağıda dükkanın bir köşesinde kurup kaldırabileceğin bir düzen var. Işığı, zemini, kamera ayarını ve açıyı sırayla ele alacak, sonunda hepsini saat tutarak bir seramik fincanda deneyeceksin.

## Çekimden önce hazırla

- Mercek: Gözlük beziyle sil. Unlu ya da kremli parmak izi fotoğrafı sisli gösterir.
- Ürün: Tozunu al, fiyat etiketini sök, kumaşsa ütüle.
- Fon: Kırtasiyeden iki büyük beyaz karton al; biri zemin, biri yansıtıcı olacak.
- Destek: Telefonu yaslamak için dolu bir kavanoz ya da birkaç kitap bul.

## Işığı pencereden al

Masayı pencerenin yanına çek, tavan lambasını ve flaşı kapat. Işık ürüne yandan gelsin; ekmeğin kabuğu, kumaşın dokusu böyle ortaya çıkar. Pencereyi arkana alırsan kendi gölgen ürünün üstüne düşer.

Güneş doğrudan vuruyorsa tülü çek. Gölgede kalan yana beyaz kartonu dik tut ve o yan aydınlanana kadar yaklaştır. Kışın hava erken karardığı için çekimi öğleden önce bitir.

Işığın uygun olup olmadığını elinle sına: avucunu masanın bir karış üstünde tut. Parmaklarının gölgesi tek tek sayılıyorsa ışık serttir, bir kat tül daha çek. Gölge yumuşak bir leke gibi duruyorsa çekebilirsin. Bulutlu gün bu yüzden iyi çekim günüdür.

## Zemini sade tut

Öteki kartonun bir ucunu duvara bantla, katlamadan masaya doğru sarkıt. Arkada köşe çizgisi kalmaz, göz yalnız ürüne gider. Fincanı kıvrımın bir karış önüne koy. Yiyecekte düz bir ahşap tahta, gümüşte koyu ve mat bir kumaş dene; desenli masa örtüsünü kaldır.

İşin bitince kartonu rulo yap; kat izi her fotoğrafta çizgi olarak çıkar.

## Telefonda beş ayar

- Arka kamerayı kullan; ön kamera daha az ayrıntı verir.
- Izgara çizgilerini aç, masanın kenarını çizgiye hizala.
- Filtreyi ve güzelleştirmeyi kapat.
- Ekranda ürüne dokun; beliren parlaklık ayarını beyaz yerlerde doku görünene kadar kıs.
- Oranı 4:3'te bırak; kırpmayı sonra yaparsın.

iPhone'la çektiğin dosya bilgisayarda açılmazsa [HEIC rehberindeki](/rehber/heic-fotografi-instagrama-yukleme) kamera ayarını da değiştir.

## Ürüne göre açı seç

- Tam karşıdan: Şişe, kavanoz, çanta gibi ayakta duranlar. Telefonu ürünün ortası hizasına indir.
- Çaprazdan, hafif yukarıdan: Fincan, kase, hediye kutusu gibi içi de görünmesi gerekenler.
- Tepeden: Lahmacun, eşarp, defter gibi yassı olanlar. Telefonu masaya paralel tut.
- Yakından: Sırın çatlağı, oyanın iğnesi gibi emeği gösteren tek ayrıntı.

Telefonu dik tut ve ürünün çevresinde pay bırak; fotoğraf [4:5 gönderi çerçevesine](/rehber/instagram-gonderi-boyutlari) girerken üstten ve alttan biraz kırpılacak.

## Net çıkmıyorsa

Önce bir karış geri çekil; telefon çok yakına odaklanamaz. Sonra dirseklerini masaya daya ya da telefonu kavanoza yaslayıp zamanlayıcıyı üç saniyeye kur. Parmakla yakınlaştırmak yerine normal çekip sonradan biraz kırp.

Ürünü kaldırmadan fotoğrafı büyüt ve etiketteki en küçük yazıya bak. Okunmuyorsa bir kare daha çek; düzenleme bulanıklığı gidermez.

## Üç dokunuşla düzenle

1. Kırpma aracında eğriliği düzelt ve kenardan giren bandı, kabloyu dışarıda bırak.
2. Parlaklığı, karton kirli gri görünmeyene kadar artır.
3. Karton sarıya çalıyorsa sıcaklığı biraz düşür. Doygunluğa dokunma; müşteri gördüğü rengi bekler.

## Sık yapılan hatalar

- Camda ya da çelikte yansıman görünüyor: Tam karşıdan değil, biraz yandan çek.
- Fincan yukarı doğru şişkin duruyor: Fazla yakınsın; uzaklaş ve telefonu eğme.
- Süs üründen çok yer tutuyor: Bir kaşık ya da bir lokum bırak, gerisini kaldır.
- Siyah ürün leke gibi çıkıyor: Gri zemine geç, yansıtıcı kartonu yaklaştır.
- Yemek sönük görünüyor: Düzeni boş tabakla kur, yemeği en son getir.
- Kulp bulanık, gövde net: Portre modunu kapat.

## On dakikalık çekim

1. İlk iki dakikada kartonu bantla, lambayı söndür.
2. Üçüncü dakikada fincanı yerleştir, bir deneme karesiyle gölgeye bak.
3. Sonraki dört dakikada karşıdan, çaprazdan ve yakından ikişer kare çek.
4. Sekizinci dakikada fincanı birinin eline ver, büyüklüğünü gösteren kareyi al.
5. Kalan iki dakikada en net üçünü seç, ötekileri sil.

Masanın yerini bantla işaretlersen haftaya aynı ışığı aramadan bulursun. İnternet mağazası için çekiyorsan [ürün sayfasının istediği kareleri](/rehber/e-ticaret-urun-gorseli-ipuclari) de düzen kuruluyken tamamla.

## Fotoğrafı Pelora'da gönderiye çevir

Seçtiğin kareyi [Paylaş ekranına](/create) yükle. Pelora fotoğrafa uyan Instagram biçimini önerir; ışığına, netliğine ve kadrajına da puan verir. Işık puanı düşükse kartonu sökmeden masayı pencereye yaklaştır ve bir daha çek.`
