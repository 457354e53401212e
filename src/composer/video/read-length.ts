const WAIT_MS = 3000

/** In milliseconds. Nothing where the file does not say, or the browser does not look. */
export async function readLength(recording: Blob): Promise<number | undefined> {
  const video = document.createElement('video')
  const address = URL.createObjectURL(recording)
  await new Promise((resolve) => {
    Object.assign(video, { onloadedmetadata: resolve, onerror: resolve, preload: 'metadata', src: address })
    setTimeout(resolve, WAIT_MS)
  })
  URL.revokeObjectURL(address)
  return video.duration > 0 && Number.isFinite(video.duration) ? video.duration * 1000 : undefined
}
