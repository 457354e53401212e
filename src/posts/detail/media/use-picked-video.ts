/*
 * Gives a post's video an address to play and a length, which a detached video element reads from
 * the metadata. Picking hands the file to setPickedVideo and also sets state, so that the hook
 * renders again and reads it back through getPickedVideo.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import { addressOfPicked, getPickedVideo, setPickedVideo } from '#posts/picked-video.ts'
import type { Post } from '#posts/post.ts'

interface Playback {
  source: File | string
  address: string
  durationSec?: number
}

/** A post's video, with its length. What this device has picked goes before what the server holds. */
export function usePickedVideo(post: Post) {
  const [, setPicked] = useState<File>()
  const file = getPickedVideo(post)
  const [playback, setPlayback] = useState<Playback>()
  const isStored = Boolean(post.videoUrl ?? (file && addressOfPicked(post.id, file)))
  const { data: uploads } = useQuery({ ...uploadConfigQuery(), enabled: file !== undefined && !isStored })

  const source = file ?? post.videoUrl

  useEffect(() => {
    if (!source) return
    const address = typeof source === 'string' ? source : URL.createObjectURL(source)
    const probe = document.createElement('video')
    // Runs at loadstart, when the address is known but the duration is still NaN, and again once
    // the metadata is in.
    const report = () =>
      setPlayback({
        source,
        address,
        durationSec: Number.isFinite(probe.duration) ? probe.duration : undefined,
      })
    const listening = new AbortController()
    for (const event of ['loadstart', 'loadedmetadata'])
      probe.addEventListener(event, report, { signal: listening.signal })
    probe.preload = 'metadata'
    probe.src = address
    // The listeners go first, so that emptying the probe reports nothing. Revoking does nothing to
    // an address that is not a blob.
    return () => {
      listening.abort()
      probe.removeAttribute('src')
      probe.load()
      URL.revokeObjectURL(address)
    }
  }, [source])

  function pick(next: File, storedAs?: string) {
    setPickedVideo(post.id, next, storedAs)
    setPicked(next)
  }

  // After a change of source the state still holds the former playback, whose blob address is
  // already revoked, so it is left out.
  const current = playback?.source === source ? playback : undefined
  return {
    /** Neither this device nor the server has it. */
    isMissing: source === undefined,
    /** The server takes videos, and does not have this one. */
    isOnlyHere: file !== undefined && !isStored && Boolean(uploads?.blob),
    file,
    address: current?.address,
    durationSec: current?.durationSec,
    pick,
  }
}
