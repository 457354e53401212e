// What the phone offers for passing an invitation on: its address book, its share sheet and its other apps.
import { askNativeBridge, getNativeBridge } from '#core/browser/native-bridge.ts'
import { isRecord } from '#core/config/is-record.ts'

export interface PickedContact {
  name: string
  phone: string
}

declare global {
  interface Navigator {
    contacts?: {
      select?: (properties: string[], options: { multiple: boolean }) => Promise<Record<string, string[]>[]>
    }
  }
}

const PICK_TIMEOUT_MS = 300_000

export function hasContactPicker(): boolean {
  return Boolean(getNativeBridge()?.pickContact ?? navigator.contacts?.select)
}

function contactOf(name: unknown, phone: unknown): PickedContact | undefined {
  const text = (value: unknown) =>
    typeof value === 'string' || typeof value === 'number' ? String(value) : ''
  return text(phone) ? { name: text(name), phone: text(phone) } : undefined
}

/** The app answers with JSON, or with an empty text when nobody was picked. */
function askApp(): Promise<string> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(''), PICK_TIMEOUT_MS)
    window.__peloraContact = (answer) => {
      clearTimeout(timer)
      resolve(answer)
    }
    const isAsked = askNativeBridge((app) => {
      app.pickContact?.()
      return true
    })
    if (!isAsked) window.__peloraContact('')
  })
}

/** Nothing when it was cancelled, went wrong or gave no number. */
export async function pickPhoneContact(): Promise<PickedContact | undefined> {
  try {
    if (getNativeBridge()?.pickContact) {
      const answer: unknown = JSON.parse(await askApp())
      return isRecord(answer) ? contactOf(answer.name, answer.phone) : undefined
    }
    const [contact] = (await navigator.contacts?.select?.(['name', 'tel'], { multiple: false })) ?? []
    return contactOf(contact?.name?.[0], contact?.tel?.[0])
  } catch {
    return undefined
  }
}

/** False where there is none to open. That of the app's web view does not work, although it is offered. */
export function openShareSheet(text: string): boolean {
  if (getNativeBridge() || !('share' in navigator)) return false
  // Closing the sheet counts as a failure.
  navigator.share({ title: 'Pelora', text }).catch(() => {})
  return true
}

export function openShareTarget(address: string): void {
  const isOpened = askNativeBridge((app) => {
    const way = address.startsWith('https:') && app.openInBrowser ? 'openInBrowser' : 'openExternal'
    app[way]?.(address)
    return Boolean(app[way])
  })
  if (!isOpened) location.assign(address)
}
