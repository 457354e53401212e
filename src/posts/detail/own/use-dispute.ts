import { useState } from 'react'
import type { Post } from '#posts/post.ts'
import { isDisputed, listChanges, type OwnChanges, type PostPart, storedValue } from './own-changes.ts'
import type { OwnOfPage } from './use-own-changes.ts'

/** A part of the post that was changed here and, meanwhile, elsewhere. */
export interface Dispute {
  part: PostPart
  mine: string
  stored: string
  onChoose: (keepsMine: boolean) => void
  /** The question is left without an answer. */
  onClose: () => void
}

export function useDispute(own: OwnOfPage) {
  const [dispute, setDispute] = useState<Dispute>()

  const ask = (question: Pick<Dispute, 'part' | 'mine' | 'stored'>) =>
    new Promise<boolean | undefined>((resolve) =>
      setDispute({ ...question, onChoose: resolve, onClose: () => resolve(undefined) }),
    ).finally(() => setDispute(undefined))

  /**
   * Where somebody else has changed the same, the person chooses. Answers the changes that are still wanted over the
   * post as it is now; nothing when a question was left.
   */
  async function settle(now: Post, changes: OwnChanges): Promise<OwnChanges | undefined> {
    const wanted = { ...changes }
    for (const [part, change] of listChanges(changes)) {
      if (!isDisputed(now, part, change)) continue
      const keepsMine = await ask({ part, mine: change.value, stored: storedValue(now, part) })
      if (keepsMine === undefined) return undefined
      if (keepsMine) continue
      delete wanted[part]
      own.release({ [part]: change })
    }
    return wanted
  }

  return { dispute, settle }
}
