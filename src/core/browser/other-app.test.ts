/*
 * Feeds user agents to the check for pages shown inside another app and compares the verdict: sure
 * for a named app, likely for a web view without a name, undefined for browsers and the site's own
 * app.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { otherAppView } from './other-app.ts'

afterEach(() => vi.unstubAllGlobals())

/**
 * The wv mark is how Android web views name themselves; passing an empty second argument gives
 * plain Chrome.
 */
const android = (said: string, webView = '; wv') =>
  `Mozilla/5.0 (Linux; Android 14; SM-A155F${webView}) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/140.0.0.0 Mobile Safari/537.36 ${said}`
const iPhone = (said: string) =>
  `Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) ${said}`

// The same nameless iPhone text appears twice: alone it is likely, with standalone set it is a
// home screen page and gives undefined.
test.for<[string, string, ReturnType<typeof otherAppView>, object?]>([
  ['Instagram on Android', android('Instagram 390.0.0.0.10 Android'), 'sure'],
  ['Facebook', android('[FB_IAB/FB4A;FBAV/500.0.0.0.1;]'), 'sure'],
  ['TikTok', android('musical_ly_2023501030 BytedanceWebview/d8a21c6'), 'sure'],
  ['Instagram on an iPhone', iPhone('Mobile/21F90 Instagram 390.0.0.0 (iPhone14,5; tr_TR)'), 'sure'],
  ['a kiosk, or an app without a name', android(''), 'likely'],
  ['an iPhone app without a name', iPhone('Mobile/15E148'), 'likely'],
  ['Opera Mini', android('OPR/80.0.2254.71111'), undefined],
  ['Google’s own app', android('GSA/15.50.31.28.arm64'), undefined],
  ['Chrome, also over another app', android('', ''), undefined],
  ['Safari', iPhone('Version/17.5 Mobile/15E148 Safari/604.1'), undefined],
  ['an iPhone’s home screen', iPhone('Mobile/15E148'), undefined, { standalone: true }],
  ['the phone app', android('PeloraAndroid/1.0'), undefined],
])('%s', ([, userAgent, view, more]) => {
  vi.stubGlobal('navigator', { userAgent, ...more })
  expect(otherAppView()).toBe(view)
})

test('the phone app, where only its bridge tells of it', () => {
  // This user agent alone is likely in the table above, so only the bridge, even an empty one, can
  // turn the answer to undefined.
  vi.stubGlobal('navigator', { userAgent: android('') })
  vi.stubGlobal('window', { PeloraNative: {} })
  expect(otherAppView()).toBeUndefined()
})
