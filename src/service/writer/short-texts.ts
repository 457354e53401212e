import { z } from 'zod'
import { quotesReview } from '#composer/review-card/review-card.ts'
import type { Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { plainLetters } from '#locale/letters.ts'
import { cleanStoryText } from '#media/story/story-text.ts'
import { getPlatformRules } from '#platforms/rules/platform-rules.ts'
import { captionLimit } from '#platforms/rules/validate.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { ask } from './ask.ts'
import type { Assignment, ShopFacts } from './assignment.ts'
import { fitsPlatform, shortenForPlatform } from './fits-platform.ts'
import { gatherTyped } from './own/material.ts'
import { ownStoryLine } from './own/story-line.ts'
import { adaptingPrompt, shorteningPrompt, storyLinePrompt } from './prompts.ts'
import { toldIn } from './truth/told.ts'
import { textsFrom } from './truth/written.ts'

/** Models overshoot the length they are given. */
const SAFE_SHARE = 0.9

export async function askWithoutInvention(
  prompt: string,
  told: string,
  shop?: WorkspaceId,
): Promise<string | undefined> {
  const { text } = textsFrom(told)
  return (await ask(prompt, z.object({ text }), { shop }))?.value.text
}

/** The beginnings of the words, which outlast a change of their endings. */
const stemsOf = (text: string) => plainLetters(text).match(/(?<!\p{L})\p{L}{4}/gu) ?? []

/** A shortened text is mostly made of the long one's words; an apology in the right shape is not. */
function isMadeFrom(shortened: string, caption: string): boolean {
  const known = new Set<string>(stemsOf(caption))
  const stems = stemsOf(shortened)
  return stems.filter((stem) => known.has(stem)).length > stems.length / 2
}

export async function writeStoryLine(assignment: Assignment, shop?: WorkspaceId): Promise<string> {
  const line = await askWithoutInvention(storyLinePrompt(assignment), toldIn(assignment), shop)
  return cleanStoryText(line) || cleanStoryText(ownStoryLine(gatherTyped(assignment)))
}

/** A text that any shop could post, in this shop's voice where there is a provider, else as it is. */
export async function adaptToShop(
  text: string,
  facts: ShopFacts,
  locale: Locale,
  shop: WorkspaceId,
): Promise<string> {
  const told = [text, facts.name, facts.place].join('\n')
  return (await askWithoutInvention(adaptingPrompt(text, facts, locale), told, shop)) ?? text
}

/** A provider's shorter words for a text, where there are any. A customer's review is quoted or cut, and never reworded. */
export async function shorterWords(
  text: string,
  limit: number,
  shop?: WorkspaceId,
): Promise<string | undefined> {
  if (quotesReview(text)) return undefined
  const reworded = await askWithoutInvention(shorteningPrompt(text, limit), text, shop)
  return reworded && isMadeFrom(reworded, text) ? reworded : undefined
}

/** The caption within the platform's length: reworded by a provider where there is one, else cut. */
export async function fitCaption(caption: string, platform: PlatformId, shop?: WorkspaceId): Promise<string> {
  if (fitsPlatform(caption, platform)) return caption
  const limit = Math.floor(captionLimit(getPlatformRules(platform), true) * SAFE_SHARE)
  return shortenForPlatform((await shorterWords(caption, limit, shop)) ?? caption, platform)
}
