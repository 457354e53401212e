/*
 * Joins the slugs, titles, descriptions and FAQs of the free tools into one list, built once when
 * the module loads. `TOOL_SLUGS` sets which tools exist and their order, while the titles and
 * texts are looked up by id. Pages then either find one tool by its slug or take the whole list
 * flattened to one language. Both read the same shared list, so callers should treat the results
 * as read-only.
 */
import type { Bilingual, Locale } from '#core/config/locale.ts'
import type { FaqItem } from '#site/content/faq-item.ts'
import { TOOL_SLUGS, type ToolId } from './slugs.ts'
import { TOOL_TITLES, type ToolTitles } from './titles.ts'

/**
 * Everything a page says about a tool in one language, with `name` and `metaTitle` inherited.
 */
export interface FreeToolText extends ToolTitles {
  /**
   * The last part of the address, different in each language: the resizer has
   * `instagram-boyut-donusturucu` in Turkish and `instagram-resizer` in English.
   */
  slug: string
  description: string
  faq: FaqItem[]
}

/**
 * The texts sit under `tr` and `en`; what doesn't depend on language stays beside them.
 */
export interface FreeTool extends Bilingual<FreeToolText> {
  id: ToolId
  updated: string
}

/**
 * One date for all the tools, in year-month-day form. Changing it re-dates every tool in both
 * languages, even if only one text was edited.
 */
export const FREE_TOOLS_UPDATED = '2026-11-10'

/**
 * Holds just the fields that have no other source; slug and titles are left out of the type so
 * they can't be written here a second time. The FAQs may differ in length between tools, four for
 * the resizer and three for the hashtags, but each has the same questions in both languages.
 */
const TEXTS: Record<ToolId, Bilingual<Pick<FreeToolText, 'description' | 'faq'>>> = {
  resizer: {
    tr: {
      description:
        'Fotoğrafını dikey, kare, yatay ya da hikaye ölçüsüne getir ve JPEG olarak indir. HEIC de açılır. Ücretsiz ve üyeliksiz; fotoğrafın cihazından çıkmaz.',
      faq: [
        {
          q: 'Fotoğrafım bir yere yükleniyor mu?',
          a: 'Hayır. Dönüştürme tarayıcının içinde yapılır ve hazırlanan JPEG doğrudan cihazına kaydedilir.',
        },
        {
          q: 'Hangi dosya türlerini açabiliyor?',
          a: "JPEG, PNG, WebP, AVIF, GIF, BMP ve TIFF dosyalarını, iPhone'un HEIC fotoğraflarını ve yaygın RAW dosyalarını açar. Sonuç her zaman JPEG olur.",
        },
        {
          q: 'Fotoğraftaki ürün kırpılır mı?',
          a: 'Araç fotoğrafına en yakın Instagram ölçüsünü önerir ve ürünü ortada tutar. Oran çok farklıysa kırpmak yerine boşlukları bulanık bir arka planla doldurur.',
        },
        {
          q: 'Ücretli mi, hesap açmam gerekiyor mu?',
          a: 'Ücretsizdir ve hesap istemez. Hesap yalnızca görseli açıklama ve etiketleriyle birlikte paylaşmak istersen gerekir.',
        },
      ],
    },
    en: {
      description:
        'Fit any photo to the portrait, square, landscape or story size and save it as a JPEG. Reads HEIC too. Free, no sign-up, and it never leaves your device.',
      faq: [
        {
          q: 'Is my photo uploaded anywhere?',
          a: 'No. The conversion runs inside your browser, and the finished JPEG is saved straight to your device.',
        },
        {
          q: 'Which file formats does it read?',
          a: 'It reads JPEG, PNG, WebP, AVIF, GIF, BMP and TIFF, HEIC photos from an iPhone and common RAW files. You always get a JPEG back.',
        },
        {
          q: 'Will my product get cropped?',
          a: 'The tool suggests the closest Instagram format and keeps your product centred. When the ratio is far off, it adds a blurred background instead of cropping.',
        },
        {
          q: 'Is it free, and do I need an account?',
          a: 'It is free and needs no account. You only need one if you want to post the image with a caption and hashtags.',
        },
      ],
    },
  },
  hashtags: {
    tr: {
      description:
        "Ürününü birkaç kelimeyle anlat, kategorisini seç; Instagram'ın 5 etiket sınırına uyan bir set ve yedeklerini al. Ücretsiz, üyeliksiz, tarayıcında çalışır.",
      faq: [
        {
          q: 'Bir gönderide kaç hashtag kullanmalıyım?',
          a: 'Instagram bir gönderide en fazla beş etikete izin veriyor. Araç bu yüzden beş etiketlik bir set ve değiştirmek istersen birkaç yedek verir.',
        },
        {
          q: 'Etiketler neye göre seçiliyor?',
          a: 'Yazdığın kelimelerden ve seçtiğin kategoriden dar, ürüne özel ve geniş etiketler bir araya getirilir. Hepsi cihazında hesaplanır; araç hangi etiketin ne kadar popüler olduğunu ölçmez.',
        },
        {
          q: 'Önerileri kullanmadan önce kontrol etmeli miyim?',
          a: "Evet. Her etiketi Instagram'da arat ve altında çıkan gönderilerin senin ürününe uyup uymadığına bak.",
        },
      ],
    },
    en: {
      description:
        "Describe your product in a few words, pick a category and get a set that fits Instagram's 5-tag limit, plus backups. Free, no sign-up, runs in your browser.",
      faq: [
        {
          q: 'How many hashtags should I use?',
          a: 'Instagram allows five hashtags per post. That is why you get a set of five, plus a few backups to swap in.',
        },
        {
          q: 'How are the tags chosen?',
          a: 'Your words and the category you pick are turned into a mix of niche, product and broad tags. It all happens on your device, and the tool does not measure how popular a tag is.',
        },
        {
          q: 'Should I check the suggestions first?',
          a: 'Yes. Search for each tag on Instagram itself and see whether the posts under it fit your product.',
        },
      ],
    },
  },
}

/**
 * For `resizer`, `tr.slug` becomes `instagram-boyut-donusturucu`, followed by the Turkish name,
 * search title, description and FAQ. The spreads come after `slug` and would overwrite it if
 * either source ever gained a field of that name.
 */
export const FREE_TOOLS: FreeTool[] = TOOL_SLUGS.map(({ id, tr, en }) => ({
  id,
  updated: FREE_TOOLS_UPDATED,
  tr: { slug: tr, ...TOOL_TITLES[id].tr, ...TEXTS[id].tr },
  en: { slug: en, ...TOOL_TITLES[id].en, ...TEXTS[id].en },
}))

/**
 * Gives `undefined` for an unknown slug, so the caller has to handle that case.
 */
export function findToolBySlug(slug: string, lang: Locale): FreeTool | undefined {
  // Compares within the asked language alone: `hashtag-uretici` is found for `tr` but not for
  // `en`. The match is exact, including case.
  return FREE_TOOLS.find((tool) => tool[lang].slug === slug)
}

/** A tool as one page shows it: in one language. */
export type ToolVersion = FreeToolText & Pick<FreeTool, 'id' | 'updated'>

/**
 * Keeps the order of `TOOL_SLUGS` and drops the other language, so a page receives just the text
 * it shows.
 */
export function toolsIn(lang: Locale): ToolVersion[] {
  // Makes new outer objects, but the `faq` arrays are still those in `FREE_TOOLS`.
  return FREE_TOOLS.map((tool) => ({ ...tool[lang], id: tool.id, updated: tool.updated }))
}
