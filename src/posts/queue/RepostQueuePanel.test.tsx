/*
 * Runs the whole panel in a dialog against a pretended server, whose one queue is the variable
 * `stored`. Tests change that queue behind the page's back through `elsewhere`, act through the
 * form or the buttons, and then check what was stored. What matters throughout is that the page's
 * older reading does not overwrite another device's changes.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fire, press, renderWithData, see } from '#core/testing/render.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import type { QueueForm, RepostPlannerData, RepostQueue } from './repost-queue.ts'
import { RepostQueuePanel } from './RepostQueuePanel.tsx'

const QUEUE: RepostQueue = {
  id: 'morning',
  name: 'Sabah',
  postIds: ['Simit', 'Açma'],
  everyDays: 2,
  hour: 10,
  active: true,
  nextAt: '2027-03-01T07:00:00.000Z',
}

/** As it is stored, which another device may have changed since the page read it. */
let stored: RepostQueue

vi.mock('#core/session/use-right.ts', () => ({ useRight: () => 'yes' }))
vi.mock('./operations.ts', () => ({
  getRepostQueues: async (): Promise<RepostPlannerData> => ({
    queues: [stored],
    posts: 'Poğaça Börek Çörek Ekmek Kek Lokma Açma Simit'.split(' ').map((name) => ({
      id: name,
      name,
      text: `${name} çıktı`,
      nearDay: '',
      publishedAt: '2027-02-01T07:00:00.000Z',
      hidesOn: name === 'Lokma' ? ['youtube'] : [],
      passedOver: undefined,
    })),
  }),
  // It merges just what it is given, so laying ticks over the latest list of posts has to happen
  // before this call.
  saveRepostQueue: async ({ data }: { data: QueueForm }) => {
    stored = { ...stored, ...data }
    return { ok: true }
  },
}))

/**
 * Makes a new object each time, so `QUEUE` stays as it is for the next test.
 */
const elsewhere = (changes: Partial<RepostQueue>) => (stored = { ...stored, ...changes })

async function field(label: string): Promise<HTMLInputElement> {
  await see(label)
  const found = [...document.querySelectorAll('label')].find((one) => one.textContent.startsWith(label))
  // The input stands either inside its label or elsewhere, tied to it by id.
  const input = found?.querySelector('input') ?? document.getElementById(found?.htmlFor ?? '')
  return input as HTMLInputElement
}

async function type(label: string, text: string): Promise<void> {
  const input = await field(label)
  // React puts its own `value` setter on the input to track changes. Calling the prototype's
  // setter goes round it, so React sees a new value when the event arrives.
  Reflect.set(HTMLInputElement.prototype, 'value', text, input)
  await fire(input, new Event('input', { bubbles: true }))
}

beforeEach(async () => {
  sessionStorage.clear()
  stored = QUEUE
  await renderWithData(
    <Dialog title="Tekrarlayan plan" onClose={() => {}}>
      <RepostQueuePanel />
    </Dialog>,
  )
  // The queue must have been read and drawn before a test changes `stored`.
  await see('2 paylaşım · 2 günde bir · 10:00')
})

test('a change of the hour and a ticked post leave all else as another device has stored it', async () => {
  await press('Sabah 2 paylaşım · 2 günde bir · 10:00 · sıradaki 01.03.2027')
  await type('Saat', '11')
  await fire(await field('Lokma'), new MouseEvent('click', { bubbles: true }))
  // Lokma alone has a platform in `hidesOn`, so this note proves that ticks reach it.
  await see('Video yalnız sana görünür yüklenir: YouTube.')
  // Unticked again, Lokma must leave no trace in what is saved.
  await fire(await field('Lokma'), new MouseEvent('click', { bubbles: true }))
  await fire(await field('Poğaça'), new MouseEvent('click', { bubbles: true }))
  elsewhere({ active: false, postIds: ['Açma'], everyDays: 5 })
  await press('Güncelle')
  await see('Kuyruk oluştur')
  // The hour is from the form and `everyDays` from the other device; Poğaça is added to the other
  // device's list, so Simit does not come back.
  expect(stored).toEqual({ ...QUEUE, active: false, postIds: ['Açma', 'Poğaça'], everyDays: 5, hour: 11 })
})

test('the posts that are ticked when the form opens stand first, and a search finds the others', async () => {
  const listed = () =>
    [...document.querySelectorAll('fieldset label')].map((label) => label.textContent.split(' ')[0])
  await press('Sabah 2 paylaşım · 2 günde bir · 10:00 · sıradaki 01.03.2027')
  await fire(await field('Kek'), new MouseEvent('click', { bubbles: true }))
  // Kek, ticked after the form opened, keeps its place: only Simit and Açma moved to the front.
  expect(listed()).toEqual('Simit Açma Poğaça Börek Çörek Ekmek Kek Lokma'.split(' '))

  const search = document.querySelector('input[type=search]')!
  Reflect.set(HTMLInputElement.prototype, 'value', 'corek', search)
  await fire(search, new Event('input', { bubbles: true }))
  // Plain “corek” finds “Çörek”, so the search does not insist on Turkish letters.
  expect(listed()).toEqual(['Çörek'])
})

test('“Durdur” only stops, and “Başlat” shows first what was changed since it was read', async () => {
  elsewhere({ hour: 8, postIds: ['Açma'] })
  await press('Durdur Sabah')
  // The other device's hour and posts survive, and only `active` has changed.
  await see('1 paylaşım · 2 günde bir · 08:00 · durdu')

  elsewhere({ hour: 9, postIds: ['Poğaça'] })
  await press('Başlat Sabah')
  await see('Poğaça · 2 günde bir · 09:00')
  // The first press has only shown the queue as it is now; the second one starts it.
  expect(stored.active).toBe(false)
  await press('Başlat')
  await see('1 paylaşım · 2 günde bir · 09:00 · sıradaki')
  expect(stored).toEqual({ ...QUEUE, hour: 9, postIds: ['Poğaça'] })
})
