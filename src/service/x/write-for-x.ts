/*
 * Answers a request for an X post in one of two ways: it writes on a topic in a wished style, or
 * shortens a given text. For a topic it looks up the commonest tag first, because the room for the
 * text depends on it, then asks the provider and falls back on the shop's own writer for products
 * it knows. Shortening is left to shortenForX. Refusals come back as ok: false with a message, and
 * a notice tells what the shop should know about a text that did come out.
 */
import {
  canResearch,
  NO_TEXT,
  type XWish,
  type XWriteAnswer,
  type XWriteRequest,
} from '#composer/x/x-post.ts'
import { plainLetters } from '#locale/letters.ts'
import { listHashtags } from '#platforms/caption/hashtags.ts'
import { shortenToFit, splitClosingTags } from '#platforms/rules/shorten.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { isKnownProduct, whyUnwritten } from '#service/posts/reword-post.ts'
import { countUse, usageOf } from '#service/posts/usage.ts'
import { shopFacts } from '#service/posts/write-post.ts'
import { copies } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { voiceOf } from '#service/voice/shop-voice.ts'
import { hasProvider } from '#service/writer/ask.ts'
import type { Assignment } from '#service/writer/assignment.ts'
import { fitsPlatform } from '#service/writer/fits-platform.ts'
import { gatherTyped } from '#service/writer/own/material.ts'
import { styleNamedIn } from '#service/writer/own/style-words.ts'
import { writeCaption } from '#service/writer/own/write-caption.ts'
import { xPostPrompt } from '#service/writer/prompts.ts'
import { askWithoutInvention } from '#service/writer/short-texts.ts'
import { toldIn } from '#service/writer/truth/told.ts'
import { shortenForX } from './shorten-for-x.ts'

const NO_TAG = "X'te bu konuda etiket bulunamadı."
const UNKNOWN_STYLE = 'Bu yazım dili tanınmadı; komik, samimi, resmi ya da kısa yazabilirsin.'
const FITS_ALREADY = 'Metin zaten sığıyor.'
/**
 * Shown only where no provider is set up; with one, whyUnwritten gives the reason instead.
 */
const NEEDS_KEY =
  'Bu konuda yazmak için yapay zekâ anahtarı gerekir. Anahtar yokken konuya bir ürün adı yaz: “susamlı simit”.'
const NO_WISH = 'Konuyu ve yazım dilini yaz.'

/** Among the posts on X, whoever's they are, in which a word or a tag begins with the topic. */
function commonestTag(topic: string): string | undefined {
  // Turns all but letters and digits into single spaces and puts one space in front, so a search
  // for " incir" finds the beginning of a word: it matches " taze incirler" but not " zincir".
  const spaced = (text: string) =>
    ` ${plainLetters(text)
      .replace(/[^\p{L}\p{N}]+/gu, ' ')
      .trim()}`
  const words = spaced(topic)
  // A topic of signs alone becomes a single space, which would be found in every post.
  if (!words.trim()) return undefined
  // The second form finds a topic of several words written together, as tags are: "susamlı simit"
  // also looks for "susamlısimit".
  const forms = [words, ` ${words.replaceAll(' ', '')}`]
  const tags = copies
    .everyone({ where: { platform: 'x' } })
    .filter(({ value }) => forms.some((form) => spaced(value.text).includes(form)))
    .flatMap(({ value }) => listHashtags(value.text))
  // Spellings that differ only in what plainLetters evens out are counted together, and the first
  // one met is returned. The sort is stable, so of two equally common tags the one met first wins.
  // Without any tag the result is undefined.
  return [...Map.groupBy(tags, plainLetters).values()].sort((one, other) => other.length - one.length)[0]?.[0]
}

/**
 * Writes on a topic, with the provider first and the own writer second. The tag is added last, so
 * everything before it has to leave room for it.
 */
async function research(workspaceId: WorkspaceId, { topic, style }: XWish): Promise<XWriteAnswer> {
  const tag = commonestTag(topic)
  const withTag = (text: string) => (tag ? `${text} ${tag}` : text)
  // Measures the text with its tag, so that adding the tag afterwards cannot push it over the
  // limit.
  const fits = (text: string) => fitsPlatform(withTag(text), 'x')
  const named = styleNamedIn(style)
  // The own writer's joke is its opening line, which only the short form always has.
  const usualLength = named.tone === 'eglenceli' ? 'kisa' : 'orta'
  const assignment: Assignment = {
    locale: 'tr',
    product: topic,
    notes: '',
    shop: shopFacts(workspaceId),
    voice: voiceOf(workspaceId, { style: { ...named, length: named.length ?? usualLength } }),
    date: new Date(),
    take: usageOf(workspaceId, new Date()).aiTextUsed,
  }

  // An answer is checked against what the assignment tells; a refused or missing one is falsy and
  // leads to the own writer.
  const answer = await askWithoutInvention(
    xPostPrompt(assignment, style, tag),
    toldIn(assignment),
    workspaceId,
  )
  // The answer's own closing tags go, since only a tag found on X may stand there. An empty rest
  // counts as no answer further down.
  const written = answer && shortenToFit(splitClosingTags(answer).body, fits)
  // Of anything but a product that it knows, the own writer has nothing to say.
  if (!written && !isKnownProduct(workspaceId, topic, 'tr')) {
    return { ok: false, message: hasProvider(workspaceId) ? whyUnwritten(workspaceId).tr : NEEDS_KEY }
  }
  // The provider is given the style in the shop's own words, so any style counts as known once it
  // has written. The own writer needs at least one part of it recognised.
  const isStyleKnown = written || Object.values(named).some((part) => part !== undefined)
  // Reached only when a text will be returned, whoever wrote it; a refusal above counts no use.
  countUse(workspaceId, 'aiTextUsed', new Date())
  return {
    ok: true,
    text: withTag(written || writeCaption(gatherTyped(assignment), 'x', fits)),
    notice: [!tag && NO_TAG, !isStyleKnown && UNKNOWN_STYLE].filter(Boolean).join(' ') || undefined,
  }
}

/**
 * Expects trimmed text: an unchanged result is what tells that it fitted already, and blank input
 * must arrive as ''.
 */
async function shorten(workspaceId: WorkspaceId, text: string): Promise<XWriteAnswer> {
  if (!text) return { ok: false, message: NO_TEXT }
  const shortened = await shortenForX(text, workspaceId)
  return { ok: true, text: shortened, notice: shortened === text ? FITS_ALREADY : undefined }
}

/**
 * Shortening is settled first because it needs no topic or style.
 */
export async function writeForX({ workspaceId }: Actor, request: XWriteRequest): Promise<XWriteAnswer> {
  if (request.mode === 'shorten') return shorten(workspaceId, request.text.trim())
  return canResearch(request) ? research(workspaceId, request) : { ok: false, message: NO_WISH }
}
