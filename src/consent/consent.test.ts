/*
 * Checks that the head's scripts and the page's modules, which hold the same consent rules twice,
 * come to the same result. `loadPage` builds a small fake page from a `Device`, stubs it as the
 * globals and runs the three scripts on it. The tests then ask the modules about that same page,
 * or make a choice through either path, and compare cookies, storage, loaded scripts and the last
 * consent mode. A rule changed on one side only should fail here.
 */
import { runInNewContext } from 'node:vm'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { CONSENT_BOOT_SCRIPT, CONSENT_DEFAULT_SCRIPT, TAG_MANAGER_LOADER_SCRIPT } from './consent-boot.ts'
import { type ConsentChoice, consentMode } from './consent.ts'
import { isOutsideAllowed } from './outside-allowed.ts'
import { readAdConsent } from './read-consent.ts'
import { saveConsentChoice } from './save-consent.ts'

/**
 * What one visitor's browser holds and refuses. A field left out means an ordinary browser with
 * nothing stored and no phone app.
 */
interface Device {
  cookie?: string
  stored?: Record<string, string>
  blocks?: ('storage' | 'reading cookies' | 'writing cookies')[]
  app?: () => unknown
  address?: string
  referrer?: string
}

function refuse(): never {
  throw new Error('Blocked')
}

/** Runs the head's scripts in a page of a few lines, which the modules then see too. */
function loadPage({
  cookie = '',
  stored = {},
  blocks = [],
  app,
  address = 'http://pelora.dovrel.localhost',
  referrer = '',
}: Device) {
  const storage = new Map(Object.entries(stored))
  const seen = { cookies: [] as string[], scripts: [] as string[] }
  const events = new EventTarget()
  const dataset: Record<string, string> = {}
  // Replaced when the boot script registers its listener on the document.
  let onClick = (_click: object) => {}

  const document = {
    readyState: 'complete',
    referrer,
    documentElement: {
      dataset,
      // The page counts as hydrated from the start, so presses are answered by the boot script's
      // document listener and not by its earlier one on the window.
      hasAttribute: () => true,
      // The name can be ignored, as the boot script sets only the mark of a made choice. The
      // modules write the same `dataset` entry directly.
      setAttribute: (_name: string, value: string) => (dataset.consentDecided = value),
    },
    get cookie() {
      return blocks.includes('reading cookies') ? refuse() : cookie
    },
    set cookie(text: string) {
      // A blocked write fails in silence, so the code under test can notice it only by reading the
      // cookie back.
      if (blocks.includes('writing cookies')) return
      seen.cookies.push(text)
      // Keeps the name and value alone, as a browser does not give the attributes back. The full
      // text stays in `seen.cookies`.
      cookie = text.split(';')[0] ?? ''
    },
    addEventListener: (_type: string, listener: typeof onClick) => (onClick = listener),
    createElement: () => ({}),
    querySelector: () => ({ before: ({ src }: { src: string }) => seen.scripts.push(src) }),
  }
  const localStorage = {
    getItem: (key: string) => (blocks.includes('storage') ? refuse() : (storage.get(key) ?? null)),
    setItem: (key: string, value: string) =>
      blocks.includes('storage') ? refuse() : storage.set(key, value),
  }
  // Shared by scripts and modules: the `gtag` that the first script puts here is the one that
  // `saveConsentChoice` calls.
  const window = {
    dataLayer: [] as IArguments[],
    localStorage,
    PeloraNative: app && { getConsentStatus: app },
    addEventListener: events.addEventListener.bind(events),
    dispatchEvent: events.dispatchEvent.bind(events),
  }
  const globals = { window, document, localStorage, location: new URL(address), navigator: { userAgent: '' } }
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value)
  for (const script of [CONSENT_DEFAULT_SCRIPT, CONSENT_BOOT_SCRIPT, TAG_MANAGER_LOADER_SCRIPT]) {
    // A new context has only the language's own globals, so `Event` and the timer are handed in.
    // With no `requestIdleCallback` on the window the loader falls back to `setTimeout`, which
    // starts at once here and keeps the tests synchronous.
    runInNewContext(script, { ...globals, Event, setTimeout: (start: () => void) => start() })
  }

  return {
    seen,
    storage,
    isAsked: () => dataset.consentDecided !== '1',
    // Entries are the arguments of `gtag`, such as 'consent', 'update' and the modes, so the modes
    // are at index 2.
    mode: () => window.dataLayer.findLast((entry) => entry[0] === 'consent')?.[2],
    pressBanner: (choice: ConsentChoice) => onClick({ target: { closest: () => ({ dataset: { choice } }) } }),
  }
}

// Otherwise one test's page would still be there for the next.
afterEach(() => void vi.unstubAllGlobals())

const YES = 'dovrelworks_consent=granted'
const NO = 'dovrelworks_consent=denied'

// Each row gives the device, whether outside scripts may load, and whether the banner still asks.
// In 'another value' the cookie reads granted_not, which the pattern refuses because neither a
// semicolon nor the end follows granted. An app that answers 'unknown' counts as a no, even over a
// yes in the cookie.
test.for<[string, Device, { allowed: boolean; asked: boolean }]>([
  ['a first visit', {}, { allowed: false, asked: true }],
  ['a yes among other cookies', { cookie: `a=1; ${YES}; b=2` }, { allowed: true, asked: false }],
  ['another value', { cookie: `${YES}_not` }, { allowed: false, asked: true }],
  ['another cookie’s name', { cookie: `x_${YES}` }, { allowed: false, asked: true }],
  ['a stored yes', { stored: { 'pelora-ad-consent': 'granted' } }, { allowed: true, asked: false }],
  [
    'a later no elsewhere',
    { cookie: NO, stored: { 'pelora-ad-consent': 'granted' } },
    { allowed: false, asked: false },
  ],
  ['a yes without storage', { cookie: YES, blocks: ['storage'] }, { allowed: true, asked: false }],
  ['nothing readable', { blocks: ['storage', 'reading cookies'] }, { allowed: false, asked: true }],
  ['the app’s yes', { app: () => 'granted' }, { allowed: true, asked: false }],
  ['a no over the app’s yes', { cookie: NO, app: () => 'granted' }, { allowed: false, asked: false }],
  [
    'a stored no over the app’s yes',
    { stored: { dovrelworks_consent: 'denied' }, app: () => 'granted' },
    { allowed: false, asked: false },
  ],
  ['the app’s no over a cookie', { cookie: YES, app: () => 'unknown' }, { allowed: false, asked: false }],
  ['an app that throws', { cookie: YES, app: refuse }, { allowed: false, asked: false }],
])('head and page agree on %s', ([, device, { allowed, asked }]) => {
  const page = loadPage(device)
  expect(page.seen.scripts).toHaveLength(allowed ? 1 : 0)
  expect(page.mode()).toEqual(consentMode(allowed ? 'granted' : 'denied'))
  expect(isOutsideAllowed()).toBe(allowed)
  expect(page.isAsked()).toBe(asked)
})

// The last row shows what must not match: in `?text=` the t is not followed by an equals sign, and
// in `product=t` it is a value, not a name.
test.for([
  ['/login?reset=1&token=abc', 0],
  ['/ekip/katil?t=abc', 0],
  ['/login?next=http%3A%2F%2Fpelora.dovrel.localhost%2Fekip%2Fkatil%3Ft%3Dabc', 0],
  ['/create?text=abc&product=t', 1],
] as const)('at %s the tag manager comes %i times', ([path, times]) => {
  const page = loadPage({ cookie: YES, address: `http://pelora.dovrel.localhost${path}` })
  expect(page.seen.scripts).toHaveLength(times)
  // This address is clean, but the referrer would still report the key.
  const next = loadPage({ cookie: YES, referrer: `http://pelora.dovrel.localhost${path}` })
  expect(next.seen.scripts, 'on the page after it').toHaveLength(times)
})

// Every test in this block runs once through the boot script and once through `saveConsentChoice`,
// so the twins have to write the same things.
describe.for(['the banner', 'the settings'])('a choice made in %s', (where) => {
  function choose(device: Device, ...choices: ConsentChoice[]) {
    const page = loadPage(device)
    choices.forEach(where === 'the banner' ? page.pressBanner : saveConsentChoice)
    return page
  }

  // The port is no part of the domain, the bare domain counts as its own family, and a name that
  // merely ends in the same letters gets no Domain.
  test.for([
    ['http://ardena.dovrel.localhost:3000', '; Domain=.dovrel.localhost'],
    ['https://dovrel.localhost', '; Domain=.dovrel.localhost; Secure'],
    ['https://notdovrel.localhost', '; Secure'],
  ])('is kept for 180 days at %s', ([address, ending]) => {
    const page = choose({ address }, 'denied')
    // 180 days of 86400 seconds make 15552000.
    expect(page.seen).toEqual({
      cookies: [`${NO}; Path=/; Max-Age=15552000; SameSite=Lax${ending}`],
      scripts: [],
    })
    expect(page.storage.get('pelora-ad-consent')).toBe('denied')
  })

  test('loads the tag manager once, and tells it of a later no', () => {
    const page = choose({}, 'granted', 'granted', 'denied')
    // The second yes finds the loader done. The no cannot unload the script, so it is sent as a
    // consent update.
    expect(page.seen.scripts).toEqual([expect.stringContaining('/gtm.js?id=GTM-')])
    expect(page.mode()).toEqual(consentMode('denied'))
  })

  test('holds on the page when nothing can be written, also against an older yes', () => {
    // The cookie still reads granted after the press, so the no is kept on the window, which is
    // read before the cookie.
    const page = choose({ cookie: YES, blocks: ['storage', 'writing cookies'] }, 'denied')
    expect([readAdConsent(), isOutsideAllowed(), page.isAsked()]).toEqual(['denied', false, false])
  })
})
