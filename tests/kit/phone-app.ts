/**
 * The maker's Android app around a page: its bridge, and a web view that lacks much of what a browser has. Its "back"
 * goes through the history, as `history.back()` does.
 */
import type { Page } from 'playwright-core'
import { onTestFinished, vi } from 'vitest'
import { PHONE } from './visitor.ts'

type Method = keyof NonNullable<Window['PeloraNative']>

/** What the app does with a call. Without a word it answers at once, and well. */
type Manner =
  | 'missing'
  | 'refusing'
  | 'silent'
  | 'answering twice'
  | { afterMs?: number; saying?: (string | number | boolean | null | object)[] }

export type PhoneApp = Partial<Record<Method, Manner>>
export type AppCall = [method: Method, ...args: unknown[]]

declare global {
  interface Window {
    __noteAppCall?: (...call: AppCall) => void
  }
}

const USER_AGENT =
  'Mozilla/5.0 (Linux; Android 14; SM-A155F; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/158.0.0.0 Mobile Safari/537.36 PeloraAndroid/1.0'

/** What a visitor is told to be, for `playPhoneApp`. */
export const IN_PHONE_APP = { userAgent: USER_AGENT, viewport: PHONE, acceptDownloads: false }

/** Runs inside the page, so it takes nothing from around it. */
function offerBridge(app: PhoneApp): void {
  const arrived = { ok: true, status: 200, body: '{"id":"video-1234"}', message: '' }
  const answers: Record<Method, { to?: string; saying?: unknown[]; returning?: unknown }> = {
    rememberSession: {},
    clearSession: {},
    copyText: {},
    saveImage: {},
    openExternal: {},
    openInBrowser: {},
    setBannerVisible: {},
    getConsentStatus: { returning: 'granted' },
    startGoogleSignIn: { to: '__peloraGoogle', saying: ['id-token'], returning: true },
    pickContact: { to: '__peloraContact', saying: ['{"name":"Ayşe","phone":"0532 000 00 00"}'] },
    showInterstitial: { to: '__peloraInterstitial', saying: [true] },
    enableNotifications: { to: '__peloraPushToken', saying: ['device-token'] },
    uploadVideo: { to: '__peloraUploadDone', saying: [arrived] },
  }
  const bridge: Partial<Record<Method, unknown>> = {}

  for (const [method, { to, saying, returning }] of Object.entries(answers) as [
    Method,
    (typeof answers)[Method],
  ][]) {
    const manner = app[method]
    if (manner === 'missing') continue
    const own = typeof manner === 'object' ? manner : {}
    const times = manner === 'silent' ? 0 : manner === 'answering twice' ? 2 : 1
    bridge[method] = function (this: unknown, ...args: unknown[]) {
      if (this !== bridge) throw new Error("Java bridge method can't be invoked on a non-injected object")
      window.__noteAppCall?.(method, ...args)
      if (manner === 'refusing') throw new Error('Java exception was raised during method invocation')
      // The app never answers inside the call.
      for (let time = 0; to && time < times; time++) {
        setTimeout(() => {
          const answer: unknown = Reflect.get(window, to)
          if (typeof answer === 'function') answer(...(own.saying ?? saying ?? []))
        }, own.afterMs ?? 0)
      }
      return to ? returning : (own.saying?.[0] ?? returning)
    }
  }
  Reflect.set(window, 'PeloraNative', bridge)
}

/** No tabs, no downloads, no notifications, no share sheet: what leads there does nothing. Runs inside the page too. */
function limitWebView(): void {
  Reflect.deleteProperty(window, 'Notification')
  Reflect.deleteProperty(Navigator.prototype, 'share')
  window.open = () => null
  const leadsNowhere = (link: HTMLAnchorElement) =>
    link.target === '_blank' || link.hasAttribute('download') || !link.protocol.startsWith('http')
  window.addEventListener('click', (event) => {
    const link = event.target instanceof Element && event.target.closest('a')
    if (link && leadsNowhere(link)) event.preventDefault()
  })
  // Such a press on a link outside the page reaches no listener.
  HTMLAnchorElement.prototype.click = function () {
    if (this.isConnected || !leadsNowhere(this)) HTMLElement.prototype.click.call(this)
  }
}

/** Puts the app around a visitor that is `IN_PHONE_APP`. Gives the calls that its pages make from now on. */
export async function playPhoneApp(page: Page, app: PhoneApp = {}): Promise<AppCall[]> {
  const calls: AppCall[] = []
  await page.exposeFunction('__noteAppCall', (...call: AppCall) => void calls.push(call))
  await page.addInitScript(limitWebView)
  await page.addInitScript(offerBridge, app)
  return calls
}

/** The same around a test without a browser, until that ends. */
export function enterPhoneApp(app: PhoneApp = {}): AppCall[] {
  const calls: AppCall[] = []
  window.__noteAppCall = (...call) => calls.push(call)
  const userAgent = vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(USER_AGENT)
  offerBridge(app)
  onTestFinished(() => {
    userAgent.mockRestore()
    delete window.PeloraNative
    delete window.__noteAppCall
  })
  return calls
}

/** As a phone in need of memory does while another app is in front: nothing in the page hears of its end. */
export async function endBrowser(page: Page): Promise<void> {
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' })
    document.dispatchEvent(new Event('visibilitychange'))
    window.addEventListener('visibilitychange', (event) => event.stopImmediatePropagation(), true)
    sessionStorage.clear()
  })
}
