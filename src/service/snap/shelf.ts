/*
 * Turns a photo of a shelf into a list of products to check, and saves the checked list as product
 * cards. detectShelf sends the photo to a model, parses the answer with seenShelf, brings the
 * boxes to one scale in readBoxes and takes prices from the shop's own cards. saveShelf gets the
 * items in a later call, sets aside those with an unreadable price and passes the rest to
 * importCards. The two meet in the card names: the name with its size that cardNameOf builds is
 * the first one detectShelf looks up.
 */
import { z } from 'zod'
import {
  normalizeShelfBox,
  SHELF_FINDS_MAX,
  SHELF_NAME_MAX,
  type ShelfBox,
  type ShelfFind,
  type ShelfProduct,
} from '#composer/shelf/shelf-item.ts'
import { isRecord } from '#core/config/is-record.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Refusal } from '#core/operations/refusal.ts'
import type { Actor } from '#service/accounts/actor.ts'
import { checkPicture } from '#service/posts/pictures.ts'
import { keepCardPhoto } from '#service/products/card-photo.ts'
import { type CardInput, cards, importCards } from '#service/products/cards.ts'
import { waitFor } from '#service/products/shown-cards.ts'
import type { Writing } from '#service/words/writing.ts'
import { ask, BUSY, canSeePhotos, isBusy } from '#service/writer/ask.ts'
import { LANGUAGES } from '#service/writer/prompts.ts'
import { unwrittenIn, withoutChat } from '#service/writer/truth/chat-words.ts'
import { CARD_NAME_MAX } from '#shopdesk/products/product-card.ts'
import { productKey } from '#shopdesk/products/product-key.ts'
import { readFact } from '#shopdesk/products/typed-facts.ts'
import { CANNOT_SEE } from './draft-snap.ts'

const NOT_READ = {
  tr: 'Raf okunamadı. Kendin ekleyebilirsin.',
  en: "Couldn't read the shelf. You can add products yourself.",
}
const NONE_NAMED = {
  tr: 'Kaydedilecek ürün yok. Önce ürünün adını yaz.',
  en: 'There is nothing to save. Name a product first.',
}
/**
 * A Turkish noun stays singular after a number, so only the English text needs a case for one.
 */
const TEXTS = defineTexts({
  tr: {
    saved: (count: number) => `${count} ürün kaydedildi.`,
    badPrice: (names: string) =>
      `Fiyatı okunamadığı için kaydedilmedi: ${names}. Fiyatı sayıyla yaz ya da boş bırak.`,
  },
  en: {
    saved: (count: number) => (count === 1 ? '1 product saved.' : `${count} products saved.`),
    badPrice: (names: string) =>
      `Not saved, as the price is unreadable: ${names}. Type a number or leave it empty.`,
  },
})

/**
 * A missing or non-text field becomes empty instead of failing the parse, so one bad field does
 * not cost the whole shelf.
 */
const word = z
  .string()
  .transform((text) => (unwrittenIn(text, '') ? '' : withoutChat(text, '').slice(0, SHELF_NAME_MAX)))
  .catch('')
/**
 * Keys that are not listed here are dropped, among them any price the model adds. A confidence
 * outside 0 to 1, such as 85, becomes undefined, and the box stays unchecked until readBoxes.
 */
const seenShelf = z.object({
  products: z.array(
    z.object({
      name: word,
      category: word,
      color: word,
      size: word,
      confidence: z.coerce.number().min(0).max(1).optional().catch(undefined),
      box: z.unknown().optional(),
    }),
  ),
})

/** Some models are trained to give a box by its edges, as [top, left, bottom, right]. */
const asSides = ([top = NaN, left = NaN, bottom = NaN, right = NaN]: number[]) => {
  return { x: left, y: top, w: right - left, h: bottom - top }
}

/** Whatever they are asked for, some count in thousandths of the photo, or in percent. All boxes of an answer are alike. */
function readBoxes(given: unknown[]): (ShelfBox | undefined)[] {
  // An array is read as edges: [100, 500, 400, 750] becomes x 500, y 100, w 250, h 300.
  const boxes = given.map((box) => (Array.isArray(box) ? asSides(box.map(Number)) : box))
  const sides = boxes.flatMap((box) => (isRecord(box) ? Object.values(box).map(Number) : []))
  // NaN has to go first, as a single one would make the maximum NaN and push the scale to 1000.
  // Without any number the maximum is -Infinity, which picks the scale 2 and divides nothing.
  const widest = Math.max(...sides.filter(Number.isFinite))
  // A fraction may reach a little beyond the photo.
  const scale = [2, 100].find((most) => widest <= most) ?? 1000
  // Here 2 means that the sides are fractions already. A widest side of 50 gives 100, and one of
  // 500 gives 1000, so both end as 0.5.
  if (scale === 2) return boxes.map(normalizeShelfBox)
  const scaled = (box: object) => Object.entries(box).map(([side, value]) => [side, Number(value) / scale])
  return boxes.map((box) => (isRecord(box) ? normalizeShelfBox(Object.fromEntries(scaled(box))) : undefined))
}

export async function detectShelf({ workspaceId, locale }: Writing, image: string): Promise<ShelfFind[]> {
  checkPicture(workspaceId, image, 'variant')
  if (!canSeePhotos(workspaceId)) throw new Refusal(CANNOT_SEE)
  const prompt = [
    `List the different products on this shelf, at most ${SHELF_FINDS_MAX}, in ${LANGUAGES[locale]}. Name no price.`,
    'A box is given in fractions of the photo, from its upper left corner. Answer with JSON only:',
    '{"products": [{"name": "", "category": "", "color": "", "size": "", "confidence": 0.5, "box": {"x": 0, "y": 0, "w": 0.5, "h": 0.5}}]}',
  ].join('\n')
  const answer = await ask(prompt, seenShelf, { photo: image, shop: workspaceId })
  if (!answer) throw new Refusal(isBusy(true) ? BUSY : NOT_READ)

  // Where several cards share a key, the one listed last sets the price.
  const prices = new Map(
    cards.list(workspaceId, { order: 'asc' }).map((card) => [productKey(card.name), card.priceTl]),
  )
  const priceOf = (name: string) => prices.get(productKey(name))
  // The boxes keep the places of the products, so finds may be dropped only after the two are
  // joined by place.
  const boxes = readBoxes(answer.value.products.map(({ box }) => box))
  return answer.value.products
    .flatMap((seen, place) => {
      const box = boxes[place]
      // The name with its size is tried first, since saveShelf may have stored it as "Bal 450 g".
      // A find without a usable box is dropped before the cut to the maximum, so it takes no other
      // find's place.
      return box
        ? { ...seen, box, suggestedPrice: priceOf(`${seen.name} ${seen.size}`) ?? priceOf(seen.name) ?? null }
        : []
    })
    .slice(0, SHELF_FINDS_MAX)
}

/** A card has no size, so the sizes of one product would become one card unless their names tell them apart. */
function cardNameOf({ name, size }: ShelfProduct, items: ShelfProduct[]): string {
  const hasOtherSize = items.some(
    (other) => productKey(other.name) === productKey(name) && productKey(other.size) !== productKey(size),
  )
  return hasOtherSize ? `${name.trim()} ${size.trim()}`.slice(0, CARD_NAME_MAX) : name
}

/** A product whose price cannot be read is left out and named, and the others are saved. */
export async function saveShelf(actor: Actor, items: ShelfProduct[]): Promise<{ message: string }> {
  const { workspaceId, locale } = actor
  const named = items.filter(({ name }) => name.trim())
  if (named.length === 0) throw new Refusal(NONE_NAMED)
  // An empty price is allowed and is not counted as unreadable.
  const unreadable = named.filter(({ price }) => price.trim() && readFact('priceTl', price) === undefined)
  const leftOut = (language: keyof typeof TEXTS) =>
    TEXTS[language].badPrice(unreadable.map(({ name }) => name.trim()).join(', '))
  // With nothing left to save, the same text becomes a refusal instead of a message.
  if (unreadable.length === named.length) throw new Refusal({ tr: leftOut('tr'), en: leftOut('en') })

  const inputs: CardInput[] = []
  for (const item of named.filter((each) => !unreadable.includes(each))) {
    const { color, price, photo } = item
    const facts = { color: color.trim() || undefined, priceTl: readFact('priceTl', price) }
    // The names are compared with all named items, so "Bal" keeps its size in the name even when
    // the other size is left out for its price. A photo that fails here ends the call before any
    // card is imported.
    inputs.push({ name: cardNameOf(item, named), ...facts, photo: await keepCardPhoto(workspaceId, photo) })
  }
  const cardsSaved = importCards(workspaceId, 'list', inputs, { waitsFor: waitFor(actor) })
  // Counts the cards that came back, not the inputs: "Bal" and "bal" end as one card and count
  // once.
  const saved = TEXTS[locale].saved(cardsSaved.length)
  return { message: unreadable.length > 0 ? `${saved} ${leftOut(locale)}` : saved }
}
