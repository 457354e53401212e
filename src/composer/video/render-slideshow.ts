import { addAudioTrack } from './add-audio-track.ts'
import { prepareStage, type Stage } from './draw-slides.ts'
import { pauseWhileHidden } from './pause-while-hidden.ts'
import { readLength } from './read-length.ts'
import {
  NO_SLIDES,
  type SlideshowAudio,
  type SlideshowItem,
  type SlideshowOptions,
  type SlideshowResult,
} from './slideshow.ts'

const FRAMES_PER_SECOND = 30

const NO_RECORDER = 'Bu tarayıcı video kaydetmeyi desteklemiyor.'
const BROKEN_OFF = 'Video kaydı yarıda kesildi. Yeniden dene.'
const CUT_SHORT = 'Cihaz yetişemedi; video kısa çıktı. Diğer uygulamaları kapatıp yeniden dene.'
const SILENT = 'Ses eklenemedi; video sessiz hazırlandı.'

/** Asked for plain MP4, a browser may record VP9, which Instagram does not take. */
function recordingType(hasSound: boolean): string {
  const codecs = hasSound ? ['avc1,mp4a.40.2', 'avc1,opus'] : ['avc1']
  const types = [...codecs.map((list) => `video/mp4;codecs=${list}`), 'video/mp4']
  return types.find((type) => MediaRecorder.isTypeSupported(type)) ?? 'video/webm'
}

/** Plays the slides in real time. The clock runs only while the recorder does. */
function record(
  recorder: MediaRecorder,
  stage: Stage,
  lengthMs: number,
  until: AbortSignal,
): Promise<Blob[]> {
  const chunks: Blob[] = []
  let start = performance.now()
  let pausedAt = 0
  let frame = 0
  let drawnTick = -1
  let isWhole = false

  function drawFrame() {
    // The file ends with its last frame, so one more is drawn at the very end.
    if (isWhole) return recorder.stop()
    const elapsed = Math.min(lengthMs, performance.now() - start)
    // A screen asks for two to four times as many frames as the video has.
    const tick = Math.floor((elapsed * FRAMES_PER_SECOND) / 1000)
    isWhole = elapsed === lengthMs
    if (tick > drawnTick || isWhole) stage.draw(elapsed / lengthMs)
    drawnTick = tick
    frame = requestAnimationFrame(drawFrame)
  }

  function pause() {
    if (recorder.state !== 'recording') return
    recorder.pause()
    cancelAnimationFrame(frame)
    pausedAt = performance.now()
  }

  function resume() {
    if (recorder.state !== 'paused') return
    recorder.resume()
    start += performance.now() - pausedAt
    drawFrame()
  }

  return new Promise((resolve, reject) => {
    recorder.ondataavailable = ({ data }) => data.size > 0 && chunks.push(data)
    // A recorder that fails stops by itself.
    recorder.onstop = () => (isWhole && chunks.length > 0 ? resolve(chunks) : reject(new Error(BROKEN_OFF)))
    until.addEventListener('abort', () => {
      cancelAnimationFrame(frame)
      if (recorder.state !== 'inactive') recorder.stop()
    })
    recorder.start()
    start = performance.now()
    drawFrame()
    pauseWhileHidden({ pause, resume }, until)
  })
}

/** Takes as long as the video lasts, unless `signal` ends it. */
export async function renderSlideshowVideo(
  options: SlideshowOptions,
  items: SlideshowItem[],
  { audioBase64 }: SlideshowAudio = {},
  signal?: AbortSignal,
): Promise<SlideshowResult> {
  if (typeof MediaRecorder === 'undefined') throw new Error(NO_RECORDER)
  if (items.length === 0) throw new Error(NO_SLIDES)

  const stage = await prepareStage(options, items)
  const ending = new AbortController()
  signal?.addEventListener('abort', () => ending.abort(), { signal: ending.signal })
  let stream: MediaStream | undefined
  try {
    // Every drawn frame is taken. With a rate of its own, the stream would miss those that fall beside its beat.
    stream = await addAudioTrack(stage.canvas.captureStream(), audioBase64, ending.signal)
    signal?.throwIfAborted()
    const hasSound = stream.getAudioTracks().length > 0
    const mimeType = recordingType(hasSound)
    const lengthMs = Math.max(1, options.seconds) * 1000
    const chunks = await record(new MediaRecorder(stream, { mimeType }), stage, lengthMs, ending.signal)
    const ext = mimeType.startsWith('video/mp4') ? 'mp4' : 'webm'
    const silentNote = audioBase64 && !hasSound ? SILENT : undefined
    const blob = new Blob(chunks, { type: `video/${ext}` })
    // An encoder that falls behind drops frames, and reports no error.
    const isCutShort = ((await readLength(blob)) ?? lengthMs) < lengthMs / 2
    return { blob, ext, silentNote, shortNote: isCutShort ? CUT_SHORT : undefined }
  } finally {
    ending.abort()
    stream?.getTracks().forEach((track) => track.stop())
    stage.release()
  }
}
