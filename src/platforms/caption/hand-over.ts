/** A caption as a writing tool answers it, with its tags apart. */
export interface TaggedCaption {
  caption: string
  hashtags: string[]
}

/** What is copied, or put into the composer as its ready caption. */
export const handOverText = ({ caption, hashtags }: TaggedCaption) =>
  `${caption}\n\n${hashtags.join(' ')}`.trim()
