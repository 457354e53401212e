/*
 * Checks what each duty in a team may do, from the single verdict up to the service calls that
 * depend on it. Owners and members are made afresh in each test, because the approval rule is
 * stored under the owner's workspace and would otherwise carry over. The rule is stored before the
 * call under test, since a verdict reads it at that moment.
 */
import { expect, test } from 'vitest'
import { updateAccount } from '#service/accounts/account.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { saveOnboarding } from '#service/business/onboarding.ts'
import { saveBusinessPlace } from '#service/business/place.ts'
import { saveShareCredit } from '#service/business/share-credit.ts'
import { requestTemplate, saveBusinessAccount, selectTemplate } from '#service/channels/broadcast/account.ts'
import { sendBroadcast } from '#service/channels/broadcast/broadcast.ts'
import { addContact, removeContact } from '#service/channels/broadcast/contacts.ts'
import { saveWhatsAppNumber } from '#service/channels/own-channels.ts'
import { disconnect } from '#service/connections/connections.ts'
import { sendStockPrice, writeProduct } from '#service/stores/store-calls.ts'
import { removeOwnKey, saveOwnKey } from '#service/writer/own-keys.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { storeApprovalRule } from './approval-rule.ts'
import { cancelInvite, invite } from './invitations.ts'
import { switchApprovalRule } from './review.ts'
import { needsApproval, requireRight, rightsOf } from './rights.ts'

test("a member's post waits once their own shop has turned the rule on", () => {
  const [owner, neighbour] = [makeActor(), makeActor()]
  const people = [owner, makeMember(owner, 'approver'), makeMember(owner), makeMember(neighbour)]
  expect(people.map(needsApproval)).toEqual([false, false, false, false])

  // The rule is looked up by workspace, so the neighbour's member, made the same way as the third
  // person, still goes on without waiting.
  storeApprovalRule(owner.workspaceId, true)
  expect(people.map(needsApproval)).toEqual([false, true, true, false])
})

// The sentence follows the shape of the cell. A cell with `underRule` blames the rule, a plain one
// says owner only if the approver's cell is a plain no, and otherwise names the approver too. So
// `autoReply` gives an approver the first sentence and a preparer the third. A preparer's `waits`
// for `answerCustomers` is refused as well, as requireRight accepts nothing but yes.
test.each([
  ['approver', 'sendDirectly', true, 'Ekip onayı açıkken'],
  ['approver', 'autoReply', true, 'Ekip onayı açıkken'],
  ['approver', 'manage', false, 'Bunu yalnızca işletme sahibi'],
  ['preparer', 'autoReply', false, 'ya da bir onaylayan'],
  ['preparer', 'answerCustomers', false, 'ya da bir onaylayan'],
] as const)('an %s is refused %s (rule on: %s), and told why', (duty, right, isRuleOn, reason) => {
  const owner = makeActor()
  storeApprovalRule(owner.workspaceId, isRuleOn)
  expect(() => requireRight(makeMember(owner, duty), right)).toThrow(reason)
  expect(() => requireRight(owner, right)).not.toThrow()
})

test('the stored membership decides: a removal holds at once, and a staff role gives nothing', () => {
  const member = makeMember(makeActor(), 'approver', makeActor({ staffRole: 'owner' }))
  expect(rightsOf(member)).toMatchObject({ sendDirectly: 'yes', answerCustomers: 'yes', manage: 'no' })

  // Only the stored account changes. `member` still carries the shop's workspaceId, which no
  // longer matches what roleOf reads, so every right becomes no and needsApproval throws instead
  // of returning true.
  updateAccount(member.userId, { memberOf: null })
  expect(new Set(Object.values(rightsOf(member)))).toEqual(new Set(['no']))
  expect(() => needsApproval(member)).toThrow('Artık bu işletmede çalışmıyorsun.')
})

const CONTACT = { phone: '05321110001', name: '', source: 'dukkan', note: '', confirmed: true } as const

// An approver tries each call, as the member's duty with the most rights. The text looked for is
// part of both owner-only sentences, with or without the rule, but not of the one that also lets
// approvers through.
test.each<[string, (member: Actor) => unknown]>([
  ['turns the rule off', (member) => switchApprovalRule(member, false)],
  ['invites', (member) => invite(member, 'ece@example.com')],
  ['takes an invitation back', (member) => cancelInvite(member, '1')],
  [
    'answers the first questions',
    (member) => saveOnboarding(member, { businessName: '', city: '', tone: 'esnaf', xmlFeedUrl: '' }),
  ],
  ['sets the place', (member) => saveBusinessPlace(member, { input: 'facebook.com/moda' })],
  ['adds the share credit', (member) => saveShareCredit(member, { enabled: true, instagram: true })],
  ['disconnects an account', (member) => disconnect(member, 'instagram')],
  [
    'connects a number',
    (member) => saveWhatsAppNumber(member, { phoneNumberId: '1', token: 'a', lang: 'tr' }),
  ],
  ['names its account', (member) => saveBusinessAccount(member, { wabaId: '1', appId: '' })],
  ['chooses a template', (member) => selectTemplate(member, '')],
  ['asks for a new one', (member) => requestTemplate(member, { name: 'yeni', postId: '1' })],
  ['saves an AI key', (member) => saveOwnKey(member, { provider: 'gemini', key: 'a' })],
  ['removes it', (member) => removeOwnKey(member, 'gemini')],
  ['sends to the whole list', (member) => sendBroadcast(member, '1')],
  ['adds a customer to it', (member) => addContact(member, CONTACT)],
  ['takes one off', (member) => removeContact(member, CONTACT.phone)],
  [
    'changes a price in a store',
    (member) => sendStockPrice(member, { connectionId: '1', sku: '1', price: '9' }),
  ],
  [
    'writes a product there',
    (member) => writeProduct(member, { connectionId: '1', title: 'Simit', description: '' }),
  ],
])('while the team needs approval, nobody but the owner %s', async (_, act) => {
  const owner = makeActor()
  storeApprovalRule(owner.workspaceId, true)
  // The async wrapper turns a refusal thrown synchronously into a rejection, so one expectation
  // serves both kinds of call.
  const outcome = async () => act(makeMember(owner, 'approver'))
  await expect(outcome()).rejects.toThrow('yalnızca işletme sahibi')
})
