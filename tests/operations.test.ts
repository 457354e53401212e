/*
 * Reads the names, methods and guards of the operations out of the source, calls them on a running
 * app and compares who gets past which refusal with the lists written here. Since the calls follow
 * the source, an operation newly opened to everybody fails until it is entered by hand. The second
 * half sends oversized or odd bodies and checks that they are refused for the right reason.
 */
import { globSync, readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import type { PersonName } from '#service/accounts/people.ts'
import { CONSOLE_LOCKED } from '#staff/console.ts'
import { operationsIn } from '../scripts/build/operation-guards.ts'
import { operationId } from '../scripts/build/operation-ids.ts'
import type { App } from './kit/app-client.ts'
import { ownApp, sharedApp as app } from './kit/journey.ts'
import { unlockConsole } from './kit/staff.ts'

/**
 * Files are found by pattern from the working directory, so a new operations.ts anywhere under src
 * is covered without being named.
 */
const operations = globSync('src/**/operations.ts').flatMap((file) =>
  operationsIn(readFileSync(file, 'utf8')),
)

/** Whoever opens an operation to everybody says so here too. */
const OPEN = [
  'getDataDeletionStatus',
  'getPlatformSoon',
  'getPublicBioPage',
  'getReleaseAccess',
  'getSellerDetails',
  'getSignInOptions',
  'getSiteTexts',
  'recordBioAttribution',
  'recordOnboardingOpened',
  'sendContactMessage',
  'submitSignupLead',
]

/** The staff's operations: the door, what all staff reach behind it, and what is the service's owner's. */
const DOOR = ['getPanelUnlock', 'unlockPanel']
const FOR_STAFF = ['getAdminData', 'getAdminKpis', 'getErrorLog', 'getHealthDesk', 'resolveErrorLogEntry']
const FOR_OWNER = [
  'getCommunityAdmin',
  'listNotificationOutbox',
  'listPublishQueue',
  'requeueFailedPosts',
  'resendOutboxNotification',
  'setCommunityMemberHidden',
]

/** The names of those that do anything but refuse with this sentence. */
async function notRefusing(called: typeof operations, sentence: string, as?: PersonName, on: App = app) {
  const names: string[] = []
  for (const { method, name } of called) {
    // Success counts as an empty message, so an operation that fails for another reason, such as
    // missing data, still counts as reached. The language is fixed because the sentence is
    // compared word for word.
    const told = await on.call(method, name, { as, locale: 'en' }).then(
      () => '',
      (error: Error) => error.message,
    )
    if (told !== sentence) names.push(name)
  }
  // The comparison minds the order, so lists expected from here have to be alphabetical too.
  return names.sort()
}

const guardedBy = (guard: string) => operations.filter((operation) => operation.guard === guard)

describe('guards', () => {
  test('signed out, only the open operations are reached', async () => {
    expect(await notRefusing(operations, 'Unauthorized')).toEqual(OPEN)
  })

  test("a member reaches none of the owner's", async () => {
    // Were no operation found with this guard, the check below would pass without testing
    // anything.
    expect(guardedBy('shopOwner')).not.toEqual([])
    expect(
      await notRefusing(guardedBy('shopOwner'), 'Only the owner of the business can do this.', 'member'),
    ).toEqual([])
  })

  test("the staff's need a staff role, the code, and for most the service's owner", async () => {
    // The unlocking and the restart below would disturb others on the shared app.
    const own = await ownApp()
    const all = operationsIn(readFileSync('src/staff/operations.ts', 'utf8'))
    const everything = [...DOOR, ...FOR_STAFF, ...FOR_OWNER].sort()
    const notForbidden = (as: PersonName) => notRefusing(all, 'You are not allowed to do this.', as, own)
    const notLocked = (as: PersonName) => notRefusing(all, CONSOLE_LOCKED, as, own)

    expect([await notForbidden('shop'), await notForbidden('member')]).toEqual([[], []])
    // With the role but without the code, just the two operations of the door answer.
    expect([await notLocked('staff'), await notLocked('owner')]).toEqual([DOOR, DOOR])
    await Promise.all([unlockConsole(own, 'staff'), unlockConsole(own, 'owner')])
    // The unlocking must outlast a restart of the service.
    await own.restart()
    // Two of the door and five for staff make seven; the owner's six still refuse.
    expect(await notForbidden('staff')).toEqual([...DOOR, ...FOR_STAFF].sort())
    expect([await notForbidden('owner'), await notLocked('owner')]).toEqual([everything, everything])
  })

  test.each([
    ['GET', 'list-sessions'],
    ['GET', 'list-accounts'],
    ['GET', 'verify-email?token=a'],
    ['GET', 'callback/..%2Flist-sessions/'],
    ['POST', 'get-access-token'],
    ['POST', 'link-social'],
    ['POST', 'change-password'],
  ])('the sign-in library does not answer %s %s', async (method, path) => {
    // The shop is signed in, so 404 does not come from a missing session. In the callback case %2F
    // is an encoded slash, which spells a way up to list-sessions.
    const { status } = await app.request(`/api/auth/${path}`, { as: 'shop', method })
    expect(status).toBe(404)
  })
})

describe('bodies', () => {
  const MEGABYTE = 1024 * 1024
  const asJson = { 'content-type': 'application/json', 'x-tsr-serverFn': 'true' }

  test('are small, unless the operation takes a file', async () => {
    // 262,144 characters, too much for an operation that takes no file.
    const data = { phone: '0'.repeat(256 * 1024) }
    await expect(app.call('POST', 'savePhone', { as: 'shop', data })).rejects.toThrow('çok büyük')
  })

  test('the commas and quotes of a text are no values', async () => {
    // Each repetition has eight characters, so the text comes to two megabytes of quotes, commas
    // and brackets inside a single value. The complaint about the screenshot shows that the body
    // was read and not refused for its number of values.
    const data = {
      subject: 'Ürün listesi',
      message: 'Dosya ekte duruyor.',
      screenshot: '"a\\",[{,'.repeat(MEGABYTE / 4),
    }
    await expect(app.call('POST', 'sendSupportRequest', { as: 'shop', data })).rejects.toThrow(
      'Ekran görüntüsü',
    )
  })

  test('a file is not waited for without a session', async () => {
    // Twenty megabytes are announced and one character is sent, so a service that waited for the
    // rest would not answer.
    const headers = { ...asJson, 'content-length': String(20 * MEGABYTE) }
    const answer = await app.request(`/_serverFn/${operationId('analyzePostImage')}`, { headers, body: '{' })
    expect([answer.status, answer.text]).toEqual([401, 'Unauthorized'])
  })

  // The first value is a string holding one escaped backslash. A count that misread its closing
  // quote would take the million zeros after it for text.
  test.each([
    ['too many values', `["\\\\",${'0,'.repeat(MEGABYTE)}0]`, asJson, 413],
    ['a form', `a="${'&a=1'.repeat(100)}`, { 'content-type': 'application/x-www-form-urlencoded' }, 415],
  ])('%s in the place of a file is refused unread', async (_case, body, headers, status) => {
    const answer = await app.request(`/_serverFn/${operationId('analyzePostImage')}`, {
      as: 'shop',
      headers,
      body,
    })
    expect(answer.status).toBe(status)
  })
})
