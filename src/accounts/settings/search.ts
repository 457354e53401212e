/** Each block has fixed words in both languages; the visible labels are not searched. */
export function searchMatch(search: string, words: string): boolean {
  return words.includes(search.trim().toLowerCase())
}
