/*
 * Lists earlier conversations in a folded section with their number beside the title, and hands
 * the id of a chosen one to the caller.
 */
import { History } from 'lucide-react'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import type { AssistantThreadSummary } from './chat.ts'

interface ChatHistoryProps {
  history: AssistantThreadSummary[]
  /**
   * The row with this id is marked as current; on the others the attribute is left out.
   */
  openId: string
  onOpen: (id: string) => void
}

export function ChatHistory({ history, openId, onOpen }: ChatHistoryProps) {
  // Without earlier conversations the whole section is absent, not an empty fold with a zero.
  if (history.length === 0) return null
  return (
    <Disclosure icon={<History />} title={<span lang="tr">Geçmiş Sohbetler</span>} note={history.length}>
      <ul className="chat-history">
        {history.map(({ id, title }) => (
          <li key={id}>
            <button
              type="button"
              className="ui-row"
              aria-current={id === openId || undefined}
              onClick={() => onOpen(id)}
            >
              <span className="truncate" translate="no">
                💬 {title}
              </span>
            </button>
          </li>
        ))}
      </ul>
    </Disclosure>
  )
}
