import type { KeyboardEvent } from 'react'

const ARROW_STEPS: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/** For buttons drawn as radios or tabs side by side: an arrow key chooses the neighbour, round the ends. */
export function moveInRadioGroup(event: KeyboardEvent<HTMLElement>) {
  const step = ARROW_STEPS[event.key]
  if (!step) return
  event.preventDefault()
  const radios = [
    ...(event.currentTarget.parentElement?.querySelectorAll<HTMLElement>('[role=radio], [role=tab]') ?? []),
  ]
  const next = radios.at((radios.indexOf(event.currentTarget) + step) % radios.length)
  next?.focus()
  next?.click()
}
