import { useEffect, useRef, useState } from 'react'
import { createPageStore, usePageStore } from '#core/browser/page-store.ts'
import { onNextPerson } from '#core/session/session.ts'
import type { SlideshowAudio, SlideshowItem, SlideshowOptions, SlideshowResult } from './slideshow.ts'

export interface FinishedVideo {
  address: string
  fileName: string
}

/** The last finished one of each panel, however often that is closed and opened. */
const finished = createPageStore<Record<string, FinishedVideo>>({})

onNextPerson(() => {
  for (const { address } of Object.values(finished.get())) URL.revokeObjectURL(address)
  finished.set({})
})

function keepVideo(panel: string, video: FinishedVideo): void {
  const { [panel]: before, ...others } = finished.get()
  if (before) URL.revokeObjectURL(before.address)
  finished.set({ ...others, [panel]: video })
}

/** Holds the panel's last finished video, and how far the next one is, which ends with the panel. */
export function useSlideshow(panel: string) {
  const video = usePageStore(finished)[panel]
  const [percentage, setPercentage] = useState(0)
  const leaving = useRef<AbortSignal>(undefined)

  useEffect(() => {
    const screen = new AbortController()
    leaving.current = screen.signal
    return () => screen.abort()
  }, [])

  /** Gives nothing when the screen has gone meanwhile. */
  async function renderVideo(
    name: string,
    options: SlideshowOptions,
    items: SlideshowItem[],
    audio?: SlideshowAudio,
  ): Promise<SlideshowResult | undefined> {
    const signal = leaving.current
    setPercentage(0)
    const { renderSlideshowVideo } = await import('./render-slideshow.ts')
    const rendering = { signal, onProgress: (done: number) => setPercentage(Math.floor(done)) }
    const result = await renderSlideshowVideo(options, items, audio, rendering).catch((error: unknown) => {
      if (!signal?.aborted) throw error
    })
    if (!result || signal?.aborted) return undefined
    keepVideo(panel, { address: URL.createObjectURL(result.blob), fileName: `pelora-${name}.${result.ext}` })
    return result
  }

  return { video, percentage, renderVideo }
}
