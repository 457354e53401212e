/*
 * Has the products on a shelf photo found and makes each find an editable item with its own crop.
 * Crops that fail are collected and told in one message at the end, while a failed reading is told
 * and returned, so the caller needs no catch.
 */
import { defineTexts } from '#core/config/locale.ts'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { toast } from '#core/ui/overlay/toast.ts'
import { pageLocale } from '#locale/page-locale.ts'
import { cropShelfBox } from './crop-shelf-box.ts'
import { detectShelfProducts } from './operations.ts'
import { type ShelfFind, type ShelfItem, WHOLE_PHOTO } from './shelf-item.ts'

const TEXTS = defineTexts({
  tr: {
    listed: 'Ürünler listelendi. Eşleşen kendi fiyatın yoksa alan boş kalır.',
    notCropped: (name: string) => `${name} kırpılamadı. Tüm fotoğraf duruyor, silebilirsin.`,
    noneFound: 'Rafta ürün seçilemedi. Kendin ekleyebilirsin.',
    notRead: 'Raf okunamadı. Kendin ekleyebilirsin.',
  },
  en: {
    listed: 'Products listed. If none of your own prices match, the field stays empty.',
    notCropped: (name: string) => `Couldn't crop ${name}. The full photo is kept; you can delete it.`,
    noneFound: "Couldn't pick out products on the shelf. You can add them yourself.",
    notRead: "Couldn't read the shelf. You can add products yourself.",
  },
})

/**
 * Without a photo of its own the item shows the whole shelf photo. A suggested price of 12.5
 * becomes `12,5`, and a missing one becomes an empty field.
 */
function asItem(find: ShelfFind, shelfPhoto: string, photo = shelfPhoto): ShelfItem {
  return {
    ...find,
    id: crypto.randomUUID(),
    shelfPhoto,
    photo,
    price: String(find.suggestedPrice ?? '').replace('.', ','),
    pick: false,
  }
}

/** Something to go on with by hand. */
export const unnamedItem = (shelfPhoto: string) =>
  asItem({ name: '', category: '', color: '', size: '', box: WHOLE_PHOTO }, shelfPhoto)

/** Tells how it went. The items are cut out one after the other, which a weak phone can bear. */
export async function scanShelfPhoto(image: string): Promise<{ items: ShelfItem[] } | { failure: unknown }> {
  const texts = TEXTS[pageLocale()]
  try {
    const items: ShelfItem[] = []
    const faults: string[] = []
    const finds = await resendIfLost(() => detectShelfProducts({ data: { image } }))
    for (const find of finds) {
      // The handler notes the fault and yields undefined, which makes `asItem` use its default
      // photo. One bad box thus costs neither its item nor the finds after it.
      const photo = await cropShelfBox(image, find.box).catch(
        () => void faults.push(texts.notCropped(find.name)),
      )
      items.push(asItem(find, image, photo))
    }
    // Finding nothing is told as an error but still returned as an empty list, which the caller
    // can tell from a failed reading.
    if (items.length === 0) faults.push(texts.noneFound)
    if (faults.length > 0) toast.error(faults.join('\n'))
    else toast.success(texts.listed)
    return { items }
  } catch (failure) {
    tellFailure(failure, { fallback: texts.notRead })
    return { failure }
  }
}
