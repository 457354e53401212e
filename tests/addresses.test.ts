/*
 * Checks over plain HTTP which answer each address and call gets, without a browser. The first
 * group covers screens, redirects and unknown paths, the second the hosts of the product and its
 * sister sites, the third the server functions with their refusals and origins. All of it runs on
 * the shared app, and expected targets are turned into absolute addresses before they are
 * compared.
 */
import { describe, expect, test } from 'vitest'
import type { FamilySite } from '#core/config/hosts.ts'
import { operationId } from '../scripts/build/operation-ids.ts'
import { sharedApp as app } from './kit/journey.ts'

/**
 * Targets on another site need their full address; a bare path in the tables below means the
 * product itself.
 */
const maker = (path: string) => app.url(path, 'maker')
const shopDesk = (path: string) => app.url(path, 'tarvik')
const staff = (path: string) => app.url(path, 'admin')

describe('the route table', () => {
  // Split at any whitespace, so the line breaks of the template are no part of a path.
  const SCREENS =
    `/ /index /en /en/ /@tasfirin /about /account /admin?bolum=rapor /analiz /araclar /auth/approve-login
    /auth/onayla /bio /bugun /buyume /calendar /chat /connect /contact /create /data-deletion?code=a /davet/ABC /demo
    /ekip /ekip/katil /en/guides /en/tools/ /faq /features /giydirme /hakkimizda /iletisim /indir /kampanyalar
    /koleksiyonlar /kurulum /login /mesajlar /musteriler /onboarding /otomasyon /otoyanit /oturum-sifirla /ozellikler
    /posts /posts/ /posts/1 /profil /rehber /rehber/ /sablonlar /settings /siparisler /sss /topluluk /urunler
    /veri-silme?code=a /x`.split(/\s+/)

  test.each(['pelora', 'tarvik'] as const)('every screen is rendered by the server on %s', async (site) => {
    for (const path of SCREENS) {
      const { status, text } = await app.request(path, { site })
      // A public page under /@ keeps the product's look on the shop desk too, while all other
      // screens take that of the site asked.
      const hue = path.startsWith('/@') ? 'pelora' : site
      // The path is given as the message, since one test runs through the whole list and would not
      // say otherwise which one failed.
      expect([status, text.includes(`data-desk="${hue}"`)], path).toEqual([200, true])
    }
  })

  // The query must survive the move: repeated keys and empty values stay, and an invitation code
  // moves into the path in encoded form, so X/Z becomes X%2FZ. Trailing blanks, written as %20,
  // %C2%A0 or a zero-width space, are cut off. The section 'constructor' is there because every
  // plain object inherits that name, and a careless lookup would find it.
  test.each([
    ['/ayarlar?tab=ekip&a=1&a=1e3', 301, '/settings?tab=ekip&a=1&a=1e3'],
    ['/gizlilik', 301, maker('/yasal/gizlilik')],
    ['/seller-information/', 301, maker('/en/legal/seller-information')],
    ['/yasal/iade', 301, maker('/yasal/iptal-iade')],
    ['/legal/distance-sales', 301, maker('/en/legal/distance-sales')],
    ['/veri-silme?code=', 301, maker('/yasal/veri-silme')],
    ['/davet/?kod=ABC123&utm_source=x', 307, '/davet/ABC123?utm_source=x'],
    ['/davet?ref=&code=X/Z', 307, '/davet/X%2FZ?ref='],
    ['/davet/?utm_source=x', 307, '/profil?utm_source=x#davet'],
    ['/%40Ta%C5%9Ffirin/?utm_source=qr', 301, '/@Ta%C5%9Ffirin?utm_source=qr'],
    ['/bugun%20?a=1', 301, '/bugun?a=1'],
    ['/@Ta%C5%9Ffirin%20%20', 301, '/@Ta%C5%9Ffirin'],
    ['/@tasfirin%C2%A0%0A', 301, '/@tasfirin'],
    ['/posts%E2%80%8B', 301, '/posts'],
    ['/yonetim/panel', 307, staff('')],
    ['/admin?bolum=constructor', 302, staff('')],
    ['/admin?bolum=destek', 302, staff('/gelen-kutusu')],
    ['/admin/hesaplar/', 302, staff('/kullanicilar')],
    ['/admin/hesaplar/u_1', 302, staff('/kullanicilar?q=u_1')],
    ['/admin/hesaplar/a%20b', 302, staff('/kullanicilar')],
  ])('%s leads on with %i', async (path, status, target) => {
    const answer = await app.request(path)
    // Resolves relative and absolute targets against the product, so both forms compare equal. A
    // missing header becomes the product's root.
    const whole = (address = '') => new URL(address, app.url('')).href
    expect([answer.status, whole(answer.headers.location)]).toEqual([status, whole(target)])
  })

  // The second address spells the name with ş and the dotless ı, and must find the same page as
  // the plain letters.
  test.each(['/@tasfirin', '/@Ta%C5%9Ff%C4%B1r%C4%B1n'])('%s is the bakery', async (path) => {
    const { status, text } = await app.request(path)
    expect([status, text.includes('<title>Taş Fırın | Pelora</title>')]).toEqual([200, true])
  })

  // Some of these come close to addresses that do lead on: /legal/distance-sales is redirected,
  // /legal/privacy is not.
  test.each([
    '/yok',
    '/@yok',
    '/posts/1/2',
    '/legal/privacy',
    '/yasal/veri-silme',
    '/yasal/constructor',
    '/a.php',
    '/assets/old.js',
  ])('%s is not found', async (path) => expect((await app.request(path)).status).toBe(404))

  // Broken escapes, a null byte, steps up the folder tree, and paths with two leading slashes,
  // which a browser would read as another host if they were sent back as a redirect.
  test.each([
    '/%',
    '/%E0%A4%A',
    '/posts/%00',
    '/sss?a=%&b[]=%7B',
    '//evil.example',
    '//evil.example%20',
    '/api/jobs/%ff',
    '/..%2f..%2fserve.ts',
  ])('the odd address %s breaks nothing and leads nowhere else', async (path) => {
    const { status, text, headers } = await app.request(path)
    // Whether such an address is refused, not found or redirected is left open; it must just not
    // end in a server error.
    expect(status).toBeLessThan(500)
    // Looks for the form of a stack frame, such as "at run (serve.js:12", which must not reach the
    // visitor.
    expect(text).not.toMatch(/\bat .*\.js:\d+/)
    // Without a redirect the fallback '/' passes, so the check bears only on answers that lead on.
    expect(new URL(headers.location ?? '/', app.url('')).origin).toBe(app.url(''))
  })
})

describe('hosts', () => {
  test.each(['localhost', '127.0.0.1'])('%s leads to the product', async (host) => {
    const { headers } = await app.request('/sss?a=1', { headers: { host: `${host}:${app.facts.port}` } })
    expect(headers.location).toBe(app.url('/sss?a=1'))
  })

  test.each(['/login', '/git'])("the maker's %s leads to the product's sign-in", async (path) => {
    // The parameter p comes out as provider, at the end, next and lang are kept, and r is dropped.
    const { headers } = await app.request(`${path}?r=1&next=%2Fbugun&p=google&lang=en`, { site: 'maker' })
    expect(headers.location).toBe(app.url('/login?next=%2Fbugun&lang=en&provider=google'))
  })

  // The account begins at the product, so from the shop desk the way back must be a full address:
  // /x?a=1 becomes that path on the desk. A target that begins with two slashes is replaced by the
  // desk's /bugun.
  test.each<[FamilySite, string, string]>([
    ['pelora', '/register?lang=en', '/login?lang=en&hesap=yeni'],
    ['pelora', '/register?next=%2Fposts', '/login?next=%2Fposts&hesap=yeni'],
    ['maker', '/register?next=%2Fposts', '/login?next=%2Fposts&hesap=yeni'],
    ['tarvik', '/register', `/login?next=${encodeURIComponent(shopDesk('/bugun'))}&hesap=yeni`],
    [
      'tarvik',
      '/register?next=%2Fx%3Fa%3D1',
      `/login?next=${encodeURIComponent(shopDesk('/x?a=1'))}&hesap=yeni`,
    ],
    [
      'tarvik',
      '/register?next=%2F%2Fevil.example',
      `/login?next=${encodeURIComponent(shopDesk('/bugun'))}&hesap=yeni`,
    ],
  ])('on %s %s begins an account and leads back', async (site, path, target) => {
    const { headers } = await app.request(path, { site })
    expect(new URL(headers.location ?? '', app.url('')).href).toBe(app.url(target))
  })

  test.each<FamilySite>(['maker', 'admin', 'ads'])('%s is one plain page that leads back', async (site) => {
    // The query holds a quote and a tag, so a page that repeats it unescaped would contain the
    // script tag.
    const { status, text } = await app.request("/bir/sayfa?q='><script>", { site })
    expect(status).toBe(200)
    expect(text).toContain(`href="${app.url('/')}"`)
    expect(text).not.toContain('<script>')
  })

  // The host header alone decides here, as the request still goes to the same server.
  test('an unknown host gets a sentence', async () => {
    expect(await app.request('/', { headers: { host: 'example.com' } })).toMatchObject({
      status: 404,
      text: 'Bu adreste bir site yok.',
    })
  })
})

describe('calls', () => {
  // The address of a server function holds an id computed from its name, so the test computes it
  // in the same way.
  const save = `/_serverFn/${operationId('savePhone')}`
  const asJson = { 'content-type': 'application/json', 'x-tsr-serverFn': 'true' }

  // The body that is too large is really two characters long: the declared length of 99,000,000 is
  // enough for a 413. A sister product is refused just like a foreign origin.
  test.each([
    ['a body that is no JSON', save, { body: '{', headers: asJson }, 400],
    [
      'a body that is too large',
      save,
      { body: '{}', headers: { ...asJson, 'content-length': '99000000' } },
      413,
    ],
    ['an id that does not exist', `/_serverFn/${'0'.repeat(64)}`, { headers: asJson }, 400],
    ['no id', '/_serverFn/', { headers: asJson }, 400],
    ['an address that cannot be decoded', '/posts/%E0%A4', {}, 400],
    ['the wrong method', save, { headers: asJson }, 405],
    ['a foreign origin', save, { json: {}, headers: { origin: 'https://evil.example' } }, 403],
    ['a sister product', save, { json: {}, headers: { origin: app.url('', 'ads') } }, 403],
  ])('%s is refused in a plain sentence', async (_case, path, options, status) => {
    // The calls are signed in, so no refusal here can come from a missing session.
    const answer = await app.request(path, { as: 'shop', ...options })
    expect([answer.status, answer.headers['content-type']]).toEqual([status, 'text/plain; charset=utf-8'])
    // Letters and spaces with one full stop at the end, which leaves no room for digits, paths,
    // markup or line breaks.
    expect(answer.text).toMatch(/^[\p{L} ]+\.$/u)
    // Without this header a browser does not let the foreign page read the answer.
    expect(answer.headers['access-control-allow-origin']).toBeUndefined()
  })

  test('the shop desk may call the product with its session', async () => {
    const origin = app.url('', 'tarvik')
    // This is the preflight a browser sends first. For calls with cookies it accepts only the
    // exact origin, not a wildcard, so the origin itself is expected back.
    const { status, headers } = await app.request(save, { method: 'OPTIONS', headers: { origin } })
    expect([
      status,
      headers['access-control-allow-origin'],
      headers['access-control-allow-credentials'],
    ]).toEqual([204, origin, 'true'])
  })

  test('without a live session nothing is answered', async () => {
    // A cookie is sent, but it belongs to no live session, which is a different case from sending
    // none.
    const headers = { cookie: 'better-auth.session_token=ended.session' }
    await expect(app.call('GET', 'getAccountHome', { headers })).rejects.toThrow('Unauthorized')
    expect((await app.request('/api/jobs/1', { headers })).status).toBe(401)
    // The same address gives 404 once signed in, so the 401 before it comes from the session and
    // not from the job.
    expect((await app.request('/api/jobs/1', { as: 'shop' })).status).toBe(404)
  })

  // The text '12' has the right type but is no phone number and gets the sentence about the
  // format; the number 12 already fails on its type and gets the one that names the field.
  test.each([
    ['savePhone', { phone: '12' }, 'Write your mobile number as 05XX XXX XX XX.'],
    ['savePhone', { phone: 12 }, 'What was sent is not valid (phone).'],
    ['disconnectAccount', 'x', 'Only the owner of the business can do this.'],
  ])('%s with %j is refused in the language of the request', async (name, data, sentence) => {
    await expect(app.call('POST', name, { as: 'member', locale: 'en', data })).rejects.toThrow(sentence)
  })

  test("a member works with the owner's accounts, a stranger does not", async () => {
    const [shop, member, newcomer] = await Promise.all(
      (['shop', 'member', 'newcomer'] as const).map((as) =>
        app.call<unknown[]>('GET', 'listConnections', { as }),
      ),
    )
    // Needed for the next check to mean anything: if the owner had no connections, the member's
    // empty list would match as well.
    expect(shop).not.toEqual([])
    expect([member, newcomer]).toEqual([shop, []])
  })
})
