import { type FocusEvent, type KeyboardEvent, useEffect, useRef, useState } from 'react'

const MOVES: Record<string, (from: number, last: number) => number> = {
  ArrowDown: (from, last) => Math.min(from + 1, last),
  ArrowUp: (from) => Math.max(from - 1, 0),
  Home: () => 0,
  End: (_, last) => last,
}

interface RowKeysOptions {
  /** The row whose actions stand after the list. */
  chosen?: string
  /** For a list that draws only what is near the view: which rows those are, and how to bring another there. */
  drawn?: readonly { index: number }[]
  bring?: (index: number) => void
}

const rowOf = (element: Element) => Number(element.closest<HTMLElement>('[data-index]')?.dataset.index)

/**
 * Makes a list one stop of the Tab key, however long it is: arrows move in it, Enter presses, and Tab leads on to what
 * can be done with the chosen row. Each `li` carries its place as `data-index`, and begins with a button.
 */
export function useRowKeys(ids: readonly string[], { chosen, drawn, bring }: RowKeysOptions = {}) {
  const list = useRef<HTMLUListElement>(null)
  const wanted = useRef<number>(undefined)
  // Where the keys have left off, until another row is chosen.
  const [left, setLeft] = useState({ at: chosen, chosen })
  const at = ids.indexOf((left.chosen === chosen ? left.at : chosen) ?? '')
  const first = drawn?.[0]?.index ?? 0
  const last = drawn?.at(-1)?.index ?? ids.length - 1
  const stop = Math.min(Math.max(at, first), last)

  function focusWanted() {
    const row = list.current?.querySelector<HTMLElement>(`[data-index="${wanted.current}"] button`)
    if (!row) return
    row.focus()
    wanted.current = undefined
  }

  // It may be drawn only now.
  useEffect(focusWanted)

  function moveTo(index: number) {
    wanted.current = index
    focusWanted()
    if (wanted.current !== undefined) bring?.(index)
  }

  function onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const move = MOVES[event.key]
    if (!move) return
    event.preventDefault()
    moveTo(move(rowOf(event.target as Element), ids.length - 1))
  }

  function onFocus({ target }: FocusEvent) {
    const index = rowOf(target)
    // The Tab key has found the row that stands in for one out of view.
    const standsIn = at !== -1 && at !== stop && index === stop && wanted.current === undefined
    if (standsIn && target.matches(':focus-visible')) moveTo(at)
    else setLeft({ at: ids[index], chosen })
  }

  return {
    list: { ref: list, onKeyDown, onFocus },
    tabIndexOf: (index: number) => (index === stop ? 0 : -1),
  }
}
