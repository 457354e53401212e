/*
 * Draws a picture from a product photo and the look of a chosen model, keeps it for the workspace,
 * and turns it into a post draft on request. makeTryOn hands a request to drawOnce, which derives
 * an id from its content and calls draw only if neither the store nor the running drawings know
 * that id. The id goes out as the job id, and the status and the draft are later found by it.
 * makeTryOn answers a failure with a sentence in the actor's language, while the functions that
 * take a job id throw their refusals.
 */
import { randomUUID } from 'node:crypto'
import type { TryOnRequest, TryOnStart, TryOnVideoStatus, TryOnView } from '#composer/try-on/try-on.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { asRefusal } from '#service/failure.ts'
import { addPictureDraft } from '#service/posts/picture-draft.ts'
import { checkPicture, pictureAsDataUrl } from '#service/posts/pictures.ts'
import { digestOf } from '#service/secrets.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'
import { canDrawImages, drawImage, takeImageSlot } from '#service/writer/draw-image.ts'
import { galleryOf } from './gallery.ts'
import { MODELS, tryOnPrompt } from './models.ts'

const NO_KEY = {
  tr: 'Giydirme için bu kurulumda yapay zekâ görsel anahtarı tanımlı değil.',
  en: 'Try-on needs a key for AI images, and this installation has none.',
}
const NO_VIDEO = { tr: 'Bu kurulum video üretemiyor.', en: 'This installation cannot generate videos.' }
const NO_MODEL = {
  tr: 'Bu manken bulunamadı. Başka birini seç.',
  en: 'This model was not found. Pick another.',
}
const NO_PICTURE = {
  tr: 'Bu fotoğraftan giydirme çıkmadı. Başka bir fotoğrafla yeniden dene.',
  en: 'No try-on came of this photo. Try again with another one.',
}
const NOT_FOUND = { tr: 'Giydirme bulunamadı.', en: 'The try-on was not found.' }

interface TryOn {
  id: string
  photo: string
}

const tryOns = collection<TryOn>('try-on')
/**
 * Drawings under way in this process. An entry leaves once its drawing settles, so a failed wish
 * can be sent again.
 */
const drawings = new Map<string, Promise<TryOn>>()

export function readTryOnView({ workspaceId, locale }: Actor): TryOnView {
  return {
    models: MODELS.map(({ look: _look, ...model }) => ({ ...model, hasReference: true })),
    gallery: galleryOf(workspaceId),
    video: { systemOn: false, disabledReason: NO_VIDEO[locale] },
    inactiveReason: canDrawImages() ? null : 'bağlantı bekleniyor',
  }
}

async function draw(workspaceId: WorkspaceId, id: string, request: TryOnRequest): Promise<TryOn> {
  const { modelId, productImage, kind } = request
  const model = MODELS.find((known) => known.id === modelId)
  // Each refusal comes before the image slot is taken, so a request that cannot be served uses
  // none up.
  if (!canDrawImages()) throw new Refusal(NO_KEY)
  if (kind === 'video') throw new Refusal(NO_VIDEO)
  if (!model) throw new Refusal(NO_MODEL)
  checkPicture(workspaceId, productImage, 'variant')
  takeImageSlot()

  const photo = (await pictureAsDataUrl(workspaceId, productImage)) ?? productImage
  const { dataUrl } = await drawImage(tryOnPrompt(model.look), { photo, noImage: NO_PICTURE })
  // The record is put last: a drawing that fails on the way leaves nothing under its id.
  return tryOns.put(workspaceId, id, { id, photo: await checkPicture(workspaceId, dataUrl, 'variant')() })
}

/** Each picture is paid for, so a wish that is sent again gets the picture that it has or is about to get. */
async function drawOnce(workspaceId: WorkspaceId, request: TryOnRequest): Promise<TryOn> {
  // Without a wish id each request gets a fresh one, matches nothing known and is drawn anew.
  const { wishId = randomUUID(), modelId, productImage, kind } = request
  const id = digestOf([workspaceId, wishId, modelId, kind, productImage].join('\n'))
  // No await stands between this lookup and the set below, so two equal requests cannot both start
  // a drawing.
  const known = tryOns.get(workspaceId, id) ?? drawings.get(id)
  if (known) return known
  // As draw is async, even an early refusal arrives as a rejection, and the delete runs after the
  // set.
  const drawing = draw(workspaceId, id, request).finally(() => drawings.delete(id))
  drawings.set(id, drawing)
  return drawing
}

export async function makeTryOn({ workspaceId, locale }: Actor, request: TryOnRequest): Promise<TryOnStart> {
  try {
    const { id, photo } = await drawOnce(workspaceId, request)
    return { ok: true, jobId: id, kind: 'photo', resultUrl: photo, status: 'ok' }
  } catch (error) {
    return { ok: false, message: asRefusal(error).sentence[locale] }
  }
}

function requireTryOn(workspaceId: WorkspaceId, id: string): TryOn {
  const tryOn = tryOns.get(workspaceId, id)
  if (!tryOn) throw new Refusal(NOT_FOUND, 404)
  return tryOn
}

/**
 * A known id is a finished picture, because makeTryOn hands the id out only after storing it.
 */
export function readTryOnStatus({ workspaceId }: Actor, jobId: string): TryOnVideoStatus {
  return { status: 'ok', resultUrl: requireTryOn(workspaceId, jobId).photo, error: '' }
}

/** The draft gets a copy, so the try-on's photo outlives it. */
export async function addTryOnDraft(actor: Actor, jobId: string): Promise<{ postId: string }> {
  const photo = await pictureAsDataUrl(actor.workspaceId, requireTryOn(actor.workspaceId, jobId).photo)
  if (!photo) throw new Refusal(NOT_FOUND, 404)
  // Only the shopkeeper knows what the picture shows.
  const draft = { key: `try-on/${jobId}`, title: '', caption: '' }
  return { postId: (await addPictureDraft(actor, draft, photo)).id }
}
