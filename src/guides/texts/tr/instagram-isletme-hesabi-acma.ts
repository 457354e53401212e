export { QUESTIONS } from '#guides/catalog/questions/instagram-isletme-hesabi-acma.ts'

/**
 * One hair salon carries the example through, so its details have to agree between the profile,
 * biography, saved reply and poster passages. The order matters to the reader: family photos and
 * pending follow requests come before the switch, because going public accepts those requests, and
 * the Pelora connection comes last because it needs the finished account. Links are root-relative,
 * and the automatic-sharing guide links back here for the account switch, so renaming either slug
 * means editing both texts. The three starter posts match the three-a-week calendar suggested
 * beside them. Blank lines separate the lists from the paragraphs and are part of the string.
 */
export const SOURCE = `Dükkanının sayfasını kişisel hesap olarak kullanıyorsan müşteri seni aramak için numaranı mesajla sormak zorunda kalır, sen de gönderini kaç kişinin gördüğünü bilemezsin. İşletme hesabına geçmek ücretsizdir ve birkaç dakika sürer.

Bu rehberde bir kuaför salonunun hesabını baştan sona kuruyoruz: hesap türünü seçmek, geçişi yapmak, profili doldurmak ve hesabı çaldırmamak. Takipçilerin de eski gönderilerin de yerinde kalacak.

## İşletme hesabı ne kazandırır?

- İletişim bilgileri: Müşteri profilinden seni arayabilir, adresini görebilir.
- İstatistikler: Hangi saç modelinin kaç kişiye ulaştığını, kaç kez kaydedildiğini okursun.
- Planlama: Gönderilerin, sen fön çekerken kendiliğinden yayınlanabilir.
- Reklam: İstersen bir gönderiyi kendi ilçendeki insanlara gösterebilirsin.

Karşılığında hesabın herkese açık olur. Geçmeden önce aile fotoğraflarını arşivle ve bekleyen takip isteklerini gözden geçir; hesap herkese açılınca hepsi kabul edilir.

## İşletme mi, içerik üreticisi mi?

İkisi de profesyonel hesaptır. Bir adresin, çalışma saatin ve fiyat listen varsa işletmeyi seç. İçerik üreticisi hesabı, kendi adıyla tanınan ve markalarla çalışan kişiler içindir. Salon işletme olur; aynı kuaförün eğitim videoları paylaştığı kişisel sayfası içerik üreticisi olabilir.

## Adım adım geçiş

1. Instagram'da dükkanın hesabına gir. Hesabın yoksa dükkanın e-posta adresiyle yeni bir tane aç.
2. Profilinden ayarları aç ve arama kutusuna "hesap türü" yaz; menünün yeri sürüme göre değişir.
3. Profesyonel hesaba geçme seçeneğine dokun.
4. İşini en dar anlatan kategoriyi seç: güzellik yerine kuaför salonu.
5. Hesap türü sorulunca işletmeyi işaretle.
6. Herkesin görmesinde sakınca olmayan telefonu, e-postayı ve adresi gir.
7. Facebook Sayfası bağlama adımı çıkarsa ve Sayfan yoksa şimdilik atla.
8. Profiline dön, profesyonel panonun geldiğini gör.

## Profili müşteri gözüyle doldur

- Kullanıcı adı: Telefonda harf harf kodlamadan söyleyebileceğin bir ad seç.
- Ad alanı: İşini ve ilçeni ekle, çünkü aramada bu alan da okunur: "Nar Kuaför, Karşıyaka".
- Fotoğraf: Tabelandaki logoyu kullan; müşteri sokakta gördüğünü burada tanısın.
- Bağlantı: Randevu ya da sipariş aldığın tek adresi koy.

Biyografiye slogan değil bilgi yaz: "Kesim, boya, gelin saçı. Bostanlı iskelesine beş dakika. Salı kapalı, öteki günler 09:00-19:00. Randevu için mesaj yaz." Sonra bir arkadaşının telefonundan arama düğmesine bas ve dükkanın telefonunun çaldığını duy.

En sık gelen mesaj için de hazır bir cevap yaz ve mesaj ayarlarındaki kayıtlı yanıtlara ekle: "Merhaba, kesim ve fön 600 TL. Boya için saçının gün ışığında bir fotoğrafını gönderirsen fiyat verebiliriz. Hangi gün gelmek istersin?" Elin boyalıyken iki dokunuşla gönderirsin.

## İlk haftanın işleri

- İstatistik ekranını bul ve bugünkü takipçi sayını not et; birkaç hafta sonra [paylaşım saatini](/rehber/instagram-en-iyi-paylasim-saatleri) buradan çıkaracaksın.
- Haftada üç gönderilik küçük bir [içerik takvimi](/rehber/sosyal-medya-icerik-takvimi) yaz.
- Cumartesi yoğunluğuna denk gelen gönderiyi [otomatik paylaşıma](/rehber/instagram-otomatik-paylasim-nasil-yapilir) bırak.
- Profil boş görünmesin diye [hazır fikirlerden](/rehber/kucuk-isletme-instagram-gonderi-fikirleri) üçünü paylaş: salon, ekip ve en çok istenen hizmet.

## Hesabını güvene al

1. Başka hiçbir yerde kullanmadığın uzun bir şifre belirle.
2. Güvenlik ayarlarından iki adımlı doğrulamayı aç.
3. Verilen yedek kodları kağıda yaz, ruhsatın durduğu dosyaya koy.
4. Hesaptaki e-posta ve telefonun eski bir çalışana değil sana ait olduğunu kontrol et.
5. Açık oturumlar listesine bak, tanımadığın cihazlardan çıkış yap.
6. İşten ayrılan biri şifreyi biliyorsa aynı gün değiştir.

"Telif ihlali yaptınız, hesabınız kapanacak" ya da "Mavi tik kazandınız" diyen mesajdaki bağlantıya dokunma. Gerçek bir uyarı olup olmadığını Instagram'ın ayarlarındaki hesap durumu bölümünden öğren.

## Geçişte takılırsan

- Geçiş seçeneği yok: Hesabın zaten profesyonel olabilir. Aynı yerde hesap türünü değiştirme seçeneğini ara.
- İstatistikler boş: Eski gönderilerin sayıları görünmeyebilir. Yeni bir gönderi paylaş, ertesi gün bak.
- Aradığın şarkı çıkmıyor: İşletme hesaplarında müzik arşivi daha dardır. Ticari kullanıma açık bir parça seç.
- Cep numaran herkese görünüyor: Profili düzenlerken iletişim seçeneklerinden dükkanın hattıyla değiştir.

## İlk takipçilerin koltukta oturuyor

Takipçi satın alma; o hesaplardan hiçbiri saç kestirmeye gelmez. Profilinin karekodunu yazdır, aynanın köşesine ve kasaya yapıştır. Altına takip etmek için bir sebep yaz: "Boşalan randevuları her sabah hikayede duyuruyoruz."

Saçı biten müşteriye "Bir fotoğrafını paylaşabilir miyim?" diye sor. Yüzünün görünmesini istemeyeni arkadan çek; evet diyeni gönderide etiketle ki onun arkadaşları da salonu görsün.

## Hesabı Pelora'ya bağla

Pelora'da "Bağlı hesaplar" ekranına gir ve Instagram için "Bağla" düğmesini kullan. Girişi Instagram'ın ekranında yaptığın için şifren Pelora'ya ulaşmaz. Kullanıcı adını listede görünce salonun bir fotoğrafıyla [ilk gönderini hazırla](/create).`
