/*
 * Reads back the video that a page offers for download, and makes a small sound clip as a WAV
 * file. The page fetches its own link and judges the loudness; the bytes then come over as base64
 * and are parsed on this side.
 */
import { BufferSource, Input, MP4 } from 'mediabunny'
import type { Page } from 'playwright-core'

export const downloadLink = (page: Page) => page.getByRole('link', { name: 'Videoyu indir' })

/** The video that is offered for download: what its file holds, and whether there is anything to hear. */
export async function readOfferedVideo(page: Page) {
  const { download, content, hasSound } = await downloadLink(page).evaluate(
    async ({ href, download }: HTMLAnchorElement) => {
      const bytes = await (await fetch(href)).arrayBuffer()
      // Copied out before the decoding below, which detaches the buffer and would leave nothing to
      // encode.
      const content = new Uint8Array(bytes).toBase64()
      // Rejects when there is no sound to decode, which then counts as silence.
      const sound = await new OfflineAudioContext(1, 1, 8000).decodeAudioData(bytes).catch(() => undefined)
      const hasSound = Boolean(sound?.getChannelData(0).some((sample) => Math.abs(sample) > 0.1))
      return { download, content, hasSound }
    },
  )
  const file = new Input({ source: new BufferSource(Buffer.from(content, 'base64')), formats: [MP4] })
  const film = await file.getPrimaryVideoTrack()
  const sound = await file.getPrimaryAudioTrack()
  return {
    download,
    codecs: [film?.codec, sound?.codec],
    size: [film?.displayWidth, film?.displayHeight],
    frames: (await film?.computePacketStats())?.packetCount,
    seconds: await film?.computeDuration(),
    hasSound,
  }
}

/** A WAV file of a humming tone, as base64. */
export function toneClip(seconds: number): string {
  // One unsigned byte a sample, with 128 as silence, so the wave swings between 28 and 228. A turn
  // takes 2π × 4, or about 25 samples: near 318 Hz.
  const samples = Uint8Array.from({ length: 8000 * seconds }, (_, at) => 128 + 100 * Math.sin(at / 4))
  const head = Buffer.from('UklGRgAAAABXQVZFZm10IBAAAAABAAEAQB8AAEAfAAABAAgAZGF0YQAAAAA=', 'base64')
  // The RIFF size leaves out the first 8 of the header's 44 bytes: one second gives 8036 here, and
  // 8000 for the data below.
  head.writeUInt32LE(samples.length + 36, 4)
  head.writeUInt32LE(samples.length, 40)
  return Buffer.concat([head, samples]).toString('base64')
}
