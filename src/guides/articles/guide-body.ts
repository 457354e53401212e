// The light syntax that guides are written in. Blocks are separated by an empty line; "## " opens a section,
// "### " a sub-heading, "- " a list item, "1. " a step, and [label](/path) is a link within the site.

export type GuideBlock = { p: string } | { h3: string } | { list: string[] } | { steps: string[] }

export interface GuideSection {
  heading: string
  blocks: GuideBlock[]
}

export interface GuideBody {
  intro: string[]
  sections: GuideSection[]
}

export interface InlinePart {
  text: string
  href?: string
}

const STEP = /^\d+\.\s+/
// Two slashes would lead to another site.
const LINK = /\[([^[\]]+)\]\((\/(?!\/)[a-z0-9/_-]*)\)/gi

const paragraphOf = (lines: string[]): GuideBlock[] => (lines.length > 0 ? [{ p: lines.join(' ') }] : [])

function blocksOf(lines: string[]): GuideBlock[] {
  const [first, ...rest] = lines
  if (first === undefined) return []
  if (first.startsWith('### ')) return [{ h3: first.slice(4).trim() }, ...paragraphOf(rest)]
  if (lines.every((line) => line.startsWith('- ')))
    return [{ list: lines.map((line) => line.slice(2).trim()) }]
  if (lines.every((line) => STEP.test(line))) return [{ steps: lines.map((line) => line.replace(STEP, '')) }]
  return paragraphOf(lines)
}

/** Never fails: what it does not recognise is a paragraph, and before the first section only paragraphs stay. */
export function parseGuideBody(source: string): GuideBody {
  const body: GuideBody = { intro: [], sections: [] }
  for (const chunk of source.replaceAll('\r\n', '\n').split(/\n{2,}/)) {
    const lines = chunk
      .split('\n')
      .map((line) => line.trim())
      .filter(Boolean)
    const [first, ...rest] = lines
    const section = body.sections.at(-1)
    if (first?.startsWith('## '))
      body.sections.push({ heading: first.slice(3).trim(), blocks: paragraphOf(rest) })
    else if (section) section.blocks.push(...blocksOf(lines))
    else body.intro.push(...blocksOf(lines).flatMap((block) => ('p' in block ? block.p : [])))
  }
  return body
}

/** What only looks like a link stays text, brackets and all. */
export function splitInlineLinks(text: string): InlinePart[] {
  const parts: InlinePart[] = []
  let end = 0
  for (const { 0: written, 1: label = '', 2: href, index } of text.matchAll(LINK)) {
    parts.push({ text: text.slice(end, index) }, { text: label, href })
    end = index + written.length
  }
  return [...parts, { text: text.slice(end) }].filter((part) => part.text)
}
