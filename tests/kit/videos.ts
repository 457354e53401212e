import type { Page } from 'playwright-core'

export const downloadLink = (page: Page) => page.getByRole('link', { name: 'Videoyu indir' })

/** Opens the video that is offered for download: its size, its length, and what its bytes name and hold. */
export function readOfferedVideo(page: Page) {
  return downloadLink(page).evaluate(async ({ href, download }: HTMLAnchorElement) => {
    const video = Object.assign(document.createElement('video'), { src: href })
    await new Promise((resolve) => video.addEventListener('loadeddata', resolve))
    const bytes = await (await fetch(href)).arrayBuffer()
    const isH264 = new TextDecoder('latin1').decode(bytes).includes('avc1')
    const sound = await new OfflineAudioContext(1, 1, 8000).decodeAudioData(bytes).catch(() => undefined)
    const hasSound = Boolean(sound?.getChannelData(0).some((sample) => Math.abs(sample) > 0.1))
    return {
      download,
      size: [video.videoWidth, video.videoHeight],
      seconds: video.duration,
      isH264,
      hasSound,
    }
  })
}

/** A WAV file of a humming tone, as base64. */
export function toneClip(seconds: number): string {
  const samples = Uint8Array.from({ length: 8000 * seconds }, (_, at) => 128 + 100 * Math.sin(at / 4))
  const head = Buffer.from('UklGRgAAAABXQVZFZm10IBAAAAABAAEAQB8AAEAfAAABAAgAZGF0YQAAAAA=', 'base64')
  head.writeUInt32LE(samples.length + 36, 4)
  head.writeUInt32LE(samples.length, 40)
  return Buffer.concat([head, samples]).toString('base64')
}
