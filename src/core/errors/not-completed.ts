/** For a failure without a sentence of its own, on a screen that is Turkish in both languages. */
export const NOT_COMPLETED = { fallback: 'İşlem tamamlanamadı' }
