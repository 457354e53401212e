import { useEffect, useRef, useState } from 'react'
import type { SlideshowAudio, SlideshowItem, SlideshowOptions, SlideshowResult } from './slideshow.ts'

export interface FinishedVideo {
  address: string
  fileName: string
}

/** Holds the last finished video, and how far the next one is. Both end with the screen. */
export function useSlideshow() {
  const [video, setVideo] = useState<FinishedVideo>()
  const [percentage, setPercentage] = useState(0)
  const leaving = useRef<AbortSignal>(undefined)

  useEffect(() => {
    const screen = new AbortController()
    leaving.current = screen.signal
    return () => screen.abort()
  }, [])
  useEffect(() => video && (() => URL.revokeObjectURL(video.address)), [video])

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
    setVideo({ address: URL.createObjectURL(result.blob), fileName: `pelora-${name}.${result.ext}` })
    return result
  }

  return { video, percentage, renderVideo }
}
