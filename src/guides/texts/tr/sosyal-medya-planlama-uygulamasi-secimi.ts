export { QUESTIONS } from '#guides/catalog/questions/sosyal-medya-planlama-uygulamasi-secimi.ts'

/**
 * The text is one template literal, so a backtick or a dollar sign followed by an opening brace in
 * the prose would end it or start an interpolation. Its numbers lean on each other. The second
 * paragraph promises eight criteria and five trials, which the numbered headings and list must
 * match. The price example is 200 TL x 3 accounts x 12 months = 7,200 TL. The trial with six
 * hashtags goes one past the five named under criterion 3. "Dördüncü denemede" points at the
 * closed-phone trial by position, and the checklist's "ilk iki satır" rule needs connection and
 * platforms to stay on top.
 */
export const SOURCE = `Planlama uygulamalarının tanıtım sayfaları birbirine benzer: hepsi zaman kazandırır, hepsi kolaydır. Fark, bir elinde koli varken öteki elinle gönderi hazırlamaya çalıştığında ya da bayram gönderin saatinde çıkmadığında belli olur.

Aşağıda sekiz ölçüt ve para ödemeden yapabileceğin beş deneme var. Bu rehberi Pelora'yı yapanlar yazdı; o yüzden sözümüze değil denemelere güven ve aynılarını Pelora'ya da uygula.

## Önce ihtiyacını üç satırda yaz

Uygulamalara bakmadan önce bir kağıda şunları yaz. Bir evcil hayvan dükkanı için cevaplar şöyle olabilir:

- Nerede paylaşıyorum? Instagram ve Facebook, ayda bir TikTok.
- Kim, hangi cihazdan? Ben ve yeğenim, ikimiz de telefondan.
- En çok nerede takılıyorum? Fotoğraf hazır ama metin yazamıyorum.

Yalnız Instagram'da, haftada bir paylaşıyor ve metnini rahat yazıyorsan önce Instagram'ın kendi planlama seçeneğini dene. Ayrı bir uygulamaya hiç ihtiyacın olmayabilir.

## 1. Resmi bağlantı

Bunu geçemeyen uygulamanın öteki özelliklerine bakma. Hesabını bağlarken platformun kendi giriş sayfasına yönlendirilmeli ve hangi izinleri verdiğini orada görmelisin.

Şunlardan birini görürsen vazgeç:

- Instagram şifreni kendi formuna yazmanı istiyor.
- İki adımlı doğrulamayı kapatmanı söylüyor.
- Takipçi, beğeni ya da otomatik takip vaat ediyor.

## 2. Senin kullandığın platformlar

Sayfadaki logoları sayma. Kağıdına yazdığın her platform için şunu sor: Gönderi kendiliğinden mi yayınlanıyor, yoksa saatinde telefonuma yalnız bir hatırlatma mı geliyor? Fotoğraf, video ve hikaye için cevap ayrı ayrı olabilir.

[Birkaç platformda aynı anda paylaşacaksan](/rehber/instagram-tiktok-youtube-ayni-anda-paylasim) her birinin metnini ayrı düzenleyebildiğine de bak. Tek metni her yere yollayan uygulamada ya X'in 280 karakterine göre yazarsın ya da cümlen yarıda kesilir.

## 3. Türkçe metin

Menülerin Türkçe olması, yazdığı açıklamanın Türkçe olduğu anlamına gelmez. Uygulamaya "kısır kedi maması, somonlu, 2 kilo" yaz ve çıkan metni sesli oku. "Minik dostunuz için eşsiz bir lezzet şöleni" çıktıysa her gönderiyi baştan yazacaksın demektir. Aradığın şuna benzer: "Kısırlaştırılmış kediler için somonlu mama geldi, iki kiloluk pakette."

- Ekler doğru mu, cümleler çeviri gibi mi duruyor?
- Senin vermediğin bir özellik, indirim ya da sağlık iddiası eklemiş mi?
- Instagram için beş etikette duruyor mu?
- Beğenmediğin kelimeyi baştan ürettirmeden düzeltebiliyor musun?

## 4. Onay adımı

Yanlış fiyatla çıkan bir gönderi, gün boyu kasada tartışma demektir. Uygulama yazdığı metni sana göstermeden yayınlamamalı; taslak, planlı ve yayında olan gönderiler bir bakışta ayrılmalı.

Bir gönderi hazırla ve son düğmeye basmadan uygulamayı kapat. Geri döndüğünde gönderi taslak olarak bekliyor olmalı; ne kaybolmuş ne de yayınlanmış.

## 5. Telefonda kullanım

Denemeyi evdeki bilgisayarda değil, dükkanda her gün kullandığın telefonla ve mobil internetle yap. Fotoğraf seçmekten planı kaydetmeye kadar her adım orada bitmeli.

- Klavye açıkken yazdığın satırı görebiliyor musun?
- Araya bir telefon görüşmesi girince metnin duruyor mu?
- Gönderinin gününü tek elle değiştirebiliyor musun?

## 6. Görsel hazırlama ve önizleme

Uygulama fotoğrafı Instagram'ın dikey, kare, yatay ve hikaye biçimlerine kendisi getirebilmeli, kesilecek yeri de önceden göstermeli. Her fotoğraf için ikinci bir uygulama açacaksan kazandığın zamanı orada harcarsın.

Butik ya da takı gibi profilin vitrin sayıldığı bir işin varsa planlı gönderilerin [profil ızgarasında nasıl duracağını](/rehber/instagram-profil-izgara-duzeni) gösteren bir önizleme ara.

## 7. Takvim ve hata haberi

Hangi uygulamayı seçersen seç, bir gün bir gönderin takılacak: iznin süresi dolar, platform cevap vermez. Önemli olan bunu senin nasıl öğrendiğindir. Şu soruların cevabını öğren:

- Gönderi çıkmayınca bana haber geliyor mu?
- Sebebi anlayacağım bir cümleyle yazıyor mu?
- Yeniden denediğimde yalnız eksik kalan platforma mı gidiyor?
- Takvim Türkiye saatini mi kullanıyor?

Soruları desteğe Türkçe yaz ve cevabın kaç saatte geldiğini not et. Henüz müşterisi değilken sana üç günde dönen firma, indirim sabahı gönderin takıldığında daha hızlı olmayacaktır.

## 8. Fiyat ve ayrılma kolaylığı

Aylık fiyatı değil, kendi kullanımının yıllık toplamını hesapla. Diyelim ilanda ayda 200 TL yazıyor ama bu, hesap başına: Instagram, Facebook ve TikTok ile yılda 7.200 TL eder. Yeğenin için ayrıca ücret istenip istenmediğini de sor. Fiyat dövizleyse bugünkü kurla çarp, vergisini ekle.

Kart bilgisi vermeden önce iptal düğmesinin, verilerini indirme seçeneğinin ve hesap silmenin yerini bul. Deneme süresi kendiliğinden ücretliye dönüyorsa bitiminden iki gün önceye hatırlatıcı kur.

## Karar vermeden beş deneme

En fazla iki aday seç ve ikisinde de aynı ürünü kullan. Hepsi bir öğleden sonraya sığar.

1. Süre denemesi: Galerideki fotoğraftan planlanmış gönderiye kaç dakikada vardığını ölç.
2. Zor fotoğraf denemesi: Uzun bir tırmalama direği gibi çerçeveye sığmayan bir ürün yükle, kesilip kesilmediğine bak.
3. Sınır denemesi: Instagram metnine altı etiket yaz; uygulama seni yayından önce uyarıyor mu?
4. Kapalı telefon denemesi: Yarım saat sonraya gönderi planla, telefonu kapat, başka bir cihazdan profiline bak.
5. Vazgeçme denemesi: Bir gönderiyi planla, saatini değiştir, sonra iptal et ve gerçekten çıkmadığını gör.

Her denemenin sonucunu o anda, tek satırla yaz: "Birinci uygulama: dokuz dakika, direğin tepesi kesildi, uyarı verdi." Akşama iki uygulamanın ekranları aklında birbirine karışır. Dördüncü denemede gönderi gerçekten yayınlanacağı için "deneme" yazan bir görsel değil, zaten paylaşacağın bir ürünü kullan.

## Ekiple çalışıyorsan

Yeğenin ya da tezgahtarın da gönderi hazırlayacaksa tek şifreyi paylaşmak yerine şunları ara:

- Herkes kendi hesabıyla giriyor.
- Çalışanın hazırladığı gönderi senin onayını bekleyebiliyor.
- Düzeltme notu gönderinin yanına yazılıyor, sohbet grubunda kaybolmuyor.
- Ayrılan kişinin erişimi tek hareketle kapanıyor.

Denemek için onu davet et ve bilerek yanlış fiyatlı bir taslak hazırlat. Yanlışı yayından önce yakalayıp geri gönderebiliyorsan düzen çalışıyor.

## Ajansla çalışıyorsan

Hesaplarını bir ajans yönetecekse Instagram hesabının ve uygulama üyeliğinin senin e-posta adresine kayıtlı olmasını şart koş. Ajans davetle girsin; sözleşme bitince fotoğrafların ve takvimin sende kalsın.

Ajans sensen ölçütlerine iki soru ekle: Müşterilerin hesapları birbirinden kesin olarak ayrılıyor mu, her müşteri yalnız kendi gönderilerini mi görüyor? Tek dükkan için yapılmış bir uygulamayı on dükkana uydurmaya çalışma.

## Kısa kontrol listesi

Her aday için evet ya da hayır yaz. İlk iki satırdan biri hayırsa gerisini sayma.

- Şifremi istemeden bağlanıyor.
- Kullandığım platformlara kendisi yayınlıyor.
- Metni az düzeltmeyle kullanabiliyorum.
- Ben onaylamadan paylaşmıyor.
- Bütün iş telefonda bitiyor.
- Ürünü kesmeden çerçeveye yerleştiriyor.
- Çıkmayan gönderiyi haber veriyor.
- Yıllık maliyetini ve nasıl ayrılacağımı biliyorum.

## Pelora neyi yapar, neyi yapmaz?

Pelora ürün fotoğrafından her platform için ayrı metin yazar, uygun çerçeveyi önerir ve sen onaylayınca paylaşır ya da planlar. Tarayıcıda çalışır; Android uygulamasının durumunu [indirme sayfasında](/indir) görürsün. Şu sınırlarını bilerek dene:

- Kaydırmalı gönderi hazırlamaz; Instagram'a tek fotoğraf ya da tek video gider.
- Her platforma ayrı görsel üretmez; hikaye dışında, seçtiğin çerçeve hepsine gider.
- TikTok ve YouTube'a yalnız video gönderir, planlanan video oralarda gizli yayınlanır.

Paylaşımlarının çoğu çok fotoğraflı seriyse başka bir araç sana daha uygun olabilir.

## Kararını bir ay sonra doğrula

Denemelerden önde çıkanı aylık planla kullan, yıllık ödemeyi ertele. Ay bitince iki sayıya bak: kaç gönderi paylaştın, bir gönderi kaç dakikanı aldı? İlki artmadı, ikincisi azalmadıysa kağıdına yazdığın derdi o uygulama çözmemiş demektir.`
