/**
 * The one way to keep what somebody types, chooses or picks. It stands again after signing in anew, a reload, a look
 * at another page or site, a call that ended the browser and "back": in this tab, for its writer and nobody else.
 *
 *   const [form, setForm, forget] = useTyped('order', EMPTY_ORDER)   like `useState`; once sent: forget(form)
 *   const [, , , isReading] = useTyped(…)                            picked files are not back yet: sending waits
 *   const form = useEdits('profile', stored)                         over stored values, see `use-edits.ts`
 *
 * Equal names are the same form, so one of many has its id in the name: `reply-${customer.id}`. Picked files stand in
 * a form's fields as they are, `File`, `Blob` or a data address. Passwords, keys and codes stay in `useState`. A form
 * that gets another shape gets another name, or a release brings back what no longer fits.
 */
import type { SetStateAction } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { lastUserId, sessionStore } from '#core/session/session.ts'
import { lastShopOf, shopStore } from '#core/session/shop-of-page.ts'
import type { KeptFile } from './kept-files.ts'
import { takeUpLeftTab, TYPED_PREFIX } from './left-tab.ts'

interface TypedStore<T> {
  initial: T
  get: () => T
  set: (next: SetStateAction<T>) => void
  /** Empties the form, unless something was typed since. */
  forget: (sent: T) => void
  subscribe: (listener: () => void) => () => void
  /** Resolves once the fields that hold picked files are back too, a moment after the others. */
  ready: () => Promise<void>
  /** Whether they are still being read: until then the form is not sent. */
  useIsReading: () => boolean
}

/** Most forms hold no file. Whatever fails here, the page itself goes on. */
const onFiles = <T>(work: (kept: typeof import('./kept-files.ts')) => Promise<T>) =>
  import('./kept-files.ts').then(work).catch(() => undefined)

/** Also loads what keeps a file: after a release that could not be had any more. */
export const dropLeftFiles = () => onFiles((kept) => kept.dropLeftFiles())

/** Stands in the text in place of a file. */
const FILE_MARK = /\{"keptFile":"([\w-]+)"\}/g

/** Too long for the tab's storage, as a picture's data address or a pasted catalogue: kept like a file. */
const LONG_TEXT = 100_000

const isFile = (value: unknown): value is KeptFile =>
  value instanceof Blob || (typeof value === 'string' && value.length > LONG_TEXT)

/** A form that is one value has one field without a name. */
const fieldsOf = (form: unknown): Record<string, unknown> => (isRecord(form) ? form : { '': form })

function formOf(fields: Record<string, unknown>): unknown {
  const { '': whole, ...named } = fields
  // One that begins as nothing may have fields by now.
  return '' in fields && Object.keys(named).length === 0 ? whole : named
}

function parse(text: string, files: Map<string, KeptFile>): object {
  return JSON.parse(text, (_name, value: unknown) => {
    if (isRecord(value) && typeof value.keptFile === 'string') return files.get(value.keptFile)
    // A file that is gone leaves no gap in its list.
    return Array.isArray(value) ? value.filter(() => true) : value
  })
}

takeUpLeftTab()

let person = sessionStore.get().user?.id ?? lastUserId()
let shop = shopNow()
let writer = writerNow()
const stores = new Map<string, unknown>()
const followers = new Set<(adopted: string[]) => void>()

const keyFor = (somebody: string, name: string) => `${TYPED_PREFIX}${somebody}-${name}`

// They may have signed in on a page without a form.
if (writer) adoptFrom('')

sessionStore.subscribe(follow)
shopStore.subscribe(follow)

function shopNow(): string | undefined {
  return shopStore.get().id ?? lastShopOf(person)
}

/** In somebody else's shop the same person is another writer: a form there asks for that shop's words. */
function writerNow(): string {
  return person && shop && shop !== person ? `${person}@${shop}` : person
}

function follow(): void {
  const before = { person, shop, writer }
  // A session that has ended is nobody's: the same person may come back.
  person = sessionStore.get().user?.id ?? person
  shop = shopNow()
  writer = writerNow()
  if (writer === before.writer) return
  const isOnlyPlaced = person === before.person && !before.shop
  const adopted = adoptFrom(isOnlyPlaced ? person : '')
  followers.forEach((read) => read(adopted))
}

/** What was typed before person or shop was known is theirs who signs in, also on a page that is not open now. */
function adoptFrom(somebody: string): string[] {
  const start = keyFor(somebody, '')
  const names = tabStorage
    .entries()
    .flatMap(([key]) => (key.startsWith(start) ? [key.slice(start.length)] : []))
  return names.filter((name) => {
    const isFree = tabStorage.read(keyFor(writer, name)) === null
    if (isFree) tabStorage.write(keyFor(writer, name), tabStorage.read(keyFor(somebody, name))!)
    tabStorage.remove(keyFor(somebody, name))
    return isFree
  })
}

export function typedStore<T>(name: string, initial: T): TypedStore<T> {
  return (stores.get(name) as TypedStore<T> | undefined) ?? createTypedStore(name, initial)
}

function createTypedStore<T>(name: string, initial: T): TypedStore<T> {
  const store = createPageStore(initial)
  const nothing = JSON.stringify(fieldsOf(initial))
  const fileIds = new Map<KeptFile, string>()
  const start = fieldsOf(initial)
  const reading = createPageStore<Promise<void> | undefined>(undefined)
  /** Fields whose picked files are not back, or could not be read, as they are stored. */
  let away: Record<string, unknown> = {}

  function markOf(file: KeptFile) {
    const keptFile = fileIds.get(file) ?? crypto.randomUUID()
    if (!fileIds.has(file)) void onFiles((kept) => kept.keepFile(keptFile, file))
    fileIds.set(file, keptFile)
    return { keptFile }
  }

  function write(): void {
    const now = fieldsOf(store.get())
    if (!reading.get())
      for (const field of Object.keys(away)) if (now[field] !== start[field]) delete away[field]
    const text = JSON.stringify({ ...now, ...withNewer(away) }, (_name, value: unknown) =>
      isFile(value) ? markOf(value) : value,
    )
    if (text === nothing) tabStorage.remove(keyFor(writer, name))
    else tabStorage.write(keyFor(writer, name), text)
    // A file that only changes its place is out of the form for a moment.
    queueMicrotask(dropUnused)
  }

  function dropUnused(): void {
    const text = tabStorage.read(keyFor(writer, name)) ?? ''
    for (const [file, id] of fileIds) {
      if (text.includes(id)) continue
      fileIds.delete(file)
      void onFiles((kept) => kept.dropFile(id))
    }
  }

  const show = (form: T, fields: object) => store.set(formOf({ ...fieldsOf(form), ...fields }) as T)

  /** All that holds no picked file stands again at once. */
  function read(): void {
    const text = tabStorage.read(keyFor(writer, name))
    fileIds.clear()
    away = {}
    reading.set(undefined)
    if (text === null) return store.set(initial)
    const fields = Object.entries(fieldsOf(JSON.parse(text)))
    const late = fields.filter(([, value]) => JSON.stringify(value).match(FILE_MARK))
    show(initial, Object.fromEntries(fields.filter((field) => !late.includes(field))))
    if (late.length === 0) return
    away = Object.fromEntries(late)
    reading.set(bringFilesBack(away))
  }

  async function bringFilesBack(late: Record<string, unknown>): Promise<void> {
    const text = JSON.stringify(late)
    const ids = Array.from(text.matchAll(FILE_MARK), ([, id]) => id!)
    const files = await onFiles((kept) => kept.readFiles(ids))
    // Somebody else has signed in, or the form was sent.
    if (late !== away) return
    if (files) {
      files.forEach((file, id) => fileIds.set(file, id))
      away = {}
      show(store.get(), withNewer(parse(text, files)))
    }
    reading.set(undefined)
    write()
  }

  /** What was picked or typed meanwhile stays, in a list behind what was there. */
  function withNewer(back: object): object {
    const now = fieldsOf(store.get())
    const merged = (field: string, value: unknown): unknown => {
      const newer = now[field]
      if (newer === start[field]) return value
      return Array.isArray(value) && Array.isArray(newer) ? value.concat(newer) : newer
    }
    return Object.fromEntries(Object.entries(back).map(([field, value]) => [field, merged(field, value)]))
  }
  read()

  followers.add((adopted) => {
    if (!adopted.includes(name)) read()
  })

  const typed: TypedStore<T> = {
    ...store,
    set(next) {
      store.set(next instanceof Function ? next(store.get()) : next)
      write()
    },
    forget(sent) {
      if (store.get() !== sent) return
      away = {}
      reading.set(undefined)
      typed.set(initial)
    },
    ready: () => reading.get() ?? Promise.resolve(),
    useIsReading: () => usePageStore(reading) !== undefined,
  }
  stores.set(name, typed)
  return typed
}

export function useTyped<T>(name: string, initial: T) {
  const store = typedStore(name, initial)
  return [usePageStore(store), store.set, store.forget, store.useIsReading()] as const
}
