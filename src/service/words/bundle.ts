/*
 * Writes the offer for a main product and those to be sold with it. The typed fields are taken
 * apart into single products, and a provider is asked for texts that must name each of them and
 * the discount. Our own texts are built in any case and the provider's laid over them, so the
 * offer is whole even when no answer is accepted.
 */
import type { BundleOffer, BundleRequest } from '#composer/bundle/bundle-offer.ts'
import { defineTexts } from '#core/config/locale.ts'
import { capitalise, plainLetters } from '#locale/letters.ts'
import { formatPercent } from '#locale/numbers.ts'
import { lines, paragraphs } from '#service/writer/own/lines.ts'
import { nameWithoutSecrets } from '#service/writer/truth/told.ts'
import { partsOf } from '#service/writer/truth/written.ts'
import { splitName } from '#shopdesk/products/split-name.ts'
import { askProviders, defineWritingJob, materialFor, tagsFor, type Writing } from './writing.ts'

const TEXTS = defineTexts({
  tr: {
    name: (main: string) => `${main} paketi`,
    why: (all: string) => `${all} bir arada: tek tek aramadan, tek siparişte.`,
    whyAlone: (main: string) => `${main} paketin ana ürünü; yanına ne geleceğini müşterin seçer.`,
    offer: (percent: string) => `Birlikte alana ${percent} indirim`,
    lead: 'Bir araya getirdik:',
    anyAddOn: 'Yanına seçeceğiniz bir ürün',
    call: 'Paketi ayırtmak için bize bir mesaj gönderin.',
  },
  en: {
    name: (main: string) => `${main} bundle`,
    why: (all: string) => `${all} together: one order, no searching.`,
    whyAlone: (main: string) => `${main} leads the bundle; your customer picks what goes with it.`,
    offer: (percent: string) => `${percent} off when bought together`,
    lead: 'We have put these together:',
    anyAddOn: 'One more product of your choice',
    call: 'Send us a message to reserve the bundle.',
  },
})

export async function writeBundleOffer(writing: Writing, request: BundleRequest): Promise<BundleOffer> {
  const { locale } = writing
  // The split below leaves a comma before a digit alone, so a price such as "12,50 TL" stays in
  // one piece.
  const texts = TEXTS[locale]
  // Each with the price that was typed beside its name. One field may hold several: "çikolata, peluş ayı".
  const suggested = request.suggestedItems.flatMap((item) => nameWithoutSecrets(item).split(/,(?!\d)/))
  // Blank fields are dropped before the first is taken. If the main product is blank, the first
  // suggestion takes its place and is no longer an add-on.
  const [main = '', ...addOns] = [nameWithoutSecrets(request.mainProduct), ...suggested]
    .map((item) => item.trim())
    .filter(Boolean)
  const material = materialFor(writing, { product: main })
  const products = [main, ...addOns]
  const names = products.map((product) => splitName(product).name)
  const discount = formatPercent(request.discountPercent, locale)

  // Compared in plain letters, so case and accents do not matter. A name may have an ending after
  // it, but its own letters must stay. The discount is looked for as a bare number, because the
  // percent sign stands before it in Turkish and after it in English. A missing caption counts as
  // an empty one.
  const namesAll = ({ caption = '' }) =>
    [...names, String(request.discountPercent)].every((name) =>
      plainLetters(caption).includes(plainLetters(name)),
    )
  const offer = await askProviders(writing, {
    task: 'Write a bundle offer. The caption names each of these products exactly as given, no other, and the discount. Work out no sums.',
    facts: { product: main, addOns, offer: texts.offer(discount) },
    example: {
      bundleName: '…',
      whyTogether: 'one sentence',
      bundleOffer: 'one line',
      caption: '…',
      hashtags: ['#tag'],
    },
    shape: ({ text, caption, tags }) =>
      partsOf({
        bundleName: text,
        whyTogether: text,
        bundleOffer: text,
        caption,
        hashtags: tags,
      }).refine(namesAll, 'Its caption does not name all products.'),
  })

  // With nothing suggested, the list gets a line for a product of the customer's choice, as one
  // product alone makes no bundle.
  const isAlone = addOns.length === 0
  const listed = (isAlone ? [...products, texts.anyAddOn] : products).map(
    (name) => `• ${capitalise(name, locale)}`,
  )
  // The order matters: the provider's parts replace ours, and no answer replaces nothing. The
  // hashtags come last, so that tagsFor decides on them even when the provider gave some.
  return {
    bundleName: texts.name(material.name),
    whyTogether: isAlone
      ? texts.whyAlone(material.name)
      : capitalise(texts.why(new Intl.ListFormat(locale).format(names)), locale),
    bundleOffer: texts.offer(discount),
    caption: paragraphs(lines(texts.lead, ...listed), `${texts.offer(discount)}.`, texts.call),
    ...offer,
    hashtags: tagsFor(material, offer?.hashtags),
  }
}

export const bundleJob = defineWritingJob('bundle-offer', 'feature_cross_sell', writeBundleOffer)
