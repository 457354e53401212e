import { safeHref } from '#core/config/safe-href.ts'

export type InlineRun =
  | { type: 'strong' | 'em' | 'code' | 'text'; text: string }
  | { type: 'link'; text: string; href: string }

export type ChatBlock =
  | { type: 'p'; inlines: InlineRun[] }
  /** A numbered list that does not begin with 1 has a `start`. */
  | { type: 'ul' | 'ol'; items: InlineRun[][]; start?: number }

const LIST_LINE = /^\s*(?:[-*]|(\d+)[.)])\s+(.+)$/

/** Underscores mark nothing, for user names and hashtags are full of them. */
const MARKED =
  /`(?<code>[^`]+)`|\*\*(?<strong>[^*]+)\*\*|(?<![\p{L}\d*])\*(?<em>[^*\s](?:[^*]*[^*\s])?)\*|\[(?<label>[^[\]]+)\]\((?<address>(?:[^\s()]|\([^\s()]*\))+)\)/gu

function runOf({ code, strong, em, label = '', address }: Partial<Record<string, string>>): InlineRun {
  if (code) return { type: 'code', text: code }
  if (strong) return { type: 'strong', text: strong }
  if (em) return { type: 'em', text: em }
  const href = safeHref(address)
  return href ? { type: 'link', text: label, href } : { type: 'text', text: label }
}

/** A marker without its partner stays text, and so does the label of a link that may not be followed. */
export function parseInlineRuns(text: string): InlineRun[] {
  const runs: InlineRun[] = []
  let done = 0
  for (const match of text.matchAll(MARKED)) {
    runs.push({ type: 'text', text: text.slice(done, match.index) }, runOf(match.groups!))
    done = match.index + match[0].length
  }
  runs.push({ type: 'text', text: text.slice(done) })
  return runs.filter((run) => run.text)
}

export function parseChatMarkdown(text: string): ChatBlock[] {
  const groups: { type: ChatBlock['type'] | 'blank'; lines: string[]; start: number }[] = []
  for (const line of text.split(/\r?\n/)) {
    const [, number, item] = LIST_LINE.exec(line) ?? []
    const listType = number ? 'ol' : 'ul'
    const otherType = line.trim() ? 'p' : 'blank'
    const type = item ? listType : otherType
    if (groups.at(-1)?.type !== type) groups.push({ type, lines: [], start: Number(number ?? 1) })
    groups.at(-1)!.lines.push((item ?? line).trim())
  }
  return groups.flatMap(({ type, lines, start }): ChatBlock[] => {
    if (type === 'blank') return []
    if (type === 'p') return [{ type, inlines: parseInlineRuns(lines.join(' ')) }]
    return [{ type, items: lines.map(parseInlineRuns), ...(start !== 1 && { start }) }]
  })
}
