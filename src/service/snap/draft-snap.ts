import { z } from 'zod'
import { SNAP_DESCRIPTION_MAX, type SnapDraft } from '#composer/snap/snap-draft.ts'
import { Refusal } from '#core/operations/refusal.ts'
import { asSentence } from '#locale/letters.ts'
import { handOverText } from '#platforms/caption/hand-over.ts'
import { shortenToFit } from '#platforms/rules/shorten.ts'
import { photoAccountsOf } from '#service/connections/connections.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import { cards } from '#service/products/cards.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { withAmountsInDigits } from '#service/words/number-words.ts'
import { readSpoken } from '#service/words/read-spoken.ts'
import { askProviders, fitsBeside, materialFor, ownCaption, type Writing } from '#service/words/writing.ts'
import { BUSY, canSeePhotos, isBusy } from '#service/writer/ask.ts'
import { readAhead } from '#service/writer/notes/read-marks.ts'
import { lines } from '#service/writer/own/lines.ts'
import type { Material } from '#service/writer/own/material.ts'
import { VOICES } from '#service/writer/own/voices.ts'

export const CANNOT_SEE = {
  tr: 'Fotoğrafı okumak için bir yapay zekâ anahtarı gerekir. Kendin doldurabilirsin.',
  en: 'Reading the photo needs an AI key. You can fill it in yourself.',
}
const NO_ANSWER = {
  tr: 'Yapay zekâ yanıt vermedi. Formu kendin doldurabilirsin.',
  en: "The AI didn't respond. You can fill in the form yourself.",
}

/** A text with its tags for each account that takes photos: the given one, else the own writer's. */
export function platformTexts(
  workspaceId: WorkspaceId,
  material: Material,
  given: Record<string, string> = {},
) {
  return photoAccountsOf(workspaceId).map((platform) => {
    const { caption: own, hashtags } = ownCaption(material, platform)
    const caption = given[platform] ? shortenToFit(given[platform], fitsBeside(hashtags, platform)) : own
    return { platform, text: handOverText({ caption, hashtags }) }
  })
}

function ownAd({ name, offer, details, rotate, assignment }: Material, price: string): string {
  const { locale } = assignment
  const ad = name ? asSentence([name, offer || price].filter(Boolean).join(' · '), locale) : details
  return `${ad} ${rotate(VOICES[locale].order.satis)[0]}`.trim()
}

/** Nothing is stored. The price is the one that was said, never one read from the photo. */
export async function draftSnap(
  writing: Writing,
  { image, spoken }: { image: string; spoken: string },
): Promise<SnapDraft> {
  const { workspaceId, locale } = writing
  checkPicture(workspaceId, image, 'processed')
  await readAhead(spoken)
  const photo = canSeePhotos(workspaceId) ? image : undefined
  const said = readSpoken(spoken, locale, cards.list(workspaceId))
  const saysNothing = !said.name && !said.details && !said.amount
  if (!photo && saysNothing) throw new Refusal(CANNOT_SEE)

  const answer = await askProviders(writing, {
    task: 'Name and describe this product, and write a caption for each platform and one short ad.',
    facts: { said: withAmountsInDigits(spoken) },
    example: {
      name: 'two to five words',
      description: 'two sentences, without the price',
      captions: Object.fromEntries(photoAccountsOf(workspaceId).map((platform) => [platform, '…'])),
      ad: '…',
    },
    shape: ({ name, text, caption }) =>
      z.object({ name, description: text, captions: z.record(z.string(), caption), ad: text }),
    photo,
  })
  if (!answer && saysNothing) throw new Refusal(isBusy(true) ? BUSY : NO_ANSWER)

  const name = answer?.name ?? said.name
  const notes = lines(said.details, !said.isTold && said.price)
  const material = materialFor(writing, { product: name, notes })
  // The price's field holds a number alone, so "kilosu" is said in the description.
  const unitPrice = /^\p{L}/u.test(said.price) && !said.isTold ? `${material.offer}.` : ''
  const description = answer?.description ?? `${material.details} ${unitPrice}`.trim()
  return {
    name,
    price: said.amount,
    description: shortenToFit(description, (text) => text.length <= SNAP_DESCRIPTION_MAX),
    platforms: platformTexts(workspaceId, material, answer?.captions),
    ads: [{ text: answer?.ad ?? ownAd(material, said.price) }],
  }
}
