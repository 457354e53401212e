import { plainLetters } from '#locale/letters.ts'

/**
 * The template's columns under the names that people and stores give them: words of which a header has at least one,
 * and words that may stand beside them. With any other word it is another column: "Alış fiyatı", "Stok kodu".
 */
const HEADER_WORDS = {
  ad: [
    'ad|adi|isim|ismi|baslik|basligi|urun|urunler|name|title|product',
    'urunun|mal|malin|malzeme|malzemenin|stok|hizmet|tam',
  ],
  foto: [
    'foto|fotograf|fotografi|fotograflar|fotograflari|resim|resmi|resimler|resimleri|gorsel|gorseli|gorseller|gorselleri|image|images|photo|picture',
    'urun|urunun|fotografin|resmin|gorselin|ana|kapak|link|linki|linkleri|url|urlsi|adres|adresi|baglanti|baglantisi|yolu|src|https|1',
  ],
  fiyat: [
    'fiyat|fiyati|fiyatlar|ucret|ucreti|price',
    'urun|urunun|satis|satilacak|birim|liste|etiket|perakende|pesin|nakit|normal|guncel|yeni|son|web|internet|trendyolda|tl|try|kdv|kdvli|dahil|1|regular|variant|unit|selling',
  ],
  indirim: ['indirim|iskonto|discount', 'orani|yuzde|yuzdesi|percent|rate'],
  stok: [
    'stok|stogu|stoklar|adet|adeti|adedi|miktar|miktari|sayi|sayisi|tane|kalan|eldeki|elimdeki|elimizdeki|mevcut|envanter|stock|quantity|qty',
    'urun|urunun|elde|stokta|stoktaki|depodaki|kac|var|depo|ana|toplam|variant|inventory|available|count',
  ],
  malzeme: ['malzeme|malzemesi|materyal|materyali|kumas|kumasi|material|fabric', 'urun|cinsi|turu|tipi'],
  renk: ['renk|rengi|renkler|color|colour', 'urun|urunun|web'],
  kullanim: ['kullanim|kullanimi|bakim|bakimi|yikama', 'urun|talimati|talimatlari|sekli|bilgisi|notu|ve'],
  etiketler: ['etiket|etiketi|etiketler|etiketleri|hashtag|hashtags|hashtagler|tag|tags', 'urun|sabit'],
  /** A store's own name for a product: its further rows carry this, and leave the title empty. */
  grup: ['handle', 'urun'],
}

export type Column = keyof typeof HEADER_WORDS

/** Of two columns with the same meaning, the first that says this counts: "Satış fiyatı" beside "Liste fiyatı". */
const CLEAREST: Partial<Record<Column, RegExp>> = {
  fiyat: /satis|satilacak|selling/,
  stok: /stok|stogu|stock/,
}

/** No header is longer, and a file can hold a line of megabytes. */
const LONGEST_HEADER = 60

const PATTERNS = Object.entries(HEADER_WORDS).map(
  ([column, [naming, beside]]) =>
    [column as Column, new RegExp(`^(?:${beside})*(?:${naming})(?:${naming}|${beside})*$`)] as const,
)

/** However it is written: "Fiyat (TL)", "SATIŞ FİYATI", "SatisFiyati". */
function columnNamed(header: string): { column: Column; isClearest: boolean } | undefined {
  if (header.length > LONGEST_HEADER) return undefined
  const letters = plainLetters(header).replace(/[^a-z\d]/g, '')
  const column = PATTERNS.find(([, pattern]) => pattern.test(letters))?.[0]
  return column && { column, isClearest: CLEAREST[column]?.test(letters) ?? false }
}

export interface Columns {
  count: number
  places: Map<Column, number>
  unread: string[]
}

export function readHeader(cells: string[]): Columns {
  const named = cells.flatMap((header, place) => {
    const meaning = columnNamed(header)
    return meaning ? { place, ...meaning } : []
  })
  const places = new Map<Column, number>()
  for (const { column, place } of named.toSorted((a, b) => Number(b.isClearest) - Number(a.isClearest)))
    if (!places.has(column)) places.set(column, place)
  const read = new Set(places.values())
  return { count: cells.length, places, unread: cells.filter((header, place) => header && !read.has(place)) }
}
