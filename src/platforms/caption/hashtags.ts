/** Counts as the platforms do: a tag ends at the first hyphen, emoji or combining mark. */
export function countHashtags(text: string | null | undefined): number {
  return text?.match(/#[\p{L}0-9_]+/gu)?.length ?? 0
}

/** The tags of a text, each once and in its first spelling. */
export function listHashtags(text: string): string[] {
  const tags = new Map<string, string>()
  for (const [tag] of text.matchAll(/#[\p{L}\p{N}_]{2,40}/gu)) {
    const key = tag.toLocaleLowerCase('tr')
    if (!tags.has(key)) tags.set(key, tag)
  }
  return [...tags.values()]
}

/** The form in which a post's hashtag line is stored and sent; whatever is no tag disappears. */
export function normalizeHashtagText(text: string): string {
  return listHashtags(text).join(' ')
}
