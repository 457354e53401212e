// Instagram, Facebook and others open links in a view of their own, which downloads no file, and in which Google signs
// nobody in.
import { isInAppView } from './native-bridge.ts'

const APPS =
  /\b(?:FBA[NV]|FB_IAB|Instagram|Barcelona|BytedanceWebview|musical_ly|Snapchat|Pinterest|LinkedInApp)/

/** They say `; wv)` too, as they are built on the phone's own view, but download like any browser. */
const BROWSERS = /\b(?:OPR|OPT|GSA|EdgA?|YaBrowser|DuckDuckGo|Focus|Klar|Silk|\w*Browser)\//

const isBareIPhoneView = ({ userAgent, standalone }: Navigator) =>
  /\b(?:iPhone|iPad|iPod)\b/.test(userAgent) && !userAgent.includes('Safari/') && !standalone

declare global {
  interface Navigator {
    /** True for a page on an iPhone's home screen. */
    standalone?: boolean
  }
}

/**
 * `likely` where nothing names the app: a kiosk's browser looks the same, and does download. Undefined in a browser, and
 * in the phone app of our own.
 */
export function otherAppView(): 'sure' | 'likely' | undefined {
  if (typeof navigator === 'undefined' || isInAppView()) return undefined
  const { userAgent } = navigator
  if (APPS.test(userAgent)) return 'sure'
  if (BROWSERS.test(userAgent)) return undefined
  return userAgent.includes('; wv)') || isBareIPhoneView(navigator) ? 'likely' : undefined
}
