/*
 * Makes a ten-second reel script of three timed steps with a caption, hashtags and a music mood.
 * The notes are read ahead first, then turned into material, and then the providers are asked. A
 * script of fixed lines is built from the same material in any case: it is the whole answer when
 * no provider gives one, and otherwise lies beneath the provider's.
 */
import { z } from 'zod'
import { capitalise } from '#locale/letters.ts'
import type { ReelScript, ScriptRequest } from '#posts/script/reel-script.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { nameToTell } from '#service/writer/notes/sort-notes.ts'
import type { Material } from '#service/writer/own/material.ts'
import { partsOf, type Texts } from '#service/writer/truth/written.ts'
import { CALLS, HOOKS, TONE_LINES } from './script-lines.ts'
import { askProviders, defineWritingJob, materialFor, ownCaption, tagsFor, type Writing } from './writing.ts'

/**
 * The steps meet without a gap and end at ten seconds, the length that the task names to the
 * provider. Change them together.
 */
const DURATIONS = { hook: '0–3 sn', showcase: '3–7 sn', cta: '7–10 sn' }
const STEP = { visual: 'camera directions', voiceover: '…', onScreenText: 'at most six words' }

/**
 * Camera directions are checked as `aside`, and what viewers hear or read as `text`. The keys have
 * to be those of `ReelScript`, for the result is spread over our own script.
 */
function writtenScript({ text, aside, caption, tags }: Texts) {
  // The provider is not asked for a duration. It is added after the check, so both kinds of script
  // carry the same times.
  const stepOf = (duration: string) =>
    z
      .object({ visual: aside, voiceover: text, onScreenText: text })
      .transform((step) => ({ ...step, duration }))
  return partsOf({
    hook: stepOf(DURATIONS.hook),
    showcase: stepOf(DURATIONS.showcase),
    cta: stepOf(DURATIONS.cta),
    caption,
    hashtags: tags,
  })
}

/**
 * A statement overrides the chosen voice and audience, but not the platform.
 */
function ownScript(material: Material, { brandVoice, audience, platform }: ScriptRequest): ReelScript {
  const { name, statement, offer, notes, words, rotate, assignment } = material
  // Nobody is won over for a funeral wreath.
  const voice = TONE_LINES[statement ? 'Sade & Kurumsal' : brandVoice]
  const hook = HOOKS[statement ? 'Genel Kitle' : audience]
  const call = CALLS[platform]
  // The seller's details come first, then one of the stock ideas. A statement without details gets
  // neither, and the `false` is filtered out below.
  const told = material.details || (!statement && rotate(words.ideas)[0])
  // Undefined where the notes hold no details; the screen then shows the offer alone, or the name
  // if there is no offer either.
  const feature = notes.details[0]?.[0]
  return {
    hook: {
      duration: DURATIONS.hook,
      visual: voice.hookShot,
      voiceover: `${voice.opener} ${hook.spoken}`,
      onScreenText: statement ? name : `${hook.shown}: ${name}`,
    },
    showcase: {
      duration: DURATIONS.showcase,
      visual: voice.showcaseShot,
      voiceover: [`${voice.lead}: ${name}.`, told, offer && `${offer}.`].filter(Boolean).join(' '),
      onScreenText: [feature && capitalise(feature, 'tr'), offer].filter(Boolean).join(' · ') || name,
    },
    cta: {
      duration: DURATIONS.cta,
      visual: call.shot,
      voiceover: `${call.spoken} ${voice.farewell}`,
      onScreenText: [call.shown, assignment.shop.name].filter(Boolean).join(' · '),
    },
    audioSuggestion: voice.music,
    ...ownCaption(material, call.id),
  }
}

/** In Turkish, as its dialog is. The music is always our own mood, since a provider would name a track. */
export async function writeScript({ workspaceId }: Writing, request: ScriptRequest): Promise<ReelScript> {
  const writing: Writing = { workspaceId, locale: 'tr' }
  const { productName: product, details: notes = '', brandVoice, audience, platform } = request
  const { tone, music } = TONE_LINES[brandVoice]
  // Has to be awaited before `materialFor`, which is not async and so cannot wait for any reading
  // itself.
  await readAhead(notes, `${product}\n${notes}`)
  const material = materialFor(writing, { product, notes, tone })
  const script = await askProviders(writing, {
    task: 'Write a ten-second video script (hook, showcase, call to action) for this platform, tone and audience, and its caption.',
    facts: {
      product: nameToTell(product, notes),
      notes,
      platform,
      brandVoice,
      audience,
    },
    example: { hook: STEP, showcase: STEP, cta: STEP, caption: '…', hashtags: ['#tag'] },
    shape: writtenScript,
    tone,
  })
  const own = ownScript(material, request)
  if (!script) return own
  // The order matters: the provider's steps and caption replace ours, and the music and hashtags
  // come last so that its raw tags do not stand.
  return {
    ...own,
    ...script,
    audioSuggestion: music,
    hashtags: tagsFor(material, script.hashtags, CALLS[platform].id),
  }
}

export const scriptJob = defineWritingJob('reel-script', 'feature_reel_script', writeScript)
