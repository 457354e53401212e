/*
 * Turns facts about a shop into short texts, captions and hashtags, either through an AI provider
 * or with the service's own writer. A tool defines its job once and starts it for an actor; the
 * job then hands `write` the workspace and the locale. Both ways draw on the same gathered
 * material: `askProviders` takes the shop's name, place and voice from it for the prompt, while
 * `tagsFor` and `ownCaption` write from it without asking a provider. As `askProviders` may return
 * nothing, its callers need something to fall back on.
 */
import type { ZodType } from 'zod'
import type { Locale } from '#core/config/locale.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import type { FeatureSwitch } from '#core/settings/app-settings.ts'
import type { TaggedCaption } from '#platforms/caption/hand-over.ts'
import { listHashtags } from '#platforms/caption/hashtags.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { defineJob } from '#service/jobs/jobs.ts'
import { shopFacts } from '#service/posts/write-post.ts'
import { requireSwitchedOn } from '#service/settings-file.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { voiceOf } from '#service/voice/shop-voice.ts'
import { ask, type AskOptions, hasProvider } from '#service/writer/ask.ts'
import type { Assignment, Style } from '#service/writer/assignment.ts'
import { fitsPlatform } from '#service/writer/fits-platform.ts'
import { gatherMaterial, type Material } from '#service/writer/own/material.ts'
import { writeCaption } from '#service/writer/own/write-caption.ts'
import { writeHashtags } from '#service/writer/own/write-hashtags.ts'
import { pinnedTagsFor, placeHashtags, tagsNotedIn } from '#service/writer/place-hashtags.ts'
import { LANGUAGES, manner, TRUTH } from '#service/writer/prompts.ts'
import { nameWithoutSecrets, withoutSecrets } from '#service/writer/truth/told.ts'
import { type Texts, textsFrom } from '#service/writer/truth/written.ts'

export interface Writing {
  workspaceId: WorkspaceId
  locale: Locale
}

/**
 * The facts serve twice: the prompt prints them, and `shape` gets their words to hold the answer
 * against.
 */
interface Question<Value> extends Pick<AskOptions, 'photo' | 'deadline'> {
  task: string
  /** All that the answer may state. What customers are not to read is left out of it. */
  facts: object
  /** The answer's form, as the provider is shown it. */
  example: object
  /** `told` is all that the texts may state. */
  shape: (texts: Texts, told: string) => ZodType<Value>
  tone?: Style['tone']
}

/** A job of a writing tool, with the way to start it while the tool's switch is on. */
export function defineWritingJob<Input>(
  name: string,
  feature: FeatureSwitch,
  write: (writing: Writing, input: Input) => Promise<unknown>,
) {
  const job = defineJob<Input>(name, ({ owner, locale, input }) =>
    write({ workspaceId: owner, locale }, input),
  )
  function startFor({ workspaceId, locale }: Actor, input: Input): { jobId: string } {
    // The switch is checked here and not in the job itself. The job's plain `start`, which is
    // returned as well, does not pass this check.
    requireSwitchedOn(feature)
    return { jobId: job.start(workspaceId, input, { locale }) }
  }
  return { ...job, startFor }
}

export function materialFor(
  { workspaceId, locale }: Writing,
  { tone, ...about }: Partial<Assignment> & Pick<Style, 'tone'>,
): Material {
  const voice = voiceOf(workspaceId, { style: { tone }, notes: about.notes })
  const shop = { shop: shopFacts(workspaceId), voice }
  // `about` is spread last, so whatever a caller names replaces the default, even the shop or the
  // voice. The tone is taken out of it before and reaches the material only through `voiceOf`.
  return gatherMaterial({ locale, product: '', notes: '', date: new Date(), take: 0, ...shop, ...about })
}

/**
 * Collects values at any depth and never their keys: `{ price: 90, tags: ['a', 'b'] }` gives 90, a
 * and b, each on its own line. Null and booleans become empty lines.
 */
function wordsOf(facts: unknown): string {
  if (typeof facts === 'object' && facts) return Object.values(facts).map(wordsOf).join('\n')
  return typeof facts === 'string' || typeof facts === 'number' ? `${facts}` : ''
}

/**
 * Going through JSON gives a copy and visits each value with its key. Only a string directly under
 * `product` is handled as a name; a string in a list has its index as key and goes through
 * `withoutSecrets`.
 */
const openFacts = (facts: object) =>
  JSON.parse(JSON.stringify(facts), (kind, fact: unknown) => {
    if (typeof fact !== 'string') return fact
    return kind === 'product' ? nameWithoutSecrets(fact) : withoutSecrets(fact)
  }) as object

/** Nothing without keys, or without an answer of the shape in time. */
export async function askProviders<Value>(
  writing: Writing,
  { task, facts, example, shape, photo, deadline, tone }: Question<Value>,
): Promise<Value | undefined> {
  if (!hasProvider(writing.workspaceId)) return undefined
  const { assignment } = materialFor(writing, { tone })
  // The shop's name and place come last and replace facts with the same keys. The words for the
  // check are taken from this same object, so an answer is measured by what the prompt told.
  const told = { ...openFacts(facts), shop: assignment.shop.name, place: assignment.shop.place }
  const prompt = [
    `${task} Write in ${LANGUAGES[writing.locale]}, for a small shop.`,
    `Facts: ${JSON.stringify(told)}`,
    `${TRUTH} Quote no customer.`,
    photo ? 'The photo is attached.' : 'You have seen no photo: describe none.',
    manner(assignment.voice),
    `Keep hashtags out of the texts. Answer with JSON only: ${JSON.stringify(example)}`,
  ].join('\n')

  const words = wordsOf(told)
  const options = { photo, deadline, shop: writing.workspaceId }
  return (await ask(prompt, shape(textsFrom(words), words), options))?.value
}

/** The shop's pinned tags, then as many of the suggested ones as the platform has room for. */
export function tagsFor(
  material: Material,
  suggested: string[] = [],
  platform: PlatformId = 'instagram',
): string[] {
  const { shop, notes } = material.assignment
  const pinned = pinnedTagsFor(shop.pinnedHashtags, [platform], () => '')
  const wanted = [...tagsNotedIn(notes), ...suggested, ...writeHashtags(material)]
  return listHashtags(placeHashtags([platform], {}, pinned, wanted).line)
}

export const fitsBeside = (tags: string[], platform: PlatformId) => (caption: string) =>
  fitsPlatform(`${caption}\n\n${tags.join(' ')}`.trim(), platform)

/**
 * The tags are chosen first, because the caption must leave room for them: `fitsBeside` measures
 * both together.
 */
export function ownCaption(material: Material, platform: PlatformId = 'instagram'): TaggedCaption {
  const hashtags = tagsFor(material, [], platform)
  return { caption: writeCaption(material, platform, fitsBeside(hashtags, platform)), hashtags }
}
