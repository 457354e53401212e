/** One question with its answer in plain text. The question is its key within a list. */
export interface FaqItem {
  q: string
  a: string
}

/** The title is the group's key and the source of its heading anchor. */
export interface FaqGroup {
  title: string
  items: FaqItem[]
}

/** A section of the shop desk's features page. One marked `soon` is not shown there. */
export interface FeatureQuestion {
  q: string
  paragraphs: string[]
  soon?: boolean
}
