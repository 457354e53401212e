import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { readInbox } from '#service/inbox/inbox.ts'
import { decideInboxDraft, sendInboxReply } from '#service/inbox/replies.ts'
import { entriesOf } from '#shopdesk/inbox/entries.ts'
import { sendReplyMutation } from '#shopdesk/inbox/queries.ts'
import { carryOut, type Data } from '#tests/kit/carry-out.ts'
import { makeMember } from '#tests/kit/make-actor.ts'
import { makeInbox } from '#tests/kit/make-inbox.ts'

let inbox: ReturnType<typeof makeInbox>
let writer: typeof inbox.shop
/** What is asked arrives, and no answer comes back. */
let isLineBroken = false

vi.mock('#locale/page-locale.ts', () => ({ pageLocale: () => 'tr' }))
vi.mock('#shopdesk/inbox/operations.ts', () => {
  const throughLine = <Answer>(answer: Answer) => {
    if (isLineBroken) throw lostAnswer()
    return answer
  }
  return {
    getInbox: async () => throughLine(readInbox(writer)),
    sendInboxReply: async ({ data }: { data: Data<typeof sendInboxReply> }) =>
      throughLine(sendInboxReply(writer, data)),
  }
})

beforeEach(() => {
  inbox = makeInbox()
  writer = inbox.shop
})
afterEach(() => {
  isLineBroken = false
  vi.useRealTimers()
})

function press(text: string) {
  const { dm, comments } = entriesOf(readInbox(writer).items)
  const entry = [...dm, ...comments][0]!
  return carryOut(sendReplyMutation(), { entry, text, forApproval: false })
}

async function pressInVain(text: string) {
  isLineBroken = true
  await expect(press(text)).rejects.toBeInstanceOf(Error)
  isLineBroken = false
}

test.each(['a message', 'a comment'])(
  'a reply to %s whose answer was lost goes once, however late',
  async (to) => {
    const itemId = inbox.write('Hazır mı?', to === 'a comment' ? { to: inbox.publish() } : {})
    await pressInVain('Siparişiniz hazır')
    vi.setSystemTime(Date.now() + 2 * 3_600_000)
    expect(await press('Siparişiniz hazır')).toMatchObject({ ok: true })
    expect(inbox.answersTo(itemId)).toEqual(['Siparişiniz hazır'])

    await press('Siparişiniz hazır')
    expect(inbox.answersTo(itemId), 'once that is answered, the same words are a new reply').toHaveLength(2)
  },
)

test('a preparer’s reply that was approved before its second press asks for no second approval', async () => {
  const itemId = inbox.write('Hazır mı?')
  writer = makeMember(inbox.shop)
  await pressInVain('Hazır')
  const [draft] = readInbox(inbox.shop).drafts
  expect(decideInboxDraft(inbox.shop, { draftId: draft!.id, approve: true }).ok).toBe(true)
  vi.setSystemTime(Date.now() + 120_000)
  expect(await press('Hazır')).toMatchObject({ ok: true })
  expect(readInbox(inbox.shop).drafts).toEqual([])
  expect(inbox.answersTo(itemId)).toEqual(['Hazır'])
})
