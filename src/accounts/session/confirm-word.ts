export const DELETE_CONFIRM_WORD = 'SİL'

/** Whichever i the keyboard has: sil, sıl, SIL and SİL all confirm. */
export function isDeleteConfirmWord(typed: unknown): boolean {
  if (typeof typed !== 'string') return false
  return typed.trim().toLocaleUpperCase('tr-TR').replaceAll('I', 'İ') === DELETE_CONFIRM_WORD
}
