/*
 * Tests what a person is told when a post's change fails or its answer is lost. A small button
 * component runs `usePostChange`; the mocked `getPost` plays the post's later state, and the
 * toasts and `onDone` write into one list, `told`, whose order is compared. Fake timeouts let the
 * watch's pauses pass at once.
 */
import { act } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UnsentCall } from '#core/operations/fetch-json.ts'
import { press, renderWithData } from '#core/testing/render.tsx'
import { usePostChange } from './use-post-change.ts'

/**
 * `vi.mock` is lifted above the imports, so its factories can use only what `vi.hoisted` has made
 * before them.
 */
const { getPost, told } = vi.hoisted(() => ({ getPost: vi.fn(), told: [] as string[] }))
vi.mock('./operations.ts', () => ({ getPost }))
vi.mock('#core/ui/overlay/toast.ts', () => {
  // Plain and error toasts land in the same list, so the tests see the words but not the kind.
  const tell = (text: string) => told.push(text)
  return { toast: Object.assign(tell, { error: tell }) }
})

const LOST = new TypeError('Failed to fetch')
const [DRAFT, PUBLISHED] = [{ status: 'review' }, { status: 'published' }]

function Publish({ call }: { call: () => Promise<boolean> }) {
  const { send } = usePostChange<boolean, void>(
    'simit',
    { mutationFn: call },
    { onDone: () => told.push('done'), maybe: 'maybe', answerIn: (post) => post?.status === 'published' },
  )
  return <button onClick={() => send()}>Paylaş</button>
}

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  getPost.mockReset()
  // Emptied in place, because the toast mock writes to this very array.
  told.length = 0
})
afterEach(() => void vi.useRealTimers())

// Columns: the name, the failure of the change, what successive reads of the post give, and what
// is told. The refused case has a published post on purpose: 'done' is missing there because a
// refusal never leads to a look at the post.
test.for<[string, Error, object[], string[]]>([
  ['it has happened', LOST, [PUBLISHED], ['done']],
  ['it happens later', LOST, [DRAFT, LOST, DRAFT, PUBLISHED], ['maybe', 'done']],
  ['it never happens', LOST, [DRAFT], ['maybe', 'İşlem tamamlanmamış. Yeniden dene.']],
  ['the post cannot be read either', LOST, [LOST], ['maybe']],
  ['it was refused', new Error('Şimdi olmaz.'), [PUBLISHED], ['Şimdi olmaz.']],
  ['it began offline', new UnsentCall(), [PUBLISHED], [expect.stringContaining('Bağlantı kurulamadı.')]],
])('a change without an answer is told as it is when %s', async ([, failure, readings, expected]) => {
  getPost.mockImplementation(async () => {
    // The last reading repeats once the list is used up, so `[DRAFT]` means a draft for good.
    const reading = readings[getPost.mock.calls.length - 1] ?? readings.at(-1)
    if (reading === LOST) throw LOST
    return reading
  })
  await renderWithData(<Publish call={() => Promise.reject(failure)} />)
  await press('Paylaş')
  // The pauses in watch-post.ts add up to 60 seconds, so 120 outlasts the whole watch.
  await pass(120)
  expect(told).toEqual(expected)
})

test('a second try takes over, so that a success is told once', async () => {
  getPost.mockResolvedValueOnce(DRAFT).mockResolvedValue(PUBLISHED)
  await renderWithData(<Publish call={vi.fn().mockRejectedValueOnce(LOST).mockResolvedValue(true)} />)
  await press('Paylaş')
  // Half a second is less than the first pause of one second, so the second press comes while the
  // first watch waits. Were that watch not stopped, it would find the published post and tell
  // 'done' again.
  await pass(0.5)
  await press('Paylaş')
  await pass(120)
  expect(told).toEqual(['maybe', 'done'])
})
