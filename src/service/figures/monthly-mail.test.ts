/*
 * Checks who gets the monthly report mail, how often and in which language, and that one failing
 * shop does not hold up the rest. The clock is passed in as a number, and mails are read back from
 * the mailbox.
 */
import { expect, test, vi } from 'vitest'
import { duringWork } from '#service/current-work.ts'
import { listMails } from '#service/mail/mailbox.ts'
import { setReportMail } from '#service/notifications/report-mail.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makePublished } from '#tests/kit/make-published.ts'
import { mailMonthlyReports } from './monthly-mail.ts'

/**
 * vi.mock is moved above the imports, so the function it uses must be hoisted as well or it would
 * not exist yet.
 */
const emailOf = vi.hoisted(() => vi.fn((userId: string) => `${userId}@example.com`))
vi.mock('#service/accounts/auth.ts', () => ({ emailOf }))

test('whoever asked gets their shop’s report once a month, in their language', () => {
  const owner = makeActor()
  const member = makeMember(owner)
  makePublished(owner, { instagram: { reach: 1200 } }, '2021-03-08T09:00:00.000Z')
  setReportMail(member.userId, true, 'en')
  setReportMail(owner.userId, false)

  // Both days report March, so the second run must send nothing.
  for (const day of ['2021-04-01', '2021-04-02']) mailMonthlyReports(Date.parse(`${day}T06:00:00Z`))

  expect(listMails(owner.email)).toEqual([])
  expect(listMails(member.email)).toMatchObject([
    { subject: 'Monthly report · March 2021', text: expect.stringContaining('Instagram reach: 1,200') },
  ])
  // A new month brings a new report, even though nothing was published in April.
  mailMonthlyReports(Date.parse('2021-05-01T06:00:00Z'))
  expect(listMails(member.email)).toHaveLength(2)
})

test('a fault with one shop is logged, and the others get their reports', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const [first, broken, last] = [makeActor(), makeActor(), makeActor()]
  for (const { userId } of [first, broken, last]) setReportMail(userId, true)
  // The fault strikes the middle shop, so the last one shows that the loop went on.
  emailOf.mockImplementation((userId) => {
    if (userId === broken.userId) throw new TypeError('Cannot read properties of null')
    return `${userId}@example.com`
  })

  duringWork({ name: 'monthly mail' }, () => mailMonthlyReports(Date.parse('2021-04-01T06:00:00Z')))

  expect([first, broken, last].map(({ email }) => listMails(email).length)).toEqual([1, 0, 1])
  expect(log).toHaveBeenCalledExactlyOnceWith(
    expect.stringContaining(`monthly mail, shop ${broken.workspaceId}`),
    expect.any(TypeError),
  )
})
