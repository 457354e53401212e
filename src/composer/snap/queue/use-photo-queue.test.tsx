/*
 * Tests the photo queue through a small sheet with one button for each photo. The connection, the
 * storage and the sheet's work are replaced, while the queue itself is real, so each test presses
 * buttons and then reads what is left in it.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { deviceStorage } from '#core/browser/storage.ts'
import { sessionStore } from '#core/session/session.ts'
import { press, render } from '#core/testing/render.tsx'
import { readSnapQueue, writeSnapQueue } from './snap-queue.ts'
import { usePhotoQueue } from './use-photo-queue.ts'

/**
 * Hoisted because `vi.mock` is moved above the imports and its factory needs this. A toast is
 * called both directly and as `error`.
 */
const tell = vi.hoisted(() => Object.assign(vi.fn(), { error: vi.fn() }))
vi.mock('#core/ui/overlay/toast.ts', () => ({ toast: tell }))

// The globals come back first, as the `localStorage` stub below can only read and throw.
afterEach(() => {
  vi.unstubAllGlobals()
  deviceStorage.clear()
})

const setOnline = (onLine: boolean, connection = {}) => vi.stubGlobal('navigator', { onLine, connection })
const queued = () => readSnapQueue().map(({ image }) => image)

/** A sheet on a device without a connection, with a button for each photo. */
async function openSheet() {
  // A failure is given as a resolved value in these tests, since the hook expects `work` never to
  // reject.
  const work = vi.fn<() => Promise<unknown>>().mockResolvedValue(undefined)
  function Sheet() {
    const sendOrQueue = usePhotoQueue('snap', { open: true, isTaken: false, work })
    return ['simit', 'çay'].map((image) => (
      <button key={image} onClick={() => void sendOrQueue({ image, spoken: '' })}>
        {image}
      </button>
    ))
  }
  sessionStore.set({
    isPending: false,
    user: {
      id: 'nermin',
      displayName: null,
      primaryEmail: null,
      profileImageUrl: null,
      isDevFallback: false,
    },
  })
  // Offline before the first press, so photos are queued until a test turns the line on.
  setOnline(false)
  await render(<Sheet />)
  return work
}

test('a photo that full storage cannot take is told, and the queued one stays', async () => {
  await openSheet()
  await press('simit')
  // The real storage, kept so that the stub can still read the entry of the first photo.
  const storage = localStorage
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => storage.getItem(key),
    setItem() {
      throw new DOMException('The storage is full', 'QuotaExceededError')
    },
  })
  await press('çay')
  expect(tell.error).toHaveBeenCalledWith('Sıraya alınamadı. Bağlantı gelince tekrar dene.')
  expect(queued()).toEqual(['simit'])
})

test('a queued photo that is sent again by hand leaves the queue once it is answered', async () => {
  const work = await openSheet()
  // The second press on "çay" replaces its own entry. Were it added as a third, "simit" would be
  // pushed out.
  for (const photo of ['simit', 'çay', 'çay']) await press(photo)
  setOnline(true)
  // A lost connection counts as no answer, so "simit" keeps its place. The next press is answered
  // and removes it.
  work.mockResolvedValueOnce(new TypeError('Failed to fetch'))
  await press('simit')
  expect(queued()).toEqual(['simit', 'çay'])
  await press('simit')
  expect(queued()).toEqual(['çay'])
})

test('what saves data or is slow sends all the same, and a slow line loses no photo', async () => {
  const work = await openSheet()
  setOnline(true, { saveData: true, downlink: 10 })
  await press('simit')
  setOnline(true, { downlink: 0.3 })
  // On the slow line "çay" is queued before it is sent, so it is still there when the answer is
  // lost, and no message is shown.
  work.mockResolvedValueOnce(new TypeError('Failed to fetch'))
  await press('çay')
  expect(work.mock.calls).toMatchObject([[{ image: 'simit' }], [{ image: 'çay' }]])
  expect([tell.mock.calls, queued()]).toEqual([[], ['çay']])
  await press('çay')
  expect(queued()).toEqual([])
})

test('the queue holds two photos of each person, and nobody’s makes way for somebody else’s', () => {
  const entry = (userId: string, image: string) => ({
    id: image,
    kind: 'snap' as const,
    image,
    at: 0,
    userId,
  })
  // Counting from each entry to the end, "simit" has three of the same person and goes, while
  // "poğaça" has two and stays. "lale" counts for its own person only.
  const simits = ['simit', 'poğaça', 'açma'].map((image) => entry('nermin', image))
  writeSnapQueue([...simits, entry('selin', 'lale')])
  expect(queued()).toEqual(['poğaça', 'açma', 'lale'])
})
