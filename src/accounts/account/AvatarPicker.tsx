/*
 * Lets somebody choose a profile photo by clicking the present one, and hands it on as a small
 * data address. The file is read or converted according to its type, compressed, and given to
 * `onPick`; nothing is stored here. The converters are imported only once a file is chosen, so a
 * page that merely shows the picture does not load them. Until the work has ended the button is
 * disabled and shows a spinner.
 */
import { Camera } from 'lucide-react'
import { type ChangeEvent, useRef, useState } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { tellFailure } from '#core/errors/tell-failure.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import { Spinner } from '#core/ui/status/Spinner.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { readFileAsDataUrl } from '#media/data-url.ts'

const TEXTS = defineTexts({
  tr: { choose: 'Profil fotoğrafı seç', unreadable: 'Fotoğraf okunamadı' },
  en: { choose: 'Choose a profile photo', unreadable: 'The photo could not be read' },
})

interface AvatarPickerProps {
  id: string
  name: string
  /**
   * The photo shown now; the picker does not change it itself, so the parent has to pass the new
   * one after `onPick`.
   */
  photo?: string | null
  size: number
  disabled?: boolean
  /** Gets a small JPEG as a data address. The picker takes no other photo until it has ended. */
  onPick: (avatarData: string) => unknown
}

/** What is transparent around a logo tells it from a photo, and a JPEG would lose it. */
async function readPicked(file: File): Promise<string> {
  // The order decides the path: PNG is read as it is, WebP is converted and its `master` read, and
  // the rest become JPEG. A file whose type the browser leaves empty, as can happen with HEIC,
  // also takes the JPEG path.
  if (file.type === 'image/png') return readFileAsDataUrl(file)
  const [{ convertPhotoToJpegDataUrl }, { convertImageFile }] = await Promise.all([
    import('#media/convert/jpeg-data-url.ts'),
    import('#media/convert/convert-file.ts'),
  ])
  if (file.type !== 'image/webp') return convertPhotoToJpegDataUrl(file)
  return readFileAsDataUrl((await convertImageFile(file)).master)
}

/**
 * Compression comes last, so each kind of file goes through it.
 */
async function avatarOf(file: File): Promise<string> {
  const { compressAvatar } = await import('#media/compress.ts')
  return compressAvatar(await readPicked(file))
}

export function AvatarPicker({ id, disabled, onPick, ...avatar }: AvatarPickerProps) {
  const texts = useTexts(TEXTS)
  const [isWorking, setWorking] = useState(false)
  const field = useRef<HTMLInputElement>(null)

  async function pick({ currentTarget: input }: ChangeEvent<HTMLInputElement>) {
    // The file is taken before the field is cleared, because clearing empties its list.
    const file = input.files?.[0]
    // Or the same file could not be chosen again.
    input.value = ''
    // Closing the chooser without a choice can leave the list empty.
    if (!file) return
    setWorking(true)
    // A file that cannot be read is told to the user and counts as handled, so the line below
    // still runs and frees the button.
    await avatarOf(file).then(onPick, (error: unknown) => tellFailure(error, { fallback: texts.unreadable }))
    setWorking(false)
  }

  // The file field is hidden and opened through its ref, so the round button can stand in for the
  // browser's own control.
  return (
    <>
      <input
        ref={field}
        hidden
        type="file"
        accept="image/*,.heic,.heif,.jpg,.jpeg,.png,.webp"
        onChange={pick}
      />
      <button
        id={id}
        type="button"
        className="relative block w-fit shrink-0 rounded-full"
        disabled={disabled || isWorking}
        onClick={() => field.current?.click()}
      >
        <Avatar {...avatar} />
        <span className="absolute -right-1 -bottom-1 grid size-[28px] place-items-center rounded-full border-[1.5px] border-ink bg-sheet *:size-[16px]">
          {isWorking ? <Spinner /> : <Camera />}
        </span>
        <span className="sr-only">{texts.choose}</span>
      </button>
    </>
  )
}
