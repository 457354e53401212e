/** The parts that a caption can have. All but the name may be empty. */
export interface CaptionParts {
  /** With its emoji, where it has one. */
  title: string
  /** "Lead: name", or the title where there is no lead. */
  ledTitle: string
  /** What the shopkeeper told. Every shape has it. */
  facts: string
  ideas: string
  question: string
  invitation: string
  /** The question, or the invitation where there is none. */
  lastWord: string
  signature: string
}

/** Its paragraphs, and in each the parts that stand below each other. */
type Shape = (keyof CaptionParts)[][]

export const lines = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('\n')
export const paragraphs = (...parts: (string | false | undefined)[]) => parts.filter(Boolean).join('\n\n')

/** There are five, a number that no list of lines has, so that a line does not always come in the same shape. */
export const SHAPES: Shape[] = [
  [['ledTitle'], ['facts'], ['ideas'], ['invitation', 'signature']],
  [['title', 'facts'], ['ideas', 'lastWord'], ['signature']],
  [['ledTitle', 'ideas'], ['facts'], ['question'], ['invitation', 'signature']],
  [['ledTitle', 'facts'], ['invitation'], ['signature']],
  [['title', 'ideas'], ['facts'], ['invitation', 'signature']],
]

/** A long text leaves nothing out. */
export const LONG_SHAPES: Shape[] = [
  [['ledTitle'], ['facts'], ['ideas'], ['question'], ['invitation', 'signature']],
  [['title', 'facts'], ['ideas'], ['question', 'invitation'], ['signature']],
  [['ledTitle'], ['ideas'], ['facts', 'invitation'], ['question'], ['signature']],
]

export const inShape = (parts: CaptionParts, shape: Shape) =>
  paragraphs(...shape.map((paragraph) => lines(...paragraph.map((part) => parts[part]))))
