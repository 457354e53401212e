import type { Entry, InboxFilter, InboxTab } from './entries.ts'

/** The open entry and what is typed for it. They change together, so a text never meets another customer. */
interface Held {
  key: string
  name: string
  text: string
}

export interface Selection {
  tab: InboxTab
  filter: InboxFilter
  /** Null until the list has something to show; its first entry is then held. */
  held: Held | null
  /** A person chose it, which on a phone opens it. */
  isPicked: boolean
  /** What was being typed for an entry that then left the inbox. */
  orphan: Held | null
  /** By the id of the item that each was written for. */
  suggestions: Record<string, string | undefined>
}

export type SelectionEvent =
  | { type: 'narrowed'; to: { tab: InboxTab } | { filter: InboxFilter } }
  | { type: 'picked'; entry: Entry }
  /** The held entry is not in the inbox, and this one takes its place. */
  | { type: 'replaced'; entry: Entry | undefined }
  | { type: 'typed'; key: string; text: string }
  /** `over` is what stood in the field when the suggestion was asked for. */
  | { type: 'suggested'; entry: Entry; text: string; over: string }
  | { type: 'sent'; entry: Entry; text: string }
  | { type: 'orphanDismissed' }

export const FIRST_SELECTION: Selection = {
  tab: 'dm',
  filter: 'all',
  held: null,
  isPicked: false,
  orphan: null,
  suggestions: {},
}

const hold = ({ key, item }: Entry, text = ''): Held => ({ key, name: item.senderName, text })

/** A late answer changes the field only while it still holds what the question was about. */
function replaceText({ held }: Selection, entry: Entry, from: string, to: string): Held | null {
  return held?.key === entry.key && held.text === from ? { ...held, text: to } : held
}

export function nextSelection(state: Selection, event: SelectionEvent): Selection {
  const { held, suggestions } = state
  switch (event.type) {
    case 'narrowed':
      return { ...state, ...event.to, held: null, isPicked: false }
    case 'picked': {
      const typed = held?.key === event.entry.key ? held.text : ''
      return { ...state, held: hold(event.entry, typed || suggestions[event.entry.item.id]), isPicked: true }
    }
    case 'replaced': {
      const orphan = held?.text.trim() ? held : state.orphan
      return { ...state, held: event.entry ? hold(event.entry) : null, isPicked: false, orphan }
    }
    case 'typed':
      return held?.key === event.key ? { ...state, held: { ...held, text: event.text } } : state
    case 'suggested':
      return {
        ...state,
        held: replaceText(state, event.entry, event.over, event.text),
        suggestions: { ...suggestions, [event.entry.item.id]: event.text },
      }
    case 'sent':
      return {
        ...state,
        held: replaceText(state, event.entry, event.text, ''),
        suggestions: { ...suggestions, [event.entry.item.id]: undefined },
      }
    case 'orphanDismissed':
      return { ...state, orphan: null }
  }
}
