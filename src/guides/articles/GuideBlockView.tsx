/*
 * Turns one parsed block into its HTML element; paragraphs and list items also get their links
 * drawn.
 */
import { type GuideBlock, splitInlineLinks } from './guide-body.ts'

function GuideInlineText({ text }: { text: string }) {
  return splitInlineLinks(text).map((part, index) =>
    part.href ? (
      <a key={index} href={part.href} className="ui-link">
        {part.text}
      </a>
    ) : (
      part.text
    ),
  )
}

function Items({ texts }: { texts: string[] }) {
  return texts.map((text) => (
    <li key={text}>
      <GuideInlineText text={text} />
    </li>
  ))
}

export function GuideBlockView({ block }: { block: GuideBlock }) {
  if ('p' in block) {
    return (
      <p>
        <GuideInlineText text={block.p} />
      </p>
    )
  }
  // A sub-heading is printed as it is, so link syntax in it would show its brackets.
  if ('h3' in block) return <h3>{block.h3}</h3>
  // The parser has cut the steps' numbers off, and `ol` counts them anew from 1.
  return 'list' in block ? (
    <ul>
      <Items texts={block.list} />
    </ul>
  ) : (
    <ol>
      <Items texts={block.steps} />
    </ol>
  )
}
