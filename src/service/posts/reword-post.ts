/*
 * Rewrites the caption of a post from its own words. The text for the post's platform goes into a
 * prompt together with the shop's facts and voice, and the answer comes back as a caption with the
 * old hashtags. Where no answer comes, the refusal says why.
 */
import type { Locale } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { captionForPlatform } from '#platforms/caption/sections.ts'
import type { Post } from '#posts/post.ts'
import { cards, cardsByName } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { voiceOf } from '#service/voice/shop-voice.ts'
import { BUSY, hasProvider, isBusy } from '#service/writer/ask.ts'
import type { Style } from '#service/writer/assignment.ts'
import type { WrittenCaption } from '#service/writer/captions.ts'
import { findKind } from '#service/writer/own/find-kind.ts'
import { adaptingPrompt, manner } from '#service/writer/prompts.ts'
import { askWithoutInvention } from '#service/writer/short-texts.ts'
import { cardKeysOf } from '#shopdesk/products/card-keys.ts'
import type { PostDetails } from './posts.ts'
import { shopFacts } from './write-post.ts'

const NEEDS_KEY = {
  tr: 'Bu metni yeniden yazmak için yapay zekâ anahtarı gerekir. Kendin değiştirebilirsin.',
  en: 'Rewriting this text needs an AI key. You can change it yourself.',
}
const NO_ANSWER = {
  tr: 'Yapay zekâ yanıt vermedi. Biraz sonra yeniden dene.',
  en: 'The AI did not answer. Try again in a moment.',
}

/** Of anything else the own writer has nothing to say. */
export function isKnownProduct(workspaceId: WorkspaceId, name: string, locale: Locale): boolean {
  // A name counts as known if the writer has a kind for it in this locale, or if one of its card
  // keys belongs to a card of the shop.
  const known = cardsByName(cards.list(workspaceId))
  return findKind(name, locale) !== undefined || cardKeysOf(name).some((key) => known.has(key))
}

/**
 * Reads the state at the moment of the call, so it belongs right after a failed attempt. A missing
 * provider is told first, since waiting would not help there.
 */
export function whyUnwritten(workspaceId: WorkspaceId) {
  if (!hasProvider(workspaceId)) return NEEDS_KEY
  return isBusy() ? BUSY : NO_ANSWER
}

/** For a text that was not written from notes on a product, such as a thank-you: its message stays. */
export async function rewordPost(
  workspaceId: WorkspaceId,
  post: Post,
  { brandId }: PostDetails,
  { locale, ...style }: Style & { locale: Locale },
): Promise<WrittenCaption> {
  const shop = shopFacts(workspaceId, brandId)
  const text = captionForPlatform(post.caption, post.platform)
  const prompt = `${adaptingPrompt(text, shop, locale)}\n${manner(voiceOf(workspaceId, { style, brandId }))}`
  // Handed over beside the prompt: the words and names that the shop itself has given.
  const told = [text, shop.name, shop.place].join('\n')
  const caption = await askWithoutInvention(prompt, told, workspaceId)
  if (!caption) throw new Refusal(whyUnwritten(workspaceId))
  // The hashtags are passed through as they were, since the prompt asks for the caption alone.
  return { caption, hashtags: post.hashtags, aiProvider: '', tokens: 0 }
}
