import {
  AudioBufferSource,
  BufferTarget,
  canEncodeVideo,
  CanvasSource,
  Mp4OutputFormat,
  Output,
  Quality,
} from 'mediabunny'
import { prepareStage, type Stage } from './draw-slides.ts'
import { readVoice } from './read-voice.ts'
import {
  NO_SLIDES,
  type SlideshowAudio,
  type SlideshowItem,
  type SlideshowOptions,
  type SlideshowResult,
} from './slideshow.ts'

const FRAMES_PER_SECOND = 30
/** H.264, which every platform takes. */
const CODEC = 'avc'

/** The profile that the library chooses, and the plainest one: older phones write no other. */
const PROFILES = [{}, { fullCodecString: 'avc1.42401f' }]

const NO_ENCODER = 'Bu tarayıcı video kaydetmeyi desteklemiyor.'
const BROKEN_OFF = 'Video kaydı yarıda kesildi. Yeniden dene.'
const SILENT = 'Ses eklenemedi; video sessiz hazırlandı.'

interface Rendering {
  /** Ends it, wherever it stands. */
  signal?: AbortSignal
  /** Hears the percentage that is done. */
  onProgress?: (percentage: number) => void
}

/** Undefined where this browser writes no such video. */
async function findProfile({ width, height }: HTMLCanvasElement) {
  // Without any encoder the library fails in words of its own.
  if (typeof VideoEncoder === 'undefined') return
  for (const profile of PROFILES)
    if (await canEncodeVideo(CODEC, { width, height, ...profile })) return profile
}

/** Each frame waits for the encoder and not for the screen, so none is lost on a slow phone or in a hidden tab. */
async function encode(
  stage: Stage,
  seconds: number,
  voice: AudioBuffer | undefined,
  profile: (typeof PROFILES)[number],
  { signal, onProgress }: Rendering,
): Promise<Blob> {
  const output = new Output({ format: new Mp4OutputFormat(), target: new BufferTarget() })
  const film = new CanvasSource(stage.canvas, { codec: CODEC, quality: new Quality('high'), ...profile })
  const sound = new AudioBufferSource({ codec: 'aac', quality: new Quality('medium') })
  output.addVideoTrack(film, { frameRate: FRAMES_PER_SECOND })
  if (voice) output.addAudioTrack(sound)
  try {
    await output.start()
    if (voice) await sound.add(voice)
    const frames = Math.round(seconds * FRAMES_PER_SECOND)
    for (let frame = 0; frame < frames; frame++) {
      signal?.throwIfAborted()
      stage.draw(frame / frames)
      await film.add(frame / FRAMES_PER_SECOND, 1 / FRAMES_PER_SECOND)
      onProgress?.((100 * frame) / frames)
    }
    await output.finalize()
    return new Blob([output.target.buffer!], { type: 'video/mp4' })
  } catch (cause) {
    await output.cancel()
    throw new Error(BROKEN_OFF, { cause })
  }
}

export async function renderSlideshowVideo(
  options: SlideshowOptions,
  items: SlideshowItem[],
  { audioBase64 }: SlideshowAudio = {},
  rendering: Rendering = {},
): Promise<SlideshowResult> {
  if (items.length === 0) throw new Error(NO_SLIDES)
  const stage = await prepareStage(options, items)
  try {
    const profile = await findProfile(stage.canvas)
    if (!profile) throw new Error(NO_ENCODER)
    const seconds = Math.max(1, options.seconds)
    const voice = audioBase64 ? await readVoice(audioBase64, seconds).catch(() => undefined) : undefined
    const blob = await encode(stage, seconds, voice, profile, rendering)
    return { blob, ext: 'mp4', silentNote: audioBase64 && !voice ? SILENT : undefined }
  } finally {
    stage.release()
  }
}
