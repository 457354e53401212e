export interface HashtagSet {
  id: string
  name: string
  /** Separated by blanks, as they were typed. */
  tags: string
}

export interface HashtagSetStat {
  setId: string
  posts: number
  /** None while no post of the set has been measured. */
  avgReach: number | null
}

export const MAX_SET_NAME = 40
export const MAX_SET_TAGS = 1300

const MOST_MERGED = 30

const piecesOf = (text: string) => text.split(/\s+/).filter(Boolean)

/** What stands in the field stays as it is, repeats included; the set adds what is not there yet. */
export function mergeHashtags(current: string, add: string): string {
  const pieces = piecesOf(current)
  const fresh = [...new Set(piecesOf(add))].filter((piece) => !pieces.includes(piece))
  return [...pieces, ...fresh].slice(0, MOST_MERGED).join(' ')
}
