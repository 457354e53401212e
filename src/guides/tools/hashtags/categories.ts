/*
 * Holds the stock of hashtags for each kind of shop, in both languages, and looks a category up by
 * its key. The form lists the entries as options, and `suggestHashtags` fills a set from them
 * after the visitor's own words. Tags are written without `#`, which is added at the end of a
 * suggestion. Within one category and language no tag may stand twice, because the stock is
 * compared with the visitor's tags but not with itself. Across categories repeats are fine:
 * `elyapımı` is niche for handmade goods and broad for ceramics.
 */
import type { Bilingual } from '#core/config/locale.ts'

/** A kind of shop: its label, four tags that few others use and two that many do. */
export interface HashtagCategory extends Bilingual {
  /**
   * Order matters: the first two come right after the visitor's own leading tags, the other two
   * only fill gaps or become backups. Spaces are removed later, so `ev yemekleri` is offered as
   * `evyemekleri`.
   */
  niche: Bilingual<string[]>
  /**
   * Both rank ahead of the third niche tag. With two own tags and two niche ones in a set of five,
   * only the first of these fits and the second becomes a backup.
   */
  broad: Bilingual<string[]>
}

/** In the order in which they are offered. Six different tags for each language make every set a full one. */
export const HASHTAG_CATEGORIES = {
  taki: {
    tr: 'Takı',
    en: 'Jewellery',
    niche: {
      tr: ['tasarımtakı', 'gümüştakı', 'elyapımıtakı', 'doğaltaşkolye'],
      en: ['handmadejewelry', 'silverjewelry', 'minimaljewelry', 'gemstonenecklace'],
    },
    broad: { tr: ['takı', 'aksesuar'], en: ['jewelry', 'accessories'] },
  },
  giyim: {
    tr: 'Giyim',
    en: 'Clothing',
    niche: {
      tr: ['butikgiyim', 'kadıngiyim', 'günlükkombin', 'yerelmarka'],
      en: ['boutiquefashion', 'womensfashion', 'everydayoutfit', 'slowfashion'],
    },
    broad: { tr: ['moda', 'kombin'], en: ['fashion', 'ootd'] },
  },
  dekor: {
    tr: 'Ev dekorasyonu',
    en: 'Home decor',
    niche: {
      tr: ['evdekorasyonu', 'salondekorasyonu', 'bohemdekor', 'duvardekoru'],
      en: ['homedecor', 'livingroomdecor', 'bohodecor', 'walldecor'],
    },
    broad: { tr: ['dekorasyon', 'evim'], en: ['interior', 'homestyle'] },
  },
  elyapimi: {
    tr: 'El yapımı',
    en: 'Handmade',
    niche: {
      tr: ['elyapımı', 'elemeği', 'elsanatları', 'tasarımürün'],
      en: ['handmade', 'handcrafted', 'makersgonnamake', 'smallbatch'],
    },
    broad: { tr: ['hediye', 'tasarım'], en: ['gift', 'design'] },
  },
  seramik: {
    tr: 'Seramik',
    en: 'Ceramics',
    niche: {
      tr: ['seramik', 'elyapımıseramik', 'seramikkupa', 'çömlek'],
      en: ['ceramics', 'handmadeceramics', 'ceramicmug', 'pottery'],
    },
    broad: { tr: ['mutfak', 'elyapımı'], en: ['kitchen', 'handmade'] },
  },
  mum: {
    tr: 'Mum',
    en: 'Candles',
    niche: {
      tr: ['elyapımımum', 'kokulumum', 'soyamum', 'dekoratifmum'],
      en: ['handmadecandles', 'scentedcandles', 'soycandle', 'candlemaker'],
    },
    broad: { tr: ['evdekorasyonu', 'hediye'], en: ['homedecor', 'gift'] },
  },
  kozmetik: {
    tr: 'Doğal kozmetik',
    en: 'Natural cosmetics',
    niche: {
      tr: ['doğalsabun', 'doğalkozmetik', 'eldeyapılmışsabun', 'ciltbakımı'],
      en: ['naturalsoap', 'naturalskincare', 'handmadesoap', 'skincare'],
    },
    broad: { tr: ['bakım', 'güzellik'], en: ['selfcare', 'beauty'] },
  },
  yemek: {
    tr: 'Yemek / pastane',
    en: 'Food / bakery',
    niche: {
      tr: ['evyapımı', 'pastane', 'butikpasta', 'ev yemekleri'],
      en: ['homemade', 'bakery', 'customcake', 'homebaking'],
    },
    broad: { tr: ['lezzet', 'yemek'], en: ['foodie', 'food'] },
  },
  kafe: {
    tr: 'Kafe',
    en: 'Café',
    niche: {
      tr: ['kahve', 'kahvekeyfi', 'üçüncüdalga', 'kafe'],
      en: ['coffee', 'coffeetime', 'specialtycoffee', 'cafe'],
    },
    broad: { tr: ['kahvaltı', 'mekan'], en: ['brunch', 'coffeeshop'] },
  },
  cicek: {
    tr: 'Çiçek',
    en: 'Flowers',
    niche: {
      tr: ['çiçekçi', 'buketçiçek', 'kuruçiçek', 'çiçektasarımı'],
      en: ['florist', 'flowerbouquet', 'driedflowers', 'floraldesign'],
    },
    broad: { tr: ['çiçek', 'hediye'], en: ['flowers', 'gift'] },
  },
  deri: {
    tr: 'Deri',
    en: 'Leather',
    niche: {
      tr: ['deriçanta', 'elyapımıderi', 'deriaksesuar', 'gerçekderi'],
      en: ['leatherbag', 'handmadeleather', 'leathergoods', 'leathercraft'],
    },
    broad: { tr: ['çanta', 'aksesuar'], en: ['bags', 'accessories'] },
  },
  orgu: {
    tr: 'Örgü',
    en: 'Knitting',
    niche: {
      tr: ['örgü', 'elörgüsü', 'amigurumi', 'örgüçanta'],
      en: ['knitting', 'handknit', 'amigurumi', 'crochetbag'],
    },
    broad: { tr: ['elyapımı', 'hobi'], en: ['handmade', 'crafts'] },
  },
  bebek: {
    tr: 'Bebek / çocuk',
    en: 'Baby / kids',
    niche: {
      tr: ['bebekgiyim', 'bebekodası', 'çocukoyuncak', 'organikbebek'],
      en: ['babyclothes', 'nurserydecor', 'kidstoys', 'organicbaby'],
    },
    broad: { tr: ['bebek', 'anne'], en: ['baby', 'momlife'] },
  },
  evcil: {
    tr: 'Evcil hayvan',
    en: 'Pets',
    niche: {
      tr: ['kedi', 'köpek', 'evcilhayvanaksesuar', 'patidostu'],
      en: ['catsofinstagram', 'dogsofinstagram', 'petaccessories', 'petlovers'],
    },
    broad: { tr: ['evcilhayvan', 'hayvansever'], en: ['pets', 'animallovers'] },
  },
} satisfies Record<string, HashtagCategory>

/**
 * Serves both as the form's first choice and as the fallback for unknown keys. It must be a key of
 * `HASHTAG_CATEGORIES`, and the tests spell out its tags.
 */
export const DEFAULT_CATEGORY = 'elyapimi'

/**
 * Takes any string, since the key need not come from the list, and answers with the default
 * category when nothing matches.
 */
export function categoryOf(key: string): HashtagCategory {
  // Searching the entries sees only the object's own keys. Indexing with `constructor` would find
  // the inherited function instead, and `??` would let it through.
  return (
    Object.entries(HASHTAG_CATEGORIES).find(([id]) => id === key)?.[1] ?? HASHTAG_CATEGORIES[DEFAULT_CATEGORY]
  )
}
