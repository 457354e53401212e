import { useEffect, useEffectEvent } from 'react'
import { isWeakConnection } from '#core/browser/network.ts'
import { usePageStore } from '#core/browser/page-store.ts'
import { defineTexts } from '#core/config/locale.ts'
import { isUnanswered } from '#core/errors/failure-text.ts'
import { isUnauthorized } from '#core/operations/refusal.ts'
import { useUser } from '#core/session/session.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { useTexts } from '#locale/use-locale.ts'
import { preloadWorker } from '#media/worker/client.ts'
import {
  giveTurn,
  queueHolds,
  type QueueKind,
  queueTurn,
  readSnapQueue,
  type SnapQueueEntry,
  writeSnapQueue,
} from './snap-queue.ts'

const TEXTS = defineTexts({
  tr: {
    queued: 'Bağlantı zayıf. Fotoğraf sıraya alındı, açılınca işlenecek.',
    notQueued: 'Sıraya alınamadı. Bağlantı gelince tekrar dene.',
    back: 'Bağlantı geldi. Sıradaki fotoğraf işleniyor.',
  },
  en: {
    queued: "Weak connection. The photo is queued and will be processed when you're back online.",
    notQueued: "Couldn't queue it. Try again when you're online.",
    back: "You're back online. Processing the queued photo.",
  },
})

export interface SentPhoto {
  image: string
  spoken: string
}

interface Sheet {
  open: boolean
  /** While it works, or shows what is not approved yet, queued photos wait. */
  isTaken: boolean
  /** Never rejects; answers with its failure, if it had one. */
  work: (photo: SentPhoto) => Promise<unknown>
}

/** Gives a sheet the queued photos of its kind. What it answers sends a new photo, or queues it without a line. */
export function usePhotoQueue(kind: QueueKind, { open, isTaken, work }: Sheet) {
  const texts = useTexts(TEXTS)
  const userId = useUser()?.id
  const turn = usePageStore(queueTurn)

  useEffect(preloadWorker, [])

  useEffect(() => {
    if (isTaken) queueHolds.add(kind)
    return () => void queueHolds.delete(kind)
  }, [kind, isTaken])

  const queueWithout = ({ image }: SentPhoto) =>
    readSnapQueue().filter((entry) => entry.kind !== kind || entry.image !== image)

  /** A photo leaves the queue once it is answered, also where the person has sent it again by hand. */
  async function send(photo: SentPhoto): Promise<void> {
    const failure = await work(photo)
    if (failure && (isUnanswered(failure) || isUnauthorized(failure))) return
    writeSnapQueue(queueWithout(photo))
  }

  const workOn = useEffectEvent(async ({ image, spoken }: SnapQueueEntry) => {
    queueTurn.set(null)
    queueHolds.add('working')
    toast(texts.back)
    await send({ image, spoken: typeof spoken === 'string' ? spoken : '' })
    queueHolds.delete('working')
  })

  useEffect(() => {
    if (open && !queueTurn.get()) giveTurn(kind)
  }, [kind, open])

  useEffect(() => {
    if (turn?.kind === kind && turn === queueTurn.get()) void workOn(turn)
  }, [kind, turn])

  return async (photo: SentPhoto): Promise<unknown> => {
    if (!isWeakConnection()) return send(photo)
    const entry = { ...photo, kind, userId, id: crypto.randomUUID(), at: Date.now() }
    // A second press must not push another photo out of the queue.
    const isKept = writeSnapQueue([...queueWithout(photo), entry])
    // On a slow line it is only kept for the case that the line breaks off, or the page ends.
    if (navigator.onLine) return send(photo)
    return isKept ? toast(texts.queued) : toast.error(texts.notQueued)
  }
}
