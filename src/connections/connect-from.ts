import { tabStorage } from '#core/browser/storage.ts'

declare module '@tanstack/react-router' {
  interface HistoryState {
    /** The screen that sent the person to the accounts, and gets them back. */
    connectFrom?: string
  }
}

const CONNECT_FROM_KEY = 'pelora-connect-from'

/** For a `<Link>` from a post: once an account is connected, the person is back there. */
export const connectFrom = (postId: string) =>
  ({ to: '/connect', state: { connectFrom: `/posts/${postId}` } }) as const

/** The platform's permission screen lies between, so the tab remembers it. None forgets an earlier one. */
export function rememberConnectFrom(path: string | undefined): void {
  if (path) tabStorage.write(CONNECT_FROM_KEY, path)
  else tabStorage.remove(CONNECT_FROM_KEY)
}

export function takeConnectFrom(): string | undefined {
  const path = tabStorage.read(CONNECT_FROM_KEY) ?? undefined
  tabStorage.remove(CONNECT_FROM_KEY)
  return path
}
