export { QUESTIONS } from '#guides/catalog/questions/kucuk-isletme-instagram-gonderi-fikirleri.ts'

/**
 * Supplies the Turkish guide of post ideas for small shops as one fixed string, with its QUESTIONS
 * re-exported from the catalog module of the same slug. It starts from questions heard at the
 * counter, offers ideas in four groups, then spreads those groups over a week and a month. The
 * later sections depend on the earlier grouping, so the groups work as a small vocabulary for the
 * rest of the text. Links in the closing sections lead on to related guides, the hashtag tool and
 * the app's create and calendar screens.
 */
export const SOURCE = `Sana sıradan gelen iş, müşterinin hiç görmediği şeydir: hamurun açılışı, kumaşın kesilişi, sabah inen koliler. Paylaşacak konu bulamıyorsan büyük olasılıkla konuya her gün baktığın içindir.

Aşağıdaki yirmi fikrin hepsi dükkandan çıkmadan, telefonla çekilir ve başka bir ürünle yeniden kullanılır. Çoğunun yanında, kendi işine çevirebileceğin bir ilk cümle var.

## Fikri tezgahta ara

Kasanın yanına bir kağıt koy ve üç gün boyunca müşterilerin sorduğu her soruyu yaz. "Bu çeker mi?", "Kaç kişilik?", "Buzlukta durur mu?" Yanına iki çizgi attığın her soru bir gönderidir; cevabını zaten ezbere biliyorsun.

Soruyu değiştirmeden ilk cümle yap, altına tezgahta verdiğin cevabı yaz: "Mantı buzlukta durur mu? Durur. Tepside dondur, sonra poşete al; pişirirken çözdürmeden kaynar suya at." Fotoğrafı da bellidir: tepsiye dizilmiş mantılar.

## Ürününü gösteren beş fikir

1. Yeni gelen: Koliyi açarken çek. "Kışlık yünler geldi, ilk açtığımız renk kiremit."
2. Haftanın en çok satanı: "Bu hafta en çok cevizli sucuk tarttık."
3. Tek ürün, üç kullanım: "Aynı şal işte, düğünde, pazarda."
4. Yakın çekim: "Bu oyanın bir karışı bir akşam sürüyor."
5. Bütçeye göre hediye: "Öğretmenler Günü için 300 TL altında üç seçenek."

## Güven veren beş fikir

1. Ustayı tanıt: "Hasan Usta yirmi iki yıldır bu ocağın başında."
2. Malın kaynağı: "Peyniri her salı Ezine'deki aynı mandıradan alıyoruz."
3. Paketleme: "Cam kavanoz kargoda nasıl kırılmıyor, göstereyim."
4. Önce ve sonra: Aynı açıdan iki kare al. "Bu bot çöpe gidecekti."
5. Müşterinin sözü: Paylaşma izni aldığın bir mesajı, gönderenin adını ve numarasını kapatarak ürünün yanında göster.

## Bilgi veren beş fikir

1. Bakım: "Döküm tavayı yıkadıktan sonra ocakta kurut."
2. Ölçü alma: "Perde siparişinden önce pencereyi değil kornişi ölç."
3. İki ürünün farkı: "Sızma mı, riviera mı? Biri salataya, biri tavaya."
4. Miktar hesabı: "On kişilik bayram sofrasına kaç kilo baklava gerekir?"
5. Saklama: "Kahveyi buzdolabına koyma, kapalı kavanozda tut."

## Gülümseten beş fikir

1. Dükkanın kedisi: "Müdür bey bugün de kasada uyudu."
2. Tatlı bir tartışma: "Menemen soğanlı mı olur? Mutfak ikiye bölündü."
3. Tahmin oyunu: "Bu kavanozda kaç düğme var? Cevap cuma günü."
4. Tutmayan deneme: "Fırından yamuk çıkan kupa artık bizim kalemlik."
5. Eski fotoğraf: "Dükkanın ilk günü. Tabelayı babam boyamıştı."

## Fikirleri haftaya yay

- Haftanın başında, dükkan sakinken bilgi veren bir fikir paylaş.
- Ortasında güven veren ya da gülümseten bir fikir seç.
- En yoğun gününden önce ürünü fiyatıyla göster.

Bu üç günü [içerik takvimine](/rehber/sosyal-medya-icerik-takvimi) bir kez yazarsan her hafta yalnız listeden numara seçersin.

## Bir aylık döngü kur

Her aya bir ana ürün ver ve dört grubu onun çevresinde döndür. Aktar kasımda ıhlamuru seçer: ilk hafta yeni mahsulü gösterir, ikinci hafta kimden aldığını anlatır, üçüncü hafta nasıl demleneceğini yazar, son hafta "Limonlu mu, ballı mı?" diye sorar. Aralıkta aynı sırayı salep için kullanır.

Ayın ürününü seçerken geçen yılın defterine bak ve satışın başladığı haftadan biraz önce davran. Turşuluk kavanozu ağustos sonunda, yün çorabı ekimde, piknik sepetini nisanda anlatmaya başla.

## On dakikada fikirden gönderiye

1. Tek fikir ve tek ürün seç; ikinci fikri haftaya bırak.
2. Ürünü pencerenin yanına götür, [telefonla üç kare çek](/rehber/telefonla-urun-fotografi-cekme).
3. Listedeki ilk cümleyi kendine uyarla, altına [ayrıntıyı ve fiyatı ekle](/rehber/urun-fotografi-aciklamasi-yazma).
4. Konuya uyan [en fazla beş etiket](/rehber/instagram-hashtag-secimi) seç.
5. Aklına etiket gelmezse ürünü [hashtag üreticiye](/araclar/hashtag-uretici) yaz, "Etiket öner" düğmesine bas ve gönderiyi tamamla.

## Bunları paylaşma

- İnternetten bulunmuş kutlama kartı: Bayramı kendi tezgahının fotoğrafıyla ve çalışma saatlerinle kutla.
- İzinsiz müşteri fotoğrafı: Önce sor. Çocuk varsa yüzünü hiç gösterme.
- Adresi okunan kargo yığını: Çekmeden önce paketleri ters çevir.
- Komşu dükkana laf: Onun eksiğini değil, kendi yaptığını anlat.

## Üç fikri bugün Pelora'da sıraya koy

Üç ayrı gruptan birer fikir seç. Her biri için [yeni bir gönderi aç](/create) ve fikri "Detaylı konu" alanına kendi sözlerinle yaz: "Ihlamur kaynatılmaz, demlenir; bunu anlat." Taslakları okuyup planladıktan sonra [takvimde](/calendar) üçünün ayrı günlere düştüğünü kontrol et.`
