/*
 * Holds the call to act that closes a guide, looked up by the guide's slug in one table for each
 * language. `load-guide.ts` picks the entry and `ClosingCall` draws it. A Turkish guide without an
 * entry gets no call, while an English one falls back to a shared default. Sizes and limits, such
 * as five tags or 1080x1920, are written out in several of these texts, so a changed limit has to
 * be followed up in each of them.
 */
import type { EnglishGuideSlug, GuideSlug } from '#guides/catalog/slugs.ts'

/**
 * Plain data without markup, so that it can travel from the loader to the page.
 */
export interface GuideCallToAction {
  /**
   * The words on the link. `ClosingCall` puts an arrow after them, so they need none of their own.
   * They need not be unique: two English guides share one label.
   */
  label: string
  /**
   * A path within the site, put into a plain `<a>`. It is typed as a string, so the compiler does
   * not notice when a route is renamed and these entries are not. The tools have a path for each
   * language, while `/create` serves both tables.
   */
  href: string
  /**
   * Shown as one paragraph just as it stands. It does not pass through `splitInlineLinks`, so
   * `[label](/path)` would appear with its brackets.
   */
  desc: string
}

/** A Turkish guide that is not listed ends without a call. */
export const GUIDE_ACTIONS_TR: Partial<Record<GuideSlug, GuideCallToAction>> = {
  'instagram-tiktok-youtube-ayni-anda-paylasim': {
    label: 'Çoklu Platform Gönderisi Hazırla',
    href: '/create',
    desc: 'Ürün fotoğrafını veya videonu yükle; tek hazırlıkla Instagram, TikTok, YouTube, X ve LinkedIn için ayrı ayrı Türkçe başlık, metin ve etiketleri hemen üret. TikTok ve YouTube yalnız video alır.',
  },
  'sosyal-medya-icerik-takvimi': {
    label: 'Paylaşım Takvimini Aç',
    href: '/calendar',
    desc: 'Haftalık gönderilerini tek ekranda gör, en çok etkileşim aldığın saatleri incele ve paylaşımlarını ileri tarihe planla.',
  },
  'instagram-hashtag-secimi': {
    label: 'Sabit Etiketlerini Belirle',
    href: '/settings',
    desc: 'Dükkanına ve ürün kategorine özel etiketleri profiline kaydet, her yeni gönderide otomatik olarak açıklamaya eklensin.',
  },
  'urun-fotografi-aciklamasi-yazma': {
    label: 'Ürün Açıklaması Yazdır',
    href: '/create',
    desc: 'Ürününün adını yaz, yapay zekâ dükkanının tarzına uygun ve abartısız Türkçe satış açıklamasını anında oluştursun.',
  },
  'sosyal-medya-gorsel-olculeri': {
    label: 'Fotoğrafını Ölçülere Uyarla',
    href: '/create',
    desc: 'Tek bir görsel yükle; Instagram (4:5), LinkedIn (1:1) ya da X (16:9) için en uygun çerçeveyi seç, kırpmayı saniyeler içinde tamamla.',
  },
  'instagram-otomatik-paylasim-nasil-yapilir': {
    label: 'Gönderini planla',
    href: '/create',
    desc: 'Fotoğrafını yükle, Instagram biçimini seç ya da otomatiğe bırak, metni onayla ve seçtiğin saatte paylaşılsın.',
  },
  'instagram-gonderi-boyutlari': {
    label: 'Ücretsiz boyut dönüştürücüyü aç',
    href: '/araclar/instagram-boyut-donusturucu',
    desc: 'Fotoğrafını giriş yapmadan, tarayıcında 4:5, 1:1, 1.91:1 ya da 9:16 ölçüsüne getir; ürün ortada kalsın.',
  },
  'heic-fotografi-instagrama-yukleme': {
    label: 'HEIC dosyanı dönüştür',
    href: '/araclar/instagram-boyut-donusturucu',
    desc: "HEIC, TIFF, PNG ya da WebP dosyanı tarayıcında Instagram'a uygun JPEG'e çevir. Dosya cihazından çıkmaz.",
  },
  'instagram-hikaye-boyutu': {
    label: 'Hikaye olarak paylaş',
    href: '/create',
    desc: "Fotoğrafını yükle ve Hikaye biçimini seç; Pelora 1080x1920 görseli hazırlar ve Instagram'a hikaye olarak gönderir.",
  },
  'instagram-en-iyi-paylasim-saatleri': {
    label: 'Paylaşım takvimini aç',
    href: '/calendar',
    desc: 'Gönderilerini haftalık görünümde planla, her biri için takipçilerinin aktif olduğu saati seç.',
  },
  'e-ticaret-urun-gorseli-ipuclari': {
    label: 'Ürün gönderisi hazırla',
    href: '/create',
    desc: 'Ürün fotoğrafını yükle; Pelora biçimi önerir, ürünü ortada tutar ve her platform için metin taslağı yazar.',
  },
  'telefonla-urun-fotografi-cekme': {
    label: 'Fotoğrafını yükle',
    href: '/create',
    desc: 'Çektiğin fotoğrafı yükle; Pelora Instagram ölçüsüne getirir ve açıklama taslağını hazırlar.',
  },
  'instagram-isletme-hesabi-acma': {
    label: "Instagram'ı bağla",
    href: '/connect',
    desc: "İşletme hesabını Instagram'ın kendi giriş ekranıyla bağla; Pelora şifreni görmez.",
  },
  'kucuk-isletme-instagram-gonderi-fikirleri': {
    label: 'Hashtag üreticiyi dene',
    href: '/araclar/hashtag-uretici',
    desc: 'Ürününü birkaç kelimeyle yaz, 5 etiket sınırına uygun Türkçe öneriler al. Ücretsiz, giriş gerekmez.',
  },
  'instagram-aciklama-karakter-siniri': {
    label: 'Açıklama yazdır',
    href: '/create',
    desc: 'Pelora açıklama taslağını her platformun sınırına göre yazar: Instagram için 2.200 karakter ve en fazla 5 etiket.',
  },
}

/**
 * The key type refuses a slug that does not exist, but `Partial` lets one be left out without an
 * error. So a new guide compiles without an entry here and gets the default:
 * `how-to-auto-post-to-instagram` is such a case, `instagram-story-size` has its own.
 */
export const GUIDE_ACTIONS_EN: Partial<Record<EnglishGuideSlug, GuideCallToAction>> = {
  'instagram-post-sizes': {
    label: 'Open the free Instagram resizer',
    href: '/en/tools/instagram-resizer',
    desc: 'Fit any photo to 4:5, 1:1, 1.91:1 or 9:16 in your browser with no sign-up; the product stays centred.',
  },
  'upload-heic-photos-to-instagram': {
    label: 'Convert your HEIC file',
    href: '/en/tools/instagram-resizer',
    desc: 'Turn HEIC, TIFF, PNG or WebP into an Instagram-ready JPEG in your browser. The file never leaves your device.',
  },
  'instagram-story-size': {
    label: 'Resize for stories',
    href: '/en/tools/instagram-resizer',
    desc: 'Turn a photo into a 1080x1920 story with the product centred and a blurred background instead of a crop.',
  },
  'instagram-post-ideas-small-business': {
    label: 'Try the hashtag generator',
    href: '/en/tools/hashtag-generator',
    desc: "Describe your product in a few words and get hashtag ideas that fit Instagram's 5-tag limit.",
  },
  'instagram-caption-length-limit': {
    label: 'Try the hashtag generator',
    href: '/en/tools/hashtag-generator',
    desc: 'Build a 5-tag set for your caption from a few words about your product. Free, no sign-up.',
  },
}

/**
 * Used by `loadEnglishGuide` when the table above gives `undefined`, so an English guide does not
 * end without a call. It has to suit guides on quite different subjects, from posting times to
 * account setup.
 */
export const DEFAULT_GUIDE_ACTION_EN: GuideCallToAction = {
  label: 'Create a post in Pelora',
  href: '/create',
  desc: 'Upload a product photo; Pelora picks the Instagram format, keeps the product centred and drafts a caption for each platform.',
}
