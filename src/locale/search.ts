const SIGNS = /[\\^$.*+?()[\]{}|]/g
const ANY_I = /[iıIİ]/g

/**
 * Tells whether a text holds what was typed, in any case. The four letters i count as one: by Turkish rules
 * "Insights" would hide from "ins", by English ones "ISPANAK" from "ıspanak". A pattern, because turning
 * thousands of captions into lower case takes longer than a key press may.
 */
export function searchFor(typed: string): (text: string) => boolean {
  const pattern = new RegExp(typed.trim().replace(SIGNS, '\\$&').replace(ANY_I, ANY_I.source), 'i')
  return (text) => pattern.test(text)
}
