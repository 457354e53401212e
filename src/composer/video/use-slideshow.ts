import { useEffect, useRef, useState } from 'react'
import { renderSlideshowVideo } from './render-slideshow.ts'
import type { SlideshowAudio, SlideshowItem, SlideshowOptions, SlideshowResult } from './slideshow.ts'

export interface FinishedVideo {
  address: string
  fileName: string
}

/** Holds the last finished video. The recording and the video's address end with the screen. */
export function useSlideshow() {
  const [video, setVideo] = useState<FinishedVideo>()
  const leaving = useRef<AbortSignal>(undefined)

  useEffect(() => {
    const screen = new AbortController()
    leaving.current = screen.signal
    return () => screen.abort()
  }, [])
  useEffect(() => video && (() => URL.revokeObjectURL(video.address)), [video])

  /** Gives nothing when the screen has gone meanwhile. */
  async function record(
    name: string,
    options: SlideshowOptions,
    items: SlideshowItem[],
    audio?: SlideshowAudio,
  ): Promise<SlideshowResult | undefined> {
    const signal = leaving.current
    const result = await renderSlideshowVideo(options, items, audio, signal).catch((error: unknown) => {
      if (!signal?.aborted) throw error
    })
    if (!result || signal?.aborted) return undefined
    setVideo({ address: URL.createObjectURL(result.blob), fileName: `pelora-${name}.${result.ext}` })
    return result
  }

  return { video, record }
}
