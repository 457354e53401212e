import { plainLetters } from '#locale/letters.ts'

type Part = string | false | undefined

export const lines = (...parts: Part[]): string => parts.filter(Boolean).join('\n')
export const paragraphs = (...parts: Part[]): string => parts.filter(Boolean).join('\n\n')

const stemsOf = (text: string) => plainLetters(text).match(/(?<!\p{L})\p{L}{5}/gu) ?? []

/** Those that have no longer word of a text, whatever its ending. */
export function sayingMore(all: string[], text: string): string[] {
  const said: string[] = stemsOf(text)
  return all.filter((line) => !stemsOf(line).some((stem) => said.includes(stem)))
}
