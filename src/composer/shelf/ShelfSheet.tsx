/*
 * Turns a shelf photo into a list of products that the person corrects and saves. A picked file is
 * prepared and given to the photo queue, whose work is `scan`; the scan fills `items`, the rows
 * change them by id, and `save` sends those with a name. The queue is told that the sheet is taken
 * while a scan runs or named items are still unsaved.
 */
import { Camera } from 'lucide-react'
import { useState } from 'react'
import { type SentPhoto, usePhotoQueue } from '#composer/snap/queue/use-photo-queue.ts'
import { PHOTO_NOT_OPENED, SNAP_PHOTO } from '#composer/snap/snap-draft.ts'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { useToolForm } from '#composer/tools/use-tool-form.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useChange } from '#core/data/use-change.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { Button } from '#core/ui/Button.tsx'
import { FileButton } from '#core/ui/form/FileButton.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { toast } from '#core/ui/overlay/toast.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { WorkingButton } from '#core/ui/WorkingButton.tsx'
import { translateServerMessage } from '#locale/server-messages.ts'
import { useLocale } from '#locale/use-locale.ts'
import { prepareImageFile } from '#media/convert/prepare.ts'
import { isExplained } from '#media/failures.ts'
import { IMAGE_ACCEPT_TYPES } from '#media/formats.ts'
import { saveShelfMutation } from './queries.ts'
import { scanShelfPhoto, unnamedItem } from './scan-shelf.ts'
import { mergeShelfItems, SHELF_FINDS_MAX, type ShelfItem } from './shelf-item.ts'
import { ShelfItemRow } from './ShelfItemRow.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Raf tarama',
    description:
      'Raf veya vitrin fotoğrafı. Fiyat yalnız kendi ürünlerinden gelir; veri yoksa alan boş kalır.',
    pick: 'Raf/vitrin fotoğrafı',
    photo: 'Raf fotoğrafı',
    save: 'Onaylananları kaydet',
    merge: 'Seçilen iki ürünü birleştir',
    notSaved: 'Kaydedilemedi.',
  },
  en: {
    title: 'Shelf scan',
    description:
      'A shelf or window photo. Prices come only from your own products; with no data the field stays empty.',
    pick: 'Shelf/window photo',
    photo: 'Shelf photo',
    save: 'Save the approved ones',
    merge: 'Merge the two selected products',
    notSaved: "Couldn't save.",
  },
})

/**
 * Tells a used row from a blank one, so blank rows do not pile up when several photos in a row
 * cannot be read. A confidence of 0 still counts, as it came from a scan.
 */
const isWorthKeeping = ({ name, price, confidence }: ShelfItem) => name || price || confidence !== undefined

export function ShelfSheet({ open, onClose }: ToolSheetProps) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const [shelfPhoto, setShelfPhoto] = useState<string>()
  const [items, setItems, markAsSent] = useToolForm<ShelfItem[]>('shelf', [])
  const [isScanning, setScanning] = useState(false)
  const translated = (message: string) => translateServerMessage(message, locale === 'en')
  const saving = useChange(saveShelfMutation(), {
    onDone: markAsSent,
    fallback: texts.notSaved,
  })

  async function scan({ image }: SentPhoto): Promise<unknown> {
    setShelfPhoto(image)
    setScanning(true)
    // Takes away the notice of an earlier save. It also ends `saving.isSuccess`, so named items
    // count as unsaved again.
    saving.reset()
    // A failed reading comes back as a value and is not thrown, so the lines below still run and
    // the spinner ends.
    const scanned = await scanShelfPhoto(image)
    // A blank item with the full photo, for when nothing was found or the photo could not be read.
    // After a failed reading it goes on top, unless the list already has `SHELF_FINDS_MAX` items;
    // then the list stays as it is.
    const byHand = unnamedItem(image)
    setScanning(false)
    // A scan that worked replaces the whole list, including rows typed by hand.
    if ('items' in scanned) return setItems(scanned.items.length > 0 ? scanned.items : [byHand])
    // What was typed stays, and each photo that could not be read can be filled in by hand.
    setItems((listed) =>
      listed.length < SHELF_FINDS_MAX ? [byHand, ...listed.filter(isWorthKeeping)] : listed,
    )
    return scanned.failure
  }

  // A name of spaces alone does not count: such a row is not saved and does not hold up the next
  // photo.
  const named = items.filter(({ name }) => name.trim())
  const sendOrQueue = usePhotoQueue('shelf', {
    open,
    isTaken: isScanning || (named.length > 0 && !saving.isSuccess),
    work: scan,
  })
  // Stands below the hooks, because React needs the same hooks in every render. The queue hook
  // therefore also runs while the sheet is closed, with `open` false.
  if (!open) return null

  // An explained failure is told as it is; another one gets the general message that the photo
  // could not be opened.
  function tellNotOpened(error: unknown): void {
    if (isExplained(error)) tellFailure(error)
    else toast.error(PHOTO_NOT_OPENED[locale])
  }

  async function pick(file: File) {
    // `tellNotOpened` returns nothing, so after a failure `image` is undefined and the pick ends
    // on the next line.
    const image = await prepareImageFile(file, SNAP_PHOTO).catch(tellNotOpened)
    if (!image) return
    // Set here as well as in `scan`, so that the picture shows even when the scan does not start
    // at once.
    setShelfPhoto(image)
    await sendOrQueue({ image, spoken: '' })
  }

  // Works on the listed items at the time of the update, so a cut-out that finishes late does not
  // undo what was typed meanwhile. If the row has been removed by then, no id matches and nothing
  // changes.
  const change = (id: string, changes: Partial<ShelfItem>) =>
    setItems((listed) => listed.map((item) => (item.id === id ? { ...item, ...changes } : item)))
  const remove = (id: string) => setItems((listed) => listed.filter((item) => item.id !== id))
  // The fields are named one by one, so the id, the box and the whole shelf photo are not sent.
  const save = () =>
    saving.send(
      named.map(({ name, category, color, size, price, photo }) => ({
        name,
        category,
        color,
        size,
        price,
        photo,
      })),
    )
  // The third is taken only to rule it out: the merge button appears when exactly two items are
  // marked.
  const [first, second, third] = items.filter((item) => item.pick)

  // The item higher in the list takes the merged fields and keeps its place; the other one is
  // removed.
  function merge(a: ShelfItem, b: ShelfItem) {
    change(a.id, mergeShelfItems(a, b))
    remove(b.id)
  }

  return (
    <Dialog
      title={texts.title}
      description={texts.description}
      className="md:max-w-xl"
      onClose={onClose}
      foot={
        items.length > 0 && (
          <>
            {first && second && !third && (
              <Button variant="outline" onClick={() => merge(first, second)}>
                {texts.merge}
              </Button>
            )}
            <WorkingButton working={saving.isPending} disabled={isScanning} onClick={save}>
              {texts.save}
            </WorkingButton>
          </>
        )
      }
    >
      <FileButton
        variant="outline"
        accept={IMAGE_ACCEPT_TYPES}
        capture="environment"
        disabled={isScanning}
        onFile={pick}
      >
        {isScanning ? <Spinner /> : <Camera />}
        {texts.pick}
      </FileButton>
      {shelfPhoto && <img src={shelfPhoto} alt={texts.photo} className="h-37 w-full object-contain" />}
      {items.length > 0 && (
        <ul>
          {items.map((item) => (
            <ShelfItemRow
              key={item.id}
              item={item}
              onChange={(changes) => change(item.id, changes)}
              onRemove={() => remove(item.id)}
            />
          ))}
        </ul>
      )}
      {saving.answer && <Notice role="status">{translated(saving.answer.message)}</Notice>}
    </Dialog>
  )
}
