import { expect, test } from 'vitest'
import { updateAccount } from '#service/accounts/account.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { storeApprovalRule } from './approval-rule.ts'
import { needsApproval, requireRight, rightsOf } from './rights.ts'

test("a member's post waits once their own shop has turned the rule on", () => {
  const [owner, neighbour] = [makeActor(), makeActor()]
  const people = [owner, makeMember(owner, 'approver'), makeMember(owner), makeMember(neighbour)]
  expect(people.map(needsApproval)).toEqual([false, false, false, false])

  storeApprovalRule(owner.workspaceId, true)
  expect(people.map(needsApproval)).toEqual([false, true, true, false])
})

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

  updateAccount(member.userId, { memberOf: null })
  expect(new Set(Object.values(rightsOf(member)))).toEqual(new Set(['no']))
  expect(() => needsApproval(member)).toThrow('Artık bu işletmede çalışmıyorsun.')
})
