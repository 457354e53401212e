/*
 * Turns a product photo and a spoken sentence into a filled form for the person to check. The
 * spoken words are read by the service's own rules, and the providers are asked for a name,
 * description, captions and ad. Each part of their answer must pass a check against what was told,
 * and where one is absent the own reading or the own writer fills it. The result goes back to the
 * caller; approving it is a separate step.
 */
import { z } from 'zod'
import { SNAP_DESCRIPTION_MAX, type SnapDraft } from '#composer/snap/snap-draft.ts'
import type { PlatformId } from '#core/config/platforms.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { asSentence } from '#locale/letters.ts'
import { MEASURED } from '#locale/units.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import { photoAccountsOf } from '#service/connections/connections.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import { cards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { withAmountsInDigits } from '#service/words/number-words.ts'
import { readSpoken } from '#service/words/read-spoken.ts'
import { requirePostWanted } from '#service/words/refused-post.ts'
import { askProviders, fitsBeside, materialFor, ownCaption, type Writing } from '#service/words/writing.ts'
import { BUSY, canSeePhotos, isBusy } from '#service/writer/ask.ts'
import { captionIn } from '#service/writer/captions.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { lines } from '#service/writer/own/lines.ts'
import type { Material } from '#service/writer/own/material.ts'
import { VOICES } from '#service/writer/own/voices.ts'
import { partsOf, textsFrom } from '#service/writer/truth/written.ts'

export const CANNOT_SEE = {
  tr: 'Fotoğrafı okumak için bir yapay zekâ anahtarı gerekir. Kendin doldurabilirsin.',
  en: 'Reading the photo needs an AI key. You can fill it in yourself.',
}
const NO_ANSWER = {
  tr: 'Yapay zekâ yanıt vermedi. Formu kendin doldurabilirsin.',
  en: "The AI didn't respond. You can fill in the form yourself.",
}

/**
 * With the g flag, match returns the whole sizes it found as a plain list, and the shared
 * expression keeps no position between calls.
 */
const SIZE = new RegExp(MEASURED, 'giu')

/** A text with its tags for each account that takes photos: the given one, else the own writer's. */
export function platformTexts(
  workspaceId: WorkspaceId,
  material: Material,
  given: Partial<Record<string, string>> = {},
) {
  return photoAccountsOf(workspaceId).map((platform) => {
    // The tags come from the own writer even when a caption was given, so the given one has to fit
    // into the room they leave.
    const { caption: own, hashtags } = ownCaption(material, platform)
    const caption = captionIn(given, platform, fitsBeside(hashtags, platform)) ?? own
    return { platform, text: handOverText({ caption, hashtags }) }
  })
}

function ownAd({ name, offer, details, rotate, assignment }: Material, price: string): string {
  const { locale } = assignment
  // A name goes with the offer, or else the price: "Sabun" and "40 TL" make "Sabun · 40 TL".
  // Without a name the details have to do. One of the voices' calls to order follows.
  const ad = name ? asSentence([name, offer || price].filter(Boolean).join(' · '), locale) : details
  return `${ad} ${rotate(VOICES[locale].order.satis)[0]}`.trim()
}

/** For both questions together. */
const PATIENCE_MS = 30_000

/** What the name reads on the product, as "100 ml", the other texts may repeat. A price comes from no photo. */
const writtenSnap = (told: string, platforms: readonly PlatformId[]) =>
  z.looseObject({ name: z.string().catch('') }).transform((given, context) => {
    const { name } = textsFrom(told)
    // Only a name that passes the check by itself may lend its sizes. One that fails adds nothing
    // to what was told.
    const sizes = name.safeParse(given.name).data?.match(SIZE) ?? []
    // The second set of checks knows the sizes as well. If the name reads "Krem 100 ml", "100 ml"
    // joins what was told, and the description may then mention it.
    const { text, caption } = textsFrom([told, ...sizes].join('\n'))
    const captions = partsOf(Object.fromEntries(platforms.map((platform) => [platform, caption])))
    const { data = {}, error } = partsOf({ name, description: text, captions, ad: text }).safeParse(given)
    // An added issue makes the whole parse fail, so the empty object returned after it is never
    // used as an answer.
    if (error) context.addIssue(error.issues[0]!.message)
    return data
  })

/** Nothing is stored. The price is the one that was said, never one read from the photo. */
export async function draftSnap(
  writing: Writing,
  { image, spoken }: { image: string; spoken: string },
): Promise<SnapDraft> {
  const { workspaceId, locale } = writing
  // This checks the picture without keeping it: the function it returns is not called here, as it
  // is on approval.
  checkPicture(workspaceId, image, 'processed')
  await readAhead(spoken)
  // Stands before any provider is asked, so a refused wish costs no question.
  requirePostWanted(spoken)
  const photo = canSeePhotos(workspaceId) ? image : undefined
  const said = readSpoken(spoken, locale, cards.list(workspaceId))
  const saysNothing = !said.name && !said.details && !said.amount
  // Without a usable photo the words are the only source. With a photo, silence is fine.
  if (!photo && saysNothing) throw new Refusal(CANNOT_SEE)

  // Made once, outside ask, so the second question gets what the first has left: after 20 seconds,
  // 10 remain.
  const deadline = AbortSignal.timeout(PATIENCE_MS)
  const platforms = photoAccountsOf(workspaceId)
  const ask = () =>
    askProviders(writing, {
      task: 'Name and describe this product, and write a caption for each platform and one short ad.',
      facts: { said: withAmountsInDigits(spoken) },
      example: {
        name: 'two to five words',
        description: 'two sentences, without the price',
        captions: Object.fromEntries(platforms.map((platform) => [platform, '…'])),
        ad: '…',
      },
      // An answer is turned down when it lacks the part nobody else can supply: the name if
      // nothing was said, otherwise the captions.
      shape: (_, told) =>
        writtenSnap(told, platforms).refine(
          // Where something was said, name and details of the own reading belong together.
          ({ name, captions }) => (saysNothing ? name : captions),
          'Too little of it can be used.',
        ),
      photo,
      deadline,
    })
  // The photo goes along again, for there may be nothing else.
  const answer = (await ask()) ?? (await ask())
  // When something was said, no answer is no failure, for the own reading fills the form below.
  if (!answer && saysNothing) throw new Refusal(isBusy(true) ? BUSY : NO_ANSWER)

  const name = answer?.name ?? said.name
  // The price joins the notes only if the details do not tell it already, or the texts would say
  // it twice.
  const notes = lines(said.details, !said.isTold && said.price)
  // Built with the name chosen above, so that the own writer's texts speak of the same product as
  // the form.
  const material = materialFor(writing, { product: name, notes })
  // The price's field holds a number alone, so "kilosu" is said in the description.
  const unitPrice = /^\p{L}/u.test(said.price) && !said.isTold ? `${material.offer}.` : ''
  // The price in words is added only to the own description. For "kilosu 40 TL", which starts with
  // a letter, it ends with the offer; for "40 TL" nothing is added.
  const description = answer?.description ?? `${material.details} ${unitPrice}`.trim()
  // The amount comes from the spoken words even when the providers answered, and the ads hold
  // exactly one entry, theirs or the own one.
  return {
    name,
    price: said.amount,
    description: shortenToFit(description, (text) => text.length <= SNAP_DESCRIPTION_MAX),
    platforms: platformTexts(workspaceId, material, answer?.captions),
    ads: [{ text: answer?.ad ?? ownAd(material, said.price) }],
  }
}
