/*
 * Makes one picture from a text prompt, and optionally a photo, through Gemini's `generateContent`
 * call. `startImageGeneration` checks the key, reuses a known job or takes a slot, then starts
 * `imageJob`, which runs `drawImage` with the prompt alone. Failures on the way reach the person
 * as a `Refusal` in two languages, while the provider's own error goes to the log.
 */
import type { Bilingual } from '#core/config/locale.ts'
import { errorMessage } from '#core/errors/error-kinds.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { AiCredits } from '#planning/ai-credits/ai-credits.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { defineJob, jobStatus } from '#service/jobs/jobs.ts'
import type { UserId } from '#service/store/owner.ts'
import { BUSY } from './ask.ts'
import { readGeminiPaidKey, readSetting } from './providers/catalog.ts'
import { takeAiSlot } from './providers/rate-slots.ts'
import {
  dig,
  type FailureKind,
  failureKindOf,
  providerUrl,
  refusalOf,
  requireSendable,
} from './providers/request.ts'
import { noted } from './providers/troubles.ts'

const MODEL = 'gemini-3.1-flash-image'
/** Its name in the log and for the staff. */
const PAINTER = 'gemini-image'
/**
 * Covers reading the body too, since the same signal aborts `response.json()`.
 */
const TIMEOUT_MS = 60_000
/** Each picture is paid for. */
const PICTURES_PER_MINUTE = 4

const NOT_SET_UP = {
  tr: 'Yapay zekâ ile görsel üretimi bu kurulumda açık değil. Kendi fotoğrafını seçebilirsin.',
  en: 'Generating images with AI is not set up here. You can pick a photo of your own.',
}
const TOO_MANY = {
  tr: 'Kısa sürede çok görsel istendi. Bir dakika sonra yeniden dene.',
  en: 'Many images were asked for just now. Try again in a minute.',
}
const NO_IMAGE = {
  tr: 'Bu tariften görsel çıkmadı. Başka sözlerle yeniden dene.',
  en: 'No image came of this description. Try again in other words.',
}

/**
 * Keyed by `FailureKind`, so a new kind does not compile until it has a text here.
 */
const FAILURES: Record<FailureKind, Bilingual> = {
  key: {
    tr: 'Görsel üretilemedi: Bu kurulumun yapay zekâ anahtarı kabul edilmiyor.',
    en: 'No image was made: the AI key of this installation is being refused.',
  },
  credit: {
    tr: 'Görsel üretilemedi: Bu kurulumun yapay zekâ kredisi bitti.',
    en: 'No image was made: this installation is out of AI credit.',
  },
  account: {
    tr: 'Görsel üretilemedi: Bu kurulumun yapay zekâ hesabı buna izin vermiyor.',
    en: 'No image was made: the AI account of this installation does not allow it.',
  },
  busy: BUSY,
  other: {
    tr: 'Görsel üretilemedi. Biraz sonra yeniden dene.',
    en: 'No image was made. Try again shortly.',
  },
}

interface DrawOptions {
  /** A picture to work from, as a data URL. */
  photo?: string
  /** What is said when the answer holds no picture. */
  noImage?: Bilingual
}

export const canDrawImages = () => Boolean(readGeminiPaidKey(process.env))

/**
 * `drawImage` does not count its own calls, so whoever calls it directly has to take a slot first.
 */
export function takeImageSlot(): void {
  if (!takeAiSlot(PAINTER, PICTURES_PER_MINUTE, 60_000)) throw new Refusal(TOO_MANY)
}

/**
 * Expects a base64 data URL: "data:image/png;base64,AAAA" gives `image/png` and `AAAA`. Without
 * the ";base64," mark, `data` is undefined and drops out of the JSON.
 */
function inlinePart(dataUrl: string) {
  const [mimeType, data] = dataUrl.slice('data:'.length).split(';base64,')
  return { inlineData: { mimeType, data } }
}

async function askForPicture(parts: object[]): Promise<unknown> {
  const model = readSetting(process.env, 'GEMINI_IMAGE_MODEL') || MODEL
  const key = readGeminiPaidKey(process.env)
  requireSendable(key)
  const response = await fetch(
    providerUrl('gemini', `/v1beta/models/${model}:generateContent`, process.env),
    {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'x-goog-api-key': key },
      body: JSON.stringify({ contents: [{ parts }] }),
      signal: AbortSignal.timeout(TIMEOUT_MS),
    },
  )
  // Thrown rather than returned, so that the catch in `drawImage` can sort it into a
  // `FailureKind`.
  if (!response.ok) throw await refusalOf(response, key)
  return response.json()
}

export async function drawImage(
  prompt: string,
  { photo, noImage = NO_IMAGE }: DrawOptions = {},
): Promise<{ dataUrl: string }> {
  const asked = [{ text: prompt }, ...(photo ? [inlinePart(photo)] : [])]
  // Only the request is inside this catch. An answer that arrives without a picture is refused
  // further down, with `noImage`, and is not logged as a failure of the provider.
  const answer = await noted(PAINTER, () => askForPicture(asked)).catch((error: unknown) => {
    console.warn(`The AI provider ${PAINTER} failed: ${errorMessage(error)}`)
    throw new Refusal(FAILURES[failureKindOf(error)])
  })

  const parts = dig(answer, 'candidates', 0, 'content', 'parts')
  // The parts may hold text before the picture, so the first one with `inlineData` counts. Any
  // other shape of answer ends as undefined and is refused below.
  const image = Array.isArray(parts) ? parts.map((part) => dig(part, 'inlineData')).find(Boolean) : undefined
  const [type, data] = [dig(image, 'mimeType'), dig(image, 'data')]
  if (typeof type !== 'string' || !type.startsWith('image/') || typeof data !== 'string')
    throw new Refusal(noImage)
  return { dataUrl: `data:${type};base64,${data}` }
}

export const imageJob = defineJob<string, UserId>('draw-image', ({ input }) => drawImage(input))

/** A wish that is sent again, because its answer was lost, is not paid for twice. */
export function startImageGeneration(
  { userId, locale }: Actor,
  { prompt, wishId }: { prompt: string; wishId?: string },
): { jobId: string } {
  if (!canDrawImages()) throw new Refusal(NOT_SET_UP)
  // Comes before the slot is taken, so a repeated wish gets its running or finished job back
  // without using up one of the pictures of this minute.
  if (wishId && jobStatus(userId, wishId)) return { jobId: wishId }
  takeImageSlot()
  return { jobId: imageJob.start(userId, prompt, { id: wishId, locale }) }
}

/** There is no quota here: with the key images are unlimited, and without it there is nothing to count. */
export function readAiCredits(): AiCredits {
  // Without a key the spread adds nothing, so `imageLeft` is absent. That differs from null, which
  // stands for no limit.
  return { ...(canDrawImages() && { imageLeft: null }), videoVisible: false, videoCredits: 0 }
}
