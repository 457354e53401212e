/**
 * What is left of a text that was sent while its writer went on. A word that was changed since makes it another text,
 * which stays whole.
 */
export function restOf(text: string, sent: string): string {
  const beginning = sent.trimEnd()
  const rest = text.startsWith(beginning) ? text.slice(beginning.length) : text
  return /^\S/.test(rest) ? text : rest.trimStart()
}
