export { QUESTIONS } from '#guides/catalog/questions/instagram-en-iyi-paylasim-saatleri.ts'

/**
 * The trial is a crossover, and its schedule only works as a whole. Week one puts Monday and
 * Friday at 13:00 and Wednesday at 20:00; week two swaps them, so each hour gets three posts and
 * each of the three weekdays sees both hours. That is why results are compared Monday with Monday
 * and never across days, and why six posts are needed: two hours times three days. Dropping a day
 * or skipping the swap would mix the effect of the weekday with that of the hour. The 13:00 and
 * 20:00 pair comes from the "Mağaza ve butik" starting hours, so the two should change together.
 */
export const SOURCE = `Simitçinin müşterisi sabah yedide, abiye satan butiğin müşterisi gece onda telefona bakar. Bu yüzden internette bulduğun "en iyi saat" tablosu başkasının dükkanını anlatır. Senin saatin, müşterinin senin ürününü düşündüğü saattir.

O saati bulmak için iki hafta ve bir defter sayfası yeter. Önce istatistiklerinden iki aday çıkaracak, sonra ikisini yarıştıracak, sonunda da kazananı takvimine yazacaksın.

## Önce müşterinin gününü düşün

Son yirmi sipariş mesajını aç ve geldikleri saatleri alt alta yaz. Çoğu öğle arasında mı toplanıyor, çocuklar uyuduktan sonra mı? En kalabalık aralığın başladığı saat ilk adayındır.

Çabuk tüketilen bir şey satıyorsan karar anından geriye say. Akşam yemeği için mantı satan dükkanın gönderisi, "Akşama ne pişirsem?" sorusu sorulurken görünmeli; sofra kalktıktan sonra değil.

## İstatistiklerinde nereye bakacaksın?

1. Hesabın kişiselse önce [işletme hesabına çevir](/rehber/instagram-isletme-hesabi-acma); bu sayılar yalnız profesyonel hesaplarda görünür.
2. Profilinden profesyonel panoyu aç ve takipçilerinle ilgili bölümü bul.
3. Takipçilerinin en aktif olduğu zamanları gösteren grafiği ara.
4. Bir hafta içi gününe, bir de cumartesiye bak; en yüksek çubukların saatini not et.
5. Mesajlardan bulduğun saatten farklı olan en yüksek saati ikinci aday yap.

Grafik takipçilerinin Instagram'da olduğu saati gösterir, alışverişe hazır olduğu saati değil. En yüksek çubuk gece yarısına yakınsa ve sen o saatte mesaja cevap veremiyorsan ondan önceki yüksek çubuğu al. Aynı bölümde şehirlere de bak: takipçilerinin çoğu başka ildeyse ve kargo yapmıyorsan grafikten çok kendi mesajlarına güven.

Takipçin azken Instagram bu grafiği göstermeyebilir. O zaman ikinci adayı aşağıdaki listeden seç.

## Türkiye için başlangıç saatleri

Pelora, hesabının kendi verisi birikene kadar şu saatleri önerir. Hepsi Türkiye saatidir; kural değil, denemeye başlayacağın yerdir.

- Yeme içme: 12:00, 18:00 ve 09:00.
- Mağaza ve butik: 20:00, 13:00 ve 18:00.
- El işi: 21:00, 19:00 ve 13:00.
- Öteki işler: 19:00, 12:00 ve 21:00.

## İki haftalık deneme

1. İki saat belirle; bir butik için 13:00 ve 20:00 diyelim.
2. Birbirine denk altı ürün gönderisi hazırla. Araya indirim ya da çekiliş katma.
3. İlk hafta pazartesi ve cuma 13:00'te, çarşamba 20:00'de paylaş.
4. İkinci hafta saatleri ters çevir; böylece her gün iki saati de görmüş olur.
5. Her gönderinin sayılarını yayından tam 48 saat sonra al.
6. Deneme bitene kadar bu gönderilere reklam verme.

Deneme için olağan iki hafta seç. Bayram, karne tatili ya da maaş günü haftalardan yalnız birine denk gelirse ölçtüğün şey saat olmaz. Bir gönderin derbi akşamına rastladıysa onu sayma, ertesi hafta aynı gün ve saatte tekrarla.

## Sonuçları nasıl okursun?

Her gönderi için deftere tek satır yaz: "Pazartesi 13:00, keten gömlek, 410 kişi gördü, 3 mesaj." Sonra pazartesiyi pazartesiyle, çarşambayı çarşambayla, cumayı cumayla karşılaştır. Aynı saat üç günde de öndeyse onu seç.

Bir saat daha çok kişiye ulaşıyor, öteki daha çok mesaj getiriyorsa mesaj getireni tut. Sonuç karışıksa senin hesabında saat pek fark etmiyor demektir; cevap vermeye en müsait olduğun saatte paylaş.

## Saatten daha önemli üç şey

- Düzen: Ayda bir paylaşıyorsan doğru saat de kurtarmaz. Üç gönderilik bir [haftalık takvim](/rehber/sosyal-medya-icerik-takvimi) kur.
- İlk satır: Gönderi görülüyor ama soran çıkmıyorsa [açıklamayı yeniden yaz](/rehber/urun-fotografi-aciklamasi-yazma), fiyatı ekle.
- Fotoğraf: Karanlık kare her saatte geçilir. Ürünü [pencere ışığında çek](/rehber/telefonla-urun-fotografi-cekme).

## Ne zaman yeniden bakmalı?

Müşterinin günü değişince denemeyi tekrarla: okullar açılınca, yaz tatili başlayınca ve Ramazan'da. Ramazan'da her zamanki akşam saatin iftara denk gelebilir. Pide ya da tatlı satıyorsan iftardan üç saat öncesini, bayramlık satıyorsan iki saat sonrasını dene.

Arada bir şey değişmediyse saatle oynama; yeni bir denemeye ancak art arda dört gönderi sönük kalırsa başla.

## Bulduğun saati Pelora'da kullan

[Takvim ekranındaki](/calendar) "En iyi paylaşım saatleri" kartı, bağlı Instagram hesabında en az altı gönderi varsa beğeni ve yorumlarına göre saat önerir. Kart kasanı görmez; önerisini defterindeki mesaj sayısıyla birlikte değerlendir.

Kazanan saat kepenk indirdiğin ana denk geliyorsa gönderiyi gündüzden hazırla ve [otomatik paylaşıma bırak](/rehber/instagram-otomatik-paylasim-nasil-yapilir). Sana yalnız eve varınca mesajlara bakmak kalır.`
