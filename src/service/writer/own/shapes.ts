/** The parts that a caption can have. All but the name may be empty. */
export interface CaptionParts {
  /** With its emoji, where it has one. */
  title: string
  /** "Lead: name", or the title where there is no lead. */
  ledTitle: string
  /** The lead alone, for the line above the title. */
  lead: string
  /** What the shopkeeper told. Every shape has it. */
  facts: string
  ideas: string
  question: string
  invitation: string
  signature: string
}

type Shape = (parts: CaptionParts) => string

export const lines = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('\n')
export const paragraphs = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('\n\n')

/** There are five, a number that no list of lines has, so that a line does not always come in the same shape. */
export const CHATTY_SHAPES: Shape[] = [
  (parts) => paragraphs(parts.ledTitle, parts.facts, parts.ideas, lines(parts.invitation, parts.signature)),
  (parts) =>
    paragraphs(
      lines(parts.title, parts.facts),
      lines(parts.ideas, parts.question || parts.invitation),
      parts.signature,
    ),
  (parts) =>
    paragraphs(
      lines(parts.lead, parts.title),
      parts.facts,
      parts.question,
      lines(parts.invitation, parts.signature),
    ),
  (parts) => paragraphs(lines(parts.ledTitle, parts.facts), parts.ideas || parts.invitation, parts.signature),
  (parts) =>
    paragraphs(lines(parts.title, parts.ideas), parts.facts, lines(parts.invitation, parts.signature)),
]

/** A text that sells or informs asks no question, and always says how to reach the shop. */
export const PLAIN_SHAPES: Shape[] = [
  (parts) => paragraphs(parts.ledTitle, parts.facts, parts.ideas, lines(parts.invitation, parts.signature)),
  (parts) =>
    paragraphs(lines(parts.title, parts.facts), lines(parts.ideas, parts.invitation), parts.signature),
  (parts) => paragraphs(lines(parts.ledTitle, parts.facts), parts.invitation, parts.signature),
  (parts) =>
    paragraphs(lines(parts.title, parts.ideas), parts.facts, lines(parts.invitation, parts.signature)),
  (parts) => paragraphs(parts.ledTitle, lines(parts.facts, parts.invitation), parts.signature),
]

/** A long text leaves nothing out. */
export const LONG_SHAPES: Shape[] = [
  (parts) =>
    paragraphs(
      parts.ledTitle,
      parts.facts,
      parts.ideas,
      parts.question,
      lines(parts.invitation, parts.signature),
    ),
  (parts) =>
    paragraphs(
      lines(parts.title, parts.facts),
      parts.ideas,
      lines(parts.question, parts.invitation),
      parts.signature,
    ),
  (parts) =>
    paragraphs(
      parts.ledTitle,
      parts.ideas,
      lines(parts.facts, parts.invitation),
      parts.question,
      parts.signature,
    ),
]
