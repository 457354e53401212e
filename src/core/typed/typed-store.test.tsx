/*
 * Tests the store across reloads, which are played by loading its modules anew while the tab's
 * storage stays. A typical test types through one page, loads a second and signs somebody in to
 * see what returns. The file database is replaced by a map outside those modules, so files outlive
 * a page too. Handles of an earlier page keep working on their own instances, which lets two pages
 * overlap.
 */
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { beforeEach, expect, test, vi } from 'vitest'
import type { KeptFile } from './kept-files.ts'

/** Stands for the browser's database, which outlives the page. */
const files = new Map<string, KeptFile>()
let isDatabaseClosed = false
// Hoisted above the variables it names, which works because they are touched only when one of
// these functions is called.
vi.mock('./kept-files.ts', () => ({
  keepFile: async (id: string, file: KeptFile) => void files.set(id, file),
  readFiles: async (ids: string[]) => {
    // The store turns this failure into undefined and keeps the files' marks, where a missing id
    // would mean that the file is gone.
    if (isDatabaseClosed) throw new DOMException('closed', 'InvalidStateError')
    return new Map(ids.flatMap((id) => (files.has(id) ? [[id, files.get(id)!]] : [])))
  },
  dropFile: async (id: string) => void files.delete(id),
}))

interface Order {
  title: string
  qty: string
  photos: File[]
}
const EMPTY: Order = { title: '', qty: '1', photos: [] }

/** A page loaded anew in the same tab. */
async function loadPage() {
  // Session and store are both imported after the reset, so the store follows the very session
  // that signIn changes.
  vi.resetModules()
  const { sessionStore } = await import('#core/session/session.ts')
  const { typedStore } = await import('./typed-store.ts')
  const signIn = (id: string | null) =>
    sessionStore.set({
      isPending: false,
      user: id
        ? { id, displayName: null, primaryEmail: null, profileImageUrl: null, isDevFallback: false }
        : null,
    })
  return {
    signIn,
    form: () => typedStore('order', EMPTY),
    note: () => typedStore('note', ''),
    edits: () => typedStore<Partial<Order> | undefined>('edits', undefined),
  }
}

beforeEach(() => sessionStorage.clear())

test('a half-typed form outlives its page and its session, for its writer only', async () => {
  const first = await loadPage()
  first.signIn('nermin')
  first.form().set({ ...EMPTY, title: 'Böre' })
  // Signing out leaves the writer as it was, so the next change still goes under nermin's key.
  first.signIn(null)
  first.form().set((order) => ({ ...order, title: 'Börek' }))

  const { signIn, form } = await loadPage()
  for (const [id, title] of [
    ['selin', ''],
    [null, ''],
    ['nermin', 'Börek'],
  ] as const) {
    signIn(id)
    expect(form().get().title).toBe(title)
  }
  form().set({ ...EMPTY })
  expect(Object.keys(sessionStorage).filter((key) => key.includes('order'))).toEqual([])
})

test('what was typed before the session was known is theirs who signs in, also from another page', async () => {
  const first = await loadPage()
  first.note().set('Kargo ne zaman gelir?')

  const { signIn, form, note } = await loadPage()
  // Only the order is open here. The note is adopted all the same, because signing in moves every
  // nameless entry of the tab's storage, and moving leaves nothing for selin.
  form().set({ ...EMPTY, title: 'Çay' })
  signIn('nermin')
  expect([form().get().title, note().get()]).toEqual(['Çay', 'Kargo ne zaman gelir?'])
  signIn('selin')
  expect([form().get().title, note().get()]).toEqual(['', ''])
})

test('a form in another shop is another one, and stands again when the person is back in the first', async () => {
  async function loadIn(shop: string) {
    const { noteShop } = await import('#core/session/shop-of-page.ts')
    noteShop(shop)
  }
  const atHome = await loadPage()
  atHome.signIn('nermin')
  await loadIn('nermin')
  atHome.note().set('0532 111 22 33')
  // She has joined a team on her phone.
  await loadIn('bakery')
  // The open page goes on writing for its first shop; the new one counts from the next load.
  atHome.note().set((number) => `${number} / 4`)

  const inTeam = await loadPage()
  inTeam.signIn('nermin')
  expect(inTeam.note().get()).toBe('')
  inTeam.note().set('Börek')
  await loadIn('nermin')

  const backHome = await loadPage()
  backHome.signIn('nermin')
  expect(backHome.note().get()).toBe('0532 111 22 33 / 4')
})

test('what a phone brings back after it has ended the browser stays with its shop', async () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }))
  localStorage.setItem('pelora-last-user', 'nermin')
  async function loadIn(shop: string) {
    const page = await loadPage()
    page.signIn('nermin')
    const { noteShop } = await import('#core/session/shop-of-page.ts')
    noteShop(shop)
    return page.note()
  }
  const atHome = await loadIn('nermin')
  atHome.set('0532 111 22 33')
  // A copy is left only while the page is hidden: in sight, the same event removes it.
  const hidden = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  hidden.mockRestore()
  sessionStorage.clear()

  expect((await loadIn('bakery')).get()).toBe('')
  expect((await loadIn('nermin')).get()).toBe('0532 111 22 33')
  localStorage.clear()
  vi.unstubAllGlobals()
})

test('what a team member types before the first answer stays in sight', async () => {
  const { signIn, note } = await loadPage()
  signIn('can')
  note().set('Poğaça')
  const { noteShop } = await import('#core/session/shop-of-page.ts')
  // The writer turns from can into can@bakery. No shop was known before, so the entry moves to the
  // new key, and an adopted form is not read again.
  noteShop('bakery')
  expect(note().get()).toBe('Poğaça')
  expect(sessionStorage.getItem('pelora-typed-can-note')).toBeNull()
})

test('it is theirs also where they sign in on a page without a form', async () => {
  const first = await loadPage()
  first.note().set('Kargo ne zaman gelir?')

  // loadPage would import the store before the sign-in. Here the person is known first, and the
  // store adopts the nameless note while its module loads.
  vi.resetModules()
  const { sessionStore } = await import('#core/session/session.ts')
  const user = { id: 'nermin', displayName: null, primaryEmail: null, profileImageUrl: null }
  sessionStore.set({ isPending: false, user: { ...user, isDevFallback: false } })
  const { typedStore } = await import('./typed-store.ts')
  expect(typedStore('note', '').get()).toBe('Kargo ne zaman gelir?')
})

test('picked files come back in their places, and go with the form', async () => {
  const pick = (name: string) => new File([name], name)
  const first = await loadPage()
  first.signIn('nermin')
  const [front, back] = [pick('front.jpg'), pick('back.jpg')]
  // The title looks like a file's mark, but inside a string its quotes are escaped, so the pattern
  // does not match it.
  first.form().set({ ...EMPTY, title: '{"keptFile":"x"}', photos: [front, back] })
  first.form().set((order) => ({ ...order, photos: [back] }))
  await expect.poll(() => [...files.values()], { message: 'the other was taken out' }).toEqual([back])
  const kept = [...files.keys()]
  // Unused files are dropped in a microtask. It runs after both changes, finds the id in the text
  // again and keeps the file.
  first.form().set((order) => ({ ...order, photos: [] }))
  first.form().set((order) => ({ ...order, photos: [back] }))
  await new Promise((resolve) => setTimeout(resolve))
  expect([...files.keys()], 'it was never away').toEqual(kept)

  const { signIn, form } = await loadPage()
  signIn('nermin')
  await form().ready()
  expect(form().get()).toEqual({ ...EMPTY, title: '{"keptFile":"x"}', photos: [back] })
  form().set(EMPTY)
  await expect.poll(() => files.size).toBe(0)
})

test('files that could not be read are back at the next visit, unless others were picked', async () => {
  const [old, other] = [new File(['old'], 'old.jpg'), new File(['other'], 'other.jpg')]
  for (const picked of [undefined, other]) {
    const first = await loadPage()
    first.signIn('nermin')
    first.form().set({ ...EMPTY, photos: [old] })

    isDatabaseClosed = true
    const second = await loadPage()
    second.signIn('nermin')
    await second.form().ready()
    isDatabaseClosed = false
    // The photos are still the very array of EMPTY, so writing puts the unread marks back beside
    // the new title.
    second.form().set((order) => ({ ...order, title: 'Börek' }))
    // The reading is over, so another list replaces the unread marks instead of joining them.
    if (picked) second.form().set((order) => ({ ...order, photos: [picked] }))

    const { signIn, form } = await loadPage()
    signIn('nermin')
    await form().ready()
    expect(form().get()).toEqual({ ...EMPTY, title: 'Börek', photos: [picked ?? old] })
  }
})

test('a file picked while the earlier ones are being read joins them', async () => {
  const [old, added] = [new File(['old'], 'old.jpg'), new File(['added'], 'added.jpg')]
  const first = await loadPage()
  first.signIn('nermin')
  first.form().set({ ...EMPTY, photos: [old] })

  const second = await loadPage()
  second.signIn('nermin')
  // The old photo is still being read. Its mark is stored together with the added file, so storage
  // holds two while the page shows one.
  second.form().set((order) => ({ ...order, title: 'Börek', photos: [...order.photos, added] }))

  // Loaded anew before they were read.
  const { signIn, form } = await loadPage()
  signIn('nermin')
  expect(form().get().title).toBe('Börek')
  for (const page of [second, { form }]) {
    await page.form().ready()
    expect(page.form().get().photos).toEqual([old, added])
  }
})

test('a form tells that its files are still being read, so that it is not sent without them', async () => {
  const first = await loadPage()
  first.signIn('nermin')
  first.form().set({ ...EMPTY, photos: [new File(['front'], 'front.jpg')] })

  const { signIn, form } = await loadPage()
  signIn('nermin')
  const { useTyped } = await import('./typed-store.ts')
  const seen: string[] = []
  function Form() {
    const [order, , , isReading] = useTyped('order', EMPTY)
    seen.push(`${order.photos.length} ${isReading ? 'waits' : 'can go'}`)
    return null
  }
  const root = createRoot(document.createElement('div'))
  // Rendered at once, to catch the state before the files arrive.
  flushSync(() => root.render(<Form />))
  await form().ready()
  await expect.poll(() => seen.at(-1)).toBe('1 can go')
  expect(seen[0]).toBe('0 waits')
  // The files are put in before the reading ends; in the other order a form without its photo
  // could be sent.
  expect(seen).not.toContain('0 can go')
  root.unmount()
})

test('a form of one value comes back too, also one that is too long for the tab', async () => {
  // 200,000 characters exceed the limit of 100,000, so that text is kept like a file and the tab
  // holds just its mark.
  for (const text of ['Çay', 'a'.repeat(200_000)]) {
    const first = await loadPage()
    first.signIn('nermin')
    first.note().set(text)
    expect(JSON.stringify(sessionStorage).length).toBeLessThan(1000)

    const { signIn, note } = await loadPage()
    signIn('nermin')
    await note().ready()
    expect(note().get()).toBe(text)
    note().forget(text)
    expect(note().get()).toBe('')
  }
})

test('a form that begins as nothing comes back with its fields, files included', async () => {
  const made = { title: 'Kek', photos: [new File(['front'], 'front.jpg')] }
  const first = await loadPage()
  first.signIn('nermin')
  first.edits().set(made)

  const { signIn, edits } = await loadPage()
  signIn('nermin')
  // Beginning as undefined counts as one field without a name, which gives way once a named one is
  // there. The photos are absent, not an empty list, until their file is read.
  expect(edits().get()).toEqual({ title: 'Kek' })
  await edits().ready()
  expect(edits().get()).toEqual(made)
  edits().set(undefined)
  expect(edits().get()).toBeUndefined()
})
