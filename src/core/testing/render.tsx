import { QueryClientProvider } from '@tanstack/react-query'
import { act, type ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, onTestFinished, vi } from 'vitest'
import type { Locale } from '#core/config/locale.ts'
import { createDataClient } from '#core/data/client.ts'
import { AskedQuestions } from '#core/ui/overlay/AskedQuestions.tsx'
import { LocaleContext, localeContextValue } from '#locale/use-locale.ts'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })

/** For tests: mounts a piece of the page until the test ends, and returns the element around it. */
export async function render(piece: ReactNode, locale: Locale = 'tr'): Promise<HTMLElement> {
  const container = document.body.appendChild(document.createElement('div'))
  const root = createRoot(container)
  onTestFinished(() => {
    act(() => root.unmount())
    container.remove()
  })
  await act(async () =>
    root.render(
      <LocaleContext value={localeContextValue(locale)}>
        {piece}
        <AskedQuestions />
      </LocaleContext>,
    ),
  )
  return container
}

/** Likewise, for a piece that reads or changes data. A failed reading is not tried a second time. */
export function renderWithData(piece: ReactNode, locale?: Locale): Promise<HTMLElement> {
  const client = createDataClient()
  const { queries, mutations } = client.getDefaultOptions()
  client.setDefaultOptions({ queries: { ...queries, retry: false }, mutations })
  return render(<QueryClientProvider client={client}>{piece}</QueryClientProvider>, locale)
}

/** Waits until nothing of this fails any more, while the page goes on. */
export function until(check: () => void): Promise<void> {
  return vi.waitFor(
    async () => {
      await act(() => new Promise((resolve) => setTimeout(resolve)))
      check()
    },
    { timeout: 20_000, interval: 1 },
  )
}

/** Waits until the page says these words. */
export const see = (text: string) => until(() => expect(document.body.textContent).toContain(text))

/** The button with these words, in the page or in a dialog. */
export function button(name: string): HTMLButtonElement {
  const found = [...document.querySelectorAll('button')].find(
    (each) => (each.getAttribute('aria-label') ?? each.textContent) === name,
  )
  if (!found) throw new Error(`There is no button "${name}"`)
  return found
}

export function press(name: string): Promise<void> {
  return act(async () => button(name).click())
}

export function fire(target: EventTarget | null, event: Event): Promise<void> {
  return act(async () => void target?.dispatchEvent(event))
}
