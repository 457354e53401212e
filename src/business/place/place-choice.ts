/** A place that a post can be tagged with: the id of its page and its name. */
export interface PlaceChoice {
  id: string
  name: string
}

export function normalizePlace(
  place: { id?: string | null; name?: string | null } | null | undefined,
): PlaceChoice | null {
  const id = place?.id?.trim() ?? ''
  const name = place?.name?.trim().slice(0, 120)
  return /^\d{5,32}$/.test(id) && name ? { id, name } : null
}
