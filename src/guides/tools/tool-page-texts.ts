/*
 * Holds the wording and the related guides of the tool pages in Turkish and English. Headings and
 * the call to action are shared by the tools, while the intro, the steps and the guides are chosen
 * by tool id. A reader therefore picks the language first and then, for those three, the tool.
 */
import { defineTexts } from '#core/config/locale.ts'
import type { EnglishGuideSlug, GuideSlug, ToolId } from '#guides/catalog/slugs.ts'

/**
 * A record over a union of keys makes each of these strings required, so leaving one out in either
 * language fails the type check.
 */
interface ToolPageTexts extends Record<
  'how' | 'faq' | 'ctaTitle' | 'ctaBody' | 'cta' | 'guides' | 'other',
  string
> {
  /**
   * Keyed by `ToolId`, so a new tool does not compile until both languages introduce it.
   */
  intro: Record<ToolId, string>
  /**
   * The order counts: the steps are told as a sequence, from choosing the photo to uploading the
   * result.
   */
  steps: Record<ToolId, string[]>
  /**
   * The same union holds under both languages, so the type does not notice a slug listed under the
   * wrong one. The lists need not be translations of each other: for hashtags, the Turkish list
   * opens with choosing hashtags and the English one with caption length.
   */
  guideSlugs: Record<ToolId, (GuideSlug | EnglishGuideSlug)[]>
}

/**
 * Sizes and limits are plain text here, not read from the formats, so a change there has to be
 * repeated in both languages. For example, a width of 1080 at 4:5 gives the 1350 in the intro, and
 * the limit of 5 hashtags stands in the intro and again in the steps.
 */
export const TOOL_PAGE_TEXTS = defineTexts<ToolPageTexts>({
  tr: {
    how: 'Nasıl kullanılır?',
    faq: 'Sık sorulan sorular',
    ctaTitle: 'Fotoğraftan paylaşıma tek adımda',
    ctaBody:
      "Pelora fotoğrafını Instagram'a uydurur, her platform için Türkçe açıklama ve etiket yazar; sen onaylayınca paylaşır ya da planlar.",
    cta: "Pelora'yı ücretsiz dene",
    guides: 'İlgili rehberler',
    other: 'Diğer ücretsiz araç',
    intro: {
      resizer:
        "Instagram'ın dört ölçüsü: dikey 4:5 (1080x1350), kare 1:1 (1080x1080), yatay 1.91:1 (1080x566) ve hikaye 9:16 (1080x1920). iPhone HEIC dahil her biçim tarayıcında dönüşür. Ürünün kesilmez; gerekirse kenarları bulanık bir arka plan doldurur.",
      hashtags:
        'Instagram artık bir gönderide en fazla 5 etikete izin veriyor. Ürününü anlatan kelimelerden ve kategorisinden bu sınıra uyan 5 etiketlik bir set ile birkaç yedek çıkar. Öneriler cihazında hesaplanır, hiçbir şey gönderilmez.',
    },
    steps: {
      resizer: [
        'Fotoğrafı seç ya da sürükle (HEIC ve TIFF dahil).',
        'Araç oranına göre dikey, kare, yatay ya da hikaye biçimini önerir; istersen değiştir.',
        'Önizlemede ürünün ortada olduğunu kontrol et.',
        "JPEG indir ve Instagram'a yükle.",
      ],
      hashtags: [
        'Ürününü birkaç kelimeyle yaz.',
        'Kategorini seç.',
        'Önerilen 5 etiketi kopyala, yedeklerden istediğinle değiştir.',
        "Her etiketi Instagram'da arayıp kontrol et.",
      ],
    },
    guideSlugs: {
      resizer: [
        'instagram-gonderi-boyutlari',
        'instagram-hikaye-boyutu',
        'heic-fotografi-instagrama-yukleme',
      ],
      hashtags: [
        'instagram-hashtag-secimi',
        'instagram-aciklama-karakter-siniri',
        'kucuk-isletme-instagram-gonderi-fikirleri',
      ],
    },
  },
  en: {
    how: 'How to use it',
    faq: 'Frequently asked questions',
    ctaTitle: 'From photo to post in one step',
    ctaBody:
      'Pelora fits your photo to Instagram, writes a caption and hashtags for each platform, and posts or schedules it once you approve.',
    cta: 'Try Pelora for free',
    guides: 'Related guides',
    other: 'Other free tool',
    intro: {
      resizer:
        'Instagram takes four sizes: portrait 4:5 (1080x1350), square 1:1 (1080x1080), landscape 1.91:1 (1080x566) and story 9:16 (1080x1920). Any format, iPhone HEIC included, is converted in your browser. Your product is not cut off: a blurred background fills the edges when needed.',
      hashtags:
        'Instagram now allows at most 5 hashtags per post. The words that describe your product, and its category, become a 5-tag set within that limit, plus a few backups. Suggestions are worked out on your device, and nothing is sent.',
    },
    steps: {
      resizer: [
        'Choose or drop a photo (HEIC and TIFF included).',
        'The tool suggests portrait, square, landscape or story from the ratio; change it if you like.',
        'Check in the preview that the product is centred.',
        'Download the JPEG and upload it to Instagram.',
      ],
      hashtags: [
        'Describe your product in a few words.',
        'Pick your category.',
        'Copy the suggested 5 hashtags and swap in any backups you prefer.',
        'Search each hashtag on Instagram to check it.',
      ],
    },
    guideSlugs: {
      resizer: ['instagram-post-sizes', 'instagram-story-size', 'upload-heic-photos-to-instagram'],
      hashtags: [
        'instagram-caption-length-limit',
        'instagram-post-ideas-small-business',
        'how-to-auto-post-to-instagram',
      ],
    },
  },
})
