export const IMPORT_MAX_BYTES = 5 * 1024 * 1024

export const IMPORT_TOO_LARGE = {
  tr: 'Dosya 5 MB’tan büyük. Böl ve parça parça yükle.',
  en: 'The file is larger than 5 MB. Split it and send it in parts.',
}

export const PRODUCT_CSV_TEMPLATE = [
  'ad;foto;fiyat;indirim;stok;malzeme;renk;kullanim;etiketler',
  'Kupa;https://magazam.example/kupa.jpg;250;;12;Seramik;Beyaz;Bulaşık makinesinde yıkanabilir;#kupa #seramik',
].join('\n')

export interface CsvImport {
  saved: number
  errors: string[]
  /** What was joined, and what was not read. Only the local service says this. */
  notes?: string[]
}

/** Excel on a Turkish Windows writes windows-1254, whose letters are never valid UTF-8. */
export function decodeTurkish(bytes: ArrayBuffer | Uint8Array): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes)
  } catch {
    return new TextDecoder('windows-1254').decode(bytes)
  }
}
