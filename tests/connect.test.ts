/*
 * Walks a browser through the connection page as a newcomer, a shop owner, staff and a team
 * member, and compares what the page says with what the API, the address bar and the stored data
 * hold. Four journeys run against the app started here, so connections made in one are still there
 * for the next; the rest use the journey kit's shared app. Steps within a journey share one page
 * and build on each other, so they can't be reordered or run alone. Prepared failures and answers
 * are set before the press or load that meets them.
 */
import type { Page } from 'playwright-core'
import { afterAll, expect, it } from 'vitest'
import { EMPTY_CONNECT_FIELDS } from '#connections/accounts/direct-connect.ts'
import type { PlatformConnection } from '#core/session/account.ts'
import { accessibilityFaults } from './kit/accessibility.ts'
import { startApp } from './kit/app.ts'
import { answerCall, catchCall, failCall, loseAnswer, sentCall } from './kit/calls.ts'
import { madePost, pickPhoto, share } from './kit/composer.ts'
import { press, sees } from './kit/controls.ts'
import { sharedApp, step, visit, visitor } from './kit/journey.ts'
import { inSandbox } from './kit/post-page.ts'
import { storedIn } from './kit/stored.ts'
import { open, PHONE } from './kit/visitor.ts'

// One app for all that is connected: each journey connects other accounts.
const app = await startApp()
afterAll(() => app.stop())

/**
 * The name must be the whole text of some element in the list item, so a row that merely mentions
 * another platform in a sentence is not picked. The locator is looked up afresh at each use, so it
 * survives a redrawn list.
 */
const row = (page: Page, name: string) =>
  page
    .getByRole('main')
    .getByRole('listitem')
    .filter({ has: page.getByText(name, { exact: true }) })

it('connects through the permission screen: refused, allowed, with a server, and from the composer', async () => {
  const page = await visit('/connect', { app, as: 'newcomer', viewport: PHONE })

  await step('refusing connects nothing', async () => {
    await sees(page, 'Henüz bağlı hesap yok')
    expect(await accessibilityFaults(page)).toEqual([])
    await press(page, "Instagram'ı bağla")
    await sees(page, 'Deneme ortamı (sandbox)')
    expect(await accessibilityFaults(page)).toEqual([])
    await press(page, 'Reddet')
    await sees(page, 'İzin ekranı kapatıldı. Hesap bağlanmadı.')
  })

  await step('allowing connects the account', async () => {
    await press(row(page, 'Instagram'), 'Bağla')
    await press(page, 'İzin ver')
    await sees(page, 'Instagram bağlandı. Paylaşım artık doğrudan gider.')
    await sees(row(page, 'Instagram'), '@elifseramik')
    // count() reads once without waiting. The handle awaited just above shows that the list has
    // been redrawn by then.
    expect(await page.getByText('Henüz bağlı hesap yok').count()).toBe(0)
  })

  await step('Mastodon asks for its server first', async () => {
    async function nameServer(server: string) {
      await press(row(page, 'Mastodon'), 'Bağla')
      await page.getByLabel('Sunucu adresi').fill(server)
      await page.keyboard.press('Enter')
    }
    // A bare link-local address with a path is turned down with the ordinary "could not be
    // reached" text, and no permission screen follows.
    await nameServer('169.254.169.254/latest')
    await sees(page, 'Mastodon sunucusuna ulaşılamadı')
    // Spaces, scheme, slash and query are all typed along with the host. The handle below ends in
    // mastodon.com.tr, so the host alone counts and the instance named in the query has no say.
    await nameServer(' https://mastodon.com.tr/?a=1&instance=evil.example ')
    await press(page, 'İzin ver')
    await sees(row(page, 'Mastodon'), '@elifseramik@mastodon.com.tr')
  })

  await step('a start from the composer ends there', async () => {
    // Plays the part of the composer, which leaves a note of the platform and the time in
    // localStorage. It has to be written while the page is still on the app's own origin, before
    // the start address is opened. With it the journey ends at /create instead of /connect.
    await page.evaluate(() =>
      localStorage.setItem('pelora-connect-return', JSON.stringify({ platform: 'x', at: Date.now() })),
    )
    await page.goto('/api/connect/x/start')
    await press(page, 'İzin ver')
    await page.waitForURL('**/create')
  })
})

it('mends a lost connection, picks a Facebook Page and disconnects, on the shop desk', async () => {
  const page = await visit('/connect', { app, as: 'shop', site: 'tarvik' })

  await step('reconnecting', async () => {
    await sees(row(page, 'LinkedIn'), 'Bağlantı koptu, yeniden bağla')
    // Asks the API and not the page, once before and once after the reconnection. toMatchObject
    // also compares the length of a list, so exactly one notice may stand there at first.
    const notices = async () =>
      (await app.call<{ notices: unknown[] }>('GET', 'getShellSummary', { as: 'shop' })).notices
    expect(await notices()).toMatchObject([{ id: 'reconnect-linkedin' }])
    await press(page, 'LinkedIn: Yeniden bağla')
    await press(page, 'İzin ver')
    // The address is read once, without waiting, so the sign of the finished connection has to be
    // awaited first.
    await row(page, 'LinkedIn').getByRole('img', { name: 'Bağlı' }).waitFor()
    expect(page.url()).toBe(app.url('/connect?connected=linkedin', 'tarvik'))
    expect(await notices()).toEqual([])
  })

  await step('choosing among several Pages', async () => {
    await press(page, 'Facebook: Yeniden bağla')
    await page.getByLabel('Birden çok Sayfa').check()
    await press(page, 'İzin ver')
    await page.getByRole('radio', { name: 'Taş Fırın Şube' }).check()
    expect(await accessibilityFaults(page)).toEqual([])
    // Has to be in place before the press that sends the call. Though the answer is lost, the page
    // must still find out that the Page was connected and say so.
    await loseAnswer(page, 'pickFacebookPage')
    await press(page, 'Bu Sayfayı bağla')
    await sees(page, 'Taş Fırın Şube bağlandı.')
    await sees(page, 'Planlı 1 gönderi @Taş Fırın Şube hesabına gidecek.')
    await sees(row(page, 'Facebook'), '@Taş Fırın Şube')
    // Compared as a whole, so a query left over from the choice would fail here, just as radio
    // buttons left standing fail the next line.
    expect(page.url()).toBe(app.url('/connect', 'tarvik'))
    expect(await page.getByRole('radio').count()).toBe(0)
  })

  await step('disconnecting asks first, says when it fails, and outlives a lost answer', async () => {
    // Gives the shop something that hangs on the X account: the dialog must name this queue before
    // the connection is cut.
    const queue = { id: '', name: 'Simit günü', postIds: ['sesame-rings-published'], everyDays: 7, hour: 10 }
    await app.call('POST', 'saveRepostQueue', { as: 'shop', data: { ...queue, active: true } })
    await loseAnswer(page, 'disconnectAccount')
    // The failure is good for one call. The first round of the loop therefore ends in the error
    // text, and the second, whose answer is lost, must still end in success.
    await failCall(page, 'disconnectAccount', undefined, { times: 1 })
    for (const outcome of ['Bağlantı kesilemedi.', 'Bağlantı kesildi']) {
      await press(row(page, 'X/Twitter'), 'Kes')
      await sees(page, 'Simit günü')
      // The row and the dialog both have a button "Kes", so this press is narrowed to the dialog
      // by its title.
      await press(page.getByRole('dialog', { name: 'X/Twitter bağlantısı kesilsin mi?' }), 'Kes')
      await sees(page, outcome)
    }
    // With the dialog gone, one Tab must land on the same row's new connect button. Had the focus
    // been lost to the top of the page, it would land elsewhere.
    await page.keyboard.press('Tab')
    await expect.poll(() => row(page, 'X/Twitter').locator(':focus').textContent()).toBe('Bağla')
  })

  await step('with one API origin for both sites, the way back still leads here', async () => {
    // The page itself navigates, as a link would, so the request comes from the second site while
    // the start address belongs to the first. page.goto would have no page to come from.
    await page.evaluate((start) => location.assign(start), app.url('/api/connect/x/start'))
    await press(page, 'İzin ver')
    await page.waitForURL(app.url('/connect?connected=x', 'tarvik'))
  })
})

it('connects Telegram and Bluesky directly, and keeps their secrets nowhere', async () => {
  const appPassword = 'zq12-xw34-vu56-ts78'
  const botToken = `123456789:${'Sx'.repeat(18)}`
  const page = await visit('/connect', { app, as: 'shop', locale: 'en' })
  // One locator serves both platforms' dialogs, since it is resolved at each use.
  const dialog = page.getByRole('dialog')

  await step('a refusal leaves what was typed', async () => {
    await press(row(page, 'Bluesky'), 'Connect')
    await dialog.getByLabel('Handle').fill('tasfirin.bsky.social')
    await dialog.getByLabel('App password').fill('my-account-password')
    await press(dialog, 'Connect')
    await sees(page, 'That is not an app password.')
    expect(await accessibilityFaults(page)).toEqual([])
    // The handle is not typed again, so the success below also proves that the refusal left it in
    // the form.
    await dialog.getByLabel('App password').fill(appPassword)
    await press(dialog, 'Connect')
    await sees(page, 'tasfirin.bsky.social connected')
    await sees(row(page, 'Bluesky'), '@tasfirin.bsky.social')
  })

  await step('one platform’s password does not travel to another', async () => {
    await press(page, 'Bluesky: Reconnect')
    await expect.poll(() => dialog.getByLabel('App password').inputValue()).toBe('')
    // Typed and then abandoned with Escape, so that a password is left over which the Telegram
    // form could wrongly pick up.
    await dialog.getByLabel('App password').fill(appPassword)
    await page.keyboard.press('Escape')

    await press(row(page, 'Telegram'), 'Connect')
    await dialog.getByLabel('Channel (').fill('@tasfirin')
    await dialog.getByLabel('Your own bot token').fill(botToken)
    // Starts listening before the press and is awaited after it. Awaiting it here would block,
    // since nothing has been sent yet.
    const sent = sentCall(page, 'connectPlatformDirect')
    await press(dialog, 'Connect')
    expect((await sent).postData()).toContain(botToken)
    expect((await sent).postData()).not.toContain(appPassword)
    await sees(row(page, 'Telegram'), '@tasfirin')
  })

  // Joins what lies in the data directory with what the app has printed, read after the last step.
  // The handle is expected in it: finding it shows that the search works, without which two
  // missing secrets would prove nothing.
  const kept = storedIn(app.facts.dataDir) + app.output
  const isKept = (text: string) => kept.includes(text)
  expect(['tasfirin.bsky.social', appPassword, botToken].map(isKept)).toEqual([true, false, false])
})

it('lets a shop that has connected Telegram alone publish there', async () => {
  // The spread comes first, so the platform and the channel replace the defaults and the other
  // fields keep theirs.
  const data = { ...EMPTY_CONNECT_FIELDS, platform: 'telegram', chat: '@denizatolye' }
  await app.call('POST', 'connectPlatformDirect', { as: 'staff', data })
  // The plus sign in the query stands for a space, so the caption is looked for further down as
  // "Yeni kupalar".
  const page = await visit('/create?product=Kupa&caption=Yeni+kupalar', { app, as: 'staff', viewport: PHONE })
  await pickPhoto(page, 'quarters.jpg')
  await share(page)
  expect(await madePost(page, app, 'staff')).toMatchObject({ targets: ['telegram'] })
  await press(page, 'Paylaş')
  await page.getByRole('link', { name: 'Telegram gönderisini aç' }).waitFor()
  expect(await inSandbox(app, 'Yeni kupalar')).toEqual(['Telegram'])
})

it('shows a team member the shop’s accounts and lets them connect none', async () => {
  const page = await visit('/connect?fbpick=facebook&kept=1#top', { as: 'member' })
  await sees(page, 'Ekip Üyesi Hesabı')
  await sees(row(page, 'Instagram'), 'Kullanıma hazır')
  await sees(row(page, 'YouTube'), 'Yönetici yetkisinde')
  await sees(row(page, 'LinkedIn'), 'Yönetici yetkisinde')
  // A list that has not loaded would have no buttons either, so the rows awaited above give this
  // zero its meaning.
  expect(await page.getByRole('main').getByRole('listitem').getByRole('button').count()).toBe(0)

  await press(page, 'Yeniden bağla')
  await sees(page, 'Yalnızca çalışma alanı yöneticisi hesap bağlayabilir.')
  await press(page.getByRole('region', { name: 'Hangi Facebook Sayfası?' }), 'Kapat')
  // Closing the choice takes fbpick out of the address and must leave the unrelated kept=1 and the
  // #top fragment alone.
  expect(page.url()).toBe(sharedApp.url('/connect?kept=1#top'))
})

it('leads a start nowhere but to its own sites', async () => {
  const headers = { referer: 'https://evil.example/' }
  // Reads the redirect's target from the response. A foreign referer goes with both requests, and
  // the exact addresses expected below leave no room for it. Without an account the way leads to
  // the login page, with the start address encoded into next.
  const whereTo = async (as?: 'member') =>
    (await sharedApp.request('/api/connect/x/start', { as, headers })).headers.location
  const next = encodeURIComponent(sharedApp.url('/api/connect/x/start'))
  expect(await whereTo()).toBe(sharedApp.url(`/login?next=${next}`))
  expect(await whereTo('member')).toBe(sharedApp.url('/connect?error=only_owner_can_connect'))
})

it('tells the state of each account as the servers give it, after a failed load too', async () => {
  const linked = { oauth: true, handle: '', publishScopes: [], needsReconnect: false }
  const connections: PlatformConnection[] = [
    { ...linked, platform: 'instagram', oauth: false, handle: 'noted' },
    { ...linked, platform: 'x', tokenExpiresAt: '2020-01-01T00:00:00Z', lastSyncAt: '2019-12-31T23:00:00Z' },
    { ...linked, platform: 'youtube', tokenExpiresAt: 'soon' },
    { ...linked, platform: 'linkedin', tokenExpiresAt: '2999-01-01T00:00:00Z', needsReconnect: true },
  ]
  const page = await visitor({ as: 'shop', timezoneId: 'America/New_York' })
  await answerCall(page, 'listConnections', connections)
  await answerCall(page, 'getPlatformReadiness', [{ id: 'tiktok', configured: true }])
  await catchCall(page, '/api/social-platforms', (route) =>
    route.fulfill({
      json: { statuses: { reddit: 'gizli' } },
      headers: { 'access-control-allow-origin': '*' },
    }),
  )
  // Laid over the answer prepared above for the same call. Calling mend() lifts it, and the retry
  // then gets those connections.
  const mend = await failCall(page, 'listConnections')
  await open(page, '/connect')
  await sees(page, 'Bağlantılar yüklenemedi.')
  await mend()
  await press(page.getByRole('main'), 'Yeniden dene')

  await expect
    .poll(() => row(page, 'Instagram').textContent())
    .toBe('InstagramFeed, Hikaye ve ReelsYeniden bağla')
  await sees(row(page, 'X/Twitter'), 'Son eşitleme: 01.01.2020')
  await sees(row(page, 'X/Twitter'), 'Token: Yenilenmeli')
  await sees(row(page, 'LinkedIn'), 'Token: Bağlantı koptu')
  await sees(row(page, 'TikTok'), 'yalnız senin görebileceğin')
  await row(page, 'Reddit').waitFor({ state: 'detached' })
})

it('sends a request for support, and keeps its text when that fails', async () => {
  const page = await visit('/connect', { as: 'shop' })
  const form = page.getByRole('region', { name: 'Destek' })
  await answerCall(page, 'sendSupportRequest', { emailed: false })
  // One failure, then the prepared answer. The press with too short a message must send nothing:
  // it would use up the failure, and the server error expected after the second press would not
  // appear.
  await failCall(page, 'sendSupportRequest', undefined, { times: 1 })

  await form.getByLabel('Konu').fill('TikTok')
  await form.getByLabel('Mesaj').fill(' Olmuyor ')
  await press(form, 'Gönder')
  await sees(form, 'Konu ve mesaj yaz.')

  await form.getByLabel('Mesaj').fill('Hesabım bağlanmıyor.')
  await press(form, 'Gönder')
  await sees(form, 'Sunucu hatası')
  // Pressed again without typing, so this success depends on the form having kept its text through
  // the error. After it the message field must be empty.
  await press(form, 'Gönder')
  await sees(form, 'Talebin panele düştü.')
  await expect.poll(() => form.getByLabel('Mesaj').inputValue()).toBe('')
})
