/*
 * Gives a workspace its video templates, the products to fill them with and the list of videos it
 * has made. A finished template video is recorded by title and time, and that record comes back as
 * an item of the AI video list. Both readers build their products in the same way, so they offer
 * the same cards. Whatever this installation cannot make is reported as unavailable or refused
 * with one shared message.
 */
import { randomUUID } from 'node:crypto'
import type { AiVideoItem, AiVideoState, Voiceover } from '#composer/video/ai-video.ts'
import type { SlideshowItem, VideoTemplate, VideoTemplates } from '#composer/video/slideshow.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { listCards, sortByName } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { collection } from '#service/store/store.ts'

const KEPT_VIDEOS = 20

const TEMPLATES: VideoTemplate[] = [
  { id: 'vitrin', title: 'Vitrin (dikey)', style: 'zoom', ratio: '9:16', seconds: 10, text: '{urun}' },
  { id: 'kaydir', title: 'Kaydır (kare)', style: 'slide', ratio: '1:1', seconds: 8, text: '{urun}' },
  { id: 'fiyat', title: 'Fiyatlı (dikey)', style: 'price', ratio: '9:16', seconds: 12 },
  { id: 'sade', title: 'Yazısız (kare)', style: 'zoom', ratio: '1:1', seconds: 6 },
]

const NOT_MADE_HERE = {
  tr: 'Bu kurulumda yapay zekâ videosu, ses ve stok araması yok. Şablon video cihazında hazırlanır.',
  en: 'This installation has no AI video, voice or stock search. A template video is made on your device.',
}

export const NO_VOICE: Voiceover = { note: 'Bu kurulum ses üretemiyor; video sessiz hazırlandı.' }

/** Only the title is kept: the file never leaves the device that made it. */
const videos = collection<{ id: string; title: string; createdAt: string }>('template-video', {
  // ISO times in UTC sort as text in the order of time.
  sortBy: (video) => video.createdAt,
})

function productsOf(workspaceId: WorkspaceId): SlideshowItem[] {
  // A card without a photo is left out. One without a price stays, with null as its price.
  return sortByName(listCards(workspaceId))
    .filter((card) => card.photo)
    .map(({ id, name, photo, hasPrice, priceTl }) => ({
      id,
      name,
      photo,
      priceTl: hasPrice ? priceTl : null,
    }))
}

export function readVideoTemplates({ workspaceId }: Actor): VideoTemplates {
  return { templates: TEMPLATES, products: productsOf(workspaceId) }
}

export function readAiVideoState({ workspaceId }: Actor): AiVideoState {
  // A listed video is "done" but not "ready", since there is only a title to show for it.
  return {
    visible: true,
    veoAvailable: false,
    pexelsAvailable: false,
    // The panel is Turkish in both languages.
    copy: NOT_MADE_HERE.tr,
    products: productsOf(workspaceId),
    videos: videos
      .list(workspaceId)
      .map(({ id, title }): AiVideoItem => ({ id, prompt: title, status: 'done', ready: false, error: '' })),
  }
}

export function addTemplateVideo({ workspaceId }: Actor, title: string, now = new Date()): void {
  const id = randomUUID()
  videos.put(workspaceId, id, { id, title, createdAt: now.toISOString() })
  // Trimmed after each addition, so the 21st video puts out the oldest of that workspace.
  videos.keepLatest(workspaceId, KEPT_VIDEOS)
}

export function refuseAsNotMadeHere(): never {
  throw new Refusal(NOT_MADE_HERE)
}
