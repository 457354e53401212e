import { plainLetters } from '#locale/letters.ts'

const FOREIGN = 'dov|usd|eur|euro|avro|dolar|dollar|gbp|sterlin|doviz|dovizli'
const WITHOUT_VAT = 'artikdv'
/** What a price may be for. */
const UNIT = 'kg|kilo|metre|adet|tane|porsiyon|gecelik'
const WITH_VAT =
  'kdvli|kdvdahil|kdvsidahil|vergidahil|vergilerdahil|taxincl|taxincluded|inclvat|incltax|withvat|withtax'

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
    'fiyat|fiyati|fiyatlar|fiat|fiati|ucret|ucreti|price',
    `urun|urunun|satis|satilacak|birim|liste|etiket|perakende|pesin|nakit|normal|guncel|yeni|son|web|internet|trendyolda|tl|try|1|regular|variant|unit|selling|kdv|${UNIT}|${WITH_VAT}|${WITHOUT_VAT}|${FOREIGN}`,
  ],
  indirim: ['indirim|iskonto|discount', 'orani|yuzde|yuzdesi|percent|rate|tl|try'],
  indirimliFiyat: [
    'indirimli|kampanyali|sale|discounted',
    `fiyat|fiyati|ucret|price|urun|satis|tl|try|kdv|${WITH_VAT}`,
  ],
  /** Of the discounted price, which then holds for some days only. */
  indirimTarihi: [
    'tarih|tarihi|tarihleri|date|dates',
    'indirimli|indirim|fiyat|fiyatin|basladigi|baslangic|bittigi|bitis|sale|price|effective|starts|ends|start|end',
  ],
  stok: [
    'stok|stogu|stoklar|adet|adeti|adedi|miktar|miktari|sayi|sayisi|tane|kalan|eldeki|elimdeki|elimizdeki|mevcut|envanter|stock|quantity|qty',
    'urun|urunun|elde|stokta|stoktaki|depodaki|fiili|kac|var|depo|ana|toplam|durum|durumu|variant|inventory|available|count',
  ],
  /** Empty where a store counts none, and says 0 for it. */
  stokSayan: ['inventorytracker', 'variant'],
  /** What has sold out can still be ordered. */
  stoksuzSatis: [
    'inventorypolicy|stogutukenincesatmayadevamet|yoksatmayaizin|backordersallowed',
    'variant|ver',
  ],
  satista: [
    'satista|yayinda|yayimlanmis|yayinlanmis|aktif|aktiflik|durum|durumu|published|active|status',
    'urun|satis|varyant|variant|product|mi',
  ],
  silindi: ['silindi|silinmis|deleted', 'urun|mi'],
  malzeme: ['malzeme|malzemesi|materyal|materyali|kumas|kumasi|material|fabric', 'urun|cinsi|turu|tipi'],
  renk: ['renk|rengi|renkler|color|colour', 'urun|urunun|web'],
  /** What makes it another thing to customers, who may ask for it by this name. */
  cesit: ['cesit|cesidi|koku|kokusu|aroma|aromasi|tat|tadi|gramaj|gramaji|scent|flavou?r', 'urun'],
  kullanim: ['kullanim|kullanimi|bakim|bakimi|yikama', 'urun|talimati|talimatlari|sekli|bilgisi|notu|ve'],
  etiketler: ['etiket|etiketi|etiketler|etiketleri|hashtag|hashtags|hashtagler|tag|tags', 'urun|sabit'],
  /** A store's own name for a product: its further rows carry this, and leave the title empty. */
  grup: ['handle', 'urun'],
  kod: [
    'kod|kodu|sku|barkod|barkodu|barcode',
    'stok|urun|urunun|malzeme|mal|hizmet|satici|variant|item|product|stock',
  ],
  /** Of the price. */
  paraBirimi: [
    'parabirimi|parabr|paracinsi|pb|doviz|dovizi|dov|currency',
    'satis|fiyat|fiyati|urun|cinsi|tip|tipi|turu|kodu|code|abbr',
  ],
  kdv: ['kdv|vergi|vat|tax', 'satis|perakende|urun|orani|yuzde|yuzdesi|rate|percent'],
  /** Whether the price holds it, or what the price is with it. */
  kdvDahil: ['kdvdahil|kdvdh|kdvdurumu|taxincluded|vatincluded', 'satis|fiyat|fiyata|fiyati|haric|mi'],
}

export type Column = keyof typeof HEADER_WORDS

const IS_FOREIGN = new RegExp(FOREIGN)
const IS_WITH_VAT = new RegExp(WITH_VAT)
const IS_LIRA = /tl|try/

/** Of several columns with one meaning, the clearest counts, by the first of these that only one of them has. */
const CLEAREST: Partial<Record<Column, RegExp[]>> = {
  // "Satış fiyatı" beside "KDV dahil satış fiyatı", "Liste fiyatı" and "Fiyat €".
  fiyat: [
    new RegExp(`^(?!.*(?:${FOREIGN}))`),
    new RegExp(`^(?!.*(?:liste|etiket|normal|regular)).*(?:${WITH_VAT})`),
    /satis|satilacak|selling/,
    new RegExp(`^(?!.*(?:${UNIT}))`),
  ],
  stok: [/stok|stogu|stock/],
  kod: [/stok|stock|sku/],
  paraBirimi: [/satis|kodu|code/],
  indirimTarihi: [/bit|end/],
  satista: [/status|durum/],
}

/** No header is longer, and a file can hold a line of megabytes. */
const LONGEST_HEADER = 60

const PATTERNS = Object.entries(HEADER_WORDS).map(
  ([column, [naming, beside]]) =>
    [column as Column, new RegExp(`^(?:${beside})*(?:${naming})(?:${naming}|${beside})*$`)] as const,
)

const SIGNS: Record<string, string> = {
  '₺': 'tl',
  $: 'dolar',
  '€': 'euro',
  '£': 'sterlin',
  '%': 'yuzde',
  '+': 'arti',
}

/** "Stok:Ev" */
const PLACE_OF_STOCK = /^(stok|stock)\s*:.*/

/** However it is written: "Fiyat (TL)", "SATIŞ FİYATI", "SatisFiyati". */
function lettersIn(header: string): string {
  if (header.length > LONGEST_HEADER) return ''
  return plainLetters(header)
    .replace(PLACE_OF_STOCK, '$1')
    .replace(/[₺$€£%+]/g, (sign) => SIGNS[sign]!)
    .replace(/[^a-z\d]/g, '')
}

function columnNamed(letters: string): { column: Column; clearness: string } | undefined {
  const column = PATTERNS.find(([, pattern]) => pattern.test(letters))?.[0]
  const clearness = column && CLEAREST[column]?.map((pattern) => Number(pattern.test(letters))).join('')
  return column && { column, clearness: clearness ?? '' }
}

/** What the shop or a dealer pays: "Son alış", "Geliş fiyatı", "Bayi fiyatı", "Toptan fiyat". */
const BOUGHT =
  /^(?:son|ortalama)?(?:alis|alim|gelis)(?!ver)|(?:alis|bayi|depocu|net|toptan)(?:fi|$)|maliyet|buyingprice|purchaseprice|^cost/
const KIND_OF_DISCOUNT = /^(?:indirim|iskonto|discount)(?:tipi|turu|type)$/

/** Beside a buying price "iskonto" is the supplier's, and beside a kind of discount the number may be lira. */
function isDiscountUnsure(discount: string, letters: string[]): boolean {
  const isBought = discount.includes('iskonto') && letters.some((each) => BOUGHT.test(each))
  return isBought || IS_LIRA.test(discount) || letters.some((each) => KIND_OF_DISCOUNT.test(each))
}

/** "Alış" and "Satış", "Toptan" and "Perakende": two prices, or what has come and gone. */
function pairIn(letters: string[]): Columns['pair'] {
  const bought = letters.findIndex((each) => /^(?:alis|gelis|toptan)$/.test(each))
  const sold = letters.findIndex((each) => /^(?:satis|perakende)$/.test(each))
  return bought < 0 || sold < 0 ? undefined : { bought, sold }
}

export interface Columns {
  count: number
  /** All headings, however they are written: tells the files of one program from those of others. */
  header: string
  places: Map<Column, number>
  /** Headings of columns that were not understood, by their places. */
  unread: Map<number, string>
  /** Where a store counts what each of its places holds. */
  stockPlaces: number[]
  /** None of its prices is in lira. */
  isForeign: boolean
  /** Each price holds the VAT, whatever else the file says. */
  isWithVat: boolean
  /** "Fiyat + KDV". */
  isWithoutVat: boolean
  /** There is a column for discounts, read or not. */
  hasDiscounts: boolean
  /** Of the two, the price would be the second. */
  pair?: { bought: number; sold: number }
  /** The heading of the column that was taken for the names, where none says so. */
  guessedName?: string
}

export function readHeader(cells: string[]): Columns {
  const letters = cells.map(lettersIn)
  const named = letters.flatMap((each, place) => {
    const meaning = columnNamed(each)
    return meaning ? { place, ...meaning } : []
  })
  const places = new Map<Column, number>()
  for (const { column, place } of named.toSorted((a, b) => b.clearness.localeCompare(a.clearness)))
    if (!places.has(column)) places.set(column, place)
  const lettersOf = (column: Column) => letters[places.get(column) ?? -1] ?? ''
  const [price, hasDiscounts] = [lettersOf('fiyat'), places.has('indirim')]
  if (isDiscountUnsure(lettersOf('indirim'), letters)) places.delete('indirim')
  // Beside "Döviz fiyatı", or under "Fiyat (TL)", the currency is not that of this price.
  const isForeign = (each: string) => IS_FOREIGN.test(each)
  const hasOther = named.some(({ column, place }) => column === 'fiyat' && isForeign(letters[place]!))
  if (IS_LIRA.test(price) || (hasOther && !isForeign(price))) places.delete('paraBirimi')
  const stockPlaces = cells.flatMap((cell, place) => (PLACE_OF_STOCK.test(plainLetters(cell)) ? place : []))
  const read = new Set([...places.values(), ...stockPlaces])
  return {
    count: cells.length,
    header: letters.join(' '),
    places,
    unread: new Map([...cells.entries()].filter(([place]) => !read.has(place))),
    stockPlaces,
    isForeign: isForeign(price),
    isWithVat: IS_WITH_VAT.test(price),
    isWithoutVat: price.includes(WITHOUT_VAT),
    hasDiscounts,
    pair: places.has('fiyat') ? undefined : pairIn(letters),
  }
}
