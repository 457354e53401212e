import { useEffect } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { pageUsable } from '#core/browser/page-usable.ts'
import { deviceStorage, tabStorage } from '#core/browser/storage.ts'
import { isRecord } from '#core/config/is-record.ts'
import { fetchJson } from '#core/operations/fetch-json.ts'
import { captureBearerToken, getBearerToken, writeBearerToken } from './bearer-token.ts'
import { callByCookie, callByToken, LAST_USER_STORAGE_KEY, sessionCall } from './session-call.ts'

export interface CurrentUser {
  id: string
  displayName: string | null
  primaryEmail: string | null
  profileImageUrl: string | null
  isDevFallback: false
}

export interface Session {
  user: CurrentUser | null
  /** True until the server has answered once. A read that failed is no answer. */
  isPending: boolean
}

export const sessionStore = createPageStore<Session>({ user: null, isPending: true })

export const fetchSession = (): Promise<Response> => fetchJson(...sessionCall())

const textOrNull = (value: unknown) => (typeof value === 'string' && value ? value : null)

function userOf(answer: unknown): CurrentUser | null {
  if (answer === null) return null
  const user = isRecord(answer) ? answer.user : undefined
  if (!isRecord(user) || typeof user.id !== 'string') throw new Error('The session has an unknown shape.')
  return {
    id: user.id,
    displayName: textOrNull(user.name),
    primaryEmail: textOrNull(user.email),
    profileImageUrl: textOrNull(user.image),
    isDevFallback: false,
  }
}

/** One plain request: no page has to load the sign-in client only to learn who is there. */
export async function readUser(): Promise<CurrentUser | null> {
  const token = getBearerToken()
  const response = await fetchSession()
  if (!response.ok && response.status !== 401) throw new Error(`The session answered ${response.status}.`)
  const user = response.ok ? userOf(await response.json()) : null
  if (user) captureBearerToken(response)
  if (user || !token || token !== getBearerToken()) return user

  // The token is dead, but the person may have signed in again in another tab.
  writeBearerToken(null)
  return readUser()
}

/** Empty when nobody has signed in on this device, or whoever did has signed out. */
export const lastUserId = () => deviceStorage.read(LAST_USER_STORAGE_KEY) ?? ''
export const forgetLastUser = () => deviceStorage.remove(LAST_USER_STORAGE_KEY)

const RENEWAL_KEY = 'pelora-session-renewal'
const HOUR_MS = 3_600_000

/**
 * Only a read by cookie prolongs the cookie, on which pictures, new tabs and the other site depend. A tab that has a
 * token asks for that too, once an hour.
 */
async function renewSession(): Promise<void> {
  const hour = String(Math.floor(Date.now() / HOUR_MS))
  if (!getBearerToken() || tabStorage.read(RENEWAL_KEY) === hour) return
  await pageUsable
  await fetchJson(...callByCookie())
  await fetchJson(...callByToken())
  tabStorage.write(RENEWAL_KEY, hour)
}

let latestRead = 0

/** Reads the session again; what was known stays on screen meanwhile, and when the read fails. */
export async function refreshSession(): Promise<Session> {
  const read = ++latestRead
  try {
    const next = { user: await readUser(), isPending: false }
    const isNews = JSON.stringify(next) !== JSON.stringify(sessionStore.get())
    if (read === latestRead && isNews) {
      sessionStore.set(next)
      if (next.user) deviceStorage.write(LAST_USER_STORAGE_KEY, next.user.id)
    }
    // Without an answer the next read tries again.
    renewSession().catch(() => {})
    return next
  } catch {
    // The next return to the tab, or the network's return, asks again.
    return sessionStore.get()
  }
}

/** Calls back when somebody else signs in. A session that has ended is nobody's: the same person may come back. */
export function onNextPerson(forget: () => void): () => void {
  let known = sessionStore.get().user?.id
  return sessionStore.subscribe(() => {
    const next = sessionStore.get().user?.id
    if (!next || next === known) return
    if (known) forget()
    known = next
  })
}

const FIRST_RETRY_MS = 1000
const LAST_RETRY_MS = 30_000

/** Screens wait for the first answer, so it is asked for until it comes, less and less often. */
async function readUntilAnswered(retryMs = FIRST_RETRY_MS): Promise<void> {
  if (!sessionStore.get().isPending) return
  await refreshSession()
  // Its answer may have made way for a later read, which then failed.
  if (sessionStore.get().isPending)
    setTimeout(() => void readUntilAnswered(Math.min(2 * retryMs, LAST_RETRY_MS)), retryMs)
}

let isFollowed = false

/** Starts the first read, and reads again whenever the person or the network comes back. */
export function followSession(): void {
  if (isFollowed) return
  isFollowed = true
  const readIfVisible = () => {
    if (document.visibilityState === 'visible') void refreshSession()
  }
  document.addEventListener('visibilitychange', readIfVisible)
  window.addEventListener('online', readIfVisible)
  // On the shop's counter a page may stand in sight for weeks, and its session must not end meanwhile.
  setInterval(readIfVisible, HOUR_MS)
  window.addEventListener('storage', ({ key }) => {
    if (key === LAST_USER_STORAGE_KEY) void refreshSession()
  })
  // "Back" may bring a page out of the browser's memory, with all that it showed before a sign-out.
  window.addEventListener('pageshow', ({ persisted }) => {
    const { user } = sessionStore.get()
    if (!persisted || !user || user.id === lastUserId()) return
    sessionStore.set({ user: null, isPending: true })
    void readUntilAnswered()
  })
  void readUntilAnswered()
}

export function useCurrentUser(): Session {
  useEffect(() => followSession(), [])
  return usePageStore(sessionStore)
}

export function useUser(): CurrentUser | null {
  return useCurrentUser().user
}
