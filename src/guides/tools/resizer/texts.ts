/*
 * Holds the resizer's wording in Turkish and English, picked with `RESIZER_TOOL_TEXTS[lang]`.
 */
import { defineTexts } from '#core/config/locale.ts'

/**
 * `notHandedOver` serves both a picture that could not be read and a hand-over that was refused.
 * It points to the download because that link does not depend on either step.
 */
export const RESIZER_TOOL_TEXTS = defineTexts({
  tr: {
    pick: 'Fotoğraf seç veya sürükle',
    hint: 'JPEG, PNG, WebP, HEIC, AVIF, TIFF, GIF, BMP, RAW. Dosya cihazından çıkmaz.',
    converting: 'Dönüştürülüyor…',
    download: 'JPEG indir',
    fail: 'Bu dosya açılamadı. Başka bir dosya dene.',
    result: 'Sonuç',
    handOver: 'Pelora ile paylaş',
    notHandedOver: "Fotoğraf aktarılamadı. JPEG'i indirip gönderine ekle.",
  },
  en: {
    pick: 'Choose or drop a photo',
    hint: 'JPEG, PNG, WebP, HEIC, AVIF, TIFF, GIF, BMP, RAW. The file never leaves your device.',
    converting: 'Converting…',
    download: 'Download JPEG',
    fail: 'This file could not be opened. Try another file.',
    result: 'Result',
    handOver: 'Share it with Pelora',
    notHandedOver: 'The photo could not be handed over. Download the JPEG and add it to your post.',
  },
})
