import { changeDraft, countMediaDrops } from '#composer/draft/draft-store.ts'
import { NO_MEDIA, type Draft } from '#composer/draft/draft.ts'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'

/** One pick of a photo or a video, from the choice until it stands in the draft. */
export interface Intake {
  /** False once a later pick has arrived, or the media were dropped. A later pick that fails changes nothing. */
  counts: () => boolean
  /** Null: nothing to count just now. The words are for a step other than preparing the photo. */
  report: (percentage: number | null, words?: string) => void
  /** Puts the new media in the place of the old, unless this pick no longer counts. */
  deliver: (media: Partial<Draft>) => boolean
}

interface OpenIntake {
  counts: () => boolean
  progress: number | null
  words?: string
}

const openIntakes = createPageStore<readonly OpenIntake[]>([])
let lastStarted = 0
let lastDelivered = 0

export async function runIntake<Result>(work: (intake: Intake) => Promise<Result>): Promise<Result> {
  const turn = ++lastStarted
  const drops = countMediaDrops()
  const counts = () => turn >= lastDelivered && drops === countMediaDrops()
  const others = () => openIntakes.get().filter((open) => open.counts !== counts)

  function report(progress: number | null, words?: string) {
    openIntakes.set(
      openIntakes.get().map((open) => (open.counts === counts ? { counts, progress, words } : open)),
    )
  }

  function deliver(media: Partial<Draft>) {
    if (!counts()) return false
    lastDelivered = turn
    changeDraft({ ...NO_MEDIA, ...media })
    return true
  }

  openIntakes.set([...others(), { counts, progress: null }])
  try {
    return await work({ counts, report, deliver })
  } finally {
    openIntakes.set(others())
  }
}

export const isIntakeOpen = () => openIntakes.get().some((open) => open.counts())

/** For parts that also follow the draft: a pick stops counting when the draft changes. */
export function useIntake() {
  const newest = usePageStore(openIntakes).findLast((open) => open.counts())
  return {
    mediaBusy: newest !== undefined,
    convertProgress: newest?.progress ?? null,
    words: newest?.words,
  }
}
