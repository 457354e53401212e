/*
 * Holds a short description for each guide, Turkish and English, in one flat record looked up by
 * slug. An English text stands right after its Turkish partner where there is one, but that order
 * only helps the person who edits: a lookup goes by key. The two are written separately rather
 * than translated word for word, so a fact that changes, such as the 1080 x 1920 story size or the
 * limit of 2,200 characters, has to be changed in both, and in the calls of `guide-actions.ts`
 * that repeat it.
 */
import type { EnglishGuideSlug, GuideSlug } from './slugs.ts'

/**
 * `Record` over both slug types makes the table complete: a new slug without a description does
 * not compile, nor does a key that is no slug. One record can serve both languages because a slug
 * belongs to one guide in one language. The tests in `catalog.test.ts` want 145 to 160 characters
 * for a Turkish guide description and 155 to 160 for an English one, so even a small edit can
 * break them. A guide without an English version, such as `instagram-gonderi-planlama`, has just
 * the one entry.
 */
export const GUIDE_DESCRIPTIONS: Record<GuideSlug | EnglishGuideSlug, string> = {
  'instagram-tiktok-youtube-ayni-anda-paylasim':
    "Bir ürünü Instagram, TikTok, YouTube, X ve Facebook'ta tek seferde paylaş. Metni ve görseli her platforma göre uyarla, yayın saatini bir kez seçip bitir.",
  'sosyal-medya-icerik-takvimi':
    'Tek başına da sürdürebileceğin haftalık bir içerik takvimi kur: paylaşım sıklığını belirle, konuları günlere dağıt, özel günlere hazır şablonla hazırlan.',
  'instagram-hashtag-secimi':
    'Dükkanına müşteri getiren etiketleri seç: dar, orta ve geniş etiketlerden set kurmayı, kaç hashtag kullanacağını ve hangilerinden uzak duracağını öğren.',
  'urun-fotografi-aciklamasi-yazma':
    'İyi bir ürün açıklaması dört parçadan oluşur. Örnek üzerinde adım adım yaz, basmakalıp sözlerden kurtul, uzunluğu ve dili her platforma göre ayarla.',
  'sosyal-medya-gorsel-olculeri':
    'Instagram, Facebook, TikTok, YouTube, X ve LinkedIn için görsel ve video ölçüleri bir arada. Tek fotoğrafı netliğini bozmadan hepsine uydurmayı öğren.',
  'instagram-otomatik-paylasim-nasil-yapilir':
    "Şifreni kimseye vermeden, Instagram'ın resmi yoluyla otomatik paylaşım yap. Gereken hesap türü, kurulum adımları ve sık görülen hataların çözümü burada.",
  'how-to-auto-post-to-instagram':
    'Auto-post to Instagram the official way, without handing over your password. See which account type you need, how to set it up and how to fix common errors.',
  'instagram-gonderi-boyutlari':
    'Dikey, kare ve yatay Instagram gönderileri kaç piksel olmalı? Doğru oranı seç, ürün fotoğrafını kesmeden sığdır, profilinde nasıl duracağını önceden bil.',
  'instagram-post-sizes':
    'The pixel sizes and ratios for portrait, square and landscape Instagram posts, how the profile grid crops them, and how to fit a product photo without a cut.',
  'heic-fotografi-instagrama-yukleme':
    "HEIC fotoğrafın yüklenmiyor mu? Telefonda, bilgisayarda ya da tarayıcıda kaliteyi düşürmeden JPEG'e çevirmenin dört yolunu ve hata mesajlarının anlamını gör.",
  'upload-heic-photos-to-instagram':
    "HEIC photo won't upload? Here are four ways to get a JPEG on your phone, on your computer or in the browser without losing quality, and what each error means.",
  'instagram-hikaye-boyutu':
    "Instagram hikaye boyutu 1080 x 1920 piksel, oranı 9:16'dır. Yazının düğmelerin altında kalmadığı güvenli alanı ve yatay fotoğrafı sığdırmanın yolunu öğren.",
  'instagram-story-size':
    'An Instagram story is 1080 x 1920 pixels, a 9:16 frame. Learn where text stays clear of the buttons and how to fit landscape and square photos without a crop.',
  'instagram-en-iyi-paylasim-saatleri':
    'Herkese uyan tek bir saat yok. Algoritmayı tahmin etme; istatistiklerine bak, iki haftalık bir deneme yap ve müşterinin seni gördüğü paylaşım saatini bul.',
  'best-time-to-post-on-instagram':
    'No single hour suits every account. Read your own insights, run a simple two-week test and find the times at which your followers really see what you post.',
  'e-ticaret-urun-gorseli-ipuclari':
    'Müşteri ürüne dokunamaz, fotoğrafına bakıp karar verir. Mutlaka çekmen gereken kareleri, doğru arka planı, ışığı ve her satış kanalına uyan oranı öğren.',
  'ecommerce-product-photo-tips':
    "Online shoppers can't touch your product, so the photo decides. Learn the shots every listing needs, the right background and light, and which ratio to use.",
  'telefonla-urun-fotografi-cekme':
    'Stüdyoya gerek yok: bir pencere, düz bir zemin ve telefonun yeter. Işığı, açıyı ve kamera ayarlarını öğren, on dakikada net ve temiz ürün fotoğrafları çek.',
  'product-photography-with-phone':
    "You don't need a studio: a window, a plain surface and your phone will do. Learn the light, angles and camera settings for sharp product photos in ten minutes.",
  'instagram-isletme-hesabi-acma':
    'Kişisel hesabını takipçi kaybetmeden, ücretsiz olarak işletme hesabına çevir. Doğru hesabı seç, profilini tamamla, güvenliğini sağla ve ilk işlerini sırala.',
  'instagram-business-account-setup':
    'Switch to an Instagram business account for free and keep your followers. Choose between business and creator, complete your profile and secure the account.',
  'kucuk-isletme-instagram-gonderi-fikirleri':
    'Ürününü gösteren, güven veren, bilgi veren ve gülümseten gönderi fikirleri. Hepsini tekrar tekrar kullan, haftaya yay ve on dakikada gönderiye dönüştür.',
  'instagram-post-ideas-small-business':
    'Post ideas that show your product, build trust, teach something or raise a smile. Reuse them, spread them over the week and turn each into a post in minutes.',
  'instagram-aciklama-karakter-siniri':
    'Instagram açıklaması en fazla 2.200 karakter olabilir ama akışta yalnız ilk satırları görünür. Ürün gönderisi için en uygun uzunluğu örnekleriyle öğren.',
  'instagram-caption-length-limit':
    'An Instagram caption can hold 2,200 characters, but the feed shows only the first lines. See the ideal length for a product post, with short and long examples.',
  'pelora-apk-indir-kurulum':
    "Pelora'nın Android uygulamasını resmi sayfasından indir, kurulum iznini ver ve dosyanın gerçek olduğunu doğrula. Güncelleme ve sorun giderme adımlarıyla.",
  'instagram-gonderi-planlama':
    'Haftanın gönderilerini tek oturuşta hazırla, günü gelince kendiliğinden yayınlansın. Plan kurma, değiştirme ve iptal adımları, bir fırının örnek haftasıyla.',
  'sosyal-medya-planlama-uygulamasi-secimi':
    'Resmi Instagram bağlantısı, Türkçe metin, onay adımı ve telefonda kullanım: planlama uygulaması seçerken bakacağın ölçütler ve yapabileceğin beş deneme.',
  'instagram-profil-izgara-duzeni':
    'Profilin dükkanının vitrinidir. Izgaranın fotoğrafları 3:4 oranında nasıl kırptığını, hangi gönderileri sabitleyeceğini ve düzeni nasıl koruyacağını öğren.',
  'indirim-haftasi-sosyal-medya-plani':
    'İlk duyurudan son gün hatırlatmasına kadar indirim haftasında hangi gün ne paylaşacağını gör. Örnek metinler, stok ve teslimat hazırlığıyla yedi günlük plan.',
}
