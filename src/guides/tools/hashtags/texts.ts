/*
 * Holds the wording of the hashtag tool in both languages, for its form and its result. The 5 in
 * `set` is written out, so it has to change together with `SET_SIZE` in `suggest.ts`.
 * `notHandedOver` points to copying, which the result offers beside the handover.
 */
import { defineTexts } from '#core/config/locale.ts'

export const HASHTAG_TOOL_TEXTS = defineTexts({
  tr: {
    words: 'Ürününü birkaç kelimeyle yaz',
    placeholder: 'ör. makrame duvar süsü pamuk',
    category: 'Kategori',
    run: 'Etiket öner',
    set: 'Önerilen 5 etiket',
    backups: 'Yedek adaylar',
    copy: 'Kopyala',
    copied: 'Kopyalandı',
    check: "Her etiketi Instagram'da arayıp altındaki gönderilerin ürününe benzediğini kontrol et.",
    handOver: 'Pelora gönderisinde kullan',
    notHandedOver: 'Etiketler aktarılamadı. Kopyalayıp gönderine ekle.',
  },
  en: {
    words: 'Describe your product in a few words',
    placeholder: 'e.g. macrame wall hanging cotton',
    category: 'Category',
    run: 'Suggest hashtags',
    set: 'Suggested 5 hashtags',
    backups: 'Backup candidates',
    copy: 'Copy',
    copied: 'Copied',
    check: 'Search each hashtag on Instagram and check the posts under it look like your product.',
    handOver: 'Use in a Pelora post',
    notHandedOver: 'The hashtags could not be handed over. Copy them into your post.',
  },
})
