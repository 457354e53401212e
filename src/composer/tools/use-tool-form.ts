import { type SetStateAction, useState } from 'react'
import { changeDraft, currentDraft, useDraft } from '#composer/draft/draft-store.ts'

function keep(name: string, form: unknown): void {
  changeDraft({ toolForms: { ...currentDraft().toolForms, [name]: form } })
}

/**
 * Like `useState`, for what is typed in a tool's sheet: it belongs to the post being made, and goes with it. What was
 * sent stays on screen as long as the sheet, and is no longer kept.
 */
export function useToolForm<T>(name: string, initial: T) {
  const [sent, setSent] = useState(initial)
  const form = (useDraft().toolForms[name] ?? sent) as T

  function setForm(next: SetStateAction<T>): void {
    const now = (currentDraft().toolForms[name] ?? sent) as T
    keep(name, next instanceof Function ? next(now) : next)
  }

  function markAsSent(): void {
    setSent(form)
    keep(name, undefined)
  }

  return [form, setForm, markAsSent] as const
}
