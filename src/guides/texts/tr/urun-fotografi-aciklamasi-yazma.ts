export { QUESTIONS } from '#guides/catalog/questions/urun-fotografi-aciklamasi-yazma.ts'

/**
 * One towel runs through the whole text, so its facts change together: 420 TL with shipping recurs
 * in the four parts, the finished caption, the X version and the notes for the draft, and 90 by
 * 180 cm in two of these. The finished caption carries three hashtags, within the five the
 * platform list gives for Instagram. The four questions in the closing template follow the four
 * parts in order: product, detail, price and delivery, call. Screen, field and button names stand
 * in quotes as the reader should find them, so renaming one in the interface means editing it here
 * too.
 */
export const SOURCE = `Fotoğraf güzel çıktı ama altına yazacak söz bulamıyorsun; sonunda "Yeni ürünlerimiz geldi" deyip geçiyorsun. Oysa aynı ürünü tezgahta müşteriye iki dakikada, hiç takılmadan anlatıyorsun. İyi açıklama o konuşmanın yazıya geçmiş halidir.

Bu rehber açıklamayı dört parçaya ayırıyor ve bir peştamal üzerinde baştan sona yazıyor. Ardından başka mesleklerden zayıf ve iyi örnekleri, platforma göre kısaltmayı ve paylaşmadan önceki son okumayı bulacaksın.

## Yazmadan önce ürünü eline al

Fotoğraf rengi ve biçimi zaten gösteriyor. Yazının işi, fotoğrafın söyleyemediğini söylemek. Ürünü eline al ve şu soruların cevabını birer kelimeyle not et:

- Neyden yapılmış, kim yapmış?
- Ölçüsü, ağırlığı ya da porsiyonu ne?
- Dokununca, tadınca ya da giyince ilk ne fark ediliyor?
- Müşteri almadan önce en çok neyi soruyor?
- Kaç lira, ne zaman teslim ediliyor?

Ölçüyü, müşterinin gözünde canlanacak bir şeye çevir. Kupada "350 mililitre" sözünün yanına "üç çay bardağı alır", pastada "26 santim" sözünün yanına "on iki dilim çıkar" ekle. Bilmediğin bir özelliği ise tahminle yazma; etikete bak ya da toptancını ara.

## Açıklamanın dört parçası

### 1. İlk cümle

Akışta çoğu zaman yalnız bu görünür. Selamla harcama; ürünün adını ve onu almak için tek bir sebebi yaz: "Plaj çantasında bir tişört kadar yer tutan peştamal."

### 2. Somut ayrıntı

Notundan iki üç bilgi seç: "Buldan'da pamuktan dokundu. Eni 90, boyu 180 santim; yıkadıkça yumuşar."

### 3. Fiyat ve teslimat

Müşteri ne ödeyeceğini sormadan bilsin: "420 TL, kargo dahil. Saat 15:00'e kadar verilen sipariş aynı gün yola çıkar."

### 4. Tek çağrı

Ne yapacağını ve ne yazacağını söyle: "Mavi mi, hardal mı? Seçtiğin rengi mesajla yaz, ayıralım."

## Bir örneği baştan sona yazalım

1. Aklına ilk geleni yaz: "Harika peştamallarımız stoklarda, kaçırmayın!"
2. Övgüyü sil. Geriye yalnız "peştamal" kaldı; demek ki henüz bir şey anlatmadın.
3. Ürünün kullanılacağı anı düşün: temmuz, plaj, ağzına kadar dolu bir çanta. İlk cümleyi buradan çıkar.
4. En çok sorulan iki şeyi, kumaşı ve ölçüyü ekle.
5. Fiyatı ve kargoyu ayrı bir satıra yaz.
6. Sipariş yolunu ekle, metni sesli oku, dilinin takıldığı yeri böl.

Sonuç şöyle olur: "Havlu çantaya sığmıyorsa peştamal al. Buldan dokuması, pamuk, 90'a 180 santim. Denizden çıkıp astığında çabucak kurur. Kargo dahil 420 TL. İstediğin rengi mesajla yaz. #peştamal #buldanbezi #plajçantası"

## Basmakalıp sözlerin yerine ne yazılır?

Bir cümleyi komşu dükkan da aynen kullanabiliyorsa o cümle senin ürününü anlatmıyor. Her övgünün arkasındaki bilgiyi bul:

- "Kaliteli malzeme" yerine: "Dana derisi, elde çift dikiş."
- "Eşsiz lezzet" yerine: "Kırk kat yufka, sade yağ, Antep fıstığı."
- "Uygun fiyat" yerine: "Kilosu 260 TL."
- "Her bedene uygun" yerine: "36 ile 44 arası; fotoğraftaki 38 beden."
- "Stoklar tükeniyor" yerine, doğruysa: "Dört tane kaldı, yenisi bayramdan sonra."
- "Hızlı kargo" yerine: "Hafta içi ertesi gün kargoda."

## Fiyatı yazmalı mısın?

Yaz. "Fiyat için mesaj" dediğinde gününü aynı rakamı tekrar tekrar yazarak geçirirsin, sormaya çekinen müşteriyi de hiç tanımazsın. Fiyatların sık değişiyorsa yanına tarih koy: "Ekim fiyatı 850 TL."

Ölçüye göre çalışıyorsan fotoğraftaki işin fiyatını ver: "Bu kitaplık 120 santim eninde, 9.500 TL. Duvarının ölçüsünü gönder, seninkini hesaplayalım." Böylece okuyan kişi bütçesinin yetip yetmeyeceğini bilir.

## Hangi platformda ne kadar yer var?

- Instagram: 2.200 karakter ve beş etiket. Tek ürün için dört beş kısa satır yaz.
- Facebook: Pelora 5.000 karaktere kadar gönderir. Adresi ve çalışma saatini de ekle.
- X: 280 karakter. İlk cümleyi ve fiyatı tut.
- LinkedIn: 3.000 karakter. Toplu sipariş koşullarına yer aç.
- TikTok: 2.200 karakter, ama yazı videonun üstüne biner. Bir iki cümlede kal.
- YouTube: Başlık 100, açıklama 5.000 karakter. Ürünün adı başlıkta geçsin.

## Dükkanının sesini bul

Bir ürünü müşteriye anlatırken sesini kaydet, sonra dinle. Tezgahta "siz" diyorsan yazıda da "siz" de; "sen" diyorsan öyle kal. İlk satırda "kaçırma", sonuncuda "iletişime geçiniz" yazan metin iki ayrı kişinin elinden çıkmış gibi okunur.

İkisi de doğru olabilir. Mahalle fırını: "Tahinliler çıktı, soğumadan gel." Kuyumcu: "Alyansınızın içine tarihinizi ücretsiz işliyoruz." Kendi sesine uyan bir cümleyi sakla, yeni metinleri onunla karşılaştır.

## Zayıf ve iyi: üç örnek

### Manav

Zayıf: "Taptaze ürünlerimizle hizmetinizdeyiz." İyi: "Salçalık kırmızı biber bu sabah Karacabey'den geldi. On kiloluk çuval 450 TL. Akşama kadar yaz, yarın kapına bırakalım." İkincisi eylülde kışlık hazırlayan birinin üç sorusunu da cevaplıyor: nereden, kaça, ne zaman?

### Gümüşçü

Zayıf: "Şıklığınıza şıklık katın." İyi: "Mardin telkarisi küpe, 925 ayar gümüş. Teki üç gram, gün boyu kulağınızı çekmez. Hediye kutusuyla 1.100 TL." Küpenin şık olduğunu fotoğraf söylüyor; hafif olduğunu ancak sen söyleyebilirsin.

### Oto lastikçi

Zayıf: "Kışa hazır mısınız? Profesyonel ekibimizle bekliyoruz." İyi: "Kış lastiği değişimi, balans dahil dört teker 900 TL. Randevuyla gelirsen yarım saatte çıkarsın; yazlıklarını nisana kadar biz saklarız. Plakanı ve uygun saatini yaz." Hizmet satarken ölçünün yerini süre, malzemenin yerini fiyata nelerin dahil olduğu alır.

## Tek metni platformlara uyarla

1. Önce dört parçası tam olan Instagram metnini yaz.
2. Facebook için "mesaj yaz" çağrısının yanına tıklanacak sipariş bağlantısını koy.
3. X için ayrıntıları at: "Çantada yer tutmayan Buldan peştamalı, kargo dahil 420 TL."
4. LinkedIn için alıcıyı değiştir: "Butik otellere logolu peştamal dokuyoruz; en az sipariş elli adet."
5. Fiyatın ve ölçünün dört metinde de aynı olduğuna bak.

## Taslağı Pelora'ya yazdır

Boş sayfa gözünü korkutuyorsa "Paylaş" ekranında fotoğrafı seç, "Ürün Adı" alanını doldur ve notlarını "Detaylı konu" alanına olduğu gibi dök: "Buldan, pamuk, mavi ve hardal, 420 TL kargo dahil." Cümle kurman gerekmez. "Oluştur" düğmesi seçtiğin her kanal için bir taslak çıkarır.

Sesi sana benzemediyse gönderinin sayfasında "Yapay zekâ ile yeniden yaz" bölümünü aç, tonu "Samimi", uzunluğu "Kısa" seçip "Yeniden yaz" düğmesine bas. Fiyat, ölçü ve içindekiler fotoğraftan anlaşılmaz; bunları sen vermeli, taslakta da sen doğrulamalısın.

## Yorumlardaki soruyu metne taşı

İki ayrı kişi aynı şeyi sorduysa açıklamanda bir satır eksiktir. "Makinede yıkanır mı?" sorusuna yorumda cevap ver, sonra gönderiyi düzenleyip "Makinede, ılık suda yıkanır" satırını ekle.

Bu soruları ürün grubuna göre bir notta biriktir. Giyimde kalıp ve boy, yiyecekte alerjen ve saklama süresi, mobilyada kurulum ve kata teslim o notun ilk satırları olacak.

## Paylaşmadan önce son okuma

1. Yalnız ilk satırı oku: ne sattığın anlaşılıyor mu?
2. Fiyatı raftaki etiketle karşılaştır.
3. Fotoğrafta görünüp fiyata dahil olmayan bir şey varsa belirt.
4. Kanıtlayamayacağın "organik", "şifalı", "en ucuz" gibi sözleri çıkar.
5. Çağrıları say; birden fazlaysa en çabuk cevap verdiğin yolu bırak.

## Yanında taşıyacağın kalıp

Şu dört satırı telefonuna kaydet: "Ne, kimin için? Neyden, hangi ölçüde? Kaç lira, ne zaman teslim? Almak için ne yapmalı?" Bugün profilindeki en kısa açıklamayı aç ve bu soruları sırayla cevaplayarak yeniden yaz.`
