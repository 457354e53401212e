import { useEffect, useState } from 'react'
import { getPickedVideo, setPickedVideo } from '#posts/picked-video.ts'
import type { Post } from '#posts/post.ts'

interface Playback {
  file: File
  address: string
  durationSec?: number
}

/** The video that this device holds for a post, with an address to play it from and its length. */
export function usePickedVideo(post: Post) {
  const [, setPicked] = useState<File>()
  const file = getPickedVideo(post)
  const [playback, setPlayback] = useState<Playback>()

  useEffect(() => {
    if (!file) return
    const address = URL.createObjectURL(file)
    const probe = document.createElement('video')
    const report = () =>
      setPlayback({
        file,
        address,
        durationSec: Number.isFinite(probe.duration) ? probe.duration : undefined,
      })
    const listening = new AbortController()
    for (const event of ['loadstart', 'loadedmetadata'])
      probe.addEventListener(event, report, { signal: listening.signal })
    probe.preload = 'metadata'
    probe.src = address
    return () => {
      listening.abort()
      probe.removeAttribute('src')
      probe.load()
      URL.revokeObjectURL(address)
    }
  }, [file])

  function pick(next: File) {
    setPickedVideo(post.id, next, post.videoSize)
    setPicked(next)
  }

  const current = playback?.file === file ? playback : undefined
  return { file, address: current?.address, durationSec: current?.durationSec, pick }
}
