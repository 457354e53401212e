/**
 * A page that was opened before a release asks for files that are gone. It then reloads: once for each page,
 * at most twice in a row for each tab. `CHUNK_RELOAD_SCRIPT` does the same before any module has come.
 */
import { dropSearchParams } from '#core/browser/address.ts'
import { tabStorage } from '#core/browser/storage.ts'
import { serverAnswers } from './connection.ts'

declare global {
  interface Window {
    /** 1 while a reload of this page is under way. */
    __peloraChunkReload?: 0 | 1
  }
}

export const CHUNK_RELOAD_STORAGE_KEY = 'pelora-chunk-reload'
export const CHUNK_RELOAD_LIMIT = 2
/** Makes the address unique, so that no cache answers with the old page. */
export const CHUNK_RELOAD_MARKER = '_yeni'

/**
 * What the count was before a healthy start cleared it. On a slow line the same page can still fail after that, and
 * then the count goes on from here.
 */
let cleared: { path: string; reloads: string | null } | undefined

function countReloads(): number {
  const isClearedPage = cleared?.path === location.pathname
  return Number(isClearedPage ? cleared?.reloads : tabStorage.read(CHUNK_RELOAD_STORAGE_KEY))
}

/** For a page that the server has answered. True when a reload is under way. */
export function reloadOnceForChunkError(): boolean {
  if (typeof window === 'undefined') return false
  if (window.__peloraChunkReload) return true

  const reloads = countReloads()
  const isAllowed = Number.isFinite(reloads) && reloads < CHUNK_RELOAD_LIMIT
  // A reload that cannot be counted could go on for ever.
  if (!isAllowed || !tabStorage.write(CHUNK_RELOAD_STORAGE_KEY, String(reloads + 1))) return false

  window.__peloraChunkReload = 1
  const address = new URL(location.href)
  address.searchParams.set(CHUNK_RELOAD_MARKER, String(Date.now()))
  location.replace(address.href)
  return true
}

/** For code without which the page is a dead end. Where the line is lost too, the page stays as it is. */
export async function recoverLostCode(): Promise<void> {
  if (await serverAnswers()) reloadOnceForChunkError()
}

/** The page has started well: the next release may reload it again. */
export function resetChunkReload(servedPath: string): void {
  window.__peloraChunkReload = 0
  cleared = { path: servedPath, reloads: tabStorage.read(CHUNK_RELOAD_STORAGE_KEY) }
  tabStorage.remove(CHUNK_RELOAD_STORAGE_KEY)
  dropSearchParams(CHUNK_RELOAD_MARKER)
}
