import { setTimeout as delay } from 'node:timers/promises'
import type { Locator, Page } from 'playwright-core'
import { SETTLING_MS } from '#core/browser/stray-press.ts'

declare global {
  interface Window {
    isPressStopped?: boolean
  }
}

type Press = (this: Locator, options?: { trial?: boolean }) => Promise<void>
type Pick = Locator['setInputFiles']

const PRESSES = ['click', 'tap', 'check', 'uncheck']

const patient = new WeakSet<object>()

/** A press that the page has stopped reaches the window and nothing in it. */
function notePresses(): void {
  window.addEventListener('click', () => void (window.isPressStopped = true), { capture: true })
  document.addEventListener('click', () => void (window.isPressStopped = false), { capture: true })
}

function takeNote(): boolean {
  const wasStopped = window.isPressStopped === true
  window.isPressStopped = false
  return wasStopped
}

/** A press may have led to another page, which has stopped none. */
const wasStopped = (page: Page) => page.evaluate(takeNote).catch(() => false)

function repeated(press: Press): Press {
  return async function (options) {
    const failure: unknown = await press.call(this, options).catch((error: unknown) => error)
    // A trial reaches nothing either.
    if ((await wasStopped(this.page())) && !options?.trial) {
      await delay(SETTLING_MS)
      return repeated(press).call(this, options)
    }
    if (failure) throw failure
  }
}

/** A file cannot be picked while the button that opens the picker is still grey. */
const READY_FOR_FILE = 'input:not(:disabled, :has(+ button:disabled))'

const onceReady = (pick: Pick): Pick =>
  function (this: Locator, ...given) {
    return pick.apply(this.and(this.page().locator(READY_FOR_FILE)), given)
  }

/**
 * What has just come under the pointer takes no press yet. A person sees that it has come before they press it; a
 * journey is quicker, so it presses again as soon as the page takes it. `page.mouse` presses once.
 */
export async function pressPatiently(page: Page): Promise<void> {
  await page.context().addInitScript(notePresses)
  const locators: Record<string, Press> & { setInputFiles: Pick } = Object.getPrototypeOf(
    page.locator('html'),
  )
  if (patient.has(locators)) return
  patient.add(locators)
  for (const name of PRESSES) locators[name] = repeated(locators[name]!)
  locators.setInputFiles = onceReady(locators.setInputFiles)
}
