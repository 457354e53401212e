/*
 * Checks that saving survives an answer that gets lost on its way back. The mocked operations run
 * the real service and then, while `answersToLose` is above zero, throw the error of a lost answer
 * although the record is already stored. The mutations under test run on top of these mocks, and
 * the service's own lists tell how often something was stored. The last test guards the other
 * side: a different record under a taken name must not pass for a repetition.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { addTemplateMutation } from '#accounts/templates/queries.ts'
import { createBrandMutation } from '#accounts/voice/queries.ts'
import { saveSetMutation } from '#business/hashtag-sets/queries.ts'
import { lostAnswer } from '#core/operations/fetch-json.ts'
import { saveQueueMutation } from '#posts/queue/queries.ts'
import { NEW_QUEUE } from '#posts/queue/repost-queue.ts'
import { teamNoteMutation } from '#posts/review/queries.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { listHashtagSets, saveHashtagSet } from '#service/business/hashtag-sets.ts'
import { addTemplate, listTemplates } from '#service/business/templates.ts'
import { keywordRulesOf, saveKeywordRule } from '#service/inbox/keyword-rules.ts'
import { listRepostQueues, saveRepostQueue } from '#service/queues/queues.ts'
import { addNote, listNotes } from '#service/team/notes.ts'
import { createBrand, listBrands } from '#service/voice/brands.ts'
import { addRuleMutation } from '#shopdesk/auto-replies/add-rule.ts'
import { carryOut, type Data } from '#tests/kit/carry-out.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'

/**
 * The eight characters of the PNG signature, filled up with zeros to 40. There is no picture
 * behind them.
 */
const PNG = `data:image/png;base64,${btoa('\x89PNG\r\n\x1a\n'.padEnd(40, '\0'))}`

let shop: Actor
let answersToLose = 0

/** The service does what is asked, whether its answer arrives or not. */
function operation<Data>(handle: (data: Data) => unknown) {
  // The order matters: the service is called first, so the loss comes after the record is stored.
  // If the service itself refuses by throwing, that error passes through and no loss is used up.
  return async ({ data }: { data: Data }) => {
    const answer = await handle(data)
    // Set to 1, the counter loses the first answer and drops to 0. The next call finds 0,
    // delivers, and leaves -1, so later answers arrive too until a test sets it again.
    if (answersToLose-- > 0) throw lostAnswer()
    return answer
  }
}

vi.mock('#locale/page-locale.ts', () => ({ pageLocale: () => 'tr' }))
// Vitest lifts these mocks above the imports, so a factory may run before this file's variables
// exist. `operation` is a function declaration and can be called by then; `shop` is read only
// inside the handlers.
vi.mock('#posts/queue/operations.ts', () => ({
  saveRepostQueue: operation((data: Data<typeof saveRepostQueue>) => saveRepostQueue(shop, data)),
}))
vi.mock('#posts/review/operations.ts', () => ({
  addTeamNote: operation((data: Data<typeof addNote>) => addNote(shop, data)),
}))
vi.mock('#business/hashtag-sets/operations.ts', () => ({
  saveHashtagSet: operation((data: Data<typeof saveHashtagSet>) => saveHashtagSet(shop, data)),
}))
vi.mock('#shopdesk/auto-replies/operations.ts', () => ({
  // Does not go through `operation`, so reading the rules never uses up the loss meant for the
  // saving.
  listKeywordRules: async () => ({ rules: keywordRulesOf(shop.workspaceId) }),
  saveKeywordRule: operation((data: Data<typeof saveKeywordRule>) => saveKeywordRule(shop, data)),
}))
vi.mock('#accounts/voice/operations.ts', () => ({
  createBrandProfile: operation((data: Data<typeof createBrand>) => createBrand(shop.workspaceId, data)),
}))
vi.mock('#accounts/templates/operations.ts', () => ({
  addPostTemplate: operation((data: Data<typeof addTemplate>) => addTemplate(shop.workspaceId, data)),
}))

// Assigned anew before each test, so the records counted belong to the shop of that row. The queue
// and the note need its post, 'simit'.
beforeEach(async () => {
  const publishRefs = [{ platform: 'instagram' as const, url: '', remoteId: 'copy' }]
  shop = (await makeShopWithPost({ id: 'simit', status: 'published', publishRefs })).shop
})

// Each row has a name, a way to save and a way to list what is stored. The list of brands leaves
// out its first profile, so that only the created one is counted.
test.each<[string, () => Promise<unknown>, () => unknown[]]>([
  [
    'a queue',
    () => carryOut(saveQueueMutation(), { ...NEW_QUEUE, postIds: ['simit'] }),
    () => listRepostQueues(shop.workspaceId),
  ],
  [
    'a note',
    () => carryOut(teamNoteMutation('simit'), { id: 'note', body: 'Fiyat doğru mu?' }),
    () => listNotes(shop, 'simit'),
  ],
  [
    'a hashtag set',
    () => carryOut(saveSetMutation(), { name: 'Sabah', tags: '#simit' }),
    () => listHashtagSets(shop.workspaceId).sets,
  ],
  [
    'a keyword rule',
    () => carryOut(addRuleMutation(), { rule: { keywords: 'fiyat', reply: 'Simit 15 TL', autoSend: false } }),
    () => keywordRulesOf(shop.workspaceId),
  ],
  [
    'a brand',
    () => carryOut(createBrandMutation(), { name: 'Nermin Usta', tone: '' }),
    () => listBrands(shop.workspaceId).profiles.slice(1),
  ],
  [
    'a template',
    () => carryOut(addTemplateMutation(), { name: 'Logo', imageData: PNG }),
    () => listTemplates(shop.workspaceId),
  ],
])('%s whose answer is lost counts as saved, and is stored once', async (_what, save, stored) => {
  answersToLose = 1
  // A rejection is turned into a value, so that the second save still runs and both results can be
  // compared. Only the first call loses its answer, so the mutation has to get over that within
  // this one save.
  const first = await save().catch((error: unknown) => error)
  const again = await save().catch((error: unknown) => error)

  // Counted after both saves, so it covers the repetition as well. The soft checks let one run
  // report every broken promise of a row.
  expect.soft(stored()).toHaveLength(1)
  expect.soft(first).not.toBeInstanceOf(Error)
  // A refusal can also come as a returned `ok: false`, which the check for an Error would let
  // through.
  expect.soft(first).not.toMatchObject({ ok: false })
  expect(again).toEqual(first)
})

test('another set or brand under a name that is taken is still refused', () => {
  saveHashtagSet(shop, { name: 'Sabah', tags: '#simit' })
  createBrand(shop.workspaceId, { name: 'Nermin Usta', tone: '' })

  // The name is the same but the tags differ, so this is no repetition. The set is refused by its
  // result, the brand by an error, hence the function around the second call.
  expect(saveHashtagSet(shop, { name: 'Sabah', tags: '#çay' }).ok).toBe(false)
  expect(() => createBrand(shop.workspaceId, { name: 'Nermin Usta', tone: 'Sıcak' })).toThrow('zaten var')
})
