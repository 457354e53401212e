export { QUESTIONS } from '#guides/catalog/questions/instagram-gonderi-boyutlari.ts'

/**
 * Crop figures under "Profil ızgarası" follow from fitting each format's full height into a 3:4
 * box, where visible width is height times 0.75. Portrait: 1350 gives 1012.5, so 1080 loses 67.5,
 * about 34 per side. Square: 1080 gives 810, losing 135 per side. Landscape: 566 gives 424.5, the
 * "425 piksel" left in the middle. The eight-slice tip uses the same result, since 1080 / 8 = 135,
 * making the first and last slices exactly the part cut from a square. A change to any size or to
 * the grid ratio means recomputing all of these, including the slice count.
 */
export const SOURCE = `Elbisenin eteği, pastanın mumu, vazonun ağzı: yüklerken kesilen yer nedense hep ürünün en güzel yeri olur. Çünkü telefonunun çektiği fotoğraf ile Instagram'ın gösterdiği çerçeve aynı biçimde değildir.

Bu rehberde dört biçimin ölçüsünü, hangi ürüne hangisinin yakıştığını ve profil sayfasının fotoğrafı bir kez daha nereden kırptığını bulacaksın. Sığmayan fotoğrafı kesmeden yerleştirmenin adımları da aşağıda.

## Kısa cevap

Kararsızsan dikey gönderiyi seç: 1080 x 1350 piksel, 4:5. Ürünü ortaya al, dört yanında bir parmak boşluk bırak ve JPEG olarak yükle. Bu ölçü akışta kareden daha çok yer kaplar, profilinde de neredeyse tam görünür.

## Hangi ürüne hangi biçim?

### Dikey: 1080 x 1350, 4:5

Boyu eninden uzun her şey için: elbise, şişe, buket, katlı pasta. Telefonu dik tutarak çektiğin fotoğraf bundan biraz daha uzundur; üstten ve alttan ince birer şerit gideceği için askıyı ve etek ucunu kenara dayama.

### Kare: 1080 x 1080, 1:1

Tepeden çekilen yuvarlak şeyler için: baklava tepsisi, çini tabak, kahvaltı sinisi. Aynı fotoğrafı internet mağazanda da kullanacaksan kareyle başla.

### Yatay: 1080 x 566, 1.91:1

Kanepe, vitrin ya da uzun bir davet masası için. Akışta en az yeri bu kaplar; yüzük gibi küçük bir ürünü yatay paylaşma.

### Hikaye: 1080 x 1920, 9:16

Ekranı boydan boya doldurur ve akışta değil hikayelerde görünür. Üstüne yazı koyacaksan önce [hikayenin güvenli alanına](/rehber/instagram-hikaye-boyutu) bak.

## Profil ızgarası 3:4 gösterir

Profiline giren kişi gönderilerini 3:4 oranında, dikey kutularda görür. Gönderinin kendisi değişmez ama küçük resmi iki yanından kırpılır:

- Dikey gönderi: Her yandan yaklaşık 34 piksel gider; fark edilmez.
- Kare: Her yandan 135 piksel gider; köşedeki logo ya da fiyat yarım kalır.
- Yatay gönderi: Yalnız ortadaki 425 piksel kadarı görünür; kanepenin kolları dışarıda kalır.

Kare bir duyuru hazırlıyorsan görseli gözünle sekiz dikey dilime böl, ilk ve son dilime yazı koyma.

## Ürünü kesmeden boyutlandır

1. Fotoğrafın kırpılmamış aslını seç.
2. Ürünün biçimine en yakın çerçeveyi dene.
3. Fotoğrafı kaydırarak ürünü ortaya getir.
4. Dört ucu kontrol et: sap, kapak, topuk ya da saçak dışarıda kalmasın.
5. Sığmıyorsa fotoğrafı küçült, boş kalan yanları zeminle doldur.
6. Sonucu yeni bir dosya olarak kaydet; aslı hikaye için yine lazım olacak.

Bunları elle yapmak istemezsen Pelora'nın [ücretsiz boyut dönüştürücüsünü](/araclar/instagram-boyut-donusturucu) aç. "Fotoğraf seç veya sürükle" alanına dosyayı ver, önerilen biçime bak, "JPEG indir" düğmesine bas. Oran çok farklıysa ürün kesilmez, kenarlara bulanık bir zemin eklenir.

Bir dahaki çekimde işini kolaylaştır: ürünü ekrana tam sığdırdıktan sonra yarım adım geri çekil. Kenarda bıraktığın boşluğu sonradan kırpabilirsin, fotoğrafa hiç girmemiş bir topuğu ise geri getiremezsin. Boydan elbise çekerken telefonu bel hizasında tut.

## Fotoğraf neden bulanık çıkıyor?

- Eni 1080 pikselden az: Instagram fotoğrafı büyütür, örgünün ilmekleri birbirine karışır. Kameranın çektiği dosyayı kullan.
- Loş yerde çekilmiş: Karanlık fotoğraftaki kumlanma yüklenince lekeye döner. Ürünü kapının önüne çıkarıp yeniden çek.
- Üst üste kaydedilmiş: Üç uygulamadan geçen JPEG her birinde biraz bozulur. Düzenlemeyi tek yerde bitir.
- Yanlış yolla çevrilmiş: Açılmayan iPhone fotoğrafının ekran görüntüsünü alma, [HEIC dosyasını JPEG'e çevir](/rehber/heic-fotografi-instagrama-yukleme).

## Kaydırmalı gönderide boyut

Bir çantanın önünü, içini ve omuzda duruşunu tek gönderide göstereceksen üçünü de 4:5 hazırla. Araya giren yatay bir fotoğraf, ötekilere uydurulurken kesilebilir. Profilde ilk fotoğraf görüneceği için çantanın tamamını başa koy.

Pelora'daki gönderiler tek fotoğraflıdır. Seri için kareleri dönüştürücüden tek tek indir ve Instagram uygulamasında birlikte seç.

## Aynı fotoğraf başka yere de gidecekse

Facebook ve LinkedIn dikey fotoğrafını olduğu gibi alır. İşin içine X de giriyorsa kareyi seç; kare, dördünde de kullanılabilen tek biçimdir. Video ve kapak ölçüleri için [sosyal medya görsel ölçüleri](/rehber/sosyal-medya-gorsel-olculeri) listesini aç.

## Paylaşmadan önce beş kontrol

- Ürünün tamamı çerçevenin içinde mi?
- Yazı ve logo, ızgarada kırpılacak yanlardan uzak mı?
- Telefonu kol boyu uzakta tutunca fiyat okunuyor mu?
- Fotoğrafı iki parmakla büyütünce dikiş ya da doku seçiliyor mu?
- Masanın kenarı ya da raf çizgisi düz duruyor mu?`
