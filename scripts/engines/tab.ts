/*
 * Acts on a page through any engine's driver, finding controls by their visible names. Some
 * functions here run in the page, not in Node: their source is sent as text with their arguments
 * as JSON. `until` repeats such a probe until it gives something truthy, and opening, looking and
 * pressing all rest on it. Filling in begins with a press, which brings the focus to the field.
 */
import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import { setTimeout as delay } from 'node:timers/promises'
import { SETTLING_MS } from '#core/browser/stray-press.ts'
import { CHUNK_RELOAD_MARKER } from '#core/errors/chunk-reload.ts'
import type { ActionSource, Driver } from './engine.ts'

const PATIENCE_MS = 30_000

/** The middle of what a person would press or fill in by these words, outside the menus. */
function middleOf(words: string): { x: number; y: number } | null {
  // Before this attribute is set the page counts as not ready, and `until` asks again.
  if (!document.documentElement.hasAttribute('data-hydrated')) return null
  const controls = document.querySelectorAll<HTMLInputElement>(':is(a, button, input, textarea):not(nav *)')
  for (const control of controls) {
    // A label set for screen readers wins, then the text of the field's label, then the control's
    // own text.
    const name = control.ariaLabel ?? control.labels?.[0]?.innerText ?? control.innerText
    if (name.trim() !== words || control.disabled) continue
    control.scrollIntoView({ block: 'center', behavior: 'instant' })
    const { left, top, width, height } = control.getBoundingClientRect()
    // In whole pixels of the window: a control from 100 with a width of 45 has its middle at
    // 122.5, which becomes 123.
    const middle = { x: Math.round(left + width / 2), y: Math.round(top + height / 2) }
    // If something else lies over that point, a press would hit it instead, so the search goes on
    // to the next control of this name.
    if (control.contains(document.elementFromPoint(middle.x, middle.y))) return middle
  }
  return null
}

/**
 * Runs in the page. A script cannot build a file list directly, so a `DataTransfer` supplies it;
 * and setting `files` fires no event, so `change` is sent by hand.
 */
function handFile(name: string, bytes: string): void {
  const field = document.querySelector<HTMLInputElement>('input[type=file]')!
  const files = new DataTransfer()
  files.items.add(new File([Uint8Array.from(atob(bytes), (one) => one.charCodeAt(0))], name))
  field.files = files.files
  field.dispatchEvent(new Event('change', { bubbles: true }))
}

/** What a person does in a window: they press and fill in what they see, by its visible name. */
export class Tab {
  #driver: Driver

  constructor(driver: Driver) {
    this.#driver = driver
  }

  /** Waits for something to be so in the page. A page that is just going answers nothing. */
  async until<Arguments extends unknown[], Result>(
    what: string,
    probe: (...given: Arguments) => Result,
    ...given: Arguments
  ): Promise<NonNullable<Result>> {
    // Only the source travels, so a probe must not use imports or variables from around it: what
    // it needs comes in `given`, and must survive JSON.
    const expression = `(${String(probe)})(...${JSON.stringify(given)})`
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await delay(100)) {
      const result = await this.#driver.evaluate(expression).catch(() => undefined)
      // `false`, `null`, 0 and an empty string all mean "not yet", as does an error in the page.
      if (result) return result as NonNullable<Result>
    }
    throw new Error(`Waited in vain for ${what}`)
  }

  async open(address: string): Promise<void> {
    await this.#driver.goTo(address)
    // Gives the address rather than `true`, so that one answer also shows where the page ended up.
    const isUsable = () => (document.documentElement.hasAttribute('data-hydrated') ? location.href : '')
    const shown = await this.until('the page’s script', isUsable)
    if (shown.includes(CHUNK_RELOAD_MARKER)) throw new Error('The page has thrown itself away')
  }

  sees = (words: string) => this.until(`“${words}”`, (text) => document.body.innerText.includes(text), words)

  isAt = (path: string) => this.until(path, (start) => location.pathname.startsWith(start), path)

  async press(name: string): Promise<void> {
    await this.until(`“${name}”`, middleOf, name)
    // What has only just come takes no press.
    await delay(SETTLING_MS)
    // Looked up again, since the control may have moved or gone during the wait.
    const middle = await this.until(`“${name}”`, middleOf, name)
    const actions = [
      { type: 'pointerMove', ...middle },
      { type: 'pointerDown', button: 0 },
      { type: 'pointerUp', button: 0 },
    ]
    await this.#driver.perform([{ type: 'pointer', id: 'mouse', actions }])
  }

  async fill(name: string, text: string): Promise<void> {
    await this.press(name)
    // "ab" becomes a down, a up, b down, b up. `Array.from` keeps a character made of two code
    // units whole.
    const actions = Array.from(text, (value) => ['keyDown', 'keyUp'].map((type) => ({ type, value }))).flat()
    const keys: ActionSource = { type: 'key', id: 'keys', actions }
    await this.#driver.perform([keys])
  }

  /**
   * Does not wait as `press` does: the file field must already be in the page.
   */
  async pick(path: string): Promise<void> {
    const call = [basename(path), readFileSync(path).toString('base64')]
    await this.#driver.evaluate(`(${String(handFile)})(...${JSON.stringify(call)})`)
  }
}
