import { searchFor } from '#locale/search.ts'

/** Each block has words in both languages, beside what is to be read on it. */
export const searchMatch = (search: string, words: string): boolean => searchFor(search)(words)
