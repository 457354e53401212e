export const IMPORT_MAX_BYTES = 5 * 1024 * 1024

export const IMPORT_TOO_LARGE = {
  tr: 'Dosya 5 MB’tan büyük. Böl ve parça parça yükle.',
  en: 'The file is larger than 5 MB. Split it and send it in parts.',
}

export const PRODUCT_CSV_TEMPLATE = [
  'ad;foto;fiyat;indirim;stok;malzeme;renk;kullanim;etiketler',
  'Kupa;https://magazam.example/kupa.jpg;250;;12;Seramik;Beyaz;Bulaşık makinesinde yıkanabilir;#kupa #seramik',
].join('\n')

/** What a shopkeeper should know of a file that was read, the most important first. */
export const IMPORT_NOTES = [
  'oldPlans',
  'missing',
  'notOffered',
  'otherCurrency',
  'withoutVat',
  'noPrice',
  'severalPrices',
  'lostPrice',
  'moneyDiscount',
  'severalDiscounts',
  'lostDiscount',
  'ownDiscount',
  'partial',
  'countedByStore',
  'ownPhoto',
  'joined',
  'repeated',
  'guessedName',
  'unread',
] as const

export interface ImportNote {
  about: (typeof IMPORT_NOTES)[number]
  /** Of products, columns or rows. */
  names: string[]
}

export interface CsvImport {
  saved: number
  errors: string[]
  /** Only the local service says this. */
  notes?: ImportNote[]
}

export function decodeUtf8(bytes: ArrayBuffer | Uint8Array): string | undefined {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes)
  } catch {
    return undefined
  }
}

/** Excel on a Turkish Windows writes windows-1254, whose letters are never valid UTF-8. */
export const decodeTurkish = (bytes: ArrayBuffer | Uint8Array): string =>
  decodeUtf8(bytes) ?? new TextDecoder('windows-1254').decode(bytes)
