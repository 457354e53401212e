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
    'fiyat|fiyati|ucret|ucreti|price',
    'urun|urunun|satis|satilacak|birim|liste|etiket|perakende|pesin|nakit|normal|guncel|son|web|internet|trendyolda|tl|try|kdv|kdvli|dahil|1|regular|variant|unit|selling',
  ],
  indirim: ['indirim|iskonto|discount', 'orani|yuzde|yuzdesi|percent|rate'],
  stok: [
    'stok|stogu|adet|adeti|adedi|miktar|miktari|sayi|sayisi|tane|kalan|eldeki|elimizdeki|mevcut|envanter|stock|quantity|qty',
    'urun|urunun|elde|stokta|stoktaki|depodaki|kac|var|depo|ana|toplam|variant|inventory|available',
  ],
  malzeme: ['malzeme|malzemesi|materyal|materyali|kumas|kumasi|material|fabric', 'urun|cinsi|turu|tipi'],
  renk: ['renk|rengi|renkler|color|colour', 'urun|urunun|web'],
  kullanim: ['kullanim|kullanimi|bakim|bakimi|yikama', 'urun|talimati|talimatlari|sekli|bilgisi|notu|ve'],
  etiketler: ['etiket|etiketi|etiketler|etiketleri|hashtag|hashtags|hashtagler|tag|tags', 'urun|sabit'],
  /** A store's own name for a product: its further rows carry this, and leave the title empty. */
  grup: ['handle', 'urun'],
}

export type Column = keyof typeof HEADER_WORDS

/** No header is longer, and a file can hold a line of megabytes. */
const LONGEST_HEADER = 60

const PATTERNS = Object.entries(HEADER_WORDS).map(
  ([column, [naming, beside]]) =>
    [column as Column, new RegExp(`^(?:${beside})*(?:${naming})(?:${naming}|${beside})*$`)] as const,
)

/** However it is written: "Fiyat (TL)", "SATIŞ FİYATI", "SatisFiyati". */
function columnNamed(header: string): Column | undefined {
  if (header.length > LONGEST_HEADER) return undefined
  const letters = plainLetters(header).replace(/[^a-z\d]/g, '')
  return PATTERNS.find(([, pattern]) => pattern.test(letters))?.[0]
}

export interface Columns {
  count: number
  /** Of two columns with the same meaning, the first one counts. */
  places: Map<Column, number>
  unread: string[]
}

export function readHeader(cells: string[]): Columns {
  const places = new Map<Column, number>()
  const unread: string[] = []
  cells.forEach((header, place) => {
    const column = columnNamed(header)
    if (column && !places.has(column)) places.set(column, place)
    else if (header) unread.push(header)
  })
  return { count: cells.length, places, unread }
}
