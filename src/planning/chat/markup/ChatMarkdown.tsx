/*
 * Draws the blocks that `parseChatMarkdown` finds in an answer: paragraphs and lists, each filled
 * with its inline runs. Apart from text and links, a `type` doubles as the tag name, so a new type
 * in the parser needs a tag of that name or a branch here.
 */
import { type InlineRun, parseChatMarkdown } from './chat-markdown.ts'

/** An answer becomes elements, never HTML: what a provider writes cannot run. */
export function ChatMarkdown({ text }: { text: string }) {
  return (
    <div className="chat-markdown" translate="no">
      {parseChatMarkdown(text).map((block, place) =>
        block.type === 'p' ? (
          <p key={place}>
            <ChatInlineRuns inlines={block.inlines} />
          </p>
        ) : (
          <block.type key={place} start={block.start}>
            {block.items.map((inlines, item) => (
              <li key={item}>
                <ChatInlineRuns inlines={inlines} />
              </li>
            ))}
          </block.type>
        ),
      )}
    </div>
  )
}

function ChatInlineRuns({ inlines }: { inlines: InlineRun[] }) {
  return inlines.map((run, place) => {
    // A bare string needs no key in an array, unlike the elements below.
    if (run.type === 'text') return run.text
    if (run.type !== 'link') return <run.type key={place}>{run.text}</run.type>
    return (
      <a key={place} className="ui-link" href={run.href} target="_blank" rel="noopener noreferrer">
        {run.text}
      </a>
    )
  })
}
