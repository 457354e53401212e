/*
 * Gives every guide its headline and search title, and every tool its name and search title, in
 * both languages. The slug and tool id types from `slugs.ts` serve as the keys, so the compiler
 * compares these tables with the slug lists. Wording that `popular.ts` already holds is read from
 * there instead of being typed twice. `tools.ts` spreads the tool entries into its own records,
 * and the English index page looks up guide headlines by slug.
 */
import type { Bilingual } from '#core/config/locale.ts'
import { POPULAR_TITLES, TOOL_NAMES } from './popular.ts'
import type { EnglishGuideSlug, GuideSlug, ToolId } from './slugs.ts'

/** `title` is the headline and the text of every link to the guide; `metaTitle` is what a search shows. */
export interface GuideTitles {
  /**
   * Can be a full question with a subtitle, since it has a whole line on the page. The grid
   * guide's headline, for instance, goes on to name pinned posts and the 3:4 crop, which its
   * `metaTitle` leaves out.
   */
  title: string
  /**
   * Search engines cut long titles, so keep this short; the longest ones here run to about 50
   * characters. Put the words people search for near the front.
   */
  metaTitle: string
}

/**
 * One flat table for both languages. A slug pair in `GUIDE_SLUGS` needs two entries and a lone
 * Turkish slug needs one: 20 guides, 10 of them with an English version, make 30 keys. A missing
 * or misspelt key fails to compile. The order of keys has no effect on display, which follows
 * `GUIDE_SLUGS`. Where a title comes from `POPULAR_TITLES`, change it there, because a literal
 * typed here would let the two drift apart.
 */
export const GUIDE_TITLES: Record<GuideSlug | EnglishGuideSlug, GuideTitles> = {
  'instagram-tiktok-youtube-ayni-anda-paylasim': {
    title: "Instagram, TikTok ve YouTube'da aynı anda nasıl paylaşım yapılır?",
    metaTitle: "Instagram, TikTok ve YouTube'da Aynı Anda Paylaşım",
  },
  'sosyal-medya-icerik-takvimi': {
    title: 'Küçük işletme için sosyal medya içerik takvimi nasıl hazırlanır?',
    metaTitle: 'Sosyal Medya İçerik Takvimi Nasıl Hazırlanır?',
  },
  'instagram-hashtag-secimi': {
    title: 'Küçük bir dükkan için Instagram hashtag seçimi nasıl yapılır?',
    metaTitle: 'Instagram Hashtag Seçimi: Doğru Etiketi Bulma',
  },
  'urun-fotografi-aciklamasi-yazma': {
    title: 'Ürün fotoğrafının altına satış getiren açıklama nasıl yazılır?',
    metaTitle: 'Ürün Fotoğrafına Açıklama Nasıl Yazılır?',
  },
  'sosyal-medya-gorsel-olculeri': {
    title: 'Sosyal medya görsel ölçüleri: hangi platformda hangi boyut kullanılır?',
    metaTitle: 'Sosyal Medya Görsel Ölçüleri ve Video Boyutları',
  },
  'instagram-otomatik-paylasim-nasil-yapilir': {
    title: POPULAR_TITLES['instagram-otomatik-paylasim-nasil-yapilir'],
    metaTitle: 'Instagram Otomatik Paylaşım Nasıl Yapılır?',
  },
  'how-to-auto-post-to-instagram': {
    title: POPULAR_TITLES['how-to-auto-post-to-instagram'],
    metaTitle: 'How to Auto-Post to Instagram, Step by Step',
  },
  'instagram-gonderi-boyutlari': {
    title: POPULAR_TITLES['instagram-gonderi-boyutlari'],
    metaTitle: 'Instagram Gönderi Boyutları ve Oranları',
  },
  'instagram-post-sizes': {
    title: POPULAR_TITLES['instagram-post-sizes'],
    metaTitle: 'Instagram Post Sizes and Aspect Ratios',
  },
  'heic-fotografi-instagrama-yukleme': {
    title: POPULAR_TITLES['heic-fotografi-instagrama-yukleme'],
    metaTitle: "HEIC Fotoğraf Instagram'a Nasıl Yüklenir?",
  },
  'upload-heic-photos-to-instagram': {
    title: POPULAR_TITLES['upload-heic-photos-to-instagram'],
    metaTitle: 'How to Upload HEIC Photos to Instagram',
  },
  'instagram-hikaye-boyutu': {
    title: POPULAR_TITLES['instagram-hikaye-boyutu'],
    metaTitle: 'Instagram Hikaye Boyutu ve Güvenli Alanlar',
  },
  'instagram-story-size': {
    title: POPULAR_TITLES['instagram-story-size'],
    metaTitle: 'Instagram Story Size and Safe Zones Explained',
  },
  'instagram-en-iyi-paylasim-saatleri': {
    title: POPULAR_TITLES['instagram-en-iyi-paylasim-saatleri'],
    metaTitle: "Instagram'da En İyi Paylaşım Saatleri Nasıl Bulunur",
  },
  'best-time-to-post-on-instagram': {
    title: POPULAR_TITLES['best-time-to-post-on-instagram'],
    metaTitle: 'Best Time to Post on Instagram: Find Yours',
  },
  'e-ticaret-urun-gorseli-ipuclari': {
    title: POPULAR_TITLES['e-ticaret-urun-gorseli-ipuclari'],
    metaTitle: 'E-Ticaret Ürün Görseli İçin Pratik İpuçları',
  },
  'ecommerce-product-photo-tips': {
    title: POPULAR_TITLES['ecommerce-product-photo-tips'],
    metaTitle: 'E-Commerce Product Photo Tips That Sell',
  },
  'telefonla-urun-fotografi-cekme': {
    title: 'Telefonla iyi bir ürün fotoğrafı nasıl çekilir?',
    metaTitle: 'Telefonla Ürün Fotoğrafı Nasıl Çekilir?',
  },
  'product-photography-with-phone': {
    title: 'How to take good product photos with your phone',
    metaTitle: 'Product Photography with a Phone: A Guide',
  },
  'instagram-isletme-hesabi-acma': {
    title: 'Instagram işletme hesabı nasıl açılır, ne işe yarar?',
    metaTitle: 'Instagram İşletme Hesabı Nasıl Açılır?',
  },
  'instagram-business-account-setup': {
    title: 'How to set up an Instagram business account',
    metaTitle: 'Instagram Business Account Setup Guide',
  },
  'kucuk-isletme-instagram-gonderi-fikirleri': {
    title: 'Küçük işletmeler için Instagram gönderi fikirleri: bugün ne paylaşsam?',
    metaTitle: 'Küçük İşletmeler İçin Instagram Gönderi Fikirleri',
  },
  'instagram-post-ideas-small-business': {
    title: 'Instagram post ideas a small business can use again and again',
    metaTitle: 'Instagram Post Ideas for Small Businesses',
  },
  'instagram-aciklama-karakter-siniri': {
    title: 'Instagram açıklaması en fazla kaç karakter olabilir?',
    metaTitle: 'Instagram Açıklama Karakter Sınırı Kaç?',
  },
  'instagram-caption-length-limit': {
    title: 'Instagram caption length: the limit and the ideal',
    metaTitle: 'Instagram Caption Length Limit Explained',
  },
  'pelora-apk-indir-kurulum': {
    title: 'Pelora APK nasıl indirilir ve Android telefona nasıl kurulur?',
    metaTitle: 'Pelora APK İndirme ve Android Kurulum Rehberi',
  },
  'instagram-gonderi-planlama': {
    title: 'Instagram gönderileri haftalık olarak nasıl planlanır?',
    metaTitle: 'Instagram Gönderi Planlama: Haftalık Plan Kurma',
  },
  'sosyal-medya-planlama-uygulamasi-secimi': {
    title: 'Sosyal medya planlama uygulaması seçerken nelere bakmalısın?',
    metaTitle: 'Sosyal Medya Planlama Uygulaması Nasıl Seçilir?',
  },
  'instagram-profil-izgara-duzeni': {
    title: 'Instagram profil ızgarası nasıl düzenlenir? Sabit gönderiler ve 3:4 kırpma',
    metaTitle: 'Instagram Profil Izgara Düzeni Nasıl Yapılır?',
  },
  'indirim-haftasi-sosyal-medya-plani': {
    title: 'İndirim haftası için sosyal medya planı: yedi günde yedi gönderi',
    metaTitle: 'İndirim Haftası İçin 7 Günlük Sosyal Medya Planı',
  },
}

/**
 * The texts of one tool in one language. `FreeToolText` extends this, so a field added here
 * becomes required in both languages of every tool and reaches the pages through the spread in
 * `FREE_TOOLS`.
 */
export interface ToolTitles {
  /**
   * Filled from `TOOL_NAMES`, which the English index page also uses for its link text, so a link
   * and the tool it opens carry the same name.
   */
  name: string
  /**
   * The part in brackets makes promises that the FAQ in `tools.ts` repeats, such as the set of
   * five tags or the free use, so change them together.
   */
  metaTitle: string
}

/**
 * Keyed by id and then by language, because `FREE_TOOLS` looks up `TOOL_TITLES[id].tr` and `.en`
 * while it walks `TOOL_SLUGS`. A new id there fails to compile until it has an entry here.
 */
export const TOOL_TITLES: Record<ToolId, Bilingual<ToolTitles>> = {
  resizer: {
    tr: { name: TOOL_NAMES.resizer.tr, metaTitle: 'Instagram Boyut Dönüştürücü (Ücretsiz, HEIC)' },
    en: { name: TOOL_NAMES.resizer.en, metaTitle: 'Instagram Resizer (Free, No Upload, Any Photo)' },
  },
  hashtags: {
    tr: { name: TOOL_NAMES.hashtags.tr, metaTitle: 'Hashtag Üretici (Instagram İçin 5 Etiket Seti)' },
    en: { name: TOOL_NAMES.hashtags.en, metaTitle: 'Hashtag Generator (A 5-Tag Set for Instagram)' },
  },
}
