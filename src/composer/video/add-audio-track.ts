import { pauseWhileHidden } from './pause-while-hidden.ts'

/** The stream with the clip playing from now on, or the stream as it is when the clip cannot be played. */
export async function addAudioTrack(
  stream: MediaStream,
  audioBase64: string | undefined,
  until: AbortSignal,
): Promise<MediaStream> {
  if (!audioBase64 || typeof AudioContext === 'undefined') return stream
  try {
    const context = new AudioContext()
    until.addEventListener('abort', () => void context.close())
    const bytes = Uint8Array.from(atob(audioBase64), (letter) => letter.charCodeAt(0))
    const source = context.createBufferSource()
    source.buffer = await context.decodeAudioData(bytes.buffer)
    const destination = context.createMediaStreamDestination()
    source.connect(destination)
    source.start(0)
    pauseWhileHidden({ pause: () => context.suspend(), resume: () => context.resume() }, until)
    return new MediaStream([...stream.getVideoTracks(), ...destination.stream.getAudioTracks()])
  } catch {
    return stream
  }
}
