import { typedStore } from '#core/typed/typed-store.ts'
import { EMPTY_DRAFT, type Draft, type HandCrop } from './draft.ts'

export interface KeptPost extends Draft {
  crop: HandCrop | null
}

interface KeptPosts extends KeptPost {
  /** Left half-made for another one, the latest first. */
  unfinished: KeptPost[]
}

export const keptPosts = typedStore<KeptPosts>('post', { ...EMPTY_DRAFT, crop: null, unfinished: [] })

let written = keptPosts.get()

export function keep(changes: Partial<KeptPosts>): void {
  written = { ...keptPosts.get(), ...changes }
  keptPosts.set(written)
}

/** Calls back when there is something else than the page has kept: picked files are back, or somebody signs in. */
export function onOthersKept(takeUp: () => void): void {
  keptPosts.subscribe(() => {
    if (keptPosts.get() !== written) takeUp()
  })
}
