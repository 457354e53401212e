/*
 * Plays two pages that were opened on the same stored data and then save one after the other, and
 * checks what the store holds in the end. The screens' own mutations run through `carryOut`, and
 * the mocked operations hand their calls straight to the service functions. All of them act for
 * the shared `shop`, which is replaced before each test and again for each order of the table. A
 * test therefore stores its start first, reads what the page shows next, and only then changes
 * something.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { togglePinMutation } from '#planning/grid/queries.ts'
import { saveStrategyMutation } from '#planning/strategy/queries.ts'
import { type StrategyChange, withPillar } from '#planning/strategy/strategy.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { listKeywordRules, readInboxAutoRules } from '#service/inbox/auto-replies.ts'
import { autoRulesOf, saveAutoRules } from '#service/inbox/auto-rules.ts'
import { deleteKeywordRule, saveKeywordRule } from '#service/inbox/keyword-rules.ts'
import { gridPreviewOf, togglePin } from '#service/planning/grid.ts'
import { readStrategy, saveStrategy } from '#service/planning/strategy.ts'
import { cards, listCards, saveCards } from '#service/products/cards.ts'
import { addRuleMutation } from '#shopdesk/auto-replies/add-rule.ts'
import type { AutoRules, AutoRulesInput } from '#shopdesk/auto-replies/auto-rules.ts'
import {
  deleteRuleMutation,
  saveAutoRulesMutation,
  saveRuleMutation,
} from '#shopdesk/auto-replies/queries.ts'
import { type CardForm, cardFormOf, changedFacts } from '#shopdesk/products/card-form.ts'
import { factsOf, type NewProductCard, withFlags } from '#shopdesk/products/product-card.ts'
import { changeCardMutation } from '#shopdesk/products/queries.ts'
import { carryOut, type Sent } from '#tests/kit/carry-out.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { makePublished } from '#tests/kit/make-published.ts'

/**
 * The mocks read this when an operation is called, not when they are set up, so a new actor here
 * moves all later calls to another workspace.
 */
let shop: Actor

// As with the hosted server, a call brings the whole record, and a pin is turned whatever it is.
vi.mock('#shopdesk/auto-replies/operations.ts', () => ({
  listKeywordRules: async () => listKeywordRules(shop.workspaceId),
  saveKeywordRule: async ({ data }: Sent<typeof saveKeywordRule>) => saveKeywordRule(shop, data),
  deleteKeywordRule: async ({ data }: { data: { id: string } }) => deleteKeywordRule(shop, data.id),
  getInboxAutoRules: async () => readInboxAutoRules(shop.workspaceId),
  saveInboxAutoRules: async ({ data }: Sent<typeof saveAutoRules>) => saveAutoRules(shop, data),
}))
vi.mock('#shopdesk/products/operations.ts', () => ({
  listProductCards: async () => listCards(shop.workspaceId),
  // The facts that were sent are laid over the card as it is stored at that moment, so a field
  // they do not carry keeps its stored value. Only a change of an existing card works here, as
  // `changes` must name it.
  saveProductCard: async ({ data }: { data: NewProductCard }) =>
    cards.update(shop.workspaceId, data.changes!.cardId, (card) => ({
      ...card,
      ...withFlags(factsOf(data)),
    })),
}))
vi.mock('#planning/strategy/operations.ts', () => ({
  getContentStrategy: async () => readStrategy(shop),
  saveContentStrategy: async ({ data }: Sent<typeof saveStrategy>) => saveStrategy(shop.workspaceId, data),
}))
vi.mock('#planning/grid/operations.ts', () => ({
  getGridPreview: async () => gridPreviewOf(shop.workspaceId),
  togglePinnedPost: async ({ data }: { data: { id: string } }) => togglePin(shop.workspaceId, data.id),
}))

beforeEach(() => {
  shop = makeActor()
  vi.stubEnv('GROQ_API_KEY', 'key')
  // Vitest runs a function returned from `beforeEach` after the test, so the stubbed key does not
  // reach the next one.
  return () => vi.unstubAllEnvs()
})

/**
 * `banned` goes in as one text and is read back as a list: 'bayi' is expected as ['bayi'] further
 * down.
 */
const SETTINGS = { autoOn: true, rule: 'Kargo iki günde gelir.', banned: 'toptan' }
const RULE = { keywords: 'fiyat', reply: 'Simit 15 TL', autoSend: true }

/**
 * Reads the store at each call, so a test sees what its last save left there.
 */
const rules = () => listKeywordRules(shop.workspaceId).rules

/** Reads a page, and answers two changes made on it, as on two devices, and what is stored. */
type Screen = () => [phone: () => unknown, computer: () => unknown, stored: () => unknown]

test.each<[string, Screen, unknown]>([
  [
    'a card’s stock, and its price beside a colour that was taken back',
    () => {
      saveCards(shop.workspaceId, [{ name: 'Ekmek', priceTl: 40, stockCount: 24 }])
      const card = listCards(shop.workspaceId)[0]!
      const form = cardFormOf(card, 'tr')
      // The facts are what differs from `form`, the card as first shown with price 40 and stock
      // 24. Typing only a stock of 0 must not send the price along, or the later save would put 40
      // back over 45.
      const save = (typed: CardForm) =>
        carryOut(changeCardMutation(), { card, facts: changedFacts(form, { ...form, ...typed }) })
      return [
        () => save({ stockCount: { on: true, text: '0' }, color: { on: true, text: 'Esmer' } }),
        () => save({ priceTl: { on: true, text: '45' }, color: { on: false, text: 'Beyaz' } }),
        () => listCards(shop.workspaceId)[0],
      ]
    },
    { priceTl: 45, stockCount: 0, color: 'Esmer' },
  ],
  [
    'the switch and the banned words of AI replies',
    () => {
      saveAutoRules(shop, SETTINGS)
      // Read once, before either change, so the page that saves second still holds settings that
      // are out of date. Its edits name one field, and the other two must come from the store.
      const shown = autoRulesOf(shop.workspaceId)
      const save = (edits: Partial<AutoRulesInput>) => carryOut(saveAutoRulesMutation(), { edits, shown })
      return [
        () => save({ autoOn: false }),
        () => save({ banned: 'bayi' }),
        () => autoRulesOf(shop.workspaceId),
      ]
    },
    { autoOn: false, rule: SETTINGS.rule, banned: ['bayi'] },
  ],
  [
    'two pillars, a cell and the week’s focus',
    () => {
      const save = (change: StrategyChange) => carryOut(saveStrategyMutation(), change)
      // A change given as a function gets the stored list, so it adds to what the other page has
      // left instead of replacing it.
      return [
        () => save({ pillars: (stored) => withPillar(stored, 'Ürün', 1), weekNote: 'Yeni ekmek' }),
        async () => {
          await save({ pillars: (stored) => withPillar(stored, 'İpucu', 2) })
          // Sent only after the pillar is stored. `with` returns a copy in which index 4, the
          // fifth cell, is replaced, and throws a RangeError if the grid is shorter.
          await save({ grid: (stored) => stored.with(4, { pillar: 'p2' }) })
        },
        () => {
          const { pillars, grid, weekNote } = readStrategy(shop)
          // The order of the pillars may depend on which page saved first, so both the names found
          // and the names expected are sorted.
          return { names: pillars.map(({ name }) => name).sort(), cell: grid[4], weekNote }
        },
      ]
    },
    { names: ['Ürün', 'İpucu'].sort(), cell: { pillar: 'p2' }, weekNote: 'Yeni ekmek' },
  ],
  [
    'one pin to the same end',
    () => {
      makePublished(shop, { instagram: {} })
      // Both presses send this same tile, read before the first of them. Turning the pin twice
      // would end with none, yet the tile has to stay pinned.
      const [tile] = gridPreviewOf(shop.workspaceId).tiles
      const pin = () => carryOut(togglePinMutation(), tile!)
      return [pin, pin, () => gridPreviewOf(shop.workspaceId).tiles[0]]
    },
    { slot: 'pinned' },
  ],
])(
  'two open pages change %s, and both changes stay, whichever comes first',
  async (_what, read, expected) => {
    for (const isPhoneFirst of [true, false]) {
      // Each order needs its own shop, made before `read` stores the starting data. Otherwise the
      // second round would begin with the results of the first.
      shop = makeActor()
      const [phone, computer, stored] = read()
      // The second change starts when the first is stored: the pages are out of date, but their
      // requests do not overlap.
      for (const change of isPhoneFirst ? [phone, computer] : [computer, phone]) await change()
      expect(stored()).toMatchObject(expected as object)
    }
  },
)

test('replies go out by themselves only with the words that stood beside the switch', async () => {
  saveAutoRules(shop, { ...SETTINGS, autoOn: false })
  const shown = autoRulesOf(shop.workspaceId)
  const turnOn = (seen: AutoRules) =>
    carryOut(saveAutoRulesMutation(), { edits: { autoOn: true, banned: 'bayi' }, shown: seen })
  // Only the rule's text differs from what `shown` holds. The switch is still off, so a comparison
  // of the switch alone would notice nothing.
  saveAutoRules(shop, { ...SETTINGS, autoOn: false, rule: 'Kargo bedava.' })
  await expect(turnOn(shown)).rejects.toThrow('bu arada değişti')
  // The refusal comes before anything is stored. Read again, the same edits pass, and the new rule
  // text stays beside the new banned words.
  expect(autoRulesOf(shop.workspaceId).autoOn).toBe(false)
  await turnOn(autoRulesOf(shop.workspaceId))
  expect(autoRulesOf(shop.workspaceId)).toEqual({ autoOn: true, rule: 'Kargo bedava.', banned: ['bayi'] })

  saveKeywordRule(shop, { ...RULE, autoSend: false })
  const rule = rules()[0]!
  // The page still shows a reply of 15 TL while 20 TL is stored. Switching it on from there would
  // send a price its reader never saw, so the mutation answers `ok: false` and leaves the rule as
  // it is.
  saveKeywordRule(shop, { ...rule, reply: 'Simit 20 TL' })
  expect(await carryOut(saveRuleMutation(), { ...rule, autoSend: true })).toMatchObject({ ok: false })
  expect(rules()).toMatchObject([{ reply: 'Simit 20 TL', autoSend: false }])
})

test('a rule that was switched off elsewhere stays off, also when it is deleted here and brought back', async () => {
  saveKeywordRule(shop, RULE)
  const shown = rules()[0]!
  saveKeywordRule(shop, { ...shown, autoSend: false })
  // Gives back the rule as it was stored when deleted, with `autoSend` false, although `shown`
  // still says true. Bringing back `shown` would switch the rule on again.
  const deleted = await carryOut(deleteRuleMutation(), shown)
  expect(rules()).toEqual([])
  // Without its old id the rule is saved like a newly written one.
  await carryOut(saveRuleMutation(), { ...deleted!, id: undefined })
  expect(rules()).toMatchObject([{ ...RULE, autoSend: false }])
})

test('a new price takes the place of the old one that was shown, and of no other', async () => {
  saveKeywordRule(shop, { ...RULE, keywords: 'kargo, teslimat', reply: 'Kargo 60 TL' })
  const rule = { keywords: 'kargo', reply: 'Kargo 90 TL', autoSend: true }
  const [earlier] = rules()
  // The two rules share only the word 'kargo', which is enough to hold the new one back. The
  // answer names the earlier rule and the shared word, so that the user can be asked.
  expect(await carryOut(addRuleMutation(), { rule })).toEqual({ earlier, keyword: 'kargo' })

  saveKeywordRule(shop, { ...earlier!, reply: 'Kargo 75 TL' })
  // The consent belongs to the rule that was shown, at 60 TL. Once 75 TL is stored it no longer
  // counts, and the question comes back with the newer reply.
  const replace = () => carryOut(addRuleMutation(), { rule, asked: { earlier: earlier!, isReplaced: true } })
  expect(await replace()).toMatchObject({ earlier: { reply: 'Kargo 75 TL' } })
  expect(rules()).toHaveLength(1)

  deleteKeywordRule(shop, earlier!.id)
  // With the earlier rule gone there is nothing left to replace, so the same consent simply adds
  // the new rule.
  expect(await replace()).toMatchObject({ ok: true })
  expect(rules()).toMatchObject([rule])
})
