import { canEncodeAudio } from 'mediabunny'
import { fetchBlob } from '#media/data-url.ts'

const SOUND = { numberOfChannels: 2, sampleRate: 48_000 }

/** The clip from the video's first moment to its last: longer ones are cut off, after shorter ones it is silent. */
export async function readVoice(audioBase64: string, seconds: number): Promise<AudioBuffer> {
  const context = new OfflineAudioContext({ ...SOUND, length: seconds * SOUND.sampleRate })
  const source = context.createBufferSource()
  const clip = await fetchBlob(`data:;base64,${audioBase64}`)
  source.buffer = await context.decodeAudioData(await clip.arrayBuffer())
  source.connect(context.destination)
  source.start()

  // Firefox and older Safaris write no AAC, and the platforms take nothing else.
  if (!(await canEncodeAudio('aac', SOUND))) (await import('@mediabunny/aac-encoder')).registerAacEncoder()
  return context.startRendering()
}
