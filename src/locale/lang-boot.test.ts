/*
 * Runs the built script in a bare VM context whose `navigator`, `document` and `location` are
 * plain objects, so each visit has its own small browser. The `replace` given to it records the
 * address in place of navigating. The tests compare that record with the expected twin, or with
 * undefined for a visitor who stays.
 */
import { runInNewContext } from 'node:vm'
import { expect, test } from 'vitest'
import { PRODUCT_PATH_PAIRS } from '#site/meta/paths.ts'
import { buildLangBootScript } from './lang-boot.ts'

interface Visit {
  path: string
  cookie?: string
  languages?: string[]
  language?: string
  userAgent?: string
}

function boot(visit: Visit): string | undefined {
  const { path, cookie = '', languages = ['de-DE'], language, userAgent = 'Phone' } = visit
  const { pathname, search, hash } = new URL(path, 'https://pelora.example')
  // The script catches its own errors, so a throw inside it also leaves this undefined and looks
  // like staying.
  let target: string | undefined
  runInNewContext(buildLangBootScript(PRODUCT_PATH_PAIRS), {
    navigator: { userAgent, languages, language },
    document: { cookie },
    location: { pathname, search, hash, replace: (address: string) => (target = address) },
  })
  return target
}

// In the fifth row `dovrel_lang=de` fails the script's `(tr|en)`, so the other cookie decides for
// English and the browser's Turkish is not asked.
test.each<[Visit, string]>([
  [{ path: '/gizlilik?x=1#top' }, '/privacy?x=1#top'],
  [{ path: '/sss', languages: ['tr_TR'] }, '/faq'],
  [{ path: '/sss', languages: [], language: 'en' }, '/faq'],
  [{ path: '/privacy/', cookie: 'a=b; dovrel_lang=tr; dovrelworks_lang=en' }, '/gizlilik'],
  [{ path: '/', cookie: 'dovrel_lang=de; dovrelworks_lang=en', languages: ['tr'] }, '/en'],
  [{ path: '/rehber', cookie: 'dovrel_lang=en' }, '/en/guides'],
])('%j is led to %s', (visit, twin) => {
  expect(boot(visit)).toBe(twin)
})

// A cookie's name must start the text or follow a semicolon, and its value must end there:
// `not_dovrel_lang=en` and `dovrel_lang=english` both count as no cookie.
test.each<Visit>([
  { path: '/sss', userAgent: 'WhatsApp/2.23', cookie: 'dovrel_lang=en' },
  { path: '/sss', userAgent: '' },
  { path: '/sss', languages: ['en-US', 'TR-tr'] },
  { path: '/sss', languages: [''] },
  { path: '/faq', languages: ['tr'] },
  { path: '/sss?lang=tr', languages: ['en'] },
  { path: '/sss', cookie: 'not_dovrel_lang=en; dovrel_lang=english', languages: ['tr'] },
  { path: '/en/guides', cookie: 'dovrel_lang=en' },
  { path: '/bugun', cookie: 'dovrel_lang=en' },
])('%j stays', (visit) => {
  expect(boot(visit)).toBeUndefined()
})

test('no path can close the script, and a browser that hides everything is left alone', () => {
  const script = buildLangBootScript([['/</script>', '/x']])
  expect(script).not.toContain('</')
  // The empty context has no `navigator`, so the first statement throws and the script's own
  // `catch` has to take it.
  expect(() => runInNewContext(script, {})).not.toThrow()
})
