/*
 * Checks the app as a process: what survives a stop and a restart, which passwords it prints, and
 * how a start or a build with wrong settings ends. Tests that stop the app or write to it use one
 * from ownApp, while sharedApp serves to compare passwords and to provide a port and a data
 * directory that are already taken. A refused start must print exactly one line, which the
 * patterns enforce by allowing a single line break at the very end.
 */
import { mkdtempSync, renameSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import type { App } from './kit/app-client.ts'
import { buildApp, startApp, TEST_BUILD } from './kit/app.ts'
import { writeAndFindAgain } from './kit/house-journey.ts'
import { ownApp, sharedApp, step, visitor } from './kit/journey.ts'
import { storedIn } from './kit/stored.ts'

/**
 * Walks the whole way through the mail: asks for a reset, reads the first reset link from the
 * mailbox page on the maker site, and posts its token with the new password. If no link is found,
 * the token is undefined.
 */
async function resetPassword(app: App, email: string): Promise<void> {
  await app.request('/api/auth/request-password-reset', { json: { email, redirectTo: '/login' } })
  const mailbox = await app.request('/mailbox', { site: 'maker' })
  const token = /reset-password\/(\w+)/.exec(mailbox.text)?.[1]
  await app.request('/api/auth/reset-password', { json: { token, newPassword: 'yepyeni-bir-sifre' } })
}

test('a stop loses nothing, and a first password is shown until it is changed', async () => {
  // A new, empty directory gives this app its own data, so its shop password must differ from that
  // of the shared app.
  const app = await ownApp({ DATA_DIR: mkdtempSync(join(tmpdir(), 'pelora-')) })
  const { email, password } = app.credentials('shop')
  expect(app.output).toContain(app.url('', 'tarvik'))
  expect(password).not.toBe(sharedApp.credentials('shop').password)

  // Three kinds of change are made before the stop: a phone number, a removed connection and a new
  // password. Each is looked for again after the restart.
  await app.call('POST', 'savePhone', { as: 'newcomer', data: { phone: '0532 111 22 33' } })
  await app.call('POST', 'disconnectAccount', { as: 'shop', data: 'x' })
  await resetPassword(app, email)
  // Windows has no signals: there a stop is a kill, which loses nothing either.
  expect(await app.halt('SIGINT')).toBe(process.platform === 'win32' ? null : 0)

  await step('without its people the data does not start, and nobody counts as deleted', async () => {
    const people = join(app.facts.dataDir, 'accounts.sqlite')
    renameSync(people, `${people}.away`)
    await expect(app.restart()).rejects.toThrow(/^The data in .* is incomplete[^\n]*\n$/)
    // The file has to be back before the real restart below, which would otherwise be refused in
    // the same way.
    renameSync(`${people}.away`, people)
  })
  await app.restart()

  // The number comes back in its international form: the spaces go and the leading 0 becomes 90,
  // so 0532 111 22 33 turns into 905321112233.
  expect(await app.call('GET', 'getAccountHome', { as: 'newcomer' })).toMatchObject({ phone: '905321112233' })
  expect(await app.call('GET', 'listConnections', { as: 'member' })).not.toContainEqual(
    expect.objectContaining({ platform: 'x' }),
  )
  // The shop has changed its password, so the old one is no longer printed. The newcomer has not,
  // and still finds theirs in the output.
  expect(app.output).not.toContain(password)
  expect(app.output).toContain(app.credentials('newcomer').password)

  expect(storedIn(app.facts.dataDir).includes(app.credentials('newcomer').password)).toBe(false)
})

test.each(['pelora', 'tarvik'] as const)('what was written on %s is there after a restart', async (site) => {
  const app = await ownApp()
  const page = await visitor({ app, site })
  await writeAndFindAgain(page, app, 'Çıtır Fırın')
  expect(page.url()).toBe(app.url('/account', site))
})

// The table is built while the tests are being collected, so the shared app must already be
// running then. The last row passes this test's own file as the data directory: it exists, but is
// no directory.
test.each([
  [{ PORT: String(sharedApp.facts.port) }, /^Port \d+ is taken\.[^\n]*\n$/],
  [{ DATA_DIR: sharedApp.facts.dataDir }, /^The data in .* is in use[^\n]*\n$/],
  [{ PORT: 'abc' }, /^PORT must be a number[^\n]*\n$/],
  [{ DATA_DIR: import.meta.filename }, /^The data file .* cannot be opened[^\n]*\n$/],
])('a start with %j fails in one sentence', async (settings, sentence) => {
  await expect(startApp(settings)).rejects.toThrow(sentence)
})

test('a build for a domain that is an address fails in one sentence', async () => {
  const building = buildApp(`${TEST_BUILD}-none`, { MAKER_DOMAIN: 'https://example.com' })
  // The rejection carries what the build printed, so the sentence is looked for in stderr and not
  // in the error message.
  await expect(building).rejects.toMatchObject({
    stderr: expect.stringMatching(/^MAKER_DOMAIN must be [^\n]*\n$/),
  })
})
