/** What the phone app offers the page. Every method may be missing or throw. */
interface NativeBridge {
  rememberSession?: (token: string) => void
  clearSession?: () => void
  copyText?: (text: string) => void
  saveImage?: (dataUrl: string, fileName: string) => void
  /** Opens the address outside the web view; the page stays where it is. */
  openExternal?: (address: string) => void
  /** Likewise, but in the phone's browser, which hands an address on to the app that it belongs to. */
  openInBrowser?: (address: string) => void
  /** Answers through `__peloraContact`. */
  pickContact?: () => void
  /** False when the app cannot do it. Otherwise it answers through `__peloraGoogle`. */
  startGoogleSignIn?: () => unknown
  /** Sends the video that was picked in the app, and answers through `__peloraUploadDone`. */
  uploadVideo?: (json: string) => void
  /** The answer to the app's own question about cookies; only `granted` is a yes. */
  getConsentStatus?: () => unknown
  setBannerVisible?: (isVisible: boolean) => void
  /** Answers through `__peloraInterstitial`. */
  showInterstitial?: () => void
  /** Asks the phone for permission, and answers through `__peloraPushToken`. */
  enableNotifications?: () => void
}

declare global {
  interface Window {
    PeloraNative?: NativeBridge
    __peloraContact?: (json: string) => void
    __peloraGoogle?: (idToken?: string | null, error?: unknown) => void
    __peloraPushToken?: (token?: string | null) => void
    __peloraInterstitial?: (shown: unknown) => void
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

export function isPhoneApp(): boolean {
  return typeof navigator !== 'undefined' && navigator.userAgent.includes('PeloraAndroid/')
}

/** By either sign: an app whose bridge is missing has no tabs and no downloads all the same. */
export const isInAppView = () => isPhoneApp() || getNativeBridge() !== undefined

export const canOpenInApp = () => typeof getNativeBridge()?.openExternal === 'function'

/** Hands the address to the phone app, which opens it outside the page. False when the app has not taken it. */
export function openInApp(address: string): boolean {
  const isTaken = askNativeBridge((app) => {
    app.openExternal?.(new URL(address, location.href).href)
    return canOpenInApp()
  })
  return isTaken ?? false
}

/** Opens the address outside the page: through the phone app, else in a new tab. The app's web view has no tabs. */
export function openExternalLink(address: string): void {
  if (openInApp(address)) return
  if (isInAppView()) location.assign(address)
  else window.open(address, '_blank', 'noreferrer')
}

/** True when the phone app has taken over the sign-in with Google. */
export function startNativeGoogleSignIn(): boolean {
  return askNativeBridge((app) => !!app.startGoogleSignIn && app.startGoogleSignIn() !== false) ?? false
}
