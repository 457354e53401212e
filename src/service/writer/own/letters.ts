import type { Locale } from '#core/config/locale.ts'

/** People type Turkish on the English page too, and its dotted and dotless i must survive. */
function lettersOf(text: string, locale: Locale): Locale {
  return /[ığşçöüİĞŞÇÖÜ]/.test(text) ? 'tr' : locale
}

export function lowerCase(text: string, locale: Locale): string {
  return text.toLocaleLowerCase(lettersOf(text, locale))
}

/** Leaves alone what is spelled on purpose: "iPhone", an address, a handle. */
export function capitalise(text: string, locale: Locale): string {
  if (/^\S*(?:\p{Lu}|[@/]|\.\p{L})/u.test(text)) return text
  return text.charAt(0).toLocaleUpperCase(locale) + text.slice(1)
}

/** Ends with a full stop, unless there is a mark, an emoji or an address at the end. */
export function asSentence(text: string, locale: Locale): string {
  const isOpen = /[\p{L}\p{N})%₺]$/u.test(text) && !/(?:https?:|www\.|@)\S*$/.test(text)
  return capitalise(text, locale) + (isOpen ? '.' : '')
}
