const PLAIN_LETTERS: Record<string, string> = { ı: 'i', ğ: 'g', ü: 'u', ş: 's', ö: 'o', ç: 'c' }

/** The anchor of a group's heading, from its title in either language. */
export function faqSectionSlug(title: string): string {
  return title
    .toLocaleLowerCase('tr')
    .replace(/[ığüşöç]/g, (letter) => PLAIN_LETTERS[letter] ?? letter)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
}
