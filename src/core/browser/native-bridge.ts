/** What the phone app offers the page. Every method may be missing or throw. */
export interface NativeBridge {
  rememberSession?: (token: string) => void
  clearSession?: () => void
}

declare global {
  interface Window {
    PeloraNative?: NativeBridge
  }
}

export function getNativeBridge(): NativeBridge | undefined {
  return typeof window === 'undefined' ? undefined : window.PeloraNative
}

/** What the app answered; undefined outside the app and when the call threw. */
export function askNativeBridge<T>(call: (bridge: NativeBridge) => T): T | undefined {
  try {
    const bridge = getNativeBridge()
    return bridge && call(bridge)
  } catch {
    return undefined
  }
}
